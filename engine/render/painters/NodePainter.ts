import type { Painter, Renderable } from '../../draw/Renderable.ts';
import type { Element } from '../elements.ts';
import type { NodeBox } from '../NodeBox.ts';
import type { RenderContext } from '../RenderContext.ts';

/** Draws one component of a node. All changes within a frame are drawn once, at its end. */
export abstract class NodePainter<T extends Renderable = Renderable> implements Painter {
  /** The current elements. After changing their number, call `box.reshape()`. */
  elements: readonly Element[] = [];
  shown = true;
  private waiting = false;

  constructor(
    protected readonly component: T,
    protected readonly box: NodeBox,
    protected readonly renderContext: RenderContext,
  ) {
    box.painters.push(this);
    renderContext.painters.add(this);
    this.changed();
  }

  /** Brings the elements up to date with the component. */
  abstract draw(): void;

  /** Called each frame with `dt` in seconds while the painter is in the context's `moving` set. */
  tick?(dt: number): void;

  changed(): void {
    if (this.waiting) return;
    this.waiting = true;
    this.renderContext.queue.push(this);
  }

  get held(): boolean {
    return this.component._held;
  }

  /** Identifies the painter in error reports. */
  get where(): string {
    return `${this.component.node.path} ${this.component.constructor.name}`;
  }

  /** Called by the render context at the end of the frame. */
  refresh(): void {
    this.waiting = false;
    if (this.box.destroyed) return;
    this.draw();
    this.box.redraw();
  }

  show(on: boolean): void {
    if (on === this.shown) return;
    this.shown = on;
    this.box.reshape();
  }

  destroy(): void {
    this.renderContext.painters.delete(this);
    this.renderContext.moving.delete(this);
    const { painters } = this.box;
    const at = painters.indexOf(this);
    if (at < 0) return;
    painters.splice(at, 1);
    this.box.reshape();
  }

  protected setElements(elements: readonly Element[]): void {
    const old = this.elements;
    this.elements = elements;
    if (elements.length !== old.length || elements.some((one, i) => one !== old[i])) this.box.reshape();
  }
}

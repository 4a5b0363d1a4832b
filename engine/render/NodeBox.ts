import { Bounds, type InstructionSet, type Matrix, type Renderer, type RenderLayer, ViewContainer } from 'pixi.js';
import type { Node, NodeView } from '../core/Node.ts';
import type { Element } from './elements.ts';
import type { NodePainter } from './painters/NodePainter.ts';

const RADIANS = Math.PI / 180;

/**
 * The PixiJS container of a node. It reads the node's fields when it is drawn and holds the elements of the node's
 * components, which are drawn behind the children.
 */
export class NodeBox extends ViewContainer implements NodeView {
  override readonly renderPipeId: string = 'box';
  override batched = true;
  readonly painters: NodePainter[] = [];
  elements: readonly Element[] = [];
  /** The camera's transform for this subtree; applied after the node's own. */
  cameraMatrix: Matrix | null = null;

  constructor(readonly node: Node) {
    super({});
    this.allowChildren = true;
    this.faded();
  }

  moved(): void {
    this._onUpdate();
  }

  faded(): void {
    const { active, opacity } = this.node;
    this.alpha = opacity / 255;
    this.visible = active && opacity > 0;
  }

  toggled(): void {
    this.faded();
  }

  tinted(): void {
    for (const painter of this.painters) painter.changed();
  }

  resized(): void {
    for (const painter of this.painters) painter.changed();
  }

  insert(child: Node): void {
    const { children } = this.node;
    let at = children.length - 1;
    while (children[at] !== child) at--;
    // Finds the next displayed sibling; usually there is none.
    while (++at < children.length) {
      const next = children[at]?.view as NodeBox | null;
      if (next?.parent === this) return void this.addChildAt(child.view as NodeBox, this.getChildIndex(next));
    }
    this.addChild(child.view as NodeBox);
  }

  remove(child: Node): void {
    this.removeChild(child.view as NodeBox);
  }

  /** Marks the vertex data of the elements as changed. */
  redraw(): void {
    this.onViewUpdate();
  }

  /** Marks the batches for rebuilding: the elements or their numbers of vertices changed. */
  reshape(): void {
    this.elements = this.painters.flatMap((painter) => (painter.shown ? painter.elements : []));
    this._markStructureAsChanged();
  }

  /** Adds an element directly, for a box without painters. */
  hold(element: Element): void {
    if (element === this.elements[0]) return;
    this.elements = [element];
    this._markStructureAsChanged();
  }

  override updateLocalTransform(): void {
    const { node, localTransform: matrix } = this;
    const { angle, scaleX, scaleY } = node;
    if (angle === 0) matrix.set(scaleX, 0, 0, scaleY, node.x, node.y);
    else {
      const cos = Math.cos(angle * RADIANS);
      const sin = Math.sin(angle * RADIANS);
      matrix.set(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, node.x, node.y);
    }
    if (this.cameraMatrix) matrix.prepend(this.cameraMatrix);
  }

  /** Like the PixiJS method, but without blend modes: ours are implemented in the shader. */
  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    const { batch } = renderer.renderPipes;
    for (const element of this.elements) {
      element.place(this);
      batch.addToBatch(element, set);
    }
    this.didViewUpdate = false;
    for (const child of this.children) child.collectRenderables(set, renderer, layer);
  }

  protected override updateBounds(): void {
    const { x, y, width, height } = this.node.box;
    this._bounds ??= new Bounds();
    this._bounds.set(x, y, x + width, y + height);
  }
}

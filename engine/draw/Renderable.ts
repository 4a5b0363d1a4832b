import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

/** 'highlight': brighter. 'glow': a coloured outline. 'white': all white, for the flash of a hit. */
export type Material = 'normal' | 'grey' | 'add' | 'highlight' | 'glow' | 'white';

/** The renderer's counterpart of a renderable. It reads the component's fields and is notified of changes. */
export interface Painter {
  /** Schedules a redraw at the end of the frame. */
  changed(): void;
  /** The component was enabled or disabled. */
  show(on: boolean): void;
  destroy(): void;
}

/** Creates painters. There is none when the game runs without a renderer. */
export interface PainterFactory {
  /** Returns null for a component that draws nothing itself. */
  paint(component: Renderable): Painter | null;
}

/** Base class of visible components. It holds plain state and works without a renderer. */
export abstract class Renderable extends Component {
  static painterFactory: PainterFactory | null = null;

  painter: Painter | null = null;
  private _material: Material = 'normal';

  get material(): Material {
    return this._material;
  }

  set material(value: Material) {
    if (value === this._material) return;
    this._material = value;
    this.changed();
  }

  /** Notifies the renderer that the component must be redrawn. */
  changed(): void {
    this.painter?.changed();
  }

  override _enable(): void {
    super._enable();
    if (!this.enabled || !this.isValid) return;
    if (this.painter) this.painter.show(true);
    else this.painter = Renderable.painterFactory?.paint(this) ?? null;
  }

  override _disable(): void {
    super._disable();
    if (!this.enabled) this.painter?.show(false);
  }

  override _destroy(): void {
    super._destroy();
    this.painter?.destroy();
    this.painter = null;
  }
}

/** Sets the material of every renderable in the subtree. */
export function setMaterial(node: Node, material: Material): void {
  for (const one of node.getAll(Renderable)) one.material = material;
}

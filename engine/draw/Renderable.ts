import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

/** 'highlight': brighter. 'glow': a coloured edge around it. 'white': all white, for the flash of a hit. */
export type Material = 'normal' | 'grey' | 'add' | 'highlight' | 'glow' | 'white';

/** What a renderer keeps for a renderable. It reads the component and is told what changed. */
export interface Painter {
  /** Draws it anew before the next frame. */
  changed(): void;
  /** The component was switched on or off. */
  show(on: boolean): void;
  destroy(): void;
}

/** Makes painters. There is none when the game runs without a screen. */
export interface Easel {
  /** Nothing for a component that is not seen by itself. */
  paint(component: Renderable): Painter | null;
}

/** Anything that can be seen. It holds plain state and works without a screen. */
export abstract class Renderable extends Component {
  static easel: Easel | null = null;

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

  /** Tells the renderer that the picture is another one now. */
  changed(): void {
    this.painter?.changed();
  }

  override _enable(): void {
    super._enable();
    if (!this.enabled || !this.isValid) return;
    if (this.painter) this.painter.show(true);
    else this.painter = Renderable.easel?.paint(this) ?? null;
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

/** Every renderable on the node and below. */
export function setMaterial(node: Node, material: Material): void {
  for (const one of node.getAll(Renderable)) one.material = material;
}

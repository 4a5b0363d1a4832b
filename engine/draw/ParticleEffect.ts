import { Asset } from '../assets/Asset.ts';
import { assetKinds } from '../assets/kinds.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** A value, or a range from which each particle picks a random one. */
export type Range = number | readonly [low: number, high: number];

/**
 * Describes a particle effect. Lengths are in units, times in seconds, angles in degrees anticlockwise from the right.
 */
export interface ParticleRecipe {
  /** A "frame:" address; default is a soft dot. */
  frame?: string;
  /** Number of particles alive at once. */
  count: number;
  /** Lifetime of a particle. */
  life: Range;
  /** Duration of the emission; 0 emits until stopped. */
  seconds?: number;
  /** Emits all particles at once. */
  burst?: boolean;
  /** Width and height of the emission area. */
  area?: readonly [number, number];
  /** Emits on the outline of the ellipse that fits the area. */
  ring?: boolean;
  angle?: Range;
  speed?: Range;
  gravity?: readonly [x: number, y: number];
  /** Initial height of a particle. */
  size: Range;
  /** Factor on the size at the end of a particle's life. */
  grow?: number;
  /** Initial angle, and rotation in degrees per second. */
  turn?: Range;
  spin?: Range;
  /** Colours at the start and at the end of a particle's life. */
  colors?: readonly [number, number];
  /** Fractions of the lifetime for fading in and fading out. */
  fade?: readonly [number, number];
  /** Additive blending. */
  add?: boolean;
}

export class ParticleEffect extends Asset {
  constructor(
    name: string,
    readonly recipe: ParticleRecipe,
    readonly frame: SpriteFrame | null,
  ) {
    super(name);
  }
}

assetKinds.register('particles', (name, recipe: ParticleRecipe, find) => {
  return new ParticleEffect(name, recipe, recipe.frame ? (find(recipe.frame) as SpriteFrame | null) : null);
});

import { Asset } from '../assets/Asset.ts';
import { assetKinds } from '../assets/kinds.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** A value, or the ends between which each particle gets its own. */
export type Range = number | readonly [low: number, high: number];

/** How particles fly. Lengths are in units, times in seconds, angles in degrees anticlockwise from the right. */
export interface ParticleRecipe {
  /** "frame:" and its address; a soft dot when it is left out. */
  frame?: string;
  /** How many are in the air at once. */
  count: number;
  /** How long each of them lives. */
  life: Range;
  /** How long new ones come; 0 until they are stopped. */
  seconds?: number;
  /** All of them come at once, not one after the other. */
  burst?: boolean;
  /** Width and height of the place where they begin. */
  area?: readonly [number, number];
  /** They begin on the edge of the area, taken as an ellipse. */
  ring?: boolean;
  angle?: Range;
  speed?: Range;
  gravity?: readonly [x: number, y: number];
  /** Height when it begins. */
  size: Range;
  /** Factor on the size at the end of its life. */
  grow?: number;
  /** Angle when it begins, and degrees a second. */
  turn?: Range;
  spin?: Range;
  /** At the begin and at the end. */
  colors?: readonly [number, number];
  /** Shares of its life in which it appears and disappears. */
  fade?: readonly [number, number];
  /** Added to what lies below, like light. */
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

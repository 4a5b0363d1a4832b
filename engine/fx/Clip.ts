import { Asset } from '../assets/Asset.ts';
import { assetKinds } from '../assets/kinds.ts';
import { type Keys, sampleKeys } from './Motion.ts';

/** The animation curves of one node. */
interface ClipTrack {
  /** Units and degrees, added to the node's position and angle. */
  x?: Keys;
  y?: Keys;
  angle?: Keys;
  /** Scale, and opacity from 0 to 1; these replace the node's own. */
  scale?: Keys;
  scaleX?: Keys;
  scaleY?: Keys;
  opacity?: Keys;
}

export type ClipChannel = keyof ClipTrack;

export interface ClipRecipe {
  seconds: number;
  loops?: boolean;
  /** Event times in seconds from the start. */
  events?: Record<string, number>;
  /** Tracks by path below the animated node; "" is that node itself. */
  nodes: Record<string, ClipTrack>;
}

/** Samples per second, interpolated linearly. */
const RATE = 60;

/** A keyframe animation of nodes, shared by all components that play it. */
export class Clip extends Asset {
  readonly curves: readonly { readonly path: string; readonly channel: ClipChannel; readonly values: Float32Array }[];
  readonly events: readonly { readonly name: string; readonly time: number }[];

  constructor(
    name: string,
    readonly recipe: ClipRecipe,
  ) {
    super(name);
    const count = Math.max(2, Math.ceil(recipe.seconds * RATE) + 1);
    this.curves = Object.entries(recipe.nodes).flatMap(([path, track]) =>
      Object.entries(track).map(([channel, keys]) => ({
        path,
        channel: channel as ClipChannel,
        values: sampleKeys(keys, count, recipe.loops),
      })),
    );
    const events = Object.entries(recipe.events ?? {}).map(([event, time]) => ({ name: event, time }));
    this.events = events.sort((a, b) => a.time - b.time);
  }
}

assetKinds.register('clip', (name, recipe: ClipRecipe) => new Clip(name, recipe));

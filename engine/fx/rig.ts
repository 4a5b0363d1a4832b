import type { Motion } from './Motion.ts';
import type { MotionName } from './motions/index.ts';

/**
 * A figure made of pictures on bones. Its origin is where it stands, y grows upwards, units of the game. Places are those
 * at rest; bones only say around which point things turn.
 */
export interface Rig {
  /** Height that the distances of motions are percents of. */
  size: number;
  /** Parents before children. "root" is the place where it stands and needs no entry. */
  bones: RigBone[];
  /** From back to front. */
  slots: RigSlot[];
  /** What it can do: the name of a shared motion, or one of its own. */
  actions: Record<string, MotionName | Motion>;
  /** Factor on the time of shared motions; 1 when left out. A heavy thing takes longer. */
  pace?: number;
  /** Factor on their distances and angles; 1 when left out. */
  verve?: number;
  /** Other frames for slots, by the name of the skin. */
  skins?: Record<string, Record<string, string>>;
}

export interface RigBone {
  name: string;
  /** "root" when left out. */
  parent?: string;
  /** The point around which it turns. */
  at: [x: number, y: number];
  /** How much it swings after what carries it: 0 is stiff, 1 a long feather. */
  loose?: number;
  /** The way it points from its joint, of length 1; upwards when left out. */
  hang?: [x: number, y: number];
  /** Absent until a motion fades it in. */
  hidden?: true;
}

export interface RigSlot {
  name: string;
  bone: string;
  /** "frame:" and its address; none: an empty place that code may fill. */
  frame?: string;
  /** Where the middle of its picture is. */
  at: [x: number, y: number];
  scale?: number;
  angle?: number;
  /** Eyes: they shut for a moment now and then. */
  blinks?: true;
  /** The shut eyes, "frame:" and its address; squeezed open ones when left out. */
  shut?: string;
}

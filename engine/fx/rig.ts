import type { Motion } from './Motion.ts';
import type { MotionName } from './motions/index.ts';

/**
 * A figure made of pictures on bones. The origin is at its feet, y grows upwards, lengths are in units. Positions
 * describe the rest pose; bones only define the pivots.
 */
export interface Rig {
  /** The height to which the percentages in motions refer. */
  size: number;
  /** Parents before children. "root" is the origin and needs no entry. */
  bones: RigBone[];
  /** From back to front. */
  slots: RigSlot[];
  /** By action name: the name of a shared motion, or a motion of its own. */
  actions: Record<string, MotionName | Motion>;
  /** Factor on the duration of shared motions; default 1. Heavy figures use more. */
  pace?: number;
  /** Factor on the distances and angles of shared motions; default 1. */
  verve?: number;
  /** Replacement frames by skin and slot. */
  skins?: Record<string, Record<string, string>>;
}

export interface RigBone {
  name: string;
  /** Default: "root". */
  parent?: string;
  /** The pivot. */
  at: [x: number, y: number];
  /** How much the bone swings after its parent: 0 is stiff, 1 is like a long feather. */
  loose?: number;
  /** Unit vector from the pivot along the bone; default is upwards. */
  hang?: [x: number, y: number];
  /** Invisible until a motion fades it in. */
  hidden?: true;
}

export interface RigSlot {
  name: string;
  bone: string;
  /** A "frame:" address; without one the slot is empty until code fills it. */
  frame?: string;
  /** Centre of the picture. */
  at: [x: number, y: number];
  scale?: number;
  angle?: number;
  /** Marks eyes, which blink now and then. */
  blinks?: true;
  /** A "frame:" address for shut eyes; without one the open eyes are squeezed flat. */
  shut?: string;
}

import { Asset } from '../assets/Asset.ts';
import { assetKinds } from '../assets/kinds.ts';
import type { Point } from '../core/math.ts';
import { SpriteFrame } from '../draw/SpriteFrame.ts';
import type { Motion } from './Motion.ts';
import { motions } from './motions/index.ts';
import { Poses, SLOT } from './Poses.ts';
import type { Rig } from './rig.ts';

/** An animation of a rig, with its duration and event times. */
export interface Action {
  readonly name: string;
  readonly seconds: number;
  /** Sorted by time, in seconds from the start. */
  readonly events: readonly { readonly name: string; readonly time: number }[];
  readonly motion: Motion;
  /** Factor on the distances and angles of the motion. */
  readonly verve: number;
}

/** The data of a rig, shared by its skeletons. Durations and events are available without a renderer. */
export class SkeletonData extends Asset {
  readonly actions: readonly string[];
  readonly bones: readonly string[];
  readonly slots: readonly string[];
  readonly skins: readonly string[];
  /** The frame of each slot, by skin; "" is the default skin. */
  private readonly frames = new Map<string, (SpriteFrame | null)[]>();
  /** The frame of shut eyes for each slot that has one. */
  readonly _shut: readonly (SpriteFrame | null)[];
  private readonly table = new Map<string, Action>();
  private readonly poses = new Map<string, Poses>();

  constructor(
    name: string,
    readonly rig: Rig,
    find: (address: string) => Asset | null = () => null,
  ) {
    super(name);
    this.bones = rig.bones.map((bone) => bone.name);
    this.slots = rig.slots.map((slot) => slot.name);
    this.skins = Object.keys(rig.skins ?? {});
    for (const [action, which] of Object.entries(rig.actions)) {
      const shared = typeof which === 'string';
      const motion = shared ? motions[which] : which;
      if (!motion) throw new Error(`rig ${name}: action ${action} asks for the motion ${which}, which does not exist`);
      const pace = shared ? (rig.pace ?? 1) : 1;
      const events = Object.entries(motion.events ?? {}).map(([event, time]) => ({ name: event, time: time * pace }));
      events.sort((a, b) => a.time - b.time);
      const verve = shared ? (rig.verve ?? 1) : 1;
      this.table.set(action, { name: action, seconds: motion.seconds * pace, events, motion, verve });
    }
    this.actions = [...this.table.keys()];
    const frame = (address?: string) => {
      const asset = address ? find(address) : null;
      return asset instanceof SpriteFrame ? asset : null;
    };
    const plain = rig.slots.map((slot) => frame(slot.frame));
    this.frames.set('', plain);
    this._shut = rig.slots.map((slot) => frame(slot.shut));
    for (const [skin, other] of Object.entries(rig.skins ?? {})) {
      const own = rig.slots.map((slot, i) => (slot.name in other ? frame(other[slot.name]) : (plain[i] ?? null)));
      this.frames.set(skin, own);
    }
  }

  has(action: string): boolean {
    return this.table.has(action);
  }

  /** Seconds; 0 for an unknown action. */
  duration(action: string): number {
    return this.table.get(action)?.seconds ?? 0;
  }

  /** Seconds from the start of the action to the event; -1 if the action has no such event. */
  eventTime(action: string, event: string): number {
    return this.table.get(action)?.events.find((one) => one.name === event)?.time ?? -1;
  }

  /** The position of a bone at the time of an event, in the figure's coordinates. Works without a renderer. */
  boneAt(actionName: string, event: string, bone: string): Point | null {
    const action = this.table.get(actionName);
    const index = this.bones.indexOf(bone);
    if (!action || index < 0) return null;
    const { data, rows, width, seconds } = this._poses(action);
    const share = Math.max(0, this.eventTime(actionName, event)) / (seconds || 1);
    const at = Math.round(share * (rows - 1)) * width + this.slots.length * SLOT + index * 2;
    return { x: data[at] ?? 0, y: data[at + 1] ?? 0 };
  }

  _action(name: string): Action | null {
    return this.table.get(name) ?? null;
  }

  /** The frame of each slot. An unknown skin falls back to the default. */
  _frames(skin: string): readonly (SpriteFrame | null)[] {
    return this.frames.get(skin) ?? this.frames.get('') ?? [];
  }

  /** Baked on first use. */
  _poses(action: Action): Poses {
    let poses = this.poses.get(action.name);
    if (!poses) {
      poses = new Poses(this.rig, action.motion, action.seconds, action.verve);
      this.poses.set(action.name, poses);
    }
    return poses;
  }
}

assetKinds.register('rig', (name, rig, find) => new SkeletonData(name, rig, find));

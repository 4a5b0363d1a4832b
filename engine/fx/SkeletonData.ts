import { Asset } from '../assets/Asset.ts';

/** A moment of an action at which something happens, in seconds from its start. */
export interface RigEvent {
  name: string;
  time: number;
}

/** What a skeleton can do and when, known without a drawing. One per rig, shared by every skeleton that shows it. */
export class SkeletonData extends Asset {
  constructor(
    name: string,
    readonly actions: readonly string[] = [],
    readonly bones: readonly string[] = [],
    readonly slots: readonly string[] = [],
    readonly skins: readonly string[] = [],
  ) {
    super(name);
  }

  has(action: string): boolean {
    return this.actions.includes(action);
  }

  /** Seconds; 0 for an unknown action. */
  duration(_action: string): number {
    return 0;
  }

  /** Seconds from the start of the action to the event; -1 when the action does not hold it. */
  eventTime(_action: string, _event: string): number {
    return -1;
  }
}

import { Table } from './Table.ts';

/** [1, chapter, floor], [2, player level] or [3, day since the server opened]. */
export type UnlockRule = number[];

export interface SystemUnlockRow {
  id: number;
  name: string;
  /** How an unlock during play is announced: 2 by an animation, 1 by the feature's own tip, 0 not at all. */
  isShowTip: number;
  /** All must hold. */
  unlockArr: UnlockRule[];
  /** Looser rules for showing the feature's button before it unlocks. */
  clientUnlockArr?: UnlockRule[];
  icon: string;
  unlockStr?: string;
  special?: number[];
}

export const SystemUnlockJson = new Table<SystemUnlockRow>('SystemUnlock');

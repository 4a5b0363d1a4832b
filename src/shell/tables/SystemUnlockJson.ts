import { Table } from './Table.ts';

/** [1, chapter, floor], [2, player level] or [3, day since the server opened]. */
export type UnlockRule = number[];

export interface SystemUnlockRow {
  id: number;
  name: string;
  /** When it opens during play: 2 an animation, 1 a tip of its own, 0 nothing. */
  isShowTip: number;
  /** All must hold. */
  unlockArr: UnlockRule[];
  /** Looser rules for showing the way in early. */
  clientUnlockArr?: UnlockRule[];
  icon: string;
  unlockStr?: string;
  special?: number[];
}

export const SystemUnlockJson = new Table<SystemUnlockRow>('SystemUnlock');

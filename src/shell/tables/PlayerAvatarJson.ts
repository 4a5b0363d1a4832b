import { Table } from './Table.ts';

export interface PlayerAvatarRow {
  id: number;
  name: string;
  /** 0 free, 1 comes with a hero, 2 with a fashion. */
  unlock: number;
  unlockValue: number;
  /** Suffix of its sprite and skeleton names. */
  assetUrl: string;
}

export const PlayerAvatarJson = new Table<PlayerAvatarRow>('PlayerAvatar');

import type { EFlag_Type } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

/** An effect and its amount; empty if the level adds none. */
export type BulletEffect = [key: string, amount: number] | [];

export interface BulletRow {
  /** 0 the sword, 1 to 26 the bullets of those heroes, 101 to 105 element swords, 201 to 204 fashion swords. */
  id: number;
  name: string;
  /** Name of the effect that level 2 adds. */
  awakeName: string;
  quality: number;
  flag: EFlag_Type;
  /** Per mille chance that a hit sets off the element's magic. */
  flagRate: number;
  /** Owner, 0 the main hero. */
  hero: number;
  /** Per mille of the player's attack. */
  baseAttack: number;
  type: number[];
  awakeType: number[];
  effectDesc1: string;
  effectDesc2?: string;
  effectDesc3?: string;
  effectDesc4?: string;
  effectDesc5?: string;
  simpleDesc1: string;
  simpleDesc2?: string;
  simpleDesc3?: string;
  simpleDesc4?: string;
  simpleDesc5?: string;
  /** Added up from level 1 to the current one. */
  effect1: BulletEffect;
  effect2: BulletEffect;
  effect3: BulletEffect;
  effect4: BulletEffect;
  effect5: BulletEffect;
}

export const BulletJson = new Table<BulletRow>('Bullet');

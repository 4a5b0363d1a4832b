import type { EAttribute } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export interface TitleRow {
  /** Also the id of its item. */
  id: number;
  name: string;
  img: number;
  desc: string;
  getWayDesc: string;
  /** 1 always listed, 2 once owned. */
  showType: number;
  /** 1 for ever, 2 for `limitTime` days, 3 until `limitTime` (seconds since 1970). */
  timeType: number;
  limitTime: number;
  attr?: EAttribute[];
  value: number[];
}

export const TitleJson = new Table<TitleRow>('Title');

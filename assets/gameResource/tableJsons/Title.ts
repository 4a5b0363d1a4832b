/*
 * Builds the titles of the ranked match: first one per tier reached, then one per tier for a
 * weekly win. Both lists run through the same mapping, which tells them apart by position alone
 * and takes the tier names from `Ranked`.
 */
import type { EAttribute } from '#shell/data/GameConsts';
import { DAY } from '#shell/rules/durations';
import type { TitleRow } from '#shell/tables/TitleJson';
import { table } from '../../../tools/assets/table.ts';
import Ranked from './Ranked.ts';
import RankedMatch from './RankedMatch.ts';

/** A tier's title lasts until a week after the end of its season, in UTC+8. */
const SEASON_END = Date.parse(`${RankedMatch.rows[0]?.endTime.slice(0, 10)}T23:59:59+08:00`) / 1000 + 7 * DAY;
/**
 * Values of `timeType`, which sets the unit of `limitTime`: a number of days, or a fixed end in
 * Unix seconds.
 */
const [DAYS, DATE] = [2, 3];

type Title = [name: string, desc: string, attr: [EAttribute, EAttribute], value: [number, number]];
const FLAT: [EAttribute, EAttribute] = ['attack', 'hp'];
const RATE: [EAttribute, EAttribute] = ['attackRate', 'hpRate'];

/** Titles for reaching each tier. `WINNERS` are the titles for winning a week in it. */
const TIERS: Title[] = [
  ['倔强青铜', '初征无畏，倔强启航。', FLAT, [10, 50]],
  ['不屈白银', '银芒砺刃，不屈奋战。', FLAT, [20, 100]],
  ['荣耀黄金', '燃金逐鹿，荣耀征程。', FLAT, [50, 250]],
  ['璀璨铂金', '锋芒毕露，璀璨绽放。', FLAT, [100, 500]],
  ['永恒钻石', '恒心铸魂，登峰造极。', RATE, [300, 300]],
  ['不朽星钻', '星辉不灭，星钻永恒。', RATE, [400, 400]],
  ['超凡大师', '超凡入圣，大师无双。', RATE, [500, 500]],
];
const WINNERS: Title[] = [
  ['白银先锋', '银辉耀目，勇往直前。', RATE, [300, 300]],
  ['黄金精英', '金光闪耀，翘楚精英。', RATE, [400, 400]],
  ['铂金领袖', '卓越非凡，领袖群伦。', RATE, [500, 500]],
  ['钻石无双', '坚不可摧，独步天下。', RATE, [600, 600]],
  ['星钻巅峰', '永恒星芒，问鼎苍穹。', RATE, [800, 800]],
  ['傲世宗师', '宗匠神韵，傲立世巅。', RATE, [1000, 1000]],
  ['传奇王者', '独尊万族，传奇不朽。', RATE, [1500, 1500]],
];

export default table<TitleRow>(
  'id',
  [...TIERS, ...WINNERS].map(([name, desc, attr, value], i) => {
    // Ids follow the position, so inserting a title renumbers all later ones, and their images
    // with them.
    const id = 500001 + i;
    // The remainder leads a winner back to its tier: index 8 gives row 1 of `Ranked`. Both lists
    // must therefore keep the order of that table.
    const tier = Ranked.rows[i % TIERS.length]?.name;
    const isWinner = i >= TIERS.length;
    return {
      id,
      name,
      img: id,
      desc,
      getWayDesc: isWinner ? `段位赛${tier}组周排名第1` : `段位赛达到${tier}段位`,
      showType: 1,
      timeType: isWinner ? DAYS : DATE,
      limitTime: isWinner ? 8 : SEASON_END,
      attr,
      value,
    };
  }),
);

import type { RankedMatchRow } from '#shell/tables/RankedMatchJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * The lengths of the seasons matter, not their dates: a server starts its first season soon after it opens, and the
 * others follow.
 */
const SEASONS = [
  ['2026-12-03T06:00:00', '2027-02-07T22:00:00'],
  ['2027-02-11T06:00:00', '2027-04-18T22:00:00'],
] as const;

export default table<RankedMatchRow>(
  'id',
  SEASONS.map(([startTime, endTime], i) => ({
    id: i + 1,
    name: `暗影兽挑战赛\nS${i + 1}赛季`,
    bossId: 23,
    startTime,
    endTime,
    groupNum: 50,
    minNumOfGroup: 45,
    numOfCrossSrv: 1000,
    pregroupLvl: 15,
    openLvl: 17,
    point1: 4,
    point2: 7,
    point3: 3,
    point4: 2,
  })),
);

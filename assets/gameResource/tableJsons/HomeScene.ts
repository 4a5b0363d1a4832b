import type { HomeSceneRow } from '#shell/tables/HomeSceneJson';
import { table } from '../../../tools/assets/table.ts';

/** The lands, and which of the five looks monsters and stones have in each. */
const SCENES: [name: string, look: number][] = [
  ['绿风草坡', 1],
  ['蘑菇森林', 2],
  ['金沙荒漠', 3],
  ['夕照峡谷', 3],
  ['霜糖雪原', 4],
  ['极光冰湖', 4],
  ['熔岩火山', 5],
  ['月影古堡', 5],
];

/** Monsters whose look depends on the land. All others have one look. */
const MONSTERS_WITH_LOOKS = [1, 3, 5, 7, 9, 11, 13, 15, 17, 19, 23, 25, 27, 29];

export default table<HomeSceneRow>(
  'id',
  SCENES.map(([name, look], i) => ({
    id: i + 1,
    name,
    ...Object.fromEntries(MONSTERS_WITH_LOOKS.map((enemy) => [`enemy${enemy}`, look])),
    stone: [1, 3, 4].map((stone) => 10 * (look - 1) + stone),
  })),
);

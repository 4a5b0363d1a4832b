/*
 * Collects the entries of the handbook from other tables and flattens them into one list. The
 * position of a page gives its type, and the position in the whole list gives the id.
 */
import type { HandBookRow } from '#shell/tables/HandBookJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS } from './_equipment.ts';
import Enemy from './Enemy.ts';
import EquipmentGroup from './EquipmentGroup.ts';
import Hero from './Hero.ts';
import MythicalBeast from './MythicalBeast.ts';

/** One page each for heroes, beasts, monsters, the first equipment sets and the equipment levels. */
const pages: [special: number, desc: string][][] = [
  Hero.rows.map((hero) => [hero.id, hero.instruction]),
  MythicalBeast.rows.map((beast) => [beast.id, beast.desc]),
  Enemy.rows.map((enemy) => [enemy.id, enemy.desc]),
  EquipmentGroup.rows
    .filter((set) => set.level === 20)
    .map((set) => [set.id, `穿上2件、4件、6件${set.name}，各有惊喜`]),
  EQUIPMENT_LEVELS.map((level) => [level, `${level}级勇者的全套行头`]),
];

/**
 * The two maps count different things: the first index is the page, the second runs on across all
 * pages. A hero added to Hero.ts therefore shifts the ids of all entries on the later pages.
 */
export default table<HandBookRow>(
  'id',
  pages
    .flatMap((page, i) => page.map(([special, desc]) => ({ type: i + 1, special, showType: 1, rewardNum: 5, desc })))
    .map((row, i) => ({ id: i + 1, ...row })),
);

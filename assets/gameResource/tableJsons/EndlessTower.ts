import { isChestFloor } from '#shell/rules/floors';
import type { EndlessTowerRow } from '#shell/tables/EndlessTowerJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';
import { at, round, TOWER, towerMonsters } from './_economy.ts';

/** Floors of formation 70, the one with the ghost. */
const GHOST_FLOORS = [98, 207];
const [GHOST, PLAIN, FIRST_BOSSES, LATER_BOSSES] = [70, 76, 14, 8];

/** Every tenth floor is a rest with a chest, every fifth has a boss. */
function formationOf(floor: number): number {
  const ten = Math.floor(floor / 10);
  if (isChestFloor(floor)) return 0;
  if (GHOST_FLOORS.includes(floor)) return GHOST;
  if (floor % 10 === 5) return ten < FIRST_BOSSES ? 10001 + ten : 20001 + ((ten - FIRST_BOSSES) % LATER_BOSSES);
  const battles = 8 * ten + (floor % 10) - (floor % 10 > 5 ? 2 : 1);
  return 1 + (battles % PLAIN);
}

/** How many times more a monster stands than the plain attacks of `TOWER`, by floor: skills and magic grow beside them. */
const TOUGHNESS: [floor: number, factor: number][] = [
  [1, 1],
  [15, 1.5],
  [40, 3.5],
  [100, 8],
  [155, 12],
  [200, 18],
  [300, 25],
];

function monstersOf(floor: number) {
  const { monsterHp, bossHp, ...attacks } = towerMonsters(floor);
  const factor = at(TOUGHNESS, floor);
  return { ...attacks, monsterHp: round(monsterHp * factor), bossHp: round(bossHp * factor) };
}

/** Soul stones of a floor: the altar has no other source, and is to keep pace with those who get there. */
const SOUL_STONES: [floor: number, stones: number][] = [
  [1, 40],
  [80, 200],
  [300, 1000],
];

/** A chest adds vouchers, star soul stones for the altar's ranks, gold and diamonds. */
function itemsOf(floor: number): ItemCount[] {
  const soul = Math.round(at(SOUL_STONES, floor));
  if (!isChestFloor(floor)) {
    const items: ItemCount[] = [
      [7, soul],
      [1, 40 + Math.floor(floor / 2)],
    ];
    return floor % 10 === 5 ? [...items, [9, 1]] : items;
  }
  return [
    [7, 4 * soul],
    [8, 15 + Math.floor(floor / 8)],
    [9, 2 + Math.floor(floor / 100)],
    [2, 50],
    [1, 200 + floor],
  ];
}

export default table<EndlessTowerRow>(
  'id',
  Array.from({ length: TOWER.floors }, (_, i) => {
    const id = i + 1;
    return {
      id,
      name: `${id}层`,
      ...monstersOf(id),
      fomation: formationOf(id),
      scene: 1 + (Math.floor(i / 10) % 8),
      items: itemsOf(id),
    };
  }),
);

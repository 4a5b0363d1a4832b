import { isChestFloor } from '#shell/rules/floors';
import type { EndlessTowerRow } from '#shell/tables/EndlessTowerJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';
import { interpolate, round, TOWER, towerMonsters } from './_economy.ts';

/** Floors that use formation 70, whose card shows a ghost. */
const GHOST_FLOORS = [98, 207];
const [GHOST, PLAIN, FIRST_BOSSES, LATER_BOSSES] = [70, 76, 14, 8];

/** Returns a floor's formation id. Floors 10, 20, ... have a chest and no battle; floors 5, 15, ... have a boss. */
function formationOf(floor: number): number {
  const ten = Math.floor(floor / 10);
  if (isChestFloor(floor)) return 0;
  if (GHOST_FLOORS.includes(floor)) return GHOST;
  if (floor % 10 === 5) return ten < FIRST_BOSSES ? 10001 + ten : 20001 + ((ten - FIRST_BOSSES) % LATER_BOSSES);
  const battles = 8 * ten + (floor % 10) - (floor % 10 > 5 ? 2 : 1);
  return 1 + (battles % PLAIN);
}

/** Factor on the hit points from `towerMonsters`, by floor. It offsets the growing damage of skills and magic. */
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
  const factor = interpolate(TOUGHNESS, floor);
  return { ...attacks, monsterHp: round(monsterHp * factor), bossHp: round(bossHp * factor) };
}

/** Soul stones per floor. They set the pace of the altar, and all floors together pay for its last level. */
const SOUL_STONES: [floor: number, stones: number][] = [
  [1, 40],
  [80, 200],
  [100, 272.7],
  [300, 3500],
];

/**
 * Returns a floor's rewards. A chest floor adds summon vouchers, star soul stones for altar ranks, gold and diamonds.
 */
function itemsOf(floor: number): ItemCount[] {
  const soul = Math.round(interpolate(SOUL_STONES, floor));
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

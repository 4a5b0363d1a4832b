import type { LevelRow } from '#shell/tables/LevelJson';
import { table } from '../../../tools/assets/table.ts';

/** Each monster and the chapter in which it first appears. */
const DEBUTS: [enemy: number, chapter: number][] = [
  [11, 1],
  [3, 1],
  [1, 1],
  [5, 2],
  [7, 3],
  [9, 4],
  [13, 5],
  [15, 6],
  [17, 7],
  [19, 8],
  [23, 9],
  [25, 10],
  [27, 11],
  [29, 12],
];

/**
 * Spawn chances per mille for monsters and stones at low, medium and high density: 1.8, 2.5 and 3.1 monsters per floor.
 */
const DENSITIES = [
  { enemyBorn: [900, 600, 300], stone: [200] },
  { enemyBorn: [1000, 700, 500, 300], stone: [250, 100] },
  { enemyBorn: [1000, 800, 600, 400, 300], stone: [300, 150] },
];

/**
 * Returns a chapter's floor ranges with their density. Chapters up to 20 start at low density, later ones at medium.
 */
const floorRangesOf = (chapter: number): [first: number, last: number, density: number][] => {
  if (chapter <= 20) {
    return [
      [1, 7, 0],
      [8, 14, 1],
      [15, 20, 2],
    ];
  }
  return [
    [1, 10, 1],
    [11, 20, 2],
  ];
};

/** Ranged monsters. Their share is limited, because many at once kill the player too fast. */
const SHOOTERS = [1, 5, 9, 19, 23, 25, 27, 29];

/**
 * Returns spawn weights: one featured monster (up to chapter 12 the newest), then melee and ranged ones alternately.
 */
function kinds(chapter: number, density: number): [enemy: number, weight: number][] {
  const known = DEBUTS.filter(([, debut]) => debut <= chapter).map(([enemy]) => enemy);
  const featured = known[chapter <= 12 ? known.length - 1 : (chapter * 3) % known.length] ?? 11;
  const others = known.filter((enemy) => enemy !== featured);
  const extras = Array.from({ length: density + 2 }, (_, i) => {
    const side = others.filter((enemy) => SHOOTERS.includes(enemy) === (i % 2 === 1));
    return side[(chapter * 5 + (i >> 1)) % side.length] ?? 11;
  });
  return [
    [featured, SHOOTERS.includes(featured) ? 200 : 400],
    ...[...new Set(extras)].map((enemy): [number, number] => [enemy, 200]),
  ];
}

function levelRow(id: number, stage: number, levels: number[], density: number, weights: [number, number][]): LevelRow {
  const { enemyBorn, stone } = DENSITIES[density] ?? { enemyBorn: [], stone: [] };
  const columns = weights.flatMap(([enemy, weight], i) => [
    [`enemy${i + 1}_id`, enemy],
    [`enemy${i + 1}_weight`, weight],
  ]);
  return { id, stage, levels, enemyBorn, stone, ...Object.fromEntries(columns) };
}

/** The first chapter introduces its three kinds one by one. */
const rows = [
  levelRow(1, 1, [1, 2], 0, [[11, 100]]),
  levelRow(2, 1, [3, 5], 0, [
    [11, 300],
    [3, 100],
  ]),
  levelRow(3, 1, [6, 10], 0, [
    [11, 200],
    [3, 100],
    [1, 100],
  ]),
  levelRow(4, 1, [11, 15], 1, [
    [11, 200],
    [3, 100],
    [1, 100],
  ]),
];
for (let chapter = 2; chapter <= 70; chapter++) {
  for (const [first, last, density] of floorRangesOf(chapter)) {
    rows.push(levelRow(rows.length + 1, chapter, [first, last], density, kinds(chapter, density)));
  }
}

export default table<LevelRow>('id', rows);

import type { LevelRow } from '#shell/tables/LevelJson';
import { table } from '../../../tools/assets/table.ts';

/** Monsters and the chapter that first shows them. */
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

/** Rolls for monsters and stones of a quiet, a busy and a full stretch, per mille: 1.8, 2.5 and 3.1 monsters a floor. */
const CROWDS = [
  { enemyBorn: [900, 600, 300], stone: [200] },
  { enemyBorn: [1000, 700, 500, 300], stone: [250, 100] },
  { enemyBorn: [1000, 800, 600, 400, 300], stone: [300, 150] },
];

/** Chapters 2 to 20 grow in three stretches, later ones start busy. */
const stretchesOf = (chapter: number): [first: number, last: number, crowd: number][] => {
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

/** They hurt from afar: too many at once, and nobody comes near them. */
const SHOOTERS = [1, 5, 9, 19, 23, 25, 27, 29];

/** The kinds of a stretch: a new fighter comes most, and fighters and shooters take turns beside the new one. */
function kinds(chapter: number, crowd: number): [enemy: number, weight: number][] {
  const known = DEBUTS.filter(([, debut]) => debut <= chapter).map(([enemy]) => enemy);
  const star = known[chapter <= 12 ? known.length - 1 : (chapter * 3) % known.length] ?? 11;
  const others = known.filter((enemy) => enemy !== star);
  const company = Array.from({ length: crowd + 2 }, (_, i) => {
    const side = others.filter((enemy) => SHOOTERS.includes(enemy) === (i % 2 === 1));
    return side[(chapter * 5 + (i >> 1)) % side.length] ?? 11;
  });
  return [
    [star, SHOOTERS.includes(star) ? 200 : 400],
    ...[...new Set(company)].map((enemy): [number, number] => [enemy, 200]),
  ];
}

function stretch(id: number, stage: number, levels: number[], crowd: number, who: [number, number][]): LevelRow {
  const { enemyBorn, stone } = CROWDS[crowd] ?? { enemyBorn: [], stone: [] };
  const columns = who.flatMap(([enemy, weight], i) => [
    [`enemy${i + 1}_id`, enemy],
    [`enemy${i + 1}_weight`, weight],
  ]);
  return { id, stage, levels, enemyBorn, stone, ...Object.fromEntries(columns) };
}

/** The first chapter introduces its three kinds one by one. */
const rows = [
  stretch(1, 1, [1, 2], 0, [[11, 100]]),
  stretch(2, 1, [3, 5], 0, [
    [11, 300],
    [3, 100],
  ]),
  stretch(3, 1, [6, 10], 0, [
    [11, 200],
    [3, 100],
    [1, 100],
  ]),
  stretch(4, 1, [11, 15], 1, [
    [11, 200],
    [3, 100],
    [1, 100],
  ]),
];
for (let chapter = 2; chapter <= 70; chapter++) {
  for (const [first, last, crowd] of stretchesOf(chapter)) {
    rows.push(stretch(rows.length + 1, chapter, [first, last], crowd, kinds(chapter, crowd)));
  }
}

export default table<LevelRow>('id', rows);

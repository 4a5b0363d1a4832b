import type { AdventureRow } from '#shell/tables/AdventureJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * One exploration site, which is one difficulty. Each step lists its treasure stones, seconds and required team power.
 */
interface Place {
  name: string;
  firstLevel: number;
  gem: number;
  steps: [gems: number, seconds: number, power: number][];
  /** Pine cones and gold per hour at the first step. */
  cones: number;
  gold: number;
  /** Factor on the yield when exploring with a treasure map. */
  secret: number;
  /** Drop weights: no treasure map, then maps of quality 2 to 4. */
  maps: number[];
}

const places: Place[] = [
  {
    name: '溪畔翠谷',
    firstLevel: 10,
    gem: 14,
    steps: [
      [10, 300, 1800],
      [15, 600, 3600],
      [20, 900, 10000],
      [30, 1200, 15000],
      [35, 1500, 24000],
      [40, 1800, 37000],
      [50, 2100, 43000],
      [60, 2400, 50000],
      [70, 3000, 53000],
      [80, 3600, 88000],
    ],
    cones: 800,
    gold: 6,
    secret: 1.5,
    maps: [1000, 60, 0, 0],
  },
  {
    name: '灵岩绿境',
    firstLevel: 30,
    gem: 15,
    steps: [
      [10, 2400, 24000],
      [15, 3600, 53000],
      [20, 4800, 61000],
      [25, 6000, 88000],
      [30, 7200, 128000],
      [40, 8400, 168000],
      [50, 9600, 228000],
      [60, 10800, 280000],
    ],
    cones: 2000,
    gold: 30,
    secret: 1.3,
    maps: [900, 100, 50, 0],
  },
  {
    name: '赤焰裂谷',
    firstLevel: 40,
    gem: 16,
    steps: [
      [10, 16800, 88000],
      [15, 19200, 98000],
      [18, 21600, 140000],
      [20, 24000, 200000],
      [25, 26400, 268000],
      [30, 28800, 364000],
      [35, 32400, 450000],
    ],
    cones: 6000,
    gold: 120,
    secret: 1.2,
    maps: [800, 100, 80, 40],
  },
];

const rangeAround = (value: number, spread: number): [number, number] => [
  Math.round(value * (1 - spread)),
  Math.round(value * (1 + spread)),
];

/**
 * Number of equipment pieces and their quality weights. Both rise with the difficulty, the weights also with the step.
 */
function equipmentWeight(difficulty: number, step: number): AdventureRow['equipmentWeight'] {
  const better = 100 * difficulty + 20 * step;
  const pieces: [number, number] = [2 + difficulty, 3 + difficulty];
  if (difficulty === 0) return [pieces, [900 - better, 300 + better, step > 2 ? 10 * step : 0, 0, 0]];
  return [pieces, [300, 400, 150 + better, 20 * difficulty + 10 * step, difficulty === 2 ? 10 + 5 * step : 0]];
}

const rows: Omit<AdventureRow, 'id'>[] = [false, true].flatMap((isSecret) =>
  places.flatMap((place, difficulty) =>
    place.steps.map(([gems, needTime, needPower], step): Omit<AdventureRow, 'id'> => {
      const more = (1 + step / 2) * (isSecret ? place.secret : 1);
      return {
        name: place.name,
        type: difficulty + 1 + (isSecret ? places.length : 0),
        advLv: place.firstLevel + 10 * step,
        needPower,
        needTime,
        needItem: isSecret ? [] : [place.gem, gems],
        exp: (10 + 2 * step) * (1 + 3 * difficulty),
        lvCoinDrop: rangeAround(place.cones * more, 0.15),
        coinDrop: rangeAround(place.gold * more, 0.2),
        equipmentWeight: equipmentWeight(difficulty, step),
        treasureMapWeight: isSecret ? [] : place.maps,
      };
    }),
  ),
);

export default table<AdventureRow>(
  'id',
  rows.map((row, i) => ({ id: i + 1, ...row })),
);

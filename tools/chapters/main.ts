/**
 * `npm run chapters`: plays chapters headless, as the typical player of each chapter, and prints the outcomes.
 *
 *     npm run chapters -- --chapters 1-5,20 --runs 50 --seed 7 --processes 2
 *     npm run chapters -- --fit 80      the factor on the monsters' hit points at which 80 % of the runs are won
 */
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { Players } from './Players.ts';
import type { Run } from './playChapter.ts';
import { seedOf } from './seedOf.ts';
import { toughnessFor } from './toughnessFor.ts';

const { values: options } = parseArgs({
  options: {
    chapters: { type: 'string', default: '1-70' },
    runs: { type: 'string', default: '10' },
    seed: { type: 'string', default: '1' },
    processes: { type: 'string', default: `${Math.max(1, availableParallelism() >> 1)}` },
    fit: { type: 'string' },
  },
});

const chapters = options.chapters.split(',').flatMap((range) => {
  const [first = 1, last = first] = range.split('-').map(Number);
  return Array.from({ length: last - first + 1 }, (_, i) => first + i);
});
const players = new Players(Number(options.processes));
const seeds = (chapter: number) => (run: number) => seedOf(Number(options.seed), chapter, run);

const COLUMNS = ['chapter', 'won %', 'turns', 'lives lost', 'minutes', 'floor of defeats'];

function print(cells: (string | number)[]): void {
  console.log(cells.map((cell, i) => String(cell).padStart(COLUMNS[i]?.length ?? 0)).join('  '));
}

async function show(chapter: number): Promise<void> {
  const jobs = Array.from({ length: Number(options.runs) }, (_, i) => ({ chapter, seed: seeds(chapter)(i) }));
  const runs = await Promise.all(jobs.map((job) => players.play(job)));
  const lost = runs.filter(({ won }) => !won);
  const mean = (value: (run: Run) => number, list = runs): string =>
    list.length > 0 ? (list.reduce((sum, run) => sum + value(run), 0) / list.length).toFixed(1) : '-';
  print([
    chapter,
    (100 * (1 - lost.length / runs.length)).toFixed(0),
    mean(({ turns }) => turns),
    mean(({ damage }) => damage),
    mean(({ minutes }) => minutes),
    mean(({ floor }) => floor, lost),
  ]);
  for (const [i, run] of runs.entries()) {
    if (run.stuck) console.log(`chapter ${chapter} is stuck on floor ${run.floor}: seed ${jobs[i]?.seed}`);
  }
}

if (options.fit) {
  const share = Number(options.fit) / 100;
  // one search per process, because each run of a search depends on the previous one
  const search = async (): Promise<void> => {
    for (let chapter = chapters.shift(); chapter; chapter = chapters.shift()) {
      const toughness = await toughnessFor(players, chapter, share, seeds(chapter));
      print([chapter, toughness.toFixed(2)]);
    }
  };
  await Promise.all(Array.from({ length: Number(options.processes) }, search));
} else {
  print(COLUMNS);
  await Promise.all(chapters.map(show));
}
players.close();
for (const [error, times] of players.errors) console.error(`${times} times: ${error}`);
process.exitCode = players.errors.size > 0 ? 1 : 0;

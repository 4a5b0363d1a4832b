/**
 * `npm run chapters`: plays chapters without a screen, as the typical player who just got there, and prints how it went.
 * `npm run chapters -- --chapters 1-5,20 --runs 50 --seed 7 --processes 2`
 */
import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import type { Run } from './playChapter.ts';
import type { Job } from './worker.ts';

const { values: options } = parseArgs({
  options: {
    chapters: { type: 'string', default: '1-70' },
    runs: { type: 'string', default: '10' },
    seed: { type: 'string', default: '1' },
    processes: { type: 'string', default: `${Math.max(1, availableParallelism() >> 1)}` },
  },
});

const chapters = options.chapters.split(',').flatMap((range) => {
  const [first = 1, last = first] = range.split('-').map(Number);
  return Array.from({ length: last - first + 1 }, (_, i) => first + i);
});
const runsEach = Number(options.runs);
const jobs = chapters.flatMap((chapter) =>
  Array.from(
    { length: runsEach },
    (_, i): Job => ({ chapter, seed: 1000 * Number(options.seed) + 7919 * chapter + i }),
  ),
);

const runs = new Map<number, Run[]>(chapters.map((chapter) => [chapter, []]));
const errors = new Map<string, number>();
const todo = [...jobs];

/** Hands out one run after another until none is left. */
function startWorker(): Promise<void> {
  return new Promise((done, fail) => {
    const worker = fork(fileURLToPath(new URL('worker.ts', import.meta.url)));
    worker.on('error', fail);
    worker.on('exit', (code) => (code ? fail(new Error('a process died: see above')) : done()));
    worker.on('message', (report: { run?: Run; errors: string[] }) => {
      for (const error of report.errors) errors.set(error, (errors.get(error) ?? 0) + 1);
      if (report.run) take(report.run);
      const job = todo.shift();
      if (job) worker.send(job);
      else worker.kill();
    });
  });
}

function take(run: Run): void {
  const played = runs.get(run.chapter) as Run[];
  played.push(run);
  if (played.length === runsEach) print(run.chapter, played);
}

const COLUMNS = ['chapter', 'won %', 'turns', 'lives lost', 'minutes', 'floor of defeats'];

function print(chapter: number, played: Run[]): void {
  const mean = (value: (run: Run) => number, list = played): string =>
    list.length > 0 ? (list.reduce((sum, run) => sum + value(run), 0) / list.length).toFixed(1) : '-';
  const lost = played.filter(({ won }) => !won);
  line([
    chapter,
    (100 * (1 - lost.length / played.length)).toFixed(0),
    mean(({ turns }) => turns),
    mean(({ damage }) => damage),
    mean(({ minutes }) => minutes),
    mean(({ floor }) => floor, lost),
  ]);
}

function line(cells: (string | number)[]): void {
  console.log(cells.map((cell, i) => String(cell).padStart(COLUMNS[i]?.length ?? 0)).join('  '));
}

line(COLUMNS);
await Promise.all(Array.from({ length: Math.min(Number(options.processes), jobs.length) }, startWorker));
for (const [error, times] of errors) console.error(`${times} times: ${error}`);
process.exitCode = errors.size > 0 ? 1 : 0;

/*
 * Spreads jobs over forked worker processes. A job waits in the queue until a process is idle;
 * next pairs the two, and it is called whenever either a job or a process becomes available.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Job, Run } from './playChapter.ts';

interface Waiting {
  job: Job;
  done: (run: Run) => void;
}

/** Several processes that play one run after another, each with a game of its own. */
export class Players {
  /** Errors that the games reported, with their counts. */
  readonly errors = new Map<string, number>();

  private readonly processes: ChildProcess[];
  private readonly idle: ChildProcess[] = [];
  private readonly queue: Waiting[] = [];

  constructor(count: number) {
    this.processes = Array.from({ length: count }, () => this.start());
  }

  play(job: Job): Promise<Run> {
    return new Promise((done) => {
      this.queue.push({ job, done });
      this.next();
    });
  }

  close(): void {
    for (const one of this.processes) one.kill();
  }

  private start(): ChildProcess {
    const player = fork(fileURLToPath(new URL('worker.ts', import.meta.url)));
    // The first message only says that the worker is ready; later ones carry results.
    player.once('message', () => {
      this.idle.push(player);
      this.next();
    });
    player.on('exit', (code) => {
      // A process ended by close has a null code, so only real failures throw.
      if (code) throw new Error('a worker process failed: see above');
    });
    return player;
  }

  private next(): void {
    // The queue is checked first, since popping a process without a job would lose it.
    const player = this.queue.length > 0 && this.idle.pop();
    if (!player) return;
    const { job, done } = this.queue.shift() as Waiting;
    player.once('message', ({ run, errors }: { run: Run; errors: string[] }) => {
      for (const error of errors) this.errors.set(error, (this.errors.get(error) ?? 0) + 1);
      this.idle.push(player);
      done(run);
      this.next();
    });
    player.send(job);
  }
}

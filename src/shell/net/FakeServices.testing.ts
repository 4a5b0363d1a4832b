/*
 * Gives tests a manual clock and an in-memory `http.send`. Creating an instance replaces the
 * global clock source and sender and clears the request channel, so the newest instance is the one
 * in effect. Requests are recorded in `asked`, and `pass` moves time on.
 */
import { clock, director, http, ManualTime } from '#engine';
import { centerApiPb, game, srvMgr } from '#proto';
import { netChannel } from './netChannel.ts';

export interface Asked {
  /** Path without the host. */
  path: string;
  /** 0: none. */
  number: number;
  /**
   * The `Authorization` header, or an empty string if the request had none.
   */
  token: string;
}

/** The reply's fields, "lost" for a network failure, or raw bytes. */
export type Answer = object | 'lost' | Uint8Array;

/** Replaces all services in tests and records their requests. */
export class FakeServices {
  readonly asked: Asked[] = [];
  readonly time = new ManualTime(1_700_000_000_000);

  constructor(private readonly answer: (asked: Asked) => Answer = () => ({ data: {} })) {
    clock.source = this.time;
    netChannel.clear();
    netChannel.tolenData = null;
    http.send = async ({ url, headers = {} }) => {
      const path = url.replace(/^https?:\/\/[^/]+/, '');
      // Taken from what follows "x=" in the content type; a header without it gives 0.
      const number = Number(headers['Content-Type']?.split('x=')[1] ?? 0);
      const asked = { path, number, token: headers.Authorization ?? '' };
      // Recorded before the answer is worked out, so lost requests are listed too.
      this.asked.push(asked);
      const answer = this.answer(asked);
      if (answer === 'lost') throw new Error('no network');
      return { status: 200, body: answer instanceof Uint8Array ? answer : encode(path, answer) };
    };
  }

  get paths(): string[] {
    return this.asked.map(({ path }) => path);
  }

  /** Advances the clock by `seconds` and delivers the replies meanwhile. */
  async pass(seconds = 0): Promise<void> {
    // Includes the step at 0: `pass(0.5)` advances by 0.25, 0.25 and 0, and `pass()` still runs
    // one round.
    for (let left = seconds; left >= 0; left -= 0.25) {
      // Lets pending promise callbacks run before the clock moves.
      await new Promise((resolve) => setImmediate(resolve));
      this.time.advance(Math.min(0.25, left) * 1000);
      director.tick(Math.min(0.25, left));
    }
    await new Promise((resolve) => setImmediate(resolve));
  }
}

/**
 * The path selects the message type, which has to be the one the caller decodes.
 */
function encode(path: string, reply: object): Uint8Array {
  if (path.includes('/center/')) return centerApiPb.BaseRes.encode(centerApiPb.BaseRes.create(reply));
  if (path.includes('/servicemgr/')) return srvMgr.BaseRes.encode(srvMgr.BaseRes.create(reply));
  return game.BaseRes.encode(game.BaseRes.create(reply));
}

import { MINUTE } from '#shell/rules/durations';
import { must } from './Refusal.ts';
import type { World } from './World.ts';

const FREE_ATTEMPTS = 5;
/** In seconds. */
const LONGEST_WAIT = 30;
const FORGOTTEN_AFTER = 15 * MINUTE;

/**
 * Slows down password guessing: after a few wrong passwords, each further attempt must wait twice as long as the last.
 * Attempts are counted per account and IP address, so a stranger does not lock out an owner at another address.
 */
export class LoginAttempts {
  /** The oldest first; `at` is in server seconds. */
  private readonly failures = new Map<string, { count: number; at: number }>();

  constructor(private readonly world: World) {}

  /** Runs `isRight` unless the sender has to wait, and returns its result. */
  async check(account: number, sender: string, isRight: () => Promise<boolean>): Promise<boolean> {
    const now = this.world.now();
    for (const [key, { at }] of this.failures) {
      if (now - at < FORGOTTEN_AFTER) break;
      this.failures.delete(key);
    }

    const key = `${account} ${sender}`;
    const { count = 0, at = now } = this.failures.get(key) ?? {};
    const wait = count < FREE_ATTEMPTS ? 0 : Math.min(LONGEST_WAIT, 2 ** (count - FREE_ATTEMPTS + 1));
    const left = wait - (now - at);
    must(left <= 0, `密码错误次数过多，请${left}秒后再试`);

    // Counted before the slow comparison, so that parallel attempts are limited too.
    this.failures.delete(key);
    this.failures.set(key, { count: count + 1, at: now });
    const right = await isRight();
    if (right) this.failures.delete(key);
    return right;
  }
}

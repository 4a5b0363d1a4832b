import { createHash, randomBytes } from 'node:crypto';
import { ServerErrorCode } from '#shell/net/ServerErrorCode';
import { DAY } from '#shell/rules/durations';
import { Refusal } from './Refusal.ts';
import { forgetReplies } from './replies.ts';
import type { World } from './World.ts';

/** The client renews a token after `RENEWED_AFTER` seconds; the server rejects it after `VALID_FOR` seconds. */
const RENEWED_AFTER = 7 * DAY;
const VALID_FOR = 30 * DAY;

export interface Token {
  accessToken: string;
  refreshAfter: number;
  accessExpire: number;
  serverNow: number;
}

interface StoredToken {
  account: number;
  expires: number;
  /** 1 when the account has begun a newer session. */
  ended: number;
}

/** Issues and checks access tokens. An account has one session at a time: a login ends the previous one. */
export class Sessions {
  /** Cache of token lookups, cleared at every login. */
  private readonly cache = new Map<string, StoredToken>();

  constructor(private readonly world: World) {}

  /**
   * Starts a new session and ends the previous one. Its stored replies are deleted, because request numbers restart.
   */
  begin(account: number): Token {
    const { store } = this.world;
    this.cache.clear();
    return store.transact(() => {
      store.run('UPDATE accounts SET session = session + 1 WHERE id = ?', account);
      store.run('DELETE FROM tokens WHERE expires < ?', this.world.now() - VALID_FOR);
      forgetReplies(store, account);
      return this.issue(account);
    });
  }

  /** Issues another token for the session of `token`; a session that has ended stays ended. */
  renew(account: number, token: string): Token {
    const stored = this.find(token);
    if (stored?.account !== account) return this.begin(account);
    if (stored.ended) throw elsewhere();
    return this.issue(account);
  }

  /** Returns the token's account, or refuses the request. */
  check(token: string): number {
    const stored = this.find(token);
    if (!stored) throw new Refusal('请重新登录', ServerErrorCode.errToken);
    if (stored.ended) throw elsewhere();
    if (stored.expires <= this.world.now()) throw new Refusal('登录已过期，请重新登录', ServerErrorCode.oldToken);
    return stored.account;
  }

  /** When the token's owner last entered the game, in server seconds. */
  lastSeen(token: string): number | undefined {
    const query = 'SELECT seen FROM accounts JOIN tokens ON account = id WHERE hash = ?';
    return this.world.store.get<{ seen: number | null }>(query, digest(token))?.seen ?? undefined;
  }

  private issue(account: number): Token {
    const accessToken = randomBytes(32).toString('base64url');
    const serverNow = this.world.now();
    const accessExpire = serverNow + VALID_FOR;
    this.world.store.run(
      'INSERT INTO tokens SELECT ?, id, session, ? FROM accounts WHERE id = ?',
      digest(accessToken),
      accessExpire,
      account,
    );
    return { accessToken, refreshAfter: serverNow + RENEWED_AFTER, accessExpire, serverNow };
  }

  private find(token: string): StoredToken | undefined {
    const known = this.cache.get(token);
    if (known) return known;
    const stored = this.world.store.get<StoredToken>(
      `SELECT account, expires, tokens.session < accounts.session AS ended
       FROM tokens JOIN accounts ON accounts.id = account WHERE hash = ?`,
      digest(token),
    );
    if (stored) this.cache.set(token, stored);
    return stored;
  }
}

function elsewhere(): Refusal {
  return new Refusal('账号在别处登录，请重新登录', ServerErrorCode.OtherLogin);
}

/** Only hashes of tokens are stored, so the database reveals no usable token. */
function digest(token: string): string {
  return createHash('sha256').update(token).digest('hex');
}

import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { isBlank } from '#shell/text/isBlank';
import type { LoginAttempts } from './LoginAttempts.ts';
import { must } from './Refusal.ts';
import type { Store } from './Store.ts';

const LONGEST_NAME = 64;
const LONGEST_PASSWORD = 128;

const hash = promisify<string, Buffer, number, Buffer>(scrypt);

interface Credentials {
  name: string;
  password: string;
  /** The client's IP address. */
  sender: string;
}

/** Checks the password and returns the account id. An unknown name creates a new account. */
export async function enter(
  store: Store,
  attempts: LoginAttempts,
  { name, password, sender }: Credentials,
): Promise<number> {
  must(name.trim() && password, '请输入账号和密码');
  must(name.length <= LONGEST_NAME && password.length <= LONGEST_PASSWORD, '账号或密码过长');
  if (!find(store, name)) {
    must(!isBlank(name), '请输入账号和密码'); // an older account may have such a name
    const salt = randomBytes(16);
    const hashed = await hash(password, salt, 32);
    // A concurrent first login may have created the account meanwhile; its password is then the valid one.
    store.run('INSERT OR IGNORE INTO accounts (channel, name, salt, password) VALUES (0, ?, ?, ?)', name, salt, hashed);
  }
  const account = find(store, name);
  must(account, '账号或密码错误');
  const isRight = async () => timingSafeEqual(await hash(password, account.salt, 32), account.password);
  must(await attempts.check(account.id, sender, isRight), '账号或密码错误');
  return account.id;
}

/** Returns the account of a user whom a distribution channel has authenticated; it has no password. */
export function enterByChannel(store: Store, openid: string): number {
  store.run('INSERT OR IGNORE INTO accounts (channel, name) VALUES (1, ?)', openid);
  return store.get<{ id: number }>('SELECT id FROM accounts WHERE channel = 1 AND name = ?', openid)?.id ?? 0;
}

function find(store: Store, name: string): { id: number; salt: Buffer; password: Buffer } | undefined {
  return store.get('SELECT id, salt, password FROM accounts WHERE channel = 0 AND name = ?', name);
}

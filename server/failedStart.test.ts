import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { copyFileSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { deleteData } from './deleteData.testing.ts';
import { lockFolder } from './lockFolder.ts';
import { Store } from './Store.ts';

const disk = vi.hoisted(() => ({ isFull: false }));
vi.mock('node:fs', async (load) => {
  const fs = await load<typeof import('node:fs')>();
  const writeFileSync: typeof fs.writeFileSync = (...write) => {
    fs.writeFileSync(...write);
    if (disk.isFull) throw Object.assign(new Error('no space left'), { code: 'ENOSPC' });
  };
  return { ...fs, writeFileSync };
});

let folder: string;
let database: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'services-'));
  database = join(folder, 'services.db');
  const store = new Store(folder);
  for (let id = 1; id <= 100; id++) store.run('INSERT INTO players VALUES (?, ?)', id, 'x'.repeat(2000));
  store.close();
});

afterEach(() => deleteData(folder));

function startServer(port = '0') {
  const main = fileURLToPath(new URL('main.ts', import.meta.url));
  return spawn(process.execPath, ['--import', 'tsx', main], {
    env: { ...process.env, DATA: folder, PORT: port, HOST: '' },
  });
}

const overwrite = (from: number, to: number) => writeFileSync(database, readFileSync(database).fill(255, from, to));

it('refuses a folder that another server uses, until that one is gone', async () => {
  const other = startServer();
  await once(other.stdout, 'data');
  expect(() => lockFolder(folder)).toThrow('Another game server');
  other.kill('SIGKILL');
  await once(other, 'exit');
  lockFolder(folder);
});

it('does not blame another server for a damaged lock file', () => {
  writeFileSync(join(folder, 'in-use.db'), 'x'.repeat(5000));
  expect(() => lockFolder(folder)).toThrow(/in-use\.db is damaged .* delete it/);
});

it.each([
  ['an overwritten header', () => overwrite(0, 100)],
  ['overwritten pages', () => overwrite(100_000, 120_000)],
  ['its second half missing', () => truncateSync(database, 128 * 1024)],
  ['no bytes left', () => truncateSync(database, 0)],
])('reports a database with %s and leaves it untouched', (_, damage) => {
  damage();
  const before = readFileSync(database);
  expect(() => new Store(folder)).toThrow(`${database} is damaged`);
  expect(readFileSync(database).equals(before)).toBe(true);
});

it('does not discard a write-ahead log whose database is missing', () => {
  const restored = join(folder, 'restored');
  mkdirSync(restored);
  copyFileSync(database, join(restored, 'services.db-wal'));
  expect(() => new Store(restored)).toThrow(`${join(restored, 'services.db')} is damaged`);
});

it('leaves no file behind when the disk is full at the first start', () => {
  const data = join(folder, 'new');
  disk.isFull = true;
  expect(() => new Store(data)).toThrow('The disk is full');
  disk.isFull = false;
  expect(readdirSync(data)).toEqual([]);
});

it.each([
  ['a damaged file', '0', /^.*services\.db is damaged .* backup, empty the folder.*\n$/],
  ['an impossible port', 'abc', /^PORT=abc is not a port.*\n$/],
])('exits with one line that names %s and the remedy', async (_, port, line) => {
  overwrite(0, 100);
  const server = startServer(port);
  const [output, [code]] = await Promise.all([text(server.stderr), once(server, 'exit')]);
  expect([code, output]).toEqual([1, expect.stringMatching(line)]);
});

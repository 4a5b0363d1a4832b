import { expect, it, vi } from 'vitest';
import { Files } from './files.ts';

const disk = vi.hoisted(
  () =>
    new Map([
      ['C:\\game\\build\\page\\index.html', 'page'],
      ['C:\\game\\build\\assets\\res\\index.json', 'assets'],
      ['C:\\game\\build\\page-developer\\index.html', 'developer page'],
      ['C:\\game\\data\\services.db', 'password hashes'],
    ]),
);
vi.mock('node:path', async (load) => (await load<typeof import('node:path')>()).win32);
vi.mock('node:fs/promises', () => ({
  stat: async (path: string) => ({ isFile: () => disk.has(path), mtimeMs: 0 }),
  readFile: async (path: string) => Buffer.from(disk.get(path) ?? ''),
}));

it('finds the page and the assets on Windows, and no other file', async () => {
  const files = new Files('C:\\game\\build\\page', 'C:/game/build/assets');
  const contents = async (addresses: string[]) =>
    Promise.all(addresses.map(async (address) => (await files.find(address))?.bytes.toString()));
  expect(await contents(['/', '/assets/res/index.json'])).toEqual(['page', 'assets']);
  const outside = [
    '/..%5c..%5cdata%5cservices.db',
    '/..\\..\\data\\services.db',
    '/..%5cpage-developer%5cindex.html',
    '/assets/..%5c..%5cdata%5cservices.db',
    '/assets/res/..%5c..%5c..%5cdata/services.db',
    '/C:/game/data/services.db',
    '/C:%5cgame%5cdata%5cservices.db',
    '/%5c%5c%3f%5cC:%5cgame%5cdata%5cservices.db',
    '/nul:%5c..%5c..%5c..%5cdata%5cservices.db',
    'C:/game/data/services.db',
  ];
  expect(await contents(outside)).toEqual(outside.map(() => undefined));
});

/*
 * Builds the page in both of its kinds and inspects the result, then runs the development server
 * on a real socket. One test searches the built scripts for developer names, the next looks up the
 * licence text through the same file lookup that a server would use. The last one sends raw HTTP
 * requests and checks which address answers and what the replies contain.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { createServer } from 'vite';
import { expect, onTestFinished, test, vi } from 'vitest';
import { Files } from '../../server/files.ts';
import type { PageKind } from '../../server/pages.ts';
import { buildPage } from '../../tools/buildPage.ts';

/** Names that survive minification: of the test handle, a developer action and the `?developer` switch. */
const DEVELOPER_CODE = [/globalThis\.game\b/, /onAddAttack/, /has\(.developer.\)/];

/**
 * The patterns come back in the order of DEVELOPER_CODE, so a page that holds them all gives an
 * equal list.
 */
async function developerCodeIn(kind: PageKind): Promise<RegExp[]> {
  const folder = `${await buildPage(kind)}/code`;
  const scripts = readdirSync(folder).map((file) => readFileSync(`${folder}/${file}`, 'utf8'));
  return DEVELOPER_CODE.filter((pattern) => scripts.some((script) => pattern.test(script)));
}

test('only the developer page contains the handle and the developer tools', async () => {
  // Without this check a renamed handle would make the empty result below meaningless.
  expect(await developerCodeIn('developer')).toEqual(DEVELOPER_CODE);
  expect(await developerCodeIn('production')).toEqual([]);
});

test('the page comes with the licences of its libraries, artwork and lettering', async () => {
  const served = await new Files(await buildPage('production'), 'build/assets').find('/licences.txt');
  expect(served?.type).toContain('text/plain');
  const notices = ['Mathew Groves', 'Microsoft Corporation', 'ZCOOL KuaiLe Project Authors'];
  for (const notice of notices) expect(served?.bytes.toString()).toContain(notice);
});

test('the development server listens on loopback and does not serve a database in the project folder', async () => {
  mkdirSync('build', { recursive: true });
  const data = mkdtempSync('build/data-');
  onTestFinished(() => rmSync(data, { recursive: true }));
  writeFileSync(`${data}/services.db`, 'password hashes');
  vi.stubEnv('HOST', '');
  const vite = await createServer({
    logLevel: 'silent',
    server: { strictPort: false, port: 18080, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  onTestFinished(() => vite.close());
  await vite.listen();
  // Vite takes another port if 18080 is in use, so the real one is read back.
  const { address, port } = (vite.httpServer?.address() ?? {}) as AddressInfo;
  // `get` sends the path as written, whereas `fetch` would resolve the `..` segments first.
  const body = (path: string) =>
    new Promise<string>((done) => get({ host: address, port, path }, (reply) => done(text(reply))));

  expect(address).toBe('127.0.0.1');
  // Shows that the server does answer with project files, so the checks below cannot pass on a
  // dead server.
  expect(await body('/src/shell/data/ItemConst.ts')).toContain('EItemID');
  for (const prefix of ['', `/@fs${process.cwd()}`, '/src/..', '/assets/../..', 'http://host/assets/../../../..']) {
    for (const query of ['', '?raw']) {
      const path = `${prefix}/${data}/services.db${query}`;
      expect(await body(path), path).not.toContain('password hashes');
    }
  }
});

/*
 * Runs whole updates against an in-memory device and a simulated server. `begin` stands for a
 * program start: it makes a new manager and takes the search paths from storage, so only stored
 * state carries over from an earlier update. The manager's requests are noted in `asked` and its
 * events in `events`, while `remote` decides what the server answers. The stores and hooks are
 * shared globals, so they are replaced before each test, and the hooks and search paths are put
 * back afterwards.
 */
import { createHash } from 'node:crypto';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  files,
  type HttpRequest,
  http,
  type Manifest,
  MemoryFiles,
  MemoryStore,
  program,
  storage,
  type UpdateEvent,
  UpdateManager,
} from '../index.ts';

const bytes = (text: string) => new TextEncoder().encode(text);
const text = async (address: string) => new TextDecoder().decode(await files.read(address));

function manifest(version: string, content: Record<string, string>): Manifest {
  const assets = Object.entries(content).map(([path, text]) => {
    // The manager compares these checksums both to find changed files and to verify downloads. The
    // length equals the size in bytes only for ASCII content.
    const md5 = createHash('md5').update(text).digest('hex');
    return [path, { size: text.length, md5 }] as const;
  });
  const host = 'https://updates.example';
  return {
    version,
    packageUrl: `${host}/files`,
    remoteManifestUrl: `${host}/project.manifest`,
    remoteVersionUrl: `${host}/version.manifest`,
    assets: Object.fromEntries(assets),
  };
}

const shipped = { 'a.json': 'old a', 'b.json': 'old b', 'c.json': 'old c' };
/**
 * The content of c.json is the same in both versions, so it must never be requested.
 */
const newer = { 'a.json': 'new a', 'b.json': 'new b', 'c.json': 'old c' };
const real = { source: files.source, send: http.send, restart: program.restart };

/** The update server's responses by address. */
let remote: Record<string, string>;
let asked: string[];
let events: UpdateEvent[];

/** Simulates a start of the program, which knows only what is stored on the device. */
function begin(version = '1.0.9', content: Record<string, string> = shipped): UpdateManager {
  const manager = new UpdateManager({ folder: 'downloads' });
  manager.loadLocal(JSON.stringify(manifest(version, content)));
  manager.onEvent = (event) => events.push(event);
  files.searchPaths = JSON.parse(storage.get('HotUpdateSearchPaths') ?? '[]');
  return manager;
}

/**
 * Reading empties the list, so a test that looks at progress events must do so before calling
 * this.
 */
const told = () => events.splice(0).filter(({ type }) => type !== 'progress');

beforeEach(() => {
  storage.store = new MemoryStore();
  files.store = new MemoryFiles();
  files.source = { read: async (address) => bytes(shipped[address as keyof typeof shipped]) };
  program.restart = vi.fn();
  asked = [];
  events = [];
  // There is no version.manifest by default: the server answers 404 and `check` falls back to the
  // full manifest.
  remote = { 'project.manifest': JSON.stringify(manifest('1.0.10', newer)) };
  for (const [path, content] of Object.entries(newer)) remote[`files/${path}`] = content;
  http.send = async ({ url, onPiece }: HttpRequest) => {
    const path = url.replace('https://updates.example/', '');
    asked.push(path);
    const body = bytes(remote[path] ?? '');
    // The whole body counts as one piece. Manifest requests pass no `onPiece`.
    onPiece?.(body.length);
    return { status: path in remote ? 200 : 404, body };
  };
});

afterEach(() => {
  files.source = real.source;
  http.send = real.send;
  program.restart = real.restart;
  files.searchPaths = [];
});

test('changed files are downloaded and take precedence over the shipped ones from then on', async () => {
  const manager = begin();
  await manager.check();
  // Two changed files of 5 bytes each make 10. The versions compare as numbers; as plain text,
  // 1.0.10 would sort before 1.0.9.
  expect(told()).toEqual([{ type: 'new-version', version: '1.0.10', bytes: 10 }]);
  await manager.update();
  // The last event is 'finished', so the final progress is the one before it.
  expect(events.at(-2)).toEqual({ type: 'progress', bytes: 10, totalBytes: 10, files: 2, totalFiles: 2 });
  expect(told()).toEqual([{ type: 'finished' }]);
  expect(asked).toEqual(['version.manifest', 'project.manifest', 'files/a.json', 'files/b.json']);
  expect(await Promise.all(['a.json', 'b.json', 'c.json'].map(text))).toEqual(['new a', 'new b', 'old c']);

  await begin().check();
  // The shipped manifest still says 1.0.9; the downloaded one, found through the search paths,
  // makes the program current.
  expect(told()).toEqual([{ type: 'up-to-date', version: '1.0.10', bytes: 0 }]);
});

test('an up-to-date program fetches only the small version file', async () => {
  remote['version.manifest'] = JSON.stringify(manifest('1.0.10', {}));
  await begin('1.0.10', newer).check();
  expect([told()[0]?.type, asked]).toEqual(['up-to-date', ['version.manifest']]);
});

test('a damaged file is refused; the next try fetches only what is missing', async () => {
  // The checksum no longer matches the manifest, although the server answers 200.
  remote['files/b.json'] = 'evil b';
  const manager = begin();
  await manager.check();
  await manager.update();
  expect(told().map(({ type }) => type)).toEqual(['new-version', 'file-failed', 'failed']);
  // The new a.json is already stored, but its folder joins the search paths only when every file
  // has arrived.
  expect(await text('a.json')).toBe('old a');

  remote['files/b.json'] = 'new b';
  asked = [];
  const again = begin();
  await again.check();
  await again.update();
  // The stored a.json still matches its checksum and is not requested again.
  expect(asked).toEqual(['version.manifest', 'project.manifest', 'files/b.json']);
  expect(await text('a.json')).toBe('new a');
});

test('a newly installed package discards downloads that are older than itself', async () => {
  const manager = begin();
  await manager.check();
  await manager.update();
  await begin('2.0.0', newer).check();
  // The mock does not end the program, so `check` runs on after the restart and the results can be
  // examined.
  expect(program.restart).toHaveBeenCalledOnce();
  expect(await files.store.paths()).toEqual([]);
  // The simulated package holds the old text whatever its manifest says, so 'old a' proves that
  // the download is gone.
  expect(await text('a.json')).toBe('old a');
});

test.each([
  ['no manifest of its own', () => {}, 'no-local-manifest'],
  ['no remote manifest', () => delete remote['project.manifest'], 'manifest-download-failed'],
  ['a remote manifest that is none', () => (remote['project.manifest'] = '<html>'), 'manifest-parse-failed'],
])('%s has its own event', async (_name, spoil, type) => {
  const manager = begin();
  // Invalid text replaces the manifest that `begin` loaded with null, so `check` stops before any
  // request. The other rows spoil the server instead.
  if (type === 'no-local-manifest') manager.loadLocal('{');
  else spoil();
  await manager.check();
  expect(told()).toEqual([{ type }]);
});

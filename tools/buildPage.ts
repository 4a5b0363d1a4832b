import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { PageKind } from '../server/pages.ts';

const builds = new Map<PageKind, Promise<string>>();

/**
 * Builds a page for tests and tools, once per process, and returns its folder. The folders that `npm start` serves are
 * not touched, so a running game is not disturbed.
 */
export function buildPage(kind: PageKind): Promise<string> {
  const folder = builds.get(kind) ?? build(kind);
  builds.set(kind, folder);
  return folder;
}

async function build(kind: PageKind): Promise<string> {
  const folder = `build/tool-pages/${kind}`;
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--mode', kind, '--outDir', folder, '--logLevel', 'warn'];
  // The test runner sets NODE_ENV to "test", which would change the build.
  await promisify(execFile)(process.execPath, vite, { env: { ...process.env, NODE_ENV: 'production' } });
  return folder;
}

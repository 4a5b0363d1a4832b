/*
 * Runs a real server in a second process to check that the folder lock holds between processes and
 * ends with its owner.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expect, it } from 'vitest';
import { holdFolder } from './holdFolder.ts';

it('refuses a folder that another server uses, until that one is gone', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'services-'));
  const main = fileURLToPath(new URL('main.ts', import.meta.url));
  const other = spawn(process.execPath, ['--import', 'tsx', main], {
    env: { ...process.env, DATA: folder, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // The first output is the sign that the other server is up and has the folder.
  await once(other.stdout, 'data');
  expect(() => holdFolder(folder)).toThrow('Another game server');
  // SIGKILL leaves no time for cleanup, so the lock has to vanish with the process.
  other.kill('SIGKILL');
  await once(other, 'exit');
  holdFolder(folder);
  rmSync(folder, { recursive: true });
}, 60_000);

import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { storageError } from './storageError.ts';

/** Keeps the locks referenced: garbage collection would release them. */
const locks: Database.Database[] = [];

/**
 * Locks the data folder until this process ends, however it ends. The services cache their players in memory, so two
 * servers on one folder would overwrite each other's progress.
 */
export function lockFolder(folder: string): void {
  const file = join(folder, 'in-use.db');
  try {
    mkdirSync(folder, { recursive: true });
    const lock = new Database(file);
    lock.pragma('busy_timeout = 1000'); // enough for a server that is shutting down to release it
    lock.exec('BEGIN EXCLUSIVE');
    locks.push(lock);
  } catch (error) {
    if ((error as { code?: string }).code === 'SQLITE_BUSY') {
      throw new Error(`Another game server uses ${folder}. Stop that one, or set DATA to another folder.`);
    }
    throw storageError(file, error, 'It is only a lock and holds no progress: delete it and start again.');
  }
}

import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';

/** A lock that nobody refers to would be collected, and open. */
const locks: Database.Database[] = [];

/**
 * Keeps a folder for this process until it ends, however it ends: the services hold their players in memory, so two of
 * them would write over each other's progress. Throws when another one has it.
 */
export function holdFolder(folder: string): void {
  mkdirSync(folder, { recursive: true });
  const lock = new Database(join(folder, 'in-use.db'));
  lock.pragma('busy_timeout = 1000'); // a server that is just ending lets go in this time
  try {
    lock.exec('BEGIN EXCLUSIVE');
  } catch {
    throw new Error(`Another game server uses ${folder}. Stop that one, or set DATA to another folder.`);
  }
  locks.push(lock);
}

import { existsSync, mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { storageError } from './storageError.ts';

type Value = number | string | Uint8Array | null;

const SCHEMA = `
  CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY, channel INTEGER NOT NULL, name TEXT NOT NULL, salt BLOB, password BLOB,
    session INTEGER NOT NULL DEFAULT 0, seen INTEGER, UNIQUE (channel, name)
  );
  CREATE TABLE IF NOT EXISTS tokens (
    hash TEXT PRIMARY KEY, account INTEGER NOT NULL, session INTEGER NOT NULL, expires INTEGER NOT NULL
  ) WITHOUT ROWID;
  CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, record TEXT NOT NULL);
  CREATE TABLE IF NOT EXISTS names (name TEXT PRIMARY KEY, player INTEGER NOT NULL);
  CREATE TABLE IF NOT EXISTS replies (id INTEGER PRIMARY KEY, request BLOB NOT NULL, reply BLOB NOT NULL);
  CREATE TABLE IF NOT EXISTS spoken (id INTEGER PRIMARY KEY, channel TEXT NOT NULL, entry TEXT NOT NULL);
  CREATE INDEX IF NOT EXISTS spokenOn ON spoken (channel, id);
  CREATE TABLE IF NOT EXISTS scores (
    board INTEGER NOT NULL, player INTEGER NOT NULL, score INTEGER NOT NULL, since INTEGER NOT NULL, face TEXT NOT NULL,
    PRIMARY KEY (board, player)
  ) WITHOUT ROWID;
  CREATE INDEX IF NOT EXISTS scoresInOrder ON scores (board, score DESC, since);
  CREATE TABLE IF NOT EXISTS world (name TEXT PRIMARY KEY, value TEXT NOT NULL);
`;

/** The services' SQLite database. A committed transaction survives a crash of the process. */
export class Store {
  private readonly db: Database.Database;
  private readonly statements = new Map<string, ReturnType<Database.Database['prepare']>>();

  /** Creates `folder` when it is missing; ':memory:' stores nothing. A damaged database is reported, never replaced. */
  constructor(folder: string) {
    const file = folder === ':memory:' ? folder : join(folder, 'services.db');
    try {
      if (file !== ':memory:') {
        mkdirSync(folder, { recursive: true });
        checkNotEmptied(file);
        if (!existsSync(file)) checkSpace(file);
      }
      this.db = new Database(file);
      // Only one process uses the folder, so one permanent lock saves locking on every request.
      this.db.pragma('locking_mode = EXCLUSIVE');
      const { quick_check: verdict = '' } = this.get<{ quick_check: string }>('PRAGMA quick_check(1)') ?? {};
      if (verdict !== 'ok') throw damage('it fails the integrity check');
      this.db.pragma('journal_mode = WAL');
      this.db.pragma('synchronous = NORMAL');
      this.db.exec(SCHEMA);
    } catch (error) {
      // A write-ahead log that a crash has left behind would damage a backup copied over it.
      throw storageError(
        file,
        error,
        'To restore a backup, empty the folder before you copy it in. To start with no players, move the folder away.',
      );
    }
  }

  /** Returns the first row of the result. */
  get<Row>(query: string, ...values: Value[]): Row | undefined {
    return this.statement(query).get(values) as Row | undefined;
  }

  all<Row>(query: string, ...values: Value[]): Row[] {
    return this.statement(query).all(values) as Row[];
  }

  run(query: string, ...values: Value[]): void {
    this.statement(query).run(values);
  }

  /** Runs `work` in a transaction, which is rolled back when it throws. */
  transact<Result>(work: () => Result): Result {
    this.run('BEGIN IMMEDIATE');
    try {
      const result = work();
      this.run('COMMIT');
      return result;
    } catch (error) {
      if (this.db.inTransaction) this.run('ROLLBACK');
      throw error;
    }
  }

  close(): void {
    if (!this.db.open) return;
    // The library closes the file only later, so release the lock now: the database may be reopened before then.
    this.db.pragma('journal_mode = DELETE');
    this.db.pragma('locking_mode = NORMAL');
    this.get('SELECT name FROM world');
    this.statements.clear();
    this.db.close();
  }

  private statement(query: string): ReturnType<Database.Database['prepare']> {
    let statement = this.statements.get(query);
    if (!statement) {
      statement = this.db.prepare(query);
      this.statements.set(query, statement);
    }
    return statement;
  }
}

const HEADER_BYTES = 100;

const damage = (reason: string): Error => Object.assign(new Error(reason), { code: 'SQLITE_CORRUPT' });

/** SQLite would take an emptied file for a new database, and discard a write-ahead log whose database is missing. */
function checkNotEmptied(file: string): void {
  const size = statSync(file, { throwIfNoEntry: false })?.size;
  if (size !== undefined && size < HEADER_BYTES) throw damage('the file is empty');
  if (size === undefined && existsSync(`${file}-wal`)) throw damage('only its write-ahead log is left');
}

/** More bytes than a new database and its write-ahead log take. */
const NEW_DATABASE_BYTES = 256 * 1024;

/**
 * Throws when a new database would not fit on the disk. SQLite would leave an empty file, which the next start reports
 * as damaged, and which Windows cannot delete while it is open.
 */
function checkSpace(file: string): void {
  const trial = `${file}-trial`;
  try {
    writeFileSync(trial, Buffer.alloc(NEW_DATABASE_BYTES));
  } finally {
    rmSync(trial, { force: true });
  }
}

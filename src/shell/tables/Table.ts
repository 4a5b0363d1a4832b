import { getTableConfig, getTableConfigList, type TableKey } from './store.ts';

/** Typed reading of one config table. Records are shared: read them, never write to them. */
export class Table<Row extends object> {
  constructor(readonly name: string) {}

  /** The record with this key; a missing one is told on the console and yields nothing. */
  getData(id: TableKey): Row | undefined {
    const record = getTableConfig<Row>(this.name, id);
    if (!record) console.warn(`${this.name} :不存在[${id}]项！`);
    return record;
  }

  /** Every record, in the order of the file. */
  get jsonData(): readonly Row[] {
    return getTableConfigList<Row>(this.name) ?? [];
  }

  /** A lookup of its own over all records: built on first use, and anew only when the table itself is replaced. */
  protected lookup<Found>(build: (rows: readonly Row[]) => Found): () => Found {
    let source: readonly Row[] | undefined;
    let found: Found;
    return () => {
      const rows = this.jsonData;
      if (rows !== source) found = build(rows);
      source = rows;
      return found;
    };
  }
}

/** Records gathered by what `keyOf` says, those without a key left out. */
export function groupBy<Row>(rows: readonly Row[], keyOf: (row: Row) => TableKey | undefined): Map<TableKey, Row[]> {
  const groups = new Map<TableKey, Row[]>();
  for (const row of rows) {
    const key = keyOf(row);
    if (key === undefined) continue;
    const group = groups.get(key);
    if (group) group.push(row);
    else groups.set(key, [row]);
  }
  return groups;
}

import { getTableConfig, getTableConfigList, type TableKey } from './store.ts';

/** Typed access to one config table. Records are shared and must not be modified. */
export class Table<Row extends object> {
  constructor(readonly name: string) {}

  /** The record with this key. A missing one is logged and yields undefined. */
  getData(id: TableKey): Row | undefined {
    const record = getTableConfig<Row>(this.name, id);
    if (!record) console.warn(`${this.name} :不存在[${id}]项！`);
    return record;
  }

  /** Every record, in the order of the file. */
  get jsonData(): readonly Row[] {
    return getTableConfigList<Row>(this.name) ?? [];
  }

  /** A lookup derived from all records, built on first use and rebuilt only when the table is replaced. */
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

/** Records grouped by `keyOf`; those without a key are omitted. */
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

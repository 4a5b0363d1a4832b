/** A config table: its rows in file order and the columns that make a row's key. */
export interface Table<Row extends object = Record<string, unknown>> {
  key: readonly (keyof Row & string)[];
  rows: readonly Row[];
}

/**
 * `export default table<ItemRow>('id', [{ id: 1, name: '金币' }, ...])`. The compiler writes it as the JSON array that the
 * game loads; the server imports the module and reads `rows`.
 */
export function table<Row extends object>(
  key: (keyof Row & string) | readonly (keyof Row & string)[],
  rows: readonly Row[],
): Table<Row> {
  return { key: typeof key === 'string' ? [key] : key, rows };
}

/** The file that the game loads: element 0 names the key columns, the rows follow. */
export function tableJson(source: Table): unknown[] {
  return [{ client_key: source.key.join('&') }, ...source.rows];
}

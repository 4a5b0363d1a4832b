/** The stored form of a long array of records: column names are written once for all records that share them. */
interface PackedRows {
  $columns: string[][];
  /** The index of the row's column list, then its values. */
  $rows: [columns: number, ...values: unknown[]][];
}

/** Arrays shorter than this are stored as they are. */
const LONG = 30;

type Row = Record<string, unknown>;

export function packRows(content: unknown): unknown {
  if (!Array.isArray(content) || content.length < LONG || !content.every(isRow)) return content;
  const known = new Map<string, number>();
  const packed: PackedRows = { $columns: [], $rows: [] };
  for (const row of content) {
    const names = Object.keys(row).filter((name) => row[name] !== undefined);
    const key = JSON.stringify(names);
    if (!known.has(key)) known.set(key, packed.$columns.push(names) - 1);
    packed.$rows.push([known.get(key) ?? 0, ...names.map((name) => row[name])]);
  }
  return packed;
}

export function unpackRows(content: unknown): unknown {
  if (!isRow(content) || !('$rows' in content)) return content;
  const { $columns, $rows } = content as unknown as PackedRows;
  return $rows.map(([columns, ...values]) => {
    const row: Row = {};
    $columns[columns]?.forEach((name, i) => {
      row[name] = values[i];
    });
    return row;
  });
}

const isRow = (value: unknown): value is Row => typeof value === 'object' && value !== null && !Array.isArray(value);

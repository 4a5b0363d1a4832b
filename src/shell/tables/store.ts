/**
 * The game's data files in memory: read once at start, never written after it. The caller passes the files in,
 * each under its asset name:
 *
 *     initJsons({ trie: ['...'], iconJson: { ... } });               // plain configs, folder "jsons"
 *     initTableJsons({ Stage_Drop: [{ client_key: 'id' }, ...] });   // config tables, folder "tableJsons"
 *
 * The loader does so at launch; tests and the server call `initTableJsons` with the same rows. Features read tables
 * through the accessors beside this file (`StageJson.getData(3)`). Nothing here or in the accessors needs the engine
 * or a browser.
 */
export type TableKey = number | string;

type Config = Record<string, unknown> | Record<string, unknown>[];

interface TableData {
  map: Map<string, object>;
  list: object[];
}

const configs = new Map<string, unknown>();
/** A table that was given as text is parsed on first use. */
const tables = new Map<string, TableData | string>();

export function initJsons(assets: Record<string, unknown>): void {
  for (const [name, content] of Object.entries(assets)) configs.set(name, content);
}

/** Without `key` the whole config; with `value` the first element of a list whose member `key` equals it. */
export function getConf<T = unknown>(name: string, key?: string, value?: TableKey): T | null {
  const config = parsed(name);
  if (config === null || key === undefined) return config as T | null;
  if (!Array.isArray(config) || value === undefined) return (config as Record<string, unknown>)[key] as T | null;
  return (config.find((one) => String(one[key]) === String(value)) ?? null) as T | null;
}

export function getConfigValue<T = unknown>(name: string, key?: string): T | null {
  return getConf<T>(name, key);
}

export { getConfigValue as getConfigKeyValue };

/** The translation of a text of the interface, or the text itself. */
export function getUiTranslation(text: string): string {
  const found = getConf<string>('uiTranslation', text);
  return found && found !== '----' ? found : text;
}

export function initTableJsons(assets: Record<string, unknown>): void {
  for (const [name, content] of Object.entries(assets)) {
    console.debug(`解析json------>${name}`);
    const table = tableName(name);
    if (typeof content === 'string') {
      tables.set(table, content);
      continue;
    }
    const data = buildTable(name, content);
    if (data) tables.set(table, data);
  }
}

/** Every record by its key; of two with the same key the later wins. */
export function getTableConfig<Row extends object>(table: string): ReadonlyMap<string, Row> | undefined;
export function getTableConfig<Row extends object>(table: string, key: TableKey): Row | undefined;
export function getTableConfig(table: string, key?: TableKey): unknown {
  const data = tableData(table);
  return key === undefined ? data?.map : data?.map.get(String(key));
}

/** Every record in the order of the file, those of equal keys included. */
export function getTableConfigList<Row extends object>(table: string): readonly Row[] | undefined {
  return tableData(table)?.list as Row[] | undefined;
}

function parsed(name: string): Config | null {
  const config = configs.get(name);
  if (typeof config !== 'string') return (config as Config) ?? null;
  const content = JSON.parse(config) as Config;
  configs.set(name, content);
  return content;
}

function tableData(table: string): TableData | undefined {
  const data = tables.get(table);
  if (typeof data !== 'string') return data;
  const built = buildTable(table, JSON.parse(data));
  if (built) tables.set(table, built);
  else tables.delete(table);
  return built;
}

/** "Stage_Drop" is the table "StageDrop". */
function tableName(asset: string): string {
  return asset
    .split('_')
    .map((part) => part.replace(/^[a-z]/, (letter) => letter.toUpperCase()))
    .join('');
}

function buildTable(asset: string, content: unknown): TableData | undefined {
  const [head, ...list] = (Array.isArray(content) ? content : []) as Record<string, unknown>[];
  if (typeof head?.client_key !== 'string') {
    console.error(`JSON文件初始化失败 = ${asset}`);
    return undefined;
  }
  const columns = head.client_key.split('&');
  const map = new Map<string, object>();
  for (const record of list) map.set(columns.map((column) => record[column]).join('_'), record);
  return { map, list };
}

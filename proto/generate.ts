/** Writes `<package>.ts` beside every `.proto` file: `npx tsx proto/generate.ts`. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import protobuf from 'protobufjs';

const folder = new URL('.', import.meta.url);

/**
 * Read once, when the module loads; `srvMgr.proto` gives `srvMgr`.
 */
export const packages = readdirSync(folder)
  .filter((file) => file.endsWith('.proto'))
  .map((file) => file.slice(0, -'.proto'.length));

/** Returns the source of the module for one package. */
export function generate(name: string): string {
  const source = readFileSync(new URL(`${name}.proto`, folder), 'utf8');
  // `keepCase` leaves field names as the schema spells them, underscores included.
  // `alternateCommentMode` also accepts ordinary `//` comments as message comments.
  const { root } = protobuf.parse(source, { keepCase: true, alternateCommentMode: true });
  // The package declared in the file has to match the file name, or this lookup fails.
  const messages = root.lookup(name) as protobuf.Namespace;
  const types = messages.nestedArray.filter((type) => type instanceof protobuf.Type);
  // Holds the type name of each field, including scalars such as `int32`; that does no harm,
  // because it is asked about message names only.
  const nested = new Set(types.flatMap(({ fieldsArray }) => fieldsArray.map(({ type }) => type)));
  return [
    `// biome-ignore-all format: a message a line, made from ${name}.proto by generate.ts`,
    `import { message, type Named } from './message.ts';`,
    ...types.flatMap((type) => ['', ...lines(name, type, nested.has(type.name))]),
    '',
  ].join('\n');
}

/** Only top-level messages, such as requests, are `Named`: nested ones of the same shape may share code. */
function lines(space: string, type: protobuf.Type, isNested: boolean): string[] {
  const { name, comment, fieldsArray } = type;
  // Lists and maps get no `?`, since a decoded message holds them even when empty.
  const members = fieldsArray.map(
    (field) => `${field.name}${field.repeated || field.map ? '' : '?'}: ${script(field)}`,
  );
  const base = isNested ? '' : ` extends Named<'${name}'>`;
  // `message` splits this text at `, ` and at spaces, so both separators must stay in step with
  // it.
  const schema = fieldsArray.map((field) => `${field.name} ${wire(field)} ${field.id}`);
  return [
    ...(comment ? [`/** ${comment.replaceAll('\n', ' ')} */`] : []),
    members.length ? `export interface ${name}${base} { ${members.join('; ')} }` : `export type ${name} = object;`,
    `export const ${name} = message<${name}>('${space}.${name}', '${schema.join(', ')}');`,
  ];
}

function wire(field: protobuf.Field): string {
  // A map from int32 to `Bag` becomes `int32:Bag`; the colon is what tells `message` to build a
  // map field.
  if (field instanceof protobuf.MapField) return `${field.keyType}:${field.type}`;
  return field.repeated ? `${field.type}[]` : field.type;
}

function script(field: protobuf.Field): string {
  // `string` and message names need no entry, as they pass through unchanged.
  const plain: Record<string, string> = { int32: 'number', int64: 'number', bool: 'boolean' };
  const type = plain[field.type] ?? field.type;
  if (field instanceof protobuf.MapField) return `Record<${plain[field.keyType] ?? field.keyType}, ${type}>`;
  return field.repeated ? `${type}[]` : type;
}

// Importing this module, as the test does, must not write files.
if (process.argv[1] === fileURLToPath(import.meta.url)) {
  for (const name of packages) writeFileSync(new URL(`${name}.ts`, folder), generate(name));
}

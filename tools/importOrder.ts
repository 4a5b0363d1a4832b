// Imports every module of `src` first, as a program's entry would, and prints those that throw. A module throws when it
// is part of an import cycle and uses a class or constant of that cycle at load time.
// Run by `npm test`; needs `node --experimental-vm-modules`.
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type Module, SourceTextModule, SyntheticModule } from 'node:vm';
import { transformWithOxc } from 'vite';

const SRC = new URL('../src/', import.meta.url).href;
/** Tests, and the entries that start a page when they are loaded. */
const SKIPPED = /\.test(ing)?\.ts$|^page\.ts$|^dev\/handle\.ts$/;

const resolve = (name: string, from: string): string =>
  name.startsWith('.') ? new URL(name, from).href : import.meta.resolve(name);

const urls = (readdirSync(new URL(SRC), { recursive: true }) as string[])
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => file.endsWith('.ts') && !SKIPPED.test(file))
  .map((file) => pathToFileURL(fileURLToPath(SRC) + file).href);

const code = new Map<string, string>();
const imports = new Map<string, string[]>();
for (const url of urls) {
  const file = fileURLToPath(url);
  const { code: text } = await transformWithOxc(readFileSync(file, 'utf8'), file);
  code.set(url, text);
  imports.set(
    url,
    new SourceTextModule(text).dependencySpecifiers.map((name) => resolve(name, url)),
  );
}

/** The modules that each one imports, directly or not. */
const reach = new Map(
  urls.map((url) => {
    const found = new Set(imports.get(url));
    for (const one of found) for (const next of imports.get(one) ?? []) found.add(next);
    return [url, found];
  }),
);

/** Evaluated modules. What lies outside an entry's cycle loads the same way for every entry, so it is loaded once. */
const loaded = new Map<string, Module>();

async function external(url: string): Promise<Module> {
  const exports = await import(url);
  const module = new SyntheticModule(Object.keys(exports), () => {
    for (const [name, value] of Object.entries(exports)) module.setExport(name, value);
  });
  await module.link(() => module);
  await module.evaluate();
  return module;
}

/** Loads `entry` and new instances of the other modules of its cycle. */
async function importFirst(entry: string): Promise<Module> {
  const cycle = [entry, ...(reach.get(entry) ?? [])].filter((url) => url === entry || reach.get(url)?.has(entry));
  const fresh = new Map(cycle.map((url) => [url, new SourceTextModule(code.get(url) ?? '', { identifier: url })]));
  for (const url of cycle.flatMap((member) => imports.get(member) ?? [])) {
    if (!fresh.has(url) && !loaded.has(url)) loaded.set(url, await (code.has(url) ? importFirst(url) : external(url)));
  }
  const module = fresh.get(entry) as Module;
  await module.link((name, { identifier }) => {
    const url = resolve(name, identifier);
    return (fresh.get(url) ?? loaded.get(url)) as Module;
  });
  await module.evaluate();
  return module;
}

for (const url of urls) {
  await importFirst(url).catch((error) => {
    console.error(`src/${url.slice(SRC.length)} cannot be imported first: ${error}`);
    process.exitCode = 1;
  });
}

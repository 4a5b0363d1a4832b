/*
 * Runs the whole asset build on a small project written to disk for each test and checks the files
 * it leaves in `build/assets` and `build/gen`. `beforeEach` writes a valid set of sources with two
 * bundles, `gameResource` and `res`; a test adds or replaces single files with `source` before it
 * calls `build`. The later tests cover stages of loading, freshness and error messages, so a
 * change to the shared sources can affect any of them.
 */
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { BundleIndex, FrameEntry } from '../../engine/assets/formats.ts';
import { unpackIndex } from '../../engine/assets/indexFile.ts';
import { build } from './build.ts';
import { isFresh } from './stamp.ts';

const project = resolve(fileURLToPath(import.meta.url), '../../..');
let root: string;
/**
 * Together with the process id it gives each test a folder of its own, so no test meets the
 * sources or output of another.
 */
let runs = 0;

/** The test project lies inside the real one, so that its sources can import the blocks. */
beforeEach(() => {
  root = join(project, 'build/test', `assets-${process.pid}-${runs++}`);
  source('tsconfig.json', '{ "include": ["assets/*/tableJsons"] }');
  source('engine/components.ts', 'components.register({ Sprite, Widget, BlockInput });');
  source('src/main.ts', "import './ui/components.ts';");
  source('src/ui/components.ts', 'components.register({ PrefabUI_Shop });');
  // `src/main.ts` does not import this file, so PrefabUI_Lantern stays unknown to the build; the
  // first error case relies on that.
  source('src/lantern/components.ts', 'components.register({ PrefabUI_Lantern });');
  // Both icons have the same look on purpose: the tests expect them to share one place in the
  // atlas.
  source(
    'assets/gameResource/textures/icon/items.ts',
    pictures("'itemIcon/itemIcon_1': dot, 'itemIcon/itemIcon_2': dot"),
  );
  source('assets/res/textures/marks.ts', pictures("'marks/red': dot"));
  source(
    'assets/gameResource/prefabs/ui/shop.tsx',
    `import { Box, Img } from '#prefab/blocks';
    export default <Box name="PrefabUI_Shop"><Img name="icon" frame="itemIcon_1" /><Img name="red" frame="marks/red" /></Box>;`,
  );
  source(
    'assets/gameResource/tableJsons/Stage_Drop.ts',
    `export default { key: ['id', 'day'], rows: [{ id: 1, day: 2, text: 'a' }] };`,
  );
});

afterEach(() => rmSync(root, { recursive: true, force: true }));

function source(file: string, text: string): void {
  mkdirSync(dirname(join(root, file)), { recursive: true });
  const pragma = file.endsWith('.tsx') ? '/** @jsxImportSource #prefab */\n' : ''; // no tsconfig covers these files
  writeFileSync(join(root, file), pragma + text);
}

/**
 * Returns the source text of a module. Its `dot` has a radius of 5 in a box of 20, which leaves 5
 * empty units on each side for the packer to trim.
 */
const pictures = (entries: string): string =>
  `const dot = { svg: '<circle cx="10" cy="10" r="5" fill="red"/>', width: 20, height: 20 };\nexport default { ${entries} };`;

const read = <T>(file: string): T => JSON.parse(readFileSync(join(root, 'build/assets', file), 'utf8')) as T;

const indexOf = (bundle: string): BundleIndex => unpackIndex(read(`${bundle}/index.json`));

it('writes packs, atlases, name tables and views that fit each other', async () => {
  expect((await build(root)).errors).toEqual([]);
  const { assets } = indexOf('gameResource');
  const icon = assets['textures/icon/itemIcon/itemIcon_1/spriteFrame'] as FrameEntry;
  // The offsets are approximate because trimming works in whole pixels. At the default scale of
  // 1.5 the dot's edge lies at pixel 7.5, so the box starts at pixel 7, and 7 / 1.5 is 4.67 units;
  // a precision of 0 accepts differences below 0.5.
  expect(icon).toMatchObject({
    kind: 'frame',
    atlas: expect.stringMatching(/^textures\.icon\.\w{8}\.webp$/),
    full: [20, 20, expect.closeTo(5, 0), expect.closeTo(5, 0)],
  });
  expect(assets['textures/icon/itemIcon/itemIcon_2/spriteFrame'], 'the same look takes no second place').toEqual(icon);
  expect(read<Record<string, unknown>>('gameResource/jsons.json')).toMatchObject({
    'jsons/prefabJson': { PrefabUI_Shop: 'gameResource$prefabs/ui/PrefabUI_Shop' },
    'jsons/iconJson': { itemIcon_2: 'gameResource$textures/icon/itemIcon/itemIcon_2/spriteFrame' },
  });
  expect(read('gameResource/tableJsons.json')).toEqual({
    'tableJsons/Stage_Drop': [{ client_key: 'id&day' }, { id: 1, day: 2, text: 'a' }],
  });
  const prefabs = JSON.stringify(read('gameResource/prefabs.ui.json'));
  expect(prefabs).toContain('"frame:textures/icon/itemIcon/itemIcon_1/spriteFrame"');
  // A frame of another bundle carries that bundle's name, `res`, while one of the prefab's own
  // bundle above has none.
  expect(prefabs).toContain('"frame:res:textures/marks/red/spriteFrame"');
  // `[^}]*` keeps the match inside this one interface, so an `icon` in a later one does not count.
  expect(readFileSync(join(root, 'build/gen/views.ts'), 'utf8')).toMatch(
    /interface auto_PrefabUI_Shop \{[^}]*readonly icon: Node;/,
  );
});

it('packs the pictures that a stage of loading references apart from the rest, and lists every file once', async () => {
  // It looks different from the dot, so it is not merged with the others. No stage names it, which
  // makes it the only picture left for the atlas in `rest`.
  const square = '{ svg: \'<rect width="9" height="9"/>\', width: 20, height: 20 }';
  source('assets/gameResource/textures/icon/more.ts', pictures(`'itemIcon/itemIcon_3': ${square}`));
  source('assets/gameResource/loadOrder.ts', "export default { first: ['PrefabUI_Shop'], second: ['itemIcon_2'] };");
  expect((await build(root)).errors).toEqual([]);
  // Removes the `assets/` prefix and the eight characters of content hash from the atlas names, so
  // the expected list does not depend on the exact bytes of the images.
  const stages = JSON.parse(JSON.stringify(read('stages.json')).replace(/assets\/|\.\w{8}(?=\.webp)/g, ''));
  expect(stages).toEqual({
    first: [
      'gameResource/index.json',
      'gameResource/prefabs.ui.json',
      'gameResource/first.webp',
      'res/index.json',
      'res/first.webp',
    ],
    second: [], // the same picture as itemIcon_1, which the shop shows
    rest: ['gameResource/jsons.json', 'gameResource/tableJsons.json', 'gameResource/textures.icon.webp'],
  });
});

it('is fresh after a build until a source changes', async () => {
  await new Promise((done) => setTimeout(done, 10)); // a file written in the same instant counts as changed
  await build(root);
  expect(isFresh(root)).toBe(true);
  source('assets/gameResource/jsons/new.ts', 'export default [];');
  expect(isFresh(root)).toBe(false);
});

// Each row holds a file below `assets/gameResource`, its text and a part of the expected message.
// The borders of 5 on a picture 10 wide take 5 + 5 = 10 and leave nothing between them. The
// message for the unclosed `<rect` is checked only up to the colon, since the renderer words the
// rest. In the typed table two rows misspell `name`, yet a single error is expected.
it.each([
  [
    'prefabs/a.tsx',
    'export default <node name="A" components={{ PrefabUI_Shop: {}, PrefabUI_Lantern: {} }} />;',
    'a.tsx: A: "PrefabUI_Lantern" is in no components.ts that src/main.ts imports',
  ],
  [
    'prefabs/a.tsx',
    `import { Img } from '#prefab/blocks'; export default <Img name="A" frame="itemIcon_3" />;`,
    'A: there is no frame "itemIcon_3"; there is itemIcon_1, itemIcon_2',
  ],
  [
    'prefabs/a.tsx',
    'export default <node name="A" components={{ Sprite: { bar: "node:b" } }} />;',
    'A: Sprite on A names "node:b", there is no such node',
  ],
  [
    'prefabs/a.tsx',
    'export default <node name="PrefabUI_Shop" />;',
    'the name "PrefabUI_Shop" is taken by gameResource$prefabs/',
  ],
  ['prefabs/a.tsx', 'export default <node />;', 'a prefab needs a name on its root'],
  [
    'textures/a.ts',
    'export default { a: { svg: "", width: 10, height: 10, borders: 5 } };',
    '"a" has borders that leave nothing to stretch between them',
  ],
  [
    'textures/a.ts',
    'export default { a: { svg: "<rect", width: 10, height: 10 } };',
    'assets/gameResource/textures/a.ts: a: cannot be drawn: ',
  ],
  [
    'tableJsons/A.ts',
    'export default { key: ["id"], rows: [{ idd: 1 }] };',
    'row 0 has no "id", a key column: {"idd":1}',
  ],
  [
    'tableJsons/A.ts',
    `interface Row { id: number; name?: string }
    const rows: Row[] = [{ id: 1, name: 'a' }, { id: 2, nmae: 'b' }, { id: 3, nmae: 'c' }];
    export default { key: ['id'], rows };`,
    "A.ts: line 2: Object literal may only specify known properties, and 'nmae' does not exist in type 'Row'",
  ],
  ['loadOrder.ts', "export default { first: ['itemIcon_1', 'Icon_2'] };", 'Icon_2: matches no asset or folder'],
  ['elsewhere/a.ts', 'export default {};', 'is in "elsewhere", which is not an asset folder (see docs/assets.md)'],
])('reports the error in %s and writes the rest: %#', async (file, text, problem) => {
  source(`assets/gameResource/${file}`, text);
  const { errors } = await build(root);
  // Exactly one: a mistake must not bring follow-up errors with it, and the shared sources must
  // stay free of errors themselves.
  expect(errors).toHaveLength(1);
  expect(errors[0]).toContain(problem);
  // A build with errors must not count as fresh, or the next run would skip it and the error would
  // go unnoticed.
  expect(isFresh(root)).toBe(false);
  // The mistake lies in `gameResource`, so the other bundle must still be written in full.
  expect(indexOf('res').assets).toHaveProperty('textures/marks/red/spriteFrame');
});

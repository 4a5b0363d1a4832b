/*
 * Tests how bundles, prefabs, pictures and folders load, through the public index and against an
 * in-memory `disk`. Before each test the file source is replaced by one that serves `disk` and
 * logs addresses in `read`, while reported errors collect in `errors`. Bundles, components, files
 * and pictures are shared singletons, so the hook after each test removes the bundle `res` and
 * puts the real source back. The tests then compare the built nodes with the exact lists of reads
 * and errors.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  bindView,
  bundles,
  Component,
  components,
  files,
  instantiate,
  type JsonAsset,
  Label,
  type Node,
  type Prefab,
  pictures,
  Sprite,
  type SpriteFrame,
  setReporter,
} from '../index.ts';
import type { BundleIndex, FrameEntry, PrefabNode } from './formats.ts';
import { packIndex } from './indexFile.ts';

/**
 * Records in `onLoad` what its fields hold at that moment, which shows whether the references were
 * resolved before the hook ran.
 */
class Holder extends Component {
  icon: SpriteFrame | null = null;
  row: Prefab | null = null;
  target: Node | null = null;
  frames: SpriteFrame[] = [];
  seen: unknown[] = [];

  override onLoad(): void {
    this.seen = [this.icon?.name, this.row?.name, this.target?.name, this.frames.length];
  }
}

/**
 * The rectangle is 40 by 20 atlas pixels at 2 pixels per unit, so a frame measures 20 by 10 units.
 */
const frame = (atlas: string): FrameEntry => ({ kind: 'frame', atlas, at: [0, 0, 40, 20], scale: 2 });
const prefab = { kind: 'prefab', pack: 'prefabs.json' } as const;

/**
 * `prefabs/Lost` names a pack that `disk` does not hold, and `textures/gone`, which
 * `prefabs/Broken` uses, is not listed here. These are two different ways for a reference to fail.
 */
const index: BundleIndex = {
  name: 'res',
  assets: {
    'textures/sword': frame('a.png'),
    'textures/shield': frame('a.png'),
    'prefabs/Panel': prefab,
    'prefabs/Row': prefab,
    'prefabs/Broken': prefab,
    'prefabs/Lost': { kind: 'prefab', pack: 'lost.json' },
    'tables/Hero': { kind: 'json', pack: 'tables.json' },
    'tables/Item': { kind: 'json', pack: 'tables.json' },
  },
};

/**
 * Two nodes are called `lb_name`: the nested one has x 5 and comes first in depth-first order, the
 * one directly below the root has x 7. The two addresses in `frames` lead to the same frame, once
 * without and once with the bundle's name.
 */
const panel: PrefabNode = {
  name: 'Panel',
  width: 300,
  components: [
    {
      type: 'Holder',
      settings: {
        icon: 'frame:textures/sword',
        row: 'prefab:prefabs/Row',
        target: 'node:box/lb_name',
        frames: ['frame:textures/sword', 'frame:res:textures/sword'],
      },
    },
  ],
  children: [
    {
      name: 'box',
      children: [
        { name: 'lb_name', x: 5, active: false, components: [{ type: 'Label', settings: { text: 'first' } }] },
      ],
    },
    { name: 'lb_name', x: 7 },
  ],
};

/**
 * File contents by address, turned into JSON text at each read. The index is stored in its packed
 * form because `bundles.load` unpacks it.
 */
const disk: Record<string, unknown> = {
  'assets/res/index.json': packIndex(index),
  'assets/res/prefabs.json': {
    'prefabs/Panel': panel,
    // A cycle between two prefabs must not deadlock.
    'prefabs/Row': { name: 'Row', components: [{ type: 'Holder', settings: { row: 'prefab:prefabs/Panel' } }] },
    'prefabs/Broken': {
      name: 'Broken',
      components: [{ type: 'Holder', settings: { icon: 'frame:textures/gone', row: 'prefab:prefabs/Lost' } }],
    },
  },
  'assets/res/tables.json': { 'tables/Hero': [1, 2], 'tables/Item': [3] },
};

let read: string[] = [];
let errors: string[] = [];
const shipped = files.source;

beforeEach(() => {
  read = [];
  errors = [];
  setReporter((where, error) => errors.push(`${where}: ${(error as Error).message}`));
  // Prefabs refer to components by name, so `Holder` must be registered before `instantiate` looks
  // it up.
  components.register({ Holder });
  files.source = {
    read: async (address) => {
      // Logged before the check, so that failed reads count as well.
      read.push(address);
      if (!(address in disk)) throw new Error(`${address}: 404`);
      return new TextEncoder().encode(JSON.stringify(disk[address]));
    },
  };
});

afterEach(() => {
  // Without this, the next test would get the bundle already loaded, and its list of reads would
  // lack the index.
  bundles.remove('res');
  pictures.loader = null;
  files.source = shipped;
  setReporter(null);
});

test('the references of a prefab are resolved in its components before onLoad', async () => {
  const bundle = await bundles.load('res');
  const prefabs = await Promise.all([bundle.load<Prefab>('prefabs/Panel'), bundle.load<Prefab>('prefabs/Panel')]);
  expect(prefabs[0]).toBe(prefabs[1]);
  // Both loads and the reference from Panel to Row are served by one read of the pack they share.
  expect(read).toEqual(['assets/res/index.json', 'assets/res/prefabs.json']);

  const [one, two] = prefabs.map(instantiate) as [Node, Node];
  one._enter();
  // `target` appears here only if `onLoad` runs after `instantiate` has filled in the node
  // references, so it must wait until the tree is entered.
  expect(one.get(Holder)?.seen).toEqual(['sword', 'Row', 'lb_name', 2]);
  expect(one.get(Holder)?.target).toBe(one.at('box/lb_name'));
  // Each instance needs its own array, or a change to one list would show in the other instance.
  expect(one.get(Holder)?.frames).not.toBe(two.get(Holder)?.frames);
  expect(one.get(Holder)?.icon).toMatchObject({ width: 20, height: 10 });
  expect(errors).toEqual([]);
});

test('a view holds the first node of each name in depth-first order, and the root', async () => {
  const root = instantiate(await (await bundles.load('res')).load<Prefab>('prefabs/Panel'));
  const view = bindView(root);
  // Three keys for four nodes: the second `lb_name` is left out.
  expect(Object.keys(view)).toEqual(['Panel', 'box', 'lb_name']);
  expect(view.lb_name).toBe(root.at('box/lb_name'));
});

test('a copied node references its own children and has the current texts', async () => {
  const root = instantiate(await (await bundles.load('res')).load<Prefab>('prefabs/Panel'));
  const label = root.at('box/lb_name')?.get(Label) as Label;
  label.text = 'changed';
  // The prefab sets `text` but not `size`, so `size` shows that a copy takes over more than the
  // settings given in the prefab.
  label.size = 40;
  const twin = instantiate(root);
  const copied = twin.at('box/lb_name');
  expect(copied).not.toBe(label.node);
  expect(copied).toMatchObject({ x: 5, active: false });
  expect(copied?.get(Label)).toMatchObject({ text: 'changed', size: 40 });
  // The original's `target` is a node inside the copied tree, so the copy must point to its twin,
  // not back to the original.
  expect(twin.get(Holder)?.target).toBe(copied);
});

test('a missing asset is reported once and replaced by a placeholder, and the rest still loads', async () => {
  const bundle = await bundles.load('res');
  // The second round must add no further errors to the list checked below.
  for (let i = 0; i < 2; i++) {
    const root = instantiate(await bundle.load<Prefab>('prefabs/Broken'));
    expect(root.get(Holder)?.icon?.name).toBe('missing');
    // The placeholder for a prefab is itself a prefab, so code that instantiates a missing row
    // still gets a node, with a visible sprite.
    expect(instantiate(root.get(Holder)?.row as Prefab).get(Sprite)?.frame?.name).toBe('missing');
  }
  expect(errors).toEqual([
    'asset res:frame:textures/gone: assets/res has no textures/gone',
    'asset res:prefab:prefabs/Lost: assets/res/lost.json: 404',
  ]);
  // A path requested directly rejects when the index lacks it; placeholders stand in for failed
  // references.
  await expect(bundle.load('prefabs/Nowhere')).rejects.toThrow('assets/res has no prefabs/Nowhere');
  // The index has four prefabs; Lost is left out because its pack cannot be read.
  expect(await bundle.loadFolder('prefabs')).toHaveLength(3);
});

test('a broken file is reported once with its address, however many assets it holds', async () => {
  const bundle = await bundles.load('res');
  pictures.loader = {
    load: async (address) => {
      throw new Error(`${address}: no picture`);
    },
    fetch: async () => {},
    has: () => false,
    free: () => {},
  };
  // Sword and shield share `a.png`, so both fail, yet only one error is expected below.
  expect(await bundle.loadFolder('textures')).toEqual([]);
  expect((await bundle.loadFrame('textures/sword')).name).toBe('missing');
  // Width 20 is the real frame's 40 pixels at scale 2, not the placeholder's 64: a prefab keeps
  // its frame even when the picture fails.
  expect(instantiate(await bundle.load<Prefab>('prefabs/Panel')).get(Holder)?.icon).toMatchObject({ width: 20 });
  expect(errors).toEqual(['asset res:textures/sword: assets/res/a.png: no picture']);

  files.source = { read: async () => new TextEncoder().encode('{"a":') };
  // `bundles` forgets a load that failed, so `torn` needs no removal afterwards.
  await expect(bundles.load('torn')).rejects.toThrow('assets/torn/index.json: ');
});

test('a folder loaded without pictures fetches an atlas only when one of its assets is loaded', async () => {
  const bundle = await bundles.load('res');
  const fetched: string[] = [];
  // `void` drops the number that `push` returns, so that the promise resolves to nothing. The
  // function serves as both `fetch` and `load`.
  const fetch = async (address: string) => void fetched.push(address);
  pictures.loader = { fetch, load: fetch, has: (address) => fetched.includes(address), free: () => {} };
  await bundle.loadFolder('prefabs', undefined, { withPictures: false });
  expect(fetched).toEqual([]);
  expect(bundle.get('textures/shield')).toBeNull();

  await bundle.load('prefabs/Panel');
  expect(fetched).toEqual(['assets/res/a.png']);
  // Nobody loaded the shield, but it lies in the atlas that Panel's sword has fetched.
  expect(bundle.get('textures/shield')?.name).toBe('shield');
});

test('a prefetched file is fetched once, and again after a failure', async () => {
  const address = 'assets/res/late.json';
  await expect(files.prefetch(address)).rejects.toThrow('404');
  disk[address] = [1];
  await Promise.all([files.prefetch(address), files.prefetch(address)]);
  expect(await files.json(address)).toEqual([1]);
  await files.prefetch(address);
  // One read for the failure and one for everything after it: the two parallel calls share it, and
  // neither `json` nor the last `prefetch` reads again.
  expect(read).toEqual([address, address]);
});

test('loading a folder reports progress, and releasing the last reference frees an asset', async () => {
  const bundle = await bundles.load('res');
  const steps: number[] = [];
  const tables = await bundle.loadFolder<JsonAsset>('tables', (done, total) => steps.push(done / total));
  expect(tables.map(({ name, json }) => [name, json])).toEqual([
    ['Hero', [1, 2]],
    ['Item', [3]],
  ]);
  // Progress is called after each of the two tables: 1/2, then 2/2.
  expect(steps).toEqual([0.5, 1]);

  const [hero] = tables as [JsonAsset];
  // Two references are added and one is released, so one is left and the asset stays. The next
  // release brings the count to zero and frees it.
  hero.addRef().addRef().release();
  expect(bundle.get('tables/Hero')).toBe(hero);
  hero.release();
  expect(bundle.get('tables/Hero')).toBeNull();
  expect(await bundle.load('tables/Hero')).not.toBe(hero);
});

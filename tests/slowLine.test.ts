import { gzipSync } from 'node:zlib';
import { afterEach, expect, test, vi } from 'vitest';
import { Bundle, bundles, clock, director, files, Parts, pictures, Sprite, timers } from '#engine';
import { MAIN_SCENE } from '#shell/launch/Consts';
import { PHONE_LINE } from '../tools/phoneLine.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

/** Bytes of assets between the first screen and the main scene; `play.bytes` adds the script and the first screen. */
const BUDGET = 2_000_000;
/** Bytes of atlases decoded by the end of the first chapter; `texture.battle` adds about 5 MB of texts. */
const TEXTURE_BUDGET = 95_000_000;

let game: PlayedGame;

afterEach(() => {
  game.close();
  pictures.loader = null;
  vi.restoreAllMocks();
});

/** Delays every file by game time as a phone's connection would, and counts the bytes. */
function throttleFiles(): { bytes: number } {
  const disk = files.source;
  const sent = { bytes: 0 };
  let freeAt = 0;
  files.source = {
    async read(address) {
      const content = await disk.read(address);
      const size = address.endsWith('.json') ? gzipSync(content).length : content.length;
      sent.bytes += size;
      freeAt = Math.max(freeAt, clock.uptime() + PHONE_LINE.latency) + (size / PHONE_LINE.bytesPerSecond) * 1000;
      await new Promise((resolve) => timers.afterReal((freeAt - clock.uptime()) / 1000, resolve));
      return content;
    },
  };
  return sent;
}

/** Downloads atlases as the renderer does. Those that it would decode in advance are added to `decoded`. */
function downloadAtlases(decoded: Set<string>): void {
  const downloads = new Map<string, Promise<void>>();
  const arrived = new Set<string>();
  const fetch = (address: string): Promise<void> => {
    const download = downloads.get(address) ?? files.read(address).then(() => void arrived.add(address));
    downloads.set(address, download);
    return download;
  };
  const load = (address: string): Promise<void> => {
    decoded.add(address);
    return fetch(address);
  };
  pictures.loader = { fetch, load, has: (address) => arrived.has(address), free: () => {} };
}

/**
 * Collects the assets that the game has to wait for, and the frames that are shown before their atlas has arrived. The
 * atlases of all shown frames are added to `decoded`.
 */
function watchForLateAssets(decoded: Set<string>): Set<string> {
  const late = new Set<string>();
  const { load } = Bundle.prototype;
  vi.spyOn(Bundle.prototype, 'load').mockImplementation(async function (this: Bundle, path) {
    const [isPlaying, asked] = [director.scene?.name === MAIN_SCENE, clock.uptime()];
    const asset = await load.call(this, path);
    if (isPlaying && clock.uptime() > asked) late.add(path);
    return asset;
  });
  director.events.on('end', () =>
    director.scene?.walk((node) => {
      if (!node.activeInTree) return;
      for (const { frame } of [node.get(Sprite) ?? [], node.get(Parts)?.parts ?? []].flat()) {
        if (!frame?.path) continue;
        decoded.add(frame.atlas);
        if (!pictures.has(frame.atlas)) late.add(frame.path);
      }
    }),
  );
  return late;
}

/** The decoded size of each atlas in bytes, by address. */
function atlasSizes(): Map<string, number> {
  const extents = new Map<string, [width: number, height: number]>();
  for (const { name, index } of bundles.all) {
    for (const entry of Object.values(index.assets)) {
      if (entry.kind !== 'frame') continue;
      const address = `assets/${name}/${entry.atlas}`;
      const [x, y, width, height] = entry.at;
      const [right, bottom] = extents.get(address) ?? [0, 0];
      extents.set(address, [Math.max(right, x + width), Math.max(bottom, y + height)]);
    }
  }
  return new Map([...extents].map(([address, [width, height]]) => [address, width * height * 4]));
}

test('on a slow connection a new player waits for few bytes, sees no picture late and holds few in memory', async () => {
  const decoded = new Set<string>();
  downloadAtlases(decoded);
  game = await openGame();
  const sent = throttleFiles();
  const late = watchForLateAssets(decoded);
  let waitedFor = 0;
  director.events.on('scene', () => {
    waitedFor = sent.bytes;
  });

  await game.enter();
  await playRun(game, () => game.find('btn_nextState'));

  expect([...late], 'add these to an earlier stage in assets/gameResource/loadOrder.ts').toEqual([]);
  expect(waitedFor).toBeGreaterThan(0);
  expect(waitedFor).toBeLessThan(BUDGET);
  const sizes = atlasSizes();
  expect([...decoded].reduce((sum, address) => sum + (sizes.get(address) ?? 0), 0)).toBeLessThan(TEXTURE_BUDGET);
  const absent = [...sizes.keys()].filter((address) => !pictures.has(address));
  expect(absent, 'the pictures of all later screens arrive during the first chapter').toEqual([]);
  expect(game.errors).toEqual([]);
});

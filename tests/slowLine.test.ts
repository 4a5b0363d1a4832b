import { gzipSync } from 'node:zlib';
import { afterEach, expect, test, vi } from 'vitest';
import { Bundle, bundles, clock, director, files, Parts, pictures, Sprite, timers } from '#engine';
import { MAIN_SCENE } from '#shell/launch/Consts';
import { PHONE_LINE } from '../tools/phoneLine.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

/** Bytes of assets between the first screen and the main scene; `play.bytes` adds the script and the first screen. */
const BUDGET = 2_000_000;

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

/** Downloads atlases as the renderer does, without decoding them. */
function downloadAtlases(): void {
  const downloads = new Map<string, Promise<void>>();
  const arrived = new Set<string>();
  const fetch = (address: string): Promise<void> => {
    const download = downloads.get(address) ?? files.read(address).then(() => void arrived.add(address));
    downloads.set(address, download);
    return download;
  };
  pictures.loader = { fetch, load: fetch, has: (address) => arrived.has(address), free: () => {} };
}

/** Collects the assets that the game has to wait for and the frames that are shown before their atlas has arrived. */
function watchForLateAssets(): Set<string> {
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
        if (frame?.path && !pictures.has(frame.atlas)) late.add(frame.path);
      }
    }),
  );
  return late;
}

test('on a slow connection a new player waits for few bytes and sees no picture late', async () => {
  downloadAtlases();
  game = await openGame();
  const sent = throttleFiles();
  const late = watchForLateAssets();
  let waitedFor = 0;
  director.events.on('scene', () => {
    waitedFor = sent.bytes;
  });

  await game.enter();
  await playRun(game, () => game.find('btn_nextState'));

  expect([...late], 'add these to an earlier stage in assets/gameResource/loadOrder.ts').toEqual([]);
  expect(waitedFor).toBeGreaterThan(0);
  expect(waitedFor).toBeLessThan(BUDGET);
  const frames = bundles.all.flatMap(({ name, index }) =>
    Object.values(index.assets).map((entry) => ({ name, entry })),
  );
  const absent = frames.filter(
    ({ name, entry }) => entry.kind === 'frame' && !pictures.has(`assets/${name}/${entry.atlas}`),
  );
  expect(absent, 'the pictures of all later screens arrive during the first chapter').toEqual([]);
  expect(game.errors).toEqual([]);
});

import { afterAll, expect, test } from 'vitest';
import { openGame } from '../../tools/browser.ts';
import { playRun } from '../playRun.ts';

// Small, since a machine without a graphics card draws slowly.
const game = await openGame({ width: 240, height: 520, sharpness: 1 });
afterAll(() => game.close());

test('the first touch opens the sound, wherever it falls', async () => {
  await game.until('btn_login');
  await game.page.evaluate(() => {
    const Device = AudioContext;
    globalThis.AudioContext = class extends Device {
      constructor(options?: AudioContextOptions) {
        super(options);
        this.onstatechange = () => document.body.classList.toggle('sounds', this.state === 'running');
      }
    };
  });
  await game.page.touchscreen.tap(5, 200);
  await game.page.waitForSelector('body.sounds', { timeout: 10_000 });
});

test('a new player opens the page, logs in, wins the first chapter and comes to the camp', async () => {
  await game.enter();
  await game.speed(12);
  await playRun(game, () => game.find('btn_nextState'));
  await game.speed(1);
  await game.tap('btn_nextState');
  await game.speed(4);
  await game.until('btn_goFight', 60);
  expect(game.errors).toEqual([]);
}, 240_000);

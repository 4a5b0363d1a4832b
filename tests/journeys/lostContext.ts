/*
 * Checks that the picture comes back unchanged after the WebGL context is lost, in the camp, in a
 * panel and in a fight. `changesAfter` stops the clock, takes a reference picture, and runs each
 * given loss in turn, comparing the result after each one. The context is lost either through the
 * WebGL extension or by killing the GPU process.
 */
import { Transformer } from '@napi-rs/image';
import { afterAll, expect, test } from 'vitest';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { openGame } from '../../tools/browser.ts';

const game = await openGame({ width: 240, height: 520, sharpness: 1 });
const { page } = game;
afterAll(() => game.close());

/** Loses the context and restores it, as `WEBGL_lose_context` does for tests. */
async function loseContext(): Promise<void> {
  await page.evaluate(() => {
    const gl = document.querySelector('canvas')?.getContext('webgl2');
    const context = gl?.getExtension('WEBGL_lose_context');
    context?.loseContext();
    // The delay leaves the page without a context for half a second before it returns.
    setTimeout(() => context?.restoreContext(), 500);
  });
}

/** Ends this browser's GPU process, as phones do in the background. Canvases lose their pixels too. */
async function endGpuProcess(): Promise<void> {
  const session = await page.context().browser()?.newBrowserCDPSession();
  const { processInfo = [] } = (await session?.send('SystemInfo.getProcessInfo')) ?? {};
  // If no GPU process is listed, nothing is killed, and the caller's wait for a restored context
  // does not end by this.
  const { id } = processInfo.find(({ type }) => type === 'GPU') ?? {};
  if (id) process.kill(id, 'SIGKILL');
}

/** Shares of the picture, in percent, that look different after each loss. The clock is stopped meanwhile. */
async function changesAfter(...losses: (() => Promise<void>)[]): Promise<number[]> {
  const look = async () => new Transformer(await page.screenshot()).rawPixels();
  await game.speed(0);
  await page.waitForTimeout(500);
  const before = await look();
  const changes: number[] = [];
  for (const lose of losses) {
    // Not awaited yet: the listener has to be in place before the loss, or the event could pass
    // unnoticed.
    const restored = page.evaluate(
      () => new Promise((done) => document.querySelector('canvas')?.addEventListener('webglcontextrestored', done)),
    );
    await lose();
    await restored;
    await page.waitForTimeout(500);
    const after = await look();
    // Counts channel values and not pixels, and ignores differences of up to 8. An expected 0
    // therefore allows slight noise but not one larger change.
    const changed = before.filter((value, i) => Math.abs(value - (after[i] as number)) > 8);
    changes.push((100 * changed.length) / before.length);
  }
  await game.speed(1);
  return changes;
}

test('after a lost context everything is drawn as before', async () => {
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  await game.wait(2);
  // The second loss is compared with the same first picture, so damage that adds up would show.
  expect(await changesAfter(loseContext, loseContext), 'camp').toEqual([0, 0]);

  await page.evaluate(() => panelTour.open('PrefabUI_HeroPreView', { id: 9 }));
  await game.wait(3);
  expect(await changesAfter(loseContext), 'panel with a skill preview').toEqual([0]);
  await page.evaluate(() => panelTour.closeAll());
  await game.wait(2);

  await game.tap('btn_goFight');
  await game.until('GameScene/touch', 60);
  await game.until(() => (globalThis.game.state().battle as { isWaiting: boolean }).isWaiting, 60);
  await game.drag('GameScene/touch', 130, 260, 0.5);
  await game.wait(0.7);
  expect(await changesAfter(endGpuProcess), 'fight').toEqual([0]);
  expect(game.errors).toEqual([]);
});

import { afterAll, beforeAll, expect, test } from 'vitest';
import { director, type Node, Sprite } from '#engine';
import { eventer } from '#shell/events/eventer';
import { ui } from '#ui/panels/ui';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

beforeAll(async () => {
  game = await openGame();
  await game.until('btn_login');
  panelTour.skipTutorial();
  await game.type('ed_account', 'anna');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => game.state().scene === 'Scene_Main', 30);
  await game.wait(3);
}, 60_000);

afterAll(() => game.close());

/** Everything that a panel could leave behind. */
function census(): Record<string, number> {
  const sprites = (director.scene as Node).getAll(Sprite);
  return { ...game.census(), events: eventer.count, pictures: sprites.filter(({ frame }) => frame).length };
}

async function tour(names: string[]): Promise<string[]> {
  const failed: string[] = [];
  for (const name of names) {
    panelTour.open(name);
    await game.wait(0.4);
    panelTour.close(name);
    panelTour.closeAll();
    await game.wait(0.3);
    for (const error of game.errors.splice(0)) failed.push(`${name}: ${error}`);
  }
  await game.wait(6); // rewards fly to their counters, banners run out
  return failed;
}

test('every panel opens with something to show, and leaves nothing behind', async () => {
  const names = await panelTour.names();
  expect(names.length).toBeGreaterThan(20);
  expect(await tour(names), 'what a panel is opened with here stands in src/dev/panelData.ts').toEqual([]);
  const { tweens, ...before } = census();
  await tour(names);
  const { tweens: moving, ...after } = census();
  expect([ui.openNames, after]).toEqual([[], before]);
  // The figures at the camp move now and then.
  expect(moving).toBeLessThan((tweens as number) + 10);
}, 120_000);

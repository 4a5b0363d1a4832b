/*
 * Pictures the wheel through one draw with its animation, then makes three more draws without it
 * and pictures the count, the rules and the packs. Items are granted before `game.enter()` so that
 * the draws can be paid.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const [DIAMOND, KEY] = [2, 10005];
const PRIZES = 'PrefabTip_ShowReward';

/** The lucky wheel: at rest, in motion, what it has won, and where its keys come from. */
export default async function wheel(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // Closes just the named panel, unlike `closeAll`, so the wheel beneath stays open for the next
  // tap.
  const close = (name: string) => game.page.evaluate((name) => panelTour.close(name), name);
  await seasonedPlayer(game.services, { chapters: 12, items: { [DIAMOND]: 1000, [KEY]: 32 } });
  await game.enter();
  await game.until('nd_homeRightFunc/ActivityEntrance');
  await game.wait(2);
  await take('camp');
  await game.tap('nd_homeRightFunc/ActivityEntrance');
  await game.wait(1.5);
  await take('rest');
  await game.tap('btn_draw2');
  await game.wait(2);
  await take('turning');
  // Waits for the marker instead of a fixed time, to catch the wheel between its stop and the
  // prizes.
  await game.until('img_select');
  await take('stop');
  await game.until(PRIZES);
  await game.wait(2);
  await take('prizes');
  await close(PRIZES);
  await game.wait(1);
  await game.tap('tog_skipAnima');
  for (let i = 0; i < 3; i++) {
    await game.tap('btn_draw2');
    await game.until(PRIZES);
    // The prizes must be gone before the next draw, or the next `until` would find the old panel.
    await close(PRIZES);
    await game.wait(1);
  }
  await take('count');
  await game.tap('btn_rule');
  await game.wait(1);
  await take('rules');
  await close('PrefabTip_RuleOdds');
  await game.wait(0.5);
  await game.tap('btn_luckyLiBao');
  await game.wait(1.5);
  await take('packs');
}

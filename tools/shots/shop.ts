/*
 * Prepares a player with offers, then opens the panels one after another and pictures them. The
 * plain ones go through `show`, which closes everything afterwards, so that no panel is left over
 * in the next picture. The first-payment panel is opened a second time without it, because its
 * tabs and its buy button must be tapped while it stays open.
 */
import { DAY } from '#shell/rules/durations';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const [GOLD, DIAMOND, EXP] = [1, 2, 5];
/**
 * Values for the `type` of the shop panel, unrelated to the item ids above: 2 is an item there and
 * a page of the shop here.
 */
const [DIAMONDS, DAILY, GIFTS, CHAPTERS] = [2, 1, 3, 4];

/** The shop and all other offers. */
export default async function shop(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, {
    chapters: 12,
    items: { [GOLD]: 5000, [DIAMOND]: 800 },
    offers: true,
  });
  game.services.world.moveClock(2 * DAY); // the last pack is offered from the third day
  await seasonedPlayer(game.services, { items: { [EXP]: 20000 }, offers: true }); // the new levels bring a limited gift
  await game.enter();
  await game.page.evaluate(() => panelTour.closeAll()); // closes the offers that pop up
  await game.wait(0.5);
  const open = (panel: string, as: string, data?: object): Promise<void> => show(game, take, panel, as, data);
  await open('PrefabUI_ShopPanel', 'daily', { type: DAILY });
  await open('PrefabUI_ShopPanel', 'diamonds', { type: DIAMONDS });
  await open('PrefabUI_ShopPanel', 'gifts', { type: GIFTS });
  await open('PrefabUI_ShopPanel', 'chapters', { type: CHAPTERS });
  for (const type of [1, 2, 3, 4]) await open('PrefabUI_FuliPanel', `welfare-${type}`, { type });
  await open('PrefabUI_FoundationListPanel', 'funds');
  await open('PrefabUI_FoundationPanel', 'fund', { foundId: 4 });
  await open('PrefabUI_FoundationBuyTip', 'pass', { foundId: 4 });
  await open('PrefabUI_ShopFirstPay', 'first');
  await game.page.evaluate(() => panelTour.open('PrefabUI_ShopFirstPay'));
  await game.wait(1);
  await game.tap('PrefabUI_ShopFirstPay/tab_3');
  await game.wait(1.5);
  await take('first-battle');
  await game.tap('PrefabUI_ShopFirstPay/tab_1');
  await game.wait(1);
  await game.tap('btn_buyDay');
  await game.wait(5);
  await take('first-bought');
  await game.page.evaluate(() => panelTour.closeAll());
  await open('PrefabUI_ShopLimitGiftPanel', 'limited');
}

/**
 * Takes `wait` off the game object and calls it on its own, so `wait` must not depend on `this`.
 */
async function show(
  { page, wait }: PlayedPage,
  take: (name: string) => Promise<void>,
  panel: string,
  as: string,
  data?: object,
): Promise<void> {
  // The function runs in the page and cannot see the variables here, so both travel in one
  // argument. `as const` keeps them a pair in which each has its own type.
  await page.evaluate(([name, data]) => panelTour.open(name, data), [panel, data] as const);
  await wait(1);
  await take(as);
  await page.evaluate(() => panelTour.closeAll());
  await wait(0.4);
}

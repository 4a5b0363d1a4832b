import { playRun } from '../../tests/playRun.ts';
import type { PlayedPage } from '../browser.ts';

/** Moments of the first chapter, each when it comes: the lesson, a volley, the choice of a bonus, the boss, the result. */
const MOMENTS: Record<string, () => unknown> = {
  plot: () => game.find('PrefabsGame_GuidePlot/guide_bg'),
  light: () => game.find('PrefabsGame_GuideInstruction/lb_talk'),
  hint: () => game.find('PrefabsGame_GuideShootStep1/nd_tip'),
  field: () =>
    (game.state().battle as { floor: number }).floor >= 4 && (game.state().battle as { isWaiting: boolean }).isWaiting,
  bonus: () => game.find('PrefabTip_Bonus_SellectItem'),
  boss: () => game.find('lb_bossName'),
  arrow: () => game.find('arrowline'),
  result: () => game.find('btn_nextState') || game.find('btn_backHome'),
};

export default async function battle(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await game.until('btn_login');
  await game.type('ed_account', 'anna');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => globalThis.game.state().scene === 'Scene_MainGame', 60);
  for (const [name, comes] of Object.entries(MOMENTS)) {
    await game.speed(5);
    await playRun(game, () => game.page.evaluate(comes));
    await game.speed(1);
    await game.wait(0.6);
    await take(name);
  }
}

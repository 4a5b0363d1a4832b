import type { PlayedPage } from '../browser.ts';
import { type Moments, takeMoments } from '../takeMoments.ts';

/** Moments of the first chapter, from the tutorial to the result. */
const MOMENTS: Moments = {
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
  await takeMoments(game, MOMENTS, take);
}

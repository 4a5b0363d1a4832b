/*
 * Logs in and hands takeMoments a table of named conditions together with the picture callback.
 * Each condition looks for a node or reads the battle state, and gives a falsy value until its
 * moment has come.
 */
import type { PlayedPage } from '../browser.ts';
import { type Moments, takeMoments } from '../takeMoments.ts';

/** Moments of the first chapter, from the tutorial to the result. */
const MOMENTS: Moments = {
  plot: () => game.find('PrefabsGame_GuidePlot/guide_bg'),
  light: () => game.find('PrefabsGame_GuideInstruction/lb_talk'),
  hint: () => game.find('PrefabsGame_GuideShootStep1/nd_tip'),
  field: () => {
    const battle = game.state().battle as { floor: number; isWaiting: boolean } | undefined;
    // Without a battle the optional chaining yields undefined, so the condition fails quietly.
    // Floor 3, or floor 5 while isWaiting is false, doesn't count either.
    return battle?.isWaiting && battle.floor >= 4;
  },
  bonus: () => game.find('PrefabTip_Bonus_SellectItem'),
  boss: () => game.find('lb_bossName'),
  arrow: () => game.find('arrowline'),
  result: () => game.find('btn_nextState') || game.find('btn_backHome'),
};

export default async function battle(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await game.logIn();
  await takeMoments(game, MOMENTS, take);
}

/*
 * Starts an account at a prepared point, one chapter in and at guide step 2001, so the first
 * chapter needn't be played. takeMoments then watches for the listed nodes.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';
import { type Moments, takeMoments } from '../takeMoments.ts';

/** The guides of the camp that follow the first chapter. */
const MOMENTS: Moments = {
  unlock: () => game.find('PrefabTip_SysOpen'),
  finger: () => game.find('PrefabsGame_GuideTouchView/nd_touch'),
  tavern: () => game.find('HeroSummonPanel'),
  recruit: () => game.find('HeroSummonShow'),
  upgrade: () => game.find('PrefabUI_HeroUpgrade'),
  fight: () => game.find('nd_fingerFight'),
};

export default async function guide(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, { chapters: 1, guideStep: 2001, items: { 102001: 1000, 103001: 1 } });
  await game.logIn();
  // Speed and settling time are given here, whereas the battle script leaves both to the defaults.
  await takeMoments(game, MOMENTS, take, { speed: 1, settle: 0.8 });
}

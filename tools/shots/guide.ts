import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { playRun } from '../../tests/playRun.ts';
import type { PlayedPage } from '../browser.ts';

/** What the camp shows a new player after the first chapter, each when it comes. */
const MOMENTS = [
  'PrefabTip_SysOpen',
  'PrefabsGame_GuideTouchView/nd_touch',
  'HeroSummonPanel',
  'HeroSummonShow',
  'PrefabUI_HeroUpgrade',
  'nd_fingerFight',
];

export default async function guide(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, { chapters: 1, guideStep: 2001, items: { 102001: 1000, 103001: 1 } });
  await game.enter();
  for (const name of MOMENTS) {
    await playRun(game, () => game.find(name), 90);
    await game.wait(1.2);
    await take(name.split('/')[0] as string);
  }
}

/*
 * Fills a purse and a collection of shards, takes the listed panels, then returns to the camp for
 * the tavern. The tavern is reached by real taps because its pictures depend on a summon in
 * progress.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';
import { takePanels } from '../takePanels.ts';

const [GOLD, DIAMOND, BLUE_ORE, CRYSTAL, CONES, STAR_STONES] = [1, 2, 3, 4, 102001, 102002];
/**
 * The amount follows the hero's id, so the counts differ: hero 1 has 9 shards and hero 25 has 225.
 */
const shards = Object.fromEntries([1, 2, 3, 5, 8, 9, 10, 14, 19, 22, 25].map((hero) => [103000 + hero, hero * 9]));

const PANELS = [
  'PrefabUI_HeroPanel',
  'PrefabUI_HeroUpgrade',
  'PrefabUI_HeroTeam',
  'PrefabUI_TrainingCampMainPanel',
  'PrefabUI_HeroPreView',
  'HeroSummonShow',
  'PrefabUI_HeroSkillDetailTip',
  'PrefabUI_HeroBulletUpTip',
  'PrefabUI_HeroBulletAdditionLvUpTip',
];

/** The panels used between two chapters: heroes, team, training camp, tavern. */
export default async function heroes(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // Purse and shards use separate ids, so merging them overwrites nothing.
  const purse = { [GOLD]: 5000, [DIAMOND]: 800, [BLUE_ORE]: 4000, [CRYSTAL]: 30, [CONES]: 60000, [STAR_STONES]: 500 };
  await seasonedPlayer(game.services, { chapters: 3, items: { ...purse, ...shards } });
  await game.enter();
  await takePanels(game, take, PANELS);
  await game.tap('jiuguan');
  await game.until('btn_summon');
  await game.wait(1);
  await take('offer');
  await game.tap('btn_summon');
  await game.wait(1.5);
  await take('roulette');
  // The same button is awaited a second time, now after the roulette.
  await game.until('btn_summon');
  await game.wait(1);
}

import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { TestPlayer } from '../../server/TestPlayer.ts';
import type { PlayedPage } from '../browser.ts';

const [EXP, SPIRIT_STONE, STAR_STONE, VOUCHER] = [5, 7, 8, 9];
/** How far some beasts have come. */
const LEVELS = { 1: 6, 4: 3, 8: 9, 11: 14, 15: 2 };
const SEATED = [11, 8];

/** An altar of the second rank with two beasts on it. */
async function raise(player: TestPlayer): Promise<void> {
  for (let level = 1; level < 50; level++) await player.get('altar/lvl/up');
  await player.get('altar/rank/up');
  for (let level = 50; level < 73; level++) await player.get('altar/lvl/up');
  for (const [id, level] of Object.entries(LEVELS)) {
    const beastId = Number(id);
    await player.post('beast/synthesis', message.BeastSynthesis.create({ beastId }));
    for (let i = 1; i < level; i++) await player.post('beast/lvl/up', message.BeastSynthesis.create({ beastId }));
  }
  await player.post('altar/site/opt', message.AltarSiteOpt.create({ beastId: SEATED, position: [0, 1] }));
}

const PANELS = [
  'PrefabUI_MythicalBeastPanel',
  'PrefabUI_MythicalSummonPanel',
  'PrefabTip_ShowBeastSummon',
  'PrefabUI_MythicalBeastDetailPanel',
  'PrefabUI_MythicalBeastDetailSkillPanel',
  'PrefabUI_MythicalBeastUnlockTip',
  'PrefabUI_BeastSellectUpTip',
  'PrefabUI_JiTanUpTip',
  'PrefabTip_BeastSkillUp',
  'PrefabTip_BeastBookTip',
];

/** The statue of the camp with its altar, and everything that can be done with a beast. */
export default async function beasts(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const shards = Object.fromEntries(Object.keys(LEVELS).map((beast) => [104000 + Number(beast), 700]));
  const items = { [EXP]: 20000, [SPIRIT_STONE]: 30000, [STAR_STONE]: 120, [VOUCHER]: 12, 104013: 34, 104002: 11 };
  const player = await seasonedPlayer(game.services, { chapters: 3, items: { ...items, ...shards } });
  await raise(player);
  await game.enter();
  for (const panel of PANELS) {
    await game.page.evaluate((name) => panelTour.open(name), panel);
    await game.wait(2.5);
    await take(panel);
    await game.page.evaluate(() => panelTour.closeAll());
    await game.wait(0.4);
  }
}

/*
 * Builds an account with levelled beasts through the server's own requests, then enters the game
 * and has a fixed list of panels taken. The account is finished before the page enters. altarOf is
 * exported because the script of the beast skills needs the same account with other seats.
 */
import { game as message } from '../../proto/index.ts';
import type { Services } from '../../server/createServer.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';
import { takePanels } from '../takePanels.ts';

const [EXP, SPIRIT_STONE, STAR_STONE, VOUCHER] = [5, 7, 8, 9];
/** The level of each beast in the pictures. */
const LEVELS: Record<number, number> = { 1: 6, 4: 3, 8: 9, 11: 14, 15: 2 };
/** Altar levels at which each further seat opens. */
const SEAT_LEVELS = [50, 100];

/** Creates an account with several beasts; those in `seated` are on its altar. */
export async function altarOf(services: Services, seated: number[]): Promise<void> {
  // Object.keys gives strings, so the beast must become a number before the sum: beast 8 yields
  // item 104008, with 700 pieces.
  const shards = Object.fromEntries(Object.keys(LEVELS).map((beast) => [104000 + Number(beast), 700]));
  const items = { [EXP]: 20000, [SPIRIT_STONE]: 50000, [STAR_STONE]: 320, [VOUCHER]: 12, 104013: 34, 104002: 11 };
  const player = await seasonedPlayer(services, { chapters: 3, items: { ...items, ...shards } });
  let altar = 1;
  // The first seat needs no raise. Two beasts take the altar from 1 to 50 and up one rank; a third
  // goes on from 50 to 100 and up another, since `altar` keeps its value between the rounds.
  for (const seatLevel of SEAT_LEVELS.slice(0, seated.length - 1)) {
    for (; altar < seatLevel; altar++) await player.get('altar/lvl/up');
    await player.get('altar/rank/up');
  }
  for (const [id, level] of Object.entries(LEVELS)) {
    const beastId = Number(id);
    await player.post('beast/synthesis', message.BeastSynthesis.create({ beastId }));
    // Counting starts at 1, the level after synthesis, so beast 8 gets eight requests to reach
    // level 9.
    for (let i = 1; i < level; i++) await player.post('beast/lvl/up', message.BeastSynthesis.create({ beastId }));
  }
  // The order of `seated` decides the positions: [11, 8] puts beast 11 at 0 and beast 8 at 1.
  await player.post(
    'altar/site/opt',
    message.AltarSiteOpt.create({ beastId: seated, position: seated.map((_, i) => i) }),
  );
}

const PANELS = [
  'PrefabUI_MythicalBeastPanel',
  'PrefabUI_MythicalSummonPanel',
  'PrefabTip_ShowBeastSummon',
  'PrefabUI_MythicalBeastDetailPanel',
  'PrefabUI_MythicalBeastDetailSkillPanel',
  'PrefabUI_BeastPreView',
  'PrefabUI_MythicalBeastUnlockTip',
  'PrefabUI_BeastSellectUpTip',
  'PrefabUI_JiTanUpTip',
  'PrefabTip_BeastSkillUp',
  'PrefabTip_BeastBookTip',
];

/** The camp's statue with its altar, and every panel of the beasts. */
export default async function beasts(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await altarOf(game.services, [11, 8]);
  await game.enter();
  await takePanels(game, take, PANELS);
}

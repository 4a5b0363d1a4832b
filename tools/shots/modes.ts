import { game as proto } from '#proto';
import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { TestPlayer } from '../../server/TestPlayer.ts';
import type { PlayedPage } from '../browser.ts';

/** Wins the floors of the tower up to this one, without playing them. */
async function climb(player: TestPlayer, to: number): Promise<void> {
  for (let stageId = 1; stageId < to; stageId++) {
    await player.post('endless-tower/enter', proto.ReqTower.create({ stageId }));
    await player.post('endless-tower/settle', proto.ReqTowerSettle.create({ msg: 1 }));
  }
}

/** The special modes: the hub, the screen of each mode, a battle there, and its end. */
export default async function modes(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page, services } = game;
  const player = await seasonedPlayer(services, { chapters: 14, items: { 1: 5000, 12: 10 } });
  await climb(player, 10);
  await game.enter();
  const open = async (panel: string, seconds = 1.5): Promise<void> => {
    await page.evaluate((panel) => panelTour.open(panel), panel);
    await game.wait(seconds);
  };
  await open('PrefabUI_StagePanel');
  await take('hub');
  await open('PrefabUI_TowerPanel');
  await take('tower');
  await page.evaluate(() => panelTour.close('PrefabUI_TowerPanel'));
  await open('PrefabUI_DailyClear');
  await take('clear');
  await game.tap('btn_start');
  await game.until('btnSelect', 20);
  await game.tap('btnSelect');
  await game.wait(0.5);
  await take('bonuses');
  for (const next of ['btnNext', 'btnNext', 'btnStart']) {
    await game.tap('btnSelect');
    await game.wait(0.3);
    await game.tap(next);
    await game.wait(0.5);
  }
  await game.wait(2);
  await take('board');
  await open('PrefabUI_GameOver_DailyClear', 7);
  await take('clearResult');
  await page.evaluate(() => panelTour.close('PrefabUI_GameOver_DailyClear'));
  await open('PrefabUI_GameOver_Tower', 3);
  await take('towerResult');
}

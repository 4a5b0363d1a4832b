import { game as proto } from '#proto';
import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { PlayedPage } from '../browser.ts';

/** The special modes: the hub, the screen of each mode, and a battle there. */
export default async function modes(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page, services } = game;
  const player = await seasonedPlayer(services, { chapters: 14, items: { 1: 5000, 12: 10 } });
  const climb = async (from: number, to: number): Promise<void> => {
    for (let stageId = from; stageId < to; stageId++) {
      await player.post('endless-tower/enter', proto.ReqTower.create({ stageId }));
      await player.post('endless-tower/settle', proto.ReqTowerSettle.create({ msg: 1 }));
    }
  };
  await climb(1, 5);
  services.world.moveClock(86400);
  await game.enter();
  const open = async (panel: string, data?: object, seconds = 1.5): Promise<void> => {
    await page.evaluate(([panel, data]) => panelTour.open(panel, data), [panel, data] as const);
    await game.wait(seconds);
  };
  await open('PrefabUI_StagePanel');
  await take('hub');
  await open('PrefabUI_TowerPanel');
  await take('tower');
  await open('PrefabUI_TowerPanel', { isOver: 1 }, 0.8);
  await take('climb');
  await game.wait(3);
  await game.tap('btn_enter');
  await game.wait(7);
  await take('towerBattle');
}

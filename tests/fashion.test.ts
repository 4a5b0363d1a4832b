import { afterEach, beforeEach, expect, test } from 'vitest';
import { battlePlaces } from '#battle/core/places';
import type { FashionInfo } from '#features/fashion/FashionInfo';
import { FashionManager } from '#features/fashion/FashionManager';
import { game as message } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.ts';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

/** Pays a star of any fashion; unlocks the ninja of lightning, and raises it. */
const [ANY, NINJA_ITEM] = [430000, 430002];
const [NINJA, NINJA_AVATAR, LIGHTNING_SWORD] = [2, 2002, 201];

let game: PlayedGame;

beforeEach(async () => {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters: 20, items: { [ANY]: 1, [NINJA_ITEM]: 1 } });
  const clientJson = JSON.stringify({ guideBeast: 99, guideEquipment: 99 });
  await player.post('guide', message.GuideRecord.create({ clientJson }));
  await game.enter();
  await game.wait(2);
  panelTour.closeAll(); // offers of the day
  await game.wait(0.5);
});

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

const isOpen = (panel: string) => () => ui.hasOpen(panel);

async function guided(): Promise<void> {
  await game.until('PrefabsGame_GuideTouchView/nd_touch');
  await game.tap('PrefabsGame_GuideTouchView/nd_touch');
}

async function listen(): Promise<void> {
  await game.until(isOpen('PrefabsGame_GuidePlot'));
  while (isOpen('PrefabsGame_GuidePlot')()) {
    if (game.find('PrefabsGame_GuidePlot/guide_bg')) await game.tap('PrefabsGame_GuidePlot/rect');
    await game.wait(0.5);
  }
}

test('the first lesson leads to a worn fashion, which then rises a star', async () => {
  const player = GameData.getInstance();
  const fashions = FashionManager.getInstance();
  const ninja = fashions.getFashionInfoByFashionId(NINJA) as FashionInfo;
  const attack = player.getAttack();
  ui.open({ panel: 'PrefabUI_MythicalBeastPanel', data: { selectTabIndex: 2 } });
  await guided();
  await game.until(isOpen('PrefabUI_FashionUnlockSuccessPanel'));
  expect([ninja.fashionStarLevel, player.getAttack(), player.isUnlockAvatar(NINJA_AVATAR)]).toEqual([
    1,
    attack + 100,
    true,
  ]);
  await game.wait(1);
  ui.close('PrefabUI_FashionUnlockSuccessPanel');
  await listen();
  const { score } = player;
  await guided();
  await listen();
  await game.wait(1);
  expect([battlePlaces.upFashionId(), battlePlaces.upFashionBulletId()]).toEqual([NINJA, LIGHTNING_SWORD]);
  expect(player.score).toBeGreaterThan(score);

  // Its own item is used up; the one for all fashions pays.
  await game.tap('btn_levelUp');
  await game.wait(0.5);
  await game.tap('btn_starLvUp');
  await game.until(isOpen('PrefabUI_FashionStarLevelUpSuccess'));
  expect([ninja.fashionStarLevel, ninja.bullet?.lv, ItemManager.getInstance().getNum(ANY)]).toEqual([2, 2, 0]);
  await game.wait(1);
  expect(Math.ceil(player.currentData.score)).toBe(player.score);
  ui.close('PrefabUI_FashionStarLevelUpSuccess');
  await game.wait(0.5);
  await game.tap('btn_takeOff');
  await game.wait(0.5);
  expect(battlePlaces.upFashionId()).toBe(0);
});

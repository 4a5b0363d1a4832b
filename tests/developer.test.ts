/*
 * Drives the developer tools: the panel behind `btnGM`, the forms for items and equipment, and the
 * formation editors. Before each test the developer flag is set, a game is opened, its account
 * gets a history of twelve chapters, and only then the login follows. Tests read a value first and
 * expect a difference from it, so they do not depend on the exact state of that account. Results
 * are taken from the managers, from the battle state and, for the editors, from what is printed to
 * the console.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SpeedManager } from '#battle/core/SpeedManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { storage } from '#engine';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { pageSettings } from '#shell/launch/settings';
import { SaveManager } from '#shell/save/SaveManager';
import { EndlessTowerFormationJson } from '#shell/tables/EndlessTowerFormationJson';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

beforeEach(async () => {
  // Set before the game opens, so that it is in place from the launch on.
  pageSettings.IS_GM = true;
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
});

afterEach(() => {
  // The settings object is shared, so the flag is removed first, before an expectation can end the
  // hook.
  delete pageSettings.IS_GM;
  expect(game.errors).toEqual([]);
  game.close();
});

const battle = () => game.state().battle as { mode: string; floor: number; isWaiting: boolean };
/**
 * The mode alone is not enough, as the tests act on the run only once it waits for the player.
 */
const inTower = () => battle().mode === 'tower' && battle().isWaiting;

test('switches chapters in the camp and in battle, and clears one on the server', async () => {
  const { level_normal } = LevelManager.getInstance();
  const newest = level_normal.maxStage;
  await game.tap('btnGM');
  const speed = SpeedManager.getInstance().getBaseGameSpeed();
  await game.tap('btn5');
  // Compared as a ratio, because the base speed is whatever it was before the button, and loosely,
  // because it may be a fraction.
  expect(SpeedManager.getInstance().getBaseGameSpeed() / speed).toBeCloseTo(5);
  await game.tap('btnPre');
  expect([level_normal.stage, battle().mode]).toEqual([newest - 1, 'home']);
  // Returns to the newest chapter, so that this is the one cleared by the next button. The server
  // then raises the limit by one.
  await game.tap('btnPreNext');
  await game.tap('btn_crossStage');
  await game.until(() => level_normal.maxStage === newest + 1);
  expect(level_normal.stage).toBe(newest + 1);
  ui.closeAllUI();
  await game.tap('btnPreNext'); // a locked chapter, which a developer may enter
  await game.tap('btnGM');
  await game.wait(0.5);
  await game.tap('btn_goFight');
  await game.until(() => battle().mode === 'normal' && battle().isWaiting, 20);
  // One chapter further from clearing and one from stepping into the locked one, hence plus two,
  // although `maxStage` rose by only one.
  expect(level_normal.stage).toBe(newest + 2);
});

test('gives items and equipment, as many as were asked for', async () => {
  const gold = ItemManager.getInstance().getNum(EItemID.GOLD);
  await game.tap('btnGM');
  await game.tap('btn_addItem');
  await game.wait(0.5);
  // 1 is the item id of gold, the number that is compared below.
  await game.type('ed_itemId', '1');
  await game.type('ed_itemNum', '70');
  await game.tap('btn_noShowOption');
  await game.tap('PrefabUI_BagAddGM_Panel/btn_queding');
  await game.until(() => ItemManager.getInstance().getNum(EItemID.GOLD) === gold + 70);
  await game.until('PrefabTip_ShowReward');

  const pieces = () => EquipmentManager.getInstance().getAllList().length;
  const before = pieces();
  ui.closeAllUI();
  await game.wait(0.5);
  await game.tap('btn_addEquipment');
  await game.wait(0.5);
  await game.type('ed_num', '3');
  await game.tap('PrefabUI_EquipmentAddPanel/btn_queding');
  await game.until(() => pieces() === before + 3);
});

test('a test run of a formation returns to the editor, whether lost or given up', async () => {
  const floor = EndlessTowerJson.getData(3);
  // Kept as text. The table row is a shared object, and comparing it with itself would hide a
  // change made by the test run.
  const own = JSON.stringify(floor);
  const { level_tower } = LevelManager.getInstance();
  const reached = level_tower.floor;
  await game.tap('btnGM');
  await game.tap('btn_bianjitower');
  await game.wait(0.5);
  await game.tap('btn_test'); // the formation is still empty
  expect(battle().mode).toBe('home');
  await game.tap('cell10');
  await game.tap('btn_stone2');
  await game.tap('cell20');
  await game.tap('btn_stone3');
  await game.tap('cell3');
  await game.tap('cell4');
  await game.type('ed_stage', '3');
  await game.tap('btn_test');
  await game.until(inTower, 20);
  expect(level_tower.stage).toBe(3);
  // Damage far beyond the hero's hit points loses the run at once. The editor must come back,
  // ready for a second test of the same formation.
  HeroManager.getInstance().mainHero?.beAttack(1e9);
  await game.until('btn_test', 20);
  await game.wait(0.5);
  await game.tap('btn_test');
  await game.until(inTower, 20);
  await game.tap('btn_pause');
  await game.wait(0.5);
  await game.tap('btn_giveUpNormal');
  await game.until('btn_test', 20);
  // A test run leaves no trace: back home, the same floor reached in the tower, and the table's
  // own formation for floor 3 as it was.
  expect([battle().mode, level_tower.floor, JSON.stringify(floor)]).toEqual(['home', reached, own]);
});

test('the editors print what was marked or imported, in the form of their tables', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // `splice(0)` empties the list of recorded calls, so a call returns just what was printed since
  // the one before. The parts are joined with spaces, as the console would show them.
  const printed = (): string[] => log.mock.calls.splice(0).map((parts) => parts.join(' '));
  ui.open('PrefabUI_QingchangTest');
  await game.wait(1);
  // Marks 9, 8 and 7 and then taps 8 again after `btn_control`, which takes it out. Two cells
  // remain, printed in the order in which they were marked.
  for (const name of ['cell9', 'cell8', 'cell7', 'btn_control', 'cell8', 'btn_trans']) await game.tap(name);
  expect(printed()).toEqual(expect.arrayContaining(['怪物数量： 2', '怪物位置： [9,7]']));

  ui.closeAllUI();
  ui.open('PrefabUI_TowerEditor');
  await game.wait(1);
  await game.type('ed_import', '2');
  await game.tap('btn_import');
  await game.tap('btn_trans');
  // What was imported must come out unchanged, so the printed positions are those of table row 2.
  expect(printed()).toContain(`怪物位置： ${JSON.stringify(EndlessTowerFormationJson.getData(2)?.posArr)}`);
  log.mockRestore();
});

test('changes floor, attack, hit points and bullets of a run', async () => {
  const player = GameData.getInstance();
  const { data } = LevelManager.getInstance().level_normal;
  // The order matters, since the values are unpacked and compared by position.
  const stats = () => [player.getAttack(), HeroManager.getInstance().mainHero?.data.curHp, player.getBulletNum()];
  await game.tap('btn_goFight');
  await game.until(() => game.find('btn_pause') && battle().isWaiting, 20);
  const [attack = 0, hp = 0, bullets = 0] = stats();
  const floor = battle().floor;
  await game.tap('btnGM');
  // The prefix picks the group of buttons, as a name like `btn100` could stand under more than
  // one.
  for (const button of ['Level/btn10', 'btnAttack100', 'Hp/btn100', 'btnBullet10']) await game.tap(button);
  expect([battle().floor, ...stats()]).toEqual([floor + 10, attack + 100, hp + 100, bullets + 10]);
  await game.tap('Hp/btnReset');
  await game.tap('Level/btn50');
  // The reset sits under `Hp` but is expected to take back the attack as well, while the ten
  // bullets stay. The second jump must end at `totalLevel - 1`, whatever fifty more floors would
  // come to.
  expect([battle().floor, ...stats()]).toEqual([data.totalLevel - 1, attack, hp, bullets + 10]);
});

test('starts a new day, and wipes the saved game for good', async () => {
  let newDays = 0;
  eventer.on(GameEvent.EVENT_NEW_DAY, () => newDays++, game);
  await game.tap('btnGM');
  await game.tap('btnNewDay');
  expect(newDays).toBe(1);
  const save = SaveManager.getInstance();
  await game.tap('btnRestart');
  // A save after the wipe must not write the old progress back. The two seconds leave room for a
  // delayed one.
  save.saveGame();
  await game.wait(2);
  expect([storage.get(save.DATA_STRING), game.find('txtTip')?.text]).toEqual(['', '重置成功，请重开游戏']);
});

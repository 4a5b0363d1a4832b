/*
 * Watches skill previews, which run real battles on the same managers as the game itself, and
 * checks that they leave the camp or a starting fight as they should. `enter` brings a player with
 * all packs to an empty camp. The tests then read the stage type, the number of monsters and the
 * main hero's dress from the singletons, and use `seeSkill` to wait for a skill to take effect.
 */
import { afterEach, expect, test } from 'vitest';
import { SpeedManager } from '#battle/core/SpeedManager';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { program, touches } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { HOME, NORMAL, PRESKILL } = EGame_StageType;
const PREVIEW = 'PrefabUI_FashionSkillPreviewPanel';
const PACKS = 'PrefabUI_ShopFirstPay';

let game: PlayedGame;

async function enter(): Promise<void> {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6, offers: true });
  game.sleep(3 * 86400); // all packs are offered by then
  await game.enter();
  await game.wait(2);
  // The queue is emptied before the panels are closed, so that no waiting panel can take the place
  // of a closed one.
  ui.clearQueueUIs();
  ui.closeAllUI();
  await game.wait(0.5);
}

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

const mode = () => LevelManager.getInstance().gameType;
const monsters = () => EnemyManager.getInstance().data_all.enemys.length;
/**
 * Undefined while there is no main hero, as in the camp.
 */
const dress = () => HeroManager.getInstance().mainHero?.spine.dbResPath;
/** Waits until the field has been cleared and refilled. */
async function seeSkill(): Promise<void> {
  // All three states have to be seen in turn. A single look at a full field could not tell whether
  // it had ever been cleared.
  await game.until(() => monsters() > 0);
  await game.until(() => monsters() === 0, 8);
  await game.until(() => monsters() > 0, 8);
}

test('a skill clears one field after another in its preview, and the camp is restored afterwards', async () => {
  await enter();
  const look = async () => {
    ui.open({ panel: PREVIEW, data: { ids: [1, 3] } });
    await seeSkill();
    expect([mode(), dress(), SpeedManager.getInstance().getGameSpeed()]).toEqual([PRESKILL, 'hero_0_1', 1]);
    // Tabs count from 0, so this one shows the second id, 3, and the hero changes to `hero_0_3`.
    await game.tap(`${PREVIEW}/tab_1`);
    await seeSkill();
    expect(dress()).toBe('hero_0_3');
    await game.tap(`${PREVIEW}/mask`);
    await game.until(() => !ui.hasOpen(PREVIEW));
    await game.wait(1);
    expect([mode(), monsters(), HeroManager.getInstance().mainHero]).toEqual([HOME, 0, null]);
    expect(game.find('btn_goFight')).not.toBeNull();
    const { nodes, listeners, updates } = game.census();
    return { nodes, listeners, updates };
  };
  // The visits run one after the other. Equal counts mean that the second left no more nodes,
  // listeners or updates behind than the first.
  expect(await look()).toEqual(await look());
});

test('a game that is closed during a preview restarts at the camp', async () => {
  await enter();
  ui.open({ panel: PREVIEW, data: { ids: [2] } });
  await seeSkill();
  program.restart();
  await game.enter();
  await game.wait(2);
  expect([mode(), game.find('ConfirmPrefab')]).toEqual([HOME, null]);
  expect(SpeedManager.getInstance().getGameSpeed()).not.toBe(1); // only previews run at speed 1
});

test('the last pack previews all skills in turn, also after a single one was previewed', async () => {
  await enter();
  ui.open(PACKS);
  await game.until(`${PACKS}/tab_3`);
  await game.wait(0.5);
  await game.tap(`${PACKS}/tab_3`);
  await seeSkill();
  // The turn starts with the first skill, so after one cleared field the second is on.
  expect([mode(), dress()]).toEqual([PRESKILL, 'hero_0_2']);
  await game.tap(`${PACKS}/tab_1`);
  expect(mode()).toBe(HOME);
  await game.tap(`${PACKS}/tab_3`);
  await game.tap(`${PACKS}/btn_skill`);
  await game.until(() => ui.hasOpen(PREVIEW));
  await game.wait(1);
  await game.tap(`${PREVIEW}/tab_3`);
  await seeSkill();
  expect(dress()).toBe('hero_0_4');
  ui.close(PREVIEW);
  // Closing the single preview starts the pack's own turn anew at the first skill, not at the one
  // shown last.
  await game.until(() => dress() === 'hero_0_1');
  await seeSkill();
  expect(dress()).toBe('hero_0_2');
  ui.closeAllUI();
  expect(mode()).toBe(HOME);
});

test('a preview that is opened while the heroes walk to the field leaves them the battlefield', async () => {
  await enter();
  const { x, y } = game.tapPoint('btn_goFight');
  // The press and the release enclose the opening of the panel, so the tap on the fight button
  // still counts and the walk begins underneath it.
  touches.start(x, y);
  ui.open(PACKS); // pops up while the finger is down
  touches.end(x, y);
  await game.until(`${PACKS}/tab_3`);
  await game.wait(0.5);
  await game.tap(`${PACKS}/tab_3`);
  await game.wait(0.5);
  await game.tap(`${PACKS}/mask`);
  await game.until('btn_pause');
  expect(mode()).toBe(NORMAL);
});

// Seconds from the start until the enemy is struck, and the length of a whole cycle.
test.each([
  ['PrefabUI_HeroPreView', 2.1, 5],
  ['PrefabUI_BeastPreView', 1.6, 2.5],
] as const)('%s begins anew whenever it is shown, and goes on for ever', async (panel, struck, cycle) => {
  await enter();
  const isStruck = () => game.find(`${panel}/nd_enemy0/hp`) === null;
  const show = async () => {
    ui.open(panel);
    // Waits for an enemy with health, so that the times below are measured from the start of the
    // preview.
    await game.until(() => ui.hasOpen(panel) && !isStruck());
  };
  await show();
  await game.wait(struck);
  expect(isStruck()).toBe(true);
  // Closed while the enemy is down, and without an animation, so that a preview that merely went
  // on would be noticed.
  ui.close({ panel, ignoreCloseAnim: true });
  await show();
  expect(isStruck()).toBe(false);
  // Two full cycles. For the hero that is 2.1 seconds until the strike and 5 - 2.1 = 2.9 until the
  // enemy is back.
  for (let i = 0; i < 2; i++) {
    await game.wait(struck);
    expect(isStruck()).toBe(true);
    await game.wait(cycle - struck);
    expect(isStruck()).toBe(false);
  }
});

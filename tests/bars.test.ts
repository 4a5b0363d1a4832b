/*
 * Tests the buttons and counters around a battle and in the camp: stamina, experience, VIP, speed,
 * auto battle, pause, fashion skills and tower vouchers. `enter` opens a game for a player with a
 * given past, and `fight` goes on to the first moment in which the battle waits for a shot. Most
 * steps tap a button by name, let half a second pass, and compare the open panels or the state of
 * a manager. Each test opens its own game, which the hook after it checks for errors and closes.
 */
import { afterEach, expect, test } from 'vitest';
import { AutoManager } from '#battle/core/AutoManager';
import { GameManager } from '#battle/core/GameManager';
import { SpeedManager } from '#battle/core/SpeedManager';
import { behindCurtain } from '#battle/levels/curtain';
import { mustTap } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { type Node, touches } from '#engine';
import { game as message } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { DAY } from '#shell/rules/durations';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { type Past, seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import type { TestPlayer } from '../server/TestPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

/** The ninja fashion, and the item that unlocks it. */
const [NINJA, NINJA_ITEM] = [2, 430002];

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * `prepare` runs when the player exists but the client hasn't logged in, so the client finds what
 * it changes on the server.
 */
async function enter(past: Past, prepare?: (player: TestPlayer) => Promise<unknown>): Promise<void> {
  game = await openGame();
  const player = await seasonedPlayer(game.services, past);
  await prepare?.(player);
  await game.enter();
  await game.wait(1);
}

async function fight(): Promise<void> {
  await game.tap('btn_goFight');
  await game.until('btn_pause', 20);
  // Plays until the battle waits for the player; before that, the buttons could be tested in the
  // middle of a volley.
  await playRun(game, () => (game.state().battle as { isWaiting: boolean }).isWaiting, 20);
  await game.until(() => ui.openNames.length === 0); // the banner of a new monster
}

async function tapAndWait(name: string): Promise<void> {
  // The half second outlasts the time in which a second tap on the speed button is ignored.
  await game.tap(name);
  await game.wait(0.5);
}

/**
 * Forces a tap on the speed button, as a guide step does. The battle must be on the screen, or
 * there is no button to point at.
 */
const pointAtSpeed = (): void => mustTap({ target: UIManager.getInstance()?.topNode('btn_doubleSpeed') as Node });

/**
 * Gives one answer per name, in the order asked, so several nodes can be compared at once.
 */
const shown = (...names: string[]): boolean[] => names.map((name) => game.find(name) !== null);
const isAuto = (): boolean => AutoManager.getInstance().getIsAutoShoot();

test('the plus of the stamina counter in the camp offers a refill', async () => {
  await enter({ chapters: 4 });
  await game.tap('nd_itemFlyPos_6/btn_add');
  await game.until('PrefabTip_BuyStamina');
});

test('the experience is shown to the point, in the camp and after a run', async () => {
  await enter({ items: { [EItemID.EXP]: 29 } }); // 29 / 50 * 100 is just below 58
  expect(game.find('PrefabUI_Top/lb_exp')?.text).toBe('58%');
  const rewards = [{ id: EItemID.EXP, num: 29 }];
  // The result screen is opened directly with 0 experience and a reward of 29, so it must show 29
  // of the 50 needed.
  ui.open({ panel: 'PrefabUI_GameOver_Normal', data: { isWin: 0, stage: 1, level: 3, lv: 1, exp: 0, rewards } });
  await game.until('PrefabUI_GameOver_Normal/btn_backHome', 10);
  expect(game.find('PrefabUI_GameOver_Normal/lb_exp')?.text).toBe('29/50');
});

test('the VIP button appears with the payment that earns it, and loses its badge when it is opened', async () => {
  await enter({ chapters: 4 });
  expect(shown('btn_vip')).toEqual([false]);
  // Announces the new total without a real payment. The button and its badge must be there as soon
  // as the event has been handled.
  eventer.emit(GameEvent.RESET_TOTAL_AMOUNT, 1000);
  expect(shown('btn_vip', 'red_vip')).toEqual([true, true]);
  await game.wait(0.1);
  await game.tap('btn_vip');
  await game.until('PrefabUI_SuperVipPanel');
  expect(shown('red_vip')).toEqual([false]);
});

test('the speed button switches the speed and ignores a double tap', async () => {
  await enter({ chapters: 2 });
  await fight();
  const speed = (): number => SpeedManager.getInstance().getBaseGameSpeed();
  // The speed-up may be on or off at the start, so the expected values depend on it.
  const [before, wasOn] = [speed(), SpeedManager.getInstance().isActive()];
  await game.tap('btn_doubleSpeed');
  // The second tap comes at once and must do nothing. Starting from 1, the speed is then 1.5; had
  // both taps counted, it would be 1 again.
  await tapAndWait('btn_doubleSpeed');
  expect([speed(), game.find('btn_doubleSpeed')?.text]).toEqual(wasOn ? [before / 1.5, 'x1'] : [before * 1.5, 'x1.5']);
  // After the pause a single tap counts again and restores the first speed.
  await game.tap('btn_doubleSpeed');
  expect(speed()).toBe(before);
});

test('auto battle is refused in the newest chapter', async () => {
  await enter({ chapters: 6 });
  await fight();
  await tapAndWait('btn_auto');
  // The message says that before chapter 50 auto battle is limited, so the switch stays off.
  expect([isAuto(), game.find('PrefabTip_Text')?.text]).toEqual([false, expect.stringContaining('50章之前只在')]);
});

test.each([
  [6, 2],
  [70, 70],
])(
  'with %i chapters cleared, auto battle is on from the start of chapter %i, and can be switched',
  async (chapters, stage) => {
    await enter({ chapters });
    // Chooses the chapter to be played and turns off the tip about old chapters. This must happen
    // before the fight button is tapped.
    Object.assign(LevelManager.getInstance().level_normal, { stage, isShowOldStageTip: false });
    await game.tap('btn_goFight');
    await game.until('btn_auto', 20);
    // The first tap leaves auto battle, which proves that it was on from the start; the second
    // turns it on again.
    await tapAndWait('btn_auto');
    expect([isAuto(), game.find('PrefabTip_Text')?.text]).toEqual([false, expect.stringContaining('已退出自动战斗')]);
    await tapAndWait('btn_auto');
    expect([isAuto(), game.find('btn_auto')?.text]).toEqual([true, '自动战斗中...']);
  },
);

test('a paused battle goes on by the continue button and by the pause button', async () => {
  await enter({ chapters: 2 });
  await fight();
  // The last round pauses once more after the pause button was used to go on, to show that the
  // button still pauses.
  for (const button of ['btn_continueNormal', 'btn_pause', 'btn_continueNormal']) {
    await tapAndWait('btn_pause');
    expect([ui.openNames, GameManager.getInstance()?.isPause]).toEqual([['PrefabUI_PausePanel'], true]);
    await tapAndWait(button);
    expect([ui.openNames, GameManager.getInstance()?.isPause]).toEqual([[], false]);
  }
});

test.each([
  ['curtain', 'PrefabTip_ShadyPlot', () => behindCurtain(() => {}), []],
  ['forced tap', 'PrefabsGame_GuideTouchView', pointAtSpeed, ['nd_touch']],
])('a pause in the moment in which a %s appears does not freeze the screen', async (_name, cover, show, taps) => {
  await enter({ chapters: 2 });
  await fight();
  // The point is taken while the button is still uncovered.
  const { x, y } = game.tapPoint('btn_pause');
  touches.start(x, y);
  // The cover appears between press and release, so the tap on the pause button ends when
  // something already lies above it.
  show();
  touches.end(x, y);
  // Both must be there together, since that is the situation in which the screen could freeze.
  await game.until(() => game.find(cover) && game.find('PrefabUI_PausePanel'));
  // The forced tap goes away only when its target is touched; the curtain needs no tap.
  for (const button of taps) {
    await game.until(button);
    await game.tap(button);
  }
  await game.until(() => !game.find(cover));
  await tapAndWait('btn_continueNormal');
  expect([ui.openNames, GameManager.getInstance()?.isPause]).toEqual([[], false]);
});

test('the battle bar switches between counters and fashion skills, and opens the bullet list and the preview', async () => {
  await enter({ chapters: 20, items: { [NINJA_ITEM]: 1 } }, async (player) => {
    // Three days later the player enters again, and only then are the fashion and its skill set
    // up.
    game.services.world.moveClock(3 * DAY);
    await player.enter();
    await player.post('fashion/fashionUp', message.ReqFashionId.create({ fashionId: NINJA }));
    // Puts the ninja's skill into slot 1, so the battle bar has a fashion skill to show.
    await player.post('fashion/skillUp', message.ReqFashionSkillUp.create({ SlotId: 1, SkillId: NINJA }));
  });
  // The queue is emptied first, so that closing the open panels can't bring up a waiting one.
  ui.clearQueueUIs();
  ui.closeAllUI();
  await fight();
  // Both buttons must lead back to the counters: the one that opened the skills and the one that
  // hides them.
  for (const back of ['btn_showFashionSkill', 'btn_hideFishionSkill']) {
    await tapAndWait('btn_showFashionSkill');
    expect(shown('nd_bulletAndAttack', 'nd_fashionSkills')).toEqual([false, true]);
    await tapAndWait(back);
    expect(shown('nd_bulletAndAttack', 'nd_fashionSkills')).toEqual([true, false]);
  }
  await tapAndWait('btn_bullet');
  expect(ui.openNames).toEqual(['PrefabTip_BulletList']);
  ui.closeAllUI();
  // The same button opens the preview and closes it again, so the second round expects no panel.
  for (const open of [['PrefabUI_FashionSkillBattlePreviewPanel'], []]) {
    await tapAndWait('btn_showDetailFashionSkill');
    await game.wait(0.5);
    expect(ui.openNames).toEqual(open);
  }
});

test('the tower screen shows a new voucher as soon as its countdown ends', async () => {
  // Starting with six fewer vouchers leaves room for a new one to arrive.
  await enter({ chapters: 12, items: { [EItemID.TowerVoucher]: -6 } });
  const items = ItemManager.getInstance();
  const before = items.getNum(EItemID.TowerVoucher);
  // Sleeps until ten seconds before the next voucher is due, so the countdown ends while the
  // screen is open.
  game.sleep(items.towerNextTime - ServeTimeUtils.Instance.getTime() - 10);
  await ui.open('PrefabUI_TowerPanel');
  await game.wait(8);
  // After 8 of the 10 seconds nothing may have been added. The voucher must then come within 4
  // more, without the panel being opened again.
  expect(items.getNum(EItemID.TowerVoucher)).toBe(before);
  await game.until(() => items.getNum(EItemID.TowerVoucher) === before + 1, 4);
});

test('the become-stronger panel names the lock of a closed feature and leads into an open one', async () => {
  await enter({ chapters: 2 });
  await ui.open('PrefabUI_BeStronger');
  await game.wait(0.5);
  await tapAndWait('PrefabUI_BeStrongerItem/btn_lock');
  // The message names the condition, player level 7, instead of only refusing.
  expect(game.find('PrefabTip_Text')?.text).toContain('玩家达到7级开启');
  await tapAndWait('PrefabUI_BeStrongerItem/btn_go');
  // The button replaces the panel with that of the feature, so only the latter is open.
  expect(ui.openNames).toEqual(['PrefabUI_HeroPanel']);
});

/*
 * Drives the panels of one running game that all tests here share, opened once with a well-stocked
 * player. Tests open panels by name, through the tour's sample data or through the functions that
 * show them, then tap, wait in game time and read the scene back. Since the player's items, daily
 * limits and counters carry over, a test compares with amounts it has just read or relies on what
 * earlier ones left. Panels are closed after each test.
 */
import { afterAll, afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { SettingManager } from '#battle/core/SettingManager';
import { AudioSource, Button, director, Node, Sprite, screen, touches } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { SystemUnlockComponent } from '#shell/data/SystemUnlockComponent';
import { eventer } from '#shell/events/eventer';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { EquipmentJson, type EquipmentRow } from '#shell/tables/EquipmentJson';
import { RankedJson } from '#shell/tables/RankedJson';
import { ELanguageType, Language } from '#shell/text/Language';
import { ui } from '#ui/panels/ui';
import { confirm, confirmUseItem } from '#ui/tips/confirm';
import { showReward } from '#ui/tips/showReward';
import { TipManager } from '#ui/tips/TipManager';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { type Found, fitsFinger, sizeOnScreen } from '../src/dev/GameHandle.ts';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;
const items = () => ItemManager.getInstance();

beforeAll(async () => {
  game = await openGame();
  const held = { [EItemID.GOLD]: 5000, [EItemID.DIAMOND]: 1000, 103005: 12, 102001: 300 };
  // The player is prepared on the server before the game enters, so the login already delivers
  // these items and chapters.
  await seasonedPlayer(game.services, { chapters: 8, items: held });
  await game.enter();
  await game.wait(2);
}, 60_000);

afterEach(async () => {
  panelTour.closeAll();
  // Gives closing animations time to end, so that the next test does not find nodes of the old
  // panels.
  await game.wait(1);
});

afterAll(() => game.close());

/** Counts everything that a panel could leak. */
function census(): Record<string, number> {
  // Sprites without a frame are left out, so only pictures that are really set count.
  const sprites = (director.scene as Node).getAll(Sprite);
  return { ...game.census(), events: eventer.count, pictures: sprites.filter(({ frame }) => frame).length };
}

/** Touch areas in the scene that a finger cannot hit, including buttons that are hidden at the moment. */
function smallTargets(): string[] {
  const found = new Set<string>();
  director.scene?.walk((node) => {
    const isTappable = node.get(Button) || node.hasListener('touchstart') || node.hasListener('touchend');
    // A hidden node scaled to 0 has no measurable size and would be reported as 0 x 0. Hidden
    // nodes with a normal scale are still measured.
    const isFoldedAway = !node.activeInTree && node.worldScale.x === 0;
    if (!isTappable || isFoldedAway || fitsFinger(node)) return;
    const { width, height } = sizeOnScreen(node);
    found.add(`${node.path} is ${Math.round(width)} x ${Math.round(height)}`);
  });
  return [...found];
}

/**
 * Opens and closes the named panels one by one and returns the errors, each prefixed with the
 * panel that was open at the time.
 */
async function tour(names: string[]): Promise<string[]> {
  const failed: string[] = [];
  for (const name of names) {
    panelTour.open(name);
    await game.wait(0.4);
    panelTour.close(name);
    // Also closes whatever the panel itself has opened on top.
    panelTour.closeAll();
    await game.wait(0.3);
    // splice(0) empties the shared list, so an error is charged to one panel and does not turn up
    // again in a later test.
    for (const error of game.errors.splice(0)) failed.push(`${name}: ${error}`);
  }
  await game.wait(6); // rewards fly to their counters, banners run out
  return failed;
}

test('every panel opens with its sample data and leaks nothing', async () => {
  const names = await panelTour.names();
  expect(names.length).toBeGreaterThan(20);
  expect(await tour(names), 'what a panel is opened with here stands in src/dev/panelData.ts').toEqual([]);
  // The census starts after a full first tour, so that whatever is created once and then kept does
  // not look like a leak. Tweens are taken out of the exact comparison and get a margin of 10
  // instead.
  const { tweens, ...before } = census();
  await tour(names);
  const { tweens: moving, ...after } = census();
  expect([ui.openNames, after]).toEqual([[], before]);
  // The figures at the camp move now and then.
  expect(moving).toBeLessThan((tweens as number) + 10);
}, 120_000);

test('every touch area of every panel is large enough for a finger', async () => {
  const small = new Set<string>();
  for (const name of await panelTour.names()) {
    panelTour.open(name);
    await game.wait(0.5);
    // Gives a panel up to 5 more seconds, but only as long as something is still too small. A
    // target that is growing passes, one that stays small is reported.
    for (let i = 0; i < 5 && smallTargets().length > 0; i++) await game.wait(1); // parts that pop up late
    for (const target of smallTargets()) small.add(target);
    panelTour.close(name);
    panelTour.closeAll();
    await game.wait(0.3);
  }
  await game.wait(6);
  expect([...small]).toEqual([]);
});

const gold = () => game.find('nd_itemFlyPos_1')?.text;

test("the counter shows a gain at once, and repeated taps send the reward's pieces only once", async () => {
  const had = items().getNum(EItemID.GOLD);
  await game.until(() => gold() === `${had}`);
  // The amounts are noted before the 700 are added. In the other order there would be no gain left
  // to show.
  items().recordsCurNum();
  await new Promise<void>((done) => items().reqAddItem(EItemID.GOLD, 700, done));
  let calls = 0;
  items().doShowGetRewardByRecords(false, true, () => calls++);
  await game.until('PrefabTip_ShowReward');
  await game.wait(0.2);
  // This tap comes 0.2 s after the window appears and must be ignored. The window is still open
  // afterwards, while the counter already includes the 700.
  await game.tap('btn_back'); // not before everything has been seen
  expect([ui.openNames, gold()]).toEqual([['PrefabTip_ShowReward'], `${had + 700}`]);
  await game.wait(1);
  // The position is read once and tapped directly, because the button may be gone after the first
  // tap and a search by name would then fail.
  const { x, y } = game.find('btn_back') ?? { x: 0, y: 0 };
  for (let i = 0; i < 3; i++) touches.tap(x, y);
  await game.wait(0.5);
  // Three taps must give one callback and one set of 20 pieces. A set for each tap would make 60.
  expect([calls, director.scene?.find('pieces')?.children.length]).toEqual([1, 20]);
  // The next tests use the same `pieces` node and need it empty.
  await game.until(() => director.scene?.find('pieces')?.children.length === 0);
});

test('an item without a counter flies into the bag, which hides with the last piece', async () => {
  const pieces = director.scene?.find('pieces') as Node;
  const bag = () => game.find('RewardPartLayer/btn_Bag');
  showReward([{ id: EItemID.HeroStarCoin, num: 20 }]);
  await game.wait(1.5);
  await game.tap('btn_back');
  await game.until(bag);
  await game.until(() => pieces.children.length === 0);
  // Checked without a further wait, so the bag has to vanish together with the last piece.
  expect(bag()).toBeNull();
});

test('a reward that was converted or sent by mail is marked', async () => {
  // The equipment entry carries its table row as `addition`, whereas the converted item names a
  // second item in `id2`.
  const piece = { c: EquipmentJson.getData(300001) as EquipmentRow, configId: 300001, isCheckEquip: false };
  showReward([
    { id: 103005, num: 1, id2: EItemID.HeroStarCoin },
    { id: 300001, addition: piece },
  ]);
  await game.until('lb_pullEmail');
  // The marks do not come up together: when the mail label is there, the conversion label must not
  // be found yet.
  expect(game.find('lb_itemConversion')).toBeNull();
  await game.until('lb_itemConversion');
});

test('a tap beside the question about spending an item answers no', async () => {
  const answer = confirmUseItem({ text: '花费{item}？', itemId: EItemID.DIAMOND, itemNum: 3 });
  await game.wait(0.5);
  // 375 is the middle of the 750 wide screen, so it is the height alone that puts this tap outside
  // the question.
  touches.tap(375, 200);
  await game.wait(0.5);
  expect(ui.openNames).toEqual([]);
  expect(await answer).toBe('no');
});

test('the check box of a question reports each tap and starts unchecked every time', async () => {
  const states: boolean[] = [];
  // Three taps report true, false, true. The second question then gets a single tap, which must
  // report true again; a box that remembered its state would report false.
  for (const taps of [3, 1]) {
    confirm({ text: '?', isShowTog: true, togFunc: (on) => states.push(on) });
    await game.wait(0.5);
    for (let i = 0; i < taps; i++) await game.tap('ConfirmPrefab/tog');
    await game.tap('btn_yes');
    await game.wait(0.5);
  }
  expect(states).toEqual([true, false, true, true]);
});

test('the picture rules turn their pages and offer no button past either end', async () => {
  ui.open({ panel: 'PrefabTip_RulePic', data: { systemId: ESystem_ID.RankCompetion, spId: 99 } });
  await game.wait(0.5);
  expect(game.find('btn_before')).toBeNull();
  const pages = [game.find('rt_rule')?.text];
  // The loop ends when btn_next is gone, which is on the last page.
  while (game.find('btn_next')) {
    await game.tap('btn_next');
    pages.push(game.find('rt_rule')?.text);
  }
  await game.tap('btn_before');
  // Four different pages have the indexes 0 to 3, so one step back from the last one shows
  // pages[2].
  expect([new Set(pages).size, game.find('rt_rule')?.text]).toEqual([4, pages[2]]);
  for (const { name, upRank, downRank } of RankedJson.jsonData) {
    // A range that starts at 0 does not exist for that tier and is dropped. With upRank [1, 10]
    // and downRank [0, 0], only "1-10名" is expected in the tier's line on the third page.
    const ranks = [upRank, downRank].flatMap(([from, to]) => (from ? [`${from}-${to}名`] : []));
    const line = pages[2]?.split('\n').find((text) => text.includes(name));
    expect(line?.match(/\d+-\d+名/g)).toEqual(ranks);
  }
});

test.each([
  { x: -200, y: -300, edge: -250, side: 1 },
  { x: 200, y: 100, edge: 250, side: -1 },
])('a bubble at $x, $y extends towards the centre of the screen', async ({ x, y, edge, side }) => {
  // Both targets are 100 wide, so their outer edges lie 50 beyond x: -200 - 50 = -250 and 200 + 50
  // = 250. These are the `edge` values of the table.
  const target = (ui.rootNode as Node).add(new Node().setSize(100, 100).setPosition(x, y));
  ui.open({ panel: 'PrefabTip_Item', data: { id: EItemID.GOLD, target } });
  await game.wait(0.5);
  const bubble = game.find('PrefabTip_Item/bubble') as Found;
  // Subtracting 375 turns a screen position into one relative to the centre. With side 1 the
  // bubble's left edge meets the target's left edge and it grows to the right and upwards; with
  // side -1 its right edge is aligned and it grows to the left and downwards.
  expect(bubble.x - (side * bubble.width) / 2 - 375).toBeCloseTo(edge);
  expect(Math.sign(bubble.y - target.toWorld().y)).toBe(side);
  target.destroy();
});

test('a screen on the pop-up layer that hides the camp shows it again when it closes', async () => {
  panelTour.open('HeroSummonShow');
  await game.wait(0.5);
  expect(ui.gameScenePanel?.opacity).toBe(0);
  ui.close('HeroSummonShow');
  // There is no wait after closing, so the camp has to be visible again as soon as close()
  // returns.
  expect(ui.gameScenePanel?.opacity).toBe(255);
});

test('the reminder to choose a name waits for the offer that is open', async () => {
  panelTour.open('PrefabUI_ShopFirstPay');
  await game.wait(0.5);
  ui.open({ panel: 'PrefabUI_PlayerNameChangePanel', data: { isShowRemind: true } });
  await game.wait(0.5);
  // The request for the name panel is neither lost nor shown on top: it is kept until the offer
  // closes.
  expect(ui.openNames).toEqual(['PrefabUI_ShopFirstPay']);
  ui.close('PrefabUI_ShopFirstPay');
  await game.until('PrefabUI_PlayerNameChangePanel');
});

test("in another language a prefab's captions are translated, and texts set by its panel only once", async () => {
  onTestFinished(() => {
    Language.LANGUAGE_TYPE = ELanguageType.CHS;
  });
  Language.LANGUAGE_TYPE = ELanguageType.EN;
  // Destroying the panel makes the next open build it anew, now in English. It is destroyed again
  // at the end so that later tests do not meet the English one.
  ui.destroy({ panel: 'PrefabTip_AllAttrShow' });
  ui.open({ panel: 'PrefabTip_AllAttrShow', data: { attrMap: {}, title: '提示' } });
  await game.wait(0.5);
  const texts = ['lb_title', 'clickToClose'].map((name) => game.find(`PrefabTip_AllAttrShow/${name}`)?.text);
  // The title is passed in by the panel's data, the other caption comes from the prefab. Both have
  // to end up translated.
  expect(texts).toEqual(['Notice', 'Tap anywhere to close']);
  ui.destroy({ panel: 'PrefabTip_AllAttrShow' });
});

test('the sound switch leaves the music playing; muted music starts again when it is switched on', async () => {
  const [play, stop] = [vi.spyOn(AudioSource.prototype, 'play'), vi.spyOn(AudioSource.prototype, 'stop')];
  onTestFinished(() => void vi.restoreAllMocks());
  // `contexts` holds the `this` of every call, which is the audio source. Counting just those with
  // the clip "bgm" keeps button sounds and the like out of the result.
  const music = (spy: typeof play) =>
    spy.mock.contexts.filter((source) => (source as AudioSource).clip?.name === 'bgm').length;
  const settings = SettingManager.getInstance();
  for (const on of [false, true]) settings.setSound(on);
  expect([music(play), music(stop)]).toEqual([0, 0]);
  // Off and on again must give exactly one stop and one play of the music.
  for (const on of [false, true]) settings.setMusic(on);
  expect([music(play), music(stop)]).toEqual([1, 1]);
});

test('overlapping reward displays are shown in turn, and each calls back once', async () => {
  const calls: string[] = [];
  const give = (id: number, then?: () => void) =>
    showReward([{ id, num: 5 }], () => {
      calls.push(items().getName(id));
      then?.();
    });
  // The gold callback asks for a further display while the diamonds, requested in the meantime,
  // are already waiting. The new one goes behind them, hence the order gold, diamonds, blue coins.
  give(EItemID.GOLD, () => give(EItemID.BLUECOIN));
  await game.wait(0.5);
  give(EItemID.DIAMOND);
  for (let i = 0; i < 3; i++) {
    // btn_back does not respond until the whole reward has been seen, so each display gets 1.5 s
    // before the tap.
    await game.wait(1.5);
    await game.tap('btn_back');
  }
  await game.wait(0.5);
  expect([calls, ui.openNames]).toEqual([['金币', '绿钻', '蓝矿石'], []]);
});

test("a shortage lists the item's sources; a locked source shows a toast", async () => {
  items().hasEnough(EItemID.BLUECOIN, 1e9, true);
  await game.until('PrefabTip_ItemJump');
  // The s flag lets the dot match line breaks, since the two sources may stand on different lines.
  expect(game.find('PrefabTip_ItemJump')?.text).toMatch(/每日商店.*任务/s);
  await game.wait(2);
  // The panel is still open with the first item. Opening it again changes the item and does not
  // add a second entry to openNames.
  ui.open({ panel: 'PrefabTip_ItemJump', data: { itemId: EItemID.ExploreGem2 } });
  await game.wait(0.5);
  await game.tap('btn_go');
  await game.until('PrefabTip_Text');
  expect([game.find('PrefabTip_Text')?.text.trim(), ui.openNames]).toEqual(['功能未开启', ['PrefabTip_ItemJump']]);
});

test('the number of purchases is set by buttons or by typing, and must be affordable', async () => {
  const bought: number[] = [];
  const offer = (num: number) => ({
    buyItem: { id: 102001, num: 10 },
    costItem: { id: EItemID.DIAMOND, num },
    max: 3,
    cb: (count: number) => bought.push(count),
  });
  ui.open({ panel: 'PrefabTip_Buy', data: offer(600) });
  await game.wait(0.5);
  // The count starts at 1 and stops at the maximum of 3, so the fourth tap has no effect and the
  // price is 3 x 600 = 1800.
  for (let i = 0; i < 4; i++) await game.tap('PrefabTip_Buy/btn_add');
  expect(game.find('lb_totalPrice')?.text).toBe('购买总价: 1800');
  await game.tap('btn_sure');
  await game.wait(0.5);
  // The player started with 1000 diamonds, so 1800 cannot be paid: the callback is not run and the
  // panel stays open.
  expect([bought, ui.openNames.includes('PrefabTip_Buy')]).toEqual([[], true]);
  // Typed text is brought into the range 1 to 3: 0 becomes 1, 99 becomes 3, and text that is no
  // number becomes 1.
  for (const [typed, count] of [
    ['0', 1],
    ['99', 3],
    ['x', 1],
  ] as const) {
    await game.type('PrefabTip_Buy/ed_num', typed);
    expect(game.find('lb_totalPrice')?.text).toBe(`购买总价: ${600 * count}`);
  }
  panelTour.closeAll();
  ui.open({ panel: 'PrefabTip_Buy', data: offer(60) });
  await game.wait(0.5);
  await game.tap('PrefabTip_Buy/btn_add');
  await game.tap('btn_sure');
  // The button may already be gone, in which case tap() rejects and that is fine. If it is still
  // there, the second tap must not buy again.
  await game.tap('btn_sure').catch(() => {});
  await game.wait(0.5);
  expect([bought, ui.openNames]).toEqual([[2], []]);
});

test('stamina is refilled for diamonds, as often as a day allows', async () => {
  const held = () => [EItemID.STAMINA, EItemID.DIAMOND].map((id) => items().getNum(id)) as [number, number];
  const [stamina, diamonds] = held();
  ui.open('PrefabTip_BuyStamina');
  await game.wait(0.5);
  // The label counts down 4, 3, 2, 1, 0 over five purchases. This needs a game in which no stamina
  // has been bought yet that day.
  for (let left = 4; left >= 0; left--) {
    await game.tap('btn_buy1');
    await game.until('PrefabTip_ShowReward');
    expect(game.find('lb_limit1')?.text).toBe(`今日剩余次数：${left}`);
    await game.wait(1);
    await game.tap('btn_back');
    await game.wait(0.5);
  }
  await game.tap('btn_buy1');
  await game.wait(1);
  // Five purchases bring 150 stamina for 300 diamonds in total. The sixth tap, with nothing left
  // for the day, must change neither amount.
  expect(held()).toEqual([stamina + 150, diamonds - 300]);
  expect(ui.openNames).toEqual(['PrefabTip_BuyStamina']);
});

test('a long count stays clear of its icon', () => {
  const [icon, count] = ['ItemIcon', 'Label'].map((part) => game.find(`nd_itemFlyPos_1/${part}`)) as [Found, Found];
  // Positions are centres, so half the width is taken off the count and added to the icon to
  // compare the facing edges.
  expect(count.x - count.width / 2).toBeGreaterThan(icon.x + icon.width / 2);
});

test('the stamina counter requests the next point when its countdown ends', async () => {
  const refresh = vi.spyOn(items(), 'reqRefreshStamina');
  onTestFinished(() => refresh.mockRestore());
  const { staminaProxy } = items();
  // Rounding up before adding 2 puts the moment 2 to 3 seconds ahead: at 100.4 it is 103. The
  // label then shows a single-digit number of seconds.
  const nextFullAt = Math.ceil(ServeTimeUtils.Instance.getTime()) + 2;
  // Pushes a changed copy of the stamina state to the listeners, which sets the amount to 10
  // without asking the server.
  eventer.emit('game.Stamina', { ...staminaProxy, stamina: 10, nextFullAt }, 'stamina');
  expect(game.find('lb_staminaCD')?.text).toMatch(/^00:0\d$/);
  await game.until(() => items().getNum(EItemID.STAMINA) !== 10, 6);
  expect(refresh).toHaveBeenCalledOnce();
});

test('stamina is refilled for an advertisement', async () => {
  ui.open('PrefabTip_BuyStamina');
  await game.wait(0.5);
  const left = items().staminaAddTimesbyAd;
  const promised = game.find('lb_num2')?.text;
  // gain() measures how much the amount rises during the tap, so the label's promise is compared
  // with what really arrived.
  expect(`x${await game.gain(EItemID.STAMINA, () => game.tap('btn_buy2'))}`).toBe(promised);
  expect(game.find('lb_limit2')?.text).toBe(`今日剩余次数：${left - 1}`);
});

test('an unlocked feature is announced, and its icon flies to its button', async () => {
  let calls = 0;
  const entry = (director.scene as Node).find('btn_goFight') as Node;
  // Registers the button as the place that the icon of feature 5 flies to. It has to happen before
  // the panel opens, and is undone at the end.
  SystemUnlockComponent.addSystemNode(5, entry);
  ui.open({ panel: 'PrefabTip_SystemUnlock', data: { id: 5, cb: () => calls++ } });
  await game.wait(0.1);
  // A tap this early must not close the announcement, whose text is read half a second later.
  await game.tap('PrefabTip_SystemUnlock/back'); // while it still grows
  await game.wait(0.5);
  expect(game.find('rt_name')?.text).toContain('任务系统');
  const { x, y } = game.find('PrefabTip_SystemUnlock/back') as { x: number; y: number };
  for (let i = 0; i < 3; i++) touches.tap(x, y);
  // Catches the icon shortly before it lands, when it must be within 60 units of the button.
  await game.wait(0.95);
  const icon = game.find('icon_fly') as { x: number; y: number };
  const goal = entry.toWorld();
  expect(Math.hypot(icon.x - goal.x, icon.y - goal.y)).toBeLessThan(60);
  await game.wait(0.5);
  expect([calls, ui.openNames]).toEqual([1, []]);
  SystemUnlockComponent.removeSystemNode(5, entry);
});

test('unlocks are announced in turn even after repeated checks, and no button stays hidden', async () => {
  const system = SystemManager.getInstance();
  // Opacities in the order stage box, shop: 0 is a button still hidden for its announcement, 255
  // one that is visible.
  const seen = () => ['btn_stageBox', 'btn_shop'].map((name) => director.scene?.find(name)?.opacity);
  system.setSaveObj({ _showUnlockIds: [ESystem_ID.StageBox, ESystem_ID.Shop] });
  const calls: string[] = [];
  for (const one of ['first', 'second']) {
    // The second check comes while the first announcement is still open and must neither restart
    // nor double the queue.
    system.checkDoShowUnlockTip(() => calls.push(one));
    await game.wait(0.5);
  }
  expect([game.find('rt_name')?.text, seen()]).toEqual([expect.stringContaining('商店'), [0, 0]]);
  await game.tap('PrefabTip_SystemUnlock/back');
  await game.wait(2);
  // The shop was announced first and its button is now visible, while the stage box waits for its
  // own turn. No callback has run, as the queue is not finished.
  expect([game.find('rt_name')?.text, seen(), calls]).toEqual([expect.stringContaining('关卡宝箱'), [0, 255], []]);
  // Closing everything in the middle of the queue must not leave the stage box button hidden.
  ui.closeAllUI();
  expect(seen()).toEqual([255, 255]);
});

test('toasts and power changes disappear by themselves, and messages are queued', async () => {
  const tips = TipManager.getInstance();
  tips.openTip_Text('一');
  tips.openTip_Text('<color=#ff0000>二</color>');
  const answered: string[] = [];
  tips.openTip_OnlyYes('甲', '提示', () => answered.push('甲'));
  tips.openTip_OnlyYes('乙', '', () => answered.push('乙'));
  for (const now of [1200, 1100, 1500]) tips.showScorllChange(1000, now);
  await game.wait(0.5);
  expect(game.find('PrefabTip_Text')?.text).toContain('一');
  expect(game.find('PrefabTip_Text/back')).toMatchObject({ width: 251, height: 70 });
  const rows = director.scene?.find('nd_scoreChange')?.children ?? [];
  // Three changes shown at once are stacked 84 apart. The default sort compares text, which gives
  // the right order here because all values have three digits.
  expect(rows.map(({ y }) => Math.round(y)).sort()).toEqual([150, 234, 318]);
  for (const text of ['甲', '乙']) {
    expect(game.find('txtTip')?.text).toBe(text);
    await game.tap('btn_yes');
    await game.wait(0.5);
  }
  await game.wait(3);
  // `rows` is the node's own list of children, so its length falls to 0 when the last change has
  // disappeared.
  expect([answered, game.find('PrefabTip_Text'), rows.length]).toEqual([['甲', '乙'], null, 0]);
});

test('a window with a list keeps its height on a short phone, where its margins are smaller', async () => {
  onTestFinished(() => screen.resize(750, 1625));
  panelTour.open('PrefabUI_TaskPanel');
  await game.wait(0.5);
  // y counts from the bottom edge, so the space above the card is the screen's height less y and
  // half the card. On 1624 and 1800 the margins are 290 above and 335 below, so the card takes all
  // the extra 176. On 1334 they shrink to 125 and 209, which keeps the height at 1000.
  const cards = [1624, 1800, 1334].map((screenHeight) => {
    screen.resize(750, screenHeight);
    const { y, height } = game.find('PrefabUI_TaskPanel/Panel') as Found;
    return { above: screenHeight - y - height / 2, height };
  });
  expect(cards).toEqual([
    { above: 290, height: 999 },
    { above: 290, height: 1175 },
    { above: 125, height: 1000 },
  ]);
});

test.each([
  ['a phone with a notch', 1125, 2436, { top: 132, right: 0, bottom: 102, left: 0 }],
  ['a short phone', 720, 1280, undefined],
  ['a tablet', 1536, 2048, undefined],
])('a panel that is open while the window becomes %s stays whole', async (_name, width, height, covered) => {
  panelTour.open('PrefabTip_RuleOdds');
  panelTour.open('PrefabTip_ItemJump');
  await game.wait(0.5);
  // The size is given in device pixels, `covered` being the strips taken by the notch and the
  // like. Results are read in the game's own units, where the width is 750 for all three devices.
  screen.resize(width, height, covered);
  await game.wait(0.2);
  const { size } = screen;
  const mask = game.find('PrefabTip_ItemJump/mask') as Found;
  const hint = game.find('PrefabTip_ItemJump/clickToClose') as Found;
  const card = game.find('PrefabTip_ItemJump/Panel') as Found;
  expect(mask.height).toBeCloseTo(size.height);
  expect(mask.width).toBeCloseTo(750);
  expect(card.y + card.height / 2).toBeLessThan(size.height);
  expect(hint.y - hint.height / 2).toBeGreaterThan(0);
  // Later tests and the next row of the table expect the usual screen.
  screen.resize(750, 1625);
});

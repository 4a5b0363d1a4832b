/*
 * Plays the ball, an activity with sign-in, tasks, pass, shop and balloon draw, through the real
 * panels of an opened game. `enter` opens the game at a chosen time with a prepared player,
 * `enterBall` goes through the home banner, and `openPart` opens one panel from its tile. The
 * tests share the variable `game`, but each opens its own, which the hook after it inspects and
 * closes. Dates matter throughout: Wednesday is the third day of the run, and Sunday night lies
 * just before its end.
 */
import { afterEach, expect, test } from 'vitest';
import { director, type Node, ScrollView, touches } from '#engine';
import { EActivityType, ESubActivityType } from '#features/activity/ActivityConst';
import { ActivityManager } from '#features/activity/ActivityManager';
import { ActivityUtil } from '#features/activity/ActivityUtil';
import { PrefabUI_SubActivityDuiHuanItem } from '#features/activity/PrefabUI_SubActivityDuiHuanItem';
import type { SubActivityTaskInfo } from '#features/activity/SubActivityTaskInfo';
import type { SubActivityZhanlingInfo } from '#features/activity/SubActivityZhanlingInfo';
import { game as proto } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { WuhuiVoucher: TICKET, WuhuiCoin: COIN, DIAMOND } = EItemID;
const [STONE, SHARDS] = [102002, 200007];
/** Summon vouchers for guardian beasts. */
const SUMMON = 9;

/**
 * Set anew by each test, through `enter` or directly, before a helper below uses it.
 */
let game: PlayedGame;

afterEach(() => {
  // Errors gathered while playing fail the test even if its own expectations have passed.
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * Gives undefined for a node that isn't there, so a comparison fails with a readable difference
 * instead of throwing.
 */
const text = (name: string) => game.find(name)?.text.trim();
const held = (id: number): number => ItemManager.getInstance().getNum(id);

/** The third day of a run. */
const WEDNESDAY = new Date(2026, 0, 14, 9).getTime();
/** Two minutes before its end. */
const SUNDAY_NIGHT = new Date(2026, 0, 18, 23, 58).getTime();

/**
 * The amounts given here are the base of numbers expected later, such as the 3000 coins in the
 * shop. The default of ten chapters is enough for the ball to be shown; with eight it stays
 * hidden.
 */
async function enter(chapters = 10, now = WEDNESDAY): Promise<void> {
  game = await openGame({ now });
  // The player is prepared before the game enters, so the client finds these chapters and items
  // when it logs in.
  await seasonedPlayer(game.services, { chapters, items: { [DIAMOND]: 1000, [COIN]: 3000, [TICKET]: 7 } });
  await game.enter();
  await game.wait(2);
}

/** The second page of the home banner, after the new-player programme. The banner turns to it by itself. */
const BANNER = 'nd_bigActivitys/ActivityEntrance';
const PROGRAMME = 'nd_bigActivitys/NewPlayerActivityEntrance';

/**
 * Reads the client's own record of one part of the ball, for steps that have no button or whose
 * expected values come from the game's data.
 */
const ballPart = (kind: ESubActivityType) =>
  ActivityManager.getInstance().getSubInfoByIdAndType(EActivityType.qing_dian_wu_hui, kind);

/**
 * Requires the banner's red badge, so it suits only players who have something to collect in the
 * ball.
 */
async function enterBall(): Promise<void> {
  // The banner turns by itself, so the page must have come round before it can be tapped.
  await game.until(BANNER);
  await game.wait(0.5);
  expect(game.find(`${BANNER}/red`)).toBeTruthy();
  await game.tap(BANNER);
  await game.until('PrefabUI_WuhuiMainPanel');
  await game.wait(0.5);
}

/**
 * The extra half second after the panel is found lets it settle before the test taps inside it.
 */
async function openPart(tile: string, panel: string): Promise<void> {
  await game.tap(tile);
  await game.until(panel);
  await game.wait(0.5);
}

test('the ball opens from the home banner, and its sign-in, tasks and shop work', async () => {
  await enter();
  await enterBall();
  // The two labels read "sign-in gifts" and "in progress".
  expect([text('nd_active1/lb_name'), text('nd_active1/lb_leftTime')]).toEqual(['签到好礼', '进行中']);
  expect(game.find('nd_active2/red')).toBeNull(); // the exchange badge shows on the last day only

  await openPart('nd_active1', 'PrefabUI_WuhuiSignPanel');
  expect(await game.gain(TICKET, () => game.tap('nd_item1/img_touch'))).toBe(5);
  // The first gift is marked as taken, and the second isn't lit: on the third day of the run this
  // player still signs in for the first time.
  expect([game.find('nd_item1/nd_got'), game.find('nd_item2/light')]).toEqual([expect.anything(), null]);
  ui.close('PrefabUI_WuhuiSignPanel');
  await game.wait(0.5);
  // With today's gift taken, the tile has nothing left to announce.
  expect(game.find('nd_active1/red')).toBeNull();

  await openPart('nd_active3', 'PrefabUI_WuhuiTaskPanel');
  // The label says "time left: 4 days". From Wednesday 9:00 to midnight after Sunday there are 4
  // days and 15 hours, and the pattern leaves the rest open.
  expect(text('PrefabUI_WuhuiTaskPanel/lb_leftTime')).toMatch(/^剩余时间: 4天/);
  await game.tap('PrefabUI_WuhuiSwitchItem'); // the first day
  await game.wait(0.5);
  // One tap claims all finished tasks: logging in, winning battles and gaining coins.
  expect(await game.gain(TICKET, () => game.tap('btn_recive'))).toBe(5);
  // The claim brings the score to 35, and the button goes away because no finished task is left
  // unclaimed.
  expect([text('lb_totalPoint'), game.find('btn_recive')]).toEqual(['35', null]);
  ui.close('PrefabUI_WuhuiTaskPanel');
  await game.wait(0.5);

  await openPart('nd_active2', 'PrefabUI_WuhuiDuiHuanShopPanel');
  // The shop's counter must agree with the item store, which still holds the 3000 coins from
  // `enter`.
  expect([held(COIN), text('PrefabUI_WuhuiDuiHuanShopPanel/nd_currencys')]).toEqual([3000, '3000']);
});

test('the task list stays where it is when another day is chosen', async () => {
  await enter();
  await enterBall();
  await openPart('nd_active3', 'PrefabUI_WuhuiTaskPanel');
  const list = director.scene?.find('PrefabUI_WuhuiTaskPanel')?.find('sc')?.get(ScrollView) as ScrollView;
  await game.drag('PrefabUI_WuhuiTaskPanel/sc', 0, 200);
  await game.wait(2);
  // Copies the number, because the list's offset may change with the tap.
  const { y } = list.offset;
  await game.tap('PrefabUI_WuhuiSwitchItem');
  // The first check proves that the drag has scrolled the list. Without it, a list that never
  // moved would pass too.
  expect([y > 100, list.offset.y]).toEqual([true, y]);
});

test('score chests show their contents until they are reached, and are then claimed', async () => {
  // An hour earlier than `SUNDAY_NIGHT`, so 22:58 on the seventh day: the tasks of all seven days
  // can be claimed, and there is time left to do it.
  await enter(10, SUNDAY_NIGHT - 3_600_000);
  // Gaining this many coins finishes the tasks that count coins.
  ItemManager.getInstance().reqAddItem(COIN, 100_000);
  await enterBall();
  await openPart('nd_active3', 'PrefabUI_WuhuiTaskPanel');
  // The score is still too low, so the tap opens a preview and claims nothing.
  await openPart('box1', 'PrefabTip_BoxRewards');
  ui.close('PrefabTip_BoxRewards');
  await game.wait(0.5);

  const tasks = ballPart(ESubActivityType.task) as SubActivityTaskInfo;
  // Days count from 1. The wait after each request leaves time for its reply before the next one
  // is sent.
  for (const day of [1, 2, 3, 4, 5, 6, 7]) {
    tasks.reqRewardTask(day);
    await game.wait(1);
  }
  // The expected item and amount come from the chest itself, so the test needs no change when the
  // rewards do. The defaults only satisfy the types.
  const [{ id = 0, num = 0 } = {}] = tasks.boxTaskList[0]?.rewards ?? [];
  expect(await game.gain(id, () => game.tap('box1'))).toBe(num);
  expect(game.find('box1/unlocked')).not.toBeNull();
});

test('a step of the pass is claimed from its row, and a pass without an end time stays open', async () => {
  await enter();
  // This score reaches the first step of the pass, whose row is claimed below.
  ItemManager.getInstance().reqAddItem(EItemID.MeiliScore, 100);
  await game.wait(1);
  const info = ballPart(ESubActivityType.zhan_ling) as SubActivityZhanlingInfo;
  // Rebuilds the record with an end time of 0, which stands for no end, and keeps its other
  // fields.
  info.resetProxy(proto.ActOfFund.create({ ...info.p, endTime: 0 }));
  // Opens the pass directly and not through the banner, so its panel is the only one open.
  ActivityUtil.enterSubMainPanel(info);
  await game.wait(2);
  expect([ui.openNames, game.find('nd_leftTime')]).toEqual([['PrefabUI_WuhuiZhanlingPanel'], null]);
  // A reward is a pair of item and count; the first pair of the first step is compared.
  const [item = 0, count] = info.taskList[0]?.c.reward[0] ?? [];
  expect(await game.gain(item, () => game.tap('item_node0/btn_take'))).toBe(count);
  expect(game.find('item_node0/nd_get')).not.toBeNull();
});

test('coins are exchanged for goods, and the shop closes when the ball ends', async () => {
  // Two minutes before the end, so one visit covers both buying and closing.
  await enter(10, SUNDAY_NIGHT);
  await enterBall();
  // On the last day the exchange tile does carry a badge, unlike on Wednesday in the first test.
  await game.until('nd_active2/red');
  await openPart('nd_active2', 'PrefabUI_WuhuiDuiHuanShopPanel');
  const list = game.find('PrefabUI_WuhuiDuiHuanShopPanel/sc_items');
  expect(list?.text).toContain('限购: 1/1');
  const rows = (director.scene as Node).getAll(PrefabUI_SubActivityDuiHuanItem);
  const { x, y } = (rows[5] as PrefabUI_SubActivityDuiHuanItem).node.toWorld();
  // The rows are alike, so the sixth is tapped by its position and not by a name.
  touches.tap(x, y);
  await game.until('PrefabTip_Buy');
  await game.wait(0.5);
  // Raises the quantity from one to two, so one confirmation buys two vouchers.
  await game.tap('PrefabTip_Buy/btn_add');
  expect(await game.gain(SUMMON, () => game.tap('btn_sure'))).toBe(2);
  // Two vouchers at 1200 coins each cost 2400, and 3000 - 2400 leaves 600.
  expect([held(COIN), text('PrefabUI_WuhuiDuiHuanShopPanel/nd_currencys')]).toEqual([600, '600']);

  // The start was 23:58, so two more minutes carry the clock past midnight. The notice then says
  // that the activity has ended.
  await game.wait(120);
  await game.until(() => text('ConfirmPrefab/lb_text') === '活动已结束!');
  await game.tap('btn_yes');
  await game.wait(1);
  // Confirming closes the shop alone. The main panel stays open, and its labels now read "ended".
  expect(ui.openNames).toEqual(['PrefabUI_WuhuiMainPanel']);
  expect([text('lb_wuhuiLeftTime'), text('lb_duihuanLeftTime')]).toEqual(['已结束', '已结束']);
});

/** Taps a balloon, then another one before the reply and during the animation. Only the first may burst. */
async function burst(cell: number, luck: number): Promise<void> {
  // Fixes the server's random number, which decides the prize: 0.2 brings 500 coins and 0 the
  // premium box.
  Object.assign(game.services.world, { random: () => luck });
  // The position is looked up beforehand, so the extra taps can follow without a pause.
  const { x, y } = game.find('nd_item4') ?? { x: 0, y: 0 };
  await game.tap(`nd_item${cell}`);
  touches.tap(x, y);
  await game.wait(0.3);
  touches.tap(x, y);
}

test('tickets burst balloons until the premium box leads to the next floor', async () => {
  await enter();
  await enterBall();
  await openPart('nd_active1001', 'PrefabUI_WuhuiChoujiangPanel');
  expect([text('nd_top/lb_level'), text('lb_voucher'), text('lb_progressNum')]).toEqual(['第1层', '12/1', '0']);
  // Three taps cost one ticket: the counter goes from 12 to 11 and the progress from 0 to 1.
  expect(await game.gain(COIN, () => burst(2, 0.2))).toBe(500);
  expect([text('lb_voucher'), text('lb_progressNum'), game.find('nd_item2/img_get')]).toEqual([
    '11/1',
    '1',
    expect.anything(),
  ]);

  const before = held(STONE);
  await burst(1, 0);
  await game.until('btn_next', 20);
  // The premium item has arrived, but the panel stays on the first floor until the button is
  // tapped.
  expect([held(STONE) - before, text('nd_top/lb_level')]).toEqual([1, '第1层']);
  await game.tap('btn_next');
  await game.until(() => text('nd_top/lb_level') === '第2层');
  await game.tap('PrefabUI_WuhuiChoujiangPanel/btn_back'); // ignored during the transition
  await game.wait(2);
  expect(game.find('PrefabUI_WuhuiChoujiangPanel')).toBeTruthy();
  // Balloon 2 was burst on the first floor; on the second it is whole again.
  expect(game.find('nd_item2/img_get')).toBeNull();
  await game.tap('PrefabUI_WuhuiChoujiangPanel/btn_back');
  await game.wait(1);
  expect(game.find('PrefabUI_WuhuiChoujiangPanel')).toBeNull();
});

test('the draw panel pays the floor and ticket milestones, and leads to the gift packs', async () => {
  game = await openGame({ now: WEDNESDAY });
  const anna = await seasonedPlayer(game.services, { chapters: 10, items: { [TICKET]: 25 } });
  // With 0 each draw finds the premium box, so one draw clears one floor.
  Object.assign(game.services.world, { random: () => 0 });
  // The map's key is the id of the whole activity, while the draw has an entity id of its own. The
  // request needs both.
  const [[id, ball] = []] = Object.entries(anna.state.activityMap?.map ?? {});
  const entityId = ball?.group?.danceDraw?.entityId;
  const request = proto.ReqActDraw.create({ entityId, mainEntityId: Number(id), index: 1 });
  // These draws go straight to the server before the client enters, which spares fifteen opening
  // animations. The panel therefore opens on floor 16.
  for (let floor = 1; floor <= 15; floor++) await anna.post('activity/danceDraw', request);
  await game.enter();
  await enterBall();
  await openPart('nd_active1001', 'PrefabUI_WuhuiChoujiangPanel');
  // The label says that 15 of 15 floors are passed and the chest can be claimed. The fifteen draws
  // used 20 tickets, so a draw doesn't always cost one.
  expect([text('lb_bigBoxDesc'), text('lb_progressNum'), text('lb_voucher')]).toEqual([
    '通过15/15层，可领取',
    '20',
    '10/2',
  ]);
  expect(await game.gain(SHARDS, () => game.tap('btn_boxBig'))).toBe(25);
  // After the claim the same chest aims at floor 20, and its badge is gone.
  expect([text('lb_bigBoxDesc'), game.find('red_boxBig')]).toEqual(['通过15/20层，可领取', null]);
  await game.tap('btn_boxBig');
  await game.until('PrefabTip_BoxRewards'); // not reached yet, so only previewed
  ui.close('PrefabTip_BoxRewards');
  await game.wait(0.5);

  // The second chest needs 20 more tickets than the first, and half of those are used.
  expect(game.find('img_boxPb')?.width).toBe(1.5 * 124);
  await game.tap('nd_item1'); // the premium box: the chest is claimed while it opens
  await game.wait(0.1);
  expect(await game.gain(SHARDS, () => game.tap('nd_boxContent/locked'))).toBe(5);
  expect([game.find('nd_boxContent/red'), game.find('nd_boxContent/unlocked')]).toEqual([null, expect.anything()]);
  await game.until('btn_next', 20);
  expect(game.find('PrefabUI_WuhuiBigAwardPanel/content_reward')?.text).toBe('x700 x1 x20 x5 x2000 x3 x10 x400');
  await game.tap('btn_next');
  // Fifteen floors were cleared on the server and the sixteenth here, so the next one is 17.
  await game.until(() => text('nd_top/lb_level') === '第17层');
  await game.wait(2);

  await openPart('nd_libao', 'PrefabUI_WuhuiLiBaoShopPanel');
  // The first pack gives its ticket at once; afterwards its button offers a video instead.
  expect(await game.gain(TICKET, () => game.tap('PrefabUI_WuhuiLiBaoItem'))).toBe(1);
  expect(game.find('PrefabUI_WuhuiLiBaoItem/btn_videoAd')).toBeTruthy();
});

test('the ball is hidden before its chapter is reached', async () => {
  await enter(8);
  expect(game.find(PROGRAMME)).toBeTruthy();
  // Gives the banner time to turn, so that a missing page isn't mistaken for one whose turn hasn't
  // come.
  await game.wait(6);
  expect(game.find(BANNER)).toBeNull();
});

test('the home banner turns for hours, and after swipes, a battle and a night in which the phone slept', async () => {
  await enter();
  // Waiting for one page, the other and the first again proves that the banner still moves, since
  // a stuck one would show only a single page.
  const turns = async () => {
    for (const page of [BANNER, PROGRAMME, BANNER]) await game.until(page, 11);
  };
  // Longer frames make the two hours affordable: 28,800 frames instead of 432,000 at 60 per
  // second.
  game.frameSeconds = 0.25;
  await game.wait(2 * 3600);
  await turns();
  // Swipes need the fine frames back.
  game.frameSeconds = 1 / 60;
  for (let i = 0; i < 410; i++) await game.drag('nd_bigActivitys/sc', -150, 0, 0.05);
  await turns();
  await game.tap('btn_goFight');
  // Pauses, gives up, confirms and returns home, so the banner is shown again after a battle.
  await game.tapEach('btn_pause', 'btn_giveUpNormal', 'btn_yes', 'btn_backHome');
  await turns();
  // Lets eight hours pass as a sleeping phone would, unlike the wait above, which plays its
  // frames.
  game.sleep(8 * 3600);
  await turns();
});

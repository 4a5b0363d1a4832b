/*
 * Plays the lucky wheel and the ball event through their panels and compares labels, item counts,
 * badges and open panels with what the server granted. Each test opens its own game at a chosen
 * time through enter or openGame, since the clock decides whether an event is about to start,
 * running or over. Helpers then lead through the panels, and takePrizes clears the reward panel
 * that would cover the next button. The game is closed after each test, so no items or progress
 * carry over.
 */
import { afterEach, expect, test } from 'vitest';
import { director, Node, Toggle } from '#engine';
import { ActivityManager } from '#features/activity/ActivityManager';
import { LuckyZhuanPanManager } from '#features/activity/LuckyZhuanPanManager';
import { PrefabUI_LuckyZhuanPanRewardItem } from '#features/activity/PrefabUI_LuckyZhuanPanRewardItem';
import { game as proto } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { addressOf } from '#ui/panels/prefabName';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { LuckyCoin: KEY, MeiliScore: CHARM, DIAMOND, GOLD } = EItemID;
const WHEEL = 'PrefabUI_LuckyZhuanPanPanel';
const PREVIEW = 'PrefabUI_WuhuiPreviewPanel';
/** Guide values that suppress every home pop-up except the ball's preview. */
const GUIDES_DONE = JSON.stringify({
  ...{ guideBeast: 100, guideEquipment: 100, guideExplore: 100 },
  rankCompOverShow: ['forete_1_1', 'forete_1_2'],
});
const PRIZES = 'PrefabTip_ShowReward';
/** The slot of the gold prize, which the fixed random value always hits. */
const GOLD_SLOT = 7;

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * Removes rich-text tags and outer spaces, so a label like <b>10</b> reads as 10. A missing node
 * gives undefined, which fails a comparison instead of throwing.
 */
const text = (name: string) =>
  game
    .find(name)
    ?.text.replace(/<[^>]*>/g, '')
    .trim();
const held = (id: number): number => ItemManager.getInstance().getNum(id);
const slots = () => (director.scene as Node).getAll(PrefabUI_LuckyZhuanPanRewardItem);
/**
 * Returns the indexes of the highlighted slots; the list is empty as long as the wheel has not
 * stopped on a prize.
 */
const lit = () => slots().flatMap(({ node }, i) => (node.find('img_select')?.active ? [i] : []));

/** The event itself gives the first key. */
async function enter(items: Record<number, number>, now = new Date(2026, 0, 14, 9).getTime()): Promise<void> {
  game = await openGame({ now });
  // The player gets his chapters and items on the server before the client enters, so they are
  // there when the home screen loads.
  await seasonedPlayer(game.services, { chapters: 10, items });
  await game.enter();
  await game.wait(2);
}

async function open(panel: string, data?: unknown): Promise<void> {
  ui.open({ panel: addressOf(panel), data });
  await game.until(panel);
  await game.wait(0.5);
}

/** Taps each node in turn, and waits for the panel that it opens. */
async function follow(...steps: [name: string, panel: string][]): Promise<void> {
  // The pauses before and after a tap let a panel settle, since the next name may lie on the panel
  // that has just opened.
  for (const [name, panel] of steps) {
    await game.until(name);
    await game.wait(0.5);
    await game.tap(name);
    await game.until(panel);
    await game.wait(0.5);
  }
}

async function takePrizes(): Promise<void> {
  await game.until(PRIZES);
  // The prizes are given two seconds on screen before the back button is tapped.
  await game.wait(2);
  await game.tap(`${PRIZES}/btn_back`);
  await game.wait(0.5);
}

test('the wheel spins for keys, shows its prizes after stopping, and can spin again', async () => {
  // With the key from the event the player has 12, enough for two draws of 5 with 2 left over.
  await enter({ [KEY]: 11 });
  // Fixes the server's random value, so that each draw lands on the gold slot.
  Object.assign(game.services.world, { random: () => 0.8 });
  await follow(['nd_homeRightFunc/ActivityEntrance', WHEEL]);
  expect([text('rt_count'), text('lb_bigRewardName')]).toEqual(['再抽80次', '自选传说时装']);
  for (const turn of [1, 2]) {
    await game.tap('btn_draw2');
    await game.wait(2);
    // Until the prizes are shown the panel cannot be closed and no other draw can start.
    expect([game.find('btn_close'), game.find('btn_draw1'), lit()]).toEqual([null, null, []]);
    // The counter must not give the result away during the spin: it still shows 80 in the first
    // turn and 75 in the second, and reaches 70 after the last prizes.
    expect(text('rt_count')).toBe(`再抽${85 - 5 * turn}次`);
    await game.until(() => lit().length > 0);
    expect(lit()).toEqual([GOLD_SLOT]);
    const { node } = slots()[GOLD_SLOT] as PrefabUI_LuckyZhuanPanRewardItem;
    // Compares the world x of the slot's origin with that of a point 100 above it. They match only
    // if the slot is not tilted; rounding absorbs tiny differences.
    const [x, y] = [node.toWorld(0, 100), node.toWorld(0, 0)].map((point) => Math.round(point.x));
    expect(x, 'upright below the pointer').toBe(y);
    await game.until(PRIZES);
    await game.wait(1.5);
    // A draw of 5 shows five prizes, even though they are the same gold prize.
    expect((director.scene as Node).find(PRIZES)?.find('content2')?.children).toHaveLength(5);
    await takePrizes();
  }
  expect([text('rt_count'), text('lb_totalCount'), held(KEY)]).toEqual(['再抽70次', '10', 2]);

  // Ten draws have unlocked this progress reward, which raises the keys from 2 to 3.
  await game.tap('PrefabUI_LuckyZhuanPanRewardItem2/btn_item');
  await takePrizes();
  expect([held(KEY), game.find('nd_gotReward')]).toEqual([3, expect.anything()]);

  await game.tap('tog_skipAnima');
  // Read just before the single draw, so the gold won by the earlier draws does not count.
  const gold = held(GOLD);
  await game.tap('btn_draw1');
  await takePrizes();
  // Without the animation the close button is back as soon as the prizes are taken, and one gold
  // prize is worth 200.
  expect([held(GOLD) - gold, game.find('btn_close')]).toEqual([200, expect.anything()]);
  await game.tap('btn_close');
  await game.wait(0.5);
  await open(WHEEL);
  // The choice to skip the animation lasts only as long as the panel, so a reopened wheel starts
  // unchecked.
  expect((director.scene as Node).find('tog_skipAnima')?.get(Toggle)?.checked).toBe(false);
});

test('two clicks before the reply spend one key', async () => {
  await enter({ [KEY]: 1 });
  await open(WHEEL);
  const button = (director.scene as Node).find('btn_draw1') as Node;
  // Both events are emitted in direct succession, so the second arrives before any reply to the
  // first.
  button.emit('click');
  button.emit('click');
  await takePrizes();
  // The player started with 2 keys, one of them from the event, so 1 left means that a single draw
  // was paid.
  expect(held(KEY)).toBe(1);
});

test('a draw without enough keys opens the shop that sells them', async () => {
  // The -1 cancels the key that the event gives, which leaves the player with none.
  await enter({ [DIAMOND]: 500, [KEY]: -1 });
  await open(WHEEL);
  await game.tap('btn_draw1');
  await game.until('PrefabUI_LuckyZhuanPanLiBaoShopPanel');
  await game.wait(0.5);
  const first = 'PrefabUI_LuckyZhuanPanLiBaoItem';
  expect([text(`${first}/lb_limit`), text(`${first}/lb_price`)]).toEqual(['限购: 2/2', '免费']);
  await game.tap(first);
  await takePrizes();
  // The first pack is free once; its second purchase asks for an ad, as the button now shows.
  expect([text(`${first}/lb_limit`), Boolean(game.find(`${first}/btn_videoAd`))]).toEqual(['限购: 1/2', true]);
  await game.tap(first);
  await takePrizes();
  expect(text(`${first}/lb_name`)).toBe('绿钻幸运礼包Ⅰ'); // sold-out packs come last
  await game.tap(first);
  await game.until('PrefabTip_Buy');
  await game.wait(0.5);
  // Taken after the two packs that cost no diamonds, so the difference is the price of this pack
  // alone.
  const diamonds = held(DIAMOND);
  await game.tap('btn_sure');
  await takePrizes();
  // The 3 keys come from the three packs together, since the player began with 0.
  expect([held(KEY), diamonds - held(DIAMOND)]).toEqual([3, 60]);
});

test('the wheel panel closes when the run ends', async () => {
  // The game starts two minutes before the event ends, and loading uses up a little of that, so
  // the label shows one full minute.
  await enter({ [KEY]: 1 }, new Date(2026, 0, 18, 23, 58).getTime());
  await open(WHEEL);
  expect(text(`${WHEEL}/lb_time`)).toMatch(/^剩余时间: 01分/);
  // Carries the clock past the end while the panel is open.
  await game.wait(120);
  await game.until(() => text('ConfirmPrefab/lb_text') === '幸运转盘活动已结束');
  expect(text(`${WHEEL}/lb_time`)).toBe('活动已结束');
  await game.tap('btn_yes');
  await game.wait(1);
  // Confirming the notice closes the wheel along with it, so no panel stays behind.
  expect(ui.openNames).toEqual([]);
});

test('a reward that was not claimed before the run ended leaves no badge in the next run', async () => {
  await enter({ [KEY]: 10 }, new Date(2026, 0, 18, 23, 58).getTime());
  const badge = 'nd_homeRightFunc/ActivityEntrance/red';
  const wheel = LuckyZhuanPanManager.getInstance();
  // Requested without waiting for the panel: two draws of 5 reach the 10 needed for a progress
  // reward, and 11 keys are enough for them.
  for (const count of [5, 5]) wheel.reqLuckyZhuanPanDraw(count);
  await game.until(() => wheel.progressRwdSubActivityData?.isRed());
  const progressBadge = new Node('badge');
  // Binds the badge of the progress reward to a node of the test, so it can be observed without
  // opening the wheel.
  const binding = visibleRedPoint('subActivity_10002_6', progressBadge);
  await game.until(badge);
  expect(progressBadge.active).toBe(true);
  await game.wait(180);
  // The reward was never claimed, so the badge can only go out because the new run resets the
  // progress to 0.
  expect([wheel.progressRwdSubActivityData?.curProgressVal, progressBadge.active]).toEqual([0, false]);
  binding.dispose();
});

test('charm ranks the players of the ball and unlocks the steps of its pass', async () => {
  await enter({ [CHARM]: 1200 });
  await follow(
    ['nd_bigActivitys/ActivityEntrance', 'PrefabUI_WuhuiMainPanel'],
    ['nd_active4', 'PrefabUI_WuhuiRankPanel'],
  );
  // The ranking is filled in after the panel opens, so the test waits until the label has a value.
  await game.until(() => text('nd_self_rank/lb_selfRank_rank') !== '');
  const place = Number(text('nd_self_rank/lb_selfRank_rank'));
  expect(place).toBeGreaterThan(3);
  expect(text('nd_self_rank/lb_selfScore_rank')).toBe('1200');
  await game.tap('nd_tabs/tab_2');
  await game.wait(0.5);
  // The reward tab has its own label, which must name the same place as the ranking tab.
  expect(text('lb_selfRank_reward')).toBe(`${place}`);
  ui.close('PrefabUI_WuhuiRankPanel');
  await game.wait(0.5);

  await follow(['nd_active1001', 'PrefabUI_WuhuiChoujiangPanel'], ['nd_shouce', 'PrefabUI_WuhuiZhanlingPanel']);
  await game.tap('btn_buy');
  await game.until('PrefabTip_BuyZhanling');
  await game.wait(0.5);
  const diamonds = held(DIAMOND);
  await game.tap('btnOK');
  await takePrizes();
  await game.wait(0.5);
  // The claimed prizes contain diamonds, so the amount rises, and the purchase itself cannot have
  // used up more than it brought in.
  expect(held(DIAMOND)).toBeGreaterThan(diamonds);
  // The pass stays open on top after the purchase, without its buy button.
  expect([ui.openNames.at(-1), game.find('btn_buy')]).toEqual(['PrefabUI_WuhuiZhanlingPanel', null]);
});

test('the preview of the ball pops up once, also on the morning before the start', async () => {
  game = await openGame({ now: new Date(2026, 0, 12, 7, 58).getTime() });
  const anna = await seasonedPlayer(game.services, { chapters: 10 });
  // Stored on the server before the client enters, because the home screen decides on its pop-ups
  // from these guide values.
  await anna.post('guide', proto.GuideRecord.create({ clientStep: 100000, clientJson: GUIDES_DONE }));
  await game.enter();
  await game.until(PREVIEW);
  await game.wait(1);
  // The six characters cover hours and minutes and leave out the running seconds. Before the start
  // there is a countdown but no button to go to the ball.
  expect([text(`${PREVIEW}/lb_time`)?.slice(0, 6), game.find('btn_go')]).toEqual(['00:01:', null]);
  // Two minutes carry the clock past the start, after which the open preview offers the button.
  await game.wait(120);
  await game.tap('btn_go');
  await game.until('PrefabUI_WuhuiMainPanel');
  await game.wait(0.5);
  // Going to the ball also closes the preview.
  expect(ui.openNames).toEqual(['PrefabUI_WuhuiMainPanel']);

  ui.closeAllUI();
  // Asks for the preview again in the same session; it has been shown already, so nothing may
  // open.
  ActivityManager.getInstance().checkShowActivityPreview();
  await game.wait(1);
  expect(ui.openNames).toEqual([]);
});

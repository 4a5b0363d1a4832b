/*
 * Plays the hero screens: tutorial, tavern, hero upgrades, team and training camp. Each test
 * prepares an account on the services, logs in through `play` or `visitTavern`, and then mixes
 * taps with direct calls to the managers. Prices and gains are checked by reading the purse before
 * and after, while the screen is checked by node names. Recruiting runs through requests and
 * animations, so the tests wait for buttons to go and come back before they read a result.
 */
import { afterEach, expect, test } from 'vitest';
import { HeroManager } from '#battle/heroes/HeroManager';
import { EGuideStep } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { director, type Node } from '#engine';
import { HeroSummonData } from '#features/heroes/HeroSummonData';
import { PrefabUI_HeroUpgradeItem } from '#features/heroes/PrefabUI_HeroUpgradeItem';
import { TrainManager } from '#features/heroes/TrainManager';
import { game as proto } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { offerSeconds, POOL, RECRUITS_TO_MULTIPLY } from '#shell/rules/tavern';
import { ui } from '#ui/panels/ui';
import { type Past, seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * The account must be complete before the login, from which the client takes its state.
 */
async function play(past: Past): Promise<void> {
  game = await openGame();
  await seasonedPlayer(game.services, past);
  await game.enter();
  await game.wait(1);
}

const roster = () => HeroManager.getInstance();
/**
 * Pairs of id and level for the heroes the player has; level 0 means not unlocked and is left out.
 */
const levels = () => roster().data_all.infos.flatMap(({ id, lv }) => (lv > 0 ? [[id, lv]] : []));
const held = (item: number) => ItemManager.getInstance().getNum(item);

/** Taps only what the tutorial points at, and leaves each screen when the tutorial is done with it. */
async function follow(until: EGuideStep): Promise<void> {
  // After 60 turns it gives up without an error, and the caller's check of the result then fails.
  for (let turn = 0; turn < 60 && GuideManager.getInstance().guideStep < until; turn++) {
    // Conversation first, then the forced tap, and only then the ways out of a screen, so that
    // nothing is left while the tutorial still points at something. If no panel is open,
    // `slice(-1)` is empty and nothing is closed.
    if (game.find('PrefabsGame_GuidePlot/guide_bg')) await game.tap('PrefabsGame_GuidePlot/rect');
    else if (game.find('nd_touch')) await game.tap('nd_touch');
    else if (game.find('clickToClose')) ui.openNames.slice(-1).forEach((top) => void ui.close(top));
    else if (game.find('btn_back')) await game.tap('btn_back');
    await game.wait(1.2);
  }
}

test('the tutorial leads from the tavern to a hero of level 5', async () => {
  await play({ chapters: 1, guideStep: EGuideStep.GuideHeroSummon });
  await follow(EGuideStep.GuideUnlockTrain);
  // Hero 2 has gone from level 1 to 5 while hero 1 was left alone.
  expect(levels()).toEqual([
    [1, 1],
    [2, 5],
  ]);
  expect(roster().data_all.teams[1]?.hero?.id).toBe(2);
});

test('the tutorial leads through the training camp to a full team', async () => {
  await play({ chapters: 2, guideStep: EGuideStep.GuideTrainUpgrade, items: { 103002: 1 } });
  await follow(EGuideStep.GuideUnlockFuben);
  expect(TrainManager.getInstance().infos.filter((info) => info.isActiveSpecial())).toHaveLength(1);
  expect(roster().getTeamHeros()).toHaveLength(3);
});

test('a player who cannot pay for the first talent is not sent to it forever', async () => {
  await play({ chapters: 2, guideStep: EGuideStep.GuideTrainUpgrade, items: { [EItemID.SYNKARYON]: -1 } });
  await follow(EGuideStep.GuideHeroTeam);
  // The exact step shows that the loop ended by progress and not by its limit of turns.
  expect(GuideManager.getInstance().guideStep).toBe(EGuideStep.GuideHeroTeam);
});

test('three recruits finish an offer; new heroes present themselves', async () => {
  await play({ chapters: 3, items: { [EItemID.GOLD]: 5000, [EItemID.DIAMOND]: 1000 } });
  const tavern = HeroSummonData.getInstance();
  const before = [held(EItemID.GOLD), held(EItemID.DIAMOND)];
  // The offer is requested first and the panel opened from the callback, so it has something to
  // show.
  tavern.reqGacha(() => ui.open('HeroSummonPanel'));
  await game.wait(1);
  await game.tap('HeroSummonPanel/btn_back'); // the panel refuses to close during its opening animation
  await game.wait(1);
  // A copy, because the third recruit finishes this offer and the ids are needed afterwards.
  const offered = [...tavern.getData().heroPoolIdList];
  // The price rises within an offer: 100 in gold, then 73 and 219 in diamonds.
  for (const price of ['x100', 'x73', 'x219']) {
    await game.until('btn_summon');
    await game.wait(0.6);
    expect(game.find('lb_cost')?.text).toBe(price);
    await game.tap('btn_summon');
    // Waits for the button to vanish first. Without this, the next line could be met at once by
    // the button that was just tapped.
    await game.until(() => game.find('btn_summon') === null);
    // Two outcomes are possible: a new hero is presented, or the button simply returns.
    await game.until(() => ui.openNames.includes('HeroSummonShow') || game.find('btn_summon'));
    await game.wait(1.6);
    ui.close('HeroSummonShow');
  }
  await game.until('btn_summon');
  // 100 gold, and 73 + 219 = 292 diamonds.
  expect([held(EItemID.GOLD), held(EItemID.DIAMOND)]).toEqual([(before[0] ?? 0) - 100, (before[1] ?? 0) - 73 - 219]);
  expect(offered.every((id) => roster().getInfoById(id)?.getIsActive())).toBe(true);
  // 1 again: the count starts over with a new offer.
  expect(tavern.getTimes()).toBe(1);
  await game.wait(1.4);
  await game.tap('HeroSummonPanel/btn_back');
  await game.wait(0.5);
  expect(ui.openNames.filter((name) => name !== 'PrefabUI_ChatNotice')).toEqual([]); // a rare hero is announced to all
});

test('the buttons change levels, stars and the team', async () => {
  const shards = { 103001: 2000, 103003: 40 };
  const purse = { [EItemID.HeroUpCoin]: 200_000, [EItemID.HeroStarCoin]: 200 };
  await play({ chapters: 3, items: { ...shards, ...purse } });
  await game.tap('btn_Hero');
  await game.wait(0.6);
  await game.tap('PrefabUI_HeroItem');
  await game.wait(0.6);
  const dog = roster().getInfoById(1);
  // 34 taps, from level 1 to 35.
  for (let level = 1; level < 35; level++) {
    await game.tap('btn_lv');
    await game.wait(1.4);
    // Tips about bullets open at some levels and would cover the button for the next tap.
    for (const tip of ui.openNames.filter((name) => name.includes('Bullet'))) ui.close(tip);
    await game.wait(0.3);
  }
  // Level 35 is a barrier: the screen now asks for stars instead of another level.
  expect([dog?.lv, game.find('nd_needStar')?.text]).toEqual([35, '需要满足星级: x3']);
  await game.tap('btn_goUpStar');
  await game.tap('btn_starUp'); // too soon after the tab switch
  await game.wait(0.6);
  // The early tap must have had no effect; the same tap after the wait raises the star.
  expect(dog?.star).toBe(0);
  await game.tap('btn_starUp');
  await game.wait(1.5);
  expect([dog?.star, game.find('nd_suipian')?.text]).toEqual([1, expect.stringContaining('/90')]);

  await game.tap('PrefabUI_HeroUpgrade/btn_back');
  await game.tap('btn_team');
  await game.wait(0.6);
  expect(game.find('lb_teamNum')?.text).toBe('2/2');
  await game.tap('PrefabUI_HeroTeamItem'); // removes the hero
  await game.wait(0.6);
  expect([game.find('lb_teamNum')?.text, roster().getTeamHeros().length]).toEqual(['1/2', 1]);
  await game.tap('btn_auto');
  await game.wait(0.6);
  expect(game.find('lb_teamNum')?.text).toBe('2/2');
  // The team's attack can be fractional and is shown rounded up.
  expect(Number(game.find('PrefabUI_HeroTeam/lb_attack')?.text)).toBe(Math.ceil(roster().getTeamAttack()));
});

test('the unlock animation plays only for the hero that reached the milestone', async () => {
  await play({ chapters: 3, items: { 103001: 200, 103003: 1, [EItemID.HeroUpCoin]: 90_000 } });
  await game.tap('btn_Hero');
  await game.wait(0.6);
  await game.tap('PrefabUI_HeroItem');
  await game.wait(0.6);
  // Eight requests, one after the other, take the hero from 1 to 9 without playing the animations
  // of the screen. The callback resolves the promise, so no level-up overtakes the one before.
  for (let level = 1; level < 9; level++) await new Promise<void>((done) => roster().getInfoById(1)?.reqLvUp(done));
  // The lock state of the first three upgrade rows, whichever hero is on screen.
  const locks = () =>
    (director.scene as Node)
      .getAll(PrefabUI_HeroUpgradeItem)
      .slice(0, 3)
      .map(({ node }) => node.find('nd_locked')?.active);
  // From 9 to 10, the level at which the second row opens.
  await game.tap('btn_lv');
  await game.wait(0.2);
  // Switches to the next hero 0.2 seconds after the tap, so whatever the level-up still plays
  // meets another hero's rows.
  await game.tap('btn_right');
  await game.wait(2);
  // The other hero has not reached the level, so its rows must stay locked.
  expect(locks()).toEqual([true, true, true]);
  await game.tap('btn_left');
  // Read without a wait: back on the first hero, the rows are already in their final state.
  expect(locks()).toEqual([false, false, true]);
});

test('a tavern that was closed during the roulette reopens complete; giving up and a paid refresh work', async () => {
  await play({ chapters: 3, items: { [EItemID.GOLD]: 5000, [EItemID.DIAMOND]: 1000 } });
  const tavern = HeroSummonData.getInstance();
  tavern.isShowRefreshTipToday = false;
  tavern.reqGacha(() => ui.open('HeroSummonPanel'));
  await game.wait(2.5);
  await game.tap('btn_summon');
  // The roulette is running from here on, and the panel is closed in the middle of it.
  await game.until('nd_duck');
  ui.closeAllUI();
  await game.wait(1);
  // Opened without a new request, on the offer that is already there.
  ui.open('HeroSummonPanel');
  await game.wait(2.5);
  for (const part of ['nd_top', 'nd_bottom', 'btn_summon']) expect(game.find(`HeroSummonPanel/${part}`)).toBeTruthy();
  expect(game.find('nd_duck')).toBeNull();
  await game.tap('btn_giveup');
  await game.until(() => tavern.getTimes() === 1);
  await game.wait(2);
  // Read after giving up, so that the drop below belongs to the refresh.
  const diamonds = held(EItemID.DIAMOND);
  await game.tap('HeroSummonPanel/btn_refresh');
  await game.until('btn_zs');
  await game.wait(0.5);
  await game.tap('btn_zs');
  await game.until(() => held(EItemID.DIAMOND) < diamonds);
});

/** Enters the tavern from the camp as a player who has already recruited, and has a fresh offer. */
async function visitTavern(recruits: number): Promise<HeroSummonData> {
  game = await openGame();
  const items = { [EItemID.GOLD]: 5000, [EItemID.DIAMOND]: 1000 };
  const player = await seasonedPlayer(game.services, { chapters: 3, items });
  // Giving up after the first recruit ends the offer, so the counted recruits fall on separate
  // offers and the last one leaves a fresh offer.
  for (let i = 0; i < recruits; i++) {
    await player.post('hero/recruit', proto.ReqRecruit.create({ poolId: POOL, time: 1 }));
    await player.post('hero/abandon', proto.ReqGacha.create({ poolId: POOL }));
  }
  await game.enter();
  await game.tap('jiuguan');
  await game.wait(2.5);
  return HeroSummonData.getInstance();
}

test('the tavern is refreshed for free by three advertisements a day, and once the offer has expired', async () => {
  const tavern = await visitTavern(1);
  const diamonds = held(EItemID.DIAMOND);
  const renews = async (...buttons: string[]): Promise<void> => {
    // Keeps the old value; the offer counts as renewed once the tavern reports another one.
    const { refreshAt } = tavern.getData();
    for (const button of buttons) {
      await game.tap(button);
      await game.wait(0.6);
    }
    await game.until(() => tavern.getData().refreshAt !== refreshAt, 40);
    await game.wait(1.5);
    expect(game.find('HeroSummonRefreshTip')).toBeNull();
  };
  for (let ad = 0; ad < 3; ad++) await renews('HeroSummonPanel/btn_refresh', 'btn_ads');
  // Lets the whole lifetime of an offer pass on the clock without computing the frames in between.
  game.sleep(offerSeconds());
  // A single button is enough here: an expired offer is renewed without asking.
  await renews('HeroSummonPanel/btn_refresh');
  await game.tap('HeroSummonPanel/btn_refresh');
  await game.until('btn_zs');
  // After three advertisements only the paid way is offered, and the refreshes so far have cost no
  // diamonds.
  expect([game.find('btn_ads'), held(EItemID.DIAMOND)]).toEqual([null, diamonds]);
});

test('the multiplier applies to the price and the shards of every recruit of the offer', async () => {
  // As many recruits as the rules demand before the multiplier becomes available.
  const tavern = await visitTavern(RECRUITS_TO_MULTIPLY);
  const { heroPoolIdList, sitePiece } = tavern.getData();
  // the shard that unlocks a hero counts too
  const shards = () =>
    heroPoolIdList.map((id) => roster().getInfoById(id)).map((hero) => (hero?.partNum ?? 0) + (hero?.lv ?? 0));
  // Expected at triple rate. For a locked hero with 2 pieces on offer that is 0 + 6; after the
  // recruit one shard has become level 1 and 5 remain, again 6.
  const expected = shards().map((count, site) => count + 3 * (sitePiece[site] ?? 0));
  await game.tap('btn_mul3');
  // Three times the usual prices of 100, 73 and 219.
  for (const [item, price] of [
    [EItemID.GOLD, 300],
    [EItemID.DIAMOND, 219],
    [EItemID.DIAMOND, 657],
  ] as const) {
    const before = held(item);
    expect(game.find('lb_cost')?.text).toBe(`x${price}`);
    await game.tap('btn_summon');
    await game.until(() => game.find('btn_summon') === null);
    await game.until(() => game.find('HeroSummonShow') ?? game.find('btn_summon'));
    await game.wait(2);
    if (game.find('HeroSummonShow')) await game.tap('HeroSummonShow/Panel');
    await game.wait(2);
    // The multiplier can be chosen only before the first recruit of an offer: its button is gone
    // after the first and second, and back with the new offer after the third.
    expect([before - held(item), game.find('btn_mul3') !== null]).toEqual([price, tavern.getTimes() === 1]);
  }
  // The new offer starts at the plain price, so the multiplier has not been carried over.
  expect([shards(), game.find('lb_cost')?.text]).toEqual([expected, 'x100']);
});

test('a normal talent is bought from its bubble', async () => {
  await play({ chapters: 3, items: { [EItemID.GOLD]: 5000 } });
  const train = TrainManager.getInstance();
  const next = train.infos.find((info) => info.isCanActiveNormal());
  // Should no talent be available, the cost is 0 and the check at the end fails on the missing
  // `next`.
  const cost = next?.normalConfig.cost ?? 0;
  // Adds the price of the talent, so that it can be paid whatever the account held before.
  ItemManager.getInstance().reqAddItem(train.nornalCostId, cost);
  await ui.open('PrefabUI_TrainingCampMainPanel');
  await game.wait(1.5);
  const before = held(train.nornalCostId);
  await game.tap('normal_upgrade');
  await game.wait(0.5);
  await game.tap('btn_InfoUpgrade');
  await game.wait(1.5);
  expect([next?.isActiveNormal(), before - held(train.nornalCostId)]).toEqual([true, cost]);
});

test('a special talent that scrolls out of view leaves a tip that leads back to it', async () => {
  await play({ chapters: 3 });
  ItemManager.getInstance().reqAddItem(TrainManager.getInstance().specialCostId, 100);
  await ui.open('PrefabUI_TrainingCampMainPanel');
  await game.wait(1.5);
  // Names of the tips on screen; there are two, and the test expects the first after scrolling
  // this way.
  const tips = () => ['tips_upgrade', 'tips_upgrade2'].filter((tip) => game.find(tip));
  expect(tips()).toEqual([]);
  // Several drags, to move the list far enough for the affordable talent to leave the view.
  for (let i = 0; i < 3; i++) await game.drag('PrefabUI_TrainPanel/list', 0, -600);
  await game.wait(3);
  expect(tips()).toEqual(['tips_upgrade']);
  await game.tap('tips_upgrade');
  await game.wait(1);
  // The tip has scrolled the list back: the talent's bubble is in view again and the tip itself is
  // gone.
  expect([tips(), game.find('special_upgrade') !== null]).toEqual([[], true]);
});

/*
 * Plays whole runs as a player would, from the camp to the result, and checks rewards, revives,
 * resumed runs and the panels in between. `playRun` acts until a condition holds, and most
 * conditions read the `battle` snapshot or look for a button. Some tests step in where play alone
 * would not lead: they hurt the hero, add a buff, lose replies or replace a method. `game` is
 * shared, opened by each test and closed after it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { AutoManager } from '#battle/core/AutoManager';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { ShowTextManager } from '#battle/core/ShowTextManager';
import type { BonusInfo } from '#battle/heroes/BonusInfo';
import { BonusManager } from '#battle/heroes/BonusManager';
import { EHero_Buff } from '#battle/heroes/HeroConsts';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { Camera, http, type Node, program } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { wholeCount } from '#shell/rules/loot';
import { SaveManager } from '#shell/save/SaveManager';
import { BonusJson } from '#shell/tables/BonusJson';
import { ui } from '#ui/panels/ui';
import { typicalPlayer } from '../assets/gameResource/tableJsons/_economy.ts';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { becomePlayer } from '../tools/chapters/becomePlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

let game: PlayedGame;

afterEach(() => game.close());

/**
 * The part of the page's state that the tests read. `maxStage` is the chapter that is open to the
 * player, so it is 3 for someone who has won 2 chapters, and `hp` is 0 without a living hero.
 */
interface Battle {
  mode: string;
  stage: number;
  maxStage: number;
  floor: number;
  isWaiting: boolean;
  hp: number;
}

const battle = (): Battle => game.state().battle as Battle;
const mainHero = () => HeroManager.getInstance().mainHero;
/**
 * A run has ended when either button exists: one leads on to the next chapter, the other back to
 * the camp.
 */
const hasResult = () => game.find('btn_nextState') ?? game.find('btn_backHome');
const owned = (item: EItemID): number => ItemManager.getInstance().getNum(item);

/** Plays until the aim phase on that floor. */
const reachFloor = (floor: number) => playRun(game, () => battle().floor >= floor && battle().isWaiting);

test('a new player wins the first chapter, is led through the camp and fights on', async () => {
  game = await openGame();
  await game.enter();
  await playRun(game, hasResult);
  // Winning chapter 1 opens chapter 2 and pays both kinds of coins.
  expect([battle().maxStage, owned(EItemID.HeroUpCoin) > 0, owned(EItemID.BLUECOIN) > 0]).toEqual([2, true, true]);
  await game.wait(2);
  await game.tap('btn_nextState');
  await game.until(() => game.find('Prefab_MapNormal') && !game.find('btn_nextState')); // the map is not covered
  await game.until(() => battle().stage === 2 && game.find('btn_goFight'), 30);

  // the guides at the camp: a recruit, its first levels, and on to the next fight
  await playRun(game, () => game.find('nd_fingerFight'), 120);
  // Read right before the fight begins, so the difference below is the price of this one entry,
  // 10.
  const stamina = owned(EItemID.STAMINA);
  await game.tap('btn_goFight');
  await playRun(game, () => battle().stage === 2 && battle().floor >= 3, 300);
  expect([owned(EItemID.STAMINA), game.errors]).toEqual([stamina - 10, []]);
});

test('a run that was closed in the middle resumes at the last aim phase', async () => {
  game = await openGame();
  await game.enter();
  await reachFloor(5);
  // Measured without the buff, so that the end of the test can tell whether the buff really runs
  // out.
  const plain = GameData.getInstance().getAttack();
  mainHero()?.buffs.addBuff(EHero_Buff.AddAtk, 2, [500]);
  const strong = GameData.getInstance().getAttack();
  // The buff came after the game had saved this aim phase; without another save the restart would
  // bring back a hero without it.
  SaveManager.getInstance().saveGame();
  const before = battle();
  program.restart();
  await game.enter();
  await game.until(() => battle().hp > 0 && battle().isWaiting, 20);
  expect([battle(), GameData.getInstance().getAttack()]).toEqual([before, strong]);
  // The buff was given 2 rounds. Two rounds after the resume the attack must be plain again, so
  // the remaining time was restored along with the effect.
  for (let turn = 0; turn < 2; turn++) mainHero()?.buffs.doBuffRound();
  expect(GameData.getInstance().getAttack()).toBe(plain);
  await playRun(game, hasResult);
  expect(game.errors).toEqual([]);
});

/** Loses up to `most` replies to the result request. Returns a function that counts the lost ones. */
function loseResults(most = Number.POSITIVE_INFINITY): () => number {
  const { send } = http;
  let lost = 0;
  http.send = async (request) => {
    // The request is sent before anything is thrown, so the server has already settled the run and
    // only the answer is missing. Once `most` replies are lost, later ones pass; with the default
    // that never happens.
    const reply = await send(request);
    if (!request.url.endsWith('fight/result') || lost === most) return reply;
    lost++;
    throw new Error('the line broke');
  };
  return () => lost;
}

test('a result whose reply is lost is sent again and pays once', async () => {
  game = await openGame();
  await game.enter();
  await reachFloor(15);
  const lost = loseResults(1);
  await playRun(game, hasResult);
  // What the game itself shows after the repeated request, before the server's numbers arrive.
  const paid = [EItemID.HeroUpCoin, EItemID.BLUECOIN, EItemID.GOLD].map(owned);
  expect(lost()).toBe(1);
  game.sleep(60);
  await game.wait(40); // the next heartbeat brings the server's own counts
  // If the server had paid for both requests, its counts would now be higher than those shown
  // before.
  expect([EItemID.HeroUpCoin, EItemID.BLUECOIN, EItemID.GOLD].map(owned)).toEqual(paid);
});

test('a result whose reply never came is paid, and its run is not offered again', async () => {
  game = await openGame();
  await game.enter();
  await reachFloor(15);
  const lost = loseResults();
  // Stops at the first lost reply, while the game still does not know that its result has arrived.
  await playRun(game, () => lost() > 0);
  program.restart(); // the page is closed
  await game.enter();
  await game.until('btn_goFight');
  // Chapter 2 is open and the coins are there although no reply came through. No `ConfirmPrefab`
  // means that the player is not asked to resume the finished run.
  expect([battle().maxStage, owned(EItemID.HeroUpCoin) > 0, game.find('ConfirmPrefab')]).toEqual([2, true, null]);
});

test('the hero is revived once with half its hit points; a second death loses the run', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 2 });
  await game.enter();
  await game.tap('btn_goFight');
  await game.until('PrefabsGame_EffectAddHeroBullet', 60); // over the partner who brings the bullets
  const partner = HeroManager.getInstance().data_all.heros.find(({ isMain }) => !isMain);
  // The partner lives in the scene and the effect on the screen, so the camera has to convert the
  // position before the two are compared, to within half a unit.
  const { x } = Camera.screenPositionOf(partner?.node as Node);
  expect(game.find('PrefabsGame_EffectAddHeroBullet')?.x).toBeCloseTo(x, 0);
  await game.until(() => battle().mode === 'normal' && battle().isWaiting, 60);
  const strength = battle().hp;
  // Far more damage than the hero has hit points, so each call is a death.
  const fall = () => HeroManager.getInstance().mainHero?.beAttack(1e9);
  fall();
  await game.until('PrefabUI_Continue_Normal/btn_ads');
  await game.wait(1);
  // The way of a player who cannot pay: choose diamonds, confirm, land in the shop and go back.
  // The offer must still be there, or the tap on `btn_ads` below finds nothing.
  for (const button of ['btn_useCoin', 'btn_yes', 'PrefabUI_ShopPanel/btn_back']) {
    await game.tap(button); // too few diamonds: the offer waits behind the shop
    await game.wait(0.5);
  }
  await game.tap('btn_ads');
  await game.until(() => battle().hp > 0);
  // Rounded up: a hero with 101 hit points gets 51 back.
  expect(battle().hp).toBe(Math.ceil(strength / 2));
  // Leaves the turn of the revive behind, so that the second death happens in a later one.
  await playRun(game, () => battle().floor > 1 && battle().isWaiting, 60);
  fall();
  await playRun(game, hasResult, 60);
  await game.wait(1);
  await game.tap('btn_backHome');
  await game.until('btn_goFight', 20);
  // Still 3, as after the two chapters won before: a lost run opens nothing.
  expect([battle().maxStage, game.errors]).toEqual([3, []]);
});

test('a run that is given up pays its loot, again after an advertisement, and leaves no attack buff', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 2 });
  await game.enter();
  const attack = GameData.getInstance().getAttack();
  await game.tap('btn_goFight');
  const had = owned(EItemID.HeroUpCoin);
  // The map has no entry for an item until some of it has dropped.
  const hasFound = () => (LevelManager.getInstance().level_normal.run.dropMap[EItemID.HeroUpCoin] ?? 0) > 0;
  await playRun(game, () => hasFound() && battle().isWaiting);
  // Still active when the run is given up, so the last line can tell whether it follows the hero
  // to the camp.
  mainHero()?.buffs.addBuff(EHero_Buff.AddAtk, 2, [500]);
  ShowTextManager.getInstance().showAddHp({ x: 0, y: 0 }, 7);
  await game.tap('btn_pause');
  await game.until('btn_giveUpNormal');
  await game.wait(1);
  // The floating text would move and vanish within 20 s if time went on, so finding it unchanged
  // shows that the pause also holds effects, not just the battle.
  const held = [battle(), game.find('PrefabsGame_TextShow')];
  await game.wait(20);
  expect([battle(), game.find('PrefabsGame_TextShow')]).toEqual(held);
  expect(game.find('PrefabsGame_TextShow')?.text).toBe('+7');
  await game.tap('btn_giveUpNormal');
  await game.until('btn_yes');
  await game.wait(0.5);
  await game.tap('btn_yes');
  await playRun(game, hasResult, 60);
  const gathered = owned(EItemID.HeroUpCoin);
  // Giving up still pays the coins found so far, but `maxStage` stays at 3 because the chapter was
  // not won.
  expect([gathered > had, battle().maxStage]).toEqual([true, 3]);
  await game.wait(1);
  await game.tap('PrefabUI_GameOver_Normal/btn_ads');
  await game.until(() => owned(EItemID.HeroUpCoin) > gathered);
  await game.takeReward();
  await game.tap('btn_backHome');
  await game.until('btn_goFight', 20);
  // The attack is compared with the one measured at the camp before the run.
  expect([GameData.getInstance().getAttack(), game.errors]).toEqual([attack, []]);
});

test('a boss that has split is paid for, also when the run is given up among its pieces', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6 });
  await game.enter();
  becomePlayer(typicalPlayer(20), 1);
  await game.tap('btn_goFight');
  const coins = [EItemID.BLUECOIN, EItemID.HeroUpCoin];
  const before = coins.map(owned);
  const { level_normal } = LevelManager.getInstance();
  // The boss counts as killed while the fight against it is not over, which is the time when its
  // pieces are still alive.
  await playRun(game, () => level_normal.run.killBosssNum > 0 && !level_normal.run.iskilledBoss);
  await game.tapEach('btn_pause', 'btn_giveUpNormal', 'btn_yes');
  await playRun(game, hasResult, 60);
  const { dropMap } = level_normal.run;
  // Counts in `dropMap` can have a fraction, so `wholeCount` turns them into what is paid. The
  // comparison is exact: neither a missing nor a doubled reward for the boss passes.
  expect(coins.map((coin, i) => owned(coin) - (before[i] ?? 0))).toEqual(
    coins.map((coin) => wholeCount(dropMap[coin] ?? 0)),
  );
});

test('auto battle picks no bonus while the player watches an advertisement for new offers', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 2 });
  await game.enter();
  await game.tap('btn_goFight');
  const offers = () => game.find('PrefabTip_Bonus_SellectItem');
  await playRun(game, offers, 300);
  let leave = (): void => {};
  // The advertisement neither ends nor fails by itself. The callback for leaving it is kept in
  // `leave`, so the test decides when the player comes back.
  const watch = vi.spyOn(cardHooks, 'playAdVideo').mockImplementation((_, cancelled = leave) => {
    leave = cancelled;
  });
  // Switched on while the offers are open and before the tap, so auto battle has a choice to make
  // during the whole advertisement.
  AutoManager.getInstance().setAuto(true);
  await game.tap('btn_chage');
  await game.wait(5);
  expect(offers()).not.toBeNull();
  leave();
  // The offers disappear without a tap from the test, so auto battle goes on after the player has
  // left the advertisement.
  await game.until(() => !offers(), 5);
  // The hook belongs to a shared object, and later tests need the real one.
  watch.mockRestore();
});

test('a blessing whose hero is missing shows a toast and costs no pick', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 2 });
  await game.enter();
  await game.tap('btn_goFight');
  await playRun(game, () => battle().mode === 'normal' && battle().isWaiting, 300);
  const pool = BonusManager.getInstance().data_all;
  // Ids without an entry in the pool are dropped. `plain` is the first blessing left, and `locked`
  // is one of the others that cannot be taken at the moment.
  const [plain, ...others] = BonusJson.jsonData.flatMap(({ id }) => pool.getInfoById(id) ?? []);
  const locked = others.find((info) => !info.isCanGet());
  // Offers are normally random; this puts the locked and the plain one side by side in each draw.
  vi.spyOn(pool, 'getRandInfos').mockReturnValue([locked, plain] as BonusInfo[]);
  ui.open('PrefabTip_Bonus');
  await game.until('PrefabTip_Bonus_SellectItem/nd_stars');
  await game.wait(0.5);
  await game.tap('PrefabTip_Bonus_SellectItem/nd_heroShow');
  // The toast contains the words for "present on the field", the condition that the missing hero
  // does not meet.
  expect(game.find('lb_txt')?.text).toContain('在场');
  // This tap works only if the panel is still open, so the refused blessing has not used up the
  // pick.
  await game.tap('PrefabTip_Bonus_SellectItem/nd_stars');
  await game.until(() => !game.find('PrefabTip_Bonus_SellectItem'));
  expect(pool.getGotBoundIds().map(([id]) => id)).toContain(plain?.id);
});

test('the aiming guide is still shown to a player who shoots at the first boss before the dialogue', async () => {
  game = await openGame();
  await game.enter();
  const isLesson = (): boolean => battle().floor === 15 && battle().isWaiting;
  // Checks every frame, because the dialogue opens 0.3 s after the aim phase starts.
  const hasty = Object.assign(Object.create(game), { wait: (s: number) => game.until(isLesson, s).catch(() => {}) });
  await playRun(hasty, isLesson);
  // A shot fired before the dialogue has opened, which is the haste that this test is about.
  await game.drag('GameScene/touch', 0, 200, 0.1);
  await game.wait(2); // until the dialogue is complete
  await game.tap('PrefabsGame_GuidePlot/rect');
  // The guide has to follow the dialogue even though the player has already shot.
  await game.until('arrowline', 5);
}, 60_000);

// Keep this test last: `becomePlayer` is not undone.
test('a run is resumed in whatever step it was closed, also before the first aim phase', async () => {
  const strong = typicalPlayer(15);
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  becomePlayer(strong, 1);
  await game.tap('btn_goFight');
  const { BONUS, HEROSKILL, SHOOTING, SHOW_SCENE } = EGameControl_Step;
  // Goes through the steps in one run, each time from where the last resume left it. BONUS comes
  // twice: at the start and again after the others.
  for (const step of [BONUS, HEROSKILL, SHOOTING, SHOW_SCENE, BONUS]) {
    await playRun(game, () => battle().hp > 0 && GameControl.getInstance().step === step, 300);
    const { floor } = battle();
    program.restart();
    await game.enter();
    // The restart loads the saved player, so the strength has to be set again, before the question
    // is accepted and the battle is built.
    becomePlayer(strong, 1);
    await game.until('btn_yes');
    await game.wait(0.5);
    await game.tap('btn_yes');
    await game.until(() => battle().mode === 'normal' && battle().hp > 0);
    // A run may fall back to the last aim phase but not further: closed on floor 8, it must resume
    // on floor 7 or later.
    expect(floor - battle().floor).toBeLessThanOrEqual(1);
  }
  expect(game.errors).toEqual([]);
});

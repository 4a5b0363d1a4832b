/*
 * Drives battle turns in one running game, through drags, taps and direct calls to the managers,
 * and checks the resulting steps, panels, picks and results. The game is opened once and shared,
 * so what a test leaves behind in items, team or loaded panels reaches the later ones. A test that
 * needs a battle calls enterRun before it plays, which leaves the hero aiming at a field with one
 * harmless monster and empties the step log. Spies on the current level come after that, since
 * they attach to the level then in play. Afterwards mocks are restored, the level is left and
 * unexpected errors fail the test.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { AutoManager } from '#battle/core/AutoManager';
import { battleHooks } from '#battle/core/battleHooks';
import { CellManager } from '#battle/core/CellManager';
import { DropItemManager } from '#battle/core/DropItemManager';
import { EGameControl_Step as Step } from '#battle/core/EGameControl_Step';
import { ExcessiveComponent } from '#battle/core/ExcessiveComponent';
import type { GameCell } from '#battle/core/GameCell';
import { GameControl } from '#battle/core/GameControl';
import { GameManager } from '#battle/core/GameManager';
import { GameScene } from '#battle/core/GameScene';
import { SpeedManager } from '#battle/core/SpeedManager';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import type { ELevelTermEffectType } from '#battle/levels/ELevelTermEffectType';
import { LevelManager } from '#battle/levels/LevelManager';
import { files, touches, UnreachableError } from '#engine';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ServerConst } from '#shell/events/ServerConst';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { ui } from '#ui/panels/ui';
import { TipManager } from '#ui/tips/TipManager';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

const OFFER = 'PrefabUI_Continue_Normal';
const BONUS = 'PrefabTip_Bonus';
const CARD = 'PrefabTip_Bonus_SellectItem';
const OVERLAY = 'GameUI_BeastSkill/nd_touch';
/**
 * Monster ids as newEnemy_Normal takes them.
 */
const [WALKER, ARCHER, BOSS_PIECE] = [11, 5, 56];
const FREED_HERO = 20;
/** Hit points that no volley uses up, and an attack that no hero survives. */
const HUGE = 1e12;

let game: PlayedGame;
/** Names of the steps since the field was set up. */
let steps: string[];

const control = () => GameControl.getInstance();
const levels = () => LevelManager.getInstance();
const enemies = () => EnemyManager.getInstance();
const bonuses = () => BonusManager.getInstance().data_all;
const hero = () => HeroManager.getInstance().mainHero?.data;
const cell = (column: number, row: number) => CellManager.getInstance().getCellByIndex(column, row) as GameCell;
const diamonds = () => ItemManager.getInstance().getNum(EItemID.DIAMOND);
/**
 * Sums the levels and not the entries, so a bonus taken twice counts as two picks: the pairs [4,
 * 1] and [5, 2] give 3.
 */
const picks = () =>
  bonuses()
    .getGotBoundIds()
    .reduce((sum, [, level]) => sum + level, 0);
const isAiming = () => control().step === Step.WAIT;

beforeAll(async () => {
  game = await openGame();
  game.frameSeconds = 1 / 30;
  await seasonedPlayer(game.services, {
    chapters: 5,
    items: { [EItemID.DIAMOND]: 1000, [EItemID.EXP]: 1000, [EItemID.STAMINA]: 1000 },
  });
  await game.enter();
  // The listener is registered before the first enterRun creates the list, hence the optional
  // call. The numeric step is turned into its name through the enum's reverse mapping, which keeps
  // failed comparisons readable.
  eventer.on(GameEvent.GAME_STEP_CHANGE, () => steps?.push(Step[control().step]));
});

afterEach(async () => {
  // Mocks go first, so that leaving the level runs with the real methods and not with a stubbed
  // doWin, doLost or rule value.
  vi.restoreAllMocks();
  levels().startLevel_NormalBack(undefined, false);
  ui.closeAllUI();
  await game.wait(3);
  // Reading with splice also empties the list, so an error fails one test and does not leak into
  // the next. A test that provokes errors has to splice them out itself before it ends.
  expect(game.errors.splice(0)).toEqual([]);
});

afterAll(() => game.close());

/** Enters a cleared chapter and waits for the first aim, with one monster that outlasts the test as the only occupant. */
async function enterRun(): Promise<void> {
  const level = levels().level_normal;
  level.stage = 3;
  level.reqEnterGame(() => ExcessiveComponent.getInstance().moveToFight());
  // The request to enter is answered later, so the main hero's data serves as the sign that the
  // battle has been set up.
  await game.until(() => hero());
  // With auto battle on, the run would shoot by itself and not stay at the aim that the tests
  // start from.
  AutoManager.getInstance().setAuto(false);
  await playRun(game, isAiming, 60);
  await game.until(() => ui.isIdle, 20);
  // The field is replaced only after the first aim is reached and the panels are idle, when the
  // setup of the floor can no longer add monsters.
  enemies().clearAll();
  // Attack 0 keeps this monster from hurting the hero, and its hit points keep the floor from
  // being cleared by a volley.
  enemies().newEnemy_Normal(cell(0, 1), WALKER, HUGE, 0);
  // Emptied last, so that the steps of entering the run are not counted and the first entry
  // belongs to the test's own volley.
  steps = [];
}

/** Aims up and to the right, and lets go. */
const shoot = () => game.drag('GameScene/touch', 200, 100, 0.3);

/** Sets rules of the daily challenge for the run. */
function setTerms(terms: Partial<Record<ELevelTermEffectType, number>>): void {
  vi.spyOn(levels().currentLevel, 'getTermEffectValue').mockImplementation((key) => terms[key] ?? 0);
}

/** Plays a volley after which so many archers attack; the first one kills the hero. */
async function fall(archers = 1): Promise<void> {
  // Archers are placed on free cells from row 3 on, which leaves the monster of enterRun in row 1
  // untouched. With 0 archers the loop does nothing, and the caller must have placed another
  // monster that can kill.
  const free = CellManager.getInstance().getAllEmptyCell();
  for (const at of free.filter(({ index_Y }) => index_Y >= 3).slice(0, archers)) {
    enemies().newEnemy_Normal(at, ARCHER, HUGE, HUGE);
  }
  await shoot();
  await game.until(() => control().step === Step.LOST, 60);
}

/** Counts the runs that are handed to the mode for settling. */
const watchResults = () => ({
  won: vi.spyOn(levels().currentLevel, 'doWin').mockReturnValue(),
  lost: vi.spyOn(levels().currentLevel, 'doLost').mockReturnValue(),
});

/** Makes the asset server unreachable; returns the function that brings it back. */
function cutAssets(): () => void {
  // Only reads that start from now on fail; a panel that was loaded earlier still opens. That is
  // why the tests using this depend on their position in the file.
  const cut = vi.spyOn(files.source, 'read').mockRejectedValue(new UnreachableError('no line'));
  return () => cut.mockRestore();
}

/** Plays a volley that earns one bonus pick. */
async function earnBonus(): Promise<void> {
  // The pick is granted before the shot, because the choice is presented in the BONUS step that
  // follows the volley.
  control().getBonus();
  await shoot();
  await game.until(() => control().step === Step.BONUS, 60);
}

// This comes first, because only a panel that was never shown has to be fetched.
test('the bonus choice appears by itself once the server is reachable again', async () => {
  await enterRun();
  // The line is cut before the volley, so that the first attempt to load the choice already fails.
  const mend = cutAssets();
  await earnBonus();
  await game.wait(10);
  expect(game.find(BONUS)).toBeNull();
  mend();
  // Nothing is tapped between the repair and this wait, so the card can only come from a retry
  // that the game makes itself.
  await game.until(CARD, 5);
  // Removes the expected load errors, which afterEach would otherwise report as a failure.
  expect(game.errors.splice(0).join()).toContain(BONUS);
  await playRun(game, isAiming, 10);
  expect(picks()).toBe(1);
});

// This too needs a panel that was never shown.
test('a pause stops the battle at the tap, and ends if its panel cannot be loaded', async () => {
  await enterRun();
  const mend = cutAssets();
  const { x, y } = game.tapPoint('btn_pause');
  // Tapped directly instead of through the awaited game.tap, so that the next line sees the pause
  // in the same instant, before a frame or a load can intervene.
  touches.tap(x, y);
  expect(GameManager.getInstance()?.isPause).toBe(true);
  await game.until(() => game.errors.length > 0, 10);
  expect(game.errors.splice(0).join()).toContain('PrefabUI_PausePanel');
  mend();
  // The volley can only be played to the next aim if the failed panel has released the pause.
  await shoot();
  await game.until(isAiming, 60);
});

describe('a hero who falls in the attack phase', () => {
  // The delays put the revive at different moments after the offer appears, while 28 archers are
  // taking part in the attack phase.
  test.each([0.4, 1.5, 6])('is revived for diamonds after %f s, and the turn is completed once', async (seconds) => {
    await enterRun();
    const [before, floor] = [diamonds(), levels().currentLevel.data.currentLevel];
    await fall(28);
    await game.until(OFFER);
    await game.wait(seconds);
    // Cleared after the fall, so the list starts with what the revive sets off and contains
    // neither the volley nor LOST.
    steps = [];
    await game.tap('btn_useCoin');
    await game.until(isAiming, 30);
    // Waits on after the aim is back, so that a second completion of the turn would show up as
    // extra steps or as another floor.
    await game.wait(8);
    expect(steps).toEqual(['ENEMYATTACK', 'SHOW_SCENE', 'SHOW_ENEMY', 'HERO_MOVE', 'WAIT']);
    // Checks full hit points and a price of 50 diamonds, measured against the amount read before
    // the fall.
    expect([hero()?.curHp, before - diamonds()]).toEqual([GameData.getInstance().getHp(), 50]);
    expect(levels().currentLevel.data.currentLevel).toBe(floor + 1);
  });

  test('has won if the last cage opens in the same phase, and is offered no revive', async () => {
    await enterRun();
    const { won, lost } = watchResults();
    // Puts the run into the state in which the boss is dead and victory only waits for a caged
    // hero.
    Object.assign(levels().level_normal.run, { iskilledBoss: true, needWaitGetHero: true });
    await shoot();
    await game.until(() => control().step === Step.ENEMYATTACK, 60);
    enemies().newEnemy_Cage(cell(0, 8), 1, 1); // after the volley, which would break it
    // This walker stands in the same row as the cage and kills the hero, so the fall and the
    // opening of the cage meet in one attack phase.
    enemies().newEnemy_Normal(cell(6, 8), WALKER, HUGE, HUGE);
    // A fixed wait instead of a condition, because a late offer or a second result has to have
    // time to appear.
    await game.wait(12);
    // The fall is still logged as LOST, but the run then turns to WIN, and doWin is called once
    // while doLost is not called.
    expect(steps.slice(-3)).toEqual(['LOST', 'RECOVING', 'WIN']);
    expect([game.find(OFFER), won.mock.calls.length, lost.mock.calls.length]).toEqual([null, 1, 0]);
  });

  test('has won if the revive sweeps away the last piece of the boss', async () => {
    await enterRun();
    const { won } = watchResults();
    // The piece stands in row 8 with a deadly attack, so it kills the hero itself; marking it as
    // the boss's own makes its removal count for the victory.
    enemies().newEnemy_Normal(cell(0, 8), BOSS_PIECE, HUGE, HUGE).data.isOwnerBoss = true;
    // No archers are added, because a further monster is not needed for the fall.
    await fall(0);
    await game.until(OFFER);
    await game.wait(1);
    await game.tap('btn_useCoin');
    await game.until(() => won.mock.calls.length === 1, 20);
    expect(steps.slice(-3)).toEqual(['LOST', 'RECOVING', 'WIN']);
  });

  test('gets the offer back after leaving it through the shop, and can give up', async () => {
    await enterRun();
    const { lost } = watchResults();
    // The player owns enough diamonds for a revive, so the shortage has to be faked to be led to
    // the shop.
    vi.spyOn(ItemManager.getInstance(), 'hasEnough').mockReturnValue(false);
    await fall();
    // The first button asks for the revive and the second confirms the way to the shop.
    for (const button of ['btn_useCoin', 'btn_yes']) {
      await game.until(button);
      await game.wait(0.5);
      await game.tap(button);
    }
    await game.until('PrefabUI_ShopPanel');
    ui.closeAllUI(); // what the link to an item's source does
    ui.open('PrefabUI_ShopPanel');
    // While the shop is open the run stays undecided: neither the offer nor a loss may come up in
    // these 20 seconds.
    await game.wait(20);
    expect([game.find(OFFER), lost.mock.calls.length]).toEqual([null, 0]);
    await game.tap('PrefabUI_ShopPanel/btn_back');
    // Leaving the shop has to bring the offer back quickly, since the run would otherwise hang
    // without a panel to decide it.
    await game.until(OFFER, 2);
    await game.wait(0.5);
    await game.tap('btn_giveUp');
    await game.wait(10);
    expect([game.find(OFFER), lost.mock.calls.length]).toEqual([null, 1]);
  });
});

test('a hero cannot fall after the run is won', async () => {
  await enterRun();
  const { won, lost } = watchResults();
  enemies().newEnemy_Normal(cell(6, 1), ARCHER, HUGE, HUGE);
  // The archer's attack is started just before the win is declared, so its damage would arrive
  // when the run is already decided.
  enemies().checkAttack();
  control().gameWin(2);
  await game.wait(10);
  // The hero may already be removed after the win, so missing data counts as not dead.
  expect([steps, hero()?.isDead() ?? false]).toEqual([['RECOVING', 'WIN'], false]);
  expect([won.mock.calls.length, lost.mock.calls.length]).toEqual([1, 0]);
});

test('a boss introduction that is closed from outside plays again and releases the battle', async () => {
  await enterRun();
  const { data } = levels().level_normal;
  // Moves the run to its last floor, so that a single volley leads to the boss introduction.
  data.currentLevel = data.totalLevel;
  await shoot();
  await game.until('PrefabUI_BossInfoTip', 60);
  // Closes the panel through the panel manager, without the introduction reaching its own end.
  ui.close('PrefabUI_BossInfoTip');
  await game.until(isAiming, 20);
});

test('a pause in the frame in which a boss appears outlasts its introduction, with auto battle on', async () => {
  await enterRun();
  const { data } = levels().level_normal;
  data.currentLevel = data.totalLevel - 1;
  // The position is looked up in advance, because the listener below has to tap at once and cannot
  // wait for a search.
  const { x, y } = game.tapPoint('btn_pause');
  await game.tap('btn_auto');
  const listener = eventer.on(GameEvent.GAME_STEP_CHANGE, () => {
    // The tap happens inside the step event itself, which puts the pause into the very frame in
    // which the boss is announced.
    if (control().step === Step.SHOW_ENEMY) touches.tap(x, y);
  });
  await game.until('PrefabUI_BossInfoTip', 60);
  // Without this, each later SHOW_ENEMY step would pause the game again, also in the tests that
  // follow.
  listener.dispose();
  await game.wait(10);
  // After ten seconds the introduction is gone, the pause panel is the only one open and the step
  // has not moved on.
  expect([ui.openNames, steps.at(-1)]).toEqual([['PrefabUI_PausePanel'], 'SHOW_ENEMY']);
  await game.tap('btn_continueNormal');
  // No drag is made here: auto battle has to start shooting by itself once the pause ends.
  await game.until(() => control().step === Step.SHOOTING, 20);
});

describe('the bonus choice', () => {
  async function openChoice(): Promise<void> {
    await earnBonus();
    await game.until(CARD);
    await game.wait(1);
  }
  // Replaces the random draw by fixed ids and drops an id that has no entry. Calling it again
  // while the spy is in place changes what later draws return.
  const offer = (...ids: number[]) =>
    vi.spyOn(bonuses(), 'getRandInfos').mockImplementation(() => ids.flatMap((id) => bonuses().getInfoById(id) ?? []));

  // Each row gives the number of picks allowed and how many are tapped before the panel is closed.
  test.each([
    ['before a pick', 1, 0],
    ['while the only pick animates', 1, 1],
    ['between two picks', 2, 1],
  ])('gives the same offers and picks when it is closed from outside %s', async (_when, allowed, taps) => {
    await enterRun();
    // The rule counts the picks beyond the usual one, so 2 allowed picks need the value 1.
    setTerms({ AddBonusChoose: allowed - 1 });
    const draw = offer(1, 2, 3);
    await openChoice();
    if (taps > 0) await game.tap(CARD);
    // Skipping the closing animation removes the panel at once, in the middle of whatever the
    // tapped card is doing.
    ui.close({ panel: BONUS, ignoreCloseAnim: true });
    await playRun(game, isAiming, 20);
    // The total must equal the allowed picks, so an interrupted pick is neither lost nor granted
    // twice. One draw shows that the reopened panel reuses its offers.
    expect([picks(), draw.mock.calls.length]).toEqual([allowed, 1]);
  });

  test('lets auto battle take the second pick when its countdown ends during the first', async () => {
    await enterRun();
    setTerms({ AddBonusChoose: 1 });
    offer(1, 2, 3);
    await openChoice();
    AutoManager.getInstance().setAuto(true);
    // The manual tap comes 1.8 seconds into the countdown, so that the countdown runs out while
    // the first card is still animating.
    await game.wait(1.8);
    await game.tap(CARD);
    await game.until(isAiming, 2);
    expect(picks()).toBe(2);
  });

  test('ends with its only offer although two picks are allowed', async () => {
    await enterRun();
    setTerms({ AddBonusChoose: 1 });
    // With one card on offer, the second allowed pick has nothing left to take and must not keep
    // the panel open.
    offer(1);
    await openChoice();
    await game.tap(CARD);
    await game.until(isAiming, 2);
  });

  test('grants one redraw and one take-all for an ad, and lists what was taken', async () => {
    await enterRun();
    offer(1, 2, 3);
    await openChoice();
    // Set while the first three cards are already shown, so these ids can only come from the
    // redraw.
    offer(5, 4, 6);
    await game.tap('btn_chage');
    await game.until(() => !game.find('btn_chage'), 60);
    await game.wait(1);
    await game.tap('btn_all');
    await game.until(isAiming, 60);
    // Holds exactly the redrawn cards, each at level 1, in the order 4, 5, 6 and not in the
    // offered order 5, 4, 6.
    expect(bonuses().getGotBoundIds().flat()).toEqual([4, 1, 5, 1, 6, 1]);
    await game.until(() => ui.isIdle);
    // This second choice belongs to the same run, where both ad buttons are used up.
    await openChoice();
    expect([game.find('btn_chage'), game.find('btn_all'), game.find('PrefabTip_Bonus_Item')]).toEqual([
      null,
      null,
      null,
    ]);
    await game.tap('btn_showInfo');
    await game.until('PrefabTip_Bonus_Item');
  });
});

describe('aiming a beast skill', () => {
  const [AREA, COMBOS, ICICLE, TOTEM, PARTNERS, WALL] = [1, 7, 8, 11, 13, 14];

  async function aim(skill: number): Promise<void> {
    const beast = MythicalBeastJson.jsonData.find(({ skillId }) => skillId === skill)?.id ?? 0;
    // The altar is replaced before the run is entered, so that the skill's beast is already in
    // place when the battle is set up.
    vi.spyOn(battleHooks, 'altar').mockReturnValue({ stage: 1, site: [beast] });
    await enterRun();
    await game.tap('skill0/img_use');
  }

  // Runs without waiting, so the tests can check the effect of the tap before another frame
  // passes.
  function touch(x: number, y: number): void {
    const world = GameScene.getInstance()?.node.toWorld(x, y) ?? { x, y };
    const point = ExcessiveComponent.getInstance().camera.toScreen(world.x, world.y);
    touches.tap(point.x, point.y);
  }
  // The offset keeps the tap off the exact cell position, so the cell has to be found from a
  // nearby point.
  const touchCell = (column: number, row: number) => touch(cell(column, row).pos_X + 11, cell(column, row).pos_Y - 17);

  test('ends when auto battle is switched on, and a spent skill cannot be used again', async () => {
    await aim(COMBOS);
    const skills = BeastSkillManager.getInstance();
    const cast = vi.spyOn(skills.getSkill(COMBOS) ?? { doSkill() {} }, 'doSkill');
    enemies().newEnemy_Normal(cell(6, 8), WALKER, HUGE, 0); // auto battle uses the skill against a monster this close
    await game.tap('btn_auto');
    expect(game.find(OVERLAY)).toBeNull();
    await game.until(isAiming, 30);
    AutoManager.getInstance().setAuto(false);
    // Calls the manager directly, past the button, to show that a spent skill is refused there
    // too: the count stays at 1.
    skills.useSkill(COMBOS);
    await game.wait(2);
    expect([cast.mock.calls.length, control().step]).toEqual([1, Step.WAIT]);
  });

  // The last two entries of a row are functions because cells and enemies can only be looked up
  // once the run exists.
  test.each([
    ['an enemy', ICICLE, () => touchCell(0, 1), () => cell(0, 1).enemy],
    ['the block nearest to a corner', AREA, () => touchCell(0, 0), () => cell(1, 1)],
    ['the whole field', COMBOS, () => touchCell(3, 4), () => undefined],
    ['the partners', PARTNERS, () => touch(0, -520), () => undefined],
    ['a wall that fits the field', WALL, () => touch(cell(6, 8).pos_X, -441), () => cell(5, 8)],
  ])('targets %s', async (_what, skill, release, target) => {
    await aim(skill);
    const use = vi.spyOn(BeastSkillManager.getInstance(), 'useSkill');
    // Read before the tap, because using the skill may change what stands in the cell.
    const wanted = target();
    release();
    expect([use.mock.calls.length, use.mock.calls[0]?.[0], game.find(OVERLAY)]).toEqual([1, skill, null]);
    const { enemy, cell } = use.mock.calls[0]?.[1] ?? {};
    // Compares by identity; a skill without a single target passes neither enemy nor cell, so both
    // sides are undefined.
    expect((enemy ?? cell) === wanted).toBe(true);
  });

  test.each([
    ['范围内没有可攻击的目标', AREA, true, () => {}],
    ['没有可攻击的目标', COMBOS, false, () => Object.assign(cell(0, 1).enemy?.data ?? {}, { isInvincible: true })],
    ['没有安放的格子', TOTEM, true, () => vi.spyOn(CellManager.getInstance(), 'getAllEmptyCell').mockReturnValue([])],
  ])('says "%s" and keeps the skill', async (text, skill, staysOpen, prepare) => {
    await aim(skill);
    // Aiming was opened by aim, and it is closed again so that prepare can change the field before
    // the second attempt.
    await game.tap('btn_skillClose');
    const toast = vi.spyOn(TipManager.getInstance(), 'openTip_Text');
    prepare();
    await game.tap('skill0/img_use');
    // Cell (5, 6) is far from the lone monster at (0, 1), so an area placed there finds nothing to
    // hit.
    touchCell(5, 6);
    expect([toast.mock.calls, game.find(OVERLAY) !== null, control().step]).toEqual([[[text]], staysOpen, Step.WAIT]);
  });
});

test.each([
  [{}, 'ENEMYATTACK SHOW_SCENE SHOW_ENEMY HERO_MOVE WAIT'],
  [{ AddShoot: 1 }, 'ENEMYATTACK HERO_MOVE WAIT'],
  [{ EnemyAtkTimes: 1 }, 'ENEMYATTACK SHOW_SCENE SHOW_ENEMY ENEMYATTACK SHOW_SCENE SHOW_ENEMY HERO_MOVE WAIT'],
])('with the terms %j a volley is followed by %s', async (terms, following) => {
  await enterRun();
  setTerms(terms);
  // The first aim was reached before the terms were set, so the number of shots has to be reset
  // for them to apply.
  levels().resetShootNum();
  await shoot();
  await game.until(isAiming, 60);
  // Skips the first entry, the step of the volley itself, and compares as many as expected: five
  // names are taken with slice(1, 6).
  expect(steps.slice(1, following.split(' ').length + 1).join(' ')).toBe(following);
});

test('a hero freed in a run rejoins the team when the run is resumed, and leaves when it is given up', async () => {
  await enterRun();
  const drops = DropItemManager.getInstance();
  const roster = HeroManager.getInstance().data_all;
  const info = roster.getInfoById(FREED_HERO);
  const state = () => [info?.getIsActive(), (info?.teamIndex ?? 0) > 0];
  roster.changeTeamInfo(1, 0); // frees a slot
  drops.addDropHero(cell(3, 3), FREED_HERO, 1);
  drops.doBackAll();
  // The save object is rebuilt after the hero was collected, so that the copy taken next contains
  // him.
  drops.resetSaveObj();
  const save = drops.getSaveObj_Info();
  expect(state()).toEqual([true, true]);
  // Stands for giving up the run: the hero loses both his active state and his team slot.
  drops.clearDropHeroInfo();
  expect(state()).toEqual([false, false]);
  drops.setSaveObj_Info(save);
  drops.continueGame();
  expect(state()).toEqual([true, true]);
  // Cleans up the shared roster, so that the freed hero does not stay in the team for later tests.
  drops.clearDropHeroInfo();
});

test('the walk into a special mode is short and ends with the main hero in the middle', async () => {
  const arrived = vi.fn();
  ExcessiveComponent.getInstance().moveToFight2(arrived);
  const partners = HeroManager.getInstance().getTeamHeros().length;
  // The allowed time grows by 0.1 seconds for each team hero, plus 0.2 in reserve: 4 heroes give
  // 1.75 seconds.
  await game.wait(1.15 + 0.1 * partners + 0.2);
  expect(arrived.mock.calls[0]?.[0].get(0)).toEqual({ x: 0, y: -540 });
});

test('the speed button toggles the speed, and a network error switches auto battle off', async () => {
  await enterRun();
  const speeds = [];
  for (const _tap of [1, 2]) {
    await game.tap('btn_doubleSpeed');
    await game.wait(1);
    speeds.push(SpeedManager.getInstance().getGameSpeed());
  }
  // Sorted, because the speed at the start may be either of the two; the test only requires that
  // two taps visit both.
  expect(speeds.sort()).toEqual([0.9, 1.35]);
  await game.tap('btn_auto');
  eventer.emit(ServerConst.EVENT_NET_DO_NET_ERROR);
  // Leaves auto battle time to shoot if it were still on, so WAIT proves that it really stopped.
  await game.wait(3);
  expect([AutoManager.getInstance().isAuto, control().step]).toEqual([false, Step.WAIT]);
});

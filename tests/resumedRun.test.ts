/*
 * Checks that a run continues where it was when the page is closed and loaded again in the middle
 * of a turn. A test usually lets `start` bring a prepared player to the first aim phase, puts its
 * own monsters on known cells and fires a volley. It then takes a snapshot, calls `reload` and
 * compares what comes back; the tutorial tests restart the program themselves. The page under test
 * is shared through `game`, which has to be opened before any other helper is used and is closed
 * after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { AutoManager } from '#battle/core/AutoManager';
import { CellManager } from '#battle/core/CellManager';
import { EGameControl_Step as Step } from '#battle/core/EGameControl_Step';
import type { GameCell } from '#battle/core/GameCell';
import { GameControl } from '#battle/core/GameControl';
import { GameScene } from '#battle/core/GameScene';
import type { Enemy_Boss } from '#battle/enemies/Enemy_Boss';
import { EEnemy_Type } from '#battle/enemies/EnemyConst';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { HeroSkillManager } from '#battle/heroes/HeroSkillManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { http, program } from '#engine';
import { game as proto } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { SaveManager } from '#shell/save/SaveManager';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';
import { touchField } from './touchField.ts';

const [WALKER, ARCHER, BOSS] = [11, 5, 2];
/** Hit points that no volley uses up, and an attack that no hero survives. */
const HUGE = 1e12;
/** Beasts whose skills are a rain of arrows, ice magic and a storm that auto battle uses against a near monster. */
const [ARROW_BEAST, ICE_BEAST, STORM_BEAST] = [10, 4, 1];
/** The altar's level that gives it a second seat. */
const SECOND_SEAT = 50;
/** The hero that is freed in the tutorial, and its bullet. */
const [DOG, BONE] = [1, 1];
/** The hero who is caged in the chapter that `start` enters, and one whom the player has, but not in the team. */
const [CAGED, OWNED] = [13, 4];

let game: PlayedGame;

// Errors that the page collected fail a test even if its own expectations held, so a resume that
// only looks right on the field is not enough.
afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * The helpers ask for the managers on each call instead of keeping them, so the same helper can be
 * used before and after a restart.
 */
const step = () => GameControl.getInstance().step;
const hero = () => HeroManager.getInstance().mainHero?.data;
/**
 * The WAIT step alone is not enough: a missing hero counts as 0 hit points, so this stays false
 * while a run is loading and while the hero is dead.
 */
const isAiming = () => step() === Step.WAIT && (hero()?.curHp ?? 0) > 0;
const enemies = () => EnemyManager.getInstance();
const cell = (column: number, row: number) => CellManager.getInstance().getCellByIndex(column, row) as GameCell;
const floor = () => LevelManager.getInstance().currentLevel.data.currentLevel;
const diamonds = () => ItemManager.getInstance().getNum(EItemID.DIAMOND);
/** Row and hit points of every occupant, from the top. */
const field = () => enemies().data_all.enemys.map(({ cell, data }) => [cell?.index_Y, data.hp_current]);

/** Positions of the drops of a kind. */
function lying(name: string): number[][] {
  // Only active nodes count. The result is sorted by x, because a restored scene need not hold its
  // nodes in the same order as the one that was left.
  const found: number[][] = [];
  GameScene.getInstance()?.node.walk((node) => node.name === name && node.active && found.push([node.x, node.y]));
  return found.sort(([a = 0], [b = 0]) => a - b);
}

/** Enters a chapter and empties the field in its first aim phase. */
async function start(...beasts: number[]): Promise<void> {
  // Prepares the player by requests to the server and enters the game only afterwards, so the
  // login already brings the beasts, the seats and the items.
  game = await openGame();
  // Every beast gets 50 of its own shards, for example item 104010 for beast 10, which the
  // synthesis below needs.
  const shards = Object.fromEntries(beasts.map((id) => [104000 + id, 50]));
  const items = { [EItemID.DIAMOND]: 100, [EItemID.SiritStone]: 10_000, [EItemID.SoulStone]: 80, ...shards };
  const player = await seasonedPlayer(game.services, { chapters: 5, items });
  for (const beastId of beasts) await player.post('beast/synthesis', proto.BeastSynthesis.create({ beastId }));
  // The loop sends 49 requests, one for each level from 1 up to 50, and the rank is raised last.
  // Without this the altar has no seat for a second beast. The requests wait for each other
  // because each level builds on the one before.
  if (beasts.length > 1) {
    for (let level = 1; level < SECOND_SEAT; level++) await player.get('altar/lvl/up');
    await player.get('altar/rank/up');
  }
  // Seats follow the order of the arguments: two beasts get positions 0 and 1, so the first one is
  // behind the button `skill0`. Without beasts both lists are empty.
  const position = [...beasts.keys()];
  await player.post('altar/site/opt', proto.AltarSiteOpt.create({ beastId: beasts, position }));
  await game.enter();
  await game.tapEach('btn_goFight');
  await game.until(hero);
  await playRun(game, isAiming, 60);
  // Removes the chapter's own monsters, so that the tests know who can be hit and who attacks.
  enemies().clearAll();
}

/** Closes the page and goes on with the run. */
async function reload(): Promise<void> {
  // Fits only a run for which the game asks whether to go on: it waits for `btn_yes`. The tutorial
  // resumes without that question, so its tests do not use this helper.
  program.restart();
  await game.enter();
  await game.tapEach('btn_yes');
}

/** Saves the game as an arriving chat message does, which can happen at any moment. */
const save = () => SaveManager.getInstance().saveGame();
const shoot = ({ pos_X, pos_Y }: GameCell): void => touchField(pos_X, pos_Y);

// The moments follow each other within one revive: the hero has just got up, the monsters move,
// the bonus from the volley is offered. The payment, the sweep and the bonus must survive at each
// of them.
test.each<[string, () => unknown]>([
  ['as soon as the hero stands', () => !hero()?.isDead()],
  ['while the monsters move', () => step() === Step.SHOW_SCENE],
  ['at the bonus choice', () => game.find('PrefabTip_Bonus')],
])('a paid revive keeps the sweep and the earned bonus when the page is closed %s', async (_when, moment) => {
  await start();
  const bonus = cell(3, 4);
  enemies().newEnemy_Bonus(bonus);
  // These two stand close to the hero and are meant for the sweep of the revive, while the archer
  // in row 1 is far enough away to stay. Their attack kills the hero right after the volley.
  for (const column of [0, 6]) enemies().newEnemy_Normal(cell(column, 7), ARCHER, HUGE, HUGE);
  enemies().newEnemy_Normal(cell(0, 1), ARCHER, HUGE, HUGE);
  const before = diamonds();
  shoot(bonus);
  await game.tapEach('btn_useCoin');
  await game.until(moment, 30);
  save();
  await reload();
  // The volley that hit the bonus is not repeated, so the choice can only appear if the earned
  // bonus was saved.
  await game.until('PrefabTip_Bonus', 20);
  await playRun(game, isAiming, 30);
  // `start` hands out 100 diamonds, enough to pay the price of 50 twice, so a second charge after
  // the reload would show up as 100.
  expect([hero()?.curHp, before - diamonds()]).toEqual([GameData.getInstance().getHp(), 50]);
  // A volley hardly scratches 1e12 hit points, and monsters that arrive later have far fewer. So
  // this counts the placed archers that are left: one of three, since the sweep took the two in
  // row 7.
  expect(field().filter(([, hp]) => Number(hp) > HUGE / 2)).toHaveLength(1);
});

test('a page that is closed at a bonus choice offers it again, after the same turn', async () => {
  await start();
  // Both cells are in column 3, so one volley can earn two bonuses and two choices follow each
  // other in the same turn.
  const [first, second] = [cell(3, 4), cell(3, 3)];
  for (const at of [first, second]) enemies().newEnemy_Bonus(at);
  // Cannot be killed and does no harm, so the field is never empty and the hero's hit points do
  // not matter.
  enemies().newEnemy_Normal(cell(0, 1), WALKER, HUGE, 0);
  shoot(first);
  const state = () => ({ floor: floor(), field: field(), bullets: GameData.getInstance().getTotalBullets() });
  const taken = () => BonusManager.getInstance().data_all.getGotBoundIds().length;
  const before = taken();
  // The first round closes the page with nothing picked, the second with one bonus picked and the
  // other one still due.
  for (const picks of [0, 1]) {
    // The number of taken bonuses has to match as well; otherwise the second round could take the
    // first choice, still on the screen after the tap, for the second one.
    await game.until(() => game.find('PrefabTip_Bonus_SellectItem') && taken() === before + picks, 60);
    await game.wait(1);
    const left = state();
    await reload();
    await game.until('PrefabTip_Bonus_SellectItem', 20);
    // Equal floor, field and bullets show that the turn was neither played again nor skipped, and
    // the count shows that a bonus picked before the reload is not lost.
    expect([state(), taken()]).toEqual([left, before + picks]);
    await game.wait(1);
    await game.tap('PrefabTip_Bonus_SellectItem');
  }
  await game.until(isAiming, 30);
  expect(taken()).toBe(before + 2);
});

test("a partner's revive goes on when the page is closed before the hero stands", async () => {
  await start();
  // The 2 is the number of revives, which the last line expects to be 1 after a single death.
  HeroSkillManager.getInstance().revive.setRelife(2, 500, 0);
  enemies().newEnemy_Normal(cell(0, 1), ARCHER, HUGE, HUGE);
  shoot(cell(3, 4));
  // Closes the page in the short time between the death and the partner's revive, so the saved
  // hero is a dead one.
  await game.until(() => hero()?.isDead(), 30);
  save();
  await reload();
  await game.until(isAiming, 30);
  // One of two revives is used: 2 would mean that it came for free, 0 that the reload used
  // another. No `btn_giveUp` means that the player is not asked to pay for a revive.
  expect([HeroSkillManager.getInstance().revive.getSaveObj().reLifeTime, game.find('btn_giveUp')]).toEqual([1, null]);
});

test('a volley counts as spent when the page is closed while the monsters move', async () => {
  await start();
  enemies().newEnemy_Normal(cell(0, 1), WALKER, HUGE, 0);
  const before = floor();
  shoot(cell(3, 4));
  await game.until(() => step() === Step.SHOW_SCENE, 60);
  save();
  await reload();
  await playRun(game, isAiming, 30);
  // With the floor at 3 before the shot, 4 is right: 3 would give the player the volley again, and
  // 5 would count the turn twice.
  expect(floor()).toBe(before + 1);
});

// With 0 s the page closes before the game has saved the skill, so everything goes back to the
// save made before it. With 2 s everything is kept. A mixture, such as a spent skill without its
// damage, fails in both cases.
test.each([0, 2])('a beast skill and its effects are saved together, %f s after its last arrow', async (seconds) => {
  await start(ARROW_BEAST);
  // The boss has hit points for 700 times the hero's attack, so it is hurt by the arrows, and it
  // loses the heals that the snapshot looks for.
  enemies().newEnemy_Boss(cell(3, 2), BOSS, 700 * GameData.getInstance().getAttack(), 0, { monsterAttack: 10 });
  enemies().newEnemy_Normal(cell(0, 5), WALKER, HUGE, 0);
  const state = () => ({
    isSpent: BeastSkillManager.getInstance().isUsedSkill(ARROW_BEAST),
    field: field(),
    heals: lying('PrefabsGame_DropItem'),
  });
  // Fixes the state that the 0 s case must return to.
  save();
  const unspent = state();
  await game.tap('skill0/img_use');
  shoot(cell(3, 4));
  await game.until(() => state().isSpent && isAiming());
  await game.wait(seconds);
  const spent = state();
  // Makes sure that the skill left something on the field; without drops the comparison would not
  // cover them.
  expect(spent.heals).not.toEqual([]);
  await reload();
  await game.until(isAiming);
  await game.wait(1);
  expect(state()).toEqual(seconds > 0 ? spent : unspent);
});

// The order of the arguments matters: the ice beast takes the first seat and is the one that
// `skill0` uses.
test("a reload after a beast's skill keeps the monsters' tries to resist ice, and auto battle from using another", async () => {
  await start(ICE_BEAST, STORM_BEAST);
  // The walkers stand in row 8, right before the hero, where auto battle would have a reason to
  // use the storm.
  for (const column of [2, 3, 4]) enemies().newEnemy_Normal(cell(column, 8), WALKER, HUGE, 0);
  const tries = () => enemies().data_all.enemys.map(({ data }) => data.frozenAntibodyTempFlag);
  const beasts = BeastSkillManager.getInstance();
  await game.tap('skill0/img_use');
  shoot(cell(3, 7));
  await game.until(() => beasts.isUsedSkill(ICE_BEAST) && isAiming());
  await game.wait(3);
  const before = tries();
  // Each walker must have met the ice by now, or the comparison after the reload would prove
  // nothing.
  expect(before).not.toContain(-1);
  await reload();
  await game.until(isAiming);
  expect(tries()).toEqual(before);
  AutoManager.getInstance().setAuto(true);
  await game.until(() => step() === Step.SHOOTING, 20);
  // Shooting has begun, so auto battle has made its decision for this turn. The skill used before
  // the reload still counts, and the storm stays unused.
  expect(BeastSkillManager.getInstance().isUsedSkill(STORM_BEAST)).toBe(false);
});

test('the dog that is freed in the tutorial keeps its bones when the page is loaded again', async () => {
  game = await openGame();
  await game.enter();
  await playRun(game, () => isAiming() && HeroManager.getInstance().getInfoById(DOG)?.getIsActive());
  const bullets = GameData.getInstance().getTotalBullets();
  expect(bullets).toContain(BONE);
  // The label reads "bullets: N" and must agree with the list, bones included.
  expect(game.find('lb_bullet')?.text).toBe(`子弹:${bullets.length}`);
  program.restart();
  await game.enter();
  await playRun(game, () => hero() && isAiming(), 30);
  expect(GameData.getInstance().getTotalBullets()).toEqual(bullets);
});

test('a page that is closed while the tutorial waits for a tap goes on from there', async () => {
  game = await openGame();
  await game.enter();
  const state = () => ({
    ...{ floor: floor(), field: field(), hp: hero()?.curHp, attack: GameData.getInstance().getAttack() },
    ...{ bullets: GameData.getInstance().getTotalBullets(), loot: LevelManager.getInstance().level_normal.run.dropMap },
  });
  // Plays until `moment`, restarts and waits until `again` holds, then expects the same state. The
  // two differ where the game returns to an earlier screen than the one that was closed.
  const closeAt = async (moment: () => unknown, again = moment): Promise<void> => {
    await playRun(game, moment);
    const left = state();
    program.restart();
    await game.enter();
    await game.until(again, 20);
    expect(state()).toEqual(left);
  };
  // Gives undefined while no dialogue is open, so it can be polled.
  const says = (text: string) => () => game.find('PrefabsGame_GuidePlot/lb_talk')?.text.startsWith(text);
  const isPresented = () => game.find('HeroSummonShow');
  const boss = () => enemies().getEnemyByType(EEnemy_Type.BOSS) as Enemy_Boss | null;
  await closeAt(says('获得了一把剑'));
  await closeAt(isPresented);
  // Closed while the dog speaks ("Woof"), the game comes back to the presentation that precedes
  // its words.
  await closeAt(says('汪'), isPresented);
  await playRun(game, boss);
  boss()?.setTotalHp(HUGE); // it survives the first volley
  await closeAt(says('对！'));
  await playRun(game, isAiming, 60);
  expect(HeroManager.getInstance().data_all.findHeroById(DOG)).not.toBeNull();
});

test.each([
  ['on the field, until the next volley', 0],
  ['while the player reads about the hero, after the attack', 10],
])('a hero whose cage opens in the last row is still free when the page is closed %s', async (_when, attack) => {
  await start();
  // Empties place 1 of the team, so the freed hero can step in; the last line expects it there.
  HeroManager.getInstance().data_all.reqChangeTeamInfo(1, 0);
  await game.wait(1);
  // With this many hit points no volley can break the cage, so it opens only by reaching the last
  // row.
  enemies().newEnemy_Cage(cell(0, 8), CAGED, 20).data.hp_current = HUGE;
  enemies().newEnemy_Normal(cell(3, 1), attack > 0 ? ARCHER : WALKER, HUGE, attack);
  const next = floor() + 1;
  const state = () => [hero()?.curHp, floor(), field(), lying('PrefabsGame_DropHero')];
  const isPresented = () => game.find('HeroSummonShow');
  // Covers both cases: the hero is presented at once, or lies on the field while the player aims
  // again.
  const isOpen = () => isPresented() || (isAiming() && !enemies().getEnemyByType(EEnemy_Type.SCENE_ITEM_CAGE));
  shoot(cell(3, 4));
  await game.until(isOpen, 60);
  expect(isPresented() !== null).toBe(attack > 0);
  await game.wait(1);
  save();
  const left = state();
  await reload();
  await game.until(isOpen, 20);
  await game.wait(1);
  expect(state()).toEqual(left);
  await playRun(game, isPresented, 60);
  await playRun(game, isAiming, 60);
  const { info } = HeroManager.getInstance().data_all.findHeroById(CAGED)?.data ?? {};
  // From floor 3, `next` is 4. After an attack the hero joins in that same turn, so the floor is
  // 4. Without one it lies there until another volley is over, so the floor is 5.
  expect([floor(), info?.teamIndex]).toEqual([attack > 0 ? next : next + 1, 1]);
});

// For a refused result the game goes straight back to the camp, for a paid one it shows the result
// panel, hence the different exits.
test.each([
  [CAGED, 'refused', 'btn_goFight'],
  [OWNED, 'paid', 'btn_backHome'],
])('freed hero %i fights in the team after midnight, too, and leaves it when the run is %s', async (id, end, exit) => {
  await start();
  const roster = HeroManager.getInstance().data_all;
  const team = () => [GameData.getInstance().getAttack(), roster.teams.map(({ hero }) => hero?.id)];
  roster.reqChangeTeamInfo(1, 0);
  await game.wait(1);
  const before = [...team(), roster.getInfoById(id)?.lv];
  enemies().newEnemy_Cage(cell(3, 4), id, 20);
  enemies().newEnemy_Normal(cell(0, 1), WALKER, HUGE, 0);
  shoot(cell(3, 4));
  // The main hero has index 0, so a truthy index means that the freed hero has a place beside it.
  await playRun(game, () => isAiming() && roster.getInfoById(id)?.teamIndex, 60);
  const free = team();
  // Sleeps until one second after the server's midnight, so the day changes during the run.
  game.sleep(ServeTimeUtils.Instance.zeroTime - ServeTimeUtils.Instance.getTime() + 1);
  await game.wait(2);
  expect(team()).toEqual(free);
  // In the refused case a copy goes out first and its reply is ignored. The game's own request
  // then meets a run that is already settled and is turned down. Other requests pass unchanged.
  const { send } = http;
  http.send = async (request) => {
    const headers = { ...request.headers, 'Content-Type': 'application/protobuf' };
    // The same request under another number settles the run first.
    if (end === 'refused' && request.url.endsWith('fight/result')) await send({ ...request, headers });
    return send(request);
  };
  HeroManager.getInstance().mainHero?.beAttack(HUGE);
  await game.tapEach('btn_giveUp');
  await game.until(exit, 20);
  // Attack, team and the hero's level must all be as before the cage, whichever way the run ended.
  expect([...team(), roster.getInfoById(id)?.lv]).toEqual(before);
});

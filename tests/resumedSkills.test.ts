/*
 * Checks that cooldowns, spent beast skills and a raised wall survive closing the game, in each
 * mode that can be resumed here. `start` prepares a player with one beast and one partner, enters
 * the chosen mode and stops at the first aim phase. `skillState` is the snapshot that the tests
 * compare around `restart`. The page is shared through `game`, which `start` opens and the hook
 * below closes.
 */
import { afterEach, expect, test } from 'vitest';
import { CellManager } from '#battle/core/CellManager';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import type { GameCell } from '#battle/core/GameCell';
import { GameControl } from '#battle/core/GameControl';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { program } from '#engine';
import { game as proto } from '#proto';
import { EItemID, EItemJumpId } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import { goToSource } from '#ui/tips/goToSource';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';
import { touchField } from './touchField.ts';

const { HEROSKILL, SHOOTING } = EGameControl_Step;
/** The beast whose skill raises a wall, and a partner whose skill has a cooldown of 4 turns. */
const [WALL_BEAST, PARTNER] = [14, 2];
const WALL_COLUMN = 0;
const DAYS_UNTIL_SEASON = 3;

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

const step = () => GameControl.getInstance().step;
const battle = () => game.state().battle as { mode: string; floor: number; isWaiting: boolean; hp: number };
/**
 * The mode is checked too, because the state can also be read at the camp, where nobody aims.
 */
const isAiming = () => battle().mode !== 'home' && battle().isWaiting && battle().hp > 0;
const wallCell = () => CellManager.getInstance().getCellByIndex(WALL_COLUMN, 9) as GameCell;

/**
 * Combines what the managers know with what is on the screen: `hasIcon` catches a skill that is
 * spent but still offered. `cooldown` is undefined if the partner is not in the team.
 */
const skillState = () => ({
  floor: battle().floor,
  isSpent: BeastSkillManager.getInstance().isUsedSkill(WALL_BEAST),
  hasIcon: game.find('skill0/icon') !== null,
  hasWall: BeastSkillManager.getInstance().processWall(wallCell().pos_X),
  cooldown: HeroManager.getInstance().data_all.findHeroById(PARTNER)?.skill?.cdFt,
});

async function tapWhenShown(name: string): Promise<void> {
  await game.until(name);
  // Gives a panel time to finish opening, since its button can be found before that.
  await game.wait(1);
  await game.tap(name);
}

/**
 * Each entry ends with the tap that begins the fight; `start` then plays on to the aim phase.
 */
const ENTRIES = {
  chapter: () => tapWhenShown('btn_goFight'),
  async tower() {
    goToSource(EItemJumpId.Tower, true);
    await tapWhenShown('btn_enter');
  },
  async 'ranked match'() {
    await tapWhenShown('btn_rankCompe');
    await tapWhenShown('btn_enter');
  },
};

async function start(mode: keyof typeof ENTRIES): Promise<void> {
  game = await openGame();
  const items = { [EItemID.EXP]: 1e6, [EItemID.HeroUpCoin]: 90_000, 103002: 50, 104014: 30 };
  const player = await seasonedPlayer(game.services, { chapters: 12, items });
  // Four requests raise the partner from level 1 to 5. They run before the team change, and all of
  // it before the login.
  for (let level = 1; level < 5; level++)
    await player.post('hero/lvl/up', proto.ReqHeroLevelUp.create({ heroId: PARTNER }));
  await player.post('team/change', proto.ReqPosChange.create({ opt: 2, index: 1, heroId: PARTNER }));
  await player.post('beast/synthesis', proto.BeastSynthesis.create({ beastId: WALL_BEAST }));
  await player.post('altar/site/opt', proto.AltarSiteOpt.create({ beastId: [WALL_BEAST], position: [0] }));
  // Moves the server's clock before the player logs in, so the game sees the later day from the
  // beginning.
  game.services.world.moveClock(DAYS_UNTIL_SEASON * DAY);
  await game.enter();
  await ENTRIES[mode]();
  await playRun(game, isAiming, 60);
  // Lets the hero outlive the many turns that a test may need until the partner's skill is due.
  HeroManager.getInstance().mainHero?.data.resetHp(1e12, 1e12);
}

/** Closes the game, opens it again, leaves the question open for a while and accepts it. */
async function restart(): Promise<void> {
  program.restart();
  await game.enter();
  await tapWhenShown('btn_yes');
  // Waits for a living hero and not for the aim phase, because a run can also resume in the middle
  // of a step, as the last test expects.
  await game.until(() => battle().hp > 0, 20);
  await game.wait(1);
}

async function raiseWall(): Promise<void> {
  await game.tap('skill0/img_use');
  touchField(wallCell().pos_X, wallCell().pos_Y);
  // Using the skill does not end the turn: the player is aiming again on the same floor, now with
  // the wall.
  await game.until(() => skillState().isSpent && isAiming());
}

test.each(['chapter', 'tower', 'ranked match'] as const)(
  'a resumed %s keeps cooldowns, spent beast skills and the wall',
  async (mode) => {
    await start(mode);
    const fresh = skillState();
    // The partner's cooldown of 4 already stands at 3 in the first aim phase.
    expect(fresh).toMatchObject({ isSpent: false, hasIcon: true, hasWall: false, cooldown: 3 });
    await restart();
    expect(skillState()).toEqual(fresh);

    await raiseWall();
    const spent = skillState();
    // Floor and cooldown come from `fresh`, so raising the wall must not count as a turn.
    expect(spent).toEqual({ ...fresh, isSpent: true, hasIcon: false, hasWall: true });
    await restart();
    expect(skillState()).toEqual(spent);
    game.sleep(DAY); // a day change saves the game during the login
    await restart();
    expect(skillState()).toEqual(spent);
  },
);

test('a wall ends with its volley, also when the game is closed during the volley', async () => {
  await start('chapter');
  await raiseWall();
  await playRun(game, () => step() === SHOOTING, 20);
  await restart();
  await playRun(game, isAiming, 60);
  // One turn has passed, from 3 to 2. A cooldown of 3 would mean that the volley was forgotten, 1
  // that it counted twice. The wall is gone, but the skill stays spent.
  expect(skillState()).toMatchObject({ isSpent: true, hasWall: false, cooldown: 2 });
});

test('a partner skill that was interrupted by closing the game is cast after the resume', async () => {
  await start('ranked match');
  await playRun(game, () => step() === HEROSKILL, 300);
  const { floor } = battle();
  await restart();
  // Looks at the step soon after the resume, before the skill is over: the run must return to the
  // cast and not skip to aiming.
  expect(step()).toBe(HEROSKILL);
  await game.until(isAiming);
  // The cooldown is back at its full 4, which only a cast does, and the floor is the one on which
  // the game was closed.
  expect(skillState()).toMatchObject({ floor, cooldown: 4 });
});

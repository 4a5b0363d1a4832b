/*
 * Runs beast skills in a simulated battle and checks damage, buffs, the return to aiming,
 * automatic use and saving. Before each test three beasts are seated, the attack is fixed and a
 * fresh field starts in the waiting step. A test then places monsters, uses a skill through the
 * manager and lets `field.play` advance the battle by some seconds, because effects arrive only
 * after delays. The managers are shared singletons, so the order of seating, clearing and playing
 * matters.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { battleHooks } from '../../core/battleHooks.ts';
import { ComboManager } from '../../core/ComboManager.ts';
import { EGameControl_Step } from '../../core/EGameControl_Step.ts';
import type { Enemy_Monster } from '../../enemies/Enemy_Monster.ts';
import { loadBattle, TestField } from '../../enemies/TestField.testing.ts';
import { BeastSkillManager } from '../BeastSkillManager.ts';
import type { Hero } from '../Hero.ts';
import { EHero_Buff } from '../HeroConsts.ts';
import { HeroManager } from '../HeroManager.ts';
import { HeroSkillManager } from '../HeroSkillManager.ts';
import { BeastSkillUtil } from './BeastSkillUtil.ts';

const { WAIT, SKILL, SHOOTING } = EGameControl_Step;
/**
 * These are row ids of the skill table, as `useSkill` expects them. They match the numbers of
 * `EBeastSkillType`, but an effect is chosen by the row's `skillType`, not by its id.
 */
const [WIND, SIGHT, HEAL, COMBOS, ICICLE, ATTACK, ARROWS, TOTEM, WALL, GUARD] = [1, 5, 6, 7, 8, 9, 10, 11, 14, 15];
const [LIGHTNING, FIRE, ICE, MORE_COMBOS, PARTNERS] = [2, 3, 4, 12, 13];
const HP = 1e9;
/**
 * A copy taken before any test replaces `altar`, so that `afterEach` can put the original hooks
 * back.
 */
const plain = { ...battleHooks };

let field: TestField;
let skills: BeastSkillManager;
let hero: Hero;

beforeAll(async () => {
  await loadBattle();
  BeastSkillManager.getInstance().parseConf();
});

beforeEach(() => {
  seat(1, WIND, ICICLE, HEAL);
  // Skill values are per mille of the attack, so with an attack of 1000 the damage equals the
  // value: 40,000 per mille deals 40,000.
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(1000);
  field = new TestField();
  field.control.step = WAIT;
  skills = BeastSkillManager.getInstance();
  hero = field.addHero(1000);
});

afterEach(() => Object.assign(battleHooks, plain));

/** Seats beasts on the altar. Call it before the battle is reset. */
function seat(stage: number, ...site: number[]): void {
  battleHooks.altar = () => ({ stage, site });
}

const put = (column: number, row: number, hp = HP): Enemy_Monster =>
  field.enemies.newEnemy_Normal(field.cell(column, row), 11, hp, 0);
const lost = ({ data }: Enemy_Monster): number => data.hp_total - data.hp_current;
const isHurt = (monster: Enemy_Monster): boolean => lost(monster) > 0;

test('sums the values of all stages, in the numbers and in the description', () => {
  // Stage 0 is raised to 1 and stage 7 lowered to 5, which is why the first two and the last two
  // rows are equal. Stage 2 adds 16,000 to the first slot and nothing to the second.
  const values = [0, 1, 2, 5, 7].map((stage) => BeastSkillUtil.getEffectValues(TOTEM, stage).slice(0, 2));
  expect(values).toEqual([
    [80000, 2],
    [80000, 2],
    [96000, 2],
    [136000, 3],
    [136000, 3],
  ]);
  expect(BeastSkillUtil.getSkillEffectStr(ATTACK, 0)).toContain('<color=#ED6E4C>33%</color>');
});

describe('in battle', () => {
  it('hits the picked area, also at an edge, and returns to aiming', () => {
    const [inside, outside] = [put(1, 1), put(4, 4)];
    // The area around (0, 0) reaches to (1, 1), so the first monster stands in its corner and the
    // second well outside.
    skills.useSkill(WIND, { cell: field.cell(0, 0) });
    expect([field.control.step, skills.isUsedSkill(WIND)]).toEqual([SKILL, false]);
    field.play(0.7);
    expect(isHurt(inside)).toBe(false); // the beast's entrance is still playing
    field.play(2);
    expect([isHurt(inside), isHurt(outside), skills.isUsedSkill(WIND)]).toEqual([true, false, true]);
    expect(field.control.step).toBe(WAIT);
  });

  it.each([
    [LIGHTNING, 40_000, 0],
    [FIRE, 17_100, 11_429],
    [ICE, 38_000, 0],
  ])('area skill %i deals the damage that its text names', (id, damage, burn) => {
    const monster = put(3, 3);
    skills.useSkill(id, { cell: field.cell(3, 3) });
    field.play(2);
    expect(lost(monster)).toBe(damage);
    // The burn must not be part of the hit itself; one round of the monster adds it. For the
    // skills without a burn, the round must add nothing.
    monster.doRound();
    expect(lost(monster)).toBe(damage + burn);
    expect(BeastSkillUtil.getSkillEffectStr(id, 1)).toContain(`${damage / 10}%`);
  });

  it('adds combos to every hundred of the next volley', () => {
    put(3, 3);
    skills.useSkill(MORE_COMBOS);
    field.play(6);
    const combos = ComboManager.getInstance();
    // No combo is learned, so this is 375 steps that count four each.
    expect(combos.comboShowNum).toBe(1500);
    combos.start();
    for (let hit = 0; hit < 100; hit++) combos.combo();
    // The 100 hits count themselves, and the bonus for reaching a hundred adds another 100.
    expect(combos.comboNum).toBe(200);
  });

  it('doubles the damage of partner skills and brings them forward by a turn', () => {
    const monster = put(3, 3);
    field.level.currentLevel.data.currentLevel = 5;
    HeroManager.getInstance().getInfoById(2)?.skill.resetLV(1);
    HeroManager.getInstance().newHero(2);
    HeroSkillManager.getInstance().checkDoOneCD(false, 3);
    skills.useSkill(PARTNERS);
    field.play(5);
    // 32,000 is the partner's damage without the boost. The partner's cast has to bring the battle
    // back to waiting, because the beast skill leaves the ending to it.
    expect([lost(monster), field.control.step]).toEqual([2 * 32_000, WAIT]);
  });

  it('drops an icicle on the lowest enemy', () => {
    const [high, low] = [put(3, 2), put(3, 6)];
    skills.useSkill(ICICLE);
    field.play(2);
    expect([lost(high), lost(low)]).toEqual([0, 320_000]);
  });

  it('lets the last death end the turn', () => {
    const last = put(3, 6, 10);
    const ends = vi.spyOn(field.control, 'skillOver');
    skills.useSkill(ICICLE);
    field.play(2);
    // The kill takes the battle out of the skill step, so the guard in `over` must keep the skill
    // from ending the turn a second time.
    expect([last.data.isDie, ends.mock.calls.length]).toEqual([true, 0]);
  });

  it.each([
    [SIGHT, [EHero_Buff.SuperLine]],
    [HEAL, [EHero_Buff.ContinueAddHp]],
    [ATTACK, [EHero_Buff.AddAtk3]],
    [GUARD, [EHero_Buff.ContinueAddHp, EHero_Buff.Invincible]],
  ])('buffs the main hero: skill %i', (id, buffs) => {
    put(3, 3);
    // Starting at 100 of 1000 hit points leaves room for healing, so a rise can only be missed if
    // the buff does not heal.
    hero.data.resetHp(100, 1000);
    skills.useSkill(id);
    field.play(1);
    expect(buffs.every((buff) => hero.buffs.has(buff))).toBe(true);
    expect(hero.data.curHp > 100).toBe(buffs.includes(EHero_Buff.ContinueAddHp));
    field.play(1);
    expect(field.control.step).toBe(WAIT);
  });

  it('shoots a rain of arrows, and combos count four times while none is learned', () => {
    const monster = put(3, 3);
    const shown = vi.spyOn(ComboManager.getInstance(), 'beastSkillCombo');
    skills.useSkill(ARROWS);
    field.play(6);
    expect([isHurt(monster), field.control.step]).toEqual([true, WAIT]);
    skills.useSkill(COMBOS);
    field.play(6);
    expect([shown.mock.calls.length, ComboManager.getInstance().comboShowNum]).toEqual([250, 1000]);
    expect([field.control.step, ComboManager.getInstance().isStart]).toEqual([WAIT, false]);
  });

  it('raises a wall that lasts one volley', () => {
    put(3, 3);
    skills.useSkill(WALL, { cell: field.cell(2, 8) });
    field.play(2);
    const stands = (column: number): boolean => skills.processWall(field.cell(column, 8).pos_X);
    // The wall is two columns wide and starts at the picked one, so it covers columns 2 and 3.
    expect([1, 2, 3, 4].map(stands)).toEqual([false, true, true, false]);
    field.control.step = SHOOTING;
    field.play(0.1);
    expect(stands(2)).toBe(true);
    field.control.step = WAIT;
    field.play(0.1);
    expect(stands(2)).toBe(false);
  });

  it('rewards each use from the fourth rank on', () => {
    put(3, 3);
    for (const [stage, isRewarded] of [
      [3, false],
      [4, true],
    ] as const) {
      // The stage without a reward comes first, as a buff left over from the other would spoil its
      // check. Clearing follows the seating, so that the manager starts from the new altar.
      seat(stage);
      skills.clearAll();
      skills.useSkill(SIGHT);
      field.play(2);
      expect(hero.buffs.has(EHero_Buff.AddAtk2)).toBe(isRewarded);
    }
  });
});

describe('auto battle', () => {
  const { NORMAL, TOWER } = EGame_StageType;
  const auto = (mode: EGame_StageType = NORMAL): boolean => {
    const isUsed = skills.checkAutoUseBeastSkill(mode);
    field.play(3);
    return isUsed;
  };

  it('uses one a turn when a monster has come to the last row', () => {
    put(3, 4);
    expect(auto()).toBe(false);
    put(5, 8);
    // The second call is refused because the turn's use is spent. After the reset the next seated
    // skill, the icicle, gets its turn.
    expect([auto(), auto(), skills.isUsedSkill(WIND), skills.isUsedSkill(ICICLE)]).toEqual([true, false, true, false]);
    skills.resetIsUsedSelfRound();
    expect([auto(), skills.isUsedSkill(ICICLE)]).toEqual([true, true]);
  });

  it('heals below half of the hit points, and uses all other skills at once in the tower', () => {
    put(3, 4);
    hero.data.resetHp(500, 1000);
    // Exactly half of the hit points is not low enough: the wind and the icicle are used, then the
    // heal is held back until 499.
    expect([auto(TOWER), auto(TOWER), auto(TOWER)]).toEqual([true, true, false]);
    hero.data.resetHp(499, 1000);
    expect([auto(TOWER), skills.isUsedSkill(HEAL)]).toEqual([true, true]);
  });
});

test('a saved run keeps the used skills; a new run starts with all of them', () => {
  put(3, 3);
  skills.useSkill(WIND);
  skills.setIceWall(0, 2, 5);
  field.play(2);
  skills.resetSaveObj();
  // The round trip through JSON detaches the save from the manager's own object, so clearing
  // cannot change it, and shows that it survives being stored as text.
  const save = JSON.parse(JSON.stringify(skills.getSaveObj()));
  skills.clearAll();
  expect(skills.isUsedSkill(WIND)).toBe(false);
  skills.setSaveObj(save);
  field.play(1); // steps run while the player is asked whether to resume
  skills.continueGame();
  skills.resetSaveObj();
  expect([skills.isUsedSkill(WIND), skills.processWall(field.cell(0, 8).pos_X)]).toEqual([true, true]);
  expect(skills.getSaveObj()).toEqual(save);
});

/*
 * Checks how monsters behave over the turns of a battle, on a real field with 7 columns and rows 0
 * (top) to 8 (next to the heroes). Each test builds its own `TestField`, places monsters by column
 * and row, triggers a phase such as `scroll`, `checkAttack` or a death, and then compares cells,
 * hit points and flags. Effects that take game time, such as jumps, shots and heals, show their
 * result after `play` has run enough seconds. Managers such as `BonusManager` are singletons that
 * outlive a field, so whatever a test spies on must be restored before the next one.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { EDamage_Direction, EFlag_Type } from '#shell/data/GameConsts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Buff } from './EnemyConst.ts';
import { loadBattle, TestField } from './TestField.testing.ts';

beforeAll(loadBattle);
// Without this, a mocked value such as the ice kill bonus below would stay on the shared bonus
// data and change later tests.
afterEach(() => vi.restoreAllMocks());

const HIT = { type: ILevelAnalyDamageType.bullet, flag: EFlag_Type.Physics };

/** Monsters on all free cells of these rows. */
function fill(field: TestField, rows: number[], id = 11): Enemy_Monster[] {
  // The free cells are collected before the first monster is created, so cells already held, such
  // as those under a boss, are skipped and the new monsters do not affect the choice.
  const free = field.grid.field.filter((cell) => rows.includes(cell.index_Y) && !cell.enemy);
  return free.map((cell) => field.enemies.newEnemy_Normal(cell, id, 100, 0));
}

// The walk is still under way when the step becomes WIN. Playing 5 seconds lets the walk's end
// arrive late, and it must not replace the final step.
it('does not let the player aim again when the run was won while the heroes walked', () => {
  const field = new TestField();
  field.addHero();
  field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 100, 0);
  field.control.startMoveHero();
  field.control.changeStep(EGameControl_Step.WIN);
  field.play(5);
  expect(field.control.step).toBe(EGameControl_Step.WIN);
});

/**
 * Gives "column,row", so that one array comparison covers several monsters. A monster without a
 * cell gives "undefined,undefined" and fails the comparison instead of throwing.
 */
const placeOf = (enemy: Enemy_Monster): string => `${enemy.cell?.index_X},${enemy.cell?.index_Y}`;

it.each([
  ['a boss pushed back by a revive', (field: TestField) => field.enemies.backEnemy()],
  ['a cage', (field: TestField) => field.level.currentLevel.addEnemy_top([11, 11, 11], 1, true, 1)],
])('buries no split monster under %s', (_newcomer, arrive) => {
  // Where monsters land depends on chance, so the rule is tried on 60 seeds, and the failure
  // message names the seed to rerun.
  for (let seed = 1; seed <= 60; seed++) {
    const field = new TestField(seed);
    const { enemies } = field;
    enemies.newEnemy_Boss(field.cell(3, 7), 12, 1000);
    for (const [column, row] of [
      [4, 5],
      [1, 2],
      [3, 2],
      [5, 2],
    ] as const) {
      // Monster 13 leaves two children when it dies. If the newcomer kills one while claiming its
      // cells, the children need places at the same moment, and they must not end up beneath it.
      enemies.newEnemy_Normal(field.cell(column, row), 13, 100, 0);
    }
    arrive(field);
    // A monster counts as buried when at least one cell it believes it covers names another
    // occupant. This is taken before the scroll, which could move the monsters and hide the
    // overlap.
    const buried = enemies.data_all.enemys.filter((one) => one.getMyCells().some(({ enemy }) => enemy !== one));
    field.scroll();
    expect([buried.length, field.cell(0, 0).enemy?.data.id], `seed ${seed}`).toEqual([0, undefined]);
  }
});

describe('the scroll', () => {
  it('moves walkers down one row, unless the occupant below stays', () => {
    const field = new TestField();
    const { enemies } = field;
    const walker = enemies.newEnemy_Normal(field.cell(0, 1), 11, 100, 0);
    const held = enemies.newEnemy_Normal(field.cell(1, 1), 11, 100, 0);
    const frozen = enemies.newEnemy_Normal(field.cell(1, 2), 11, 100, 0);
    const last = enemies.newEnemy_Normal(field.cell(2, 8), 11, 100, 0);
    const big = enemies.newEnemy_Big(field.cell(4, 2), 5, 100, 0); // jumpers of its size walk
    frozen.addBuff(EEnemy_Buff.Ice);
    field.scroll();
    // The walker goes from row 1 to 2. The monster at 1,1 stays because the frozen one below does
    // not leave 1,2, and the one in row 8 has no row left to enter.
    expect([walker, held, frozen, last, big].map(placeOf)).toEqual(['0,2', '1,1', '1,2', '2,8', '4,3']);
    // The big monster now stands at 4,3 and still holds 5,2, so its body extends to the right of
    // and above the cell that gives its place.
    expect(field.cell(5, 2).enemy).toBe(big);
    const order = enemies.data_all.enemys.map((enemy) => placeOf(enemy as Enemy_Monster));
    // The list is ordered by row from the top after the scroll, not by creation. Columns do not
    // break ties: in row 2 the frozen monster precedes the walker, although its column is higher.
    expect(order).toEqual(['1,1', '1,2', '0,2', '4,3', '2,8']);
  });

  it.each([5, 21, 30])('gives every jumper a free cell of its own, or lets it stay (monster %i)', (id) => {
    for (let seed = 1; seed <= 5; seed++) {
      const field = new TestField(seed);
      const boss = id > 5;
      const jumpers = boss
        ? [1, 5].map((x) => field.enemies.newEnemy_Boss(field.cell(x, 3), id, 1000))
        : fill(field, [1, 2, 3], id);
      field.scroll();
      field.play(2);
      const taken = field.grid.field.filter((cell) => cell.enemy).length;
      // Two bosses of 3 by 3 cells hold 18 cells, and three rows of 7 single monsters hold 21. A
      // higher count means that a jumper left an old cell occupied, a lower one that two share a
      // cell.
      expect(taken).toBe(boss ? 18 : 21);
      for (const jumper of jumpers) expect(jumper.getMyCells().every((cell) => cell.enemy === jumper)).toBe(true);
    }
  });

  it('leaves a jumper where it is on a full field', () => {
    const field = new TestField();
    const jumper = field.enemies.newEnemy_Normal(field.cell(3, 0), 5, 100, 0);
    // Rows 0 and 1 keep free cells, so the jumper is expected to stay even though its immediate
    // surroundings are open.
    fill(field, [2, 3, 4, 5, 6, 7, 8]);
    field.scroll();
    expect(placeOf(jumper)).toBe('3,0');
  });

  it('makes room where a boss lands', () => {
    const field = new TestField();
    const boss = field.enemies.newEnemy_Boss(field.cell(1, 4), 6, 1000);
    // The boss already holds its cells, so the rest of rows 1 to 8 is filled around it and it
    // cannot land without displacing someone.
    const others = fill(field, [1, 2, 3, 4, 5, 6, 7, 8]);
    field.scroll();
    expect(boss.getMyCells().every((cell) => cell.enemy === boss)).toBe(true);
    const left = others.filter(({ data }) => !data.isDie);
    expect(left.length).toBeLessThan(others.length);
    // The survivors must still own their cells, otherwise the boss would have overwritten one
    // without removing its monster.
    expect(left.every((enemy) => enemy.cell?.enemy === enemy)).toBe(true);
  });

  it('waits for teleporting monsters to land', () => {
    const field = new TestField();
    field.enemies.newEnemy_Boss(field.cell(3, 3), 21, 1000);
    const holds = [
      vi.spyOn(field.control, 'addSpecialEnemyMoveNum'),
      vi.spyOn(field.control, 'delSpecialEnemyMoveNum'),
    ];
    field.scroll();
    // The spies still call the real methods. The hold is taken during the scroll and released
    // after landing, and the two counts must match or the turn would keep waiting.
    expect(holds.map((hold) => hold.mock.calls.length)).toEqual([1, 0]);
    field.play(1);
    expect(holds.map((hold) => hold.mock.calls.length)).toEqual([1, 1]);
  });
});

describe('an attack', () => {
  /** Returns the main hero's damage from one monster in an attack phase, and whether the monster remains. */
  function attack(id: number, row: number, change?: (monster: Enemy_Monster) => void): [lost: number, stays: boolean] {
    const field = new TestField();
    const hero = field.addHero();
    const before = hero.data.curHp;
    const monster = field.enemies.newEnemy_Normal(field.cell(2, row), id, 1000, 100);
    // Buffs go on after the monster is placed but before `checkAttack`, which decides who acts.
    change?.(monster);
    const seconds = field.enemies.checkAttack();
    // `checkAttack` returns the length of the attack phase in seconds. The extra 1.5 seconds let
    // the last hits reach the hero before its hit points are read.
    field.play(seconds + 1.5);
    return [before - hero.data.curHp, !monster.data.isDie];
  }

  // Columns are monster id, row, hit points lost and whether the monster stays. With an attack of
  // 100, the fighter deals all of it, the archers 20 and the short shot 35, which reaches the
  // heroes from row 4 but not from row 3.
  it.each([
    ['a fighter from afar', 11, 7, 0, true],
    ['a fighter before the heroes, who is then gone', 11, 8, 100, false],
    ['an archer from the top', 9, 0, 20, true],
    ['an archer on the last row', 9, 8, 20, false],
    ['a jumping archer on the last row', 5, 8, 20, true],
    ['a short shot out of range', 1, 3, 0, true],
    ['a short shot in range', 1, 4, 35, true],
  ])('%s', (_name, id, row, lost, stays) => {
    expect(attack(id, row)).toEqual([lost, stays]);
  });

  it('needs a monster that can act, is multiplied by berserk, and hits a disarmed attacker itself', () => {
    expect(attack(9, 3, (monster) => monster.addBuff(EEnemy_Buff.Ice))).toEqual([0, true]);
    expect(attack(9, 3, (monster) => monster.addBuff(EEnemy_Buff.Dizzy))).toEqual([0, true]);
    // The buff value 10 is a factor: the archer's usual 20 becomes 200.
    expect(attack(9, 3, (monster) => monster.addBuff(EEnemy_Buff.KuangBao, 9, [10]))).toEqual([200, true]);
    // `attack` returns only the damage and whether the monster stays, so the callback keeps the
    // monster itself for the checks below.
    let disarmed: Enemy_Monster | undefined;
    const result = attack(11, 8, (monster) => {
      disarmed = monster;
      monster.addBuff(EEnemy_Buff.JiaoXie, 9, [1000]);
    });
    expect(result).toEqual([0, true]);
    expect(disarmed?.data.hp_current).toBeLessThan(1000);
    // The disarm is used up by the one attack it turned back.
    expect(disarmed?.data.isJiaoxie).toBe(0);
  });

  it('returns a boss to its cell; a senior leaves on late floors', () => {
    const field = new TestField();
    const hero = field.addHero();
    const before = hero.data.curHp;
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 7), 18, 1000, 10);
    field.play(field.enemies.checkAttack() + 1.5);
    // A quarter of 10 is 2.5 and the hero loses 3, so the fraction is not cut off.
    expect(before - hero.data.curHp).toBe(3); // this kind deals a quarter of its attack
    expect([boss.node.x, boss.node.y, boss.node.parent?.name]).toEqual([0, -294, 'layer_enemy']);

    // Replaces the floor number for the rest of this test. The boss from the first half stays on
    // the field and shows that being senior, not the floor alone, makes a boss leave.
    vi.spyOn(field.level.currentLevel.data, 'currentLevel', 'get').mockReturnValue(28);
    const senior = field.enemies.newEnemy_Boss(field.cell(3, 7), 12, 1000, 10, { isSenior: true });
    field.play(field.enemies.checkAttack() + 1.5);
    expect([senior.data.isDie, boss.data.isDie]).toEqual([true, false]);
  });
});

describe('kinds of monsters', () => {
  it('change form every second turn', () => {
    const field = new TestField();
    const stone = field.enemies.newEnemy_Normal(field.cell(0, 2), 7, 100, 0);
    const ghost = field.enemies.newEnemy_Normal(field.cell(1, 2), 17, 100, 0);
    const forms = [1, 2, 3].map(() => {
      field.scroll();
      return [stone.data.isInvincible, ghost.data.canBeattack(), ghost.data.canBeAdditionAttack()];
    });
    // Both forms flip with each scroll, in opposite flags: the stone is invincible exactly when
    // the ghost cannot be attacked. Additional attacks can reach the ghost in either form.
    expect(forms).toEqual([
      [true, false, true],
      [false, true, true],
      [true, false, true],
    ]);
  });

  it('rise from their graves near the heroes', () => {
    const field = new TestField();
    const dead = field.enemies.newEnemy_Normal(field.cell(0, 1), 3, 100, 0);
    const buried = [0, 1, 2].map(() => {
      // Read before the scroll, so the three values describe the monster after 0, 1 and 2 scrolls.
      const { isInvincible } = dead.data;
      field.scroll();
      return isInvincible;
    });
    expect(buried).toEqual([true, true, false]);
  });

  it('summon as many monsters as there is room for', () => {
    const field = new TestField();
    const caller = field.enemies.newEnemy_Boss(field.cell(1, 1), 4, 10_000, 200);
    caller.addBuff(EEnemy_Buff.Dizzy, 9); // a dizzy summoner cannot summon
    field.scroll();
    expect(field.enemies.getAllMonster()).toHaveLength(1);
    // Runs down the buff through the caller's own rounds, without scrolling, so the caller has not
    // moved or summoned in the meantime.
    while (caller.data.isDizzy) caller.doRound();
    expect(field.scroll()).toBe(1);
    const called = field.enemies.getAllMonster().filter(({ data }) => data.id === 3);
    expect(called.map(({ data }) => [data.hp_total, data.attack, data.isBorn])).toEqual([
      [588, 100, false],
      [588, 100, false],
    ]);
  });

  it('heal their neighbours instead of every second attack', () => {
    const field = new TestField();
    const hero = field.addHero();
    const priest = field.enemies.newEnemy_Normal(field.cell(2, 4), 19, 1000, 100);
    const near = field.enemies.newEnemy_Normal(field.cell(3, 4), 11, 1000, 0);
    const far = field.enemies.newEnemy_Normal(field.cell(5, 4), 11, 1000, 0);
    field.scroll();
    for (const one of [near, far]) one.beAttack(500, HIT);
    const before = hero.data.curHp;
    field.play(field.enemies.checkAttack() + 1.5);
    // Both stood at 500 after the hit. The neighbour one column away gains 120, while the one
    // three columns away gains nothing.
    expect([near, far].map(({ data }) => data.hp_current)).toEqual([620, 500]);
    field.scroll();
    // The healing turn cost the hero nothing, so `before` also serves as the starting value for
    // the attack that follows.
    expect(hero.data.curHp).toBe(before);
    field.play(field.enemies.checkAttack() + 1.5);
    expect(before - hero.data.curHp).toBe(priest.data.attack);
  });

  it('split in two, avoiding the cells where a boss is about to enter', () => {
    const field = new TestField();
    const slime = field.enemies.newEnemy_Normal(field.cell(3, 5), 13, 1000, 50, { isBorn: true, frameId: 4 });
    slime.die(true);
    const children = field.enemies.getAllMonster() as Enemy_Monster[];
    const state = () =>
      children.map(({ data }) => [data.id, data.hp_total, data.attack, data.frameId, data.canBeAdditionAttack()]);
    // Each child gets half of the parent's 1000 hit points and 50 attack, and keeps its frame.
    expect(state()).toEqual([
      [22, 500, 25, 4, false],
      [22, 500, 25, 4, false],
    ]);
    // Rows 0 to 3 in columns 2 to 4 must stay clear. A child without a cell fails too, because the
    // expression then gives the missing cell instead of false.
    for (const { cell } of children) expect(cell && cell.index_Y <= 3 && Math.abs(cell.index_X - 3) <= 1).toBe(false);
    field.play(0.9);
    expect(children.every(({ data, node }) => data.canBeattack() && node.active)).toBe(true);
  });
});

describe('a death', () => {
  it('triggers the ice kill bonus on the neighbours, unless it is quiet', () => {
    const field = new TestField();
    const bonus = BonusManager.getInstance().data_all;
    vi.spyOn(bonus, 'getKillEnemyIce').mockReturnValue([4000, 19_000]);
    // With 1e9 hit points the victims survive the bonus, so any loss at all shows that it reached
    // them.
    const victims = [2, 4].map((x) => field.enemies.newEnemy_Normal(field.cell(x, 3), 11, 1e9, 0));
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 5), 16, 1e9);
    const far = field.enemies.newEnemy_Normal(field.cell(6, 0), 11, 1e9, 0);
    const hurt = (): boolean[] => [...victims, boss, far].map(({ data }) => data.hp_current < 1e9);
    field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 100, 0).die(true);
    field.play(1);
    expect(hurt()).toEqual([false, false, false, false]);
    // The hit of 1000 exceeds the monster's 100 hit points, so this death comes from an attack,
    // unlike the quiet `die(true)` above.
    field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 100, 0).beAttack(1000, HIT, null, EDamage_Direction.mind);
    field.play(1);
    expect(hurt()).toEqual([true, true, true, false]);
    // Freezing is required of the two normal neighbours; for the boss the test asks only for lost
    // hit points.
    expect(victims.every(({ data }) => data.isFrozen)).toBe(true);
  });
});

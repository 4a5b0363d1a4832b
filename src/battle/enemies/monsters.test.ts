/*
 * Checks the combat rules of monsters on a simulated field: damage and its modifiers, buffs, the
 * cells that large bodies occupy, boss drops and splits, and saving and restoring. Each case
 * builds its own field, creates monsters by numeric kind, hits them or advances rounds or game
 * time, and then compares hit points, flags and cells. Several cases replace methods of shared
 * singletons or of the level with spies, which are restored after each case. The expected numbers
 * depend on the loaded game tables, so a change of those tables can break a case without a change
 * of code.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { EDamage_Direction, EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { DropItemManager } from '../core/DropItemManager.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Buff } from './EnemyConst.ts';
import { loadBattle, TestField } from './TestField.testing.ts';

const { front, back, flank, mind } = EDamage_Direction;
const { Fire, Ice, Physics, Wind } = EFlag_Type;
const { bullet, heroSkill } = ILevelAnalyDamageType;

beforeAll(loadBattle);
// Some spies sit on singletons such as GameData and BonusManager; without the restore, their faked
// values would leak into the following cases.
afterEach(() => vi.restoreAllMocks());

const shot = (flag: EFlag_Type = Physics): DamageOpt => ({ type: bullet, flag });

/** Sets a level term for this test. */
function rule(field: TestField, terms: Record<string, number>): void {
  // Terms that are not listed read as 0. A second call on the same field replaces the earlier
  // terms and does not add to them.
  vi.spyOn(field.level.currentLevel, 'getTermEffectValue').mockImplementation((key) => terms[key] ?? 0);
}

/** Returns the damage that a hit does to a monster of this kind. */
function taken(monster: Enemy_Monster, damage: number, direction = mind, opt = shot()): number {
  const before = monster.data.hp_current;
  const landed = monster.beAttack(damage, opt, null, direction);
  const lost = before - monster.data.hp_current;
  // The return value of a hit must agree with the loss: true exactly when hit points went down.
  // This is checked for each hit made through this helper.
  expect(landed).toBe(lost > 0);
  return lost;
}

describe('a hit', () => {
  // Each row gives the kind, the flag and direction of a hit of 150, and the expected loss. A loss
  // of 300 is the doubled hit, and 0 means that the hit is fully blocked.
  it.each([
    ['an ordinary monster', 11, Physics, flank, 150],
    ['a shield from the front', 15, Physics, front, 0],
    ['a shield from behind', 15, Physics, back, 300],
    ['a shield from the side', 15, Physics, flank, 150],
    ['fire on what burns by itself', 27, Fire, mind, 0],
    ['ice on the same', 27, Ice, mind, 300],
    ['wind on a bird of thunder', 23, Wind, mind, 0],
  ] as const)('on %s', (_name, id, flag, direction, lost) => {
    const field = new TestField();
    // With 10,000 hit points the monster survives even a doubled hit, so the remaining hit points
    // do not cap the measured loss.
    const monster = field.enemies.newEnemy_Normal(field.cell(3, 3), id, 10_000, 0);
    expect(taken(monster, 150, direction, shot(flag))).toBe(lost);
  });

  it('applies the level terms, the mark and the weakness, in this order', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 100_000, 0);
    rule(field, { DamageAdd: 1000, HeroSkillAdd: -500 });
    // A DamageAdd of 1000 thousandths doubles the hit of 100.
    expect(taken(monster, 100)).toBe(200);
    // The two terms are added before they are applied: 1000 - 500 = 500, so 100 becomes 150.
    // Multiplied one after the other, they would give 100.
    expect(taken(monster, 100, mind, { type: heroSkill, flag: Physics })).toBe(150);
    monster.addBuff(EEnemy_Buff.Biaoji, 9, [300]);
    monster.addBuff(EEnemy_Buff.Biaoji, 9, [200]);
    // Two marks add up to 500 thousandths: 200 × 1.5 = 300. If the second replaced the first, the
    // result would be 240.
    expect(taken(monster, 100)).toBe(300);
    monster.addBuff(EEnemy_Buff.BeFlagAdd, 9, [500, Fire]);
    // The weakness counts for its own flag only. Fire gets 300 × 1.5 = 450, while ice stays at the
    // 300 that the level term and the marks give.
    expect([taken(monster, 100, mind, shot(Fire)), taken(monster, 100, mind, shot(Ice))]).toEqual([450, 300]);
    rule(field, { backDamage: 1 });
    // The marks are still on the monster, yet the hit from behind does exactly 1, so they do not
    // raise this damage.
    expect(taken(monster, 100, back)).toBe(1);
  });

  it('records at most the remaining hit points, notifies the mode first and kills once', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 120, 0);
    const booked = vi.spyOn(field.level.currentLevel.analytics, 'analBulletDamage');
    const told = vi.spyOn(field.level, 'doMonsterKilled').mockImplementation((enemy) => {
      // Runs inside the hit that kills: the level must be told while the monster does not yet
      // count as dead. The call count checked below proves that this expectation was reached at
      // all.
      expect(enemy.data.isDie).toBe(false);
    });
    expect(monster.beAttack(500, shot())).toBe(true);
    expect(monster.beAttack(500, shot())).toBe(false);
    // Of the 500 only the 120 hit points that were left are recorded, and the second hit on the
    // dead monster records nothing.
    expect(booked.mock.calls.map(([amount]) => amount)).toEqual([120]);
    expect(told).toHaveBeenCalledTimes(1);
    expect([field.enemies.data_all.enemys.length, field.cell(3, 3).enemy]).toEqual([0, null]);
  });

  it('records the share added by beasts separately', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 10_000, 0);
    // The incoming 120 already contains the added share of 200 thousandths: 120 = 100 × 1.2. The
    // 20 on top is recorded first under the beast type, and the other 100 under the type of the
    // hit. Rounding hides floating-point remainders.
    vi.spyOn(GameData.getInstance(), 'getPlayerDamageAdd').mockReturnValue(200);
    const booked = vi.spyOn(field.level.currentLevel.analytics, 'analBulletDamage');
    monster.beAttack(120, shot());
    expect(booked.mock.calls.map(([amount, opt]) => [Math.round(amount), opt.type])).toEqual([
      [20, ILevelAnalyDamageType.beastSkill],
      [100, bullet],
    ]);
  });

  it('is multiplied by 100 by the super bonus, unless it comes from a skill', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 100_000, 0);
    vi.spyOn(BonusManager.getInstance().data_all, 'getData_Attack_Super').mockReturnValue(1000);
    // The 100,000 hit points leave room for the full 10 × 100 = 1000.
    expect(taken(monster, 10)).toBe(1000);
    expect(taken(monster, 10, mind, { type: heroSkill, flag: Physics })).toBe(10);
  });
});

describe('buffs', () => {
  it('freeze once at a time, and every freeze makes the next one harder', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(3, 3), 11, 1000, 0);
    const { data } = monster;
    monster.addBuff(EEnemy_Buff.Ice);
    // The second freeze comes while the first one still holds, so it must not stack.
    monster.addBuff(EEnemy_Buff.Ice, 5);
    expect([data.isFrozen, data.isCanAttack(), monster.isCanMove()]).toEqual([true, false, false]);
    const antibodies = [1, 2, 2, 2, -1].map((flag) => {
      // The flag is set by hand before each round to drive the antibody through its cases. With
      // flag 2 the value drops by 350 per round, from 735 to 385 to 35, and then stops at 0
      // instead of going negative.
      data.frozenAntibodyTempFlag = flag;
      field.enemies.doRound();
      return data.frozenAntibody;
    });
    expect(data.isFrozen).toBe(false);
    expect(antibodies).toEqual([735, 385, 35, 0, 0]);
  });

  it('burn in their last round too, and splash each neighbour once', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(1, 3), 11, 1000, 0);
    // The boss is centred on column 3 and covers columns 2 to 4, so it touches the burning monster
    // with more than one cell. It must still be splashed only once.
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 3), 12, 10_000);
    const before = boss.data.hp_current;
    monster.addBuff(EEnemy_Buff.Burn, 1, [100, 50]);
    expect(field.enemies.doRound()).toBe(0.5);
    expect(monster.data.hp_current).toBe(900);
    // The splash of 50 becomes 50 × 0.8 = 40; a splash for each touching cell would give a
    // multiple of that.
    expect(before - boss.data.hp_current).toBe(40); // this kind takes 80% of all damage
    // The array is evaluated from left to right, so the flag is read after the first round and
    // before the second one, which has nothing left to burn and returns 0.
    expect([monster.data.isBurning, field.enemies.doRound()]).toEqual([false, 0]);
  });

  it('never heal above the maximum, nor heal the dead', () => {
    const field = new TestField();
    const monster = field.enemies.newEnemy_Normal(field.cell(1, 3), 11, 1000, 0);
    monster.beAttack(100, shot());
    monster.addHp(5000);
    expect(monster.data.hp_current).toBe(1000);
    monster.beAttack(5000, shot());
    monster.addHp(5000);
    monster.addBuff(EEnemy_Buff.Dizzy);
    // Healing after death leaves the hit points at 0, and a buff put on a dead monster does not
    // take hold.
    expect([monster.data.hp_current, monster.data.isDizzy]).toEqual([0, false]);
  });
});

describe('monsters of each size', () => {
  it('occupy all their cells and free them again', () => {
    const field = new TestField();
    const big = field.enemies.newEnemy_Big(field.cell(0, 5), 55, 1000, 0);
    const boss = field.enemies.newEnemy_Boss(field.cell(4, 4), 12, 1000);
    // The first printed line is row 0. The big monster extends from its anchor (0, 5) one column
    // to the right and one row back, to row 4; the boss extends one cell in each direction from
    // its centre (4, 4).
    expect(`${field}`).toBe(
      [
        '. . . . . . .',
        '. . . . . . .',
        '. . . . . . .',
        '. . . 12 12 12 .',
        '55 55 . 12 12 12 .',
        '55 55 . 12 12 12 .',
        '. . . . . . .',
        '. . . . . . .',
        '. . . . . . .',
      ].join('\n'),
    );
    // Each body has exactly one main cell, the one it was created on. The field is stored row by
    // row, so the boss in row 4 comes before the big monster in row 5.
    const anchors = field.grid.field.filter((cell) => cell.enemy && cell.isMain);
    expect(anchors).toEqual([field.cell(4, 4), field.cell(0, 5)]);
    boss.doOut(); // a boss never leaves
    big.doOut();
    expect(field.enemies.data_all.enemys).toEqual([boss]);
    // This is not the anchor cell, so it shows that the whole body is cleared.
    expect(field.cell(0, 4).enemy).toBeNull();
  });

  it('are never created from a boss id or an unknown id', () => {
    const field = new TestField();
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // Each of these four ids must be replaced by an ordinary kind, 1 or 3.
    const ids = [2, 999_999, 4, 6].map((id, i) => field.enemies.newEnemy_Normal(field.cell(i, 1), id, 100, 0).data.id);
    expect(ids.every((id) => id === 1 || id === 3)).toBe(true);
  });
});

describe('a boss', () => {
  // Hits one boss down to each given share of its 1000 hit points in turn, and returns the healing
  // dropped by each hit. Shares must therefore fall: from 0.65 to 0.5 the hit is 650 - 500 = 150.
  const heals = (field: TestField, shares: number[], isSenior = false): number[] => {
    const drop = vi.spyOn(DropItemManager.getInstance(), 'addDropItem');
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 3), 16, 1000, 0, { monsterAttack: 50, isSenior });
    return shares.map((share) => {
      // Clearing the recorded calls makes each sum cover a single hit.
      drop.mockClear();
      boss.beAttack(boss.data.hp_current - share * 1000, shot());
      return drop.mock.calls.reduce((sum, [, , , hp = 0]) => sum + hp, 0);
    });
  };

  it('drops heals at three hit-point thresholds, a senior only when it dies', () => {
    // Each threshold is worth 50 here. One is passed on the way to 0.65, none on the way to 0.5,
    // and two on the way to 0.05, so nothing is left for the death.
    expect(heals(new TestField(), [0.65, 0.5, 0.05, 0])).toEqual([50, 0, 100, 0]);
    // A single hit that passes all three thresholds pays for all of them: 3 × 50 = 150.
    expect(heals(new TestField(), [0.8, 0])).toEqual([0, 150]);
    expect(heals(new TestField(), [0.2, 0], true)).toEqual([0, 30]);
  });

  it('decides the stage when its last piece has fallen', () => {
    const field = new TestField();
    const fallen = vi.spyOn(field.control, 'doBossKilled').mockImplementation(() => {});
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 3), 14, 10_000, 100);
    // This senior boss stays alive to the end, so the stage must be decided without waiting for
    // it.
    field.enemies.newEnemy_Boss(field.cell(5, 7), 12, 10_000, 0, { isSenior: true });
    boss.beAttack(1e9, shot());
    const blocks = field.enemies.getAllMonster().filter(({ data }) => data.id === 55);
    // Two blocks inherit 20% of the hit points and 50% of the attack: 2000 of 10,000 and 50 of
    // 100. They cannot be hit while they are in flight.
    expect(blocks.map(({ data }) => [data.hp_total, data.attack, data.canBeattack()])).toEqual([
      [2000, 50, false],
      [2000, 50, false],
    ]);
    // Longer than the flight of 0.8 seconds, so the blocks have landed and the next hits count.
    field.play(0.9);
    for (const block of blocks) block.beAttack(1e9, shot());
    field.play(0.9);
    const last = field.enemies.getAllMonster().filter(({ data }) => data.id === 56);
    // Each of the two blocks leaves two pieces with half of its 2000 hit points.
    expect(last.map(({ data }) => data.hp_total)).toEqual([1000, 1000, 1000, 1000]);
    expect(fallen).not.toHaveBeenCalled();
    for (const piece of last) piece.beAttack(1e9, shot());
    expect(fallen).toHaveBeenCalledTimes(1);
  });

  it('moves back after a revive and kills the occupants there', () => {
    const field = new TestField();
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 7), 12, 1000);
    const near = field.enemies.newEnemy_Normal(field.cell(0, 7), 11, 100, 0);
    const behind = field.enemies.newEnemy_Normal(field.cell(3, 4), 11, 100, 0);
    const aside = field.enemies.newEnemy_Normal(field.cell(0, 4), 11, 100, 0);
    field.enemies.backEnemy();
    // The boss moves from row 7 to row 5 and then covers rows 4 to 6 in columns 2 to 4, where
    // `behind` stood. `near` dies too, although column 0 lies outside the boss, while `aside` in
    // row 4 survives.
    expect([near, behind, aside].map(({ data }) => data.isDie)).toEqual([true, true, false]);
    expect([boss.cell, field.cell(3, 8).enemy, field.cell(3, 4).enemy]).toEqual([field.cell(3, 5), null, boss]);
  });
});

describe('a stored run', () => {
  it('restores all occupants, and gives new ones unused ids', () => {
    const field = new TestField();
    const { enemies } = field;
    enemies.newEnemy_Normal(field.cell(0, 0), 11, 50, 0).die(); // the highest id exceeds the number of occupants left
    const stone = enemies.newEnemy_Normal(field.cell(1, 3), 7, 1000, 20, { isBorn: true, frameId: 3 });
    stone.addBuff(EEnemy_Buff.Burn, 3, [10, 0]);
    stone.beAttack(100, shot());
    enemies.newEnemy_Big(field.cell(5, 5), 55, 500, 10);
    enemies.newEnemy_Boss(field.cell(4, 2), 12, 1000, 50, { monsterAttack: 9 }).beAttack(700, shot());
    field.scroll(); // the stone monster enters its stone form
    // The round trip through JSON reduces the save to plain data, as storing it as text would, so
    // no live object can be shared with the second field.
    const save = JSON.parse(JSON.stringify(enemies.getSaveObj()));
    const picture = `${field}`;

    const other = new TestField();
    other.enemies.setSaveObj(save);
    expect(`${other}`).toBe(picture);
    // Saving the restored run again must give the same data, which also covers fields that the
    // picture does not show.
    expect(JSON.parse(JSON.stringify(other.enemies.getSaveObj()))).toEqual(save);
    const back = other.enemies.getAllMonster().find(({ data }) => data.id === 7);
    expect([back?.data.isInvincible, back?.data.isBurning, back?.data.frameId]).toEqual([true, true, 3]);
    const ids = other.enemies.data_all.enemys.map(({ data }) => data.entityId);
    expect(other.enemies.getEntityId()).toBeGreaterThan(Math.max(...ids));
  });
});

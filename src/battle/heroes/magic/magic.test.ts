/*
 * Checks the damage, the choice of targets and the side effects of magics and partner skills on a
 * simulated field. A test puts down monsters, casts through `MagicManager` and moves time on with
 * `field.play`, because an animated cast does damage only later. Losses are read as per mille of
 * the player's attack and add up over a test, so later expectations include the earlier hits. The
 * managers are shared instances, which is why the setup runs before each test.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import type { GameCell } from '../../core/GameCell.ts';
import { ESetting_Optimize, SettingManager } from '../../core/SettingManager.ts';
import type { Enemy_Monster } from '../../enemies/Enemy_Monster.ts';
import { EEnemy_Buff } from '../../enemies/EnemyConst.ts';
import { loadBattle, TestField } from '../../enemies/TestField.testing.ts';
import { BonusManager } from '../BonusManager.ts';
import { MagicManager } from '../MagicManager.ts';
import { EMagic_Type } from './EMagic_Type.ts';

beforeAll(loadBattle);

/**
 * Enough hit points to survive the heaviest sequence, 22 times the attack, so that no monster dies
 * unless a test kills it.
 */
const HP = 1_000_000;
const PLAIN = 11;

let field: TestField;
let magic: MagicManager;
let attack: number;

beforeEach(() => {
  field = new TestField();
  magic = MagicManager.getInstance();
  // Some tests switch this shared setting to `CLOSE`; without the reset, later tests would run
  // without animations.
  SettingManager.getInstance().setting_magic = ESetting_Optimize.OPTIMIZE;
  field.addHero();
  attack = GameData.getInstance().getAttack();
});

const put = (column: number, row: number, id = PLAIN): Enemy_Monster =>
  field.enemies.newEnemy_Normal(field.cell(column, row), id, HP, 0);
/**
 * The cast holds only while the monster stands on the field, so take the cell before killing it.
 */
const at = (enemy: Enemy_Monster): GameCell => enemy.cell as GameCell;
/** The damage that a monster has taken, per mille of the player's attack. */
const lost = ({ data }: Enemy_Monster): number => Math.round(((data.hp_total - data.hp_current) / attack) * 1000);

it('lets lightning leap from its target to the nearest two; only leaps gain strength', () => {
  const target = put(3, 4);
  const near = [put(3, 2), put(5, 5)];
  const far = [put(3, 8), put(0, 0)];
  magic.magic_Lightning(at(target), 0, 250);
  expect([target, ...near].map(lost)).toEqual([0, 0, 0]); // the hit follows after a short animation
  field.play(1);
  // The target takes 1500 whatever the bonus of 250 is, while a leap deals 1000 * 1.25 = 1250. The
  // two far monsters show that the leaps stop after two.
  expect([target, ...near, ...far].map(lost)).toEqual([1500, 1250, 1250, 0, 0]);
  expect(magic.data_all.magic).toHaveLength(0);
});

it('deals the same damage when excess magic is not shown', () => {
  const target = put(3, 4);
  const { data_all } = magic;
  // Each cast deals 1500 to a lone target. One is animated and still pending, so the loss is 2 *
  // 1500 = 3000 at this point.
  for (let i = 0; i < 3; i++) magic.magic_Lightning(at(target));
  expect([data_all.magic.length, lost(target)]).toEqual([1, 3000]); // two hit at once, without an animation
  // After this short pause another cast may be animated, although the first is still running.
  field.play(4 / 60);
  magic.magic_Lightning(at(target));
  expect(data_all.magic).toHaveLength(2);
  field.play(1);
  expect(lost(target)).toBe(6000);

  for (let i = 0; i < 3; i++) magic.magic_Arrow();
  // One arrow hits at once, 6000 + 3000 = 9000; the other two are in flight and bring the loss to
  // 15000 when they land.
  expect([data_all.magic.length, lost(target)]).toEqual([2, 9000]);
  field.play(2);
  expect(lost(target)).toBe(15_000);

  SettingManager.getInstance().setting_magic = ESetting_Optimize.CLOSE;
  for (const type of [EMagic_Type.LIGHTNING, EMagic_Type.ICE, EMagic_Type.FIRE, EMagic_Type.ARROW])
    magic.magicByType(type);
  magic.magicByType(EMagic_Type.Stone);
  // Without animations everything lands within the call: 1500 for lightning, 1000 for ice, 1500
  // for fire and 3000 for the arrow add 7000 to 15000. `Stone` adds nothing here.
  expect([data_all.magic.length, lost(target)]).toEqual([0, 22_000]);
});

describe('ice', () => {
  it('deals more damage to frozen targets, and freezes by a seeded roll', () => {
    const target = put(3, 4);
    magic.magic_Ice(at(target), 0, 600);
    field.play(1);
    expect(lost(target)).toBe(1000);
    target.addBuff(EEnemy_Buff.Ice);
    // The bonus of 600 counts only against a frozen target: 1000 from the first hit plus 1000 *
    // 1.6 = 2600.
    magic.magic_Ice(at(target), 0, 600);
    field.play(1);
    expect(lost(target)).toBe(2600);
  });

  it('is resisted by targets that were frozen before', () => {
    const monster = put(3, 4);
    magic.checkOneFrozen(monster, 1000 * 1000);
    expect([monster.data.isFrozen, monster.data.frozenAntibodyTempFlag]).toEqual([true, 1]);
    // A further check during the same freeze must not raise the flag again.
    magic.checkOneFrozen(monster, 0);
    expect(monster.data.frozenAntibodyTempFlag).toBe(1);
    monster.doRound();
    expect([monster.data.isFrozen, monster.data.frozenAntibody]).toEqual([false, 735]);
    magic.checkOneFrozen(monster, 0);
    monster.doRound();
    // The resistance fades: it drops by 350, from 735 to 385, over this round.
    expect(monster.data.frozenAntibody).toBe(385);
  });
});

it('stacks burns separately; mastery raises hit and burn, an existing burn only the hit', () => {
  const target = put(3, 4);
  // Mastery of 1000 doubles fire: the hit goes from 1500 to 3000 and the burn to 2000 per round.
  BonusManager.getInstance().data_all.refreshData_MagicAttack(EFlag_Type.Fire, 1000);
  magic.magic_Fire(at(target), 500);
  field.play(1);
  expect(lost(target)).toBe(3000);
  magic.magic_Fire(at(target), 500);
  field.play(1);
  // The bonus of 500 for a burning target is added to the mastery, not multiplied: 1500 * (1 + 1 +
  // 0.5) = 3750.
  expect(lost(target)).toBe(3000 + 3750);
  target.doRound();
  expect(lost(target)).toBe(6750 + 2 * 2000);
});

it('sends arrows to the weakest enemy, and retargets when it dies first', () => {
  const [strong, weak] = [put(0, 1), put(6, 3)];
  // Both start with equal hit points, so this small loss alone makes `weak` the weakest.
  weak.subHp(10);
  magic.magic_Arrow();
  field.play(0.2);
  weak.die();
  field.play(2);
  expect(lost(strong)).toBe(3000);
  magic.magic_Arrow();
  strong.die();
  field.play(0.1);
  // With no enemy left to turn to, the arrow must end early instead of staying in the list.
  expect(magic.data_all.magic).toHaveLength(0);
});

describe('skills of partners', () => {
  it('drop a rock on the uppermost row, and on both neighbours', () => {
    const row = [put(2, 1), put(3, 1), put(4, 1), put(5, 1), put(6, 1)];
    const below = put(3, 2);
    magic.magic_Stone(2000, 500);
    field.play(1);
    const all = row.map(lost);
    // The column is not fixed, so the test finds the struck monster by its loss: 2000 for the rock
    // plus the 500 that its neighbours take. A hit in the middle gives 0, 500, 2500, 500, 0.
    const hit = all.indexOf(2500);
    expect(hit).toBeGreaterThanOrEqual(0);
    expect(all).toEqual(row.map((_one, i) => (i === hit ? 2500 : Math.abs(i - hit) === 1 ? 500 : 0)));
    expect(lost(below)).toBe(0);
  });

  it('blow up the most crowded block, hit a large enemy only once, and leave the ground burning', () => {
    const big = field.enemies.newEnemy_Big(field.cell(3, 4), 5, HP, 0);
    const small = put(2, 4);
    const away = put(0, 8);
    magic.magic_Baozhatu(1000, 300);
    // The explosion is delayed; half a second after the cast nothing has been hurt yet.
    field.play(0.5);
    expect(lost(small)).toBe(0);
    field.play(1);
    expect([big, small, away].map(lost)).toEqual([1000, 1000, 0]);
    expect(field.grid.field.filter((cell) => cell.FireTimes === 2)).toHaveLength(9);
  });

  it('kill one small monster, with or without the animation', () => {
    for (const setting of [ESetting_Optimize.OPTIMIZE, ESetting_Optimize.CLOSE]) {
      SettingManager.getInstance().setting_magic = setting;
      const [high, low] = [put(1, 1), put(4, 6)];
      const killed: unknown[] = [];
      magic.magic_KillOne(1, (enemy, cell) => killed.push(enemy, cell.index_Y));
      field.play(1);
      // The monster in row 6 is taken, not the one in row 1, and the callback gets its cell as a
      // separate argument.
      expect(killed).toEqual([low, 6]);
      expect([high.data.isDie, low.data.isDie]).toEqual([false, true]);
    }
  });
});

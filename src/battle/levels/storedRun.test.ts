/*
 * Tests that a run can be stored and taken up again unchanged: the snapshot stays frozen during
 * the turn, the grid and the drops return what they were given, and a daily challenge keeps its
 * terms. The battle is loaded once, and each test builds a new `TestField`.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { GameData } from '#shell/data/GameData';
import { DropItemManager } from '../core/DropItemManager.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { loadBattle, TestField } from '../enemies/testField.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { EHero_Buff } from '../heroes/HeroConsts.ts';

beforeAll(loadBattle);

/**
 * Without this copy, `before` could share objects with the running battle and change along with
 * it, and the comparison would prove nothing.
 */
const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value));
/** A rule of the day that lets monsters bear a fifth more. */
const TOUGH = 2;

let field: TestField;

beforeEach(() => {
  field = new TestField();
});

it('is the run as it was when the player could last aim, whatever happens in the turn', () => {
  const { level, control } = field;
  const { buffs } = field.addHero(1000);
  buffs.addBuff(EHero_Buff.Jintang, 3, [500]);
  control.step = EGameControl_Step.WAIT;
  level.beforeSave();
  const before = copy(level.getSaveObj());
  control.step = EGameControl_Step.SHOOTING;
  buffs.absorb(200);
  GameData.getInstance().addBullet(5); // out of a box that will stand there again
  level.level_normal.run.dropMap[1] = 50;
  level.level_normal.analytics.comboTimes++;
  BonusManager.getInstance().data_all.addComboSale(200);
  // Called again in `SHOOTING`, this must leave the snapshot from `WAIT` as it is, so the 5
  // bullets added above do not show in the expected `[0, 0, 0]`.
  level.beforeSave();
  const save = copy(level.getSaveObj());
  expect(save).toEqual(before);
  expect(save.level_normal?.bullets).toEqual([0, 0, 0]);
});

it('is written again as it was read, while nobody has gone on with it', () => {
  const { grid } = field;
  const drops = DropItemManager.getInstance();
  grid.setCellDilei([field.cell(3, 0)], 70);
  grid.setCellMagicFlag([field.cell(2, 1)], 'Fire', 20);
  drops.setDropHeroInfo(12, 12, 3);
  const save = copy([grid.getSaveObj(), drops.getSaveObj_Info()] as const);
  field = new TestField();
  grid.setSaveObj(save[0]);
  drops.setSaveObj_Info(save[1]);
  // Read straight after loading, with no turn played in between.
  expect([grid.getSaveObj(), drops.getSaveObj_Info()]).toEqual(save);
});

it('brings the monsters of a daily challenge back under the rules of their day', () => {
  const { level, enemies } = field;
  const challenge = level.level_dailyChallenge;
  challenge.run.termOfDiff = [{ termId: [TOUGH] }];
  challenge.resetSaveObj();
  const save = copy(challenge.getSaveObj());
  // Empties the challenge, so that the term can only come from `save`; with `TOUGH` restored, the
  // ratio below is 1.2 instead of 1.
  challenge.clearSaveObj();
  challenge.setSaveObj(save as never);
  level.currentLevel = challenge;
  const { data } = enemies.newEnemy_Normal(field.cell(3, 3), 11, 1000, 0);
  expect(data.hp_total / data.original_hp).toBeCloseTo(1.2);
});

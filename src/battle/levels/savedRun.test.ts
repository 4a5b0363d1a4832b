/*
 * Checks what a run's save holds and what comes back from it: the snapshot of the aim phase, round
 * trips of the grid and the drops, the terms of a daily challenge, the listed rewards and the
 * records. The battle is loaded once, and each test starts on a new `TestField`. Saves pass
 * through `copy`, so that later changes to live objects cannot alter what is compared.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { DropItemManager } from '../core/DropItemManager.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { EHero_Buff } from '../heroes/HeroConsts.ts';
import { type Record_LevelData, RecordManager } from './RecordManager.ts';

beforeAll(loadBattle);

/**
 * The JSON round trip also drops undefined fields, as storing the save as text would.
 */
const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value));
/** A term that gives monsters 20 % more hit points. */
const TOUGH = 2;

let field: TestField;

beforeEach(() => {
  field = new TestField();
});

it('saves the run as it was in the last aim phase, whatever happens during the turn', () => {
  const { level, control } = field;
  const { buffs } = field.addHero(1000);
  buffs.addBuff(EHero_Buff.Jintang, 3, [500]);
  control.step = EGameControl_Step.WAIT;
  level.beforeSave();
  const before = copy(level.getSaveObj());
  // The changes below touch the buff, the bullets, the drops, the statistics and the combo bonus;
  // the second `beforeSave`, now outside `WAIT`, must keep them all out of the save.
  control.step = EGameControl_Step.SHOOTING;
  buffs.absorb(200);
  GameData.getInstance().addBullet(5); // from a box that a resumed run restores
  level.level_normal.run.dropMap[1] = 50;
  level.level_normal.analytics.comboTimes++;
  BonusManager.getInstance().data_all.addComboSale(200);
  level.beforeSave();
  const save = copy(level.getSaveObj());
  expect(save).toEqual(before);
  expect(save.level_normal?.bullets).toEqual([0, 0, 0]);
});

it('saves a run unchanged until it is resumed', () => {
  const { grid } = field;
  const drops = DropItemManager.getInstance();
  grid.setCellDilei([field.cell(3, 0)], 70);
  grid.setCellMagicFlag([field.cell(2, 1)], 'Fire', 20);
  drops.setDropHeroInfo(12, 12, 3);
  // Called only on this side: after the restore, the getters must return the loaded save without
  // another reset.
  grid.resetSaveObj();
  drops.resetSaveObj();
  const save = copy([grid.getSaveObj(), drops.getSaveObj_Info()] as const);
  field = new TestField();
  grid.setSaveObj(save[0]);
  drops.setSaveObj_Info(save[1]);
  expect([grid.getSaveObj(), drops.getSaveObj_Info()]).toEqual(save);
});

it('restores the monsters of a daily challenge with the terms of their run', () => {
  const { level, enemies } = field;
  const challenge = level.level_dailyChallenge;
  challenge.run.termOfDiff = [{ termId: [TOUGH] }];
  challenge.resetSaveObj();
  const save = copy(challenge.getSaveObj());
  // Cleared first, so that the term can come back only through `setSaveObj`.
  challenge.clearSaveObj();
  challenge.setSaveObj(save as never);
  level.currentLevel = challenge;
  const { data } = enemies.newEnemy_Normal(field.cell(3, 3), 11, 1000, 0);
  expect(data.hp_total / data.original_hp).toBeCloseTo(1.2);
});

it('reads the terms of a daily challenge that an older version saved as one list', () => {
  const challenge = field.level.level_dailyChallenge;
  challenge.resetSaveObj();
  // `termOfDiff` is overridden with undefined because the copied save has the newer shape; the ids
  // are then found only in the flat `termIds`.
  const save = { ...copy(challenge.getSaveObj()), termOfDiff: undefined, difficulty: 2, termIds: [4, 9, 13] };
  challenge.setSaveObj(save as never);
  expect(challenge.activeTermIds).toEqual([4, 9, 13]);
});

// With chapter 2, 130 gold is listed as 30, which is 100 less, while exactly 100 stays 100 instead
// of becoming 0. With chapter 3, all 130 are listed.
it.each([
  [2, 130, 30],
  [2, 100, 100],
  [3, 130, 130],
])('lists a win that unlocks chapter %i and pays %i gold with %i gold', (maxStage, paid, listed) => {
  const chapters = field.level.level_normal;
  chapters.maxStage = maxStage;
  const { rewards } = chapters.onSettled({ isWin: 1, rewards: [{ id: EItemID.GOLD, num: paid }] });
  expect(rewards).toEqual([{ id: EItemID.GOLD, num: listed }]);
});

it('keeps counting in a chapter record that the saved game contains', () => {
  const records = RecordManager.getInstance();
  records.setSaveObj({ maxCombo: 9, level_normal: { bulletNum: 1, maxComb: 9 } as Record_LevelData });
  // Adds 2 to the loaded `bulletNum` of 1, giving 3; the combo of 12 then replaces the stored 9
  // both in the overall record and in the chapter's.
  records.getBullet(2);
  records.combo(12);
  expect(records.getSaveObj()).toMatchObject({ maxCombo: 12, level_normal: { bulletNum: 3, maxComb: 12 } });
});

/*
 * Checks how hits are counted into a combo and at which counts magic is cast. Before each test a
 * new field is set up and a spy takes the place of `magicByType`, so a cast only leaves a text
 * with the count and the type, and the expectations read like a log. A volley runs from `start` to
 * `over`, and most tests drive one or more volleys through `hit`.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { RecordManager } from '../levels/RecordManager.ts';
import { ComboManager } from './ComboManager.ts';

beforeAll(loadBattle);

const LIGHTNING = 1;
const ARROW = 3;

let combo: ComboManager;
let casts: string[];

beforeEach(() => {
  new TestField();
  combo = ComboManager.getInstance();
  casts = [];
  vi.spyOn(MagicManager.getInstance(), 'magicByType').mockImplementation((type) => {
    casts.push(`${combo.comboNum} ${type}`);
  });
});

function hit(times: number): void {
  for (let i = 0; i < times; i++) combo.combo();
}

it('casts at every multiple of the interval, and restarts the count with each volley', () => {
  combo.newComboById(LIGHTNING, 30);
  combo.start();
  hit(29);
  expect(casts).toEqual([]);
  // 29 + 31 = 60 hits, so the count passes 30 and lands on 60, one cast at each.
  hit(31);
  expect(casts).toEqual(['30 Lightning', '60 Lightning']);
  combo.over();
  hit(30); // a late bullet of a volley that is over
  combo.start();
  // If the 30 late hits had been counted, or the count had not restarted, these 29 would reach a
  // multiple of 30 and add a cast.
  hit(29);
  expect(casts).toHaveLength(2);
});

it('skips the multiples that an addition jumps over, and spends it on the first volley with hits', () => {
  combo.newComboById(LIGHTNING, 35);
  combo.setAdditionNum(10);
  combo.start();
  combo.over(); // no hits: the addition is kept for the next volley
  combo.start();
  hit(100);
  // 100 hits + 10 added. 105 = 3 × 35 lies below 110 but was never landed on, so it casts nothing;
  // 30 more hits reach 140 = 4 × 35.
  expect(combo.comboNum).toBe(110);
  expect(casts).toEqual(['35 Lightning', '70 Lightning']); // not 105
  hit(30);
  expect(casts.at(-1)).toBe('140 Lightning');
  combo.over();
  combo.start();
  hit(100);
  expect(combo.comboNum).toBe(100);
});

it('applies the interval discount and the double cast of the run', () => {
  const bonus = BonusManager.getInstance().data_all;
  combo.newComboById(ARROW, 30);
  bonus.addComboSale(200);
  bonus.addComboDouble(1000);
  combo.start();
  hit(24);
  expect(casts).toEqual(['24 Arrow', '24 Arrow']);
  // The discounts add up to 700 per mille, which would turn 30 into 9. The expected 15 pins the
  // lower limit at half the interval.
  bonus.addComboSale(500);
  expect(combo.data_all.combos[0]?.getInterval()).toBe(15);
});

it('lets a beast cast all four when nothing was picked, and keeps its count out of the statistics', () => {
  const { analytics } = LevelManager.getInstance().currentLevel;
  const records = RecordManager.getInstance();
  records.setSaveObj();
  analytics.reset();
  combo.start(10, true);
  // Each of the 30 calls shows as 10, hence 300, while the intervals still go by the plain count
  // of 30.
  for (let i = 0; i < 30; i++) combo.beastSkillCombo();
  expect(combo.comboShowNum).toBe(300);
  combo.over();
  expect(casts).toEqual(['30 Lightning', '30 Ice', '30 Arrow', '30 Fire']);
  expect(analytics.comboTimes).toBe(0);
  combo.start();
  hit(7);
  combo.over();
  combo.over(); // a loss calls `over` a second time
  const { comboTimes, totalCombo, maxCombo } = analytics;
  expect([comboTimes, totalCombo, maxCombo, records.getSaveObj().maxCombo]).toEqual([1, 7, 7, 7]);
});

it('restores the triggers of a saved run', () => {
  combo.newComboById(LIGHTNING, 35);
  combo.newComboById(ARROW);
  combo.setInterval(LIGHTNING, 8);
  combo.setAdditionNum(10);
  // The trip through JSON proves that the save holds nothing that is lost when it is stored as
  // text.
  const save = JSON.parse(JSON.stringify(combo.getSaveObj()));
  combo.clearAll();
  combo.setSaveObj(save);
  expect(combo.data_all.combos.map(({ magic, _interval }) => [magic, _interval])).toEqual([
    ['Lightning', 8],
    ['Arrow', 30],
  ]);
  expect(combo.getSaveObj()).toEqual(save);
});

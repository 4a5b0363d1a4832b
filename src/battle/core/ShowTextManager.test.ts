/*
 * Checks the limit on damage numbers and their return to the pool by striking one cell twice, with
 * enough time in between for the texts to end.
 */
import { beforeAll, expect, it } from 'vitest';
import { director, Label } from '#engine';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { EAttackType } from './EAttackType.ts';
import { ShowText, ShowTextManager } from './ShowTextManager.ts';

beforeAll(loadBattle);

/**
 * Texts back in the pool are inactive and drop out here. Sorting makes the result independent of
 * scene order.
 */
const shown = (): string[] =>
  (director.scene?.getAll(ShowText) ?? [])
    .filter(({ node }) => node.activeInTree)
    .map(({ txt }) => txt.get(Label)?.text ?? '')
    .sort();

it('caps the numbers on a cell at four per colour until they end, and never caps words', () => {
  const field = new TestField();
  const texts = ShowTextManager.getInstance();
  const cell = field.cell(3, 3);
  const strike = (): void => {
    for (let hit = 1; hit <= 6; hit++) {
      texts.showDamageByType(EAttackType.NORMAL, cell, hit);
      texts.showDamageByType(EAttackType.ICE, cell, hit);
      texts.showLabelText(cell, '免疫');
    }
    texts.showLabelText(cell, '抹杀');
  };
  strike();
  // Of six hits, 1 to 4 appear once in white and once in the ice colour; 5 and 6 are dropped.
  const all = ['-1', '-1', '-2', '-2', '-3', '-3', '-4', '-4', ...Array(6).fill('免疫'), '抹杀'].sort();
  expect(shown()).toEqual(all);
  for (let frame = 0; frame < 60; frame++) director.tick(1 / 30);
  expect(shown()).toEqual([]);
  // Succeeds only if the first round's counters went back down.
  strike();
  expect(shown()).toEqual(all);
});

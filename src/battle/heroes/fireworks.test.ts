/*
 * Checks that a battle's outcome depends on its seed and not on the frame rate or on drawing.
 * `celebrate` builds a crowded field with partners and combos, plays three volleys by calling the
 * game loop itself, and records the field after each. The test then compares runs that differ only
 * in frame length and in whether the scene is ticked.
 */
import { beforeAll, expect, it } from 'vitest';
import { director, Node } from '#engine';
import { GameData } from '#shell/data/GameData';
import { ComboManager } from '../core/ComboManager.ts';
import { chance } from '../core/chance.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameManager } from '../core/GameManager.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { BonusManager } from './BonusManager.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';

beforeAll(loadBattle);

const { WAIT, BONUS } = EGameControl_Step;
const TEAMS = [
  [2, 5, 6, 8, 17],
  [18, 19, 21, 22, 23],
  [3, 4, 10, 12, 13],
  [24, 25, 26, 11, 20],
];

/** Plays volleys full of magic with partners casting every turn. Returns the state of the field after each volley. */
function celebrate(team: number[], seconds: () => number, draws: boolean): string[] {
  const field = new TestField(5);
  GameData.getInstance().currentData.setFinghtSeed(5);
  // Updated by hand below, so the game runs even when the director never ticks.
  const loop = new Node('game').addComponent(GameManager);
  field.addHero();
  for (const id of team) {
    HeroManager.getInstance().getInfoById(id)?.skill.resetLV(3);
    HeroManager.getInstance().newHero(id);
  }
  for (const cell of field.grid.field.slice(7, 35)) field.enemies.newEnemy_Normal(cell, 11, 40_000, 10);
  for (const id of [1, 2, 3, 4]) ComboManager.getInstance().newComboById(id, 5);
  const { data_all } = BonusManager.getInstance();
  data_all.setSaveObj({ data_ComboDouble: 500, _killEnemyWind: [1000, 2], _killEnemyLightning: [1000, 2] });

  const { control, enemies } = field;
  const after: string[] = [];
  for (let turn = 0; turn < 3; turn++) {
    control.changeStep(WAIT);
    if (HeroSkillManager.getInstance().checkDoOneCD(false, 9)) control.changeStep(EGameControl_Step.HEROSKILL);
    let hasShot = false;
    // A turn ends when the shot has been fired and the control is back in WAIT. Partners that cast
    // first delay the shot until their step is over.
    for (let frames = 0; !hasShot || control.step !== WAIT; frames++) {
      if (frames > 20_000) throw new Error(`turn ${turn} is stuck in step ${control.step}`);
      if (control.step === BONUS) control.changeStep(WAIT); // this test has no bonus picks
      if (control.step === WAIT && !hasShot) {
        control.startShoot(5, 11);
        hasShot = true;
      }
      const dt = seconds();
      if (draws) director.tick(dt);
      loop.update(dt);
    }
    // The extra roll exposes the state of the random sequence: one draw too many or too few shows
    // up even when all hit points agree.
    after.push(
      JSON.stringify([
        enemies.data_all.enemys.map(({ data, cell }) => [cell?.getId(), data.hp_current]),
        chance.roll(),
      ]),
    );
  }
  return after;
}

it.each(TEAMS)('bursts the same whoever watches, at any frame rate (partners %i, %i, %i, %i, %i)', (...team) => {
  const even = celebrate(team, () => 1 / 60, true);
  // Three different states prove that every volley changed something; otherwise equal runs would
  // mean little.
  expect(new Set(even).size).toBe(3);
  expect(celebrate(team, () => 1 / 60, false)).toEqual(even);
  // Frames last from 1 to 201 milliseconds, in a new random mix on each run.
  expect(celebrate(team, () => 0.001 + 0.2 * Math.random(), true)).toEqual(even);
});

/*
 * Plays the same eight turns three times, with different frame lengths and with or without ticking
 * the director, and requires identical records. Each run builds a new field with the same seed,
 * places the same occupants, and then lets the real loop carry each shot until the control waits
 * for the next one.
 */
import { beforeAll, expect, it } from 'vitest';
import { director, Node } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { chance } from '../core/chance.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameManager } from '../core/GameManager.ts';
import { loadBattle, TestField } from './TestField.testing.ts';

beforeAll(loadBattle);

const { WAIT, BONUS } = EGameControl_Step;
/** Monsters of every attack, move and special kind, and some scene items. */
const CAST = [11, 9, 1, 5, 7, 13, 15, 17, 19, 3, 23, 27];

/** Plays some turns with the real loop and returns the positions and hit points after each. */
function playTurns(turns: number, seconds: () => number, draws: boolean): string[] {
  const field = new TestField(7);
  const { enemies, control } = field;
  const loop = new Node('game').addComponent(GameManager);
  const hero = field.addHero();
  for (const [i, id] of CAST.entries()) {
    // The twelve ids fill row 1 and then columns 0 to 4 of row 2.
    enemies.newEnemy_Normal(field.cell(i % 7, 1 + Math.floor(i / 7)), id, 900, 30);
  }
  enemies.newEnemy_Boss(field.cell(3, 5), 4, 30_000, 50);
  enemies.newEnemy_Bonus(field.cell(0, 5));
  enemies.newEnemy_Box(field.cell(6, 5), 3);
  enemies.newEnemy_Stone(field.cell(0, 6), 1);
  control.changeStep(WAIT);

  const story: string[] = [];
  const frame = (): void => {
    const dt = seconds();
    if (draws) director.tick(dt);
    loop.update(dt);
    if (control.step === BONUS) control.changeStep(WAIT); // this test picks no bonuses
  };
  for (let turn = 0; turn < turns; turn++) {
    // Six angles from 0.6 to 2.45 radians take turns; their sines are positive, so the shots all
    // start with a positive y speed.
    const angle = 0.6 + 0.37 * (turn % 6);
    control.startShoot(Math.cos(angle) * GameConsts.BULLET_SPEED, Math.sin(angle) * GameConsts.BULLET_SPEED);
    // The frame limit ends a turn that never returns to WAIT, so a stuck battle cannot hang the
    // test.
    for (let frames = 0; control.step !== WAIT && frames < 20_000; frames++) frame();
    const who = enemies.data_all.enemys.map(({ data, cell }) => [data.id, cell?.getId(), data.hp_current]);
    // The extra roll compares the state of the seeded generator too: a run that drew one number
    // more would show here even if the field looked the same.
    story.push(JSON.stringify([who, hero.data.curHp, hero.node.x, chance.roll()]));
  }
  return story;
}

it('gives the same result at any frame rate, with or without rendering', () => {
  const even = playTurns(8, () => 1 / 60, true);
  expect(new Set(even).size).toBe(8);
  expect(playTurns(8, () => 1 / 60, false)).toEqual(even);
  // Frames last from 1 to 201 ms.
  expect(playTurns(8, () => 0.001 + 0.2 * Math.random(), true)).toEqual(even);
});

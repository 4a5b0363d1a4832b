/*
 * Tests how fashion skills charge, sort, cast and survive a save. Events equip fire and lightning,
 * triggers of an element charge the matching skill, and a call of the battle control's wait starts
 * casting when skills are charged. Playing the field then moves the cast along, and damage is read
 * from the hit points the monsters have lost. The manager is a shared instance, so tests that
 * count from zero clear its charges first.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import type { Enemy_Monster } from '../enemies/Enemy_Monster.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { FashionSkillManager } from './FashionSkillManager.ts';

const { WAIT, HEROSKILL } = EGameControl_Step;
const [FIRE, LIGHTNING] = [1, 2];
const HP = 1e9;

let field: TestField;
let skills: FashionSkillManager;

beforeAll(async () => {
  await loadBattle();
  FashionSkillManager.getInstance().parseConf();
});

beforeEach(() => {
  skills = FashionSkillManager.getInstance();
  equip(1);
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(1000);
  field = new TestField();
  field.addHero(1000);
});

/** Equips the fire and the lightning fashion, in this order, at the given star. */
function equip(star: number): void {
  // The stars are announced before the skills are equipped. The order of the ids is the order in
  // which `charged` reports them until a sort changes it.
  for (const id of [FIRE, LIGHTNING]) eventer.emit(GameEvent.EVENT_RESET_FASHIONSKILL, id, star);
  eventer.emit(GameEvent.EVENT_RESET_FASHION_EQUIPSKILL, [FIRE, LIGHTNING]);
}

function trigger(flag: EFlag_Type, times: number): void {
  for (let i = 0; i < times; i++) skills.doOneFlagCd(flag);
}

const put = (column: number, row: number): Enemy_Monster =>
  field.enemies.newEnemy_Normal(field.cell(column, row), 11, HP, 0);
const lost = ({ data }: Enemy_Monster): number => data.hp_total - data.hp_current;
/**
 * Follows the current order of the equipped skills, so after a sort an index may stand for another
 * element.
 */
const charged = () => skills.equipSkills.map(({ isNeedUse }) => isNeedUse);

it.each([
  [1, 200],
  [3, 180],
])('at star %i it takes %i triggers of its own element', (star, triggers) => {
  equip(star);
  skills.clearAll();
  // Stops one short of a full charge, for example at 199 of 200. The ice triggers match neither
  // skill and must leave both counts alone.
  trigger(EFlag_Type.Fire, triggers - 1);
  trigger(EFlag_Type.Ice, 5);
  expect(charged()).toEqual([false, false]);
  expect(skills.equipSkills.map(({ cdStr }) => cdStr)).toEqual([`${triggers - 1}/${triggers}`, `0/${triggers}`]);
  // At star 1 this makes 202 triggers, yet the text below has to read 200/200.
  trigger(EFlag_Type.Fire, 3); // triggers beyond a full charge are not counted
  expect(charged()).toEqual([true, false]);
  expect(skills.equipSkills[0]).toMatchObject({ cdStr: `${triggers}/${triggers}`, progress: 1 });
});

it('casts the most charged skill first after sorting', () => {
  const order = () => skills.equipSkills.map(({ id }) => id);
  // A tie at 20: fire stays in front although lightning was charged first.
  trigger(EFlag_Type.Lightning, 20);
  trigger(EFlag_Type.Fire, 20);
  skills.sortByCharge();
  expect(order()).toEqual([FIRE, LIGHTNING]);
  // Lightning leads with 200 to 20 and moves to the front. Fire then draws level at 200, and the
  // last sort must not swap equal charges back.
  trigger(EFlag_Type.Lightning, 180);
  skills.sortByCharge();
  trigger(EFlag_Type.Fire, 180);
  skills.sortByCharge();
  expect(order()).toEqual([LIGHTNING, FIRE]);
});

it('sweeps the columns in front of the hero, one turn per skill, then returns to aiming', () => {
  // One monster in each of the seven columns, so the damage shows which columns a sweep reaches.
  const row = [0, 1, 2, 3, 4, 5, 6].map((column) => put(column, 3));
  trigger(EFlag_Type.Lightning, 200);
  trigger(EFlag_Type.Fire, 200);
  field.control.wait(true);
  expect(field.control.step).toBe(HEROSKILL);
  field.play(1);
  expect(row.some((monster) => lost(monster) > 0)).toBe(false); // the hero swings first
  // By 2.9 seconds only the first skill has struck: two columns lose 300 times the attack of 1000,
  // and the second skill is still charged.
  field.play(1.9);
  const first = row.map(lost);
  expect([first.filter((damage) => damage > 0), charged()]).toEqual([
    [300_000, 300_000],
    [false, true],
  ]);
  // The second skill hits the same two columns equally hard, so each loss doubles and untouched
  // monsters stay at 0.
  field.play(3);
  expect(row.map(lost)).toEqual(first.map((damage) => 2 * damage));
  field.play(0.2);
  expect([field.control.step, charged()]).toEqual([WAIT, [false, false]]);
});

it('sweeps wider with more stars, and at the last star strengthens its element', () => {
  equip(5);
  skills.clearAll();
  const row = [0, 1, 2, 3, 4, 5, 6].map((column) => put(column, 3));
  trigger(EFlag_Type.Fire, 180);
  field.control.wait(true);
  field.play(2.9);
  const hit = row.filter((monster) => lost(monster) > 0);
  // Three columns instead of two, at 420 times the attack, and each monster hit now carries the
  // entry for fire.
  expect(hit.map((monster) => [lost(monster), monster.data.buffBeFlagAddMap])).toEqual(
    Array.from({ length: 3 }, () => [420_000, { Fire: 200 }]),
  );
});

it('restores the charges of a saved run', () => {
  put(3, 3);
  trigger(EFlag_Type.Fire, 200);
  trigger(EFlag_Type.Lightning, 150);
  // The trip through JSON cuts all ties to live objects and proves that the save consists of plain
  // data.
  const save = JSON.parse(JSON.stringify(skills.getSaveObj()));
  skills.clearAll();
  expect(charged()).toEqual([false, false]);
  skills.setSaveObj(save);
  // 150 restored and 50 new triggers make exactly 200, so lightning is full only if its saved
  // count came back.
  trigger(EFlag_Type.Lightning, 50);
  expect(charged()).toEqual([true, true]);
  // Passes by not throwing; nothing is compared afterwards.
  skills.setSaveObj({}); // a save from a version without fashion skills
});

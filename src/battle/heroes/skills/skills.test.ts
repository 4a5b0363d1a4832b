/*
 * Casts partner skills on a test field and checks whom they strike, how hard, and how cooldowns
 * and saves carry on from turn to turn. A case places monsters with `put`, lets `cast` add a
 * partner and force its skill due, and plays the field on until delayed hits have landed. `taken`
 * and `tally` then turn lost hit points back into the units of the skill table. The shared
 * `field`, `skills` and `hero` are set anew before each case.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { GameData } from '#shell/data/GameData';
import { HeroJson } from '#shell/tables/HeroJson';
import { EGameControl_Step } from '../../core/EGameControl_Step.ts';
import type { Enemy_Monster } from '../../enemies/Enemy_Monster.ts';
import { loadBattle, TestField } from '../../enemies/TestField.testing.ts';
import type { Hero } from '../Hero.ts';
import { EHero_Buff, EHero_SkillEffect as Skill } from '../HeroConsts.ts';
import { HeroManager } from '../HeroManager.ts';
import { HeroSkillManager } from '../HeroSkillManager.ts';

beforeAll(loadBattle);

const { WAIT, HEROSKILL, SHOOTING, LOST, SHOW_SCENE } = EGameControl_Step;
/**
 * High enough to outlive the hits in the damage table: the strongest there, 51000 units, costs
 * 51000 / 5000 * 10,000 = 102,000 hit points. A monster that died early would distort the tally.
 */
const HP = 1e9;

let field: TestField;
let skills: HeroSkillManager;
let hero: Hero;

beforeEach(() => {
  // A fixed attack makes the expected damage independent of hero data. `taken` divides by the same
  // mocked value, so its units hold whatever number stands here.
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(10_000);
  field = new TestField();
  skills = HeroSkillManager.getInstance();
  hero = field.addHero(1000);
  // The factor 5000 in `taken` rests on the damage scaling of the first floor, so the expected
  // numbers hold for this level.
  field.level.currentLevel.data.currentLevel = 1;
});

/** Adds the partner with this skill, at the given level. */
function join(id: Skill, level = 1): Hero {
  // A skill that belongs to no hero falls back to id 0. The level goes to the manager's info about
  // the hero, before the hero itself is made.
  const heroId = HeroJson.getHeroIdBySkillId(id) ?? 0;
  HeroManager.getInstance().getInfoById(heroId)?.skill.resetLV(level);
  return HeroManager.getInstance().newHero(heroId);
}

/** Makes the partner's skill due and waits until the cast is over. */
function cast(id: Skill, level = 1): void {
  join(id, level);
  // Counting down by 20 at once makes the skill due. The check on the result matters: without it,
  // a skill that never fired would look like one that dealt no damage.
  expect(skills.checkDoOneCD(false, 20)).toBe(true);
  field.play(9);
}

const put = (column: number, row: number, hp = HP): Enemy_Monster =>
  field.enemies.newEnemy_Normal(field.cell(column, row), 11, hp, 0);

/** Damage taken in the units of the skill table: per mille of the attack, scaled to a fifth on the first floor. */
const taken = ({ data }: Enemy_Monster): number =>
  Math.round(((data.hp_total - data.hp_current) / GameData.getInstance().getAttack()) * 5000);

/** Counts the monsters by the damage that they took. */
function tally(monsters: readonly Enemy_Monster[]): Record<number, number> {
  const count: Record<number, number> = {};
  // Monsters that took nothing are left out, so `{ 32000: 1 }` means that one monster was hit and
  // all others were untouched.
  for (const damage of monsters.map(taken)) if (damage > 0) count[damage] = (count[damage] ?? 0) + 1;
  return count;
}

const rowsOf = (monsters: readonly Enemy_Monster[]): (number | undefined)[] =>
  monsters.map(({ cell }) => cell?.index_Y);

describe('on a full field', () => {
  const cases: [name: string, Skill, Record<number, number>][] = [
    ['a chunk of meat', Skill.skill_DunJi, { 32000: 1 }],
    ['a rock', Skill.skill_stone, { 48000: 1 }],
    ['a cut', Skill.Skill_qiege, { 40000: 1 }],
    ['seven cards', Skill.Skill_Qifa, { 38400: 7 }],
    ['an axe', Skill.Skill_shuangtoufu, { 32000: 8 }],
    ['a rabbit', Skill.Skill_Baozhatu, { 43200: 9 }],
    ['a cross of lightning', Skill.Skill_Leidian, { 51000: 14 }],
    ['a mark', Skill.Skill_Biaoji, { 27000: 1 }],
    ['a tornado', Skill.Skill_Longjuanfeng, { 27000: 16 }],
    ['a missile', Skill.Skill_Daodan, { 44400: 4 }],
    ['two notes', Skill.Skill_ZhongZhang, { 32000: 2 }],
    ['a blade', Skill.Skill_Bingren, { 18000: 56 }],
    ['threads', Skill.Skill_Fuyingshu, { 21000: 56 }],
    ['a painted beast', Skill.Skill_Huiling, { 32400: 16 }],
    ['a dragon', Skill.Skill_LongXi, { 30240: 14 }],
  ];

  it.each(cases)('%s strikes whom it should', (_name, id, expected) => {
    const columns = [0, 1, 2, 3, 4, 5, 6];
    // Seven columns by eight rows give 56 monsters, which is why a skill that strikes everyone is
    // expected to count 56.
    const monsters = [1, 2, 3, 4, 5, 6, 7, 8].flatMap((row) => columns.map((column) => put(column, row)));
    cast(id);
    expect(tally(monsters)).toEqual(expected);
  });
});

it('finds no target on an empty field, and the turn continues', () => {
  // Level 3 also runs the upgraded branches, which have to cope with missing targets too.
  for (let id = 1; id <= 26; id++) join(id, 3);
  skills.checkDoOneCD(false, 20);
  expect(() => field.play(80)).not.toThrow();
  expect(skills.skills.every((skill) => skill.getSaveObj()._cdFt !== 0)).toBe(true);
});

describe('when upgraded', () => {
  it('a tornado pushes up every enemy with a free cell above', () => {
    const column = [put(0, 2), put(0, 3), put(0, 4)];
    // Nothing is pushed above row 1, so the monster there stays and blocks the one in row 2. In
    // column 0, row 1 is free and all three can move up.
    const stuck = [put(1, 1), put(1, 2)];
    cast(Skill.Skill_Longjuanfeng, 3);
    expect(rowsOf(column)).toEqual([1, 2, 3]);
    expect(rowsOf(stuck)).toEqual([1, 2]);
    // The grid changes at the start of the cast, while the nodes glide later. Both must agree once
    // the tornado has passed.
    expect(column.map(({ node, cell }) => node.y === cell?.pos_Y)).toEqual([true, true, true]);
    // The row left behind must be empty, or a later skill would still find an enemy there.
    expect([field.cell(0, 1).enemy, field.cell(0, 4).enemy]).toEqual([column[0], null]);
  });

  it('a blade kills enemies with few hit points left, including a boss', () => {
    const boss = field.enemies.newEnemy_Boss(field.cell(3, 3), 21, HP);
    const others = [put(0, 6), put(6, 6)];
    // The boss keeps 4% of its hit points, below the limit of 5%, and dies. The monster on the
    // next line keeps exactly 5% and survives, because the comparison is strict.
    boss.subHp(boss.data.hp_total * 0.96);
    others[0]?.subHp(others[0].data.hp_total * 0.95);
    field.enemies.newEnemy_Boss(field.cell(3, 7), 21, HP); // a second enemy keeps the stage running
    cast(Skill.Skill_Bingren, 3);
    expect([boss, ...others].map(({ data }) => data.isDie)).toEqual([true, false, false]);
  });

  it('an assassin kills the lowest enemy and deals a share of its hit points to the neighbours', () => {
    const [victim, beside, away] = [put(3, 6, 1000), put(4, 5), put(0, 0)];
    cast(Skill.Skill_KillOne, 3);
    expect(victim.data.isDie).toBe(true);
    // The share is 12% of the victim's total hit points, rounded up: a total of 1000 gives 120.
    // The neighbour touches the victim only diagonally, so corners count as well.
    expect(beside.data.hp_total - beside.data.hp_current).toBe(Math.ceil(victim.data.hp_total * 0.12));
    expect(taken(away)).toBe(0);
  });
});

it('places at most nine mines, which hit their cell and its neighbours', () => {
  // Eight weak mines are laid beforehand, leaving room for one more under the limit of nine. Their
  // value of 5 tells them apart from the mine of the skill, which is far stronger.
  field.grid.setCellDilei(field.grid.field.slice(0, 8), 5);
  cast(Skill.Skill_Dilei);
  const mines = field.grid.field.filter((cell) => cell.getDileiValue() > 5);
  expect(mines).toHaveLength(1);
  const [mine] = mines as [(typeof mines)[0]];
  const monster = put(mine.index_X, mine.index_Y);
  field.enemies.checkCellDilei();
  expect(taken(monster)).toBe(36000);
});

it('burns a path to the most crowded area, cuts there, and blows up the whole field', () => {
  const middle = [put(3, 3), put(4, 4)];
  const away = put(0, 0);
  cast(Skill.Skill_Fenghuolun);
  expect(taken(away)).toBe(5000);
  // Five cuts of 8750 and the final blast of 5000 make 48750. This is a lower bound, since the
  // ring may also burn these monsters on its way. The distant one takes the blast alone.
  for (const one of middle) expect(taken(one)).toBeGreaterThanOrEqual(5 * 8750 + 5000);
});

describe('support skills', () => {
  it('heal, shield and strengthen the main hero', () => {
    hero.data.resetHp(100, 1000);
    cast(Skill.Skill_Qiwu);
    // The heal restores 192 of 1000 hit points, on top of the 100 left. It is checked before the
    // later casts can change the hit points.
    expect(hero.data.curHp).toBe(292);
    cast(Skill.Skill_Shouhu);
    expect(hero.buffs.valueOf(EHero_Buff.Hudun)).toBe(288);
    cast(Skill.Skill_Zhengyan);
    expect(hero.buffs.valueOf(EHero_Buff.AddAtk)).toBe(180);
    cast(Skill.Skill_ZhanXing);
    expect(skills.getHpPrecent()).toBeGreaterThanOrEqual(150);
  });

  it('raise a wall that sends bullets back until the volley ends', () => {
    put(3, 0);
    cast(Skill.Skill_Bingqiang);
    // These are the edges of the seven columns, 98 apart. Every call asks the wall again, so the
    // same function serves before and after it falls.
    const open = (): number[] => [-343, -245, -147, -49, 49, 147, 245, 342].filter((x) => !skills.processWall(x));
    expect(open().length).toBe(4); // three cells have four edges
    // Nine seconds after this step is set the wall still stands, and after 10.1 seconds it is
    // gone.
    field.control.step = SHOOTING;
    field.play(9);
    expect(open().length).toBe(4);
    field.play(1.1);
    expect(open().length).toBe(8);
  });
});

describe('from turn to turn', () => {
  it('counts down, casts when due, and restarts the cooldown', () => {
    join(Skill.skill_DunJi);
    put(3, 3);
    field.control.step = WAIT;
    const due = Array.from({ length: 9 }, () => {
      const casts = skills.checkDoOneCD();
      // The step changes just on turns with a cast, so the final check for `WAIT` also proves that
      // the cast handed the turn back.
      if (casts) field.control.changeStep(HEROSKILL);
      field.play(4);
      return casts;
    });
    // One digit per turn: the skill fires on the fourth and eighth turns, a cooldown of four.
    expect(due.map(Number).join('')).toBe('000100010');
    expect(field.control.step).toBe(WAIT);
  });

  it('takes the overshoot of a countdown off the next one', () => {
    join(Skill.skill_DunJi);
    // Counting 6 off a cooldown of 4 overshoots by 2, so the next one starts at 2 and the skill is
    // due on the second turn.
    skills.checkDoOneCD(false, 6);
    field.play(4);
    expect([1, 2].map(() => skills.checkDoOneCD())).toEqual([false, true]);
  });

  it('casts the opening skills one after the other at the start of a run', () => {
    join(Skill.bullet_box);
    join(Skill.Skill_ZhanXing, 3);
    join(Skill.skill_DunJi);
    let isOpen = false;
    skills.checkDoFirstSkill(() => {
      isOpen = true;
    });
    field.play(4.9);
    expect(isOpen).toBe(false);
    field.play(0.2);
    // The callback must wait for the casts to end, between 4.9 and 5.1 seconds. The 300 is the
    // larger first-round value of the hit point skill.
    expect([isOpen, skills.getHpPrecent()]).toEqual([true, 300]);
    expect(field.grid.field.filter((cell) => cell.enemy)).toHaveLength(1);
  });

  it('revives the main hero, and the turn continues', () => {
    const partner = join(Skill.Skill_Relife);
    skills.checkDoOneCD();
    put(3, 3);
    hero.beAttack(5000, 2, true);
    expect([field.control.step, hero.data.isDead()]).toEqual([LOST, true]);
    field.play(3.1);
    expect([field.control.step, hero.data.curHp / hero.data.totalHp]).toEqual([SHOW_SCENE, 0.5]);
    // The revive is used up: it cannot run again, and the partner loses its icon.
    expect([skills.isCanRelife(), partner.node.find('img_relife')?.active]).toEqual([false, false]);
  });

  it('restores a snapshot, and the cooldowns of a save that kept them outside the heroes', () => {
    const partner = join(Skill.skill_DunJi);
    join(Skill.Skill_Relife, 3);
    skills.iceWall.setIceWall(0, 3, 10);
    skills.setGuruoArr([5, 1, 250]);
    skills.addHpPrecent(150);
    skills.resetSaveObj();
    // The copy through JSON cuts all references to live state, as a stored save would. The
    // countdown after it must not show in the snapshot, which changes only with `resetSaveObj`.
    const save = JSON.parse(JSON.stringify(skills.getSaveObj_Info()));
    skills.checkDoOneCD();
    expect(skills.getSaveObj_Info()).toEqual(save);
    skills.clearAll();
    const { skill } = join(Skill.skill_DunJi);
    // Mimics the save layout with a separate `skills` map, keyed by hero id. The partner must take
    // its cooldown of 2 from there.
    skills.setSaveObj_Info({ ...save, skills: { [partner.data.id]: { _cdFt: 2 } } });
    skills.continueGame();
    skills.resetSaveObj();
    expect(skills.getSaveObj_Info()).toEqual(save);
    // The reviving partner does not join again after `clearAll`, so the ability to revive must
    // come from the save, as must the wall over the first column.
    expect([skills.processWall(-300), skills.isCanRelife(), skill?.cdFt]).toEqual([true, true, 2]);
  });
});

/*
 * Checks the boss of ranked matches and the course of such a match: its weak part, its blows, its
 * split into pieces that only score, their merging into a stronger boss, and the end after twenty
 * turns. The cases share a field switched to the ranked level, and a helper that shoots the boss
 * until it breaks apart. Time matters throughout: split pieces, blows and the merged boss take
 * effect only after game time has been played.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { EFlag_Type, EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { battleHooks } from '../core/battleHooks.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import type { Enemy_SceneItem_RankBoss } from './Enemy_SceneItem_RankBoss.ts';
import { EEnemy_Type } from './EnemyConst.ts';
import { loadBattle, TestField } from './TestField.testing.ts';

beforeAll(loadBattle);
afterEach(() => vi.restoreAllMocks());

const opt = (type: ILevelAnalyDamageType): DamageOpt => ({ type, flag: EFlag_Type.Physics, skillId: 1 });
const SHOT = opt(ILevelAnalyDamageType.bullet);
const SKILL = opt(ILevelAnalyDamageType.heroSkill);
const MAGIC = { ...opt(ILevelAnalyDamageType.magic), magic: 'Fire' };

/** The field of a ranked match before its first turn. */
function ranked(seed = 1): TestField {
  const field = new TestField(seed);
  const { level } = field;
  level.gameType = EGame_StageType.RANK;
  level.currentLevel = level.level_rank;
  level.level_rank.clearSaveObj();
  return field;
}

const bossOf = ({ enemies }: TestField) =>
  enemies.getEnemyByType(EEnemy_Type.SCENE_ITEM_RANKBOSS) as Enemy_SceneItem_RankBoss;
const hitsLeft = (boss: Enemy_SceneItem_RankBoss): number => boss.getSaveObj()._partHp;

function shatter(field: TestField): void {
  // The boss is looked up once, before the loop, because the lookup gives null as soon as it has
  // broken apart.
  const boss = bossOf(field);
  // A bullet takes one point of the weak part whatever its damage, so the number of shots matters
  // and not their strength.
  while (!boss.data.isDie) boss.beAttack(1, SHOT);
}

describe('the ranked boss', () => {
  it('loses one point of its weak part per bullet and to nothing else; skills add to the score', () => {
    const field = ranked();
    const { level_rank } = field.level;
    const boss = field.enemies.newEnemy_RankBoss(field.cell(3, 4));
    boss.beAttack(0, SHOT);
    boss.beAttack(9999, SHOT);
    boss.beAttack(300, MAGIC);
    // Neither the bullet of 9999 nor the magic adds to the score.
    expect([hitsLeft(boss), level_rank.totalDamage]).toEqual([49, 0]);
    boss.beAttack(300.5, SKILL);
    // The skill scores its damage unrounded and leaves the weak part at 49.
    expect([hitsLeft(boss), level_rank.totalDamage]).toEqual([49, 300.5]);
  });

  it('exposes its weak part only to bullets, and never at the edge of the field', () => {
    const sides = new Set<number>();
    // Twelve seeds with eight turns each give the random choice enough chances to reach a
    // forbidden column.
    for (let seed = 1; seed <= 12; seed++) {
      const field = ranked(seed);
      const boss = field.enemies.newEnemy_RankBoss(field.cell(3, 2));
      for (let turn = 0; turn < 8; turn++) {
        // The weak part is the one cell of the body marked as main. With columns 0 to 6, it must
        // stay within 1 to 5.
        const weak = boss.getMyCells().filter((cell) => cell.isMain);
        expect(weak).toHaveLength(1);
        expect(weak[0]?.index_X).toBeGreaterThan(0);
        expect(weak[0]?.index_X).toBeLessThan(6);
        sides.add(boss.getSaveObj()._currPartIndex);
        field.scroll();
        expect(boss.getMyCells().every((cell) => cell.enemy === boss)).toBe(true);
      }
    }
    // Without this check the case would also pass if the weak part never moved.
    expect(sides.size).toBeGreaterThan(3);
  });

  it.each([
    ['calm', false, [50, 50]],
    ['berserk', true, [400, 400]],
  ])('strikes twice when it is %s', (_name, isBerserk, blows) => {
    const field = ranked();
    // `bossAttack` is a getter, so the spy has to replace its read access. From 100, a calm boss
    // strikes twice for 50 and a berserk one twice for 400.
    vi.spyOn(field.level.level_rank, 'bossAttack', 'get').mockReturnValue(100);
    const struck = vi.spyOn(field.addHero(), 'beAttack');
    const boss = field.enemies.newEnemy_RankBoss(field.cell(3, 4));
    if (isBerserk) boss.addBuffView(EEffect_Type.BuffKuangbao);
    expect(boss.checkAttack()).toBe(true);
    // The blows land after a delay; 1.2 seconds is enough for both.
    field.play(1.2);
    expect(struck.mock.calls.map(([damage]) => damage)).toEqual(blows);
    boss.doHide();
    expect(boss.checkAttack()).toBe(false);
  });

  it('splits into six pieces, which score every hit and never die of them', () => {
    const field = ranked();
    field.enemies.newEnemy_RankBoss(field.cell(3, 4));
    shatter(field);
    const pieces = field.enemies.getAllRankMasters();
    expect([bossOf(field), pieces.length]).toEqual([null, 6]);
    // Until they have landed, none of the pieces can be hit.
    expect(pieces.some(({ data }) => data.canBeattack())).toBe(false);
    field.play(0.9);
    expect(pieces.every(({ data, node }) => data.canBeattack() && node.active)).toBe(true);
    for (const piece of pieces) piece.beAttack(1_000_000, SHOT);
    // Bullets score in full on the pieces, unlike on the whole boss: 6 × 1,000,000.
    expect(field.level.level_rank.totalDamage).toBe(6_000_000);
    expect(pieces.some(({ data }) => data.isDie)).toBe(false);
  });

  it('is restored from a saved run, and so are its pieces', () => {
    const field = ranked();
    const boss = field.enemies.newEnemy_RankBoss(field.cell(3, 4));
    boss.beAttack(1, SHOT);
    boss.addBuffView(EEffect_Type.BuffKuangbao);
    field.enemies.newEnemy_RankMonster(field.cell(0, 8));
    const save = JSON.parse(JSON.stringify(field.enemies.getSaveObj()));
    // Cell ids are compared and not the cells themselves, because the restored run has a grid of
    // its own.
    const weak = field.grid.field.filter((cell) => cell.enemy === boss && cell.isMain).map((cell) => cell.getId());

    // With a different seed, the weak part can hardly match by repeating the same random choices;
    // it has to come from the save.
    const other = ranked(7);
    other.enemies.setSaveObj(save);
    expect(JSON.parse(JSON.stringify(other.enemies.getSaveObj()))).toEqual(save);
    const back = bossOf(other);
    expect(other.grid.field.filter((cell) => cell.enemy === back && cell.isMain).map((cell) => cell.getId())).toEqual(
      weak,
    );
    other.enemies.getAllRankMasters()[0]?.beAttack(70, SHOT);
    expect(other.level.level_rank.totalDamage).toBe(70);
  });
});

describe('a ranked match', () => {
  it('merges the pieces into a stronger boss after the volley that follows the split', () => {
    const field = ranked();
    const { level_rank } = field.level;
    const hero = field.addHero();
    level_rank.addEnemy();
    shatter(field);
    // In the turn of the split the pieces stay apart; only after the floor has advanced does the
    // same call start the merge.
    expect(level_rank.checkPartMerge()).toBe(false);
    level_rank.nextFloor();
    expect(level_rank.checkPartMerge()).toBe(true);
    field.play(0.1);
    const boss = bossOf(field);
    // The merged boss already holds its cells but is still hidden, and its weak part now has 70
    // points.
    expect([field.enemies.getAllRankMasters().length, boss.node.active, hitsLeft(boss)]).toEqual([0, false, 70]);
    expect(boss.getMyCells().every((cell) => cell.enemy === boss)).toBe(true);
    field.play(1);
    expect(boss.node.active).toBe(true);
    // The spy is set once the boss is visible, so it counts the blows that come after the merge.
    const struck = vi.spyOn(hero, 'beAttack');
    field.play(2.3);
    expect(struck).toHaveBeenCalledTimes(2);
    expect(level_rank.checkPartMerge()).toBe(false);
  });

  it.each([
    ['its tier', 3, 1, 4600],
    ['a tier that the table does not know', 99, 1, 2000],
    ['its tier, in a season after the last one of the table', 3, 9, 4600],
  ])('has a boss as strong as %s', (_name, rankLv, season, attack) => {
    const field = ranked();
    vi.spyOn(GameData.getInstance(), 'getHp').mockReturnValue(10_000);
    // The argument is evaluated while the spy still calls the real method, so the fields not
    // overridden keep their real values.
    vi.spyOn(battleHooks, 'rankedSeason').mockReturnValue({ ...battleHooks.rankedSeason(), rankLv, season });
    field.level.level_rank.addEnemy();
    // Against the faked 10,000 hit points, 4600 is 46%, and the fallback for an unknown tier is
    // 20%. Season 9 must give the same as season 1.
    expect(bossOf(field).data.attack).toBe(attack);
  });

  it('ends after twenty turns, the last of them with a berserk boss and no more chests', () => {
    const field = ranked();
    const { level_rank } = field.level;
    const chests: number[] = [];
    const over = vi.spyOn(field.control, 'gameOver').mockImplementation(() => {});
    for (let turn = 1; turn <= 20; turn++) {
      const before = field.enemies.data_all.enemys.length;
      level_rank.addEnemy();
      // The first turn also adds the boss, so only a second new occupant counts as a chest there;
      // later, one is enough.
      if (field.enemies.data_all.enemys.length - before > (turn === 1 ? 1 : 0)) chests.push(turn);
      // The turn is part of the comparison so that a failure names it. The boss is berserk from
      // turn 15 on, and the match must not be over before the twentieth turn has been completed.
      expect([turn, level_rank.isKuangbaoFloor(), over.mock.calls.length]).toEqual([turn, turn >= 15, 0]);
      level_rank.nextFloor();
      field.scroll();
    }
    expect([over.mock.calls.length, chests.at(0), chests.at(-1)]).toEqual([1, 1, 15]);
  });
});

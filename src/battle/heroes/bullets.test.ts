/*
 * Checks how bullets fly, bounce and deal damage on a test field with a main hero. fire launches a
 * bullet with a chosen position, speed, kind and level; a test then either advances the time or
 * calls hitCell directly, and reads the velocity or the health lost. The attack is fixed at 1000,
 * so the damage of an unlevelled sword reads directly as a factor per mille. Random draws are
 * replaced where the result depends on them, and the mocks are removed after each test.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { EDamage_Direction, EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { battleHooks } from '../core/battleHooks.ts';
import { chance } from '../core/chance.ts';
import type { GameCell } from '../core/GameCell.ts';
import type { Enemy_Monster } from '../enemies/Enemy_Monster.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { BonusManager } from './BonusManager.ts';
import type { Bullet } from './Bullet.ts';
import { EBullet_State } from './BulletConsts.ts';
import { BulletManager } from './BulletManager.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';
import { MagicManager } from './MagicManager.ts';

const { front, back, flank, mind } = EDamage_Direction;
/**
 * Turns the side into a word, so that a failed corner case can be read.
 */
const SIDES = { [front]: 'front', [back]: 'back', [flank]: 'flank', [mind]: 'mind' };
const [SWORD, LIGHTNING_SWORD, ICE_SWORD, HOLY_SWORD, LIGHTNING_FASHION] = [0, 101, 102, 105, 201];

let field: TestField;

beforeAll(loadBattle);

beforeEach(() => {
  // Set before the hero is added, so that nothing is worked out from the real attack.
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(1000);
  field = new TestField();
  field.addHero();
});

afterEach(() => vi.restoreAllMocks());

const bullets = () => BulletManager.getInstance();
/**
 * The huge health keeps a monster alive through the hits, so that lost shows the full damage.
 */
const put = (column: number, row: number): Enemy_Monster =>
  field.enemies.newEnemy_Normal(field.cell(column, row), 11, 1e9, 0);
const lost = ({ data }: Enemy_Monster): number => data.hp_total - data.hp_current;
const velocity = ({ data }: Bullet): number[] => [data.speedX, data.speedY];

function fire(x: number, y: number, speedX: number, speedY: number, id = SWORD, level = 0): Bullet {
  const info = bullets().data_all.getBulletInfo(id);
  // The level belongs to the bullet's info and not to the single bullet, so it is set before the
  // launch.
  info?.resetLv(level);
  bullets().newBullet(info, x, y, speedX, speedY, HeroManager.getInstance().mainHero);
  // The new bullet is expected at the end of the list; that is how it is found here.
  return bullets().data_all.bullets.at(-1) as Bullet;
}

function setTerm(key: string, value: number): void {
  // Other terms answer 0, so only the one under test has an effect.
  vi.spyOn(field.level.currentLevel, 'getTermEffectValue').mockImplementation((asked) => (asked === key ? value : 0));
}

describe('flight', () => {
  it.each([
    ['the right wall', 335, 0, [8, 6], [-8, 6]],
    ['nothing at the very left edge', -335, 0, [-8, 6], [-8, 6]],
    ['the top', 0, 435, [8, 6], [8, -6]],
  ] as const)('is reflected by %s', (_name, x, y, [speedX, speedY], expected) => {
    const bullet = fire(x, y, speedX, speedY);
    bullet.mUpdate();
    expect(velocity(bullet)).toEqual(expected);
  });

  // The bullet leaves cell (3, 4) up and to the right, by (8, 6), near the corner of the diagonal cell (4, 3).
  const CELLS = { diagonal: [4, 3], beside: [4, 4], above: [3, 3] } as const;
  // Offsets from the shared corner. At a speed of (8, 6), a start at (-7, -1) reaches the row line
  // after 1/6 of the step and the column line after 7/8; from (-1, -5) the column line comes
  // first, after 1/8, and the row line after 5/6.
  const STARTS = { 'row first': [-7, -1], 'column first': [-1, -5] } as const;
  it.each<[(keyof typeof CELLS)[], keyof typeof STARTS, number[], string[]]>([
    [[], 'row first', [8, 6], []],
    [['diagonal'], 'row first', [-6, -8], ['diagonal flank']],
    [['diagonal', 'beside'], 'row first', [-8, 6], ['diagonal flank']],
    [['diagonal', 'above'], 'row first', [8, -6], ['above front', 'diagonal front']],
    [['diagonal', 'beside', 'above'], 'row first', [-8, -6], ['above front', 'diagonal front']],
    [['above'], 'row first', [8, -6], ['above front']],
    [['above'], 'column first', [8, 6], []],
    [['beside'], 'row first', [8, 6], []],
    [['beside'], 'column first', [-8, 6], ['beside flank']],
    [['beside', 'above'], 'row first', [-8, -6], ['above front']],
    [['beside', 'above'], 'column first', [-8, -6], ['beside front']],
  ])('at a corner with monsters %j, crossing the %s, leaves by %j and hits %j', (taken, path, expected, hits) => {
    const struck: string[] = [];
    for (const name of taken) {
      const [column, row] = CELLS[name];
      put(column, row);
      // The replacement records the order and side of the contacts. Returning false makes strike
      // stop there, so no combo or magic interferes.
      vi.spyOn(field.cell(column, row), 'hit').mockImplementation((_bullet, _damage, _opt, side = mind) => {
        struck.push(`${name} ${SIDES[side]}`);
        return false;
      });
    }
    const { pos_X, pos_Y } = field.cell(3, 4);
    const [dx, dy] = STARTS[path];
    // The corner lies 49 to the right of and above the cell's centre.
    const bullet = fire(pos_X + 49 + dx, pos_Y + 49 + dy, 8, 6);
    bullet.mUpdate();
    expect([velocity(bullet), struck]).toEqual([expected, hits]);
  });

  it('leaves the top of a boss at a slant, so that it cannot bounce there forever', () => {
    field.enemies.newEnemy_Boss(field.cell(3, 4), 21, 1e9);
    const top = field.grid.field.find((cell) => cell.enemy) as GameCell;
    // A step of 12.5 takes the bullet from 55 to 42.5 above the centre, which is inside the cell's
    // half height of 49. It falls straight down, the case that could repeat endlessly without the
    // small sideways speed.
    const bullet = fire(top.pos_X, top.pos_Y + 55, 0, -12.5);
    bullet.mUpdate();
    expect(velocity(bullet)).toEqual([expect.closeTo(-0.875), 12.5]);
  });

  it('bounces off a skill wall, unless it is beside it or has never been above the bottom row', () => {
    HeroSkillManager.getInstance().iceWall.setIceWall(0, 3, 10);
    // The first two shots differ by one unit in x, which marks the edge of the wall. The third
    // starts lower and never gets above the bottom row.
    const shots = [fire(-49, -300, 0, -12.5), fire(-48, -300, 0, -12.5), fire(-200, -400, 0, -12.5)];
    field.play(0.2);
    const isFlyingUp = ({ state, data }: Bullet) => state === EBullet_State.NORMAL && data.speedY > 0;
    expect(shots.map(isFlyingUp)).toEqual([true, false, false]);
  });

  it('deviates at each reflection under the rebound term, and only there', () => {
    setTerm(ELevelTermEffectType.ReboundRandom, 45);
    // A sway of 1 uses the full 45 degrees, so 12.5 straight down becomes 8.84 to each axis, as
    // 12.5 × cos 45° is 8.84.
    vi.spyOn(chance, 'sway').mockReturnValue(1);
    // Only the second bullet reaches the top within the one frame played.
    const [free, reflected] = [fire(0, 45, 0, 12.5), fire(0, 435, 0, 12.5)];
    field.play(1 / 60);
    expect(velocity(free)).toEqual([0, 12.5]);
    expect(velocity(reflected)).toEqual([expect.closeTo(8.84), expect.closeTo(-8.84)]);
  });
});

describe('damage at an attack of 1000', () => {
  /** The direct damage of two hits of one bullet; element magic strikes later. */
  function twoHits(id: number, level: number, row: number, side: EDamage_Direction): number[] {
    const monster = put(3, row);
    const bullet = fire(0, -500, 0, 12.5, id, level);
    for (const name of ['magic_Ice', 'magic_Fire', 'magic_Lightning', 'magic_Arrow'] as const) {
      // The magics do nothing here, so the difference in health is the direct damage alone.
      vi.spyOn(MagicManager.getInstance(), name).mockReturnValue();
    }
    // The same bullet strikes twice, so a power that belongs to the first hit shows up in the
    // first number only.
    const damage = [1, 2].map(() => {
      const before = lost(monster);
      bullet.hitCell(field.cell(3, row), side);
      return lost(monster) - before;
    });
    monster.die(true);
    return damage;
  }

  // The hero needs its level and team place before the bonus is selected, since the bonus shares
  // the effect of that hero's bullet.
  function bless(heroId: number): void {
    const { data_all } = HeroManager.getInstance();
    data_all.getInfoById(heroId)?.resetInfo({ level: 20 });
    data_all.getInfoById(heroId)?.setTeamIndex(1);
    BonusManager.getInstance().data_all.getHeroExtendsBonusInfoByHeroId(heroId)?.selected();
  }

  it.each([
    ['a sword', SWORD, 0, 4, front, [1000, 1000]],
    ['a back power from above', 5, 4, 4, back, [1892, 1892]],
    ['a back power from below', 5, 4, 4, front, [1100, 1100]],
    ['a side power', 7, 2, 4, flank, [1760, 1760]],
    ['a far power in the top row', 13, 2, 0, back, [1479, 1479]],
    ['a far power in the bottom row', 13, 2, 8, back, [1100, 1100]],
    ['a near power in the bottom row', 18, 2, 8, back, [1432, 1432]],
    ['a first-hit power', 14, 2, 4, front, [8700, 1000]],
  ])('of %s', (_name, id, level, row, side, expected) => {
    // The levelled bullets start from 1100 where no power applies. In the top row the far power is
    // counted eight times and gives a factor of 1344: 1100 × 1.344 is 1478.4, rounded up to 1479.
    expect(twoHits(id, level, row, side)).toEqual(expected);
  });

  it('multiplies the critical hit, the level term and the element bonus', () => {
    // A chance of 1000 per mille makes both hits critical.
    vi.spyOn(GameData.getInstance(), 'getCrit').mockReturnValue(1000);
    setTerm(EFlag_Type.Ice, -700);
    BonusManager.getInstance().data_all.refreshData_FlagAttack(EFlag_Type.Ice, 550);
    expect(twoHits(ICE_SWORD, 0, 4, front)).toEqual([605, 605]); // 1300 × 0.3 × 1.55, rounded up
  });

  it.each([
    ['a front power', 6, SWORD, 0, [1600, 1600]],
    ['a front power, once for its own bullet', 6, 6, 2, [1760, 1760]],
    ['no physical power for an element', 6, ICE_SWORD, 0, [1000, 1000]],
    ['a first-hit power to a sword', 14, SWORD, 0, [8700, 1000]],
    ['a first-hit power to an element', 21, LIGHTNING_SWORD, 0, [8700, 1000]],
    ['a first-hit power, once for its own bullet', 20, 20, 2, [8700, 1000]],
  ])('under a blessing that shares %s', (_name, heroId, id, level, expected) => {
    // The blessing must be in the pool before the bullet hits, because the shared powers are
    // looked up at the moment of impact.
    bless(heroId);
    expect(twoHits(id, level, 4, front)).toEqual(expected);
  });

  it('splashes around the first hit only, also with an effect shared by a blessing', () => {
    bless(15);
    // The target stands in column 3, so one monster is its neighbour and the other is two columns
    // away. Two hits are made, yet the neighbour loses 2500 only once.
    const [beside, away] = [put(4, 4), put(5, 4)];
    twoHits(ICE_SWORD, 0, 4, front);
    expect([lost(beside), lost(away)]).toEqual([2500, 0]);
  });

  it('splits a physical bullet at its first hit under the split term; the copy does not split again', () => {
    setTerm(ELevelTermEffectType.PhysicsAdd, 30);
    put(3, 4);
    const flying = bullets().data_all.bullets;
    fire(0, 0, 0, 12.5);
    // The list is copied for each pass because a split adds to it. Pass one turns one bullet into
    // two; pass two hits both, and there must still be two.
    for (const _hit of [1, 2]) for (const bullet of [...flying]) bullet.hitCell(field.cell(3, 4), front);
    expect(flying.map((bullet) => Math.hypot(...velocity(bullet)))).toEqual([
      expect.closeTo(12.5),
      expect.closeTo(12.5),
    ]);
  });

  it('casts all four magics with the holy sword, and that of the fashion by its odds', () => {
    const monster = put(3, 4);
    // Fired downwards from below the field, the sword leaves at once and adds no hit of its own
    // during the two seconds in which the magics strike.
    fire(0, -500, 0, -12.5, HOLY_SWORD).hitCell(field.cell(3, 4), front);
    field.play(2);
    expect(lost(monster)).toBe(1000 + 1000 + 1500 + 1500 + 3000);

    vi.spyOn(battleHooks, 'upFashionBulletId').mockReturnValue(LIGHTNING_FASHION);
    bullets().data_all.getBulletInfo(LIGHTNING_FASHION)?.resetLv(1); // 10 %
    const cast = vi.spyOn(MagicManager.getInstance(), 'magic_Lightning').mockReturnValue();
    const sword = fire(0, -500, 0, 12.5);
    // At odds of 100 per mille, a roll of 0.09 gives 90 and casts, while 0.11 gives 110 and does
    // not.
    for (const roll of [0.09, 0.11]) {
      vi.spyOn(chance, 'roll').mockReturnValue(roll);
      sword.hitCell(field.cell(3, 4), front);
    }
    expect(cast).toHaveBeenCalledTimes(1);
  });
});

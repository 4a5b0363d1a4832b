/*
 * Works out what a bullet does to the occupied cell it meets. hitCell sends occupants that can be
 * attacked to strike and the others to touch. strike starts from the bullet's damage, applies the
 * critical hit, lets physical or elemental scale the result, hands it to the cell, and rolls for
 * magic only if the cell accepts the hit. The bullet's _isFirst flag ties the steps together:
 * physical and elemental clear it, so strike reads it beforehand for the splash. Rates are per
 * mille, with 1000 as the neutral factor.
 */
import { EDamage_Direction, EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { playSound } from '#ui/audio';
import { CellManager } from '../core/CellManager.ts';
import { ComboManager } from '../core/ComboManager.ts';
import { chance } from '../core/chance.ts';
import { EAttackType, getAttackTypeByFlag } from '../core/EAttackType.ts';
import type { GameCell } from '../core/GameCell.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Type } from '../enemies/EnemyConst.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import type { BonusAllData } from './BonusAllData.ts';
import { BonusManager } from './BonusManager.ts';
import type { Bullet } from './Bullet.ts';
import { EBulletEffect_Type } from './BulletConsts.ts';
import { BulletManager } from './BulletManager.ts';
import { type DamageOpt, ILevelAnalyDamageType } from './DamageOpt.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { EffecManager } from './EffecManager.ts';
import { FashionSkillManager } from './FashionSkillManager.ts';
import type { Hero } from './Hero.ts';
import { MagicManager } from './MagicManager.ts';

/** A bullet returns after this many hits. */
const MOST_HITS = 200;
/** Minimum angle between a split bullet and the horizontal, in degrees. */
const FLATTEST = 10;

/** The effect that raises a physical bullet's damage for each side hit. */
const SIDE_POWER: Partial<Record<EDamage_Direction, EBulletEffect_Type>> = {
  [EDamage_Direction.front]: EBulletEffect_Type.FEONT_ADDITON,
  [EDamage_Direction.back]: EBulletEffect_Type.BACK_ADDITON,
  [EDamage_Direction.flank]: EBulletEffect_Type.SIDE_ADDITON,
};

/** Sounds of occupants that take no damage: name and minimum interval in milliseconds. */
const TOUCH_SOUND: Partial<Record<EEnemy_Type, [string, number]>> = {
  [EEnemy_Type.SCENE_ITEM_BOX]: ['effect_getbox', 30],
  [EEnemy_Type.SCENE_ITEM_BONUS]: ['effect_getbox', 30],
  [EEnemy_Type.SCENE_ITEM_STONEWALL]: ['effect_hitwall', 60],
  [EEnemy_Type.SCENE_ITEM_CAGE]: ['effect_hitwall', 60],
};

/** Occupants that only reflect a bullet. */
const REFLECT_ONLY: ReadonlySet<EEnemy_Type> = new Set([
  EEnemy_Type.SCENE_ITEM_STONE,
  EEnemy_Type.SCENE_ITEM_STATICSTONE,
  EEnemy_Type.SCENE_ITEM_FLASHSTONE,
  EEnemy_Type.BOSS,
  EEnemy_Type.MONSTER,
  EEnemy_Type.MONSTER_BIG,
]);

/** For each element: the splash effect of the first hit, and the magic with its two effect keys. */
const TRIGGERS = [
  {
    flag: EFlag_Type.Ice,
    splash: EBulletEffect_Type.ICE_FIRST_AOE,
    effect: EEffect_Type.IceFirstAttack,
    values: [EBulletEffect_Type.ADD_ICEODDS, EBulletEffect_Type.ICE_ADDITION],
  },
  {
    flag: EFlag_Type.Fire,
    splash: EBulletEffect_Type.FIRE_FIRST_AOE,
    effect: EEffect_Type.FireFirstAttack,
    values: [EBulletEffect_Type.FIRE_ADDITION, EBulletEffect_Type.FIRE_AOE],
  },
  {
    flag: EFlag_Type.Lightning,
    splash: EBulletEffect_Type.LIGHTNING_FIRST_AOE,
    effect: EEffect_Type.LightningFirstAttack,
    values: [EBulletEffect_Type.EXTRAL_LIGHTNING, EBulletEffect_Type.LIGHTNING_ADDITION],
  },
  {
    flag: EFlag_Type.Wind,
    splash: EBulletEffect_Type.WIND_FIRST_AOE,
    effect: EEffect_Type.WindFirstAttack,
    values: [EBulletEffect_Type.ARROW_TRIPLE, EBulletEffect_Type.ARROW_DOUBLE],
  },
] as const;

type Trigger = (typeof TRIGGERS)[number];

/** The damage of a hit, and the part of it on which a splash is based. */
interface Strength {
  /**
   * Includes the critical hit and the first-hit power.
   */
  damage: number;
  /**
   * Leaves out the critical hit and the first-hit power, so neighbours do not profit from either.
   */
  splash: number;
}

/** The shooter in the statistics: 1 the main hero, 2 a partner. */
export const shooterKind = (owner: Hero | null): 1 | 2 => (owner?.isMain ? 1 : 2);

/** Raises a value by a rate per mille. */
const raised = (value: number, add: number): number => (value * (1000 + add)) / 1000;

/** Handles a bullet entering or touching an occupied cell. */
export function hitCell(bullet: Bullet, cell: GameCell, side: EDamage_Direction): void {
  const { enemy } = cell;
  if (!enemy) return;
  // The rank boss goes to touch even when it can be attacked, because its damage is a fixed 1 or 0
  // and not the bullet's own.
  if (enemy.data.canBeattack() && enemy.data.type !== EEnemy_Type.SCENE_ITEM_RANKBOSS)
    strike(bullet, cell, enemy, side);
  else touch(bullet, cell, enemy, side);
}

/** Boxes, walls and similar occupants handle the hit themselves. It does not count as the bullet's first hit. */
function touch(bullet: Bullet, cell: GameCell, enemy: Occupant, side: EDamage_Direction): void {
  const { type } = enemy.data;
  // Returning here means no sound, no statistics and no call to the cell.
  if (REFLECT_ONLY.has(type)) return;
  // Only the main cell of the rank boss is vulnerable. Its other cells have no entry in
  // TOUCH_SOUND, so hitting them is silent and deals 0.
  const weakSpot = type === EEnemy_Type.SCENE_ITEM_RANKBOSS && cell.isMain;
  const [sound, gap] = (weakSpot ? ['effect_hitwall', 60] : TOUCH_SOUND[type]) ?? [];
  if (sound) playSound(sound as string, false, gap as number);
  countHit(bullet);
  const opt = { type: ILevelAnalyDamageType.bullet, heroId: bullet.data.id, flag: EFlag_Type.Physics };
  // The cell is called even with 0 damage, since the occupant itself decides how to react. Neither
  // _isFirst nor hitNum changes here, so a box on the way does not use up the first-hit power or
  // bring the bullet nearer to its limit.
  cell.hit(bullet, weakSpot ? 1 : 0, opt, side);
}

/** Computes and deals the damage of a hit. */
function strike(bullet: Bullet, cell: GameCell, enemy: Occupant, side: EDamage_Direction): void {
  countHit(bullet);
  const data = GameData.getInstance();
  const bonus = BonusManager.getInstance().data_all;
  // Must be read before physical or elemental runs, because both clear the flag; read later, it
  // would be false and no splash would occur.
  const first = bullet._isFirst;
  const strength: Strength = { damage: bullet.data.damage, splash: bullet.data.damage };

  const crit = data.getCrit();
  // The test for crit > 0 is needed because of the <=: a draw of 0 would otherwise be critical
  // even with no chance at all.
  const isCrit = crit > 0 && data.currentData.getFinghtRandom(0, 1000) <= crit;
  if (isCrit) strength.damage = Math.floor((strength.damage * data.getCritDamage()) / 1000);

  const own = bullet._info.config?.flag ?? EFlag_Type.Physics;
  // A fashion element replaces only a physical flag, and only for the damage formula and the
  // label. The magic below still goes by the bullet's own flag, so such a bullet gets its
  // element's magic solely through the fashion odds.
  const flag = (own === EFlag_Type.Physics && bullet.data.fashionFlag) || own;
  if (flag === EFlag_Type.Physics) physical(bullet, cell, side, strength, bonus);
  else elemental(bullet, flag as EFlag_Type, strength, bonus);

  // Taken before the hit, which may remove the occupant; the splash still needs to know how many
  // cells it covered.
  const covered = enemy.data.cellCount;
  const opt: DamageOpt = {
    type: ILevelAnalyDamageType.bullet,
    heroId: bullet.data.id,
    isMainHeroBullet: bullet._owner?.isMain ?? false,
    flag: flag as EFlag_Type,
  };
  const text = isCrit ? EAttackType.CRIT : getAttackTypeByFlag(flag as EFlag_Type);
  // A refused hit gives no combo and no magic and does not count towards MOST_HITS.
  if (!cell.hit(bullet, strength.damage, opt, side, text)) return;

  ComboManager.getInstance().combo();
  const rate = bullet._info.config?.flagRate ?? 0;
  // A rate of 250 lets rolls up to 0.25 pass. A rate of 0 is ruled out first, as a roll of exactly
  // 0 would satisfy the <=.
  if (rate > 0 && chance.roll() * 1000 <= rate) {
    for (const trigger of TRIGGERS) {
      // A bullet with the flag All passes for each row and casts the four magics in one hit; a
      // physical bullet matches none.
      if (own !== trigger.flag && own !== EFlag_Type.All) continue;
      // The splash sits behind the same roll as the magic, so a first hit that loses the roll does
      // not splash.
      if (first) splash(bullet, cell, covered, trigger, strength.splash, bonus);
      const borrowed = bonus.hasBulletEffect(bullet._info.id);
      // When the blessings already share this bullet's effects, zeros are passed so that the
      // values are not counted twice, the same rule as in power.
      const [one, two] = trigger.values.map((key) => (borrowed ? 0 : bullet._info.getEffectValue(key)));
      FashionSkillManager.getInstance().doOneFlagCd(trigger.flag);
      cast(trigger.flag, cell, one as number, two as number, bullet.data.id);
    }
  }
  const { fashionFlag, fashionFlagOdds } = bullet.data;
  // This roll is independent of the one above, so a single hit can cast both magics. The fashion
  // magic gets no effect values from the bullet.
  if (fashionFlag && fashionFlagOdds > 0 && chance.roll() * 1000 <= fashionFlagOdds) {
    cast(fashionFlag as EFlag_Type, cell, 0, 0, bullet.data.id);
    FashionSkillManager.getInstance().doOneFlagCd(fashionFlag as EFlag_Type);
  }
  // Only accepted hits get this far; the 200th one sends the bullet back.
  if (++bullet.hitNum >= MOST_HITS) bullet.startRecove();
}

function countHit(bullet: Bullet): void {
  // Feeds the statistics only and leaves the bullet's hitNum alone. A bullet without an owner is
  // booked as a partner's.
  LevelManager.getInstance().currentLevel.analytics.analBulletHitNum(shooterKind(bullet._owner));
}

/** The value of an effect: the share from blessings, plus the bullet's own value unless that is already shared. */
function power({ _info }: Bullet, key: EBulletEffect_Type, bonus: BonusAllData): number {
  // With an own value of 300 and a share of 200 the result is 500, but only 200 if this bullet is
  // the source of the share.
  return (bonus.hasBulletEffect(_info.id) ? 0 : _info.getEffectValue(key)) + bonus.getBulletEffectValue(key);
}

/** The damage of a physical bullet, which depends on the side and the row that it hits. */
function physical(
  bullet: Bullet,
  cell: GameCell,
  side: EDamage_Direction,
  strength: Strength,
  bonus: BonusAllData,
): void {
  // The powers below are summed into one factor: a side power of 600 gives 1600, and a first-hit
  // power of 500 on top gives 2100.
  let factor = 1000 + GameData.getInstance().getFlagDamageAdd(EFlag_Type.Physics);
  const sidePower = SIDE_POWER[side];
  if (sidePower) factor += power(bullet, sidePower, bonus);
  const row = cell.index_Y;
  // Row 0 is the top and gets the far power eight times, while row 8 gets none. The near power
  // runs the other way, from nothing in rows 0 and 1 to seven times in row 8. A far power of 43 in
  // row 0 adds 344.
  if (row < 8) factor += (8 - row) * power(bullet, EBulletEffect_Type.FAR_ADDITON, bonus);
  if (row > 1) factor += (row - 1) * power(bullet, EBulletEffect_Type.NEAR_ADDITON, bonus);
  if (bullet._isFirst) factor += power(bullet, EBulletEffect_Type.FIRST_DAMAGE, bonus);
  const fission = power(bullet, EBulletEffect_Type.FISSION, bonus);
  // A successful fission adds one whole base damage, so 1300 becomes 2300; it does not double the
  // factor.
  if (fission > 0 && GameData.getInstance().currentData.getFinghtRandom(0, 1000) < fission) factor += 1000;
  // The attack bonus multiplies the finished sum, turning 1600 with a bonus of 100 into 1760. A
  // negative bonus is treated as 0.
  factor = raised(factor, Math.max(0, bonus.getData_FlagAttack(EFlag_Type.Physics)));
  // A factor below 1000 is ignored, so a physical hit is not weakened here; elemental differs on
  // this point.
  if (factor > 1000) strength.damage = Math.ceil((factor * strength.damage) / 1000);

  // The first-hit power above has been counted by now, so the flag can be cleared. Later hits stop
  // here and cannot split the bullet again.
  if (!bullet._isFirst) return;
  bullet._isFirst = false;
  const spread = LevelManager.getInstance().currentLevel.getTermEffectValue(ELevelTermEffectType.PhysicsAdd);
  if (spread > 0) split(bullet, spread);
}

/** Deflects the bullet and launches a copy at another angle. */
function split(bullet: Bullet, spread: number): void {
  // Measured before stray turns the bullet, so that the copy deviates from the original heading
  // and not from the new one.
  const angle = (Math.atan2(bullet.data.speedY, bullet.data.speedX) * 180) / Math.PI;
  bullet.stray(spread);
  const copy = (offHorizontal(angle + chance.sway() * spread) * Math.PI) / 180;
  // The copy starts where the bullet is. Cosine and sine times the constant speed keep it equally
  // fast at any angle.
  BulletManager.getInstance().newBullet(
    bullet._info,
    bullet.data.x,
    bullet.data.y,
    Math.cos(copy) * GameConsts.BULLET_SPEED,
    Math.sin(copy) * GameConsts.BULLET_SPEED,
    bullet._owner,
    true,
  );
}

/**
 * Moves an angle that lies too close to the horizontal to the nearest permitted one: 4 becomes 10,
 * -3 becomes -10 and 175 becomes 170. A flatter bullet would cross the field with hardly any
 * vertical progress.
 */
function offHorizontal(angle: number): number {
  const steep = 180 - FLATTEST;
  if (angle >= 0 && angle < FLATTEST) return FLATTEST;
  if (angle < 0 && angle >= -FLATTEST) return -FLATTEST;
  if (angle >= steep && angle <= 180) return steep;
  if (angle <= -steep && angle >= -180) return -steep;
  return angle;
}

function elemental(bullet: Bullet, flag: EFlag_Type, strength: Strength, bonus: BonusAllData): void {
  const add = GameData.getInstance().getFlagDamageAdd(flag);
  // Two factors run side by side: hit for the struck cell and around for the splash, and only the
  // first receives the first-hit power.
  let hit = 1000 + add;
  let around = 1000 + add;
  if (bullet._isFirst) {
    bullet._isFirst = false;
    hit += power(bullet, EBulletEffect_Type.FIRST_DAMAGE, bonus);
  }
  const term = LevelManager.getInstance().currentLevel.getTermEffectValue(flag as ELevelTermEffectType);
  // The term and the bonus multiply one after the other. A term of -700 and a bonus of 550 take
  // 1000 to 300 and then to 465. The term may be negative, but a negative bonus counts as 0.
  for (const more of [term, Math.max(0, bonus.getData_FlagAttack(flag))]) {
    hit = raised(hit, more);
    around = raised(around, more);
  }
  // Comparing with !== instead of > lets a negative term reduce the damage.
  if (hit !== 1000) strength.damage = Math.ceil((hit * strength.damage) / 1000);
  if (around !== 1000) strength.splash = Math.ceil((around * strength.splash) / 1000);
}

/** Deals the splash damage of an elemental bullet's first hit to the surrounding cells. */
function splash(
  bullet: Bullet,
  cell: GameCell,
  covered: number,
  trigger: Trigger,
  base: number,
  bonus: BonusAllData,
): void {
  // The bullet's own value wins and the shared one is only a fallback; unlike in power, the two
  // are not added.
  const value = bullet._info.getEffectValue(trigger.splash) || bonus.getBulletEffectValue(trigger.splash);
  if (value <= 0) return;
  // A base of 1000 with a value of 2500 deals 2500 to each neighbour.
  const damage = Math.ceil((base * value) / 1000);
  EffecManager.getInstance().showEffect_ByType(trigger.effect, cell.pos_X, cell.pos_Y, 1, null, 2, 1, false);
  const opt = { type: ILevelAnalyDamageType.bullet, heroId: bullet.data.id, flag: trigger.flag };
  const text = getAttackTypeByFlag(trigger.flag);
  const grid = CellManager.getInstance();
  // Neighbours are attacked directly and not through strike, so the splash causes no further
  // splash or magic from here.
  grid.checkCellEnemysOneAction(
    grid.getCellsByBurnAoe(cell, covered),
    (enemy) => enemy.data.canBeAdditionAttack(),
    (enemy) => enemy.beAttack(damage, opt, null, EDamage_Direction.mind, text),
  );
}

function cast(flag: EFlag_Type, cell: GameCell, one: number, two: number, bulletId: number): void {
  const magic = MagicManager.getInstance();
  // The first three magics start from the struck cell, while the wind arrows are given no cell.
  // Any other flag casts nothing.
  if (flag === EFlag_Type.Ice) magic.magic_Ice(cell, one, two, true, bulletId);
  else if (flag === EFlag_Type.Fire) magic.magic_Fire(cell, one, two, true, bulletId);
  else if (flag === EFlag_Type.Lightning) magic.magic_Lightning(cell, one, two, true, bulletId);
  else if (flag === EFlag_Type.Wind) magic.magic_Arrow(null, one, two, true, bulletId);
}

import { EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { singleton } from '#shell/events/singleton';
import { playSound } from '#ui/audio';
import { CellManager } from '../core/CellManager.ts';
import { EAttackType } from '../core/EAttackType.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameScene } from '../core/GameScene.ts';
import { doCheckEnemyDeBuffRandom } from '../core/GameUtil.ts';
import type { Occupant } from '../core/Occupant.ts';
import { ESetting_Optimize, SettingManager } from '../core/SettingManager.ts';
import { EEnemy_Buff } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { BonusManager } from './BonusManager.ts';
import { EBulletEffect_Type } from './BulletConsts.ts';
import { ILevelAnalyDamageType } from './DamageOpt.ts';
import { EHero_SkillEffect } from './HeroConsts.ts';
import { EMagic_Type } from './magic/EMagic_Type.ts';
import type { Magic_Base } from './magic/Magic_Base.ts';
import type { Magic_Bullet } from './magic/Magic_Bullet.ts';
import type { Magic_ClipChain } from './magic/Magic_ClipChain.ts';
import { MagicAllData } from './magic/MagicAllData.ts';
import {
  beastHit,
  burning,
  directAttack,
  getDamage,
  lent,
  magicHit,
  masteryOf,
  type Strike,
  skillHit,
  strikeWithSides,
  valuesOf,
} from './magic/strikes.ts';
import { execute } from './skills/execute.ts';

const { Physics, Ice, Fire, Lightning, Wind } = EFlag_Type;
const SKILL_TEXT = GameConsts.HERO_ATTACK_TXT_SIZE;

/** Divisor of the freeze chance against a boss. */
const BOSS_RESISTANCE = 5;

/** Ids of the beast skills that deal magic damage, for the statistics. */
const BEAST_LIGHTNING = 2;
const BEAST_ARROW = 10;

/**
 * Casts the magic of a battle: element magic triggered by bullets, combos and deaths, and the magic of some skills.
 * Values are per mille of the player's attack. Visuals are skipped when there are many, but damage is always dealt.
 */
export class MagicManager {
  static getInstance(): MagicManager {
    return singleton(MagicManager);
  }

  readonly data_all = new MagicAllData();

  /** Casts an element's magic on an automatically chosen target. */
  magicByType(type: EMagic_Type): void {
    if (type === EMagic_Type.LIGHTNING) this.magic_Lightning();
    else if (type === EMagic_Type.ICE) this.magic_Ice();
    else if (type === EMagic_Type.FIRE) this.magic_Fire();
    else if (type === EMagic_Type.ARROW) this.magic_Arrow();
  }

  // ---- lightning ---------------------------------------------------------------------------------------------------

  /** `more`: additional jumps. `add`: the damage increase of a jump. */
  magic_Lightning(target: GameCell | null = null, more = 0, add = 0, fromBullet = false, bulletId?: number): void {
    const cell = target ?? randomTarget();
    if (!cell) return;
    const [main = 0, chain = 0, leaps = 0] = valuesOf(Lightning);
    const mastery = masteryOf(Lightning);
    const strike = directAttack(magicHit(Lightning, fromBullet, bulletId), getDamage(Lightning, main, mastery));
    if (cell.enemy) {
      const damage = getDamage(Lightning, chain, mastery + add + lent(EBulletEffect_Type.LIGHTNING_ADDITION));
      const count = leaps + more + lent(EBulletEffect_Type.EXTRAL_LIGHTNING);
      for (const next of CellManager.getInstance().getRandomCells_ForLight(cell, count)) {
        this.magic_Lightning_Chain(cell, next, damage, mastery > 0, fromBullet, bulletId);
      }
    }
    this.cast(mastery > 0 ? EMagic_Type.LIGHTNINGSuper : EMagic_Type.LIGHTNING, cell, strike);
  }

  magic_Lightning_Chain(
    from: GameCell,
    to: GameCell,
    damage: number,
    isSuper = false,
    fromBullet = false,
    bulletId?: number,
  ): void {
    const type = isSuper ? EMagic_Type.LIGHTNING_CHAINSuper : EMagic_Type.LIGHTNING_CHAIN;
    this.cast(type, to, directAttack(magicHit(Lightning, fromBullet, bulletId), damage), from);
  }

  /** Casts lightning from the cell of a dead monster. */
  magic_killLightning(from: GameCell, to: GameCell, perMille: number): void {
    this.magic_Lightning_Chain(from, to, getDamage(Lightning, perMille));
  }

  magic_BeastLightning(cell: GameCell, perMille: number, fromKill = false): void {
    this.play(
      EMagic_Type.LIGHTNING,
      cell,
      directAttack(beastHit(Lightning, BEAST_LIGHTNING, fromKill), getDamage(Lightning, perMille)),
    );
  }

  // ---- ice ---------------------------------------------------------------------------------------------------------

  /** `frostAdd` raises the freeze chance, `add` the damage against frozen targets. */
  magic_Ice(target: GameCell | null = null, frostAdd = 0, add = 0, fromBullet = false, bulletId?: number): void {
    const cell = target ?? randomTarget();
    if (!cell) return;
    const [hit = 0, odds = 0] = valuesOf(Ice);
    const mastery = masteryOf(Ice);
    const onFrozen = cell.enemy?.data.isFrozen ? add + lent(EBulletEffect_Type.ICE_ADDITION) : 0;
    const freeze = (enemy: Occupant): void => {
      const frost =
        frostAdd +
        BonusManager.getInstance().data_all.iceZeroRotaAdd +
        GameData.getInstance().currentData.getFrozeOddAdd() +
        lent(EBulletEffect_Type.ADD_ICEODDS);
      this.checkOneFrozen(enemy, (odds * (1000 + frost)) / 1000);
    };
    const strike = directAttack(magicHit(Ice, fromBullet, bulletId), getDamage(Ice, hit, mastery + onFrozen), freeze);
    this.cast(mastery > 0 ? EMagic_Type.ICESuper : EMagic_Type.ICE, cell, strike);
  }

  /** `frost`: factor on the normal freeze chance, per mille. */
  magic_BeastIce(cell: GameCell, perMille = 0, frost = 0): void {
    const [, odds = 0] = valuesOf(Ice);
    const freeze = (enemy: Occupant): void => this.checkOneFrozen(enemy, (odds * frost) / 1000);
    this.play(EMagic_Type.ICE, cell, directAttack(magicHit(Ice), getDamage(Ice, perMille), freeze));
  }

  /** Rolls for a freeze. The chance drops for a while after a freeze and rises after a failed roll. */
  checkOneFrozen(enemy: Occupant, perMille: number): void {
    const { data } = enemy;
    const roll = GameData.getInstance().currentData.getFinghtRandom(0, 1000) * (data.isBoss() ? BOSS_RESISTANCE : 1);
    if (roll < (perMille * (1000 - data.frozenAntibody)) / 1000) {
      enemy.addBuff(EEnemy_Buff.Ice);
      data.frozenAntibodyTempFlag = 1;
    } else if (data.frozenAntibodyTempFlag === -1) data.frozenAntibodyTempFlag = 2;
  }

  // ---- fire --------------------------------------------------------------------------------------------------------

  /** `add` raises the damage against burning targets; `around` is the burn damage to neighbours. */
  magic_Fire(target: GameCell | null = null, add = 0, around = 0, fromBullet = false, bulletId?: number): void {
    const cell = target ?? randomTarget();
    if (!cell) return;
    const [hit = 0, burn = 0, rounds = 0] = valuesOf(Fire);
    const mastery = masteryOf(Fire);
    const onBurning = add + lent(EBulletEffect_Type.FIRE_ADDITION);
    const splash = around + lent(EBulletEffect_Type.FIRE_AOE);
    const opt = magicHit(Fire, fromBullet, bulletId);
    this.cast(mastery > 0 ? EMagic_Type.FIRESuper : EMagic_Type.FIRE, cell, (at) => {
      const damage = getDamage(Fire, hit, mastery + (at.enemy?.data.isBurning ? onBurning : 0));
      directAttack(opt, damage, burning(rounds, getDamage(Fire, burn, mastery), getDamage(Fire, splash)))(at);
    });
  }

  magic_BeastFire(cell: GameCell, perMille: number, burn: number): void {
    this.play(EMagic_Type.FIRE, cell, (at) =>
      directAttack(magicHit(Fire), getDamage(Fire, perMille), burning(2, getDamage(Fire, burn)))(at),
    );
  }

  /** Ignites a neighbour of a dead monster. Both values are shares of the attack. */
  magic_KillEnemyFire(cell: GameCell, damage = 0, burn = 0, rounds = 2): void {
    const opt = { ...magicHit(Fire), type: ILevelAnalyDamageType.EnemyDie };
    directAttack(opt, getDamage(Fire, damage * 1000), burning(rounds, getDamage(Fire, burn * 1000)))(cell);
  }

  // ---- wind --------------------------------------------------------------------------------------------------------

  /** `triple` and `twice`: chances per mille of triple damage and of a second arrow. */
  magic_Arrow(target: GameCell | null = null, triple = 0, twice = 0, fromBullet = false, bulletId?: number): void {
    const cell = target ?? weakestTarget();
    if (!cell) return;
    const [hit = 0] = valuesOf(Wind);
    const mastery = masteryOf(Wind);
    const factor = isLucky(triple + lent(EBulletEffect_Type.ARROW_TRIPLE)) ? 3 : 1;
    const strike = directAttack(magicHit(Wind, fromBullet, bulletId), factor * getDamage(Wind, hit, mastery));
    const type = mastery > 0 ? EMagic_Type.ARROWSuper : EMagic_Type.ARROW;
    const count = isLucky(twice + lent(EBulletEffect_Type.ARROW_DOUBLE)) ? 2 : 1;
    for (let i = 0; i < count; i++) this.shoot(type, cell, strike);
  }

  magic_BeastArrow(target: GameCell | null, perMille: number, fromKill = false): void {
    const cell = target ?? weakestTarget();
    if (cell)
      this.shoot(
        EMagic_Type.ARROW,
        cell,
        directAttack(beastHit(Wind, BEAST_ARROW, fromKill), getDamage(Wind, perMille)),
      );
  }

  /** Shoots one arrow at a random target. */
  magic_RandomArrow(perMille: number): void {
    const cell = randomTarget();
    if (cell) this.fly(EMagic_Type.ARROW, cell, directAttack(magicHit(Wind), getDamage(Wind, perMille)), true);
  }

  /** When too many arrows start in one step, the rest hit at once without being shown. */
  private shoot(type: EMagic_Type, cell: GameCell, strike: Strike): void {
    if (isShown() && this.data_all.recordTimeNum(type)) {
      this.fly(type, cell, strike, false);
      return;
    }
    const reached = cell.enemy && !cell.enemy.data.isDie ? cell : weakestTarget();
    if (reached) strike(reached);
  }

  private fly(type: EMagic_Type, cell: GameCell, strike: Strike, isRandom: boolean): void {
    const arrow = this.data_all.newMagic<Magic_Bullet>(type);
    arrow._isRandom = isRandom;
    this.begin(arrow, cell, strike);
  }

  // ---- skills of partners ------------------------------------------------------------------------------------------

  /** Drops a rock on an enemy in the top row. With a `side` value it hits both neighbours too. */
  magic_Stone(main: number, side = 0): void {
    const grid = CellManager.getInstance();
    const cell = grid.getCellInTopEnemy();
    if (!cell) return;
    const sides = side > 0 ? grid.getCellsbyTwosides(cell) : [];
    const strike = strikeWithSides(EHero_SkillEffect.skill_stone, main, side, sides);
    this.cast(side > 0 ? EMagic_Type.Stone2 : EMagic_Type.Stone, cell, strike);
  }

  /** Cuts an enemy, and with a `side` value also those above and below it. */
  magic_Qiege(main: number, side = 0): void {
    const cell = randomTarget();
    if (!cell) return;
    const sides = side > 0 ? CellManager.getInstance().getCellsbyUpDown(cell) : [];
    const strike = strikeWithSides(EHero_SkillEffect.Skill_qiege, main, side, sides);
    this.cast(side > 0 ? EMagic_Type.QieGe2 : EMagic_Type.QieGe, cell, strike);
  }

  /** Kills a small monster and passes it to the callback before it is removed. */
  magic_KillOne(lowestRow: number, onKill: (enemy: Occupant, cell: GameCell) => void): void {
    const cell = CellManager.getInstance().getCellByKillOne(lowestRow > 0);
    if (!cell) return;
    this.cast(EMagic_Type.KillOne, cell, (at) => {
      const { enemy } = at;
      if (!enemy) return;
      playSound('skill_renzhe');
      onKill(enemy, at);
      execute(enemy, EHero_SkillEffect.Skill_KillOne, Physics);
    });
  }

  /** Explodes on the most crowded area. `ground`: the later damage of the burning ground. */
  magic_Baozhatu(main: number, ground = 0): void {
    const grid = CellManager.getInstance();
    const cells = grid.getCells_MaxEnemyBy3or3();
    const strike = directAttack(
      skillHit(EHero_SkillEffect.Skill_Baozhatu),
      getDamage(Fire, main),
      undefined,
      EAttackType.FIRE,
      SKILL_TEXT,
    );
    const burn = getDamage(Fire, ground);
    this.play(EMagic_Type.Baozhatu, cells[4] as GameCell, () => {
      if (ground > 0) grid.setCellMagicFlag(cells, Fire, burn);
      grid.checkCellEnemysOneAction(
        cells,
        (enemy) => enemy.data.canBeattack(),
        (_enemy, cell) => strike(cell),
      );
    });
  }

  /** A painted beast hits the most crowded area and may stun. */
  magic_Huiling(perMille: number, dizzy = 0): void {
    const grid = CellManager.getInstance();
    const cells = grid.getCells_MaxEnemyBy4or4();
    const daze = (enemy: Occupant): void => {
      if (dizzy > 0 && !enemy.data.isDie && doCheckEnemyDeBuffRandom(enemy, dizzy, EEnemy_Buff.Dizzy))
        enemy.addBuff(EEnemy_Buff.Dizzy);
    };
    const strike = directAttack(
      skillHit(EHero_SkillEffect.Skill_Huiling),
      getDamage(Wind, perMille),
      daze,
      EAttackType.WIND,
      SKILL_TEXT,
    );
    this.play(EMagic_Type.Huiling, cells[5] as GameCell, () => {
      grid.checkCellEnemysOneAction(
        cells,
        (enemy) => enemy.data.canBeAdditionAttack(),
        (_enemy, cell) => strike(cell),
      );
    });
  }

  // ---- display ------------------------------------------------------------------------------------------------------

  /** Applies the strike when its animation hits, or at once when none is shown. */
  private cast(type: EMagic_Type, cell: GameCell, strike: Strike, from?: GameCell): void {
    if (!isShown() || !this.data_all.canPlayByTime(cell, type)) {
      strike(cell);
      return;
    }
    this.data_all.remTime(cell, type);
    this.play(type, cell, strike, from);
  }

  private play(type: EMagic_Type, cell: GameCell, strike: Strike, from?: GameCell): void {
    this.begin(this.data_all.newMagic(type), cell, strike, from);
  }

  private begin(magic: Magic_Base, cell: GameCell, strike: Strike, from?: GameCell): void {
    magic.attackFun = strike;
    GameScene.getInstance()?.addMagic(magic);
    if (from) (magic as Magic_ClipChain).beginChain(from, cell);
    else magic.begin(cell);
  }

  // ---- the battle --------------------------------------------------------------------------------------------------

  /** One fixed step. */
  mUpdate(_dt: number): void {
    this.data_all.mUpdate();
  }

  clearAll(): void {
    this.data_all.clear();
  }
}

const isShown = (): boolean => SettingManager.getInstance().setting_magic !== ESetting_Optimize.CLOSE;

const randomTarget = (): GameCell | undefined => CellManager.getInstance().getRandomCells_ForAttack(1)[0];

const weakestTarget = (): GameCell | null | undefined => EnemyManager.getInstance().data_all.findMinHpMonster()?.cell;

/** Rolls a chance per mille with the battle's seeded generator. */
const isLucky = (perMille: number): boolean =>
  perMille > 0 && GameData.getInstance().currentData.getFinghtRandom(0, 1000) < perMille;

/*
 * Carries out a guardian beast's skill: the table at the end maps a skill type to a function,
 * which `BeastSkill.doSkill` looks up and calls with the skill itself and the picked target. The
 * numbers come from the skill's value slots, and what a slot means differs from type to type.
 * Three builders cover the shared shapes: strikes over an area, buffs for the main hero and series
 * of combos. Whatever path an effect takes, the skill step has to end, through `end`, `over`,
 * `miss`, a death or a partner's cast, or the player could not aim again.
 */
import { EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { battleClock } from '../../core/BattleClock.ts';
import { CellManager } from '../../core/CellManager.ts';
import { ComboManager } from '../../core/ComboManager.ts';
import { chance } from '../../core/chance.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { doOneSkillAttack } from '../../core/GameUtil.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { shake } from '../../enemies/shake.ts';
import { BeastSkillManager } from '../BeastSkillManager.ts';
import { ILevelAnalyDamageType } from '../DamageOpt.ts';
import { EEffect_Type } from '../EEffect_Type.ts';
import { EffecManager } from '../EffecManager.ts';
import type { Hero } from '../Hero.ts';
import { EHero_Buff } from '../HeroConsts.ts';
import { HeroManager } from '../HeroManager.ts';
import { HeroSkillManager } from '../HeroSkillManager.ts';
import { MagicManager } from '../MagicManager.ts';
import type { BeastSkill, BeastTarget } from './BeastSkill.ts';
import { EBeastSkillType as Type } from './BeastSkillConst.ts';

type Effect = (skill: BeastSkill, target: BeastTarget) => void;

/** Intervals between repeated hits, in seconds. */
const PACE = { icicle: 0.3, arrow: 0.05, combo: 0.033 } as const;
/** Maximum number of ticks of a series of combos. */
const BEATS = 90;
/** Without a learned combo, each one is this many times stronger and rarer. */
const UNLEARNED = 4;
/** Without a target, a wall starts in one of this many first columns. */
const WALL_COLUMNS = 6;

/** Hits every enemy in the picked 3 × 3 area, or in the most crowded one. */
const area =
  (strike: (cell: GameCell, skill: BeastSkill) => void): Effect =>
  (skill, target) => {
    const grid = CellManager.getInstance();
    const centre = target.cell ?? grid.getMaxEnemyCellBy3x3();
    if (!centre) {
      skill.miss('没有可攻击的怪');
      return;
    }
    // A centre in column 0 asks for column -1 as well; the optional chaining passes over positions
    // without a cell, so an area at an edge is simply smaller.
    for (const [dx, dy] of AROUND) {
      const cell = grid.getCellByIndex(centre.index_X + dx, centre.index_Y + dy);
      if (cell?.isMain && cell.enemy?.data.canBeAdditionAttack()) strike(cell, skill);
    }
    skill.end();
  };

/**
 * Offsets run row by row from (-1, -1) to (1, 1) and include (0, 0), so the centre itself is hit
 * too.
 */
const SIDE = [-1, 0, 1];
const AROUND = SIDE.flatMap((dy) => SIDE.map((dx) => [dx, dy] as const));

/** A skill that buffs or heals the main hero. */
const blessing =
  (bless: (hero: Hero, skill: BeastSkill) => void): Effect =>
  (skill) => {
    const hero = HeroManager.getInstance().mainHero;
    if (hero) {
      bless(hero, skill);
      hero.showHightLinght();
    }
    // Also reached without a main hero, so the step ends even when there is nobody to bless.
    skill.end();
  };

/** A skill that triggers combos without hits. */
const combos =
  (prepare?: (skill: BeastSkill) => void): Effect =>
  (skill) => {
    const manager = ComboManager.getInstance();
    const factor = manager.data_all.combos.length > 0 ? 1 : UNLEARNED;
    // A value of 1000 with no learned combo gives 250 combos of factor 4. At most 90 ticks may be
    // used, so each tick plays ceil(250 / 90) = 3, and the 84th tick plays the single one left. A
    // count of 0 gives a beat of 0 and finishes on the first tick.
    const count = Math.floor(skill.getEffectValue(0) / factor);
    const beat = Math.ceil(count / BEATS);
    let done = 0;
    manager.start(factor, true);
    prepare?.(skill);
    skill.repeat(PACE.combo, () => {
      for (let i = 0; i < beat && done < count; i++) {
        manager.beastSkillCombo();
        done++;
      }
      // False makes `repeat` schedule another tick, true stops it. The combo series is closed only
      // here, after the last combo has been counted.
      if (done < count) return false;
      skill.over();
      manager.over();
      return true;
    });
  };

/** The effect of each kind of beast skill. */
export const beastSkillEffects: Partial<Record<number, Effect>> = {
  [Type.Wind]: area((cell, skill) => MagicManager.getInstance().magic_BeastArrow(cell, skill.getEffectValue(0))),

  [Type.Lightning]: area((cell, skill) =>
    MagicManager.getInstance().magic_BeastLightning(cell, skill.getEffectValue(0)),
  ),

  [Type.Fire]: area((cell, skill) =>
    MagicManager.getInstance().magic_BeastFire(cell, skill.getEffectValue(0), skill.getEffectValue(1)),
  ),

  [Type.Ice]: area((cell, skill) =>
    MagicManager.getInstance().magic_BeastIce(cell, skill.getEffectValue(0), skill.getEffectValue(1)),
  ),

  /** Drops an icicle on one enemy. */
  [Type.BingCi](skill, target) {
    const enemy = target.enemy ?? EnemyManager.getInstance().getBossOrBottomMonster();
    if (!enemy?.cell) {
      skill.miss('没有可攻击的怪');
      return;
    }
    const { pos_X, pos_Y } = enemy.cell;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.BingZhui, pos_X, pos_Y);
    shake('small');
    battleClock.after(PACE.icicle, () => {
      // The enemy may have lost its cell during the delay, so it is looked up again; without one
      // there is no hit, but the step still ends.
      if (enemy.cell) {
        playSound('beast_008');
        const size = GameConsts.HERO_ATTACK_TXT_SIZE;
        const { beastSkill } = ILevelAnalyDamageType;
        const damage = skill.getEffectValue(0);
        doOneSkillAttack(enemy.cell, skill.c.id, EFlag_Type.Ice, damage, undefined, size, true, beastSkill);
      }
      skill.over();
    });
  },

  /** A rain of arrows. */
  [Type.Feijian](skill) {
    let arrows = skill.getEffectValue(0);
    skill.repeat(PACE.arrow, () => {
      MagicManager.getInstance().magic_RandomArrow(skill.getEffectValue(1));
      // The count is checked after the shot: 3 arrows take three ticks, the first one 0.05 seconds
      // after the start. Each arrow picks its own random target when it is shot.
      if (--arrows > 0) return false;
      skill.over();
      return true;
    });
  },

  [Type.AddAttack]: blessing((hero, skill) => {
    playSound('addATK');
    hero.buffs.addBuff(EHero_Buff.AddAtk3, 1, [skill.getEffectValue(0)]);
    hero.showskillEffect(EEffect_Type.SkillAddAtk);
    shake('lit');
  }),

  [Type.ContinueAddHp]: blessing((hero, skill) => {
    hero.buffs.addBuff(EHero_Buff.ContinueAddHp, skill.getEffectValue(1), [skill.getEffectValue(0)]);
    hero.showskillEffect(EEffect_Type.HeroAddHpPrecent);
    shake('lit');
  }),

  [Type.SuperLine]: blessing((hero, skill) => {
    hero.buffs.addBuff(EHero_Buff.SuperLine, skill.getEffectValue(1), [skill.getEffectValue(0)]);
    shake('lit');
  }),

  [Type.InvincibleAndHpBuff]: blessing((hero, skill) => {
    playSound('skill_qishi');
    hero.buffs.addBuff(EHero_Buff.ContinueAddHp, skill.getEffectValue(1), [skill.getEffectValue(0)]);
    hero.buffs.addBuff(EHero_Buff.Invincible, 1, [1]);
    hero.showskillEffect();
  }),

  /** Partner skills that become due are cast at once and end the step themselves. */
  [Type.FriendSkillUp](skill) {
    const isCasting = HeroSkillManager.getInstance().setSkillUp(skill.getEffectValue(1), skill.getEffectValue(0));
    // Calling `end` during a partner's cast would return to aiming after half a second, since
    // `over` only checks that the skill step is still running.
    if (!isCasting) skill.end();
  },

  [Type.Combo]: combos(),

  [Type.ComboAddition]: combos((skill) => ComboManager.getInstance().setAdditionNum(skill.getEffectValue(2))),

  [Type.Wall](skill, { cell }) {
    const [width, seconds] = [skill.getEffectValue(0), skill.getEffectValue(1)];
    // `??` keeps a picked column 0, which `||` would replace by a random one. Without a pick, a
    // width of 2 leaves a factor of 4, so a roll below 1 starts the wall in columns 0 to 3.
    const column = cell?.index_X ?? Math.floor(chance.roll() * (WALL_COLUMNS - width));
    BeastSkillManager.getInstance().setIceWall(column, width, seconds);
    shake('small');
    playSound('stoneWall');
    skill.end();
  },

  [Type.Tuteng](skill, target) {
    const cell = target.cell ?? CellManager.getInstance().getEmptyCellByTuteng();
    if (!cell) {
      skill.miss('没有可安放的格子');
      return;
    }
    playSound('skill_baopo1');
    // The slots are passed in reverse order: slot 1 first, then slot 0.
    EnemyManager.getInstance().newEnemy_Tuteng(cell, skill.getEffectValue(1), skill.getEffectValue(0));
    skill.end();
  },
};

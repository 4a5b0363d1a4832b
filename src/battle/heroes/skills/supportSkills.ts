import { EGame_StageType } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { CellManager } from '../../core/CellManager.ts';
import { chance } from '../../core/chance.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { shake } from '../../enemies/shake.ts';
import { LevelManager } from '../../levels/LevelManager.ts';
import { BulletManager } from '../BulletManager.ts';
import { EEffect_Type } from '../EEffect_Type.ts';
import type { Hero } from '../Hero.ts';
import { EHero_Buff, EHero_SkillEffect as Skill } from '../HeroConsts.ts';
import { HeroManager } from '../HeroManager.ts';
import { HeroSkillManager } from '../HeroSkillManager.ts';
import type { HeroSkill } from './HeroSkill.ts';
import type { SkillEffects } from './skillEffects.ts';

/** Number of possible start columns for an ice wall, before its width is subtracted. */
const WALL_ROOM = 6;

/** A skill that affects the main hero, which is highlighted meanwhile. */
function onHero(sound: string, act: (hero: Hero, skill: HeroSkill) => void): (skill: HeroSkill) => void {
  return (skill) => {
    const { mainHero } = HeroManager.getInstance();
    if (!mainHero) return;
    act(mainHero, skill);
    mainHero.showHightLinght();
    shake('lit');
    playSound(sound);
  };
}

/** The share of the hit points given by the skill's first value. */
const shareOf = (hero: Hero, skill: HeroSkill): number =>
  Math.ceil((skill.getEffectValue(1, true) * hero.data.totalHp) / 1000);

function heal(hero: Hero, skill: HeroSkill, overflowToShield = false): void {
  hero.addHp(shareOf(hero, skill), { type: 2, skillId: skill.id }, true, overflowToShield);
  hero.showskillEffect();
}

/** Skills that deal no damage. Most use their raw values, without the run's boosts. */
export const supportSkills: SkillEffects = {
  /** Digs up a bullet box. When upgraded, the box may hold another partner's bullet. */
  [Skill.bullet_box](skill) {
    const own = skill.owner.data.bulletId;
    const bullet = skill.getEffectValue(1) > 0 ? BulletManager.getInstance().getRandBulletIdWithOutId(own) : own;
    const isRanked = LevelManager.getInstance().gameType === EGame_StageType.RANK;
    const [cell] = CellManager.getInstance().getRandomCells_ForEmpty3(1, isRanked);
    if (!cell) return;
    EnemyManager.getInstance().newEnemy_Box(cell, bullet, 1);
    playSound('skill_gou');
  },

  [Skill.Skill_Qiwu]: onHero('effect_huifu', heal),

  /** A heal whose excess becomes a shield. */
  [Skill.Skill_Cifu]: onHero('effect_huifu', (hero, skill) => heal(hero, skill, skill.getEffectValue(2) > 0)),

  /** A shield, which heals when it breaks. */
  [Skill.Skill_Shouhu]: onHero('skill_qishi', (hero, skill) => {
    const values = [shareOf(hero, skill), skill.getEffectValue(2, true), skill.id];
    hero.buffs.addBuff(EHero_Buff.Hudun, skill.getEffectValue(2) > 0 ? 2 : 1, values);
  }),

  [Skill.Skill_Zhengyan]: onHero('addATK', (hero, skill) => {
    hero.showskillEffect(EEffect_Type.SkillAddAtk);
    hero.buffs.addBuff(EHero_Buff.AddAtk, skill.getEffectValue(2, true), [skill.getEffectValue(1, true)]);
  }),

  /** Raises the hit points for the rest of the run, most of all at its start. */
  [Skill.Skill_ZhanXing]: onHero('skill_zhanxing', (hero, skill) => {
    hero.showskillEffect(EEffect_Type.HeroAddHpPrecent);
    HeroSkillManager.getInstance().addHpPrecent(skill.getEffectValue(skill._isFirstRound ? 3 : 1, true));
    skill.setIsFirstRound(false);
  }),

  /** A wall below the field that sends bullets back up. */
  [Skill.Skill_Bingqiang](skill) {
    const width = skill.getEffectValue(1, true);
    const first = Math.floor(chance.roll() * Math.max(0, WALL_ROOM - width));
    HeroSkillManager.getInstance().iceWall.setIceWall(first, width, skill.getEffectValue(2, true));
    shake('lit');
  },
};

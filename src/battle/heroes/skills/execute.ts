/*
 * Kills an enemy without an attack, crediting the skill with the hit points that were left.
 */
import { type EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { Language } from '#shell/text/Language';
import type { Occupant } from '../../core/Occupant.ts';
import { ShowTextManager } from '../../core/ShowTextManager.ts';
import { LevelManager } from '../../levels/LevelManager.ts';
import { ILevelAnalyDamageType } from '../DamageOpt.ts';
import type { EHero_SkillEffect } from '../HeroConsts.ts';

/** Kills an enemy regardless of its remaining hit points. */
export function execute(enemy: Occupant, skillId: EHero_SkillEffect, flag: EFlag_Type): void {
  const levels = LevelManager.getInstance();
  const { heroSkill: type } = ILevelAnalyDamageType;
  // Read before the enemy dies: with 300 hit points left, 300 damage is recorded.
  levels.currentLevel.analytics.analBulletDamage(enemy.data.hp_current, { type, flag, skillId });
  levels.doMonsterKilled(enemy);
  const text = Language.getStrByStr('抹杀');
  // The text needs a cell to appear on, so it is shown before `die`; without a cell the kill goes
  // ahead silently.
  if (enemy.cell) ShowTextManager.getInstance().showLabelText(enemy.cell, text, GameConsts.HERO_ATTACK_TXT_SIZE);
  enemy.die();
}

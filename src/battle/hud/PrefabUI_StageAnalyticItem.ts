/*
 * Draws one row of the run statistics: name, icons, bullet damage and, where there is one, skill
 * damage. The hero id is first turned into a `Look`, taken from the worn fashion, the hero table
 * or a fixed fallback. `updateView` then combines that look with the numbers of the record and
 * leaves the skill half to `drawSkill`.
 */
import { bindView } from '#engine';
import { FashionJson } from '#shell/tables/FashionJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_StageAnalyticItem } from '#views';
import { battleHooks } from '../core/battleHooks.ts';
import type { StageAnalyticRow } from '../levels/AnalyticsForLevel.ts';

interface Look {
  name: string;
  quality: number;
  icon: string;
  bullet: number;
  /** The skill icon; absent for the main hero without a fashion. */
  skill?: string;
}

const PLAIN: Look = { name: '勇者', quality: 1, icon: 'playerIcon_0', bullet: 0 };

/** Name and icons of a hero. Those of the main hero (0) depend on the fashion worn. */
function lookOf(heroId: number): Look {
  // Only id 0 asks for the worn fashion. If no row is found for it, 0 also fails the `heroId > 0`
  // test below and ends at `PLAIN`.
  const fashion = heroId === 0 ? FashionJson.getData(battleHooks.upFashionId()) : undefined;
  if (fashion) {
    const { id, name, quality, bulletId } = fashion;
    return { name, quality, icon: `playerIcon_0_${id}`, bullet: bulletId, skill: `fashionSkillIcon_${id}` };
  }
  const hero = heroId > 0 ? HeroJson.getData(heroId) : undefined;
  if (!hero) return PLAIN;
  const name = [hero.occName, hero.name].map((one) => Language.getStrByStr(one)).join('·');
  // A hero with id 7 and skillId 12 gets `playerIcon_7`, bullet 7 and `heroSkillIcon_12`: the
  // bullet icon follows the hero, the skill icon the skill.
  const { id, quality, skillId } = hero;
  return { name, quality, icon: `playerIcon_${id}`, bullet: id, skill: `heroSkillIcon_${skillId}` };
}

/** One team member's row in the run statistics. */
export class PrefabUI_StageAnalyticItem extends UINodeComponent {
  updateView(row: StageAnalyticRow): void {
    const view = bindView<auto_PrefabUI_StageAnalyticItem>(this.node);
    const { name, quality, icon, bullet, skill } = lookOf(row.heroId);
    this.setSpriteFrame(view.icon_quality, `playerIconQuality_${quality}`);
    this.setSpriteFrame(view.icon, icon);
    this.setSpriteFrame(view.icon_bullet, `bulletIcon_${bullet}`);
    this.setText(view.lb_name, Language.getStrByStr(name));
    this.setText(view.lb_bulletNum, `x${row.bulletNum}`);
    this.setText(view.lb_value1, getNumStr(row.bulletDamage));
    this.setProgress(view.pb_1, row.bulletDamage / row.max1);
    // Set both ways, so a node that last drew a look without a skill gets its second group back.
    view.nd_group2.active = skill !== undefined;
    if (skill) this.drawSkill(view, row, skill);
  }

  private drawSkill(view: auto_PrefabUI_StageAnalyticItem, row: StageAnalyticRow, icon: string): void {
    const { skillDamage, skillType, max2 } = row;
    this.setSpriteFrame(view.icon_skill, icon);
    this.setText(view.lb_value2, getNumStr(skillDamage));
    view.pb_2_1.active = skillType === 1;
    view.pb_2_2.active = skillType === 2;
    // The two bars share one place and differ by skill type. With type 1, damage 30 and max2 120,
    // `pb_2_1` is filled to 0.25; a max2 of 0 gives an empty bar instead of a division by zero.
    this.setProgress(skillType === 1 ? view.pb_2_1 : view.pb_2_2, max2 > 0 ? skillDamage / max2 : 0);
  }
}

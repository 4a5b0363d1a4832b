/*
 * Fills one row of the skill overview: the stage's title, the level that unlocks it, its effect
 * text and a lock. The row works with an owned beast's info or with just an id, in which case the
 * skill comes from the table.
 */
import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { bindView } from '#engine';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { Language } from '#shell/text/Language';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_MythicalBeastDetailSkillItem } from '#views';
import type { BeastInfo } from './BeastInfo.ts';

const LEVELS_A_STAGE = 5;

/** One stage of a beast's skill. */
export class PrefabUI_MythicalBeastDetailSkillItem extends UINodeComponent {
  /** Takes an owned beast, or the id of any beast. */
  refreshView(info: BeastInfo | undefined, stage: number, beastId: number): void {
    const view = bindView<auto_PrefabUI_MythicalBeastDetailSkillItem>(this.node);
    const skill = (info?.c ?? MythicalBeastJson.getData(beastId))?.skillId ?? 0;
    // Stage 1 would come out as level 0 and is raised to 1; stage 2 gives 5 and stage 5 gives 20.
    const level = Math.max(1, LEVELS_A_STAGE * (stage - 1));
    this.setText(view.lb_skillName, Language.getStrByStr('天赋技能（{lv}阶）', { lv: stage }));
    this.setText(view.lb_unlockTip, Language.getStrByStr('{lv}级解锁', { lv: level }));
    this.setRichText(view.rt_skillDesc, BeastSkillUtil.getSkillEffectStr(skill, stage));
    // With skillLv 2, stages 3 and up are locked. Without an info nothing is.
    view.nd_lock.active = info !== undefined && info.skillLv < stage;
  }
}

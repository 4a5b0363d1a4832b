import { UIBase } from '#ui/panels/UIBase';

/** The skill of a guardian beast, shown to those who do not have it yet; `BeastSkillDemo` plays it. */
export class PrefabUI_BreastPreView extends UIBase {}

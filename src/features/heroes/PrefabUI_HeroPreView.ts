import { UIBase } from '#ui/panels/UIBase';

/** The skill of a partner, shown to those who do not have him yet; `HeroSkillDemo` plays it. */
export class PrefabUI_HeroPreView extends UIBase {}

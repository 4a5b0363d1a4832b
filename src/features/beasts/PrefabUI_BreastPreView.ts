import { UIBase } from '#ui/panels/UIBase';

/** Previews a beast skill for players who have not unlocked beasts. `BeastSkillDemo` plays the scene. */
export class PrefabUI_BreastPreView extends UIBase {}

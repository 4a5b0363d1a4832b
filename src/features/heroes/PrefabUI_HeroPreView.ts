import { UIBase } from '#ui/panels/UIBase';

/** Previews a partner's skill for players who do not own the partner. `HeroSkillDemo` plays the scene. */
export class PrefabUI_HeroPreView extends UIBase {}

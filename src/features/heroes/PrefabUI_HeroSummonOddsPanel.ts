import { UIBase } from '#ui/panels/UIBase';

/** Shows the tavern's odds by hero quality. */
export class PrefabUI_HeroSummonOddsPanel extends UIBase {}

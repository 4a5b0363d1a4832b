import { UIBase } from '#ui/panels/UIBase';

/** How likely the better heroes are. */
export class PrefabUI_HeroSummonOddsPanel extends UIBase {}

import { UIBase } from '#ui/panels/UIBase';

/** A window around the starter gifts. */
export class PrefabUI_NewPlayerGiftWindow extends UIBase {}

import { defineHooks } from '#shell/events/hooks';
import type { auto_PrefabUI_Top } from '#views';

/** A button of the home screen that opens a feature. The bars poll its state once a second. */
export interface Entrance {
  open(): void;
  /** Whether its badge is shown. */
  isRed?(): boolean;
  /** Replaces the caption of the prefab. */
  caption?(): string;
  /** Replaces the icon of the prefab. */
  icon?(): string;
  /** For buttons that appear and disappear during play. */
  isShown?(): boolean;
}

/** The buttons of the top bar that open a feature, each with its badge. */
export const TOP_BUTTONS = {
  btn_Hero: 'red_hero',
  btn_Bag: 'red_Bag',
  btn_shop: 'red_shop',
  btn_task: 'red_task',
  btn_mail: 'red_mail',
  btn_chat: 'red_chat',
  btn_rank: 'red_rank',
  btn_rankCompe: 'red_rankComp',
  btn_firstPay: 'red_firstPay',
  btn_found: 'red_found',
  btn_Fuli: 'red_fuli',
  btn_limitGift: 'red_limitGift',
  btn_vip: 'red_vip',
} as const satisfies Partial<Record<keyof auto_PrefabUI_Top, keyof auto_PrefabUI_Top>>;

/** The node names of all buttons that open a feature. The prefabs of the two bars accept no others. */
export type EntranceName = keyof typeof TOP_BUTTONS | 'nd_player' | 'nd_zhangjie' | 'btn_stageBox';

export const entrances = defineHooks('entrances', {} as Record<EntranceName, Entrance>);

declare module '#shell/events/hooks' {
  interface HookSets {
    entrances: typeof entrances;
  }
}

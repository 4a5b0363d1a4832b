import { defineHooks } from '#shell/events/hooks';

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

/** The node names of the buttons. */
export type EntranceName =
  | 'nd_player'
  | 'nd_zhangjie'
  | 'btn_stageBox'
  | 'btn_Hero'
  | 'btn_Bag'
  | 'btn_shop'
  | 'btn_task'
  | 'btn_mail'
  | 'btn_chat'
  | 'btn_rank'
  | 'btn_rankCompe'
  | 'btn_firstPay'
  | 'btn_found'
  | 'btn_Fuli'
  | 'btn_limitGift'
  | 'btn_vip';

export const entrances = defineHooks('entrances', {} as Record<EntranceName, Entrance>);

declare module '#shell/events/hooks' {
  interface HookSets {
    entrances: typeof entrances;
  }
}

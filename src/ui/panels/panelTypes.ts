import type { Node } from '#engine';
import type { PanelAddress, PanelName, PanelWithData } from '#shell/PanelName';
import type { UIBase } from './UIBase.ts';

/** The panel layers; a later layer is drawn above an earlier one. */
export enum PanelLayerEnum {
  /** Belongs to the battlefield and the camp. */
  GameSceneLayer = 0,
  /** Screens. */
  UILayer = 1,
  /** Small panels above the screens; no other panel hides them. */
  PopLayer = 2,
  /** Toasts, questions and announcements. */
  NoticeLayer = 3,
  /** The tutorial; it stays when all panels are closed. */
  GuideLayer = 4,
  /** The spinner, and messages that block the game. */
  LoadingLayer = 5,
  LayerCount = 6,
}

export enum UIShowType {
  /** At once, above the others of its layer. */
  Normal = 1,
  /** One at a time, each after the one before has closed. */
  QueueShow = 2,
  /** Hides everything beneath it, including the battlefield, while it is open. */
  HideOther = 3,
}

export enum PanelStateEnum {
  Loading = 'Loading',
  LoadFailure = 'LoadingFailure',
  LoadSuccess = 'LoadingSuccess',
  Opening = 'Opening',
  Opened = 'Opened',
  Closing = 'Closing',
  Closed = 'Closed',
}

/** What `ui.open` takes: the panel, the data for its `onUIOpen`, and how to show it. */
export type PanelOption = (PanelWithData | { panel: PanelAddress; data?: unknown }) & ShowOptions;

/** A panel by the name of its prefab or by its address. */
export type PanelId = PanelName | PanelAddress;

interface ShowOptions {
  /** Overrides the panel's show type, also for later openings. */
  showType?: UIShowType;
  /** Parent to use instead of the panel's layer. */
  parent?: Node;
  /** Called when the open animation has ended, or with an error if the panel cannot be shown. */
  onShowed?(error: Error | null, panel: UIBase | null): void;
  /** Called when this showing has ended. `bySelf`: by the panel's own `closeSelf`, not from outside. */
  onClosed?(bySelf: boolean): void;
}

export interface PanelCloseOption {
  panel: PanelId;
  ignoreCloseAnim?: boolean;
  onHided?(error?: Error): void;
}

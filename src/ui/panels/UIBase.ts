import { Button, ClipAnimation, guard, type Node, type Touch, tween, tweens } from '#engine';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { type EventName, type Events, eventer, type Listener } from '#shell/events/eventer';
import type { PanelAddress } from '#shell/PanelName';
import { playSound } from '../audio.ts';
import { PanelLayerEnum, UIShowType } from './panelTypes.ts';
import type { UIHelp } from './UIHelp.ts';
import { UINodeComponent } from './UINodeComponent.ts';

/** Duration of the open and close animations, in seconds. */
const POP = 0.2;

interface OpenRequest {
  /** The panel manager, if it is the caller. */
  manager?: UIHelp;
  /** The panel's address; undefined if it is not opened by the panel manager. */
  panelConfig?: PanelAddress;
  data?: unknown;
  ignoreOpenAnim?: boolean;
  onShowed?(): void;
  onClosed?(bySelf: boolean): void;
}

interface CloseRequest {
  ignoreCloseAnim?: boolean;
  onClose?(): void;
}

/**
 * Base class of all panels. Opening runs `preLoad`, `onUILoad` (the first time), `onUIEnable`, `onUIOpen`, the open
 * animation and `onUIOpend`. Closing runs the close animation, `onUIDisable` and `doUIclose`, and removes the panel's
 * listeners, tap handlers and disposables.
 */
export abstract class UIBase extends UINodeComponent {
  showType = UIShowType.Normal;
  /** Tapping it closes the panel. */
  btn_closeSelf: Node | null = null;
  /** Destroy the panel after each close. */
  autoDestroy = false;
  ignoreAnima = false;
  /** Close all other panels before opening. */
  isCloseOther = false;
  layerZIndex = PanelLayerEnum.UILayer;
  /** Written by the panel manager. */
  prefabPath!: PanelAddress;

  protected _disposeArr: Disposable[] = [];

  private manager: UIHelp | undefined;
  private panelConfig: PanelAddress | undefined;
  private onClosed: OpenRequest['onClosed'];
  private isClosed = false;
  /** Taps are ignored during the close animation. */
  private isLeaving = false;
  /** Opacity of the dimmed backdrop when the panel is fully open. */
  private dimmed = 0;
  private readonly taps = new Map<Node, () => void>();

  /** Loads whatever the panel needs before it is shown. */
  async preLoad(): Promise<void> {}
  protected onUILoad(): void {}
  protected onUIEnable(): void {}
  /** A panel that takes data declares its type here; `ui.open` is checked against it. */
  onUIOpen(_data: never): void {}
  protected onUIOpend(): void {}
  /** False keeps the panel open when the player wants to close it. */
  protected onUIClose(): boolean {
    return true;
  }
  protected doUIclose(): void {}
  protected onUIDisable(): void {}
  protected onUIDestory(): void {}

  override onLoad(): void {
    this.onUILoad();
  }

  override onEnable(): void {
    this.reuse();
    this.onUIEnable();
  }

  override onDisable(): void {
    this.onUIDisable();
    this.dispose();
    // Undo the close animation, so that the next layout measures the full size.
    this.node.child('Panel')?.setScale(1);
  }

  override onDestroy(): void {
    this.dispose();
    this.onUIDestory();
  }

  // ---- called by the panel manager ---------------------------------------------------------------------------------

  open({ manager, panelConfig, data, onClosed, onShowed, ignoreOpenAnim }: OpenRequest): void {
    this.isClosed = false;
    this.isLeaving = false;
    this.manager = manager;
    this.panelConfig = panelConfig;
    this.onClosed = onClosed;
    if (this.btn_closeSelf) this.onTapEvent(this.btn_closeSelf, () => this.closeSelf());
    this.onUIOpen(data as never);
    this.show();
    const shown = (): void => {
      onShowed?.();
      this.onUIOpend();
    };
    if (ignoreOpenAnim || this.ignoreAnima) {
      this.stopAnimation();
      this.node.child('Panel')?.setScale(1);
      shown();
    } else this._playPanelShowAnim(shown);
  }

  close({ ignoreCloseAnim, onClose }: CloseRequest): void {
    this.isLeaving = true;
    const hidden = (): void => {
      onClose?.();
      this.doClose();
    };
    if (ignoreCloseAnim || this.ignoreAnima) {
      this.stopAnimation();
      hidden();
    } else this._playPanelHideAnim(hidden);
  }

  /** Makes the panel transparent while a full screen covers it. */
  hide(): void {
    if (this.layerZIndex < PanelLayerEnum.PopLayer) this.node.opacity = 0;
  }

  show(): void {
    this.node.opacity = 255;
  }

  // ---- for panels --------------------------------------------------------------------------------------------------

  initEvent<Name extends EventName>(name: Name, callback: Listener<Events, Name>): void {
    eventer.on(name, callback, this);
  }

  /** Registers a node's tap handler, replacing any earlier one. */
  onTapEvent(node: Node | null | undefined, callback: (touch: Touch) => void, target: unknown = this): void {
    if (!node) return;
    this.unTapEvent(node);
    const button = node.get(Button);
    const tap = (touch: Touch): void => {
      if (this.isLeaving || (button && !button.interactable)) return;
      if (!button) playSound('ui_click');
      callback.call(target, touch);
    };
    this.taps.set(
      node,
      button ? node.on('click', (_: Button, touch: Touch) => tap(touch), this) : node.on('touchend', tap, this),
    );
  }

  unTapEvent(node: Node): void {
    this.taps.get(node)?.();
    this.taps.delete(node);
  }

  /** Closes the panel unless `onUIClose` refuses; it has an effect only once per opening. */
  closeSelf(): boolean {
    if (!this.onUIClose() || this.isClosed) return false;
    if (!this.panelConfig) {
      console.error('当前没有赋值panelConfig，无法关闭自身');
      return false;
    }
    this.isClosed = true;
    this.manager?.close(this.panelConfig);
    return true;
  }

  /** Removes the listeners, tap handlers, disposables and frames of this opening. */
  override dispose(): void {
    eventer.offTarget(this);
    for (const off of this.taps.values()) off();
    this.taps.clear();
    this._disposeArr = dispose(this._disposeArr);
    super.dispose();
  }

  protected _playPanelShowAnim(done: () => void): void {
    if (this.playClip(0, done)) return;
    const panel = this.node.child('Panel');
    if (!panel) {
      done();
      return;
    }
    this.fadeMask(true);
    tween(panel.setScale(0)).to(POP, { scale: 1 }, { easing: 'backOut' }).call(done).start();
  }

  protected _playPanelHideAnim(done: () => void): void {
    if (this.playClip(1, done)) return;
    const panel = this.node.child('Panel');
    if (!panel) {
      done();
      return;
    }
    this.fadeMask(false);
    tween(panel).to(POP, { scale: 0 }).call(done).start();
  }

  /** Plays the panel's own animation clip, and returns whether it has one. */
  private playClip(index: number, done: () => void): boolean {
    this.stopAnimation();
    const clips = this.node.get(ClipAnimation);
    const clip = clips?.clips[index];
    if (clip) clips.play(clip, done);
    return clip !== undefined;
  }

  private fadeMask(on: boolean): void {
    const mask = this.node.child('mask');
    if (!mask) return;
    this.dimmed = mask.opacity;
    if (on) mask.opacity = 0;
    tween(mask)
      .to(POP, { opacity: on ? this.dimmed : 0 })
      .start();
  }

  private stopAnimation(): void {
    const [panel, mask] = [this.node.child('Panel'), this.node.child('mask')];
    if (panel) tweens.stopTarget(panel);
    if (mask) {
      tweens.stopTarget(mask);
      mask.opacity = this.dimmed || mask.opacity;
    }
    this.node.get(ClipAnimation)?.stop();
  }

  private doClose(): void {
    guard(
      () => `${this.node.path} doUIclose`,
      () => this.doUIclose(),
    );
    this.dispose();
    const { onClosed } = this;
    this.onClosed = undefined;
    onClosed?.(this.isClosed);
    if (this.autoDestroy && this.panelConfig) this.manager?.destroy({ panel: this.panelConfig });
  }
}

import { Component, type Node, report } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { PanelName } from '#shell/PanelName';
import { SpinnerType } from '../panels/Spinner.ts';
import type { UIBase } from '../panels/UIBase.ts';
import { ui } from '../panels/ui.ts';
import { DialogQueue } from './DialogQueue.ts';
import { Tip_ScoreChange } from './Tip_ScoreChange.ts';

/** A floating text that destroys itself. */
interface FloatingTip extends UIBase {
  refreshView(text: string): void;
}

/**
 * Shows toasts, messages and floating texts, which must be translated already. Calls before the main scene has loaded
 * are ignored.
 */
export class TipManager extends Component {
  private static instance: TipManager | null = null;

  static getInstance(): TipManager {
    if (!TipManager.instance) console.warn('TipManager 还没有初始化');
    return TipManager.instance ?? idle;
  }

  /** The node that shows changes of the power score. */
  tipScoreChange: Node | null = null;

  override onLoad(): void {
    TipManager.instance = this;
    eventer.on(GameEvent.EVENT_TIP_SHOWSCORECHANGE, this.showScorllChange, this);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
    if (TipManager.instance === this) TipManager.instance = null;
  }

  /** Shows a toast; a text with markup is rendered as rich text. */
  openTip_Text(text: string): void {
    this.float('PrefabTip_Text', text);
  }

  /** Shows a message whose button calls `yesFun`. Messages are queued. */
  openTip_OnlyYes(text: string, head = '', yesFun?: (() => void) | null, yesTarget?: unknown): void {
    if (!ui.rootNode) return;
    DialogQueue.of('PrefabTip_OnlyYes')
      .ask((answer) => ({ str: text, head, yesFun: () => answer('yes') }))
      .then((answer) => answer === 'yes' && yesFun?.call(yesTarget))
      .catch((error) => report('message', error));
  }

  openTip_Wait(): void {
    ui.showLoadingUI(SpinnerType.loading);
  }

  closeTip_Wait(): void {
    ui.hideLoadingUI();
  }

  /** The choice of a bonus during a run. */
  openTip_Bonus(): void {
    ui.open('PrefabTip_Bonus');
  }

  showBonusAttackAdd(text: string): void {
    this.float('PrefabTip_BonusAttackAdd', text);
  }

  showBonusAddChoose(text: string): void {
    this.float('PrefabTip_BonusAddChoose', text);
  }

  showScorllChange(old: number, now: number): void {
    this.tipScoreChange?.get(Tip_ScoreChange)?.show(old, now);
  }

  private float(panel: PanelName, text: string): void {
    if (!ui.rootNode) return;
    ui.getToolTip({ panel })
      .then((tip) => (tip as FloatingTip | null)?.refreshView(text))
      .catch((error) => report(panel, error));
  }
}

const idle = new TipManager();

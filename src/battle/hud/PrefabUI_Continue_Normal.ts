/*
 * Offers a revive for 7 seconds and counts the battle as lost when the time runs out or the player
 * gives up. Each button first stops the countdown, so that it cannot expire while an ad, a request
 * or a question is pending; a path that ends without a revive starts it again through showCD. With
 * the server flag off, both revives are granted at once, without ad, price or request.
 */
import { bindView, Label } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { Consts } from '#shell/launch/Consts';
import { Countdown } from '#shell/net/Countdown';
import { ServerManager } from '#shell/net/ServerManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { revivePrice } from '#shell/rules/modes';
import { SaveManager } from '#shell/save/SaveManager';
import { ItemJson } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import { pauseMusic, playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import type { auto_PrefabUI_Continue_Normal } from '#views';
import { GameControl } from '../core/GameControl.ts';
import { LevelManager } from '../levels/LevelManager.ts';

const SECONDS = 7;
const [WITH_DIAMONDS, WITH_AD] = [1, 2] as const;
/** The shop's diamond page. */
const DIAMONDS = 2;

/** The revive offer: half the hit points for an ad, all of them for diamonds, or giving up. */
export class PrefabUI_Continue_Normal extends UIBase {
  private view!: auto_PrefabUI_Continue_Normal;
  /**
   * Seconds left, lowered by each step of the countdown, so that an interrupted offer goes on
   * where it stopped: after three steps, a cancelled ad restarts the count at 4 instead of 7.
   */
  private _toTime = SECONDS;
  private countdown: Countdown | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  private get price(): number {
    return revivePrice();
  }

  override onUIOpen(): void {
    const { btn_ads, btn_useCoin, btn_giveUp, lb_cost } = this.view;
    pauseMusic();
    SaveManager.getInstance().saveGame();
    this.setText(lb_cost, `x${this.price}`);
    this.onTapEvent(btn_ads, () => this.onBtnAdds());
    this.onTapEvent(btn_useCoin, () => this.onBtnUseCoin());
    this.onTapEvent(btn_giveUp, () => this.onBtnGiveUp());
    this.showCD(SECONDS);
  }

  protected override doUIclose(): void {
    this.stopCountdown();
  }

  private stopCountdown(): void {
    this.countdown?.dispose();
    this.countdown = null;
  }

  showCD(seconds: number): void {
    // Disposes the previous countdown first, so that two never run side by side and the give-up at
    // the end cannot come from an old one.
    this.stopCountdown();
    if (!this.node.activeInTree) return; // closed while the shop, the ad or the question was open
    this._toTime = seconds;
    this.countdown = new Countdown({
      component: this.view.lb_time.get(Label) as Label,
      endTime: ServeTimeUtils.Instance.getTime() + seconds,
      textFlowKey: (left) => String(Math.round(left)),
      step: () => {
        playSound('countDown');
        this._toTime--;
      },
      // Running out of time takes the same path as the give-up button.
      complete: () => this.onBtnGiveUp(),
    });
  }

  private revive(half: boolean): void {
    GameControl.getInstance().contiueGame(half);
    this.closeSelf();
  }

  private onBtnAdds(): void {
    this.stopCountdown();
    if (!Consts.IS_USESERCER) {
      this.revive(true);
      return;
    }
    const watched = (): void => {
      ServerManager.getInstance().reqStatistical({ resurrection: 1 });
      // The revive waits for the callback of reqRevival; until then the panel stays open with its
      // countdown stopped.
      LevelManager.getInstance().currentLevel.reqRevival(WITH_AD, () => this.revive(true));
    };
    cardHooks.playAdVideo(watched, () => this.showCD(this._toTime));
  }

  private async onBtnUseCoin(): Promise<void> {
    this.stopCountdown();
    if (!Consts.IS_USESERCER) {
      this.revive(false);
      return;
    }
    // The amount is only compared here, nothing is deducted in this method. With enough diamonds
    // the revive again waits for the callback of reqRevival.
    if (ItemManager.getInstance().hasEnough(EItemID.DIAMOND, this.price)) {
      LevelManager.getInstance().currentLevel.reqRevival(WITH_DIAMONDS, () => this.revive(false));
      return;
    }
    const name = Language.getStrByStr(ItemJson.getData(EItemID.DIAMOND)?.name ?? '');
    const text = Language.getStrByStr('{name}不足,是否前往商店购买？', { name });
    // Any answer other than yes resumes the remaining seconds, while a visit to the shop earns a
    // full new countdown.
    if ((await confirm({ text })) !== 'yes') this.showCD(this._toTime);
    else {
      const again = (): void => this.showCD(SECONDS);
      // The offer restarts both when the shop closes and when it fails to open. Without an error
      // nothing happens yet, as onClosed will follow.
      const onShowed = (error: Error | null): void => (error ? again() : undefined);
      ui.open({ panel: 'PrefabUI_ShopPanel', data: { type: DIAMONDS }, onClosed: again, onShowed });
    }
  }

  private onBtnGiveUp(): void {
    this.stopCountdown();
    // The loss is declared only if closeSelf returns true, so a call that closes nothing does not
    // end the battle.
    if (this.closeSelf()) LevelManager.getInstance().doLost();
  }
}

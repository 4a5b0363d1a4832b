/*
 * Draws one chest row from the state it is given and claims the chest on a tap. After a successful
 * claim the row first redraws itself as opened, then shows the rewards, and the callback of that
 * display emits the event on which the surrounding panel refreshes. The panel also calls
 * doHideAnim to slide the row away.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import type { StageBoxState } from '#battle/levels/stageBoxes';
import { bindView, tween, tweens } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { showReward } from '#ui/tips/showReward';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_StageBox_Item } from '#views';

/**
 * These numbers are compared with `chest.state`, so their order must match the states that
 * LevelManager delivers.
 */
const [LOCKED, READY, OPENED] = [0, 1, 2] as const;
const OUT = { x: -850, seconds: 0.3 };

/** The row of one chapter chest. */
export class PrefabUI_StageBox_Item extends UIBase {
  private view!: auto_PrefabUI_StageBox_Item;
  private _itemData: StageBoxState | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    this.onTapEvent(this.view.btn_get, () => this.onBtnGet());
  }

  refreshView(chest: StageBoxState): void {
    const { nd_show, lb_level, btn_get, btn_grey, nd_hasGet } = this.view;
    this._itemData = chest;
    // A slide may still be running or have left the row at x = -850, so it is stopped and the row
    // put back.
    tweens.stopTarget(nd_show);
    nd_show.setPosition(0, 0);
    for (const slot of [0, 1, 2] as const) {
      const cell = this.view[`nd_item${slot}`];
      // The row has three fixed cells; with two awards, the third destructures an empty array and
      // is hidden.
      const [id, num] = chest.award[slot] ?? [];
      cell.active = id !== undefined;
      if (id) cell.find('ItemIcon')?.get(ItemComponent)?.show({ id, num, isShowNum: true });
      const tick = cell.child('nd_gou');
      if (tick) tick.active = chest.state === OPENED;
    }
    this.setText(lb_level, Language.getStrByStr('{level}层', { level: chest.lv }));
    btn_get.active = chest.state === READY;
    btn_grey.active = chest.state === LOCKED;
    nd_hasGet.active = chest.state === OPENED;
  }

  /** Slides the row out after `delay` seconds. */
  doHideAnim(delay: number): void {
    tween(this.view.nd_show).delay(delay).to(OUT.seconds, { x: OUT.x }, { easing: 'quadIn' }).start();
  }

  private onBtnGet(): void {
    const chest = this._itemData;
    if (!chest) return;
    LevelManager.getInstance().level_normal.reqRecoveStageBox(chest.lv, () => {
      // A copy marks the row as opened at once, without changing the chest object that came from
      // LevelManager.
      this.refreshView({ ...chest, state: OPENED });
      const rewards = chest.award.map(([id, num]) => ({ id, num }));
      showReward(rewards, () => eventer.emit(GameEvent.EVENT_REFRESH_STAGEBOXUI));
    });
  }
}

/*
 * Splits the given bonus ids into two rows by quality, fills the slots of each row and opens a
 * description when a slot is tapped. Closing is refused for a short time after opening, and the
 * caller's callback runs when the panel closes.
 */
import { bindView, type Node } from '#engine';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_BonusAdditionUnlockTip } from '#views';
import type { BonusInfo } from '../heroes/BonusInfo.ts';
import { BonusManager } from '../heroes/BonusManager.ts';

/** Seconds after opening during which taps are ignored. */
const HOLD = 0.5;

interface Unlocked {
  ids: number[];
  cb?: () => void;
}

/** Shows the bonuses that a chapter unlocks: normal ones, and advanced ones below them. */
export class PrefabUI_BonusAdditionUnlockTip extends UIBase {
  private view!: auto_PrefabUI_BonusAdditionUnlockTip;
  private _isTween = false;
  /** The y of the first row when both rows are shown. */
  private top = 0;
  private _callBack: (() => void) | undefined;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.top = this.view.nd_normals.y;
  }

  override onUIOpen({ ids, cb }: Unlocked): void {
    const { nd_normals, nd_supers, rect, lb_title2 } = this.view;
    playSound('win');
    this._callBack = cb;
    const pool = BonusManager.getInstance().data_all;
    // Ids without a bonus are dropped, so they leave no gap in the rows.
    const infos = ids.map((id) => pool.getInfoById(id)).filter((info): info is BonusInfo => info !== undefined);
    const isHigh = ({ conf }: BonusInfo): boolean => conf.quality > 1;
    const high = infos.filter(isHigh);
    this.fill(
      nd_normals,
      infos.filter((info) => !isHigh(info)),
    );
    this.fill(nd_supers, high);
    for (const part of [rect, nd_supers, lb_title2]) part.active = high.length > 0;
    // Without advanced bonuses the normal row moves to y 0; otherwise it returns to the position
    // stored on load.
    nd_normals.y = high.length > 0 ? this.top : 0;
    this._isTween = true;
    this.scheduleOnce(() => {
      this._isTween = false;
    }, HOLD);
  }

  private fill(row: Node, infos: BonusInfo[]): void {
    // The slots already exist in the row; those beyond the number of bonuses are hidden.
    row.children.forEach((slot, i) => {
      const info = infos[i];
      slot.active = info !== undefined;
      if (!info) return;
      this.setSpriteFrame(slot.child('icon'), info.getIcon());
      this.setSpriteFrame(slot.child('icon_qualityBg'), `bonusQualityIconFangBg_${info.bgQuality}`);
      this.setText(slot.child('lb_name'), info.getName());
      const data = { desc: info.getDesc(1), name: info.getName(), target: slot };
      this.onTapEvent(slot, () => ui.open({ panel: 'PrefabTip_BonusDesc', data }));
    });
  }

  protected override onUIClose(): boolean {
    // False during the first 0.5 seconds, while `_isTween` is set.
    return !this._isTween;
  }

  protected override doUIclose(): void {
    const { _callBack } = this;
    // Cleared before the call, so the callback runs once per opening and one set by a reopening
    // inside it isn't wiped.
    this._callBack = undefined;
    _callBack?.();
  }
}

/*
 * Draws a taken bonus from a pair of id and level, and hands the text for that same level to
 * PrefabTip_BonusDesc on a tap.
 */
import { ui } from '#ui/panels/ui';
import { BonusManager } from '../heroes/BonusManager.ts';
import { BonusCard } from './BonusCard.ts';

/** A bonus taken in this run. A tap shows its description. */
export class PrefabTip_Bonus_Item extends BonusCard {
  /**
   * Stays -1 until setInfoArr finds a bonus.
   */
  private _infoLv = -1;

  protected override onUIEnable(): void {
    this.onTapEvent(this.node, () => this.onClickHanlder());
  }

  setInfoArr([id, level]: readonly [id: number, level: number]): void {
    const info = BonusManager.getInstance().data_all.getInfoById(id);
    // An unknown id leaves the card and the stored level unchanged.
    if (!info) return;
    this._infoLv = level;
    this.setSpriteFrame(this.parts.get('icon_back'), `bonusQualityIconFangBg_${info.bgQuality}`);
    this.showBonus(info, level);
  }

  private onClickHanlder(): void {
    const { info, node } = this;
    if (!info) return;
    const data = { desc: info.getDesc(this._infoLv), name: info.getName(), target: node };
    ui.open({ panel: 'PrefabTip_BonusDesc', data });
  }
}

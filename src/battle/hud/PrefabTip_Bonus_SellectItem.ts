import { tween, tweens } from '#engine';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import type { BonusInfo } from '../heroes/BonusInfo.ts';
import { BonusCard } from './BonusCard.ts';

/** Seconds between two cards dropping in, and the height in units from which they drop. */
const APART = 0.15;
const HIGH = 700;
/** The blessing of a hero above this quality can be picked only when the hero is in the team. */
const FREE_QUALITY = 2;

/** One of the bonuses to choose from. */
export class PrefabTip_Bonus_SellectItem extends BonusCard {
  private sellectFunc: (card: PrefabTip_Bonus_SellectItem) => void = () => {};
  private _isTween = false;

  protected override onUIEnable(): void {
    this.onTapEvent(this.node, () => this.onSellect());
  }

  refreshView(info: BonusInfo, index: number, sellectFunc: (card: PrefabTip_Bonus_SellectItem) => void): void {
    const { hero } = info;
    this.sellectFunc = sellectFunc;
    this.showBonus(info, info.lv, true);
    const quality = info.conf.quality === 1 ? 1 : (hero?.quality ?? info.conf.quality + 1);
    this.setSpriteFrame(this.parts.get('icon_bonusBg'), `bonusQualityIconBg_${quality}`);
    this.setSpriteFrame(this.parts.get('icon_bonusQualityBg'), `bonusQualityBg_${quality}`);
    this.setText(this.parts.get('lb_name'), info.getName());
    this.setRichText(this.parts.get('rt_desc'), info.getDesc());
    const isLocked = hero !== null && hero.teamIndex <= 0 && hero.config.quality > FREE_QUALITY;
    this.parts.toggle('nd_lock', isLocked);
    if (isLocked) this.setText(this.parts.get('lb_lockDesc'), this.lockDesc);
    this.drop(index);
  }

  /** The text that explains why a blessing is locked. */
  get lockDesc(): string {
    const name = Language.getStrByStr(this.info?.hero?.config.name ?? '');
    return Language.getStrByStr('需要20级\n{name}在场', { name });
  }

  private drop(index: number): void {
    const body = this.parts.get('nd_show');
    if (!body) return;
    tweens.stopTarget(body);
    body.setPosition(0, HIGH).setScale(0);
    body.opacity = 100;
    this._isTween = true;
    tween(body)
      .delay(APART * index)
      .call(() => {
        playSound('bonusShow');
        body.setScale(1);
        tween(body).to(0.15, { opacity: 255 }).start();
      })
      .to(0.2, { y: 0 }, { easing: 'backOut' })
      .call(() => {
        this._isTween = false;
      })
      .start();
  }

  private onSellect(): void {
    if (!this._isTween) this.sellectFunc(this);
  }
}

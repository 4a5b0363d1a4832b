/*
 * Draws one offered bonus and reports taps by its index. It keeps no selection itself:
 * PrefabTip_ChallengeBonus decides what a tap means and calls refreshView again.
 */
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { BonusInfo } from '../heroes/BonusInfo.ts';
import { BonusCard } from './BonusCard.ts';

/** A bonus card that the player can select and deselect. */
export class PrefabTip_ChallengeBonusItem extends BonusCard {
  private index = 0;

  protected override onUIEnable(): void {
    this.onTapEvent(this.node, () => eventer.emit(GameEvent.EVENT_CHALLENGE_BONUS_SELLECT, this.index));
  }

  /** `isFull`: the maximum number of cards is selected already. */
  refreshView(index: number, info: BonusInfo, isMarked = false, isFull = false): void {
    this.index = index;
    this.showBonus(info, info.lv, true);
    this.setSpriteFrame(this.parts.get('icon_back'), `bonusQualityIconFangBg_${info.bgQuality}`);
    this.setText(this.parts.get('lb_name'), info.getName());
    this.parts.toggle('nd_sellect', isMarked);
    // Once the maximum is reached, unselected cards are masked and stop reacting, while selected
    // ones stay tappable so that they can be deselected.
    this.parts.toggle('mask_ready', isFull && !isMarked);
    this.setButtonInteractable(this.node, isMarked || !isFull);
  }
}

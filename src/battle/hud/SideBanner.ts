import { type Node, tween, tweens } from '#engine';
import { UIBase } from '#ui/panels/UIBase';

/** Distance in units from which the card slides in, and seconds for the slide and the stay. */
const AWAY = 620;
const SLIDE = 0.3;
const STAY = 1.5;

/** A card at the left edge that shows its ids one after another, the last first. It does not pause the battle. */
export abstract class SideBanner extends UIBase {
  protected waiting: number[] = [];
  private place: number | null = null;

  /** Fills the card. */
  protected abstract draw(id: number): void;

  protected introduce(card: Node, ids: readonly number[]): void {
    this.waiting = [...ids];
    this.place ??= card.x;
    this.next(card, this.place);
  }

  private next(card: Node, place: number): void {
    const id = this.waiting.pop();
    if (id === undefined) {
      this.closeSelf();
      return;
    }
    this.draw(id);
    tweens.stopTarget(card);
    card.x = place - AWAY;
    tween(card)
      .to(SLIDE, { x: place }, { easing: 'backOut' })
      .delay(STAY)
      .call(() => this.next(card, place))
      .start();
  }
}

/*
 * Shows one line of dialogue for the player or the hero and types it out frame by frame. onUIOpen
 * resets the state and hides the box, a delayed callback releases the typing, and update advances
 * it. Closing is refused until the text is complete, and then the callback runs.
 */
import { bindView } from '#engine';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabsGame_GuidePlot } from '#views';
import type { GuidePlotData } from './guidePanels.ts';

const DELAY = 0.8;
/** Seconds between two letters. */
const LETTER = 0.02;

/** A dialogue line that is typed out letter by letter. A tap closes it once it is complete. */
export class PrefabsGame_GuidePlot extends UIBase {
  private view!: auto_PrefabsGame_GuidePlot;
  private talk = '';
  private typed = 0;
  private isTyping = false;
  /** Seconds until the next letter. */
  private wait = 0;
  private cb: (() => void) | undefined;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ talk, isPlayer, delay, cb }: GuidePlotData): void {
    const { img_player, img_hero, lb_namePlayer, lb_nameHero, Guide, rect, lb_talk } = this.view;
    // Infinity minus any frame time stays Infinity, so update types nothing until the delayed
    // callback sets `wait` to 0.
    Object.assign(this, { talk, cb, typed: 0, isTyping: true, wait: Number.POSITIVE_INFINITY });
    for (const part of [img_player, lb_namePlayer]) part.active = isPlayer;
    for (const part of [img_hero, lb_nameHero]) part.active = !isPlayer;
    for (const part of [Guide, rect]) part.active = false;
    this.setText(lb_talk, '');
    this.scheduleOnce(() => {
      for (const part of [Guide, rect]) part.active = true;
      this.wait = 0;
      playSound('dialogueShow');
    }, delay || DELAY);
  }

  override update(dt: number): void {
    if (!this.isTyping) return;
    this.wait -= dt;
    if (this.wait > 0) return;
    // Restarts the full interval instead of carrying over the remainder, so a slow frame still
    // adds just one letter.
    this.wait = LETTER;
    this.typed++;
    this.setText(this.view.lb_talk, this.talk.slice(0, this.typed));
    this.isTyping = this.typed < this.talk.length;
  }

  protected override onUIClose(): boolean {
    return !this.isTyping;
  }

  protected override doUIclose(): void {
    const { cb } = this;
    // Cleared before the call, so a callback that opens this panel again keeps its new `cb`.
    this.cb = undefined;
    cb?.();
  }
}

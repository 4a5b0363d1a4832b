import { bindView } from '#engine';
import type { auto_PrefabTip_Text } from '#views';
import { UIBase } from '../panels/UIBase.ts';

/** Seconds before the toast starts to rise. */
const REST = 1.5;
/** Units risen and backdrop opacity lost per 1/60 s. */
const RISE = 3;
const FADE = 15;
/** The toast is destroyed when the backdrop's opacity falls below this. */
const MIN_OPACITY = 30;
/** Size of the backdrop in units. Markup counts as characters. */
const WIDTH_PER_CHARACTER = 41;
const MARGIN = 210;
const HEIGHT = 70;

/** A toast: it rests, then rises while its backdrop fades, and destroys itself. */
export class Tip_Text extends UIBase {
  private view!: auto_PrefabTip_Text;
  private timer = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  refreshView(text: string): void {
    const { lb_txt, txt, back } = this.view;
    txt.active = text.includes('<');
    lb_txt.active = !txt.active;
    if (txt.active) this.setRichText(txt, text);
    else this.setText(lb_txt, text);
    back.setSize(WIDTH_PER_CHARACTER * text.length + MARGIN, HEIGHT);
  }

  override update(dt: number): void {
    this.timer += dt;
    if (this.timer < REST) return;
    const { back } = this.view;
    const steps = dt * 60;
    this.node.y += RISE * steps;
    back.opacity -= FADE * steps;
    if (back.opacity < MIN_OPACITY) this.node.destroy();
  }
}

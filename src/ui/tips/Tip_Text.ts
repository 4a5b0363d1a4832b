import { Label, type Node, RichText } from '#engine';
import { UIBase } from '../panels/UIBase.ts';

/** Seconds that it rests. */
const REST = 1.5;
/** Units that it rises, and opacity that it loses, in a sixtieth of a second. */
const RISE = 3;
const FADE = 15;
/** Room around the text. */
const MARGIN = 210;

/** A toast: rests, rises, fades, and is gone. */
export class Tip_Text extends UIBase {
  private timer = 0;

  refreshView(text: string): void {
    const isRich = text.includes('<');
    const [plain, rich] = [this.node.child('lb_txt'), this.node.child('txt')] as [Node, Node];
    plain.active = !isRich;
    rich.active = isRich;
    if (isRich) this.setRichText(rich, text);
    else this.setText(plain, text);
    const shown = (isRich ? rich.get(RichText) : plain.get(Label))?.measure();
    this.node.child('back')?.setSize((shown?.width ?? 0) + MARGIN, 76);
  }

  override update(dt: number): void {
    this.timer += dt;
    if (this.timer < REST) return;
    const steps = dt * 60;
    this.node.y += RISE * steps;
    this.node.opacity -= FADE * steps;
    if (this.node.opacity < 30) this.node.destroy();
  }
}

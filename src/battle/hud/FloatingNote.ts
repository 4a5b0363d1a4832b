import type { Node } from '#engine';
import { UIBase } from '#ui/panels/UIBase';

/** Seconds before the note starts to move; then its rise in units and its loss of opacity, both per second. */
const STAND = 1.5;
const RISE = 180;
const FADE = 900;

/** A short text that floats up and fades out, such as "one more pick". */
export class FloatingNote extends UIBase {
  txt: Node | null = null;
  private age = 0;

  refreshView(text: string): void {
    this.setText(this.txt, text);
  }

  override update(dt: number): void {
    this.age += dt;
    if (this.age < STAND) return;
    this.node.y += RISE * dt;
    this.node.opacity -= FADE * dt;
    if (this.node.opacity < 30) this.node.destroy();
  }
}

/*
 * Shows the old and new score in one row, fades it in and out, and then reports that the row is
 * free.
 */
import { tween } from '#engine';
import { UINodeComponent } from '../panels/UINodeComponent.ts';

const RISEN = 0x22fb3c;
const FALLEN = 0xfb5022;

/** One change of the power score. */
export class Tip_ScoreChangeItem extends UINodeComponent {
  show(old: number, now: number, done: () => void): void {
    const value = this.node.find('lb_new');
    this.setText(this.node.find('lb_old'), old);
    this.setText(value, now);
    this.setTextColor(value, old < now ? RISEN : FALLEN);
    // The fade runs on the inner node because Tip_ScoreChange stops and restarts tweens on the
    // row's own node.
    const face = this.node.child('nd') ?? this.node;
    face.opacity = 100;
    // Takes 2.4 seconds in all: 0.1 in, 2 at rest, 0.3 out.
    tween(face).to(0.1, { opacity: 255 }).delay(2).to(0.3, { opacity: 0 }).call(done).start();
  }
}

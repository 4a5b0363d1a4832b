import { type Node, tween, tweens } from '#engine';
import { timeBySpeed } from '../../core/SpeedManager.ts';
import { Magic_Clip } from './Magic_Clip.ts';

/** Duration of the rabbit's fall in game seconds. */
const FALL = 0.4;

/** A rabbit drops onto the field and explodes. */
export class Magic_ClipBaozhatu extends Magic_Clip {
  tuzi!: Node;

  protected override get seconds(): number {
    return FALL + super.seconds;
  }

  protected override play(): void {
    const { tuzi } = this;
    const blast = this.spine.node;
    blast.active = false;
    tuzi.active = true;
    tweens.stopTarget(tuzi);
    tween(tuzi.setPosition(0, 500))
      .to(timeBySpeed(FALL), { y: 90 }, { easing: 'quadIn' })
      .call(() => {
        tuzi.active = false;
        blast.active = true;
        super.play();
      })
      .start();
  }
}

import { type Node, tween } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';

/** From corner to corner of a cell. */
const SWEEP = { from: { x: -62, y: 52 }, to: { x: 65, y: -54 } };

/** Light in the colour of a quality runs twice over a precious thing; the mask is there only for that. */
export function sweepLight(mask: Node, light: Node, quality: number): void {
  light.color = GameConsts.getColorByQuality(quality) ?? 0xffffff;
  mask.active = true;
  tween(light)
    .set(SWEEP.from)
    .to(0.6, SWEEP.to)
    .repeat(2)
    .call(() => {
      mask.active = false;
    })
    .start();
}

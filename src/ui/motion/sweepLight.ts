import { type Node, tween } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';

/** Start and end of the sweep across a cell. */
const SWEEP = { from: { x: -62, y: 52 }, to: { x: 65, y: -54 } };

/** Sweeps a light in the quality's colour twice across an icon; the mask is active only meanwhile. */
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

import { type Node, tween } from '#engine';

/** Scatters small clouds from one point. `pace` is real seconds per second of game time. */
export function scatter(clouds: readonly Node[], pace = 1): void {
  for (const cloud of clouds) {
    const angle = Math.random() * 2 * Math.PI;
    const distance = 50 + 40 * Math.random();
    const seconds = pace * (0.3 + 0.2 * Math.random());
    cloud.setPosition(0, 0).setScale(1.4 + 0.8 * Math.random());
    cloud.opacity = 255;
    tween(cloud)
      .to(seconds, { x: Math.cos(angle) * distance, y: Math.sin(angle) * distance, scale: 0.1 + 0.2 * Math.random() })
      .start();
    tween(cloud)
      .delay(0.4 * seconds)
      .to(0.6 * seconds, { opacity: 0 })
      .start();
  }
}

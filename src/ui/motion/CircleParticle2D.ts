import { Component, instantiate, type Node, tween } from '#engine';

const RADIANS = Math.PI / 180;
/** Angle between a particle's direction and its radius, in degrees. */
const LEAN = -110;

/** Continuously emits particles from a ring. */
export class CircleParticle2D extends Component {
  /** Parent of the particles, and their template. */
  nd_lizi: Node | null = null;
  img_lizi: Node | null = null;
  /** Radii of the ring. */
  r = 0;
  rY = 0;
  /** Travel distance, and its random extra. */
  r2 = 0;
  randomR2 = 20;
  /** Particles per frame. */
  num = 10;
  sc = 0.2;
  scRandom = 0.1;

  override onEnable(): void {
    this.nd_lizi?.destroyChildren();
  }

  override onDisable(): void {
    this.nd_lizi?.destroyChildren();
  }

  override update(): void {
    for (let i = 0; i < this.num; i++) this.spark();
  }

  private spark(): void {
    if (!this.nd_lizi || !this.img_lizi) return;
    const angle = 3 * Math.floor(Math.random() * 120);
    const distance = Math.random() * this.randomR2 + this.r2;
    const x = Math.cos(angle * RADIANS) * this.r;
    const y = Math.sin(angle * RADIANS) * this.rY;
    const scale = Math.random() * this.scRandom + this.sc;
    const spark = this.nd_lizi.add(instantiate(this.img_lizi)).setPosition(x, y).setScale(scale);
    spark.active = true;
    tween(spark).to(0.15, { opacity: 255 }).delay(0.15).to(0.15, { opacity: 0 }).start();
    tween(spark)
      .to(0.45, {
        x: x + Math.cos((angle + LEAN) * RADIANS) * distance,
        y: y + Math.sin((angle + LEAN) * RADIANS) * distance,
        scale: 0.3 * scale,
      })
      .call(() => spark.destroy())
      .start();
  }
}

import { Component, instantiate, type Node, tween, tweens } from '#engine';

const RADIANS = Math.PI / 180;
/** Maximum distance of a line's start from the centre, in units. */
const REACH = 150;
const LENGTH = 1000;

/** Lines of light that fly out of the middle in all directions. */
export class LightLinesComp2D extends Component {
  /** Template of a line. */
  line: Node | null = null;
  least = 20;
  most = 34;

  private lines: Node[] = [];

  override onEnable(): void {
    const { line, least, most } = this;
    if (!line) return;
    const count = least + Math.floor((most - least + 1) * Math.random());
    this.lines = Array.from({ length: count }, () => this.node.add(instantiate(line)));
    for (const one of this.lines) fly(one);
  }

  override onDisable(): void {
    for (const line of this.lines.splice(0)) {
      tweens.stopTarget(line);
      line.destroy();
    }
  }
}

function fly(line: Node): void {
  const angle = 360 * Math.random();
  const [cos, sin] = [Math.cos(angle * RADIANS), Math.sin(angle * RADIANS)];
  const scale = 0.2 + 0.4 * Math.random();
  const start = { x: REACH * cos * cos, y: REACH * cos * sin, scale: 0.2 * scale, opacity: 255 };
  const end = { x: start.x + LENGTH * cos, y: start.y + LENGTH * sin, scale, opacity: 0 };
  line.angle = angle;
  line.opacity = 0;
  line.active = true;
  tween(line)
    .delay(2 * Math.random())
    .set(start)
    .to(4 + 3 * Math.random(), end)
    .forever()
    .start();
}

import { Component, clock, director, Label, Node, timers, tweens, Widget } from '#engine';

/** Milliseconds between two updates of the text. */
const INTERVAL = 500;

/** Shows the frame rate and the numbers of nodes, timers and tweens. */
class StatsOverlay extends Component {
  private frames = 0;
  private since = clock.uptime();

  override update(): void {
    this.frames++;
    const passed = clock.uptime() - this.since;
    const label = this.node.get(Label);
    if (passed < INTERVAL || !label) return;
    let nodes = 0;
    director.scene?.walk(() => {
      nodes++;
    });
    const rate = Math.round((1000 * this.frames) / passed);
    label.text = `FPS ${rate}  nodes ${nodes}  timers ${timers.count}  tweens ${tweens.count}`;
    this.frames = 0;
    this.since += passed;
  }
}

function addOverlay(): void {
  const node = director.scene?.add(new Node('stats').setSize(700, 30));
  node?.addComponent(Widget, { left: 12, bottom: 8 });
  node?.addComponent(Label, { size: 22, outline: 3, align: 'left', overflow: 'shrink' });
  node?.addComponent(StatsOverlay);
}

/** Switches the statistics overlay on or off for the scenes that start from now on. */
export function showStats(isShown: boolean): void {
  director.events.offTarget(StatsOverlay);
  if (isShown) director.events.on('scene', addOverlay, StatsOverlay);
}

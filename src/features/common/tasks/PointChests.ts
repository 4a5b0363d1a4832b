import { Label, type Node } from '#engine';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import type { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { claim } from '../claim.ts';
import { EClaimState } from './Claimable.ts';
import type { TaskBoxInfo } from './TaskBoxInfo.ts';

/** The chests along the point bar of a panel. */
export class PointChests {
  private boxes: readonly TaskBoxInfo[] = [];

  constructor(
    private readonly panel: UIBase,
    /** One node per chest, with one child for each chest style. */
    private readonly nodes: readonly Node[],
    private readonly claim: (box: TaskBoxInfo, done: () => void) => void,
  ) {}

  /** Binds the taps. Call it at every opening of the panel. */
  listen(): void {
    this.nodes.forEach((node, i) => {
      this.panel.onTapEvent(node, () => this.onTapBox(i));
    });
  }

  draw(boxes: readonly TaskBoxInfo[], look: string): void {
    this.boxes = boxes;
    this.nodes.forEach((node, i) => {
      const box = boxes[i];
      for (const child of node.children) child.active = box !== undefined && child.name === look;
      const shown = node.child(look);
      if (box && shown) this.drawOne(shown, box);
    });
  }

  private drawOne(node: Node, { c, state }: TaskBoxInfo): void {
    const [locked, unlocked, red, num] = ['locked', 'unlocked', 'red', 'lb_num'].map((name) => node.find(name) as Node);
    const label = num?.get(Label);
    if (label) label.text = String(c.point);
    const isReady = state === EClaimState.claimable;
    const isOpen = state === EClaimState.claimed;
    if (locked) locked.active = !isOpen;
    if (unlocked) unlocked.active = isOpen;
    if (red) red.active = isReady;
    const wobble = locked?.get(RotaComp2D);
    if (isReady) wobble?.play();
    else wobble?.stop();
  }

  /** A tap on a claimable chest claims all claimable ones; a tap on any other shows its contents. */
  private onTapBox(index: number): void {
    const box = this.boxes[index];
    if (!box) return;
    if (box.state !== EClaimState.claimable) {
      const target = this.nodes[index];
      if (target) ui.open({ panel: 'PrefabTip_BoxRewards', data: { items: box.c.items, target } });
      return;
    }
    claim((done) => this.claim(box, done));
  }
}

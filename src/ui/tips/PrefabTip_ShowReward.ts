import { bindView, instantiate, type Node, type Prefab, ScrollView } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { time } from '#shell/net/time';
import type { auto_PrefabTip_ShowReward } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { flyReward } from '../widgets/flyReward.ts';
import { RewardItem } from '../widgets/RewardItem.ts';

/** More rewards than this are shown in a scrolling list. */
const ROW = 5;
/** Units from cell to cell of the row. */
const STEP = 128;
/** Seconds between two cells, and after the last one before a tap is accepted. */
const PACE = 0.15;
const REST = 0.6;

interface Gift {
  rewards: readonly RewardEntry[];
  /** Called when the player dismisses the rewards. */
  cb?: () => void;
}

/**
 * Reveals rewards one by one; when it is dismissed they fly to their counters. Rewards that arrive while it is open are
 * queued.
 */
export class PrefabTip_ShowReward extends UIBase {
  /** The prefab of a cell. */
  rewareItem!: Prefab;

  private view!: auto_PrefabTip_ShowReward;
  private isBusy = false;
  /** Queue of reward lists; the first is being shown. */
  private gifts: Gift[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(gift: Gift): void {
    this.gifts.push(gift);
    this.showFirst();
  }

  protected override onUIDisable(): void {
    for (const box of [this.view.content, this.view.content2]) box.destroyChildren();
  }

  protected override doUIclose(): void {
    this.gifts = [];
  }

  private showFirst(): void {
    const { rewards } = this.gifts[0] as Gift;
    const { sc, content, content2, btn_back } = this.view;
    for (const box of [content, content2]) box.destroyChildren();
    const box = rewards.length > ROW ? content : content2;
    sc.active = box === content;
    content2.active = box === content2;
    this.isBusy = rewards.length > 0;
    rewards.forEach((reward, i) => {
      time.setTimeout(() => this.addCell(box, reward, i, rewards.length), this, PACE * i, this._disposeArr);
    });
    this.onTapEvent(btn_back, () => this.finish(box));
  }

  private addCell(box: Node, reward: RewardEntry, index: number, count: number): void {
    const cell = box.add(instantiate(this.rewareItem));
    if (box === this.view.content2) cell.setPosition(STEP * (index - (count - 1) / 2), 0);
    cell.get(RewardItem)?.refreshView(reward);
    const list = this.view.sc.get(ScrollView);
    if (index > 10) this.scheduleOnce(() => list?.scrollTo({ y: list.maxOffset.y }, 0));
    if (index < count - 1) return;
    const rested = (): void => {
      this.isBusy = false;
    };
    time.setTimeout(rested, this, REST, this._disposeArr);
  }

  private finish(box: Node): void {
    if (this.isBusy) return;
    this.isBusy = true; // ignore further taps
    for (const cell of [...box.children]) {
      const reward = cell.get(RewardItem)?.proxy;
      if (reward) flyReward(reward, cell);
      cell.destroy();
    }
    const seen = this.gifts.shift();
    if (this.gifts.length > 0) this.showFirst();
    else this.closeSelf();
    seen?.cb?.(); // it may open this panel again
  }
}

import { bindView, instantiate, type Node, type Prefab } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { time } from '#shell/net/time';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_ShowBeastSummon } from '#views';
import { PrefabTip_ShowBeastSummonItem } from './PrefabTip_ShowBeastSummonItem.ts';

/** More results than this are shown in a list instead of one row. */
const ROW = 5;
/** Distance between the cells of the row, in units. */
const STEP = 128;
/** Seconds before the first result appears. */
const PAUSE = 0.3;

interface Opening {
  rewards: readonly RewardEntry[];
  cb?: () => void;
}

/** Reveals the results of a summon one after the other. */
export class PrefabTip_ShowBeastSummon extends UIBase {
  /** The prefab of a cell. */
  itemPrefab!: Prefab;

  private view!: auto_PrefabTip_ShowBeastSummon;
  private isBusy = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ rewards, cb }: Opening): void {
    const { sc, content, content2, btn_back, clickToClose } = this.view;
    for (const box of [content, content2]) box.destroyChildren();
    const box = rewards.length > ROW ? content : content2;
    sc.active = box === content;
    content2.active = box === content2;
    clickToClose.active = false;
    this.isBusy = true;
    const cells = rewards.map((_reward, i) => this.addCell(box, STEP * (i - (rewards.length - 1) / 2)));
    time.setTimeout(() => this.reveal(rewards, cells, 0), this, PAUSE, this._disposeArr);
    this.onTapEvent(btn_back, () => {
      if (this.isBusy) return;
      this.isBusy = true; // ignore further taps
      cb?.();
      this.closeSelf();
    });
  }

  protected override onUIDisable(): void {
    for (const box of [this.view.content, this.view.content2]) box.destroyChildren();
  }

  private addCell(box: Node, x: number): Node {
    const cell = box.add(instantiate(this.itemPrefab));
    if (box === this.view.content2) cell.setPosition(x, 0);
    return cell.setScale(0);
  }

  private reveal(rewards: readonly RewardEntry[], cells: readonly Node[], index: number): void {
    const reward = rewards[index];
    if (reward) {
      cells[index]
        ?.get(PrefabTip_ShowBeastSummonItem)
        ?.refreshView(reward, () => this.reveal(rewards, cells, index + 1));
      return;
    }
    this.isBusy = false;
    this.view.clickToClose.active = true;
  }
}

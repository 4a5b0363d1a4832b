/*
 * Plays the opening of a reward box as a chain in which each step starts the next: the box pops up
 * and squashes, the lid tilts, a spine animation runs, the list rises and the cells appear one by
 * one. Only then does the button show, and it calls the caller's callback and closes the panel.
 * Disabling the panel breaks the chain at whichever step it has reached.
 */
import { bindView, instantiate, type Node, type Prefab, ScrollView, Skeleton, tween, tweens } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { playSound, stopSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { RewardItem } from '#ui/widgets/RewardItem';
import type { auto_PrefabUI_WuhuiBigAwardPanel } from '#views';

/** Seconds between two reward cells, and from the last cell until the button appears. */
const [PACE, REST] = [0.1, 0.6];
/** From this cell index on, the list scrolls to each new cell. */
const SCROLLS = 10;
/**
 * End state shared by the box and the reward list when they pop up from scale 0.
 */
const OPENS = { opacity: 255, scaleX: 1, scaleY: 1 };

/** The opening of a floor's premium box, which gives all rewards left on that floor. */
export class PrefabUI_WuhuiBigAwardPanel extends UIBase {
  /** Prefab of a reward cell. */
  rewareItem!: Prefab;

  private view!: auto_PrefabUI_WuhuiBigAwardPanel;
  private rewards: readonly RewardEntry[] = [];
  /** Final y position of the reward list, after it has risen out of the box. */
  private listY = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // Read at load, because `showRewards` later moves the node down to the box and needs this
    // value to bring it back.
    this.listY = this.view.nd_reward.y;
  }

  override onUIOpen({ rewards = [], cb }: { rewards?: RewardEntry[]; cb?: () => void }): void {
    const { nd_getAward, nd_reward, img_boxTop, spine_openBox, btn_next } = this.view;
    this.rewards = rewards;
    for (const node of [nd_getAward, nd_reward]) node.opacity = 0;
    // Hiding the button also locks the panel, since `onUIClose` looks at its `active` flag.
    for (const node of [btn_next, spine_openBox]) node.active = false;
    img_boxTop.angle = 0;
    this.onTapEvent(btn_next, () => {
      cb?.();
      this.closeSelf();
    });
    this.scheduleOnce(() => this.showBox());
  }

  /** The panel cannot be closed before its button has appeared. */
  protected override onUIClose(): boolean {
    return this.view.btn_next.active;
  }

  protected override onUIDisable(): void {
    const { nd_getAward, nd_box, img_boxTop, nd_reward, content_reward } = this.view;
    this.unscheduleAll();
    // The tweens carry the callbacks that lead to the next step, so stopping them also keeps
    // `openBox` and `addCells` from running on a disabled panel.
    for (const node of [nd_getAward, nd_box, img_boxTop, nd_reward]) tweens.stopTarget(node);
    // Normally `openBox` stops this sound, but the panel can be disabled before that step.
    stopSound('dance_reward1');
    content_reward.destroyChildren();
  }

  private showBox(): void {
    const { nd_getAward, nd_box, img_boxTop } = this.view;
    playSound('dance_reward1', true);
    tween(nd_getAward.setScale(0)).to(0.3, OPENS, { easing: 'backOut' }).start();
    tween(nd_box.setScale(1))
      .delay(0.3)
      .to(0.5, { scaleX: 1.2, scaleY: 0.8 })
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .call(() => {
        tween(img_boxTop).to(0.5, { angle: 10 }).start();
        this.openBox();
      })
      .start();
  }

  private openBox(): void {
    const { spine_openBox } = this.view;
    stopSound('dance_reward1');
    playSound('dance_reward2');
    spine_openBox.active = true;
    const done = (): void => {
      spine_openBox.active = false;
      this.showRewards();
    };
    spine_openBox.get(Skeleton)?.play('action', { times: 1, done });
  }

  private showRewards(): void {
    const { nd_reward, nd_box } = this.view;
    const { x, y } = nd_box.toWorld();
    // The box and the list may have different parents, so the box position goes through world
    // coordinates before the list takes its y.
    const from = (nd_reward.parent as Node).toLocal(x, y);
    nd_reward.setPosition(nd_reward.x, from.y).setScale(0);
    tween(nd_reward)
      .to(0.3, { ...OPENS, y: this.listY }, { easing: 'backOut' })
      .call(() => this.addCells())
      .start();
  }

  private addCells(): void {
    const { content_reward, sc_reward, btn_next } = this.view;
    const list = sc_reward.get(ScrollView);
    this.rewards.forEach((reward, i) => {
      const add = (): void => {
        content_reward.add(instantiate(this.rewareItem)).get(RewardItem)?.refreshView(reward);
        // The scroll is scheduled rather than done at once, so the offset is read after the new
        // cell has been added.
        if (i >= SCROLLS) this.scheduleOnce(() => list?.scrollTo({ y: list.maxOffset.y }));
      };
      this.scheduleOnce(add, PACE * i);
    });
    // With 12 rewards the last cell comes after 1.1 s and the button after 1.7 s. With none,
    // `last` stays 0 and the button still appears after 0.6 s, so the panel can be closed.
    const last = Math.max(0, this.rewards.length - 1);
    this.scheduleOnce(
      () => {
        btn_next.active = true;
      },
      PACE * last + REST,
    );
  }
}

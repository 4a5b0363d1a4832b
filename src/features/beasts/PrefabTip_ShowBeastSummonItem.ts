/*
 * Animates one cell of the summon results and calls `done` when the next cell may start.
 * `refreshView` hides the node and, from a scheduled callback, picks `fall` or `pop` by the
 * amount. Both fill in the item and then schedule `done` after a pause that depends on the path
 * and quality. Disabling the component cancels what is scheduled, so the chain of reveals ends
 * there.
 */
import { bindView, type Node, Particles, tween } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { synthesisParts } from '#shell/rules/beastGrowth';
import { ItemJson } from '#shell/tables/ItemJson';
import { playSound } from '#ui/audio';
import { fallInto } from '#ui/motion/fallInto';
import { sweepLight } from '#ui/motion/sweepLight';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabTip_ShowBeastSummonItem } from '#views';

/** Above this quality a whole beast sparkles. */
const COMMON = 2;
/** Seconds until the next result appears. */
const PACE = { part: 0.15, common: 0.5, precious: 1.5 };
/** The light starts this many seconds before the sparks end. */
const EARLY = 0.2;

/** One result of a summon. Enough shards for a whole beast drop in from above; fewer only pop up. */
export class PrefabTip_ShowBeastSummonItem extends UINodeComponent {
  private view!: auto_PrefabTip_ShowBeastSummonItem;

  refreshView(entry: RewardEntry, done: () => void): void {
    this.view = bindView(this.node);
    this.node.setScale(0);
    this.scheduleOnce(() => {
      // A missing amount counts as 0.
      if ((entry.num ?? 0) >= synthesisParts()) this.fall(entry, done);
      else this.pop(entry, done);
    });
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  private pop(entry: RewardEntry, done: () => void): void {
    playSound('rewardShow');
    this.fill(entry);
    tween(this.node).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    this.scheduleOnce(done, PACE.part);
  }

  private fall(entry: RewardEntry, done: () => void): void {
    const quality = ItemJson.getData(entry.id)?.quality ?? 0;
    const draw = (copy: Node): void => {
      copy.get(ItemComponent)?.show({ id: entry.id, isShowKuang: true, isShowNum: false });
    };
    playSound(quality > COMMON ? 'beastSummon3' : 'beastSummon2');
    this.node.setScale(1);
    // The icon stays hidden during the fall; `fill` turns it back on in the callback.
    this.view.ItemIcon.active = false;
    fallInto(this.view.ItemIcon, draw, () => {
      // The fall can end after the cell was destroyed or hidden. Returning here also leaves `done`
      // uncalled, so no further cell starts.
      if (!this.isValid || !this.node.activeInTree) return;
      this.fill(entry);
      this.shine(quality);
      // Quality 2 still counts as common and waits 0.5 seconds; quality 3 waits 1.5.
      this.scheduleOnce(done, quality > COMMON ? PACE.precious : PACE.common);
    });
  }

  private fill({ id, num }: RewardEntry): void {
    this.view.ItemIcon.active = true;
    this.view.ItemIcon.get(ItemComponent)?.show({ id });
    this.setText(this.view.lb_num, `x${num}`);
  }

  private shine(quality: number): void {
    const { star, nd_mask, img_light, glow, glowHigh } = this.view;
    const isPrecious = quality > COMMON;
    glow.active = !isPrecious;
    glowHigh.active = isPrecious;
    const sparks = star.get(Particles);
    star.active = isPrecious;
    if (isPrecious) sparks?.play();
    // A particle life of 1.5 starts the light after 1.3 seconds. A life below 0.2, or no particle
    // component, gives 0 instead of a negative delay.
    const wait = isPrecious ? Math.max(0, (sparks?.life ?? 0) - EARLY) : 0;
    this.scheduleOnce(() => sweepLight(nd_mask, img_light, quality), wait);
  }
}

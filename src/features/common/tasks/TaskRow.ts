/*
 * Draws one task and offers the button that fits its state: claim, go, or a grey claim button.
 * Tapping claim runs the subclass's request inside the shared `claim` wrapper, and tapping go
 * hands the task id to TaskUtil. Subclasses also choose the item that stands for the points.
 */
import { bindView, type Node } from '#engine';
import type { EItemID } from '#shell/data/ItemConst';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_TaskItem } from '#views';
import { claim } from '../claim.ts';
import { EClaimState } from './Claimable.ts';
import type { TaskInfo } from './TaskInfo.ts';
import { TaskUtil } from './TaskUtil.ts';

type View = Omit<auto_PrefabUI_TaskItem, 'btn_ad' | 'btn_share'>;

/** Base of the task rows: progress, rewards, and one button that depends on the state. */
export abstract class TaskRow extends ListItemRender<TaskInfo> {
  protected view!: View;

  /** The item that represents this task's points. */
  protected abstract pointItem(task: TaskInfo): EItemID;
  /** Claims this task and every other claimable one of its list. */
  protected abstract claim(task: TaskInfo, done: () => void): void;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.view.btn_recive, () => this.onBtnRecive());
    this.onTapEvent(this.view.btn_go, () => this.data && TaskUtil.doJumpTask(this.data.id));
  }

  protected override onRender(task: TaskInfo): void {
    const { lb_desc, lb_progress, pb_progress, ItemIcon0, ItemIcon1, nd_shade, nd_got } = this.view;
    const { c, progress, state } = task;
    this.setText(lb_desc, Language.getStrByStr(c.name));
    this.setText(lb_progress, `${progress}/${c.target}`);
    // Progress may exceed the target, so the bar is capped while the label is not: 7 of 5 reads
    // "7/5" with a full bar.
    this.setProgress(pb_progress, Math.min(1, progress / c.target));
    const [reward] = task.rewards;
    if (reward) ItemIcon0.get(ItemComponent)?.show(reward);
    ItemIcon1.get(ItemComponent)?.show({ id: this.pointItem(task), num: c.point });
    nd_shade.active = nd_got.active = state === EClaimState.claimed;
    const shown = this.buttonOf(task);
    // Every button in `buttons` is switched here, so a button that `buttonOf` can return must also
    // be in that list, or it would never be shown or hidden.
    for (const button of this.buttons) button.active = button === shown;
  }

  protected get buttons(): Node[] {
    const { btn_recive, btn_grey_recive, btn_go } = this.view;
    return [btn_recive, btn_grey_recive, btn_go];
  }

  /**
   * Null hides all buttons, which is the case for a claimed task. A running task gets the go
   * button only if its table row has a jump target.
   */
  protected buttonOf({ id, state }: TaskInfo): Node | null {
    const { btn_recive, btn_grey_recive, btn_go } = this.view;
    if (state === EClaimState.claimed) return null;
    if (state === EClaimState.claimable) return btn_recive;
    return TaskUtil.hasJumpType(id) ? btn_go : btn_grey_recive;
  }

  private onBtnRecive(): void {
    const task = this.data;
    // The state is checked again at the tap, because the task object is mutable and may have
    // changed since the row was drawn.
    if (task?.state === EClaimState.claimable) claim((done) => this.claim(task, done));
  }
}

import { bindView, instantiate, type Prefab, tween } from '#engine';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { RewardItem } from '#ui/widgets/RewardItem';
import type { auto_PrefabUI_PlayerUpgradeTip } from '#views';

interface LevelUp {
  lv: number;
  /** How many levels were gained before this one; each gets its own page. */
  isMul?: number;
  cb?: () => void;
}

/** Seconds until the sound plays, until the rewards appear, and after the last reward until a tap is accepted. */
const [SOUND, REWARDS, REST] = [0.5, 0.6, 0.6];

/** Announces a new player level and its rewards. */
export class PrefabUI_PlayerUpgradeTip extends UIBase {
  /** The prefab of a reward. */
  rewareItem: Prefab | null = null;

  private view!: auto_PrefabUI_PlayerUpgradeTip;
  private isBusy = false;
  private left = 0;
  private level = 1;
  private cb: (() => void) | undefined;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ lv, isMul = 0, cb }: LevelUp): void {
    this.left = isMul;
    this.level = lv;
    this.cb = cb;
    this.onTapEvent(this.view.btn_back, () => this.onBtnBack());
    this.showPlayerLv();
  }

  private showPlayerLv(): void {
    const { Panel, content, lb_curLv, reward } = this.view;
    const level = this.level - this.left;
    this.isBusy = true;
    content.destroyChildren();
    reward.active = false;
    this.setText(lb_curLv, level);
    tween(Panel.setScale(0)).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    this.scheduleOnce(() => playSound('levelUp'), SOUND);
    this.scheduleOnce(() => this.showReward(MajorUpJson.getData(level - 1)?.reward ?? []), REWARDS);
  }

  private showReward(rewards: readonly (readonly [id: number, num: number])[]): void {
    const { content, reward } = this.view;
    reward.active = true;
    for (const [id, num] of rewards) {
      content
        .add(instantiate(this.rewareItem as Prefab))
        .get(RewardItem)
        ?.refreshView({ id, num });
    }
    this.scheduleOnce(
      () => {
        this.isBusy = false;
      },
      rewards.length > 0 ? REST : 0,
    );
  }

  private onBtnBack(): void {
    if (this.isBusy) return;
    this.unscheduleAll();
    if (this.left > 0) {
      this.left--;
      this.showPlayerLv();
      return;
    }
    const { cb } = this;
    this.cb = undefined;
    this.closeSelf();
    cb?.();
  }
}

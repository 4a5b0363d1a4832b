/*
 * Shows one team in either of two states, under way with a countdown or back with a claim button.
 * Rendering picks the state from the team, and the end of the countdown switches it without a new
 * render. The scene of the heroes loads asynchronously and is kept while the row shows the same
 * team. The button handlers hold on to the team they started with and send their requests through
 * the manager.
 */
import { bindView, Label, type Node, report, tween, tweens } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemUtil } from '#shell/data/ItemUtil';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { speedUpPrice } from '#shell/rules/exploration';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { NodeCache } from '#ui/assets/NodeCache';
import { playSound } from '#ui/audio';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import { confirm, confirmUseItem } from '#ui/tips/confirm';
import type { auto_PrefabUI_ExploreTaskItem } from '#views';
import type { ExploreInfo } from './ExploreInfo.ts';
import { ExploreManager } from './ExploreManager.ts';
import { ExploreUtil } from './ExploreUtil.ts';
import { Prefab_ExploreTaskScene } from './Prefab_ExploreTaskScene.ts';

/** Range and timing of the light that sweeps over the claim button. */
const LIGHT = { from: -190, to: 190, seconds: 0.8, rest: 1.2 };

/** An active team, with buttons to speed up, retreat and claim. */
export class PrefabUI_ExploreTaskItem extends ListItemRender<ExploreInfo> {
  private view!: auto_PrefabUI_ExploreTaskItem;
  /**
   * Belongs to the current render: replaced by the next one and disposed of when the row is
   * disabled.
   */
  private countdown: Countdown | null = null;
  /** Entity id of the team whose scene is shown. */
  private shown = 0;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.view.btn_quick, () => this.hurry());
    this.onTapEvent(this.view.btn_quit, () => this.retreat());
    this.onTapEvent(this.view.btn_finish, () => this.claim());
  }

  protected override onItemDisable(): void {
    this.countdown?.dispose();
    // The scene is destroyed with the next call, so the id must be forgotten as well; otherwise
    // rendering the same team again would leave the scene empty.
    this.shown = 0;
    this.view.nd_scene.destroyChildren();
    tweens.stopTarget(this.view.img_light);
  }

  protected override onRender(team: ExploreInfo): void {
    const { view } = this;
    this.setSpriteFrame(view.img_title, `explore_titleBg_${team.exploreQuality}`);
    this.setText(view.lb_name, Language.getStrByStr(team.c.name));
    this.setText(view.lb_level, Language.getStrByStr('Lv.{lv}', { lv: team.exploreLevel }));
    this.showState(team.isCanGetReward);
    // Rows are rendered repeatedly, and an old countdown left running would go on writing to the
    // same label and could end the wrong team's wait.
    this.countdown?.dispose();
    if (!team.isCanGetReward) this.countDown(team);
    // Skipped for the same team, so a refresh of the list does not restart its scene.
    if (this.shown !== team.entityId) this.showScene(team);
  }

  private countDown({ exploreEndTime: endTime }: ExploreInfo): void {
    this.countdown = new Countdown({
      component: this.view.lb_time.get(Label) as Label,
      endTime,
      textFlowKey: (seconds) => time.commonLeftTimeFromat(seconds),
      complete: () => {
        playSound('adventureEnd');
        // Only the buttons and the light change here; the team's own data is not touched.
        this.showState(true);
      },
    });
  }

  private showState(isBack: boolean): void {
    const { btn_finish, nd_time, btn_quick, btn_quit, img_light } = this.view;
    btn_finish.active = isBack;
    for (const node of [nd_time, btn_quick, btn_quit]) node.active = !isBack;
    // Stopped in both states: a returned team may be rendered twice, and two loops would then move
    // one light.
    tweens.stopTarget(img_light);
    if (isBack) this.sweep(img_light);
  }

  /**
   * Each round jumps to -190, crosses to 190 in 0.8 seconds, rests for 1.2 and calls itself again,
   * so it repeats every 2 seconds until the tweens of the light are stopped.
   */
  private sweep(light: Node): void {
    tween(light)
      .set({ x: LIGHT.from })
      .to(LIGHT.seconds, { x: LIGHT.to })
      .delay(LIGHT.rest)
      .call(() => this.sweep(light))
      .start();
  }

  private async showScene({ entityId, c, heros }: ExploreInfo): Promise<void> {
    const { nd_scene } = this.view;
    // Set before the wait, so it identifies the latest request while the scene loads.
    this.shown = entityId;
    nd_scene.destroyChildren();
    try {
      const name = `Prefab_ExploreScene${ExploreUtil.difficultyOf(c.type)}`;
      const scene = await NodeCache.Instance.getNode('PrefabUI_ExploreTaskItem', name);
      // By now the row may be gone, disabled or showing another team. The late scene is then
      // destroyed, so that it neither leaks nor covers the right one.
      if (!this.isValid || this.shown !== entityId) scene.destroy();
      else nd_scene.add(scene).get(Prefab_ExploreTaskScene)?.resetView(heros);
    } catch (error) {
      // The scene is only decoration, so a failure is reported and the row's buttons go on
      // working.
      report('exploration scene', error);
    }
  }

  // ---- taps --------------------------------------------------------------------------------------------------------

  private async hurry(): Promise<void> {
    // Kept in a constant because the row may be given another team while the question is open.
    const team = this.data;
    if (!team) return;
    // The price is fixed at the time of the tap; the question and the check after it use the same
    // item and amount.
    const [itemId, itemNum] = speedUpPrice(team.secondsLeft);
    const text = Language.getStrByStr('是否消耗{item}立即完成此次探险?');
    if ((await confirmUseItem({ text, itemId, itemNum })) !== 'yes') return;
    // Checked after the answer, since the player's stock can change while the question is open.
    if (!ItemManager.getInstance().hasEnough(itemId, itemNum, true)) return;
    unlessPending(this, () =>
      ExploreManager.getInstance().reqExploreFinishNow(team.entityId, () => {
        toast('已完成快速探险');
        playSound('adventureEnd');
      }),
    );
  }

  private async retreat(): Promise<void> {
    const team = this.data;
    const text = Language.getStrByStr('探险尚未完成，提前撤退不会获得任何奖励，确定要撤退吗?');
    // A row without a team returns before any question is asked.
    if (!team || (await confirm({ text })) !== 'yes') return;
    unlessPending(this, () => ExploreManager.getInstance().reqExploreRetreat(team.entityId));
  }

  private claim(): void {
    const team = this.data;
    if (!team) return;
    const explorers = ExploreManager.getInstance();
    const items = ItemManager.getInstance();
    unlessPending(this, () => {
      // The team and the item counts are both recorded before the request is sent, because its
      // callback builds the reward list and the success panel from them.
      explorers.recordsExploreInfoForGetReward(team);
      items.recordsCurNum();
      explorers.reqExploreGetReward(team.entityId, () => {
        const rewards = ItemUtil.getRewardsBySort(items.doShowGetRewardByRecords(false, false));
        const successInfo = explorers.recordsExploreInfo;
        // The panel receives the recorded team, not the row's data, which may have changed by
        // then. Without a record no panel opens.
        if (successInfo) ui.open({ panel: 'PrefabUI_ExploreSuccessPanel', data: { successInfo, rewards } });
      });
    });
  }
}

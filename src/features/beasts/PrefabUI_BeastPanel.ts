/*
 * Draws the altar, its three seats and the beast list from the state held by `BeastManager`, and
 * turns taps into requests or other panels. `refreshView` copies the beasts into `infos`, which
 * the list's render callback and the tutorial then read by index. The item, beast and altar events
 * run it again, so the upgrade actions don't redraw anything themselves. The tutorial check runs
 * once after opening and again on its own event.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, say } from '#battle/levels/guidePanels';
import { bindView, Label, List, type Node, Particles } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { AltarLvlJson } from '#shell/tables/AltarLvlJson';
import { playSound } from '#ui/audio';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { playCopy } from '#ui/motion/playCopy';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { NumberChangeComp } from '#ui/widgets/NumberChangeComp';
import type { auto_PrefabUI_BeastPanel } from '#views';
import { BeastGuideStep } from './BeastGuideStep.ts';
import type { BeastInfo } from './BeastInfo.ts';
import { BeastManager } from './BeastManager.ts';
import { BeastUtil } from './BeastUtil.ts';
import { showBeast } from './beastLooks.ts';
import { PrefabUI_MythicalBeastItem } from './PrefabUI_MythicalBeastItem.ts';

/**
 * Only this many children of each tree get a picture that depends on the rank.
 */
const LEAVES = 4;
/**
 * The particle count grows with the rank: rank 3 gives 20 + 10 * 3 = 50.
 */
const SPARKS = { least: 20, byRank: 10 };
/** Number of sky backgrounds of the altar. */
const SKIES = 5;
/** Peak scale of a number's animation when it increases. */
const SWELL = 1.5;

/** Shows the altar with its seated beasts, and the list of all guardian beasts. */
export class PrefabUI_BeastPanel extends UIBase {
  private view!: auto_PrefabUI_BeastPanel;
  private infos: BeastInfo[] = [];

  private get beasts(): BeastManager {
    return BeastManager.getInstance();
  }

  private get list(): List {
    return this.view.list.get(List) as List;
  }

  /**
   * The position in this array is the seat number used to index `alterInfo.site`, both for drawing
   * and for taps, so the order must match.
   */
  private get pits(): Node[] {
    return [this.view.nd_pit1, this.view.nd_pit2, this.view.nd_pit3];
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // Looks up `infos` at the time of the call, so `refreshView` can replace the array without
    // setting the callback again.
    this.list.render = (row, i) => {
      const info = this.infos[i];
      if (info) row.get(PrefabUI_MythicalBeastItem)?.refreshView(info);
    };
  }

  override onUIOpen(): void {
    const { view } = this;
    for (const event of [
      GameEvent.EVENT_REFRESH_ITEM,
      GameEvent.EVENT_REFRESH_BEASTLIST,
      GameEvent.EVENT_REFRESH_ALTAR,
    ]) {
      // Updates caused by events let the numbers run to their new values; the first drawing below
      // sets them at once.
      this.initEvent(event, () => this.refreshView(true));
    }
    this.initEvent(GameEvent.EVENT_GUIDE_BEASTHECHENG, () => this.checkGuide());
    this.onTapEvent(view.btn_levelUp, this.raise);
    this.onTapEvent(view.btn_StarUp, this.raise);
    this.onTapEvent(view.btn_attrAll, this.showAttributes);
    this.onTapEvent(view.btn_summon, this.openSummon);
    this.onTapEvent(view.btn_book, () => ui.open('PrefabTip_BeastBookTip'));
    this.pits.forEach((pit, seat) => {
      this.onTapEvent(pit, () => this.onSeat(seat));
    });
    this.refreshView(false);
    this.bindBadges();
    // Deferred, because `guideToBeast` looks up a row of the list whose count was set only just
    // above.
    this.scheduleOnce(() => this.checkGuide());
  }

  /**
   * Both upgrade buttons use the same badge key, which works because `drawStep` shows one of them
   * at a time. The results go into `_disposeArr` together with those of the seats.
   */
  private bindBadges(): void {
    const { red_five, red_lvUp, red_starUp } = this.view;
    this._disposeArr.push(
      visibleRedPoint('神兽召唤按钮', red_five),
      visibleRedPoint('祭坛升级', red_lvUp),
      visibleRedPoint('祭坛升级', red_starUp),
      ...this.pits.map((pit) => visibleRedPoint('祭坛槽位', pit.at('unlocked/red') as Node)),
    );
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private refreshView(runs: boolean): void {
    const { alterInfo } = this.beasts;
    this.infos = this.beasts.getBeastList();
    this.drawRank(alterInfo.stage ?? 1);
    // An altar without stored progress counts as rank 1, level 0.
    this.setText(this.view.lb_jitanLv, `${alterInfo.lvl ?? 0}/${AltarLvlJson.getLvNumByStage(alterInfo.stage ?? 1)}`);
    this.drawNumber(this.view.lb_hpNum, this.beasts.getJitanHp(), runs);
    this.drawNumber(this.view.lb_attackNum, this.beasts.getJitanAttack(), runs);
    this.drawStep();
    this.pits.forEach((pit, seat) => {
      // A seat that is absent from `site` counts as -1 and is drawn as locked.
      this.drawSeat(pit, alterInfo.site[seat] ?? -1);
    });
    // Rows are drawn from `infos`, so the count must be set after the array has been replaced.
    this.list.count = this.infos.length;
  }

  /** Draws the altar's look for a rank. */
  private drawRank(rank: number): void {
    const { view } = this;
    const name = view.lb_title.get(Label);
    this.setText(view.lb_title, BeastUtil.getAltarName(rank));
    if (name) name.outlineColor = BeastUtil.getStageColor(rank);
    view.img_top1.active = rank <= 2;
    view.img_top2.active = rank > 2;
    // The background stops at the last sky while the altar icon follows the rank: rank 6 would use
    // jitanBg_5 but jitanIcon_1_6.
    this.setSpriteFrame(view.img_back, `jitanBg_${Math.min(rank, SKIES)}`);
    this.setSpriteFrame(view.img_jitan, `jitanIcon_1_${rank}`);
    for (const tree of [view.nd_tree1, view.nd_tree2]) {
      // Picture numbers start at 1, so at rank 2 the first child gets shuyeIcon_2_1 and the fourth
      // shuyeIcon_2_4.
      tree.children.slice(0, LEAVES).forEach((leaf, i) => {
        this.setSpriteFrame(leaf, `shuyeIcon_${rank}_${i + 1}`);
      });
    }
    const sparks = view.nd_sparks.get(Particles);
    if (sparks) sparks.count = SPARKS.least + SPARKS.byRank * rank;
  }

  private drawNumber(label: Node, value: number, runs: boolean): void {
    if (runs) label.get(NumberChangeComp)?.setNumber(value, 0.5, true, undefined, '', SWELL);
    else this.setText(label, value);
  }

  private drawStep(): void {
    const { view } = this;
    const next = this.beasts.getNextAlterConfig();
    const isRankUp = this.beasts.getAlterStep()?.isRankUp ?? false;
    // No next config means the altar is at its top: the maximum notice replaces the buttons and
    // both costs fall back to x0.
    view.nd_upBtn.active = next !== undefined;
    view.nd_max.active = next === undefined;
    // Exactly one of the two buttons is active. Without a step it is the level button, inside a
    // group that is hidden when there is no next config.
    view.btn_StarUp.active = isRankUp;
    view.btn_levelUp.active = !isRankUp;
    this.setText(view.lb_lvUpCost, `x${next?.cost ?? 0}`);
    this.setText(view.lb_lvStarCost, `x${next?.rankCost ?? 0}`);
  }

  /**
   * `beast` is the seat's value from `site`: negative for locked, 0 for empty, otherwise a beast's
   * id. The icon, name and backing depend on whether an info was found for it.
   */
  private drawSeat(pit: Node, beast: number): void {
    const info = this.beasts.getBeastInfo(beast);
    const show = (part: string, on: boolean): Node => {
      const node = pit.child(part) as Node;
      node.active = on;
      return node;
    };
    show('locked', beast < 0);
    show('unlocked', beast === 0);
    // The nodes are switched before the early return below, so a seat that has just been emptied
    // loses its old icon and name. The part names must stay in the order of the destructured
    // variables.
    const [icon, name, back] = ['icon', 'lb_name', 'back_quality'].map((part) => show(part, info !== undefined));
    if (!info || !icon || !back) return;
    showBeast(icon, info.id);
    this.setText(name, info.name);
    this.setSpriteFrame(back, `heroQualityDizuo_${info.quality}`);
  }

  // ---- player actions -----------------------------------------------------------------------------------------------

  /** Buys the altar's next level or rank. */
  private raise(): void {
    // The step is read once, before the request, so `done` still knows whether this was a rank-up
    // after the altar's state has moved on.
    const step = this.beasts.getAlterStep();
    if (!step || !ItemManager.getInstance().hasEnough(step.item, step.cost, true)) return;
    const done = (): void => {
      playSound('yingxiongshengji');
      // The sound plays even if the panel was hidden while the request ran; the animation and the
      // rank popup need it on screen.
      if (!this.node.activeInTree) return;
      playCopy(this.view.spine_lvup);
      if (step.isRankUp) ui.open('PrefabUI_JiTanUpTip');
    };
    unlessPending(this, () => {
      if (step.isRankUp) this.beasts.reqAltarRankUp(done);
      else this.beasts.reqAltarLvUp(done);
    });
  }

  /**
   * A seated beast opens its details and an empty seat opens the seating editor. A locked seat, at
   * -1, ignores the tap.
   */
  private onSeat(seat: number): void {
    const beast = this.beasts.alterInfo.site[seat] ?? -1;
    const info = this.beasts.getBeastInfo(beast);
    if (info) ui.open({ panel: 'PrefabUI_MythicalBeastDetailPanel', data: { info } });
    else if (beast === 0) ui.open('PrefabUI_BeastSellectUpTip');
  }

  private showAttributes(): void {
    const data = { attrMap: this.beasts.attrMap, title: '守护灵属性总览' };
    ui.open({ panel: 'PrefabTip_AllAttrShow', data });
  }

  private openSummon(): void {
    ui.open('PrefabUI_MythicalSummonPanel');
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private checkGuide(): void {
    const { beastGuideStep } = GuideManager.getInstance();
    if (beastGuideStep === BeastGuideStep.Summon) this.guideToSummon();
    else if (beastGuideStep === BeastGuideStep.Synthesis) this.guideToBeast();
  }

  private guideToSummon(): void {
    const { btn_summon } = this.view;
    // Without a voucher the player couldn't follow the hint, so nothing is shown. The step isn't
    // changed here, so a later check can try again.
    if (!ItemManager.getInstance().hasEnough(EItemID.SummonVouchers, 1)) return;
    const compFunc = (): void => this.openSummon();
    // Passed to `say` as its follow-up. The guided tap runs the same `openSummon` as the button's
    // ordinary handler.
    const point = (): void => mustTap({ target: btn_summon, touchEffctNode: btn_summon, compFunc });
    say('守护灵解锁了！快去召唤一次试试吧。', point, 0.2);
  }

  private guideToBeast(): void {
    // Targets the first beast that can be synthesised. With none the index is -1, and the check on
    // `row` covers a lookup that finds nothing.
    const row = this.list.rowAt(this.infos.findIndex((info) => info.isCanHecheng()));
    if (row) mustTap({ target: row, compFunc: () => row.get(PrefabUI_MythicalBeastItem)?.onTapSelf() });
  }
}

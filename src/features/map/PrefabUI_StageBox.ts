/*
 * Shows the chest rows of the current chapter and, below its own conditions, a big chest paid for
 * with merit. Events drive the panel: a chest event runs refreshView, which either redraws the
 * rows or, when the chapter has changed, hands over to changeChapter for the slide and a delayed
 * redraw. Item changes redraw the big chest alone. `_boxStage` remembers which chapter is on
 * screen, and `_isTween` keeps the panel open during the slide.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, instantiate, type Prefab } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { StageMeritBoxJson, type StageMeritBoxRow } from '#shell/tables/StageMeritBoxJson';
import { Language } from '#shell/text/Language';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_StageBox } from '#views';
import { PrefabUI_StageBox_Item } from './PrefabUI_StageBox_Item.ts';

const ENOUGH = 0x00ff00;
const SHORT = 0xffffff;
/** Seconds between two chest rows sliding out, and until the next chapter's rows appear. */
const PACE = 0.2;
const CHANGE = 0.5;

/** The chapter chests, and the big chest that is opened with merit points. */
export class PrefabUI_StageBox extends UIBase {
  /** The prefab of a chest's row. */
  itemPrefab!: Prefab;

  private view!: auto_PrefabUI_StageBox;
  /** The chapter whose chests are shown, 0 before the first. */
  private _boxStage = 0;
  private _isTween = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    UICommon_MyProp.addPropFlyPos(EItemID.Merit, this.view.ItemIcon);
  }

  protected override onUIDisable(): void {
    UICommon_MyProp.removePropFlyPos(EItemID.Merit, this.view.ItemIcon);
    this.unscheduleAll();
    // unscheduleAll has just dropped the callback that would clear this flag; left set, it would
    // make onUIClose refuse from then on.
    this._isTween = false;
  }

  override onUIOpen(): void {
    // Zero makes refreshView draw directly, so opening the panel never starts with a slide of old
    // rows.
    this._boxStage = 0;
    this.refreshView();
    this.initEvent(GameEvent.EVENT_REFRESH_STAGEBOXUI, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, () => this.refreshBigBox());
    this.onTapEvent(this.view.btn_bigBox, () => this.onTapBigBox());
  }

  /** The panel cannot be closed while the rows slide out. */
  protected override onUIClose(): boolean {
    return !this._isTween;
  }

  // ---- chests of the chapter ---------------------------------------------------------------------------------------

  private refreshView(): void {
    const level = LevelManager.getInstance().level_normal;
    const boxStage = level.proxy?.boxStage ?? 1;
    if (this._boxStage > 0 && this._boxStage !== boxStage) {
      this.changeChapter(boxStage);
      return;
    }
    this._boxStage = boxStage;
    const { lb_stage, lb_level, content } = this.view;
    // The server's chapter may lie past the last one: with 50 chapters and a boxStage of 51, the
    // title shows 50.
    const stage = Math.min(boxStage, level.getTotalStage());
    this.setText(lb_stage, Language.getStrByStr('章节{stage}', { stage }));
    this.setText(lb_level, Language.getStrByStr('最高进度:{level}层', { level: level.getStageBoxMaxLv() }));
    content.destroyChildren();
    for (const chest of level.getStageBoxList()) {
      content.add(instantiate(this.itemPrefab)).get(PrefabUI_StageBox_Item)?.refreshView(chest);
    }
    this.refreshBigBox();
  }

  /** Slides the opened chests out, then shows those of the next chapter. */
  private changeChapter(boxStage: number): void {
    // Stored before the delayed refreshView runs, which then finds equal chapters and redraws
    // instead of starting another slide.
    this._boxStage = boxStage;
    this._isTween = true;
    this.view.content.children.forEach((row, i) => {
      row.get(PrefabUI_StageBox_Item)?.doHideAnim(PACE * i);
    });
    // The redraw destroys the old rows, so it waits for the slide: the second row starts at 0.2 s,
    // takes 0.3 s and is out at 0.5 s.
    this.scheduleOnce(() => {
      this._isTween = false;
      this.refreshView();
    }, CHANGE);
  }

  // ---- the big chest -----------------------------------------------------------------------------------------------

  private get bigBox(): StageMeritBoxRow | undefined {
    // Without server data `claimed` defaults to true, so the big chest stays hidden until its
    // state is known.
    const { boxId = 0, claimed = true } = ItemManager.getInstance().stageMeritProxy ?? {};
    return claimed ? undefined : StageMeritBoxJson.getData(boxId);
  }

  private refreshBigBox(): void {
    const { nd_bigBox, lb_zxNum, lb_zxNum2, lb_zxxh, pb, baoxiang, red_bigBox2 } = this.view;
    const box = this.bigBox;
    nd_bigBox.active = box !== undefined;
    if (!box) return;
    const merit = ItemManager.getInstance().getNum(EItemID.Merit);
    const isEnough = merit >= box.merit;
    this.setText(lb_zxNum, merit);
    this.setTextColor(lb_zxNum, isEnough ? ENOUGH : SHORT);
    this.setText(lb_zxNum2, `/${box.merit}`);
    this.setText(lb_zxxh, Language.getStrByStr('消耗{num}个战勋开启宝箱', { num: box.merit }));
    // Merit can exceed the price, hence the cap: 40 of 100 fills 0.4 of the bar, 250 of 100 fills
    // it completely.
    this.setProgress(pb, Math.min(1, merit / box.merit));
    red_bigBox2.active = isEnough;
    const wobble = baoxiang.get(RotaComp2D);
    if (isEnough) wobble?.play();
    else wobble?.stop();
  }

  private onTapBigBox(): void {
    const box = this.bigBox;
    const items = ItemManager.getInstance();
    if (!box) return;
    // With too little merit, a tap previews the contents and sends no request.
    if (items.getNum(EItemID.Merit) < box.merit) {
      ui.open({ panel: 'PrefabTip_BoxRewards', data: { items: box.items, target: this.view.btn_bigBox } });
      return;
    }
    // The counts are recorded before the request goes out, because the callback builds the reward
    // display from those records.
    items.recordsCurNum();
    items.reqReciveBixBox(() => items.doShowGetRewardByRecords());
  }
}

/*
 * Runs the tower screen as a strip of three cards: the floor below, the current one and the one
 * above. The floor number is read from the tower level each time, so a refresh after a server
 * reply picks up the new floor. A plain opening places the cards at once. After a win or an opened
 * chest, a chain of callbacks plays the climb: stamp, strip movement, door, arrival. The _isTween
 * flag spans that chain, keeps the panel open and lets late callbacks end quietly.
 */
import { leaveScreens } from '#battle/levels/curtain';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, type Node, setMaterial, tween, tweens } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { isChestFloor, TOWER_BLOCK } from '#shell/rules/floors';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_TowerPanel } from '#views';
import { PrefabUI_TowerItem } from './PrefabUI_TowerItem.ts';

/** The y position of the card strip with the first card in view, and with the middle one. */
const STRIP = { first: 459, middle: -459 };
const RULES = [
  '1.每次挑战需要消耗1张挑战券。',
  '2.挑战券会随时间恢复，达到上限后停止恢复。',
  '3.每10层的最后一层为奖励层，可获得大量奖励。',
  '4.一定回合数后敌人会进入狂暴模式，攻击巨幅提升。',
];

interface TowerData {
  /** 1: a floor was just won, so the climb to the next one is animated. */
  isOver?: 0 | 1;
  /** Enter the next floor automatically after the climb. */
  isAuto?: boolean;
}

/** The endless tower's screen: the current floor, its enemies, and the progress towards the next chest. */
export class PrefabUI_TowerPanel extends UIBase {
  private view!: auto_PrefabUI_TowerPanel;
  /**
   * Kept for as long as the panel is open, so automatic play also resumes after a chest has been
   * opened by hand.
   */
  private _isAuto = false;
  /**
   * True from the start of climb until arrive or until the panel is disabled.
   */
  private _isTween = false;

  private get tower() {
    return LevelManager.getInstance().level_tower;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  /**
   * Opening without data means no climb and no automatic entry.
   */
  override onUIOpen({ isOver = 0, isAuto = false }: TowerData = {}): void {
    const { nd_box, btn_enter, btn_rule } = this.view;
    this._isAuto = isAuto;
    this.refreshView(isOver === 1);
    this.onTapEvent(nd_box, () => this.showBoxTip());
    this.onTapEvent(btn_enter, () => this.onBtnEnter());
    this.onTapEvent(btn_rule, () => this.onBtnRule());
    this.initEvent(GameEvent.EVENT_TOWER_OPENBOX, () => this.onOpenBox());
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, () => this.refreshUse());
  }

  /** The panel cannot be closed during the climb. */
  protected override onUIClose(): boolean {
    return !this._isTween;
  }

  /**
   * Only the strip's own tween is stopped here. The cards may still finish theirs and call back,
   * and the cleared flag makes moveOn and arrive return at once.
   */
  protected override onUIDisable(): void {
    tweens.stopTarget(this.view.nd_items);
    this._isTween = false;
  }

  /** Shows the current floor; with `climbs`, animates the climb from the floor below. */
  private refreshView(climbs: boolean): void {
    const { floor } = this.tower;
    this.refreshTop(floor);
    this.refreshUse();
    // Once the top chest is claimed the floor no longer changes, so there is nothing to climb to
    // and the card is shown as cleared.
    if (climbs && !this.isCompleted) this.climb(floor);
    else this.showFloor(floor);
    // Both branches also prepare the upper card for floor + 1, which does not exist at the top, so
    // the card is hidden afterwards.
    this.view.PrefabUI_TowerItem2.active = !EndlessTowerJson.isMax(floor);
  }

  /** The chest at the very top was opened. */
  private get isCompleted(): boolean {
    // A missing proxy counts as nothing claimed.
    const { floor, proxy } = this.tower;
    return EndlessTowerJson.isMax(floor) && (proxy?.claimed ?? 0) > 0;
  }

  /**
   * The order is below, here, above; showFloor and climb destructure it by position.
   */
  private get cards(): PrefabUI_TowerItem[] {
    const { PrefabUI_TowerItem0, PrefabUI_TowerItem1, PrefabUI_TowerItem2 } = this.view;
    const cardOf = (node: Node) => node.get(PrefabUI_TowerItem) as PrefabUI_TowerItem;
    return [PrefabUI_TowerItem0, PrefabUI_TowerItem1, PrefabUI_TowerItem2].map(cardOf);
  }

  // ---- the strip of ten floors -------------------------------------------------------------------------------------

  private refreshTop(floor: number): void {
    const { view } = this;
    // The place within the block, from 1 up to its length: with ten floors, 13 gives 3, while 20
    // gives 10 instead of 0.
    const position = floor % TOWER_BLOCK || TOWER_BLOCK;
    this.setText(view.lb_box, `${floor}/${blockEnd(floor)}`);
    // At position 3, marker l3 is lit, p1 and p2 are in colour and p3 to p9 are grey. The last
    // place has no marker of its own and lights the chest instead.
    for (const i of [1, 2, 3, 4, 5, 6, 7, 8, 9] as const) {
      view[`l${i}`].active = i === position;
      setMaterial(view[`p${i}`], i < position ? 'normal' : 'grey');
    }
    view.img_boxLinght.active = position === TOWER_BLOCK;
    // Counts cleared floors, not the current one: floor 13 fills 2 of 10, and a chest floor 9 of
    // 10.
    this.setProgress(view.pb_box, (position - 1) / TOWER_BLOCK);
  }

  private refreshUse(): void {
    // One entry takes one voucher, hence the fixed "/1"; the text turns red when none is held.
    const held = ItemManager.getInstance().getNum(EItemID.TowerVoucher);
    this.setText(this.view.lb_num, `${held}/1`);
    this.setTextColor(this.view.lb_num, held < 1 ? 0xff0000 : 0xffffff);
  }

  private showBoxTip(): void {
    // Shows the rewards of the block's chest floor, so floor 13 shows those of floor 20, and floor
    // 20 its own.
    const items = EndlessTowerJson.getData(blockEnd(this.tower.floor))?.items ?? [];
    ui.open({ panel: 'PrefabTip_BoxRewards', data: { items, target: this.view.nd_box } });
  }

  private onBtnRule(): void {
    // Each line is its own translation key, so the rules are translated one by one and joined
    // afterwards.
    ui.open({ panel: 'PrefabTip_Rule', data: { txt: RULES.map((line) => Language.getStrByStr(line)).join('\n') } });
  }

  // ---- floors ------------------------------------------------------------------------------------------------------

  private showFloor(floor: number): void {
    const [below, here, above] = this.cards;
    this.view.nd_items.y = STRIP.middle;
    here?.refreshView(floor, this.isCompleted);
    // On floor 1 there is no floor 0, so the lower card is labelled 1.
    below?.showLock(Math.max(1, floor - 1));
    above?.showLock(floor + 1);
    this.showEnter(floor);
  }

  /** A chest floor has no enter button: opening its chest advances to the next floor. */
  private showEnter(floor: number): void {
    this.view.btn_enter.active = !this.isCompleted && !isChestFloor(floor);
  }

  /**
   * The floor passed in is already the new one; the floor just cleared is floor - 1, on the lower
   * card. For a win on floor 12, floor is 13 and the stamp lands on 12.
   */
  private climb(floor: number): void {
    const { btn_enter, nd_items } = this.view;
    const [below, here, above] = this.cards;
    btn_enter.active = false;
    this._isTween = true;
    // Brings the lower card into view, so that its stamp is seen before the strip moves.
    nd_items.y = STRIP.first;
    here?.showLock(floor);
    above?.showLock(floor + 1);
    // Called by the lower card when its stamp or chest is done. The strip then glides from 459 to
    // -459 in 0.6 seconds and rests for 0.3 before the door opens.
    const moveOn = (): void => {
      if (!this._isTween) return;
      playSound('towerMove');
      tween(nd_items)
        .to(0.6, { y: STRIP.middle }, { easing: 'sineInOut' })
        .delay(0.3)
        .call(() => here?.showOpenAnim(floor, () => this.arrive(floor)))
        .start();
    };
    below?.showGotAnim(floor - 1, moveOn);
  }

  /**
   * Ends the climb: the panel may be closed again and the enter button returns, except on a chest
   * floor.
   */
  private arrive(floor: number): void {
    if (!this._isTween) return; // the panel was closed during the climb
    this._isTween = false;
    this.tower.isAutoNext = this._isAuto;
    this.showEnter(floor);
    // The button's visibility doubles as the test for an enterable floor, so automatic play waits
    // at a chest until the player taps it.
    if (this._isAuto && this.view.btn_enter.active) this.onBtnEnter();
  }

  /**
   * Without a voucher nothing is sent. Otherwise the level change is passed to leaveScreens from
   * the request's callback, not made straight away.
   */
  private onBtnEnter(): void {
    if (!ItemManager.getInstance().hasEnough(EItemID.TowerVoucher, 1, true)) return;
    const start = (): void => LevelManager.getInstance().gotoLevelTower(true, true);
    this.tower.reqEnterGame(this.tower.floor, () => leaveScreens(start));
  }

  private onOpenBox(): void {
    const items = ItemManager.getInstance();
    // Must come before the request: the reward display in the reply works from these recorded
    // counts.
    items.recordsCurNum();
    // When the reward display is done, the floor is read again and the climb plays, or the cleared
    // card appears at the top of the tower.
    this.tower.reqGetBodx(() => items.doShowGetRewardByRecords(false, true, () => this.refreshView(true)));
  }
}

/** The floor of the next chest. */
const blockEnd = (floor: number): number => TOWER_BLOCK * Math.ceil(floor / TOWER_BLOCK);

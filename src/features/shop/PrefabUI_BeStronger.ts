/*
 * Fills a list from a fixed table of features and, on a tap, uses the row's index to find the
 * entry to open. The panel starts locked against closing; a timer or the choice of an entry lifts
 * the lock. The once-a-day mark is set when the panel is disabled, not when it opens.
 */
import { bindView, List, type Node } from '#engine';
import { EShowedOneDayId } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { uiHooks } from '#ui/uiHooks';
import type { auto_PrefabUI_BeStronger } from '#views';
import { PrefabUI_BeStrongerItem, type StrongerEntry } from './PrefabUI_BeStrongerItem.ts';
import { ShopManager } from './ShopManager.ts';

const ENTRIES: readonly (StrongerEntry & { open(): void })[] = [
  { icon: 'heroIcon_1', name: '升级伙伴', desc: '提升属性、伙伴技能', open: () => ui.open('PrefabUI_HeroPanel') },
  {
    icon: 'systemIcon_16',
    name: '酒馆招募',
    desc: '获得伙伴',
    // The panel opens from the callback of the tavern fetch, not directly on the tap.
    open: () => uiHooks.fetchTavern(() => ui.open('HeroSummonPanel')),
  },
  {
    icon: 'systemIcon_11',
    name: '训练营升级',
    desc: '提升属性',
    system: ESystem_ID.Train,
    open: () => ui.open('PrefabUI_TrainingCampMainPanel'),
  },
  {
    icon: 'systemIcon_14',
    name: '守护灵',
    desc: '提升属性、守护灵技能',
    system: ESystem_ID.MythicalBeast,
    open: () => ui.open('PrefabUI_MythicalBeastPanel'),
  },
];

/** Seconds after opening during which a stray tap does not close the panel. */
const LOCKED = 1;

/** Shown once a day after a lost chapter: lists the features that make the player stronger. */
export class PrefabUI_BeStronger extends UIBase {
  private _isCanClose = false;

  override onUIOpen(): void {
    const list = bindView<auto_PrefabUI_BeStronger>(this.node).sc_beStronger.get(List) as List;
    list.render = (row, index) => this.beStrongerListItemRender(row, index);
    list.count = ENTRIES.length;
    // Set on each opening, because an instance that is opened again would still hold true from the
    // time before.
    this._isCanClose = false;
    this.scheduleOnce(() => {
      this._isCanClose = true;
    }, LOCKED);
  }

  protected override onUIClose(): boolean {
    // False during the lock, which refuses the close.
    return this._isCanClose;
  }

  protected override onUIDisable(): void {
    ShopManager.getInstance().setIsShowedOneDayRed(EShowedOneDayId.be_stronger);
  }

  private beStrongerListItemRender(row: Node, index: number): void {
    const entry = ENTRIES[index];
    if (entry) row.get(PrefabUI_BeStrongerItem)?.updateView(entry, () => this.goBeStrongerCallback(index));
  }

  /** Drops the queued pop-ups, which would cover the chosen screen. */
  private goBeStrongerCallback(index: number): void {
    // Must come before `closeSelf`: a choice made within the first second would otherwise be
    // refused by `onUIClose`, and the entry would not open.
    this._isCanClose = true;
    ui.clearQueueUIs();
    if (this.closeSelf()) ENTRIES[index]?.open();
  }
}

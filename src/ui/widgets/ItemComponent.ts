/*
 * Draws an item or a piece of equipment into the nodes of a reward cell, choosing the table by the
 * type of its id. Callers either pass a whole look to `show` or change single options through
 * setters, and both store the values in fields before redrawing from them. Enabling the icon draws
 * it again and restores its tap listener; disabling it drops the listener and may clear the id.
 */
import { Button, Label } from '#engine';
import { EItemID, EItemType } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemUtil } from '#shell/data/ItemUtil';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { ItemJson, type ItemRow } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';
import type { auto_RewardItem } from '#views';
import { AsyncSpritFrame } from '../panels/AsyncSpritFrame.ts';
import { openItemDetail } from './openItemDetail.ts';
import { partsOf } from './partsOf.ts';

/** Icon id shared by all titles. */
export const TITLE_ICON = 500000;

/** Omitted options keep their current value. */
export interface ItemLook {
  id: number;
  num?: number;
  isShowName?: boolean;
  isShowNum?: boolean;
  isShowTip?: boolean;
  isShowKuang?: boolean;
  isOutLine?: boolean;
  isFormat?: boolean;
}

/** The icon of an item of any kind, with its frame, count and name. */
export class ItemComponent extends AsyncSpritFrame {
  m_num = 1;
  m_isShowNum = false;
  m_isShowName = false;
  m_isShowKuang = false;
  /** An id that is set in the prefab is drawn whenever the icon is enabled. */
  id: number = EItemID.GOLD;
  m_isOutLine = false;
  m_isShowTip = false;
  /** Shortens large counts. */
  m_isFormat = true;

  private drawsItself = false;
  private wasShown = false;
  private button: Button | null = null;

  show({ id, num, isShowName, isShowNum, isShowTip, isShowKuang, isOutLine, isFormat }: ItemLook): void {
    this.id = id;
    this.wasShown = true;
    this.m_num = num ?? this.m_num;
    // These assign the fields and not the setters, each of which would redraw the whole icon.
    this.m_isShowName = isShowName ?? this.m_isShowName;
    this.m_isShowNum = isShowNum ?? this.m_isShowNum;
    this.m_isShowKuang = isShowKuang ?? this.m_isShowKuang;
    this.m_isOutLine = isOutLine ?? this.m_isOutLine;
    this.m_isFormat = isFormat ?? this.m_isFormat;
    // This one does use its setter, because the tap listener must follow the flag.
    this.isShowTip = isShowTip ?? this.m_isShowTip;
    this.draw();
  }

  set num(num: number) {
    this.m_num = num;
    this.draw();
  }

  set propId(id: number) {
    this.id = id;
    this.draw();
  }

  set isShowName(on: boolean) {
    this.m_isShowName = on;
    this.draw();
  }

  set isShowNum(on: boolean) {
    this.m_isShowNum = on;
    this.draw();
  }

  /** Whether a tap opens the item's details. */
  set isShowTip(on: boolean) {
    this.m_isShowTip = on;
    // An inactive icon needs nothing here, since `onEnable` calls `listen` with the stored flag.
    if (this.node.activeInTree) this.listen();
  }

  override onLoad(): void {
    // Decided once at load: an icon whose first `show` came earlier is driven by its caller.
    // Setting `propId` alone does not count as shown.
    this.drawsItself = this.id > 0 && !this.wasShown;
  }

  override onEnable(): void {
    this.reuse();
    this.listen();
    this.draw(); // also applies a `show` from before it was enabled
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.dispose();
    // Forgets the caller's item, so enabling the icon again draws nothing until a new id is given.
    // A self-drawing icon keeps its id, even one set by a later `show`.
    if (!this.drawsItself) this.id = 0;
  }

  private listen(): void {
    // Removed first so that repeated calls leave a single listener; otherwise one tap could open
    // the details more than once.
    this.node.off('click', this.tap, this);
    if (this.m_isShowTip) {
      this.button ??= this.node.getOrAdd(Button);
      this.node.on('click', this.tap, this);
    }
    // The button is created only once taps are wanted, then kept and merely disabled when they are
    // not.
    if (this.button) this.button.enabled = this.m_isShowTip;
  }

  private tap(): void {
    if (this.id) openItemDetail(this.id, this.node);
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private draw(): void {
    // Id 0 leaves the nodes untouched, so the previous picture is not erased.
    if (!this.id || !this.node) return;
    if (ItemUtil.getItemTypeByItemId(this.id) === EItemType.equipment) this.drawEquipment();
    else {
      const row = ItemJson.getData(this.id);
      if (row) this.drawItem(row);
      else console.warn('PropComponent-->没有找到id-->', this.id);
    }
  }

  private drawEquipment(): void {
    const row = EquipmentJson.getData(this.id);
    if (!row) return;
    this.setSpriteFrame(this.parts.get('img_comquality'), `itemQuality_${row.quality}`);
    // Equipment uses the plain icon node even if `m_isOutLine` is set, and hides the name whatever
    // `m_isShowName` says.
    this.drawIcon(`${row.type}_${row.quality}`, false);
    this.parts.toggle('gp_comItemName', false);
    this.parts.toggle('gp_comExplore', false);
    this.drawCount();
  }

  private drawItem(row: ItemRow): void {
    const isMap = row.type === EItemType.explore;
    // Titles share one picture, explore items name theirs in `special2`, and other items use their
    // own id.
    const icon = row.type === EItemType.title ? TITLE_ICON : isMap ? (row.special2 ?? '') : row.id;
    // A title never asks for an outlined picture, but with `m_isOutLine` its plain one still goes
    // into the outlined node.
    this.drawIcon(ItemManager.getItemIcon(icon, this.m_isOutLine && row.type !== EItemType.title), this.m_isOutLine);
    this.parts.toggle('gp_comExplore', isMap);
    if (isMap) this.write('lb_comLv', Language.getStrByStr('Lv.{lv}', { lv: row.special }));
    this.parts.toggle('gp_comItemName', this.m_isShowName);
    if (this.m_isShowName) this.write('lb_comItemName', row.name);
    this.parts.toggle('gp_comkuang', this.m_isShowKuang);
    if (this.m_isShowKuang) this.setSpriteFrame(this.parts.get('img_comquality'), `itemQuality_${row.quality}`);
    this.drawCount();
  }

  private drawIcon(icon: string, outlined: boolean): void {
    // Exactly one of the two icon nodes is on, so switching styles cannot leave both pictures
    // visible.
    this.parts.toggle('icon_comItem', !outlined);
    this.parts.toggle('icon_OutLinecomItem', outlined);
    this.setSpriteFrame(this.parts.get(outlined ? 'icon_OutLinecomItem' : 'icon_comItem'), icon);
  }

  private drawCount(): void {
    this.parts.toggle('gp_comItemNum', this.m_isShowNum);
    if (this.m_isShowNum) this.write('lb_comItemnum', `x${this.m_isFormat ? getNumStr(this.m_num) : this.m_num}`);
  }

  /** The icon has no prefab of its own; the view of the reward cell includes all of its nodes. */
  private get parts() {
    return partsOf<auto_RewardItem>(this.node);
  }

  private write(name: keyof auto_RewardItem, text: string): void {
    const label = this.parts.get(name)?.get(Label);
    if (label) label.text = text;
  }
}

/*
 * Draws one piece of equipment on a card whose nodes a subclass supplies. `drawPiece` fills the
 * header, then the main and second attributes, the random ones and the set; `fit` is a separate
 * last step, because subclasses may add parts that change the height. A piece without a server
 * record `p` gets placeholders or table values where an owned one shows its own. Optional blocks
 * are switched on or off at each draw, so a card can be drawn again for another piece.
 */
import type { Node } from '#engine';
import { setBonuses } from '#shell/rules/equipmentAttributes';
import { EquipmentRandomAttrJson } from '#shell/tables/EquipmentRandomAttrJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { GameUtil } from '#ui/texts/GameUtil';
import { fitColumn } from '#ui/tips/fitCard';
import type { auto_PrefabUI_EquipmentWhitDetailPanel } from '#views';
import type { EquipmentInfo } from './EquipmentInfo.ts';
import { EquipmentManager } from './EquipmentManager.ts';
import { EquipmentUtil } from './EquipmentUtil.ts';

const [GREEN, GREY] = [0x318a34, 0x8a8578];
const GRADES = 4;

/** The nodes shared by all equipment cards. */
type CardView = Omit<auto_PrefabUI_EquipmentWhitDetailPanel, 'PrefabUI_EquipmentWhitDetailPanel'>;

/** Base class of the equipment cards: shows a piece, owned or not, with its attributes and set bonuses. */
export abstract class EquipmentCard extends UIBase {
  /**
   * A subclass must assign it before `drawPiece` or `fit` runs; the `!` means the compiler does
   * not check this.
   */
  protected view!: CardView;

  protected drawPiece(piece: EquipmentInfo): void {
    const { view } = this;
    const { c, p, equipScore } = piece;
    this.setSpriteFrame(view.icon_quality, `itemQuality_${c.quality}`);
    this.setSpriteFrame(view.icon_equipment, `${c.type}_${c.quality}`);
    this.setText(view.lb_equipName, Language.getStrByStr(c.name));
    EquipmentUtil.paint(this, view.lb_equipName, c.quality);
    this.setText(view.lb_equipLv, Language.getStrByStr('Lv.{lv}', { lv: c.level }));
    this.setText(view.lb_equipScore, p ? equipScore : '???');
    this.drawBasics(piece);
    this.drawRandoms(piece);
    this.drawSet(piece);
  }

  /** Fits the card to its content. Call it after all optional parts are drawn. */
  protected fit(): void {
    fitColumn(this.view.Panel, this.view.nd_content);
  }

  private drawBasics(piece: EquipmentInfo): void {
    const { view } = this;
    const { c, p } = piece;
    const main = piece.getMainAttr();
    this.setSpriteFrame(view.icon_mainAttr, `attr_${main.type}`);
    // Without a record the actual value is unknown, so the table's values are joined instead:
    // `[10, 20]` reads "10-20".
    this.setText(view.lb_mainAttr, p ? `+${main.value}` : c.mainValue.join('-'));
    const second = piece.getSecondAttr();
    view.nd_secondAttr.active = second !== null;
    if (!second) return;
    for (const icon of [view.icon_secondAttr, view.icon_secondAttrAdd])
      this.setSpriteFrame(icon, `attr_${second.type}`);
    // The first number is what the current team yields, or 0 for a piece not owned; the one below
    // is the table's gain for each hero who meets the level.
    this.setText(view.lb_secondAttr, `+${p ? second.value : 0}`);
    this.setText(view.lb_secondAttrAdd, `+${c.secondValue}`);
    const tip = '每上阵<color=#f56c10>{needLv}级</color>以上伙伴';
    this.setRichText(view.lb_secondAttrTip, Language.getStrByStr(tip, { needLv: c.secondLv }));
  }

  private drawRandoms({ c, randomAttr }: EquipmentInfo): void {
    const { lb_none, attrLbList0 } = this.view;
    lb_none.active = randomAttr.length === 0;
    attrLbList0.active = randomAttr.length > 0;
    // The rows are fixed nodes: those without an attribute are hidden, and attributes beyond the
    // last row are not drawn.
    attrLbList0.children.forEach((row, i) => {
      const attribute = randomAttr[i];
      row.active = attribute !== undefined;
      if (!attribute) return;
      const { type, value } = attribute;
      this.setSpriteFrame(row, `attrQualityBg_${gradeOf(c.level, type, value)}`);
      this.setText(row.child('lb_attrType'), GameUtil.getAttrNameStr(type));
      const str = GameUtil.getAttrValStrByAttrType(type, value);
      this.setText(row.child('lb_attrVal'), Language.getStrByStr('+{str}', { str }));
    });
  }

  /** Draws the set bonuses, the active ones in green. None is active for a set that is not worn. */
  private drawSet(piece: EquipmentInfo): void {
    const { nd_equipGroup, attrLbList1 } = this.view;
    // The block is hidden both for a piece without a set and for a set id that has no row in the
    // table.
    const set = piece.isHasEquipGroup ? piece.equipGroupConf : undefined;
    nd_equipGroup.active = set !== undefined;
    if (!set) return;
    const count = piece.isRoleEquip ? EquipmentManager.getInstance().getEquipCountByEquipGroupId(set.id) : 0;
    const tiers = setBonuses(set).map((gains, i) => {
      const str = gains.map((gain) => GameUtil.getEquipmentAttrStr(gain)).join(Language.getStrByStr(', '));
      // Tiers need 2, 4 and 6 pieces, in that order.
      return Language.getStrByStr('({num}) {str}', { num: 2 * (i + 1), str });
    });
    const title = Language.getStrByStr('{name}({num}/6)', { name: set.name, num: count });
    [title, ...tiers].forEach((text, i) => {
      // Row 0 is the title and the tiers follow, so the prefab needs a row for each text; the cast
      // hides a missing one.
      const row = attrLbList1.children[i] as Node;
      this.setText(row, text);
      // The title shares the first tier's threshold of 2, as `Math.max(1, 0)` is 1. With 4 pieces
      // worn, the title and rows 1 and 2 are green, while row 3 needs 6 and stays grey.
      this.setTextColor(row, count >= 2 * Math.max(1, i) ? GREEN : GREY);
    });
  }
}

/** The grade of a random attribute, from 1. */
function gradeOf(level: number, attribute: string, value: number): number {
  const grade = EquipmentRandomAttrJson.getEquipmentRandomAttrQuality(level, attribute, value);
  if (!grade) console.warn(`level ${level}: ${value} is outside every range of ${attribute}`);
  // Keeps the grade within 1 to 4, the range used for the background's name: a value outside all
  // ranges gets 1, and a grade of 5 would become 4.
  return Math.min(GRADES, grade || 1);
}

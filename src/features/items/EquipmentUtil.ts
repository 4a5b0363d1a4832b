/*
 * Turns the raw slot names and quality numbers of equipment into translated texts, label colours,
 * request numbers and a sort order. Two local tables hold the texts and colours, and small lookup
 * functions read them with a fallback for values they don't know. The Chinese words in the tables
 * are not shown directly: they are keys handed to the language lookup. Nothing here keeps state,
 * so the functions can be called in any order.
 */
import type { Node } from '#engine';
import { type EEquipmentType, EQUIPMENT_TYPES } from '#shell/data/EquipmentConst';
import { equipmentOfKind } from '#shell/rules/equipmentOfKind';
import type { EquipmentRow } from '#shell/tables/EquipmentJson';
import { Language } from '#shell/text/Language';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';

const SLOT_NAMES: Record<EEquipmentType, string> = {
  weapon: '武器',
  cloth: '衣服',
  gloves: '手套',
  shoes: '鞋子',
  helmet: '头盔',
  troser: '裤子',
};

interface QualityLook {
  name: string;
  color: number;
  outline: number;
}

const PLAIN: QualityLook = { name: '普通', color: 0xffffff, outline: 0x000000 };
/**
 * The position in this array is the quality number, so reordering the entries would change the
 * look of existing pieces. Quality 3, for example, gives '传说' with colour 0xee8c23.
 */
const QUALITIES: readonly QualityLook[] = [
  PLAIN,
  { name: '稀有', color: 0x23c9ff, outline: 0x2e528b },
  { name: '史诗', color: 0xe175fc, outline: 0x1a0120 },
  { name: '传说', color: 0xee8c23, outline: 0x251402 },
  { name: '神话', color: 0xff3333, outline: 0x1d0a01 },
];

/** The display order of the slots. */
export const SHOWN_TYPES: readonly EEquipmentType[] = ['weapon', 'helmet', 'gloves', 'cloth', 'shoes', 'troser'];

/** Texts, colours and numbers of equipment. Unknown values give empty results. */
export const EquipmentUtil = {
  getEquipTypeStr(slot: string): string {
    const name = SLOT_NAMES[slot as EEquipmentType];
    return name ? Language.getStrByStr(name) : '';
  },

  geQualityStr(quality: number): string {
    // A quality outside the table, such as 5, gives an empty text here, while the two colour
    // lookups fall back to the white and black of PLAIN.
    const name = QUALITIES[quality]?.name;
    return name ? Language.getStrByStr(name) : '';
  },

  geQualityLabelColor(quality: number): number {
    return (QUALITIES[quality] ?? PLAIN).color;
  },

  geQualityLabelOutlineColor(quality: number): number {
    return (QUALITIES[quality] ?? PLAIN).outline;
  },

  /** Sets the text and outline colours of a label by quality. */
  paint(owner: UINodeComponent, label: Node, quality: number): void {
    // The colours are read through `this`, so paint has to be called on EquipmentUtil and not as a
    // detached function.
    owner.setTextColor2(label, this.geQualityLabelColor(quality), this.geQualityLabelOutlineColor(quality));
  },

  /** The slot's number in requests. */
  getTypeIndexByType(slot: string | null | undefined): number | undefined {
    const index = EQUIPMENT_TYPES.indexOf(slot as EEquipmentType);
    // Callers must compare with undefined, because 0 is a valid slot number.
    return index < 0 ? undefined : index;
  },

  getTypeByTypeIndex: (index: number): EEquipmentType | undefined => EQUIPMENT_TYPES[index],

  getConfigByLvQualityTypeGroupType: equipmentOfKind,

  /** The better quality first, then the higher level. */
  equipSort({ c: a }: { c: EquipmentRow }, { c: b }: { c: EquipmentRow }): number {
    // Level counts when the quality difference is 0: with equal quality, levels 10 and 20 give 20
    // - 10 = 10, which puts the level 20 piece first.
    return b.quality - a.quality || b.level - a.level;
  },
};

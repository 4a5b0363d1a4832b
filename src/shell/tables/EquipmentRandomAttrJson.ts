import type { EquipmentAttr } from './EquipmentAttrScoreJson.ts';
import { Table } from './Table.ts';

/** The ranges [low, high) of an attribute's random values, from worst to best. */
export type AttrBands = [low: number | string, high: number | string][];

export interface EquipmentRandomAttrRow extends Record<EquipmentAttr, AttrBands> {
  id: number;
  /** Equipment level. */
  level: number;
}

class EquipmentRandomAttrTable extends Table<EquipmentRandomAttrRow> {
  /** The band (from 1) that the value lies in; null for an attribute that is never random. */
  getEquipmentRandomAttrQuality(level: number, attrKey: string, value: number): number | null | undefined {
    const row = this.jsonData.find((one) => one.level === level) ?? this.jsonData.at(-1);
    const bands = row?.[attrKey as EquipmentAttr];
    if (!Array.isArray(bands)) return null;
    const index = bands.findIndex(([low, high]) => Number(low) <= value && value < Number(high));
    return index < 0 ? undefined : index + 1;
  }
}

export const EquipmentRandomAttrJson = new EquipmentRandomAttrTable('EquipmentRandomAttr');

import { EEquipmentGroupType } from '../data/EquipmentConst.ts';
import { EquipmentGroupJson } from '../tables/EquipmentGroupJson.ts';
import { EquipmentJson, type EquipmentRow } from '../tables/EquipmentJson.ts';

const SETS: readonly string[] = Object.values(EEquipmentGroupType);

/** Finds an equipment row. `set` counts the values of `EEquipmentGroupType` from 1; any other number means no set. */
export function equipmentOfKind(level: number, quality: number, slot: string, set: number): EquipmentRow | undefined {
  const kind = SETS[set - 1];
  return EquipmentJson.jsonData.find(
    (row) =>
      row.level === level &&
      row.quality === quality &&
      row.type === slot &&
      (row.groupId > 0 ? EquipmentGroupJson.getData(row.groupId)?.type : undefined) === kind,
  );
}

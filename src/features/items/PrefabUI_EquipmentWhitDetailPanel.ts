/*
 * Shows the details of a piece by its table id, building an EquipmentInfo from the row alone,
 * without a record of an owned piece.
 */
import { bindView } from '#engine';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { EquipmentCard } from './EquipmentCard.ts';
import { EquipmentInfo } from './EquipmentInfo.ts';

/** A piece that is only known from the table. */
export class PrefabUI_EquipmentWhitDetailPanel extends EquipmentCard {
  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ id }: { id: number }): void {
    const row = EquipmentJson.getData(id);
    if (row) this.drawPiece(new EquipmentInfo(row));
    // Runs after the drawing, and also when the id has no row.
    this.fit();
  }
}

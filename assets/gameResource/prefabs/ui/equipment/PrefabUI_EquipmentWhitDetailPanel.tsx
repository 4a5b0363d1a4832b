import { Basics, Card, PieceHead, Randoms, SetRows } from './_Card.tsx';

/** A piece that the player does not own. */
export default (
  <Card name="PrefabUI_EquipmentWhitDetailPanel">
    <PieceHead />
    <Basics />
    <Randoms />
    <SetRows />
  </Card>
);

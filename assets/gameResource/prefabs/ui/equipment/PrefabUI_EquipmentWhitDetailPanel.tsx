import { Basics, Card, PieceHead, Randoms, SetRows } from './_Card.tsx';

/** The details of a piece of equipment that the player does not own. */
export default (
  <Card name="PrefabUI_EquipmentWhitDetailPanel">
    <PieceHead />
    <Basics />
    <Randoms />
    <SetRows />
  </Card>
);

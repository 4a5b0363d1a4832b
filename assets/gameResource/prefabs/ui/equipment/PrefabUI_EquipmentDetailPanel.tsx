/*
 * Builds the card for an identified piece from the shared card sections, followed by the level
 * requirement, the mark for a worn piece and the action buttons. The lock and unlock buttons
 * occupy the same place, so only one of them should be visible at a time.
 */
import { Button, IconButton, Label, Row } from '#prefab/blocks';
import { Basics, Card, PieceHead, Randoms, SetRows } from './_Card.tsx';

/**
 * Shared by the three action buttons.
 */
const BUTTON: [number, number] = [230, 92];

/**
 * The level-up effect goes in through `around`, which keeps it apart from the sections passed as
 * children.
 */
export default (
  <Card
    name="PrefabUI_EquipmentDetailPanel"
    around={<node name="spine_lvup" components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />}
  >
    <PieceHead>
      <IconButton name="btn_lock" icon="locked" kind="gold" right={0} top={4} />
      <IconButton name="btn_unlock" icon="unlocked" kind="grey" right={0} top={4} />
    </PieceHead>
    <Basics />
    <Randoms />
    <SetRows />
    <node name="nd_needLv" size={[580, 34]}>
      <Label name="lb_needLv" size={25} tone="red" width={560} />
    </node>
    <Label name="lb_equiped" text="佩戴中" size={28} tone="green" />
    <Row name="nd_btns" gap={30} size={[580, 98]} live>
      <Button name="btn_fenjie" text="分解" size={BUTTON} />
      <Button name="btn_off" text="卸下" size={BUTTON} />
      <Button name="btn_equip" kind="gold" text="装备" size={BUTTON} />
    </Row>
  </Card>
);

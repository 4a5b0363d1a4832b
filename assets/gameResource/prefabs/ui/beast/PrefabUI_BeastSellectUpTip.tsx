/*
 * Edits the line-up by choosing beasts from a grid and confirming. The text for having no beasts
 * starts hidden; the list's bottom margin of 160 clears the button, which reaches up to 138.
 */
import { Button, Label, List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import SellectItem from './PrefabUI_BeastSellectItem.tsx';

export default (
  <Sheet name="PrefabUI_BeastSellectUpTip" title="编辑阵容" size={[690, 800]}>
    <List name="list" columns={3} gap={[24, 16]} padding={[16, 0, 16, 0]} top={76} bottom={160} left={68} right={68}>
      {SellectItem}
    </List>
    <Label name="lb_none" text="还没有守护灵" size={28} tone="soft" hidden />
    <Button name="btnOK" kind="gold" text="确定" size={[280, 100]} bottom={38} />
  </Sheet>
);

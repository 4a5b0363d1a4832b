import { Button, Rich, Row, Window } from '#prefab/blocks';

/** A confirmation dialog for spending an item, with the item's icon in the text. */
export default (
  <Window name="ConfirmUseItemPrefab" layer="NoticeLayer" title="提示" size={[620, 400]} modal>
    <Rich name="rt_text" size={32} align="center" width={520} lineHeight={50} y={30} />
    <Row name="btns" gap={40} size={[560, 92]} bottom={44} live>
      <Button name="bt_no" kind="blue" text="取消" size={[236, 92]} />
      <Button name="bt_yes" kind="gold" text="确定" size={[236, 92]} />
    </Row>
  </Window>
);

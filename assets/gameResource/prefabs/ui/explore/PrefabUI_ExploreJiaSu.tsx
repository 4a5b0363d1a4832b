/*
 * Shows a modal confirmation with two cost lines, both drawn with the same voucher icon, above a
 * cancel and a confirm button.
 */
import { Button, Img, Label, Row, Window } from '#prefab/blocks';

/**
 * Shared by both lines, so they cannot show different icons.
 */
const VOUCHER = 'itemOutLineIcon_17';

/**
 * `value` is the node name of the amount label, not its text; the label starts empty.
 */
const Line = ({ text, value, top }: { text: string; value: string; top: number }) => (
  <Row gap={12} size={[500, 72]} top={top} live>
    <Label text={text} size={32} tone="brown" />
    <Img frame={VOUCHER} size={[60, 60]} />
    <Label name={value} size={32} tone="orange" />
  </Row>
);

export default (
  <Window name="PrefabUI_ExploreJiaSu" title="探险提示" size={[600, 430]} layer="PopLayer" modal>
    <Line text="需要" value="lb_text1" top={86} />
    <Line text="是否花费" value="lb_text2" top={170} />
    <Row gap={40} bottom={44}>
      <Button name="btn_no" text="取消" size={[210, 92]} />
      <Button name="btn_yes" kind="gold" text="确定" size={[210, 92]} />
    </Row>
  </Window>
);

import { Button, Label, Row, Toggle, Window } from '#prefab/blocks';

/** A confirmation dialog with up to two buttons. */
export default (
  <Window name="ConfirmPrefab" layer="NoticeLayer" title="提示" size={[620, 400]} modal>
    <Label name="lb_text" size={32} tone="brown" width={520} lineHeight={46} wrap y={30} />
    <Toggle name="tog" text="本次登录不再提示" tone="soft" bottom={140} />
    <Row name="btn_group" gap={40} size={[560, 92]} bottom={44} live>
      <Button name="btn_no" kind="blue" text="取消" size={[236, 92]} />
      <Button name="btn_yes" kind="gold" text="确定" size={[236, 92]} />
    </Row>
  </Window>
);

/*
 * Combines a scrolling list of mails, a placeholder for the empty mailbox and two buttons for all
 * mails at once. MailItem is handed to the list as its row. The placeholder starts hidden and lies
 * over the area of the list.
 */
import { Button, Img, Label, List, Window } from '#prefab/blocks';
import MailItem from './PrefabUI_MailItem.tsx';

/**
 * With centres at -150 and 150, two buttons of this width leave a gap of 50 between them.
 */
const BUTTON: [width: number, height: number] = [250, 92];

/**
 * The list stops 148 above the lower edge, which clears the buttons, whose tops are at 34 + 92 =
 * 126.
 */
export default (
  <Window name="PrefabUI_MailListPanel" title="邮件" size={[700, 1090]} top={290} bottom={245} short={[130, 114]}>
    <List name="ScrollView" left={28} right={28} top={72} bottom={148} gap={12} padding={[8, 0, 12, 0]}>
      {MailItem}
    </List>
    <node name="nd_empty" y={60} hidden>
      <Img name="img_empty" frame="envelope" size={[180, 180]} y={60} opacity={150} />
      <Label name="lb_empty" text="还没有邮件，再等等吧！" size={29} tone="soft" y={-70} />
    </node>
    <Button name="btn_delete" kind="blue" text="一键删除" label="lb_delete" size={BUTTON} x={-150} bottom={34} />
    <Button name="btn_get" kind="gold" text="一键领取" label="lb_get" size={BUTTON} x={150} bottom={34} />
  </Window>
);

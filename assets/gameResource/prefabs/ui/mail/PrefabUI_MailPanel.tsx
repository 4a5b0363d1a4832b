/*
 * Shows a letter above a horizontal strip of attachments, with one button at the foot. The body
 * text wraps at a fixed width inside its own scroll area, so a long letter scrolls without moving
 * the date or the attachments. MailIRewardItem serves as the cell of the attachment list.
 */
import { Box, Button, Img, Label, List, Scroll } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import MailIRewardItem from './PrefabUI_MailIRewardItem.tsx';

/**
 * Spread into both the claim and the delete button, which therefore occupy the same spot; delete
 * starts hidden, and only one of them may be visible at a time. The cast keeps size a pair, since
 * a plain array literal would be typed as number[].
 */
const BUTTON = { size: [250, 92] as [number, number], bottom: 34 };

/** y of the card, low enough that the closing hint below it clears the buttons of the list behind. */
const CARD_Y = -135;

/** One mail. */
export default (
  <Sheet name="PrefabUI_MailPanel" layer="UILayer" title="欢迎来到冒险营地" size={[660, 800]} y={CARD_Y}>
    <Box frame="ui/sheet" left={34} right={34} top={72} height={370}>
      <Img name="icon_mail" frame="love-letter" size={[76, 76]} right={22} top={16} />
      <Label name="lb_dear" text="亲爱的冒险者：" size={29} tone="brown" align="left" left={28} top={32} />
      <Scroll name="sc_desc" left={28} right={28} top={96} bottom={58}>
        <Label name="lb_desc" size={26} tone="brown" align="left" width={528} lineHeight={38} wrap />
      </Scroll>
      <Label name="lb_time" size={21} tone="soft" align="right" right={28} bottom={20} width={300} />
    </Box>
    <Box name="nd_items" frame="ui/inset" left={34} right={34} top={462} height={156}>
      <List name="sc_items" left={16} right={16} top={14} bottom={14} gap={14} padding={[8, 4, 8, 4]} horizontal>
        {MailIRewardItem}
      </List>
    </Box>
    <Button name="btn_get" kind="gold" text="领取" label="lb_get" {...BUTTON} />
    <Button name="btn_delete" kind="red" text="删除" label="lb_delete" {...BUTTON} hidden />
  </Sheet>
);

/*
 * Builds a mail row out of pairs of nodes that lie in the same place, one ending in _normal and
 * one in _open. The background, icon, three lines of text, gift frame and gift picture each have
 * such a pair, and only the _normal half is visible at first. Code that changes the state has to
 * flip every pair, or both halves show on top of each other.
 */
import { Badge, Box, Img, Label } from '#prefab/blocks';

/**
 * The root and both backgrounds take this size, so switching the background never changes the
 * outline of the row.
 */
const ROW: [width: number, height: number] = [636, 136];
/**
 * The icon ends at 24 + 84 = 108, so the text starts 16 units after it. With a width of 370 it
 * ends at 494, short of the gift slot, which begins at 636 - 24 - 92 = 520.
 */
const TEXT = { align: 'left', left: 124 } as const;

/** A row of the mailbox. It is bright while the mail is unread or has unclaimed attachments. */
export default (
  <node name="PrefabUI_MailItem" size={ROW} components={{ PrefabUI_MailItem: {}, Button: { pressScale: 0.97 } }}>
    <Box name="bg_normal" frame="ui/card/gold" size={ROW} />
    <Box name="bg_open" frame="ui/card/grey" size={ROW} hidden />
    <Img name="icon_normal" frame="love-letter" size={[84, 84]} left={24} y={4} />
    <Img name="icon_open" frame="envelope" size={[84, 84]} left={24} y={4} hidden />
    <Label name="lb_title_normal" size={29} tone="brown" {...TEXT} top={18} width={370} />
    <Label name="lb_title_open" size={29} tone="grey" {...TEXT} top={18} width={370} hidden />
    <Label name="lb_time_normal" size={21} tone="soft" {...TEXT} top={58} width={370} />
    <Label name="lb_time_open" size={21} tone="grey" {...TEXT} top={58} width={370} hidden />
    <Label name="lb_timeleft_normal" size={21} tone="orange" {...TEXT} top={86} width={370} />
    <Label name="lb_timeleft_open" size={21} tone="grey" {...TEXT} top={86} width={370} hidden />
    <node name="nd_withgift" size={[92, 92]} right={24} y={4}>
      <Img name="img_tri_normal" frame="ui/slot/gold" sliced size={[92, 92]} />
      <Img name="img_tri_open" frame="ui/slot/grey" sliced size={[92, 92]} hidden />
      <Img name="img_gift_normal" frame="wrapped-gift" size={[68, 68]} />
      <Img name="img_gift_open" frame="ui/sign/tick" size={[60, 60]} opacity={170} hidden />
    </node>
    <Badge name="reddot" right={-2} top={-4} />
  </node>
);

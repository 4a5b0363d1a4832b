/*
 * Explains one bonus and lists its prerequisites in a row that scrolls sideways. The locked and
 * unlocked looks are both in the tree, each as a sign plus a background. The unlocked pair is
 * visible at first, so sign and background have to be switched together.
 */
import { Box, Img, Label, List, Rich } from '#prefab/blocks';
import { Sheet } from '../_Sheet.tsx';
import Need from './PrefabTip_BulletAdditionItem.tsx';

/**
 * Both backgrounds share place, size and text and differ only in frame, so swapping them moves
 * nothing.
 */
const Background = ({ name, frame, hidden }: { name: string; frame: string; hidden?: boolean }) => (
  <Box name={name} frame={frame} size={[564, 206]} top={250} hidden={hidden}>
    <Label text="伙伴在场且以下任意加成升至3阶后概率出现" size={25} tone="brown" top={16} width={530} />
  </Box>
);

export default (
  <Sheet name="PrefabTip_BulletAddition" title="精通加成" size={[640, 496]}>
    <Box name="item1" frame="ui/sheet" size={[564, 150]} top={80}>
      <Img name="icon_qyalityBg" frame="bonusQualityIconFangBg_1" sliced size={[112, 112]} left={18} />
      <Img name="icon" size={[84, 84]} left={32} />
      <Rich name="rt_desc" size={25} width={400} x={64} />
    </Box>
    <Img name="nd_lock" frame="ui/lock" size={[48, 48]} left={120} top={178} hidden />
    <Img name="nd_unlock" frame="ui/sign/tick" size={[48, 48]} left={120} top={178} />
    <Background name="nd_bgUnlock" frame="ui/card/gold" />
    <Background name="nd_bgLock" frame="ui/inset" hidden />
    <List name="sc" horizontal gap={16} padding={[0, 10, 0, 10]} left={50} right={50} top={316} height={112}>
      {Need}
    </List>
  </Sheet>
);

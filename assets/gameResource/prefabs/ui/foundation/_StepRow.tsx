/*
 * Builds a row of a reward ladder: a target at the left, one reward beside it and two more at the
 * right. Each state has its own node, such as a plain and a reached card or a locked and an
 * unlocked target, and the code that owns the row picks between them. The caller supplies name and
 * components through the spread props.
 */
import { Box, Img, ItemIcon, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/**
 * The cards are 132 high, 6 less than the row, so they look separate although the rows touch. Each
 * half of the progress line is 138 / 2 = 69 high, and its centre, 71 + 7 = 78, matches that of the
 * target boxes, 20 + 58.
 */
const STEP: [width: number, height: number] = [634, 138];
/**
 * Two of these and the gap take 2 * 108 + 18 = 234 of the 260 wide row at the right.
 */
const ICON: [number, number] = [108, 108];

/** A reward with its three marks: claimable, locked and claimed. */
const Reward = ({ name }: { name: string }) => (
  <node name={name} size={ICON}>
    <Img
      name="nd_light"
      frame="ui/glow"
      size={[176, 176]}
      color={0xffb52e}
      components={{ AlphaAnimComp2D: { startAlpha: 0.4, endAlpha: 1 } }}
    />
    <ItemIcon size={ICON} framed counted tip />
    <node name="btn_take" size={ICON} components={{ Button: {} }} />
    <Box name="nd_lock" size={ICON}>
      <Img frame="ui/lock" size={[40, 40]} right={-6} top={-6} />
    </Box>
    <Box name="nd_get" size={ICON}>
      <Img frame="ui/white" size={[100, 100]} color={0x1a1230} opacity={120} />
      <Img frame="ui/sign/tick" size={[62, 62]} />
    </Box>
  </node>
);

/** Half of the progress line, which runs from step to step behind the targets. */
const LINE = { frame: 'ui/white', size: [14, STEP[1] / 2] as [number, number], left: 71 };

/** A step of a reward ladder. The rows must touch, so that the progress line has no gaps. */
export const StepRow = (rest: NodeProps) => (
  <node size={STEP} {...rest}>
    <Box name="nd_card" frame="ui/card/blue" size={[634, 132]} />
    <Box name="nd_card_reached" frame="ui/card/gold" size={[634, 132]} />
    <Img name="img_lineBg1" {...LINE} color={0xc9c3dc} top={0} />
    <Img name="img_lineBg" {...LINE} color={0xc9c3dc} bottom={0} />
    <Img name="img_line1" {...LINE} color={0x3fbf5a} top={0} />
    <Img name="img_line" {...LINE} color={0x3fbf5a} bottom={0} />
    <Box name="nd_line" size={[STEP[0], 12]} top={-6}>
      <Img name="black" frame="ui/white" color={0x3a2a5e} size={[STEP[0], 12]} />
      <Img name="yellow" frame="ui/white" color={0xffd83a} size={[STEP[0], 6]} />
    </Box>
    <Box name="back_locked" frame="ui/button/grey" size={[116, 62]} left={20}>
      <Label name="lb_locked" size={28} width={100} y={4} />
    </Box>
    <Box name="back_unlock" frame="ui/button/green" size={[116, 62]} left={20}>
      <Label name="lb_unlock" size={28} width={100} y={4} />
    </Box>
    <Row left={166} size={ICON}>
      <Reward name="item_node0" />
    </Row>
    <Row gap={18} right={40} size={[260, 108]}>
      <Reward name="item_node1" />
      <Reward name="item_node2" />
    </Row>
  </node>
);

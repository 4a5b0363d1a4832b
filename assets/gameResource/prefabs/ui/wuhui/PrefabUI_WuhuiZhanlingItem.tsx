import { Box, Img } from '#prefab/blocks';
import { STEP, StepRow } from '../foundation/_StepRow.tsx';

/** The way from step to step runs below their targets. */
const HALF: [width: number, height: number] = [14, STEP[1] / 2];
const LEFT = 71;

/** A step of the ball's pass. */
export default (
  <StepRow name="PrefabUI_WuhuiZhanlingItem" components={{ PrefabUI_SubActivityZhanlingItem: {} }}>
    <Img name="img_lineBg1" frame="ui/white" color={0xc9c3dc} size={HALF} left={LEFT} top={0} />
    <Img name="img_lineBg" frame="ui/white" color={0xc9c3dc} size={HALF} left={LEFT} bottom={0} />
    <Img name="img_line1" frame="ui/white" color={0x3fbf5a} size={HALF} left={LEFT} top={0} />
    <Img name="img_line" frame="ui/white" color={0x3fbf5a} size={HALF} left={LEFT} bottom={0} />
    <Box name="nd_line" size={[STEP[0], 12]} top={-6}>
      <Img name="black" frame="ui/white" color={0x3a2a5e} size={[STEP[0], 12]} />
      <Img name="yellow" frame="ui/white" color={0xffd83a} size={[STEP[0], 6]} />
    </Box>
  </StepRow>
);

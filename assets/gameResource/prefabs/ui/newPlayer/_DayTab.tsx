/*
 * Builds a tab that holds its three states on top of one another, each with its own background and
 * label. The normal pair starts visible and the others hidden. The lock covers x -61 to -27, and
 * lb_lock starts at -27, so they don't overlap.
 */
import { Badge, Box, Img, Label } from '#prefab/blocks';

const TAB: [width: number, height: number] = [134, 80];

/** A day tab: blue, gold while selected, grey while locked. */
export const DayTab = ({ name, component }: { name: string; component: string }) => (
  <node name={name} size={TAB} components={{ [component]: {}, Button: {} }}>
    <Box name="back_normal" frame="ui/button/blue" size={TAB} />
    <Box name="back_sellect" frame="ui/button/gold" size={TAB} hidden />
    <Box name="back_locked" frame="ui/button/grey" size={TAB} hidden>
      <Img frame="ui/lock" size={[34, 34]} x={-44} y={4} />
    </Box>
    <Label name="lb_normal" size={28} y={4} width={120} />
    <Label name="lb_chosen" size={28} y={4} width={120} hidden />
    <Label name="lb_lock" size={25} x={16} y={4} width={86} hidden />
    <Badge name="red" right={-2} top={-2} hidden />
  </node>
);

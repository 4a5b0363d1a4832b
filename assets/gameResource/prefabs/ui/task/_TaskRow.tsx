/*
 * Builds the frame that a task prefab fills with its own name, components and extra buttons. The
 * built-in buttons and those passed as children overlap at the right edge and all start hidden, so
 * the state is shown by revealing one of them. The children come before "nd_shade" and "nd_got",
 * which keeps the shade and the tick above every button.
 */
import { Bar, Box, Button, Card, Img, ItemIcon, Label } from '#prefab/blocks';
import type { Children, Components } from '#prefab/node';

/**
 * The card is 8 shorter than the row and sits at its top, which leaves a strip of 8 free below it.
 */
const ROW: [width: number, height: number] = [636, 132];
/**
 * The left edge falls at 636 - 16 - 142 = 478, which is 18 past the second item icon's end at 372
 * + 88 = 460. The cast keeps the size a pair; without it TypeScript would infer number[].
 */
const BUTTON = { size: [142, 84] as [number, number], font: 29, right: 16, y: 2, hidden: true };

interface TaskRowProps {
  name: string;
  components: Components;
  children?: Children;
}

/** A task row: progress, rewards, and one button that depends on the state. */
export const TaskRow = ({ name, components, children }: TaskRowProps) => (
  <node name={name} size={ROW} components={components}>
    <Card quality="gold" size={[ROW[0], ROW[1] - 8]} top={0}>
      <Label name="lb_desc" size={27} tone="brown" align="left" left={24} top={22} width={236} />
      <Bar name="pb_progress" kind="green" size={[232, 32]} left={24} bottom={24} progress={0}>
        <Label name="lb_progress" size={23} y={1} width={210} />
      </Bar>
      <ItemIcon name="ItemIcon0" framed counted tip size={[88, 88]} left={276} y={2} />
      <ItemIcon name="ItemIcon1" framed counted tip size={[88, 88]} left={372} y={2} />
      <Button name="btn_recive" kind="gold" text="领取" {...BUTTON} />
      <Button name="btn_grey_recive" kind="grey" text="未完成" {...BUTTON} />
      <Button name="btn_go" kind="blue" text="去完成" {...BUTTON} />
      {children}
      <Box name="nd_shade" frame="ui/sheet" size={[ROW[0], ROW[1] - 8]} opacity={150} hidden />
      <Img name="nd_got" frame="ui/sign/tick" size={[72, 72]} right={50} y={2} hidden />
    </Card>
  </node>
);

/**
 * Exported so that buttons passed in as children can take the same size, place and hidden start as
 * the built-in ones.
 */
export { BUTTON as ROW_BUTTON };

import { ItemIcon, Label, List, type ListProps, type WindowProps } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import { Sheet } from '../../tips/_Sheet.tsx';

interface BoxSheetProps extends WindowProps {
  /** Name of the label with the box's name. */
  label?: string;
  /** Says how the box is opened, below its name. */
  intro: Children;
}

/** A box on a card, and its name. What it holds stands below, from `CONTENTS` on. */
export const BoxSheet = ({ label = 'lb_name', intro, children, ...rest }: BoxSheetProps) => (
  <Sheet {...rest}>
    <ItemIcon size={[136, 136]} left={40} top={40} />
    <node name="nd_name" size={[400, 136]} left={200} top={40}>
      <Label name={label} size={38} tone="brown" align="left" width={400} top={14} />
      {intro}
    </node>
    <Label name="lb_title" text="宝箱内容" size={28} tone="brown" top={190} />
    {children}
  </Sheet>
);

export const Intro = ({ name, text }: { name: string; text: string }) => (
  <Label name={name} text={text} size={24} tone="soft" align="left" width={400} top={76} />
);

/** The rewards of a box; `foot` is the room below them. */
export const Contents = ({ foot, children, ...rest }: ListProps & { foot: number }) => (
  <List
    name="sc"
    frame="ui/inset"
    columns={5}
    gap={[11, 12]}
    padding={[12, 4, 12, 10]}
    top={234}
    bottom={foot}
    left={32}
    right={32}
    {...rest}
  >
    {children ?? <ItemIcon size={[100, 100]} framed counted tip />}
  </List>
);

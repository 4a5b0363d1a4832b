import { ItemIcon, Label, List, type ListProps, type WindowProps } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import { Sheet } from '../../tips/_Sheet.tsx';

interface BoxSheetProps extends WindowProps {
  /** Name of the label with the box's name. */
  label?: string;
  /** The line below the name that explains how the box is opened. */
  intro: Children;
}

/** A sheet with a box's icon and name. `children` show its contents below them. */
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

/** The list of a box's rewards; `foot` is its bottom margin. */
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

/*
 * Builds scrollable areas as three nested nodes: an outer box with the ScrollView, a masked "view"
 * inside it, and the content node. The two exported blocks differ in the content: one lays out its
 * children with a live layout that resizes it, the other holds a row template and puts a List
 * component on the outer box. Both pass their content to the same private helper, which adds the
 * mask and the ScrollView.
 */
import type { List as ListPart } from '../../../../engine/ui/List.ts';
import type { ScrollView } from '../../../../engine/ui/ScrollView.ts';
import { type Flow, sides } from '../flow.ts';
import type { SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';
import { Box, type BoxProps, Column, type FlowProps, Grid, Row } from './boxes.tsx';

interface ScrollProps extends FlowProps {
  horizontal?: boolean;
  /** Name of the content node. */
  contentName?: string;
}

/** A scroll view. Its children are laid out in a column, in a row with `horizontal`, or in `columns` columns. */
export function Scroll(props: ScrollProps): SourceNode {
  const {
    horizontal = false,
    contentName = 'content',
    children,
    gap,
    padding,
    columns,
    align = 'start',
    ...rest
  } = props;
  // A nonzero `columns` wins over `horizontal` here, though the anchor, edges and scroll direction
  // still follow `horizontal`.
  const Flowing = columns ? Grid : horizontal ? Row : Column;
  // Pins the content across the scroll direction, leaving its length along that direction free to
  // exceed the view.
  const edges = horizontal ? { top: 0, bottom: 0 } : { left: 0, right: 0 };
  const content = (
    <Flowing
      name={contentName}
      anchor={horizontal ? [0, 0.5] : [0.5, 1]}
      {...{ gap, padding, align, columns }}
      {...edges}
      live
      components={{ Layout: { resize: 'container' } }}
    >
      {children}
    </Flowing>
  );
  return scrolling(rest, content, contentName, horizontal);
}

export interface ListProps extends BoxProps, Pick<Flow, 'gap' | 'padding'> {
  /** Rows side by side. */
  columns?: number;
  horizontal?: boolean;
  select?: ListPart['select'];
  contentName?: string;
}

/** A virtual list, in which only the visible rows exist. Its child is the template of a row. */
export function List(props: ListProps): SourceNode {
  const { columns, horizontal = false, select, gap = 0, padding, contentName = 'content', children, ...rest } = props;
  const edges = horizontal ? { top: 0, bottom: 0 } : { left: 0, right: 0 };
  const content = (
    <node name={contentName} {...edges}>
      {children}
    </node>
  );
  // A single gap serves both axes, so 8 becomes [8, 8]; a pair passes through unchanged.
  const list = settings<ListPart>({
    columns,
    direction: horizontal ? 'horizontal' : undefined,
    spacing: typeof gap === 'number' ? [gap, gap] : gap,
    padding: padding === undefined ? undefined : sides(padding),
    select,
  });
  const components = mixed({ List: list }, rest.components);
  return scrolling({ ...rest, components }, content, contentName, horizontal);
}

function scrolling(props: BoxProps, content: SourceNode, contentName: string, horizontal: boolean): SourceNode {
  // The path must match the node tree below: content named "content" is found at
  // `node:./view/content`.
  const scroll = settings<ScrollView>({ content: `node:./view/${contentName}`, horizontal, vertical: !horizontal });
  // With a frame, the view is inset 6 on every side, so a 200 wide box clips its content to 188.
  const rim = props.frame ? 6 : 0;
  return (
    <Box {...props} components={mixed({ ScrollView: scroll }, props.components)}>
      <node name="view" left={rim} right={rim} top={rim} bottom={rim} components={{ Mask: {} }}>
        {content}
      </node>
    </Box>
  );
}

import type { Mask } from '../../../../engine/draw/Mask.ts';
import type { Sprite } from '../../../../engine/draw/Sprite.ts';
import type { Layout } from '../../../../engine/ui/Layout.ts';
import { type Flow, gaps, sides } from '../flow.ts';
import { type Children, list, type NodeProps, node, type SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';

export interface PictureProps extends NodeProps {
  /**
   * An icon's name ("itemIcon_1") or a picture's path below `textures` ("ui/card/blue"); omit it when code sets the
   * frame.
   */
  frame?: string;
  /** Keeps the borders of the frame when it is stretched. */
  sliced?: boolean;
  tiled?: boolean;
}

/** A picture in the node's box; without a size the node takes the picture's own. */
export function Img({ frame, sliced, tiled, ...rest }: PictureProps): SourceNode {
  const sized = (rest.size ?? rest.width ?? rest.left ?? rest.top) !== undefined;
  return node({
    ...rest,
    components: mixed(
      {
        Sprite: settings<Sprite>({
          frame: frame ? `frame:${frame}` : undefined,
          type: sliced ? 'sliced' : tiled ? 'tiled' : undefined,
          sizeMode: sized ? undefined : 'raw',
        }),
      },
      rest.components,
    ),
  });
}

export interface BoxProps extends NodeProps {
  /** A nine-slice background behind the children. */
  frame?: string;
  /** Clips the children to the box. */
  clip?: boolean;
}

/** A group of nodes, with or without a frame. */
export function Box(props: BoxProps): SourceNode {
  return framed(props);
}

export interface FlowProps extends BoxProps, Omit<Flow, 'type'> {
  /** Also lays the children out at run time, for children that are added, removed or resized. */
  live?: boolean;
}

/** Lays its children out side by side. */
export const Row = (props: FlowProps): SourceNode => flowing('row', props);

/** Lays its children out from top to bottom. */
export const Column = (props: FlowProps): SourceNode => flowing('column', props);

/** Lays its children out in `columns` columns. */
export const Grid = (props: FlowProps): SourceNode => flowing('grid', props);

function flowing(type: Flow['type'], props: FlowProps): SourceNode {
  const { gap, padding, align, justify, columns, live, ...rest } = props;
  const flow: Flow = { type, gap, padding, align, justify, columns };
  if (!live) return framed(rest, flow);
  const [spacingX, spacingY] = gaps(flow);
  const layout = settings<Layout>({
    type: type === 'row' ? 'horizontal' : type === 'column' ? 'vertical' : 'grid',
    spacingX,
    spacingY,
    padding: padding === undefined ? undefined : sides(padding),
    columns,
    align,
    justify: justify === 'between' ? undefined : justify,
  });
  return framed({ ...rest, components: mixed({ Layout: layout }, rest.components) }, flow);
}

function framed({ frame, clip, ...rest }: BoxProps, flow?: Flow): SourceNode {
  const own = {
    ...(frame && { Sprite: settings<Sprite>({ frame: `frame:${frame}`, type: 'sliced' }) }),
    ...(clip && { Mask: settings<Mask>({}) }),
  };
  return node({ ...rest, components: mixed(own, rest.components) }, flow);
}

/** Embeds another prefab with its own name and position: `<Use of={ShopItem} name="item_1" x={20} />`. */
export function Use({ of, components, ...rest }: NodeProps & { of: Children }): SourceNode {
  const [root, more] = list(of);
  if (!root || more) throw new Error('<Use of> takes one prefab');
  const size = rest.size && { width: rest.size[0], height: rest.size[1] };
  return node(
    { ...root.props, ...size, ...rest, components: mixed(root.props.components ?? {}, components) },
    root.flow,
  );
}

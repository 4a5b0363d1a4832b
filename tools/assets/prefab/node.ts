import type { PrefabComponent } from '../../../engine/assets/formats.ts';
import { type Flow, measureFlow } from './flow.ts';

/** What may stand between the tags of a block; nothing and `false` are left out. */
export type Children = SourceNode | readonly Children[] | null | undefined | false | '';

/**
 * Components by the names they are registered under, with their settings. Texts that begin with a mark become things:
 * "frame:" + an icon's name or a picture's path below "textures", "prefab:", "rig:" + a name, "node:" + a path below the
 * prefab's root, "node:./" + a path below this node.
 */
export type Components = Record<string, Record<string, unknown>>;

/** What every block takes. Distances are units; y grows upwards. */
export interface NodeProps {
  /** Code finds nodes by name; the first of that name counts, a node before its children. */
  name?: string;
  children?: Children;
  components?: Components;

  /** Place of the node's anchor, from the parent's own. */
  x?: number;
  y?: number;
  /** Distance of an edge from the same edge of the parent, instead of `x` and `y`; two opposite ones stretch the node. */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;

  size?: [width: number, height: number];
  width?: number;
  height?: number;
  /** Its share of the room that is left over in a `Row` or `Column`. */
  grow?: number;

  /** The point of the node that stands at its place, as shares from the lower left; the middle unless told. */
  anchor?: [x: number, y: number];
  scale?: number | [x: number, y: number];
  angle?: number;
  /** 0 to 255. */
  opacity?: number;
  color?: number;
  /** Not active until code shows it. */
  hidden?: boolean;
}

/** A node as the blocks make it; the compiler gives each its final place. */
export interface SourceNode {
  props: NodeProps;
  width: number;
  height: number;
  components: PrefabComponent[];
  children: SourceNode[];
  /** How its children are placed that have no place of their own. */
  flow?: Flow;
}

export function node(props: NodeProps, flow?: Flow): SourceNode {
  const children = list(props.children);
  const need = flow ? measureFlow(flow, children.filter(flows)) : { width: 0, height: 0 };
  return {
    props,
    width: props.width ?? props.size?.[0] ?? need.width,
    height: props.height ?? props.size?.[1] ?? need.height,
    components: Object.entries(props.components ?? {}).map(([type, settings]) => ({ type, settings })),
    children,
    flow,
  };
}

/** Children as a plain list. */
export function list(children: Children): SourceNode[] {
  if (!children) return [];
  return isList(children) ? children.flatMap(list) : [children];
}

const isList = (children: Children): children is readonly Children[] => Array.isArray(children);

/** A child without a place of its own is placed by the row, column or grid around it. */
export function flows({ props }: SourceNode): boolean {
  const { x, y, left, right, top, bottom } = props;
  return (x ?? y ?? left ?? right ?? top ?? bottom) === undefined;
}

import type { PrefabComponent } from '../../../engine/assets/formats.ts';
import { type Flow, measureFlow } from './flow.ts';

/** The children of a block; `null`, `undefined` and `false` are skipped. */
export type Children = SourceNode | readonly Children[] | null | undefined | false | '';

/**
 * Components by their registered names, with their settings. Strings with these prefixes are resolved: "frame:" and an
 * icon's name or a picture's path below "textures"; "prefab:" or "rig:" and a name; "node:" and a path below the
 * prefab's root; "node:./" and a path below this node.
 */
export type Components = Record<string, Record<string, unknown>>;

/** The properties of every block. Distances are in units; y grows upwards. */
export interface NodeProps {
  /** Code finds nodes by name; of equal names the first in depth-first order wins. */
  name?: string;
  children?: Children;
  components?: Components;

  /** Position of the node's anchor, relative to the parent's anchor. */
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
  /** The node's weight in dividing the remaining space of a `Row` or `Column`. */
  grow?: number;

  /** The anchor point in fractions from the lower left; default is the centre. */
  anchor?: [x: number, y: number];
  scale?: number | [x: number, y: number];
  angle?: number;
  /** 0 to 255. */
  opacity?: number;
  color?: number;
  /** Not active until code shows it. */
  hidden?: boolean;
}

/** A node as the blocks create it; the compiler computes its final position and size. */
export interface SourceNode {
  props: NodeProps;
  width: number;
  height: number;
  components: PrefabComponent[];
  children: SourceNode[];
  /** How children without a position of their own are laid out. */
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

/** Flattens children to an array. */
export function list(children: Children): SourceNode[] {
  if (!children) return [];
  return isList(children) ? children.flatMap(list) : [children];
}

const isList = (children: Children): children is readonly Children[] => Array.isArray(children);

/** Whether a child has no position of its own and is laid out by its row, column or grid. */
export function flows({ props }: SourceNode): boolean {
  const { x, y, left, right, top, bottom } = props;
  return (x ?? y ?? left ?? right ?? top ?? bottom) === undefined;
}

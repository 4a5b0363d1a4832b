/*
 * Turns a tree of source nodes into prefab nodes with final sizes and positions, from the root
 * down. `place` settles a node's own box first, because `placeAll` needs it to arrange the
 * children, and then each child goes back through `place` with that box as its surroundings. Edge
 * distances are measured from the left and top, while the output is relative to the anchors with y
 * upwards. The path carried along turns a component's relative node references into paths from the
 * root.
 */
import type { PrefabComponent, PrefabNode } from '../../../engine/assets/formats.ts';
import { arrange, type Slot } from './flow.ts';
import { flows, type NodeProps, type SourceNode } from './node.ts';

/** The parent box of a node. */
interface Around {
  width: number;
  height: number;
  /**
   * In fractions from the lower left; the child's x and y are measured from this point.
   */
  anchor: readonly [number, number];
  /** Its height follows the screen, so children pinned to its edges need a widget at run time. */
  elastic: boolean;
  /**
   * Unlike the other fields, this belongs to the node being placed: its path from the root with a
   * slash at the end, or empty for the root itself.
   */
  path: string;
}

/** Computes the final position and size of every node of a prefab. */
export function layOut(root: SourceNode): PrefabNode {
  // The root has no parent, so it is placed in a box of its own size; not being elastic, that box
  // never adds a widget to it.
  return place(root, { width: root.width, height: root.height, anchor: MIDDLE, elastic: false, path: '' });
}

const MIDDLE = [0.5, 0.5] as const;

function place(source: SourceNode, around: Around, slot?: Slot): PrefabNode {
  const { props } = source;
  // A slot wins because it includes the share from `grow`; next come two opposite edges, then the
  // node's own size. In a box 100 wide, left 10 and right 20 give 70.
  const width = slot?.width ?? stretch(around.width, props.left, props.right) ?? source.width;
  const height = slot?.height ?? stretch(around.height, props.top, props.bottom) ?? source.height;
  const anchor = props.anchor ?? MIDDLE;
  // Stays undefined without a slot or an edge, and then `x` applies. With both edges given, `left`
  // decides, as the width already accounts for `right`.
  const left = slot?.left ?? props.left ?? (props.right === undefined ? undefined : around.width - props.right - width);
  const top =
    slot?.top ?? props.top ?? (props.bottom === undefined ? undefined : around.height - props.bottom - height);
  // Only vertical distances count here; left or right alone bring no widget.
  const hangs = around.elastic && (props.top ?? props.bottom) !== undefined;
  // Elastic means that the height follows the screen: through a widget with both top and bottom,
  // or by being pinned at both within an elastic parent.
  const elastic =
    source.components.some(fillsScreen) || (hangs && props.top !== undefined && props.bottom !== undefined);
  // A widget that the source already has is kept as it is, and no second one is added.
  const components = [...source.components, ...(hangs && !source.components.some(isWidget) ? [widget(props)] : [])];
  const [scaleX, scaleY] = typeof props.scale === 'number' ? [props.scale, props.scale] : (props.scale ?? [1, 1]);
  const path = around.path;
  const below = { width, height, anchor, elastic };

  // Each group has its own default to omit, so an opacity of 0 is kept while an x of 0 is dropped.
  // For y the top distance is flipped: top 5 and height 10 in a box 60 high give 30 - 5 - 5 = 20.
  return {
    name: props.name ?? 'Node',
    ...unless(0, {
      x: round(left === undefined ? (props.x ?? 0) : left + anchor[0] * width - around.anchor[0] * around.width),
      y: round(
        top === undefined ? (props.y ?? 0) : (1 - around.anchor[1]) * around.height - top - (1 - anchor[1]) * height,
      ),
      angle: props.angle ?? 0,
      width: round(width),
      height: round(height),
    }),
    ...unless(1, { scaleX, scaleY }),
    ...unless(0.5, { anchorX: anchor[0], anchorY: anchor[1] }),
    ...unless(255, { opacity: props.opacity ?? 255 }),
    ...unless(0xffffff, { color: props.color ?? 0xffffff }),
    ...(props.hidden && { active: false as const }),
    ...(components.length > 0 && { components: components.map((one) => rooted(one, path)) }),
    ...(source.children.length > 0 && { children: placeAll(source, below, path) }),
  };
}

function placeAll(source: SourceNode, below: Omit<Around, 'path'>, path: string): PrefabNode[] {
  // Children with a position of their own get no slot, so `slots` can be shorter than `children`
  // and needs its own counter, `next`.
  const slots = source.flow ? arrange(source.flow, source.children.filter(flows), below.width, below.height) : [];
  const names = source.children.map((child) => child.props.name ?? 'Node');
  let next = 0;
  return source.children.map((child, i) => {
    const slot = source.flow && flows(child) ? slots[next++] : undefined;
    // A name shared by siblings would be ambiguous in a path, so such a child is addressed by its
    // index among all children, such as "#1". Unnamed nodes count as "Node" here too.
    const step = names.indexOf(names[i] as string) === names.lastIndexOf(names[i] as string) ? names[i] : `#${i}`;
    return place(child, { ...below, path: `${path}${step}/` }, slot);
  });
}

const stretch = (room: number, from?: number, to?: number): number | undefined =>
  from === undefined || to === undefined ? undefined : room - from - to;

const isWidget = ({ type }: PrefabComponent): boolean => type === 'Widget';

const fillsScreen = ({ type, settings }: PrefabComponent): boolean =>
  type === 'Widget' && settings?.top !== undefined && settings.bottom !== undefined;

/**
 * A distance of 0 is kept, as it still pins the edge.
 */
function widget({ left, right, top, bottom }: NodeProps): PrefabComponent {
  const given = Object.entries({ left, right, top, bottom }).filter(([, distance]) => distance !== undefined);
  return { type: 'Widget', settings: Object.fromEntries(given) };
}

/** Rewrites relative references such as "node:./bar" to paths from the root, which the engine expects. */
function rooted({ type, settings = {} }: PrefabComponent, path: string): PrefabComponent {
  const entries = Object.entries(settings).filter(([, value]) => value !== undefined);
  if (entries.length === 0) return { type };
  // Looks into arrays, also nested ones, but not into plain objects. With the path "#0/pb/",
  // "node:./bar" becomes "node:#0/pb/bar".
  const local = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(local);
    return typeof value === 'string' && value.startsWith('node:./') ? `node:${path}${value.slice(7)}` : value;
  };
  return { type, settings: Object.fromEntries(entries.map(([name, value]) => [name, local(value)])) };
}

/** Omits the values that equal the default. */
function unless<T extends Record<string, number>>(usual: number, values: T): Partial<T> {
  return Object.fromEntries(Object.entries(values).filter(([, value]) => value !== usual)) as Partial<T>;
}

const round = (value: number): number => Math.round(value * 100) / 100;

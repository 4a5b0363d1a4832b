import { contains, type Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import { Camera } from '../draw/Camera.ts';
import { Mask } from '../draw/Mask.ts';
import { BlockInput } from './BlockInput.ts';

const EVENTS = ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const;

/** Converts a screen position to the node's coordinates. */
export function toLocal(node: Node, position: Point): Point {
  const camera = Camera.above(node);
  const { x, y } = camera ? camera.toWorld(position.x, position.y) : position;
  return node.toLocal(x, y);
}

/** Whether a screen position is inside the node's box. */
export function isOn(node: Node, position: Point): boolean {
  const { x, y } = toLocal(node, position);
  return contains(node.box, x, y);
}

export const blocks = (node: Node): boolean => node.get(BlockInput)?.enabled ?? false;

/** Yields the nodes at a screen position that listen to or block touches, the topmost first. */
export function* hits(node: Node, position: Point): Generator<Node> {
  if (!node.activeInTree) return;
  const shown = Camera.shows(node);
  if (shown === false) return;
  const here = shown ? shown.toWorld(position.x, position.y) : position;
  const mask = node.get(Mask);
  if (mask?.enabled) {
    const { x, y } = node.toLocal(here.x, here.y);
    if (!mask.lets(x, y)) return;
  }
  for (let i = node.children.length - 1; i >= 0; i--) {
    const child = node.children[i];
    if (child) yield* hits(child, here);
  }
  if (!EVENTS.some((type) => node.hasListener(type)) && !blocks(node)) return;
  const { x, y } = node.toLocal(here.x, here.y);
  if (contains(node.box, x, y)) yield node;
}

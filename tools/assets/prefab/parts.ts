import type { Node } from '../../../engine/core/Node.ts';
import type { SpriteFrame } from '../../../engine/draw/SpriteFrame.ts';
import type { Components } from './node.ts';

/** A setting as a prefab writes it: nodes and pictures are named by texts. */
type Setting<Value> = [Value] extends [Node | null]
  ? `node:${string}`
  : [Value] extends [SpriteFrame | null]
    ? `frame:${string}`
    : Value;

type Settings<T> = { [Name in keyof T]?: Setting<T[Name]> };

/** Checks settings against the component that takes them: `settings<Label>({ text: 'x' })`. */
export const settings = <T>(given: Settings<T>): Record<string, unknown> => given as Record<string, unknown>;

/** A block's own components with what its author adds to them or sets otherwise. */
export function mixed(own: Components, given: Components = {}): Components {
  const all = { ...own };
  for (const [type, more] of Object.entries(given)) all[type] = { ...own[type], ...more };
  return all;
}

import type { Node } from '../../../engine/core/Node.ts';
import type { SpriteFrame } from '../../../engine/draw/SpriteFrame.ts';
import type { Components } from './node.ts';

/** A setting as written in a prefab: nodes and pictures are referenced by strings. */
type Setting<Value> = [Value] extends [Node | null]
  ? `node:${string}`
  : [Value] extends [SpriteFrame | null]
    ? `frame:${string}`
    : Value;

type Settings<T> = { [Name in keyof T]?: Setting<T[Name]> };

/** Checks settings against the component that takes them: `settings<Label>({ text: 'x' })`. */
export const settings = <T>(given: Settings<T>): Record<string, unknown> => given as Record<string, unknown>;

/** Merges a block's own components with those that its user adds or overrides. */
export function mixed(own: Components, given: Components = {}): Components {
  const all = { ...own };
  for (const [type, more] of Object.entries(given)) all[type] = { ...own[type], ...more };
  return all;
}

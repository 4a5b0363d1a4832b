import { SpriteFrame } from '../draw/SpriteFrame.ts';
import type { Asset } from './Asset.ts';
import { Prefab } from './Prefab.ts';

const SIDE = 64;

/** A conspicuous substitute for a frame or prefab that failed to load; null for other kinds. */
export function placeholder(kind: string): Asset | null {
  const frame = () => new SpriteFrame('missing', '', { kind: 'frame', atlas: '', at: [0, 0, SIDE, SIDE], scale: 1 });
  if (kind === 'frame') return frame();
  if (kind !== 'prefab') return null;
  const picture = { type: 'Sprite', settings: { frame: 'frame:missing' } };
  return new Prefab('missing', { name: 'missing', width: SIDE, height: SIDE, components: [picture] }, frame);
}

import { instantiate, type Node, Skeleton } from '#engine';

/** Plays a hidden effect once on a copy, so that several can overlap. Returns the duration in seconds. */
export function playCopy(effect: Node, action = 'animation'): number {
  const copy = instantiate(effect);
  effect.parent?.add(copy);
  copy.active = true;
  const skeleton = copy.get(Skeleton);
  skeleton?.play(action, { times: 1, done: () => copy.destroy() });
  return skeleton?.duration(action) ?? 0;
}

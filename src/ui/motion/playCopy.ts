import { instantiate, type Node, Skeleton } from '#engine';

/** Plays a hidden effect once, on a copy beside it: several may run at the same time. Tells how many seconds it takes. */
export function playCopy(effect: Node, action = 'animation'): number {
  const copy = instantiate(effect);
  effect.parent?.add(copy);
  copy.active = true;
  const skeleton = copy.get(Skeleton);
  skeleton?.play(action, { times: 1, done: () => copy.destroy() });
  return skeleton?.duration(action) ?? 0;
}

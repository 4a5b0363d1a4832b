import { type Node, Skeleton } from '#engine';

/** Shows a node while the skeleton on it, or below it, plays an action so often. */
export function showSpine(node: Node, action = 'animation', times = 1): void {
  const done = (): void => {
    node.active = false;
  };
  node.active = true;
  node.getAll(Skeleton)[0]?.play(action, { times, done });
}

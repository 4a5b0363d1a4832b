import { type Node, Skeleton } from '#engine';

/** Shows a node while the skeleton on or below it plays an action `times` times. */
export function showSpine(node: Node, action = 'animation', times = 1): void {
  const done = (): void => {
    node.active = false;
  };
  node.active = true;
  node.getAll(Skeleton)[0]?.play(action, { times, done });
}

import { instantiate, type Node, tween } from '#engine';
import { UIManager } from '../panels/UIManager.ts';

/** What falls begins at so many times its size. */
const ZOOM = 4;

/** A copy of an icon falls into its place from above all panels, so that no edge of a list cuts it. */
export function fallInto(icon: Node, draw: (copy: Node) => void, landed: () => void): void {
  const layer = UIManager.getInstance()?.rewardPartLayer?.node;
  if (!layer) {
    landed();
    return;
  }
  const copy = instantiate(icon);
  const place = icon.toWorld();
  const { scaleX: scale } = copy;
  copy.active = true;
  layer.add(copy).setScale(scale * ZOOM);
  copy.setWorldPosition(place.x, place.y);
  draw(copy);
  tween(copy)
    .to(0.2, { scale })
    .call(() => {
      copy.destroy();
      landed();
    })
    .start();
}

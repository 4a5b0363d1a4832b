import { instantiate, type Node, tween } from '#engine';
import { UIManager } from '../panels/UIManager.ts';

/** Initial scale of the falling copy, relative to the icon. */
const ZOOM = 4;

/** Zooms a copy of an icon down onto the original. The copy is drawn above all panels, so that no list clips it. */
export function fallInto(icon: Node, draw: (copy: Node) => void, landed: () => void): void {
  const layer = UIManager.getInstance()?.rewardPartLayer?.node;
  if (!layer) {
    landed();
    return;
  }
  const copy = instantiate(icon);
  const position = icon.toWorld();
  const { scaleX: scale } = copy;
  copy.active = true;
  layer.add(copy).setScale(scale * ZOOM);
  copy.setWorldPosition(position.x, position.y);
  draw(copy);
  tween(copy)
    .to(0.2, { scale })
    .call(() => {
      copy.destroy();
      landed();
    })
    .start();
}

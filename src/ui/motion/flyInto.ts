import { type Node, tween } from '#engine';

const SECONDS = 0.3;

/** A card shrinks into the button that leads back to it; where it stood it will pop up again. */
export function flyInto(card: Node, goal: Node, done: () => void): void {
  const { x, y, parent } = card;
  const seen = goal.toWorld();
  const place = parent?.toLocal(seen.x, seen.y) ?? seen;
  tween(card)
    .to(SECONDS, { x: place.x, y: place.y, scale: 0 })
    .call(() => {
      card.setPosition(x, y);
      done();
    })
    .start();
}

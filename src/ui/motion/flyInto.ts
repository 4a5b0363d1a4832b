import { type Node, tween } from '#engine';

const SECONDS = 0.3;

/** Shrinks a card into the button that reopens it, then restores its position. */
export function flyInto(card: Node, goal: Node, done: () => void): void {
  const { x, y, parent } = card;
  const seen = goal.toWorld();
  const position = parent?.toLocal(seen.x, seen.y) ?? seen;
  tween(card)
    .to(SECONDS, { x: position.x, y: position.y, scale: 0 })
    .call(() => {
      card.setPosition(x, y);
      done();
    })
    .start();
}

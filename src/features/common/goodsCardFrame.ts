const COLORS = ['green', 'blue', 'purple', 'gold', 'red', 'gold'];

/** Sprite of the card behind goods of this quality. */
export const goodsCardFrame = (quality = 0): string =>
  `gameResource$textures/ui/card/${COLORS[quality] ?? 'gold'}/spriteFrame`;

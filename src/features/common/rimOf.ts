const RIMS = ['green', 'blue', 'purple', 'gold', 'red', 'gold'];

/** Picture of a card for goods of this quality. */
export const rimOf = (quality = 0): string => `gameResource$textures/ui/card/${RIMS[quality] ?? 'gold'}/spriteFrame`;

import { RIM } from '#art/colours';
import { emoji } from '#art/emoji';
import { pictures } from '#art/picture';
import { chest } from '#art/shapes';

/** Colours of the boxes that the dog's skill spawns. */
const FUR = ['#f2c48a', '#c98546', '#7d4a20'] as const;
const COLLAR = ['#8ecaff', '#3b80f5'] as const;
const dog = { x: 0.5, y: 0.62, size: 0.6 };

export default pictures({
  dogBox: chest(FUR, COLLAR).with(emoji('dog-face'), dog).outline(RIM, 0.026).picture(96, 96, { margin: 1 }),
  dogBoxOpen: chest(FUR, COLLAR, true).with(emoji('dog-face'), dog).outline(RIM, 0.026).picture(96, 96, { margin: 1 }),
  /** Shown beside the hit points of a boss's minions. */
  crown: emoji('crown').outline('#3b2a52', 0.08).picture(40, 36, { margin: 0, shadow: false }),
  /** A red vignette around the screen. */
  danger: {
    width: 400,
    height: 400,
    borders: 190,
    scale: 0.5,
    svg: `<defs><radialGradient id="red" r=".7"><stop offset=".55" stop-color="#ff2436" stop-opacity="0"/>
      <stop offset="1" stop-color="#ff2436"/></radialGradient></defs><rect width="400" height="400" fill="url(#red)"/>`,
  },
});

/*
 * Turns a list of emoji names into pictures of size 80, each stored under its own name with thing/
 * in front. The name serves both to look up the emoji and to form the key, so an entry must be a
 * name that emoji knows.
 */
import { emoji } from '#art/emoji';
import { pictures } from '#art/picture';

/**
 * Plain emoji for buttons, headings and empty states, used by name: `icon="backpack"`. Add a name when a screen needs
 * another one.
 */
const NAMES = `
  alarm-clock anchor axe backpack balance-scale balloon bar-chart beer-mug bell bomb bookmark books bow-and-arrow broom
  bullseye calendar camera candle castle chart-increasing check-mark-button chequered-flag cherry-blossom
  circus-tent clapping-hands classical-building clipboard closed-book clown-face coin collision compass confetti-ball
  crossed-swords crown crystal-ball cyclone diya-lamp dizzy dove duck envelope eye feather ferris-wheel fire fireworks
  flexed-biceps footprints four-leaf-clover game-die gear gem-stone ghost glowing-star hammer hammer-and-wrench
  handshake headphone heart-with-arrow high-voltage hourglass-done house identification-card incoming-envelope
  information key label light-bulb link locked loudspeaker love-letter magic-wand magnet magnifying-glass-tilted-left
  map-of-japan medical-symbol megaphone memo military-medal mirror money-bag mountain musical-notes name-badge
  nesting-dolls night-with-stars old-key open-book package paintbrush party-popper paw-prints performing-arts
  person-running potted-plant prohibited puzzle-piece red-envelope red-heart red-paper-lantern ribbon robot
  rocket rose scissors scroll seedling shield shopping-bags shopping-cart shooting-star skull sleeping-face slot-machine
  smiling-face-with-sunglasses snowflake sparkles speech-balloon spiral-calendar sports-medal star stopwatch sun
  telescope television tent thinking-face thread thumbs-down thumbs-up ticket top-hat trophy umbrella unlocked
  video-game warning wastebasket wheel world-map wrapped-gift wrench yarn zzz`;

/**
 * The list begins with a line break, so without trim the split would yield an empty first name.
 * Splitting on runs of white space lets the names wrap and indent freely. A name entered twice is
 * harmless, as the second entry replaces an equal first one.
 */
export default pictures(
  Object.fromEntries(
    NAMES.trim()
      .split(/\s+/)
      .map((name) => [`thing/${name}`, emoji(name).picture(80)]),
  ),
);

/*
 * Draws each emoji in a fixed list at size 128 and exports the pictures keyed by emoji name.
 */
import { emoji } from '#art/emoji';
import { pictures } from '#art/picture';

/**
 * The list is split on single spaces, so a doubled space would add an empty name.
 */
const NAMES =
  'chestnut gem-stone dragon wrapped-gift ferris-wheel balloon shopping-bags trophy envelope calendar castle beer-mug classical-building camping moai fire crossed-swords backpack person-elf world-map shield kimono high-voltage coin prince person-mage ninja person-fairy woman-cook evergreen-tree deciduous-tree rock spider ghost frog bat scorpion snake ogre goblin alien-monster robot phoenix-bird unicorn t-rex guard dagger snowflake cloud';

export default pictures(Object.fromEntries(NAMES.split(' ').map((name) => [name, emoji(name).picture(128)])));

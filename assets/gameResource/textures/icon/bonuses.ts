/*
 * Draws the bonus icons and the icons of the challenge terms. Small helpers combine emoji, element
 * signs and bullets into one piece of art, and a list holds the results in id order. Ids past the
 * end of that list continue into the blessed heroes, whose colours come from the hero table. Terms
 * are looked up by position in a string of emoji names.
 */
import type { Art } from '#art/Art';
import { bullet, orb } from '#art/bullets';
import { ELEMENTS, type Element } from '#art/colours';
import { element } from '#art/elements';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { pictures } from '#art/picture';
import { sunburst } from '#art/shapes';
import Heroes from '../../tableJsons/Hero.ts';

/**
 * Puts the mark over the lower right corner, so that most of the ground stays recognisable.
 */
const on = (ground: Art, mark: Art, size = 0.6): Art => ground.with(mark, { x: 0.78, y: 0.76, size });

/** The icon of an element's combo bonus. */
const combo = (name: Element): Art => on(emoji('link').turn(45), element(name).outline('#fff', 0.06), 0.66);
const mastery = (name: Element): Art => {
  const { base } = ELEMENTS[name];
  return emoji('green-book')
    .repaint({ green: base, yellow: base, blue: base })
    .with(element(name).outline('#fff', 0.06), { x: 0.54, y: 0.42, size: 0.56 });
};
const onKill = (name: Element): Art => on(emoji('skull'), element(name).outline('#fff', 0.06));
const magic = (name: Element): Art =>
  orb(ELEMENTS[name])
    .with(element(name).outline('#fff', 0.05), { size: 0.66 })
    .with(emoji('sparkles'), { x: 0.88, y: 0.12, size: 0.4 });

/**
 * The position is the bonus id: index 0 is id 1, and the 38 entries fill ids 1 to 38. Inserting or
 * moving an entry renumbers those behind it, and a longer list also shifts the blessings. The
 * order of the elements differs from group to group.
 */
const ALL: Art[] = [
  combo('Wind'),
  combo('Fire'),
  combo('Lightning'),
  combo('Ice'),
  mastery('Wind'),
  mastery('Fire'),
  mastery('Lightning'),
  mastery('Ice'),
  bullet(104),
  bullet(103),
  bullet(101),
  bullet(102),
  emoji('flexed-biceps'),
  emoji('cooked-rice'),
  emoji('alarm-clock'),
  emoji('handshake'),
  onKill('Ice'),
  onKill('Wind'),
  onKill('Lightning'),
  onKill('Fire'),
  on(emoji('link').turn(45), emoji('stopwatch')),
  on(emoji('link').turn(45), emoji('megaphone')),
  magic('Wind'),
  magic('Lightning'),
  magic('Fire'),
  magic('Ice'),
  emoji('rainbow').with(bullet(0), { y: 0.62, size: 1 }),
  bullet(105),
  emoji('collision').with(emoji('flexed-biceps'), { size: 0.8 }),
  on(emoji('shield'), emoji('cooked-rice'), 0.64),
  on(emoji('seedling'), emoji('red-heart')),
  emoji('revolving-hearts'),
  emoji('nesting-dolls'),
  ...(['Ice', 'Wind', 'Lightning', 'Fire'] as const).map((name) =>
    emoji('skull')
      .with(orb(ELEMENTS[name]), { size: 1.3, behind: true })
      .with(element(name).outline('#fff', 0.06), { x: 0.84, y: 0.84, size: 0.6 }),
  ),
  emoji('speech-balloon').with(emoji('skull'), { y: 0.44, size: 0.56 }),
];

/** Hero ids of the blessing bonuses, in table order. */
const BLESSED = [5, 6, 7, 17, 18, 13, 14, 12, 19, 23, 21, 15, 9, 26, 20, 10, 16, 25, 8, 11, 22, 24];
const blessing = (hero: number): Art => {
  // The fallback covers a hero without a row or a flag. The cast below isn't checked at run time:
  // a flag that is no key of ELEMENTS makes the destructuring throw.
  const flag = Heroes.rows.find(({ id }) => id === hero)?.flag ?? 'Physics';
  const { light, base, deep } = ELEMENTS[flag as Element];
  return sunburst([light, base, deep]).with(bullet(hero), { size: 0.72 });
};

/** Emoji of the daily challenge's terms, in id order. */
const TERMS =
  'party-popper rhinoceros boxing-glove clinking-beer-mugs raising-hands scissors person-shrugging ant cloud-with-lightning-and-rain wind-face cloud-with-snow sun-with-face hamburger fork-and-knife-with-plate health-worker pill megaphone oncoming-fist game-die brick waving-hand fog compass glasses eye loudly-crying-face running-shoe';

/**
 * Id 38 is the last one from ALL. Id 39 reads BLESSED[39 - 1 - 38], which is hero 5, and id 60
 * reads hero 24. The upper limit of 27 has to match the number of names in TERMS.
 */
export default pictures({
  ...icons(
    'bonusIcon',
    each(range(1, ALL.length + BLESSED.length), (id) =>
      (ALL[id - 1] ?? blessing(BLESSED[id - 1 - ALL.length] as number)).picture(76, 76, { margin: 3 }),
    ),
  ),
  ...icons(
    'termIcon',
    each(range(1, 27), (id) => emoji(TERMS.split(' ')[id - 1] as string).picture(56)),
  ),
});

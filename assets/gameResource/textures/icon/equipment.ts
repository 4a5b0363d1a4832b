/*
 * Draws the equipment pieces in five qualities, their flat silhouettes, the icons for random
 * pieces, and the icons and backgrounds of attributes. Pieces come from the shared slot function,
 * while attribute icons are built by wrapping a base emoji in small helpers. Slot words and
 * attribute names serve directly as icon ids.
 */
import type { Art } from '#art/Art';
import { INK, quality } from '#art/colours';
import { element } from '#art/elements';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { type Picture, pictures } from '#art/picture';
import { fade } from '#art/shapes';
import { SLOTS, slot } from './_slots.ts';

/**
 * Adds a green plus in the lower right corner. The white outline separates it from the art below.
 */
const more = (art: Art): Art =>
  art.with(emoji('plus').repaint({ purple: '#35c25c', blue: '#35c25c' }).outline('#fff', 0.1), {
    x: 0.82,
    y: 0.8,
    size: 0.52,
  });
/** Adds a bow, to mark an attribute that applies to ranged attacks. */
const ranged = (art: Art): Art => art.with(emoji('bow-and-arrow'), { x: 0.5, y: 0.46, size: 0.62 });
const magic = (name: Parameters<typeof element>[0]): Art => more(element(name));

/**
 * The keys become the icon ids, so renaming one renames its picture. Where both helpers apply, the
 * bow goes on first and the plus last, which keeps the plus on top.
 */
const ATTRIBUTES: Record<string, Art> = {
  attack: emoji('crossed-swords'),
  attackRate: more(emoji('crossed-swords')),
  hp: emoji('red-heart'),
  hpRate: more(emoji('red-heart')),
  crit: emoji('bullseye'),
  critDamageAdd: emoji('collision'),
  meleeMissOdds: emoji('dashing-away'),
  rangedMissOdds: emoji('feather'),
  meleeBlockingOdds: emoji('shield'),
  rangedBlockingOdds: ranged(emoji('shield')),
  meleeBlockingValueAdd: more(emoji('shield')),
  rangedBlockingValueAdd: more(ranged(emoji('shield'))),
  leechOdds: emoji('drop-of-blood'),
  leechValueAdd: more(emoji('drop-of-blood')),
  recoverHp: emoji('mending-heart'),
  windDmgAdd: magic('Wind'),
  fireDmgAdd: magic('Fire'),
  lightningDmgAdd: magic('Lightning'),
  iceDmgAdd: magic('Ice'),
};

/** The stretchable background of a rolled attribute. Better rolls are brighter. */
const band = (grade: number): Picture => {
  // Grades count from 1 and qualities from 0, so grades 1 to 4 use qualities 0 to 3.
  const { light, pale } = quality(grade - 1);
  const { def, fill } = fade([pale, light]);
  // The borders exceed the corner radius of 12, so the round corners keep their shape and only the
  // middle of 24 by 12 stretches.
  return {
    width: 56,
    height: 40,
    borders: [14, 16, 14, 16],
    svg: `${def}<rect x="1" y="1" width="54" height="38" rx="12" fill="${fill}" stroke="${quality(grade - 1).base}" stroke-width="2"/>`,
  };
};

/** The icon of a random piece for a slot. */
const unknown = (word: (typeof SLOTS)[number]): Art =>
  slot(word, 2).with(emoji('white-question-mark').outline(INK, 0.09), { x: 0.82, y: 0.78, size: 0.46 });

/**
 * The silhouettes use quality 0 because slot adds sparkles, glow and wings from quality 2 upwards,
 * and those would spoil the outline of the piece.
 */
export default pictures({
  ...Object.assign(
    {},
    ...SLOTS.map((word) =>
      icons(
        word,
        each(range(0, 4), (grade) => slot(word, grade).picture(88)),
      ),
    ),
  ),
  ...icons(
    'icon',
    each(SLOTS, (word) => slot(word, 0).silhouette('#b7a58c').picture(80, 80, { shadow: false })),
  ),
  ...icons(
    'explore_random_equip',
    each(SLOTS, (word) => unknown(word).picture(88)),
  ),
  ...icons(
    'attr',
    each(Object.keys(ATTRIBUTES), (key) => (ATTRIBUTES[key] as Art).picture(44, 44, { margin: 1 })),
  ),
  ...icons('attrQualityBg', each(range(1, 4), band)),
});

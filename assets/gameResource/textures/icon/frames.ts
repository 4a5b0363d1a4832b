/*
 * Draws the frames, backgrounds, tags, pedestals and light effects that show a quality by colour.
 * Each drawing function takes the colours of one quality and returns a picture as SVG markup, with
 * borders where the picture may stretch. A table at the end links each icon kind to a range of
 * qualities and a drawing function, and the export runs through it. Many kinds share a function
 * and differ only in corner radius, so a change to one function shows in all of its kinds.
 */
import { quality, type Tone } from '#art/colours';
import { each, icons, range } from '#art/icons';
import { lettering } from '#art/lettering';
import { type Picture, pictures } from '#art/picture';
import { fade } from '#art/shapes';

/** Pictures that indicate a quality by colour: stretchable frames and backgrounds, corner tags, pedestals and glows. */

/** A square item slot with a pale centre and a strong border. */
function itemSlot({ light, base, pale }: Tone, radius = 20): Picture {
  const { def, fill } = fade([pale, light]);
  // The borders are the radius plus 6: a radius of 20 gives 26 and leaves 28 in the middle to
  // stretch. From a radius of 30 the slot is nearly a circle and gets no borders, since at 34 they
  // would take 40 on each side and use up the whole width. Spreading false adds no property.
  return {
    width: 80,
    height: 80,
    ...(radius < 30 && { borders: radius + 6 }),
    svg: `${def}<rect x="2.5" y="2.5" width="75" height="75" rx="${radius}" fill="${fill}" stroke="${base}" stroke-width="5"/>
      <rect x="6.5" y="6.5" width="67" height="67" rx="${radius - 4}" fill="none" stroke="#fff" stroke-width="2" opacity=".6"/>`,
  };
}

/** A raised card. */
function card({ light, base, deep }: Tone, radius = 18): Picture {
  const { def, fill } = fade([light, base]);
  // The deep rectangle reaches 7 below the face and forms the lip. The bottom border is therefore
  // 8 larger than the others: a radius of 18 gives 24, 24, 32 and 24, which keeps the lip from
  // being stretched.
  return {
    width: 80,
    height: 88,
    borders: [radius + 6, radius + 6, radius + 14, radius + 6],
    svg: `${def}<rect y="8" width="80" height="80" rx="${radius}" fill="${deep}"/><rect width="80" height="81" rx="${radius}" fill="${fill}"/>
      <rect x="3" y="3" width="74" height="75" rx="${radius - 3}" fill="none" stroke="#fff" stroke-width="3" opacity=".5"/>`,
  };
}

/** A border only, for a picture that fills its slot. */
function ring({ light, base, deep }: Tone, radius = 18): Picture {
  const { def, fill } = fade([light, base, deep]);
  // The gradient colours the stroke, and the fill stays none so that the picture underneath shows
  // through. A stroke of 7 centred at 3.5 ends exactly at the edge of the image and isn't cut off.
  return {
    width: 80,
    height: 80,
    borders: radius + 6,
    svg: `${def}<rect x="3.5" y="3.5" width="73" height="73" rx="${radius}" fill="none" stroke="${fill}" stroke-width="7"/>
      <rect x="3" y="3" width="74" height="74" rx="${radius}" fill="none" stroke="#fff" stroke-width="1.5" opacity=".55"/>`,
  };
}

/** A background for large portraits: dark at the edge, light in the centre. */
function stage({ light, base, deep }: Tone): Picture {
  // The gradient id needs the colour without its #, since it is referred to as url(#id). Taking it
  // from the colour keeps the ids of different tones apart.
  const id = `stage${base.slice(1)}`;
  // The gradient centre lies a little above the middle, at .42 of the height. The borders of 24
  // are larger than the corner radius of 20, so the corners don't distort.
  return {
    width: 160,
    height: 200,
    borders: 24,
    scale: 1,
    svg: `<radialGradient id="${id}" cx=".5" cy=".42" r=".75"><stop stop-color="${light}"/><stop offset=".55" stop-color="${base}"/><stop offset="1" stop-color="${deep}"/></radialGradient>
      <rect width="160" height="200" rx="20" fill="url(#${id})"/><rect x="2.5" y="2.5" width="155" height="195" rx="18" fill="none" stroke="#fff" stroke-width="3" opacity=".4"/>`,
  };
}

/** A tag for the top left corner of a card, which holds an icon. */
function corner({ light, base, deep }: Tone): Picture {
  const { def, fill } = fade([light, base], true);
  // The translucent deep shape is painted first and extends 6 further along both edges, so that it
  // shows as a shadow along the inner curve of the tag.
  return {
    width: 60,
    height: 60,
    svg: `${def}<path d="M0 18Q0 0 18 0H58Q50 12 42 15Q17 22 15 42Q12 50 0 58Z" fill="${deep}" opacity=".55"/>
      <path d="M0 18Q0 0 18 0H52Q46 9 38 12Q15 20 12 38Q9 46 0 52Z" fill="${fill}"/>`,
  };
}

/**
 * Indexed by quality number, so the order must follow the qualities. The kind that uses it draws
 * numbers 1 to 4.
 */
const RANKS = ['', '优秀', '史诗', '传说', '神话'];

/** The name of the quality on a plate. */
function rank({ light, base, deep }: Tone, number: number): Picture {
  const { def, fill } = fade([light, base]);
  // The lettering is centred at 48, 19, the middle of the light face, which runs from y 1 to 37.
  // The deep plate reaches down to 41 and shows as a lip below it.
  return {
    width: 96,
    height: 42,
    svg: `${def}<path d="M10 3H86L95 21L86 41H10L1 21Z" fill="${deep}"/><path d="M10 1H86L95 19L86 37H10L1 19Z" fill="${fill}"/>
      <path d="M12 4.5H84" stroke="#fff" stroke-width="2.5" opacity=".6" stroke-linecap="round"/>${lettering(RANKS[number] as string, ['#ffffff', light], deep).in(48, 19, 70, 30)}`,
  };
}

/** A round stone pedestal. */
function pedestal({ light, base, deep }: Tone): Picture {
  const { def, fill } = fade([light, base]);
  // Painted from back to front: ground shadow, side wall, top, then the highlights. The wall
  // starts at y 34 and spans x 6 to 214, the same centre line and width as the ellipse of the top,
  // so the two join without a gap. Change them together.
  return {
    width: 220,
    height: 92,
    svg: `${def}<ellipse cx="110" cy="58" rx="108" ry="33" fill="#1a1030" opacity=".28"/><path d="M6 34V50C6 70 52 84 110 84S214 70 214 50V34Z" fill="${deep}"/>
      <ellipse cx="110" cy="34" rx="104" ry="31" fill="${fill}"/><ellipse cx="110" cy="33" rx="78" ry="22" fill="none" stroke="#fff" stroke-width="3.5" opacity=".55"/>
      <ellipse cx="110" cy="32" rx="52" ry="14" fill="#fff" opacity=".4"/><path d="M20 58Q110 96 200 58" stroke="${light}" stroke-width="3" fill="none" opacity=".5"/>`,
  };
}

/** Light that rises from the pedestal. */
function beam({ light, base }: Tone): Picture {
  const id = `beam${base.slice(1)}`;
  // The gradient runs from transparent at the top to .85 at the bottom, so the light fades as it
  // rises. The two narrow streaks overlap the wide beam and look brighter because the layers add
  // up.
  return {
    width: 200,
    height: 240,
    scale: 0.75,
    svg: `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${light}" stop-opacity="0"/><stop offset="1" stop-color="${light}" stop-opacity=".85"/></linearGradient>
      <path d="M0 0H200L172 226Q100 252 28 226Z" fill="url(#${id})"/><path d="M44 0H92L86 236H62ZM124 0H150L136 234H118Z" fill="url(#${id})"/>`,
  };
}

/** Rays behind a newly obtained character. */
function rays({ light, base }: Tone): Picture {
  const id = `rays${base.slice(1)}`;
  // Twelve wedges at steps of 30 degrees fill the circle. Each is 32 wide at a distance of 120,
  // about 15 degrees, so the gaps are about as wide as the rays.
  const ray = range(0, 11).map((i) => `<path d="M120 120L104 0H136Z" transform="rotate(${i * 30} 120 120)"/>`);
  // With userSpaceOnUse the gradient is centred on the picture. By default it would be fitted to
  // the bounds of each wedge, and the rays wouldn't fade evenly from a common centre.
  return {
    width: 240,
    height: 240,
    scale: 0.75,
    svg: `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="120" cy="120" r="120"><stop stop-color="#fff"/><stop offset=".4" stop-color="${light}" stop-opacity=".8"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>
      <g fill="url(#${id})">${ray.join('')}<circle cx="120" cy="120" r="90" opacity=".7"/></g>`,
  };
}

/** The fill of a progress bar. */
function filling({ light, base, deep }: Tone): Picture {
  const { def, fill } = fade([light, base]);
  // The side borders of 12 equal the corner radius, so the round ends keep their shape while the
  // middle grows with the progress. The face is 3 shorter than the deep rectangle, which leaves a
  // lip.
  return {
    width: 48,
    height: 24,
    borders: [10, 12, 10, 12],
    svg: `${def}<rect width="48" height="24" rx="12" fill="${deep}"/><rect y="0" width="48" height="21" rx="10.5" fill="${fill}"/><path d="M11 5.5H37" stroke="#fff" stroke-width="4" opacity=".5" stroke-linecap="round"/>`,
  };
}

/** A soft glow behind a dropped item. */
function halo({ light, base }: Tone): Picture {
  const id = `halo${base.slice(1)}`;
  // The outer stop has no opacity, so the circle fades out without a visible edge.
  return {
    width: 80,
    height: 80,
    scale: 1,
    svg: `<radialGradient id="${id}"><stop offset=".2" stop-color="#fff"/><stop offset=".55" stop-color="${light}" stop-opacity=".9"/><stop offset="1" stop-color="${base}" stop-opacity="0"/></radialGradient><circle cx="40" cy="40" r="40" fill="url(#${id})"/>`,
  };
}

/** Colours for something that the player does not own. */
const NONE: Tone = { light: '#d5d0c6', base: '#aaa397', deep: '#7d766a', pale: '#e9e5dc' };

/** Each icon kind with its range of qualities and its drawing function. */
const KINDS: [kind: string, from: number, to: number, draw: (tone: Tone, number: number) => Picture][] = [
  ['itemQuality', 0, 5, (tone) => itemSlot(tone)],
  ['itemHeroQuality', 1, 4, halo],
  ['equipmentDropQuality', 1, 4, halo],
  ['bulletQuality', 1, 5, (tone) => itemSlot(tone, 30)],
  ['skillQuality', 1, 4, (tone) => itemSlot(tone, 34)],
  ['heroQualityKuang', 0, 4, (tone, number) => card(number === 0 ? NONE : tone)],
  ['heroQualityKuang2', 1, 4, (tone) => ring(tone)],
  ['heroQualityZe', 1, 4, corner],
  ['heroQualityIcon', 1, 4, rank],
  ['heroQualityDizuo', 1, 4, pedestal],
  ['heroQualityLight', 1, 4, beam],
  ['heroQualityLight2', 1, 4, rays],
  ['hero_quality_bg', 1, 4, (tone) => itemSlot(tone, 16)],
  ['heroSummPartQuality', 1, 4, (tone) => itemSlot(tone, 24)],
  ['heroSummBarQuality', 1, 4, filling],
  ['heroBonusQuality', 1, 4, stage],
  ['bonusHeroQualityBg', 1, 4, filling],
  ['bonusQualityBg', 1, 4, (tone) => card(tone, 26)],
  ['bonusQualityIconBg', 1, 4, (tone) => itemSlot(tone, 34)],
  ['bonusQualityIconFangBg', 1, 4, (tone) => itemSlot(tone)],
  ['playerIconQuality', 1, 4, (tone) => ring(tone, 22)],
  ['PlayerAvatarBg', 1, 4, (tone) => card(tone, 22)],
  ['beastQuality', 1, 4, stage],
  ['beast_quality_kuang', 1, 4, (tone) => card(tone)],
  ['beastIconQuality', 1, 4, (tone) => itemSlot(tone, 34)],
  ['fashion_qualityBg', 1, 4, (tone) => card(tone)],
  ['fashion_qualityBg2', 1, 4, stage],
  ['fashion_qualityBg3', 1, 4, (tone) => ring(tone)],
  ['fashionSkillQuality', 1, 4, (tone) => itemSlot(tone, 34)],
  ['fashionSkillFightQuality', 1, 4, (tone) => card(tone, 20)],
];

/**
 * Each row yields one picture per quality from its first to its last number, both included. The
 * drawing function receives the colours and the number. Functions whose second parameter is a
 * radius need the wrappers in KINDS: if card were listed directly, quality 3 would be taken as a
 * corner radius of 3. Only rank and the first card kind use the number itself, the latter to
 * choose the NONE colours for 0. Two rows with the same kind would overwrite each other's
 * pictures.
 */
export default pictures(
  Object.assign(
    {},
    ...KINDS.map(([kind, from, to, draw]) =>
      icons(
        kind,
        each(range(from, to), (number) => draw(quality(number), number)),
      ),
    ),
  ) as Record<string, Picture>,
);

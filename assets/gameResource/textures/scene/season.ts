/*
 * Draws the ranking terraces: sky, pedestals, floors, stairs, paths and number plates. Colours
 * travel as a Trio, and the drawing functions take the tones they need from it. Pictures that
 * depend on a zone go through three, which draws one for each entry of ZONES and numbers the
 * names. The top three places use metal colours instead. Several pictures set borders, which keep
 * their ends in shape when they are stretched.
 */
import { short } from '#art/Art';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { fade, solid } from '#art/shapes';

/** Pictures of the terraces on which the players of a ranked group are shown. */
type Trio = readonly [light: string, base: string, deep: string];

/**
 * The top face of a pedestal runs from light to base and its side from base to deep, so the three
 * tones have to go from bright to dark.
 */
const GOLD: Trio = ['#fff0a0', '#f7bd32', '#a8660a'];
const SILVER: Trio = ['#ffffff', '#c3c7dc', '#6d7091'];
const BRONZE: Trio = ['#f6cda4', '#c9834c', '#74401c'];
/** Colours of the promotion, neutral and demotion zones. */
const ZONES: readonly Trio[] = [
  ['#ffe7a8', '#f0a63c', '#9a5512'],
  ['#bfe0ff', '#5b98ec', '#234a9c'],
  ['#dcc8f6', '#8f72c8', '#4a3384'],
];

/** An evening sky over clouds. */
function sky(): Picture {
  const { def, fill } = fade(['#231f5c', '#5046a8', '#9a78d8', '#f0a9c4', '#ffdcb0']);
  // Fixed steps and remainders spread the stars over the upper 330 and give the same sky each
  // time.
  const stars = Array.from(
    { length: 40 },
    (_, i) =>
      `<circle cx="${(i * 83) % 375}" cy="${(i * 61) % 330}" r="${short(0.7 + (i % 4) * 0.4)}" fill="#fff" opacity="${short(0.3 + (i % 3) * 0.25)}"/>`,
  );
  // Draws one bank of clouds: nine overlapping puffs, and below them a solid area down to the end
  // of the page. The shift moves the puffs sideways so that the three banks do not line up.
  const cloud = (y: number, opacity: number, shift: number): string => {
    // Centres are 52 apart and radii at least 44, so the puffs leave no gaps. The remainders vary
    // their height by up to 33 and their radius by up to 21.
    const puffs = Array.from(
      { length: 9 },
      (_, i) => `<circle cx="${i * 52 - shift}" cy="${y + ((i * 29) % 34)}" r="${44 + ((i * 17) % 22)}"/>`,
    );
    // The opacity is set on the group, so places where puffs overlap do not become brighter.
    return `<g fill="#fff" opacity="${opacity}">${puffs.join('')}<path d="M0 ${y + 20}H375V812H0Z"/></g>`;
  };
  // The banks go from high and faint to low and dense, each covering part of the one before.
  return {
    width: 375,
    height: 812,
    scale: 0.6,
    svg: `${def}<path d="M0 0H375V812H0Z" fill="${fill}"/>${stars.join('')}${cloud(610, 0.16, 10)}${cloud(680, 0.22, 36)}${cloud(745, 0.3, 4)}`,
  };
}

/** A player's pedestal. */
function disc([light, base, deep]: Trio, thickness: number): Picture {
  const { def, fill } = fade([light, base]);
  const side = fade([base, deep]);
  // The thickness only moves the lower edge and the picture's height; the top face stays in place.
  // First place, with 56, gets a bottom of 98 and a height of 138, while a seat with 16 gets 58
  // and 98.
  const bottom = 42 + thickness;
  // The side is drawn before the top ellipses, which hide its straight upper edge at y = 40. The
  // shadow ends at bottom + 38, just inside the height.
  return {
    width: 220,
    height: bottom + 40,
    overhang: 4,
    svg: `${def}${side.def}<ellipse cx="110" cy="${bottom + 4}" rx="104" ry="34" fill="#150c38" opacity=".35"/>
      <path d="M4 40V${bottom - 4}A106 36 0 0 0 216 ${bottom - 4}V40Z" fill="${side.fill}"/><path d="M4 ${bottom - 12}A106 36 0 0 0 216 ${bottom - 12}" fill="none" stroke="${light}" stroke-width="4" opacity=".7"/>
      <ellipse cx="110" cy="40" rx="106" ry="36" fill="${deep}"/><ellipse cx="110" cy="37" rx="106" ry="35" fill="${fill}"/><ellipse cx="110" cy="36" rx="78" ry="24" fill="none" stroke="#fff" stroke-width="4" opacity=".55"/>`,
  };
}

/** The floor of a terrace: marble with a border in the colour of its zone. */
function floor([light, base, deep]: Trio): Picture {
  // The fixed 70 at the top and bottom contain the whole frame with its rounded corners, which end
  // at y = 58, so only plain floor is stretched between them.
  return {
    width: 690,
    height: 200,
    scale: 0.7,
    borders: [70, 0, 70, 0],
    svg: `<rect width="690" height="200" rx="40" fill="#8f86c4"/><rect x="6" y="6" width="678" height="188" rx="36" fill="#fbf8ff"/><rect x="34" y="24" width="622" height="152" rx="26" fill="${deep}"/>
      <rect x="40" y="28" width="610" height="144" rx="22" fill="${base}"/><rect x="58" y="42" width="574" height="116" rx="16" fill="#f1ecfd"/><rect x="58" y="42" width="574" height="116" rx="16" fill="${light}" opacity=".55"/>`,
  };
}

/** The front of a terrace: its edge, and the stairs that lead down. */
function stairs([, base, deep]: Trio): Picture {
  // Eight steps of 32 run from y = 34 to 290, below the wall's own edge at 200.
  const steps = Array.from({ length: 8 }, (_, i) => {
    const y = 34 + i * 32;
    // Each step is 8 wider on both sides than the one above, which makes the stairs seem to come
    // nearer. The width grows from 346 to 458.
    const inset = 172 - i * 8;
    const width = 690 - 2 * inset;
    // Each step is a dark block with a lighter one over its upper 20, leaving 12 as the riser. The
    // carpet repeats this in the zone's colours, 60 in from either side.
    return `<rect x="${inset}" y="${y}" width="${width}" height="32" fill="#8f86c4"/><rect x="${inset}" y="${y}" width="${width}" height="20" fill="#f3eefe"/><rect x="${inset + 60}" y="${y}" width="${width - 120}" height="32" fill="${deep}"/><rect x="${inset + 60}" y="${y}" width="${width - 120}" height="20" fill="${base}"/>`;
  });
  // Inside this function the name hides the wall picture declared further down.
  const wall = fade(['#b9aee2', '#6c62a6']);
  // The top edge is drawn last and overlaps the first step by 2, so that no gap shows between
  // them.
  return {
    width: 690,
    height: 300,
    scale: 0.8,
    svg: `${wall.def}<path d="M0 0H690V60Q690 190 600 200H90Q0 190 0 60Z" fill="${wall.fill}"/><path d="M20 70Q30 168 104 176H586Q660 168 670 70" fill="none" stroke="#fff" stroke-width="5" opacity=".3"/>
      ${steps.join('')}<rect y="0" width="690" height="36" rx="14" fill="#8f86c4"/><rect y="0" width="690" height="26" rx="12" fill="#fbf8ff"/>`,
  };
}

/** A balustrade along the side of a terrace. */
const wall: Picture = {
  width: 44,
  height: 120,
  borders: [30, 0, 30, 0],
  svg: `${solid('M4 0H40V120H4Z', ['#cfc5ee', '#a99dd8'], true)}<path d="M10 4V116" stroke="#fff" stroke-width="5" opacity=".7"/><path d="M38 0V120" stroke="#6c62a6" stroke-width="5"/>`,
};

/**
 * The foot and the cap overlap the ends of the shaft and hide them. The shadow reaches y = 175, 5
 * past the height, and needs the larger overhang at the bottom.
 */
const pillar: Picture = {
  width: 84,
  height: 170,
  overhang: [4, 4, 10, 4],
  svg: `<ellipse cx="42" cy="164" rx="42" ry="11" fill="#150c38" opacity=".4"/>${solid('M16 46H68V150H16Z', ['#fbf8ff', '#b9aee2', '#7d72b4'], true)}
    ${solid('M6 148H78V166H6Z', ['#fbf8ff', '#9a8fd0'])}${solid('M6 36H78V54H6Z', ['#fff0a0', '#e09a1e'])}<path d="M30 56V146M44 56V146M57 56V146" stroke="#6c62a6" stroke-width="3" opacity=".4"/>
    <circle cx="42" cy="20" r="19" fill="#a8660a"/><circle cx="42" cy="18" r="18" fill="#ffd35a"/><circle cx="36" cy="12" r="6" fill="#fff" opacity=".8"/>`,
};

/** The path between two ranks; it is stretched to the length needed. */
const line = ([light, , deep]: Trio): Picture => ({
  width: 60,
  height: 18,
  borders: [0, 10, 0, 10],
  svg: `<rect width="60" height="18" rx="9" fill="${deep}" opacity=".8"/><rect x="3" y="3" width="54" height="12" rx="6" fill="${light}"/>`,
});

/**
 * The two borders of 28 hold the round ends, with a radius of 27, and leave 8 in the middle to
 * stretch for longer numbers. Like the wheel's hub, this relies on fade giving the same reference
 * twice for the same colours.
 */
const number = ([light, base, deep]: Trio): Picture => ({
  width: 64,
  height: 54,
  borders: [0, 28, 0, 28],
  svg: `${fade([light, base]).def}<rect width="64" height="54" rx="27" fill="#fff"/><rect x="4" y="4" width="56" height="46" rx="23" fill="${deep}"/><rect x="4" y="4" width="56" height="41" rx="20" fill="${fade([light, base]).fill}"/>`,
});

/**
 * The numbers follow the order of ZONES: 1 is promotion, 2 neutral and 3 demotion. So
 * three('seat', ...) gives season/seat1 to season/seat3.
 */
const three = (name: string, draw: (zone: Trio) => Picture): Record<string, Picture> =>
  Object.fromEntries(ZONES.map((zone, i) => [`season/${name}${i + 1}`, draw(zone)]));

/**
 * Pedestals get lower from first to third place, 56, 40 and 32, and the zone seats are the
 * flattest at 16.
 */
export default pictures({
  'season/sky': sky(),
  'season/place1': disc(GOLD, 56),
  'season/place2': disc(SILVER, 40),
  'season/place3': disc(BRONZE, 32),
  ...three('seat', (zone) => disc(zone, 16)),
  ...three('number', number),
  ...three('line', line),
  ...three('floor', floor),
  ...three('stairs', stairs),
  'season/wall': wall,
  'season/pillar': pillar,
  'season/flowers': emoji('potted-plant').picture(100),
});

/*
 * Builds a table of effect figures when the module loads, by composing strings of SVG. Small
 * helpers return markup in the 32 by 32 box, recipes group it into a `Shape`, and `effect` turns
 * that into a `Figure` whose bones all sit at the centre of the box, leaving the movement to a
 * named motion. The tables are evaluated from top to bottom, so a constant or arrow function must
 * stand above the first table that uses it. At the end the tables are merged into one record, from
 * which `picturesOf` and `rigsOf` can derive matching pictures and rigs. Both compare drawings by
 * exact markup and scale, so repeated drawings share a picture.
 */
import type { MotionName } from '#engine/fx/motions/index';
import { piece, place, stone } from './art.ts';
import { cut } from './emoji.ts';
import type { Figure, Joint, Layer } from './Figure.ts';

/**
 * Skeletal effects. "effect_" and "magic_" rigs are named after the battle's prefabs; "fx_" rigs belong to panels. The
 * origin is the centre. `CELL` is the scale at which an effect covers one cell of 98 units.
 */
const CELL = 98 / 32;

/**
 * The ingredients of one effect, as SVG markup in the box. Every field is optional: a missing
 * drawing adds no layer and no bone, so an effect may consist of particles alone, as `BoxShow`
 * does.
 */
interface Shape {
  /**
   * Gets a bone of its own, so a motion can move it independently of the ring. Markup joined into
   * this one string moves as a single piece.
   */
  core?: string;
  /** Drawn behind the core; `front` is drawn in front of it. */
  ring?: string;
  front?: string;
  /** Particles around the core, each drawn at the centre of the box. */
  bits?: string[];
  /**
   * The number of particles, not of different drawings. It defaults to 6 if there are `bits` and
   * to 0 otherwise. A count below the length of `bits` leaves out the last drawings.
   */
  count?: number;
  /**
   * Game units per box unit, `CELL` by default. `CELL * 3` spreads the box over 294 units. It is
   * part of the key by which pictures are shared, so the same drawing at another scale gets a
   * picture of its own.
   */
  scale?: number;
  /**
   * Handed on unchanged. If it is absent, `rigOf` leaves the field out of the rig.
   */
  pace?: number;
  /** Replaces the default action, "animation". */
  actions?: Figure['actions'];
}

/**
 * Stacks the drawings as layers, derives the bones from them and adds the settings common to all
 * effects. `motion` counts only while `shape` has no `actions`: these replace the default map
 * instead of extending it, so for such an effect the motion must be changed in `actions`.
 */
function effect(motion: MotionName, shape: Shape): Figure {
  // Defaults are evaluated from left to right, so `bits` has to come before `count`, whose default
  // reads it. An explicit `count` of 0 is kept, because defaults replace only undefined.
  const { core, ring, front, bits = [], count = bits.length ? 6 : 0, scale = CELL, pace, actions } = shape;
  // One object serves all bones. That works because `rigOf` copies the joint and computes a new
  // `at` for each bone instead of changing this one.
  const middle: Joint = { at: [16, 16] };
  // The order of the keys is the drawing order, from back to front: the ring first, then the core,
  // with the particles added last and so on top.
  const layers: Record<string, Layer> = {
    ...(ring && { ring: { art: ring } }),
    ...(core && { core: { art: core } }),
    ...(front && { front: { bone: 'ring', art: front } }),
  };
  // Deals out the drawings in turn: with five bits and a count of 8, p5, p6 and p7 repeat the
  // first three. The letter in the name matters, because JavaScript lists integer-like keys before
  // all others, which would put plain numbers behind the ring.
  for (let i = 0; i < count; i++) layers[`p${i}`] = { art: bits[i % bits.length] ?? '' };
  // Makes one bone for each bone name the layers refer to, falling back to the layer's own name
  // just as `rigOf` does. Both must use the same fallback, or a slot would point to a bone that
  // does not exist. Repeated names collapse into one entry.
  const bones = Object.fromEntries(Object.entries(layers).map(([name, { bone = name }]) => [bone, middle]));
  // With `ground` at 16, `rigOf` maps the box point (16, 16) to (0, 0). `pixels` is capped so that
  // a box unit never takes more than 9 pixels: at `CELL` (3.0625) the result is 2, but at `CELL *
  // 3` (9.1875) it is about 0.98, which keeps the pictures of large effects small.
  return {
    scale,
    ground: 16,
    pixels: Math.min(2, 9 / scale),
    pace,
    bones,
    layers,
    actions: actions ?? { animation: motion },
  };
}

// ---- light and colour ----------------------------------------------------------------------------------------------

const FIRE = '#ff7a2e';
const ICE = '#7fd6ff';
const BOLT = '#b07cff';
const WIND = '#7fe0b0';
const HEAL = '#6be36f';
const GOLD = '#ffc93d';
const BLOOD = '#ff4a5e';

/**
 * A soft disc that is white in the middle, takes on the colour at 35 % of the radius and fades to
 * nothing at the rim, so it shows no hard edge. The colour stop has 0.8 of `strength`: 0.68 for
 * the default of 0.85.
 */
const glow = (color: string, radius = 14, strength = 0.85): string => {
  // The id must differ wherever the gradient differs, since one drawing may contain several glows.
  // The radius can be left out because the gradient is measured relative to the circle it fills.
  // `slice` drops the leading #, so colours have to be given in hex form.
  const id = `glow${color.slice(1)}-${strength * 100}`;
  return (
    `<defs><radialGradient id="${id}"><stop offset="0" stop-color="#fff" stop-opacity="${strength}"/>` +
    `<stop offset=".35" stop-color="${color}" stop-opacity="${strength * 0.8}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient></defs>` +
    `<circle cx="16" cy="16" r="${radius}" fill="url(#${id})"/>`
  );
};
/**
 * A coloured ring with a white line along its middle, 0.35 times as wide. The stroke reaches half
 * of `width` beyond `radius`: radius 14 and width 3 end at 15.5, just inside the box.
 */
const hoop = (color: string, radius = 12, width = 2): string =>
  `<circle cx="16" cy="16" r="${radius}" fill="none" stroke="${color}" stroke-width="${width}"/><circle cx="16" cy="16" r="${radius}" fill="none" stroke="#fff" stroke-width="${width * 0.35}"/>`;
/**
 * A bead with a white highlight, shifted up and to the left by 0.3 of the radius.
 */
const dot = (color: string, radius = 1.6): string =>
  `<circle cx="16" cy="16" r="${radius}" fill="${color}"/><circle cx="${16 - radius * 0.3}" cy="${16 - radius * 0.3}" r="${radius * 0.4}" fill="#fff"/>`;
/**
 * A star with four points. The path runs clockwise from the top and alternates between tips at
 * `radius` and notches on the diagonals.
 */
const star = (color: string, radius = 3): string => {
  // The offset of a notch from the centre along each axis. For radius 3 it is 0.9, so the first
  // notch lies at (16.9, 15.1). A larger factor makes the star plumper.
  const inner = radius * 0.3;
  return `<path d="M16 ${16 - radius}L${16 + inner} ${16 - inner} ${16 + radius} 16 ${16 + inner} ${16 + inner} 16 ${16 + radius} ${16 - inner} ${16 + inner} ${16 - radius} 16 ${16 - inner} ${16 - inner}z" fill="${color}"/><circle cx="16" cy="16" r="${inner}" fill="#fff"/>`;
};
const plus = (color = HEAL): string =>
  `<path d="M14.6 12h2.8v2.6H20v2.8h-2.6V20h-2.8v-2.6H12v-2.8h2.6z" fill="${color}" stroke="#fff" stroke-width=".7" stroke-linejoin="round"/>`;
/**
 * Spans 11 to 21 across and 10 to 22 down, so its middle is the centre of the box and `place` can
 * resize it without shifting it.
 */
const arrowUp = (color: string): string =>
  `<path d="M16 10l5 6h-3v6h-4v-6h-3z" fill="${color}" stroke="#fff" stroke-width=".8" stroke-linejoin="round"/>`;
/**
 * A column of light that is clear at the top and nearly white at its foot, where a flat ellipse
 * marks the ground. It starts at y -14, well above the box. This is allowed because `rigOf`
 * positions a slot by the bounds of its drawing, not by the box.
 */
const beam = (color: string): string => {
  const id = `beam${color.slice(1)}`;
  return `<defs><linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${color}" stop-opacity="0"/><stop offset=".75" stop-color="${color}" stop-opacity=".7"/><stop offset="1" stop-color="#fff" stop-opacity=".9"/></linearGradient></defs><path d="M8 -14h16l2 42H6z" fill="url(#${id})"/><ellipse cx="16" cy="28" rx="11" ry="3" fill="#fff" opacity=".6"/>`;
};
/**
 * A curved blade stroke from the lower left to the upper right. The white shape is drawn first and
 * lies slightly up and to the left, so only a bright edge of it shows beside the coloured one.
 */
const arc = (color: string): string =>
  `<path d="M3 27C6 14 14 6 28 3 19 10 11 18 3 27z" fill="#fff"/><path d="M5 29C10 17 17 10 30 5 22 13 14 21 5 29z" fill="${color}"/>`;
/**
 * Fades the drawing as a whole, so overlapping parts do not show through each other. It multiplies
 * with opacity inside: a glow of strength 0.7 faded by 0.7 is about 0.49 at its centre.
 */
const withOpacity = (art: string, opacity: number): string => `<g opacity="${opacity}">${art}</g>`;

/**
 * An emoji centred in the box, as particles need it. Size 8 is a quarter of the original.
 */
const small = (name: string, size = 8, turn = 0): string => piece(name, { size, turn });
const shard = place(cut('rock'), { size: 6 });
const puff = small('cloud', 15);
const flame = small('fire', 11);
const flake = small('snowflake', 7);
const volt = small('high-voltage', 8);
const leaf = small('leaf-fluttering-in-wind', 8);

/**
 * Returns a `Shape` rather than a `Figure`, so the caller still chooses the motion: `disarmed` is
 * used once with `hover` and once with `present`.
 */
const mark = (icon: string, color: string): Shape => ({ ring: glow(color, 15), core: icon });
/**
 * The bar is joined to the swords after them, so it crosses in front and moves with them on the
 * same bone.
 */
const disarmed = mark(
  piece('crossed-swords', { size: 24 }) +
    `<path d="M5 27L27 5" stroke="${BLOOD}" stroke-width="4" stroke-linecap="round"/>`,
  BLOOD,
);

/** Status effects for bodies of one, four and nine cells. */
const burning = (count: number, scale = CELL): Figure =>
  effect('simmer', { ring: glow(FIRE, 15, 0.55), bits: [flame, small('fire', 8), dot('#ffd45a', 1.2)], count, scale });
/**
 * Crosshairs: four ticks, each 7 units long, cross the hoop and leave the middle open, so what
 * lies behind stays visible. At `CELL * 1.9` the box is about 186 units wide.
 */
const marked = (scale = CELL): Figure =>
  effect('hover', {
    ring: hoop(BLOOD, 12.5, 1.8),
    core: `<path d="M16 1v7M16 24v7M1 16h7M24 16h7" stroke="${BLOOD}" stroke-width="2.4" stroke-linecap="round"/>`,
    scale,
  });
/**
 * Glow and hoop form one layer and therefore move together. Only the glow is faded, which keeps
 * the outline crisp.
 */
const shielded = (color: string): Figure =>
  effect('hover', {
    ring: withOpacity(glow(color, 16, 0.7), 0.7) + hoop(color, 14.5, 1.2),
    bits: [star('#fff', 2.4)],
    count: 3,
  });
/**
 * A burst in one colour at the default scale, with six particles that alternate between the given
 * drawings.
 */
const splash = (color: string, bits: string[]): Figure =>
  effect('explode', { ring: hoop(color, 12, 2.4), core: glow(color, 15), bits });

/**
 * The keys become rig names with "effect_" in front, so renaming one changes the name under which
 * the rig is found. Entries without `actions` offer a single action, "animation".
 */
const battle: Record<string, Figure> = {
  Weapon: effect('present', { ring: glow(GOLD, 15), core: small('wrapped-gift', 18), bits: [star(GOLD)] }),
  Fire: effect('rise', { ring: glow(FIRE, 14, 0.6), bits: [flame], count: 5 }),
  Summon: effect('rise', { ring: hoop(GOLD, 13), core: beam(GOLD), bits: [star(GOLD)], scale: CELL * 1.2 }),
  GetBullet: effect('present', { ring: glow(ICE, 15), bits: [star('#fff'), star(GOLD)] }),
  BeAttack: effect('explode', { ring: hoop('#fff', 11, 2), core: glow(BLOOD, 13), bits: [star('#fff')], pace: 0.7 }),
  EnemyDie: effect('explode', { core: withOpacity(puff, 0.9), bits: [small('cloud', 9)], count: 7 }),
  EnemyShow: effect('explode', { ring: hoop('#fff', 11, 1.4), bits: [small('cloud', 10)], count: 6, pace: 0.9 }),
  EnemyShowSummon: effect('explode', {
    ring: hoop('#a35fe0', 12),
    core: glow('#a35fe0', 15),
    bits: [small('cloud', 9), dot('#c89bff')],
  }),
  EnemyAddHp: effect('rise', { ring: glow(HEAL, 13, 0.6), bits: [plus()], count: 5 }),
  HeroAddHp: effect('rise', { ring: glow(HEAL, 14, 0.7), bits: [plus(), small('green-heart', 6)], count: 6 }),
  HeroAddHpPrecent: effect('rise', {
    ring: hoop(HEAL, 13),
    core: beam(HEAL),
    bits: [plus(), small('green-heart', 7)],
    count: 8,
  }),
  HeroUseSkill: effect('explode', {
    ring: hoop(GOLD, 13),
    core: glow(GOLD, 16),
    bits: [star('#fff'), star(GOLD)],
    count: 8,
  }),
  FlashShow: effect('explode', {
    ring: hoop('#c89bff', 12),
    core: glow('#8f5cf0', 15),
    bits: [dot('#e3ccff'), star('#c89bff')],
    pace: 0.8,
  }),
  FlashHide: effect('vanish', { ring: hoop('#c89bff', 12), core: glow('#8f5cf0', 15), bits: [dot('#e3ccff')] }),
  GetHeroPart: effect('present', { ring: glow(GOLD, 15), bits: [star(GOLD)] }),

  BuffFrozen: effect('hover', {
    core: withOpacity(piece('ice', { size: 33 }), 0.72),
    bits: [star('#fff', 2.6)],
    count: 3,
    pace: 1.6,
  }),
  BuffBurn: burning(4),
  BuffBurn2: burning(6, CELL * 1.9),
  BuffBurn3: burning(8, CELL * 2.6),
  BuffBiaoji: marked(),
  BuffBiaoji2: marked(CELL * 1.9),
  BuffBiaoji3: marked(CELL * 2.6),
  BuffHeroHudun: shielded('#5fb8ff'),
  BuffHeroHudun2: shielded(GOLD),
  BuffAddAtk: effect('simmer', {
    ring: glow(BLOOD, 14, 0.5),
    bits: [arrowUp(BLOOD)].map((art) => place(art, { size: 20 })),
    count: 4,
  }),
  BuffDizzy: effect('orbit', { bits: [small('star', 9)], count: 3 }),
  BuffContinueAddHp: effect('simmer', { ring: glow(HEAL, 14, 0.5), bits: [plus()], count: 4 }),
  BuffAddDamage: effect('simmer', { ring: glow(FIRE, 14, 0.5), bits: [place(arrowUp(FIRE), { size: 20 })], count: 4 }),
  BuffInvincible: effect('hover', { ring: glow(GOLD, 16, 0.7) + hoop(GOLD, 14.5, 1.6), bits: [star(GOLD)], count: 4 }),
  BuffKuangbao: effect('simmer', {
    ring: glow('#ff2e3a', 16, 0.6),
    bits: [small('anger-symbol', 10), dot('#ff5a4a')],
    count: 5,
  }),
  BuffJiaoxie: effect('hover', disarmed),
  BuffJiaoxie2: effect('present', disarmed),
  BuffFlagAddIce: effect('hover', mark(piece('snowflake', { size: 26 }), ICE)),
  BuffFlagAddFire: effect('hover', mark(piece('fire', { size: 26 }), FIRE)),
  BuffFlagAddLightning: effect('hover', mark(piece('high-voltage', { size: 26 }), BOLT)),
  BuffFlagAddWind: effect('hover', mark(piece('leaf-fluttering-in-wind', { size: 26 }), WIND)),

  BoxShow: effect('explode', { bits: [small('cloud', 12)], count: 8 }),
  CellFire: effect('simmer', { ring: glow('#ff5a1e', 15, 0.5), bits: [flame, small('fire', 8)], count: 5 }),
  CellDilei1: effect('hover', { core: piece('bomb', { size: 18 }), ring: glow(BLOOD, 11, 0.5) }),
  CellDilei2: effect('explode', {
    ring: hoop('#ffd45a', 13, 3),
    core: piece('collision', { size: 30 }),
    bits: [shard, small('cloud', 9)],
    count: 8,
  }),
  IceWall: effect('hover', { core: piece('ice', { size: 32 }), bits: [star('#fff', 2.6)], count: 2, pace: 1.8 }),
  Wall: effect('hover', { core: piece('brick', { size: 32 }), pace: 1.8 }),
  Leidian: effect('strike', {
    ring: hoop(BOLT),
    core: piece('high-voltage', { size: 32 }),
    bits: [dot('#e3ccff'), volt],
  }),
  Relife: effect('rise', {
    ring: hoop(GOLD, 13),
    core: beam('#ffe48a'),
    bits: [small('feather', 9), star(GOLD)],
    count: 8,
    pace: 1.4,
  }),
  CellAddHp: effect('rise', {
    ring: withOpacity(`<rect x="1" y="1" width="30" height="30" rx="4" fill="${HEAL}"/>`, 0.45),
    bits: [plus()],
    count: 5,
  }),
  // Stays open until the heroes have walked into it, also at a higher game speed.
  Door: effect('present', {
    ring: hoop('#8f5cf0', 14, 3),
    core: piece('cyclone', { size: 30 }, { blue: '#8f5cf0' }),
    bits: [star('#e3ccff')],
    scale: CELL * 2,
    pace: 2,
  }),
  BiaojiAttack: effect('slash', { ring: hoop(BLOOD), core: arc(BLOOD), bits: [star(BLOOD)] }),
  SkillAddAtk: effect('rise', { ring: glow(BLOOD, 15, 0.6), bits: [place(arrowUp(BLOOD), { size: 24 })], count: 6 }),
  Daodan: effect('explode', {
    ring: hoop('#ffd45a', 14, 3),
    core: piece('collision', { size: 32 }),
    bits: [flame, small('cloud', 10)],
    count: 8,
    scale: CELL * 1.4,
  }),
  TutengAttack: effect('explode', { ring: hoop(BOLT, 13), core: glow(BOLT, 15), bits: [shard, dot(BOLT)] }),
  IceAttack: splash(ICE, [flake, star('#fff')]),
  FireAttack: splash(FIRE, [flame, dot('#ffd45a')]),
  BingZhui: effect('strike', {
    ring: hoop(ICE),
    core: `<path d="M11 1h10l-2 12-3 17-3-17z" fill="#aee9ff" stroke="#fff" stroke-width=".8"/><path d="M15 1h6l-2 12-3 17z" fill="#5fbdf2" opacity=".7"/>`,
    bits: [flake, star('#fff')],
  }),
  HeroSkillAdd: effect('present', {
    ring: glow(GOLD, 15),
    core: piece('glowing-star', { size: 20 }),
    bits: [star('#fff')],
  }),
  NaoZhong: effect('present', { ring: glow(ICE, 15), core: piece('alarm-clock', { size: 22 }), bits: [star('#fff')] }),
  Cloud: effect('hover', { core: piece('cloud', { size: 36 }), pace: 2.4 }),
  RankBossAttack: effect('explode', {
    ring: hoop(FIRE, 14, 3),
    core: piece('collision', { size: 32 }),
    bits: [shard],
    count: 8,
    scale: CELL * 1.5,
  }),
  MoshaAttack: effect('slash', { ring: hoop('#3a2a52'), core: arc('#5b3a8c'), bits: [dot('#2c2340')] }),
  IceFirstAttack: splash(ICE, [flake, dot('#dff5ff')]),
  WindFirstAttack: splash(WIND, [leaf, dot('#dffbe9')]),
  FireFirstAttack: splash(FIRE, [flame, dot('#ffd45a')]),
  LightningFirstAttack: splash(BOLT, [volt, dot('#e3ccff')]),

  JingTaoHaiLang: effect('surge', {
    core: piece('water-wave', { size: 36 }),
    bits: [small('droplet', 7), dot('#dff5ff')],
    scale: CELL * 2,
    pace: 0.9,
  }),
  JiFengJianHao: effect('gust', {
    ring: glow(WIND, 16),
    core: arc(WIND) + place(arc(WIND), { turn: 180 }),
    scale: CELL * 1.6,
    pace: 0.8,
  }),
  LieYanHuoQiang: effect('surge', {
    ring: glow(FIRE, 16),
    core: piece('fire', { size: 34 }),
    bits: [flame, dot('#ffd45a')],
    scale: CELL * 1.8,
    pace: 0.9,
  }),
  ZiSeShanJi: effect('surge', {
    ring: glow(BOLT, 16),
    core: piece('eagle', { size: 32 }, { orange: '#8f5cf0', red: '#8f5cf0', yellow: '#ffd45a' }),
    bits: [volt, dot('#e3ccff')],
    scale: CELL * 1.6,
    pace: 1.8,
  }),
  FengHuoLun2: effect('gust', { ring: glow(FIRE, 16), core: ringOfFire(), scale: CELL * 1.3, pace: 1.8 }),
  FengHuoLun3: effect('explode', {
    ring: hoop(GOLD, 14, 3),
    core: piece('collision', { size: 32 }),
    bits: [flame],
    count: 8,
    scale: CELL * 3,
    pace: 1.3,
  }),
  LongXi: effect('surge', {
    ring: glow(ICE, 16),
    core: piece('dragon-face', { size: 28 }, { green: '#5fbdf2', blue: '#5fbdf2', pink: '#b8a8ff', red: '#b8a8ff' }),
    bits: [flake, dot('#fff')],
    count: 8,
    scale: CELL * 1.8,
    pace: 2.6,
  }),
  FuYingShu: effect('gust', {
    ring: glow('#5b3a8c', 16),
    core: piece('dizzy', { size: 26 }, { all: '#8f5cf0' }),
    bits: [dot('#2c2340')],
    count: 4,
    pace: 1.8,
  }),
};

/**
 * Must remain a function declaration: `battle` calls it further up while the module loads, and a
 * `const` would not be initialised by then. The helpers and colours it uses are defined above
 * `battle`.
 */
function ringOfFire(): string {
  // Each flame is drawn 12 units above the centre and then turned about the centre, so a turn of
  // 90 moves it to the right with its tip pointing outwards. The `turn` of `piece` would not do,
  // as it rotates an emoji about its own middle.
  const tongues = [0, 90, 180, 270].map(
    (turn) => `<g transform="rotate(${turn} 16 16)">${piece('fire', { x: 16, y: 4, size: 11 })}</g>`,
  );
  // The flames come after the hoop and so cover it where they overlap.
  return hoop(GOLD, 10, 3) + tongues.join('');
}

/**
 * The faint glow is added after the emoji and tints it from the front. `size` changes the core
 * alone: at 42 it is about 129 units wide, while the ring and sparks stay the same and keep
 * sharing their pictures.
 */
const bolt = (size: number): Figure =>
  effect('strike', {
    ring: hoop(BOLT),
    core: piece('high-voltage', { size }) + glow(BOLT, 12, 0.4),
    bits: [volt, dot('#e3ccff')],
  });
/**
 * `count` sets the size of the core as well as the number of particles: 6 gives a snowflake of 30,
 * 8 one of 32.
 */
const frost = (count: number): Figure =>
  effect('strike', {
    ring: hoop(ICE),
    core: piece('snowflake', { size: 24 + count }),
    bits: [flake, star('#fff')],
    count,
  });
/**
 * Grows with `count` as `frost` does. The comet is turned 45 degrees anticlockwise.
 */
const blaze = (count: number): Figure =>
  effect('strike', {
    ring: hoop(FIRE),
    core: piece('comet', { size: 24 + count, turn: -45 }),
    bits: [flame, dot('#ffd45a')],
    count,
  });
/**
 * Here the number of particles is fixed and only the rock grows: size 40 is 1.25 times the box,
 * about 122 units.
 */
const boulder = (size: number): Figure =>
  effect('strike', {
    ring: hoop('#d8c8a8'),
    core: piece('rock', { size }),
    bits: [shard, small('cloud', 9)],
    count: 8,
  });

/**
 * Keys may repeat those of `battle`, such as `Fire`, because the prefixes keep them apart.
 * `Huiling` brings its own `actions` and so answers to "attack", not to "animation".
 */
const magic: Record<string, Figure> = {
  Lightning: bolt(30),
  LightningSuper: bolt(42),
  Ice: frost(6),
  IceSuper: frost(8),
  Fire: blaze(6),
  FireSuper: blaze(8),
  Stone: boulder(30),
  Stone2: boulder(40),
  QieGe: effect('slash', { ring: hoop('#fff'), core: arc('#cfd6ea'), bits: [star('#fff')] }),
  QieGe2: effect('slash', {
    ring: hoop(GOLD),
    core: arc('#cfd6ea') + place(arc(GOLD), { turn: 90 }),
    bits: [star('#fff')],
  }),
  KillOne: effect('slash', {
    ring: hoop(BLOOD),
    core: arc('#3a2a52') + place(arc(BLOOD), { turn: 90 }),
    bits: [dot(BLOOD)],
    pace: 1.4,
  }),
  Baozhatu: effect('explode', {
    ring: hoop(FIRE, 14, 3),
    core: piece('collision', { size: 32 }),
    bits: [small('rabbit-face', 8), flame],
    count: 8,
    scale: CELL * 1.4,
  }),
  Huiling: effect('rise', {
    ring: glow(WIND, 16),
    core: piece('dragon', { size: 30 }, { green: '#58d8a8', pink: '#c89bff', red: '#c89bff' }),
    bits: [dot('#ff8fc0'), dot('#ffd45a'), dot('#7fd6ff'), dot('#8fe08f')],
    count: 8,
    scale: CELL * 2.2,
    actions: { attack: 'rise' },
    pace: 2.3,
  }),
};

/**
 * Spread after a star it makes five drawings, so a count of 8 shows the star, the first dot and
 * the second dot twice and the other two once. It is initialised after `magic`, which therefore
 * cannot use it.
 */
const CONFETTI = [dot('#ff8fc0'), dot('#ffd45a'), dot('#7fd6ff'), dot('#8fe08f')];

/**
 * These keys are the complete rig names, as no prefix is added. Several entries name their own
 * actions: `fx_rankUp` has two, and `fx_openBox` answers to "action". In `shouzhi_2` the outer
 * `place` shifts the finished hand by 5 to the right and 11 down, while the hoop stays at the
 * centre.
 */
const panels: Record<string, Figure> = {
  /** The finger of the tutorial. */
  shouzhi_2: effect('tap', {
    ring: hoop('#fff', 8, 1.6),
    core: place(piece('backhand-index-pointing-up', { size: 30, turn: -35 }), { x: 21, y: 27 }),
    actions: { idle: 'tap' },
  }),
  fx_lvup: effect('rise', {
    ring: hoop(GOLD, 14),
    core: beam(GOLD),
    bits: [star(GOLD), place(arrowUp(HEAL), { size: 22 })],
    count: 8,
    scale: CELL * 2,
  }),
  fx_success: effect('explode', {
    ring: hoop(GOLD, 14),
    core: glow(GOLD, 16),
    bits: [star('#fff'), star(GOLD)],
    count: 8,
    scale: CELL * 2,
  }),
  fx_reveal: effect('explode', {
    ring: hoop('#fff', 14),
    core: glow(GOLD, 16),
    bits: [star(GOLD), ...CONFETTI],
    count: 8,
    scale: CELL * 3,
    pace: 2,
    actions: { idle: 'explode' },
  }),
  fx_unlock: effect('explode', {
    ring: hoop(GOLD, 14),
    core: puff,
    bits: [small('cloud', 12), small('hammer', 9), star(GOLD)],
    count: 8,
    scale: CELL * 3,
    pace: 2.4,
    actions: { idle: 'explode' },
  }),
  fx_ready: effect('hover', {
    ring: glow(GOLD, 16, 0.7),
    bits: [star('#fff'), star(GOLD)],
    count: 6,
    scale: CELL * 1.2,
  }),
  fx_pop: effect('explode', {
    ring: hoop('#fff', 12),
    core: glow('#ff8fc0', 15),
    bits: CONFETTI,
    count: 8,
    pace: 0.75,
  }),
  fx_popSuper: effect('explode', {
    ring: hoop(GOLD, 14, 3),
    core: glow(GOLD, 16),
    bits: [star(GOLD), ...CONFETTI],
    count: 8,
    scale: CELL * 2,
    pace: 0.7,
  }),
  fx_openBox: effect('present', {
    ring: glow(GOLD, 16),
    core: glow('#fff3c0', 18),
    bits: [star(GOLD), ...CONFETTI],
    count: 8,
    scale: CELL * 3,
    pace: 1.4,
    actions: { action: 'present' },
  }),
  fx_rankUp: effect('explode', {
    ring: glow(GOLD, 16),
    core: glow('#fff', 12),
    bits: [star(GOLD)],
    count: 8,
    scale: CELL * 3,
    actions: { animation_01: 'explode', animation_02: 'hover' },
  }),
  fx_light: effect('hover', {
    ring: glow('#fff3c0', 16),
    bits: [star('#fff')],
    count: 5,
    scale: CELL * 3,
    actions: { idle: 'hover' },
  }),
  fx_change: effect('explode', {
    ring: hoop('#fff', 14),
    core: glow('#fff', 16),
    bits: [star(GOLD)],
    count: 8,
    scale: CELL * 2,
    pace: 0.8,
  }),
  fx_banner: effect('slash', { core: arc(GOLD), bits: [star(GOLD)], scale: CELL * 3, pace: 2 }),
  fx_combo: effect('explode', { ring: hoop(GOLD, 13), core: glow(GOLD, 14, 0.6), bits: [star(GOLD)], pace: 0.8 }),
  fx_stone: effect('explode', { core: stone(piece('rock', { size: 24 })), bits: [shard], count: 8 }),
};

/**
 * Returns entries rather than an object, so that the tables can be joined in a single
 * `Object.fromEntries`. The figures themselves are passed on, not copied.
 */
const named = (start: string, all: Record<string, Figure>): [string, Figure][] =>
  Object.entries(all).map(([name, figure]) => [start + name, figure]);

/**
 * A later entry would replace an earlier one of the same name. The order also decides who owns a
 * shared picture: if this record is passed on whole, the ring of `magic_Lightning` uses the path
 * `effect_Leidian/ring`, because the same hoop at the same scale occurs there first.
 */
export const effects: Record<string, Figure> = Object.fromEntries([
  ...named('effect_', battle),
  ...named('magic_', magic),
  ...Object.entries(panels),
]);

import type { Sound } from '#engine/audio/Sound';
import {
  bell,
  blast,
  chord,
  clink,
  drum,
  flame,
  glass,
  horn,
  knock,
  pop,
  run,
  smack,
  spark,
  throat,
  thud,
  whoosh,
} from './_voices.ts';

/** Skill sounds of partners (named by profession or id), costumes and beasts. */
export default {
  /** The dog digs and barks. */
  skill_gou: {
    voices: [
      throat(420, 300, 0, 0.11, { vibrato: [30, 0.5] }),
      throat(460, 310, 0.16, 0.13, { vibrato: [30, 0.5] }),
      { wave: 'noise', pitch: 800, at: 0.3, length: 0.12, dark: 1200, volume: 0.4 },
      { wave: 'noise', pitch: 800, at: 0.44, length: 0.12, dark: 1200, volume: 0.4 },
    ],
    level: -5,
  },
  /** The wild man's shout and the falling rock. */
  skill_yeren: {
    voices: [
      throat(180, 260, 0, 0.3),
      ...thud(60, 0.3, 0.4),
      { wave: 'noise', pitch: 300, at: 0.3, length: 0.4, dark: 800, volume: 0.6 },
    ],
    level: -4,
  },
  /** The cook chops. */
  skill_chushi: {
    voices: [0, 0.09, 0.18, 0.27].flatMap((at) => [knock(520, at, 0.7), clink(1700, at, 0.1, 0.4)]),
    level: -6,
  },
  /** The clown: a horn and flying cards. */
  skill_xiaochou: {
    voices: [
      throat(330, 520, 0, 0.14, { dark: 1800 }),
      throat(500, 300, 0.14, 0.16, { dark: 1800 }),
      ...[0.3, 0.36, 0.42, 0.48].map((at) => whoosh(at, 0.09, 1500, 3600, 0.5)),
    ],
    level: -6,
  },
  /** The axe turns in the air. */
  skill_feifu: {
    voices: [0, 0.1, 0.2, 0.3].map((at, i) => whoosh(at, 0.12, 600 + i * 90, 1900, 0.9)).concat(smack(0.42)),
    level: -5,
  },
  skill_renzhe: { voices: [whoosh(0, 0.12, 1600, 4200, 0.7), ...smack(0.12), clink(1900, 0.11, 0.3, 0.4)], level: -6 },
  skill_huoyan: { voices: [...blast(0, 0.6), ...flame(0.05, 0.7, 0.6)], level: -3, vary: 0.4 },
  skill_leizhu: { voices: [...spark(0, 0.5), ...blast(0.03, 0.5, 0.6)], level: -4 },
  skill_chihou: {
    voices: [knock(900), knock(1150, 0.06), whoosh(0.12, 0.16, 900, 3000, 0.5), bell('E6', 0.2, 0.3, { volume: 0.6 })],
    level: -7,
  },
  skill_qishi: {
    voices: [clink(380, 0, 0.7, 0.7), clink(570, 0.02, 0.6, 0.5), ...chord('C5 G5', 0.05, 0.8, { volume: 0.5 })],
    room: 0.3,
    level: -5,
  },
  skill_jingling: {
    voices: [
      { wave: 'noise', length: 1.1, attack: 0.25, hold: 0.3, dark: [900, 2600], thin: [250, 700], tremolo: [9, 0.5] },
      ...run('E5 A5 E6', 0.12, 0.1, 0.6, { volume: 0.35 }),
    ],
    level: -5,
  },
  /** The rocket's launch and impact. */
  skill_jixie1: {
    voices: [
      { wave: 'noise', length: 0.7, attack: 0.05, dark: [700, 3200], thin: 200 },
      { wave: 'saw', pitch: [120, 480], length: 0.6, dark: 1300, volume: 0.3 },
    ],
    level: -6,
  },
  skill_jixie2: { voices: blast(0, 0.7), level: -3, vary: 0.6 },
  /** The bard's high note. */
  skill_shiren: {
    voices: [
      { wave: 'triangle', pitch: [587, 880], length: 0.8, attack: 0.04, hold: 0.3, vibrato: [6.5, 0.5] },
      { wave: 'string', pitch: 220, length: 0.7, dark: 2400 },
      { wave: 'string', pitch: 330, at: 0.03, length: 0.7, dark: 2400 },
      { wave: 'string', pitch: 440, at: 0.06, length: 0.7, dark: 2400 },
    ],
    room: 0.35,
    level: -5,
  },
  skill_zhanxing: {
    voices: [...run('A5 E6 C6 G6 E6', 0.09, 0, 0.7, { volume: 0.7 }), glass('A6', 0.45, 0.9, { volume: 0.3 })],
    room: 0.45,
    level: -6,
  },
  skill_zhanji: {
    voices: [whoosh(0, 0.16, 900, 4000), glass('D6', 0.1, 0.5), clink(1500, 0.1, 0.35, 0.4)],
    room: 0.2,
    level: -5,
  },
  skill_baopo1: { voices: [whoosh(0, 0.25, 500, 1700, 0.7), pop(300, 0, 1.8, 0.16, 0.7)], level: -7 },
  skill_baopo2: { voices: [...thud(120, 0, 0.12, 0.8), knock(1400, 0.1, 0.5), knock(1400, 0.2, 0.5)], level: -7 },

  /** The shadow strings. */
  skill_23_1: {
    voices: [
      { wave: 'string', pitch: 196, length: 0.6, dark: 2400 },
      { wave: 'string', pitch: 233, at: 0.07, length: 0.6, dark: 2400 },
      { wave: 'string', pitch: 294, at: 0.14, length: 0.7, dark: 2400 },
      whoosh(0.1, 0.4, 300, 1700, 0.5),
    ],
    room: 0.35,
    level: -6,
  },
  skill_23_2: { voices: [...spark(0, 0.24, 0.7), ...smack(0, 0.8)], level: -6, vary: 0.6 },
  /** The painted beast charges for 1.8 seconds, then strikes. */
  skill_24_1: {
    voices: [
      ...run('D4 A4 D5 A5 D6', 0.28, 0, 0.9, { attack: 0.04, volume: 0.7 }),
      { wave: 'noise', length: 1.7, attack: 1.3, dark: [400, 2600], thin: 250, volume: 0.5 },
    ],
    room: 0.35,
    level: -6,
  },
  skill_24_2: { voices: [...blast(0, 0.7), throat(190, 80, 0, 0.6, { volume: 0.7 })], room: 0.2, level: -3 },
  /** The fire ring: throw, spin and final explosion. */
  skill_25_1: { voices: [whoosh(0, 0.35, 400, 2800), ...flame(0.05, 0.4, 0.6)], level: -5 },
  skill_25_2: {
    voices: [0, 0.16].flatMap((at) => [whoosh(at, 0.15, 700, 2200, 0.8), clink(at ? 980 : 1100, at + 0.05, 0.1, 0.25)]),
    loop: 0.32,
    level: -9,
  },
  skill_25_3: { voices: [...blast(0, 1), ...flame(0.1, 0.9, 0.8)], room: 0.25, level: -1 },
  /** The dragon inhales, then breathes fire. */
  skill_26_1: {
    voices: [
      throat(110, 190, 0, 0.75, { dark: [500, 1500] }),
      { wave: 'noise', length: 0.7, attack: 0.55, dark: [500, 1800], volume: 0.5 },
    ],
    room: 0.25,
    level: -5,
  },
  skill_26_2: {
    voices: [
      { wave: 'noise', length: 1, attack: 0.06, hold: 0.3, dark: [3600, 1300], thin: 700 },
      glass('A5', 0.05, 0.7),
      glass('E5', 0.15, 0.8),
      glass('C6', 0.28, 0.7, { volume: 0.4 }),
    ],
    room: 0.3,
    level: -4,
  },

  // ---- costumes ----------------------------------------------------------------------------------------------------
  fashionskill_1: { voices: [...flame(0, 1.1), ...thud(60, 0, 0.5), horn('A3', 0, 0.7, 0.4)], room: 0.2, level: -3 },
  fashionskill_2_1: {
    voices: [throat(700, 980, 0, 0.3, { volume: 0.5, vibrato: [14, 0.6] }), ...spark(0.05, 0.4, 0.7), drum(0)],
    room: 0.25,
    level: -5,
  },
  fashionskill_2_2: { voices: [whoosh(0, 0.4, 700, 3600), ...spark(0.1, 0.6)], level: -4 },
  fashionskill_3: {
    voices: [0, 0.11, 0.2, 0.28, 0.35]
      .map((at) => whoosh(at, 0.14, 900, 3800, 0.9))
      .concat(clink(1300, 0.36, 0.4, 0.5)),
    level: -4,
  },
  fashionskill_4: {
    voices: [
      { wave: 'noise', length: 1.3, attack: 0.4, hold: 0.2, dark: [500, 1500], tremolo: [5, 0.3] },
      ...[0.1, 0.25, 0.37, 0.5].map((at, i) => pop(260 + i * 60, at, 2, 0.1, 0.5)),
      ...run('A4 D5 A5', 0.12, 0.3, 0.7, { volume: 0.4 }),
    ],
    room: 0.2,
    level: -4,
  },

  // ---- beasts ------------------------------------------------------------------------------------------------------
  beast_008: {
    voices: [
      { wave: 'sine', pitch: [190, 330], length: 0.9, attack: 0.15, hold: 0.2, vibrato: [4, 0.7] },
      glass('E6', 0.5, 0.8),
      ...blast(0.55, 0.5, 0.6),
    ],
    room: 0.35,
    level: -4,
  },
} satisfies Record<string, Sound>;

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

/** Battle sounds. Frequent ones are short and quiet and vary in pitch. */
export default {
  // ---- the volley --------------------------------------------------------------------------------------------------
  aim: {
    voices: [
      { wave: 'string', pitch: 130, length: 0.3, volume: 0.7, dark: 1500 },
      { wave: 'noise', pitch: [300, 900], length: 0.22, attack: 0.1, volume: 0.25, dark: 900 },
    ],
    level: -8,
  },
  effect_attack: { voices: [whoosh(0, 0.11, 900, 2400, 0.55), pop(520, 0, 0.55, 0.09, 0.8)], level: -12, vary: 1.2 },
  effect_hitwall: {
    voices: [knock(330, 0, 0.9), { wave: 'noise', length: 0.035, volume: 0.3, dark: 1800 }],
    level: -13,
    vary: 1.6,
  },
  effect_recove: { voices: [whoosh(0, 0.22, 500, 2600, 0.6), pop(380, 0.08, 2, 0.12, 0.6)], level: -8, vary: 0.6 },
  hitShield: { voices: [clink(820, 0, 0.22), knock(420, 0, 0.5)], level: -10, vary: 0.8 },
  jizhong: { voices: [...smack(), throat(260, 170, 0.02, 0.14, { volume: 0.3 })], level: -5, vary: 0.8 },

  // ---- the elements ------------------------------------------------------------------------------------------------
  effect_lightning: { voices: [...spark(0, 0.38), ...thud(95, 0.02, 0.3, 0.6)], level: -7, vary: 0.7 },
  effect_fire: { voices: [...flame(0, 0.5), ...thud(80, 0.03, 0.25, 0.5)], level: -7, vary: 0.6 },
  effect_ice1: {
    voices: [
      glass('E5', 0, 0.4),
      glass('A5', 0.05, 0.4),
      glass('D6', 0.1, 0.35, { volume: 0.4 }),
      { wave: 'noise', length: 0.14, dark: 3800, thin: 1500, volume: 0.4 },
    ],
    level: -8,
    vary: 0.5,
  },
  effect_arrow: {
    voices: [whoosh(0, 0.24, 1100, 3400), { wave: 'string', pitch: 220, length: 0.2, volume: 0.5, dark: 1800 }],
    level: -8,
    vary: 0.8,
  },
  effect_magic: {
    voices: [whoosh(0, 0.3, 600, 2000, 0.4), ...run('D5 A5 D6', 0.05, 0.02, 0.4, { vibrato: [9, 0.3] })],
    room: 0.2,
    level: -7,
    vary: 0.4,
  },
  effect_skill4: {
    voices: [whoosh(0, 0.25, 700, 3000), ...smack(0.16), clink(1100, 0.16, 0.25, 0.4)],
    level: -6,
    vary: 0.4,
  },
  lianjidian: { voices: [...spark(0, 0.26, 0.7), pop(700, 0, 0.4, 0.1, 0.5)], level: -9, vary: 0.8 },
  lianjihuo: { voices: flame(0, 0.32, 0.8), level: -10, vary: 0.8 },
  lianjibinxue: {
    voices: [
      glass('G5', 0, 0.3),
      glass('C6', 0.04, 0.3, { volume: 0.5 }),
      { wave: 'noise', length: 0.09, dark: 3600, thin: 1300, volume: 0.4 },
    ],
    level: -10,
    vary: 0.8,
  },

  // ---- healing and buffs --------------------------------------------------------------------------------------------
  effect_huifu: {
    voices: run('C5 E5 A5', 0.09, 0, 0.7, { attack: 0.02, vibrato: [6, 0.15] }),
    room: 0.3,
    level: -7,
    vary: 0.2,
  },
  addATK: {
    voices: [horn('A3', 0, 0.3, 0.5), horn('E4', 0.12, 0.45, 0.5), whoosh(0, 0.35, 400, 2400, 0.5)],
    room: 0.2,
    level: -5,
  },
  zhuanshujineng: {
    voices: [whoosh(0, 0.35, 400, 3200, 0.8), drum(0.16), ...chord('A4 E5 A5', 0.18, 0.8)],
    room: 0.25,
    level: -4,
  },

  // ---- monsters ----------------------------------------------------------------------------------------------------
  enemyShow: {
    voices: [pop(210, 0, 2.2, 0.13, 0.9), { wave: 'noise', length: 0.12, dark: [1600, 400], volume: 0.4 }],
    level: -10,
    vary: 1.5,
  },
  enemyDie: {
    voices: [pop(420, 0, 0.4, 0.12), { wave: 'noise', length: 0.13, dark: [2800, 400], volume: 0.6 }],
    level: -9,
    vary: 1.8,
  },
  guaiwuqianjin: { voices: [0, 0.17, 0.34].flatMap((at, i) => thud(i === 1 ? 84 : 72, at, 0.16, 0.9)), level: -7 },
  split: {
    voices: [
      pop(240, 0, 2, 0.14),
      pop(340, 0.07, 2, 0.12, 0.8),
      { wave: 'noise', pitch: 900, length: 0.12, dark: 900, volume: 0.4 },
    ],
    level: -7,
    vary: 0.8,
  },
  beStone: {
    voices: [
      { wave: 'noise', pitch: 380, length: 0.4, attack: 0.1, dark: [900, 260] },
      clink(300, 0.22, 0.3, 0.5),
      ...thud(80, 0.25, 0.2, 0.6),
    ],
    level: -8,
    vary: 0.4,
  },
  breakEarth: {
    voices: [{ wave: 'noise', pitch: 170, length: 0.5, attack: 0.06, dark: 600 }, ...thud(65, 0.05, 0.35, 0.8)],
    level: -6,
    vary: 0.6,
  },
  mummySummon: {
    voices: [
      throat(90, 150, 0, 0.8, { vibrato: [7, 1.2] }),
      bell('A3', 0.1, 1, { bell: [1.5, 2] }),
      bell('C4', 0.3, 0.9, { bell: [1.5, 2] }),
    ],
    room: 0.4,
    level: -6,
  },
  jisi_healing: {
    voices: run('A4 D5 A5', 0.1, 0, 0.7, { attack: 0.03, vibrato: [5, 0.3] }),
    room: 0.35,
    level: -9,
    vary: 0.3,
  },
  frogAttack: {
    voices: [throat(150, 240, 0, 0.16), throat(210, 130, 0.15, 0.18), pop(300, 0.12, 0.5, 0.1, 0.6)],
    level: -8,
    vary: 1,
  },
  ghostAttack: {
    voices: [
      { wave: 'sine', pitch: [330, 620], length: 0.5, attack: 0.12, hold: 0.1, vibrato: [7, 0.9], volume: 0.8 },
      whoosh(0.1, 0.4, 400, 1600, 0.5),
    ],
    room: 0.3,
    level: -7,
    vary: 0.5,
  },
  enemyAttack_laser: {
    voices: [
      { wave: 'saw', pitch: [1250, 240], length: 0.38, dark: [5000, 900], volume: 0.7 },
      { wave: 'sine', pitch: [620, 120], length: 0.4 },
    ],
    level: -7,
    vary: 0.4,
  },
  bossShanxian: {
    voices: [
      whoosh(0, 0.2, 900, 3600, 0.7),
      { wave: 'sine', pitch: [300, 1300], length: 0.22, attack: 0.03, volume: 0.7 },
    ],
    room: 0.25,
    level: -7,
  },
  shixiangguiyd: {
    voices: [whoosh(0, 0.45, 250, 2600), { wave: 'sine', pitch: [110, 460], length: 0.4, attack: 0.05, volume: 0.8 }],
    level: -6,
  },
  stoneWall: {
    voices: [0, 0.12, 0.24].flatMap((at) => [
      ...thud(75, at, 0.26, 0.9),
      { wave: 'noise' as const, pitch: 330, at, length: 0.2, volume: 0.5, dark: 800 },
    ]),
    level: -5,
  },
  prisonBreak: {
    voices: [clink(520, 0, 0.4), clink(710, 0.03, 0.35, 0.5), ...smack(), ...run('C5 G5 C6', 0.07, 0.18, 0.5)],
    room: 0.2,
    level: -4,
  },
  tuteng_attack: {
    voices: [drum(), drum(0.13, 0.8), throat(140, 90, 0.1, 0.3, { volume: 0.5 }), ...thud(70, 0.26, 0.3)],
    level: -5,
  },

  // ---- bosses ------------------------------------------------------------------------------------------------------
  jinggao: {
    voices: [0, 0.42, 0.84].flatMap((at) => [horn('A3', at, 0.2, 0.6), horn('D#4', at, 0.2, 0.5), drum(at)]),
    room: 0.2,
    level: -3,
  },
  bossShow: {
    voices: [
      ...blast(0, 0.9, 0.8),
      horn('A2', 0.05, 1.2, 0.7),
      horn('E3', 0.05, 1.2, 0.5),
      throat(85, 50, 0.15, 0.9, { volume: 0.6 }),
    ],
    room: 0.35,
    level: 0,
  },
  bossDie: {
    voices: [
      ...blast(0, 0.6),
      ...blast(0.28, 0.7, 0.9),
      ...blast(0.55, 1.2),
      throat(160, 45, 0, 0.9, { volume: 0.5 }),
      ...run('C5 E5 G5 C6', 0.08, 0.95, 0.9, { volume: 0.5 }),
    ],
    room: 0.3,
    level: 1,
  },
  rankBossAttack: { voices: [...blast(0, 0.4, 0.9), ...thud(55, 0, 0.4)], level: -2, vary: 0.5 },
  rankBossMix: {
    voices: [0, 0.12, 0.22, 0.3, 0.37, 0.43]
      .flatMap((at, i) => [knock(180 + i * 30, at), ...thud(70 + i * 6, at, 0.14, 0.5)])
      .concat(blast(0.55, 0.6)),
    room: 0.2,
    level: -3,
  },
} satisfies Record<string, Sound>;

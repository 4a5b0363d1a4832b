import type { Sound } from '#engine/audio/Sound';
import { bell, chord, clink, coin, drum, glass, horn, knock, pop, run, thud, whoosh } from './_voices.ts';

/** Sounds of the camp, panels and rewards. */
export default {
  // ---- taps and panels ---------------------------------------------------------------------------------------------
  ui_click: { voices: [pop(420, 0, 1.35, 0.06), knock(880, 0, 0.25)], level: -9, vary: 0.4 },
  ui_success: { voices: run('G5 C6', 0.08, 0, 0.45), room: 0.2, level: -5 },
  dialogueShow: { voices: [pop(330, 0, 1.6), pop(520, 0.07, 1.5, 0.08, 0.7)], level: -7, vary: 0.5 },
  countDown: { voices: [knock(640), knock(480, 0.012, 0.5)], room: 0.15, level: -6 },
  bubble: { voices: [pop(300), pop(460, 0.08, 2, 0.08), pop(620, 0.15, 2.1, 0.07, 0.7)], level: -7, vary: 0.8 },

  // ---- gains -------------------------------------------------------------------------------------------------------
  reward: { voices: [...run('C5 E5 G5 C6', 0.07, 0, 0.5), ...chord('E5 G5 C6', 0.32, 0.9)], room: 0.3, level: -4 },
  rewardShow: {
    voices: [pop(520, 0, 1.5, 0.07, 0.7), bell('G5', 0.03, 0.35), glass('D6', 0.06, 0.3, { volume: 0.25 })],
    level: -7,
    vary: 0.3,
  },
  recycle: {
    voices: [whoosh(0, 0.25, 700, 3000, 0.3), ...run('E6 G6 A6', 0.05, 0.05, 0.22, { volume: 0.5 })],
    level: -9,
    vary: 0.3,
  },
  dropRecycle: {
    voices: [whoosh(0, 0.3, 500, 2400, 0.35), ...run('C6 E6 G6 C7', 0.045, 0.08, 0.25, { volume: 0.5 })],
    level: -8,
  },
  drop_gold: { voices: coin(), level: -9, vary: 0.6 },
  lotsOfGold: {
    voices: [0, 0.07, 0.13, 0.2, 0.29, 0.36].flatMap((at, i) => coin(at, 0.5 + (i % 2) * 0.2)),
    room: 0.15,
    level: -6,
    vary: 0.5,
  },
  effect_getbonus: { voices: run('E5 A5 C6 E6', 0.055, 0, 0.4), room: 0.25, level: -5 },
  effect_getbox: {
    voices: [knock(300), knock(410, 0.02, 0.6), bell('A5', 0.03, 0.2, { volume: 0.4 })],
    level: -8,
    vary: 0.8,
  },
  bonusShow: {
    voices: [...thud(150, 0, 0.16, 0.7), bell('C5', 0.05, 0.45), bell('G5', 0.09, 0.5, { volume: 0.7 })],
    room: 0.15,
    level: -5,
  },
  bonusChosen: { voices: [pop(420), ...run('C5 G5 E6', 0.06, 0.03, 0.55)], room: 0.3, level: -4 },
  exp: {
    voices: [0, 0.075, 0.15, 0.225].map((at, i) => bell(i % 2 ? 'E6' : 'C6', at, 0.09, { volume: 0.7 })),
    loop: 0.3,
    level: -11,
  },

  // ---- fanfares -----------------------------------------------------------------------------------------------------
  levelUp: {
    voices: [...run('C5 E5 G5 C6 E6', 0.075, 0, 0.45), ...chord('C5 G5 C6 E6', 0.42, 1.3), horn('C4', 0.4, 0.8, 0.4)],
    room: 0.35,
    level: -2,
  },
  yingxiongshengji: {
    voices: [
      whoosh(0, 0.4, 400, 3200, 0.5),
      ...run('G4 C5 E5 G5 C6', 0.06, 0.05, 0.5),
      glass('E6', 0.4, 0.9, { volume: 0.4 }),
    ],
    room: 0.3,
    level: -3,
  },
  win: {
    voices: [
      horn('G4', 0, 0.16),
      horn('G4', 0.16, 0.16),
      horn('G4', 0.32, 0.16),
      ...['C5', 'E4', 'G4'].map((note) => horn(note, 0.48, 0.5, 0.4)),
      ...['D5', 'G4'].map((note) => horn(note, 0.92, 0.3, 0.4)),
      ...['E5', 'C5', 'G4'].map((note) => horn(note, 1.18, 1.3, 0.45)),
      ...chord('C6 E6 G6', 1.2, 1.4, { volume: 0.4 }),
      drum(0.48),
      drum(1.18),
    ],
    room: 0.35,
    level: -1,
  },
  lost: {
    voices: [
      ...['E5', 'D5', 'C5', 'A4'].map((note, i) => bell(note, i * 0.26, 0.8)),
      horn('A3', 0.78, 1.4, 0.4),
      horn('E3', 0.78, 1.4, 0.4),
    ],
    room: 0.4,
    level: -4,
  },
  revive: {
    voices: [
      whoosh(0, 0.9, 200, 2600, 0.5),
      ...run('C4 G4 C5 E5 G5 C6', 0.1, 0.1, 0.7),
      ...chord('C5 E5 G5 C6', 0.75, 1.4),
    ],
    room: 0.4,
    level: -2,
  },
  newHero: {
    voices: [
      drum(0),
      drum(0.14, 0.7),
      ...['C4', 'G4', 'C5'].map((note) => horn(note, 0.28, 0.9, 0.45)),
      ...run('E5 G5 C6 E6', 0.08, 0.42, 0.8),
    ],
    room: 0.35,
    level: -2,
  },
  rankNewSeason: {
    voices: [
      drum(0),
      ...['C4', 'E4', 'G4'].map((note) => horn(note, 0, 0.35, 0.4)),
      ...['F4', 'A4', 'C5'].map((note) => horn(note, 0.36, 0.35, 0.4)),
      ...['G4', 'C5', 'E5'].map((note) => horn(note, 0.72, 1.3, 0.45)),
      drum(0.72),
      glass('G6', 0.78, 1.2, { volume: 0.3 }),
    ],
    room: 0.4,
    level: -1,
  },

  // ---- camp --------------------------------------------------------------------------------------------------------
  build: {
    voices: [0, 0.22, 0.44, 0.66].flatMap((at, i) => [
      knock(i % 2 ? 290 : 250, at),
      clink(1250, at + 0.004, 0.12, 0.25),
    ]),
    room: 0.15,
    level: -5,
  },
  buildComplete: {
    voices: [...thud(110, 0, 0.25), ...chord('C5 E5 G5', 0.12, 0.5), ...chord('C5 G5 C6 E6', 0.34, 1.1)],
    room: 0.3,
    level: -3,
  },
  Footsteps: { voices: [0, 0.26].flatMap((at, i) => thud(i ? 105 : 92, at, 0.09, 0.8)), loop: 0.52, level: -11 },
  zoulu_xiayiguan: {
    voices: [0, 0.2, 0.4, 0.6].flatMap((at, i) => thud(i % 2 ? 105 : 92, at, 0.09, 1 - i * 0.15)),
    level: -9,
  },
  flag: {
    voices: [whoosh(0, 0.18, 700, 1800, 0.6), ...thud(130, 0.16, 0.2), ...run('G5 C6', 0.09, 0.24, 0.5)],
    room: 0.2,
    level: -4,
  },
  towerMove: {
    voices: [{ wave: 'noise', pitch: 90, length: 0.9, attack: 0.15, hold: 0.4, dark: 420 }, ...thud(70, 0.8, 0.3, 0.8)],
    level: -6,
  },
  towerOpen: {
    voices: [
      { wave: 'noise', pitch: 140, length: 0.6, attack: 0.1, hold: 0.25, dark: [300, 900] },
      clink(420, 0, 0.3, 0.4),
      ...thud(85, 0.55, 0.3),
    ],
    room: 0.3,
    level: -4,
  },
  adventureStart: {
    voices: [horn('C4', 0, 0.2), horn('G4', 0.2, 0.2), horn('C5', 0.4, 0.8), drum(0), drum(0.4)],
    room: 0.3,
    level: -4,
  },
  adventureEnd: {
    voices: [horn('G4', 0, 0.18, 0.5), horn('E4', 0.18, 0.18, 0.5), horn('C4', 0.36, 0.6, 0.5), ...coin(0.45, 0.5)],
    room: 0.3,
    level: -5,
  },

  // ---- summoning heroes and beasts ----------------------------------------------------------------------------------
  zhaomu_show: {
    voices: [whoosh(0, 0.45, 300, 2200, 0.6), bell('G4', 0.18, 0.6), bell('D5', 0.26, 0.7)],
    room: 0.25,
    level: -5,
  },
  zhaomu_switch: { voices: [knock(720), bell('C6', 0, 0.08, { volume: 0.3 })], level: -9 },
  zhaomu_get: {
    voices: [...thud(100, 0, 0.3, 0.8), ...run('C5 E5 G5 C6 E6 G6', 0.05, 0.08, 0.7), ...chord('C5 G5 E6', 0.42, 1.2)],
    room: 0.35,
    level: -2,
  },
  beastSummon2: {
    voices: [whoosh(0, 0.5, 250, 2400, 0.7), ...run('A4 C5 E5 A5', 0.08, 0.2, 0.8)],
    room: 0.35,
    level: -4,
  },
  beastSummon3: {
    voices: [
      whoosh(0, 0.6, 200, 3000, 0.8),
      drum(0.4),
      ...run('A4 C5 E5 A5 C6 E6', 0.07, 0.25, 0.8),
      ...chord('A4 E5 C6 A5', 0.7, 1.5),
    ],
    room: 0.4,
    level: -1,
  },
  beastCombine: {
    voices: [
      whoosh(0, 0.5, 300, 2600, 0.6),
      ...thud(90, 0.42, 0.35),
      ...chord('D5 A5 D6', 0.46, 1.2),
      glass('A6', 0.5, 0.9, { volume: 0.3 }),
    ],
    room: 0.35,
    level: -3,
  },
  beastSkillStart: {
    voices: [
      {
        wave: 'saw',
        pitch: [95, 210],
        length: 0.6,
        attack: 0.08,
        hold: 0.25,
        dark: [500, 1500],
        tremolo: [27, 0.5],
        volume: 0.7,
      },
      whoosh(0.05, 0.5, 300, 2400, 0.7),
      drum(0),
    ],
    room: 0.3,
    level: -3,
  },

  // ---- lucky wheel and ball -----------------------------------------------------------------------------------------
  wheel_spin: { voices: [knock(980), knock(1300, 0.006, 0.3)], level: -11, vary: 0.3 },
  wheel_stop: { voices: [...run('C5 E5 G5 C6', 0.06, 0, 0.4), ...chord('E5 G5 C6 E6', 0.28, 1)], room: 0.3, level: -4 },
  balloon_pop: {
    voices: [{ wave: 'noise', length: 0.05, dark: [7000, 1200] }, pop(900, 0, 0.35, 0.07, 0.9)],
    level: -7,
    vary: 1.5,
  },
  dance_reward1: {
    voices: Array.from({ length: 16 }, (_, i): ReturnType<typeof drum>[] => [
      { wave: 'noise', at: i * 0.06, length: 0.08, volume: i % 4 ? 0.5 : 0.9, dark: 2600, thin: 500 },
    ]).flat(),
    loop: 0.96,
    level: -8,
  },
  dance_reward2: {
    voices: [
      { wave: 'noise', length: 0.5, dark: [6000, 1500], thin: 700, volume: 0.6 },
      drum(0),
      ...run('C5 E5 G5 C6 E6 G6', 0.05, 0.04, 0.7),
      ...['C4', 'G4', 'E5'].map((note) => horn(note, 0.32, 1.1, 0.4)),
    ],
    room: 0.35,
    level: -1,
  },
} satisfies Record<string, Sound>;

/*
 * Writes two pieces of music as score data. Chord strings, with one four-beat bar per chord, are
 * expanded by `pattern` and `held` into accompaniment, while melodies and drum rhythms are spelled
 * out as note strings. Parts refer to their score's instruments by key and start at the beat in
 * `from`. Sections exist only as matching offsets, so lengthening a chord string also means
 * adjusting later `from` values, repeat counts and `beats`.
 */
import type { Instrument, Score } from '#engine/audio/Score';
import { held, pattern, times } from './_harmony.ts';

const guitar: Instrument = { wave: 'string', length: 1.9, dark: [2600, 900], volume: 0.75 };
const flute: Instrument = {
  wave: 'triangle',
  length: 0.22,
  attack: 0.05,
  sustains: true,
  vibrato: [5.2, 0.13],
  dark: 2100,
  volume: 0.34,
};
const musicBox: Instrument = { wave: 'sine', length: 1.1, bell: [3, 0.7], dark: 4200, volume: 0.36 };
/**
 * Both scores use this object, so a change here affects the camp and the battle music alike.
 */
const pad: Instrument = { wave: 'saw', length: 0.9, attack: 0.5, sustains: true, dark: 620, volume: 0.13 };
const bass: Instrument = { wave: 'triangle', length: 0.9, attack: 0.01, dark: 480, volume: 0.62 };

// ---- camp music -----------------------------------------------------------------------------------------------------

const VERSE = 'C G/B Am F C F Dm G';
const BRIDGE = 'Am Em F C Dm G F G';
/**
 * Four sections of 8 chords make 32 bars, or 128 beats, starting at beats 0, 32, 64 and 96.
 */
const CAMP = `${VERSE} ${VERSE} ${BRIDGE} ${VERSE}`;

/**
 * Eight bars over VERSE. A note without a length has to keep the previous one for its bar to fill:
 * `E5:1 C5 D5 E5` is four beats.
 */
const tune = [
  'E5:1.5 G5:.5 A5:1 G5:1 | D5:1.5 E5:.5 G5:2 | E5:1 C5 D5 E5 | C5:1 A4 C5:2',
  'E5:1.5 G5:.5 C6:1 A5:1 | A5:1 G5:.5 F5:.5 A5:2 | F5:1 E5:.5 D5:.5 F5:1 A5:1 | G5:3 -:1',
].join(' | ');
/**
 * Also written over VERSE. It follows `tune` in the second section and sounds together with it in
 * the last, so the two must fit each other bar by bar.
 */
const answer = [
  'C5:1 E5:.5 G5:.5 E5:2 | D5:1 G5:.5 B5:.5 G5:2 | A5:1 G5 E5 C5 | A4:1 C5:.5 D5:.5 C5:2',
  'C5:1 E5:.5 G5:.5 C6:2 | A5:1.5 G5:.5 F5:2 | D5:1 F5:.5 E5:.5 D5:2 | B4:1 D5:1 G4:2',
].join(' | ');
/**
 * Eight bars over BRIDGE, hence its single entry at beat 64.
 */
const song = [
  'A5:2 G5:1 E5:1 | G5:2 E5:1 D5:1 | C5:1 D5:.5 E5:.5 F5:1 A5:1 | G5:3 -:1',
  'F5:1.5 E5:.5 D5:1 F5:1 | E5:1 D5 B4 D5 | C5:1 D5 E5 F5 | G5:2 -:2',
].join(' | ');

/** A soft shaker with an accent on the offbeat. */
const SHAKER = '-:.5 x x x - x x! x';

/**
 * Each digit string must fill a bar: eight digits of 0.5 beats or four of 1. The 24 shaker bars
 * from beat 32 and the 16 knock bars from beat 64 both end at 128.
 */
const bgm: Score = {
  tempo: 92,
  beats: 128,
  instruments: {
    guitar,
    flute,
    musicBox,
    pad,
    bass,
    shaker: { wave: 'noise', length: 0.09, attack: 0.015, thin: 2400, dark: 5200, volume: 0.1 },
    knock: { wave: 'sine', pitch: [330, 240], length: 0.09, bell: [2.6, 0.8], volume: 0.16 },
  },
  parts: [
    { play: 'guitar', notes: pattern(CAMP, '01234321', 0.5), volume: 0.5 },
    { play: 'bass', notes: pattern(CAMP, '0-1-', 1), volume: 0.7 },
    { play: 'pad', notes: held(CAMP) },
    { play: 'flute', notes: tune },
    { play: 'musicBox', from: 32, notes: answer },
    { play: 'flute', from: 64, notes: song },
    { play: 'musicBox', from: 64, notes: pattern(BRIDGE, '--4-3-4-', 0.5, 1), volume: 0.5 },
    { play: 'flute', from: 96, notes: tune, volume: 0.8 },
    { play: 'musicBox', from: 96, notes: answer, volume: 0.6 },
    { play: 'shaker', from: 32, notes: times(24, SHAKER) },
    { play: 'knock', from: 64, notes: times(16, '-:1 x -:1.5 x:.5') },
  ],
  room: 0.35,
  level: -9,
};

// ---- battle music ---------------------------------------------------------------------------------------------------

const MARCH = 'Am Am F G Am C F E';
const CHARGE = 'F G Em Am F G E E';
/**
 * 4 + 8 + 8 + 8 + 4 + 8 chords make 40 bars, or 160 beats, with sections at beats 0, 16, 48, 80,
 * 112 and 128.
 */
const BATTLE = `Am Am F G ${MARCH} ${MARCH} ${CHARGE} Am F Am E ${MARCH}`;

/**
 * Eight bars over MARCH. The closing G#4 belongs to the E chord of the last bar, whose notes
 * include G#3.
 */
const theme = [
  'A4:1 C5:.5 D5:.5 E5:1 D5:.5 C5:.5 | A4:1.5 G4:.5 A4:2 | A4:1 C5:.5 D5:.5 F5:1 E5:.5 D5:.5 | D5:1.5 B4:.5 D5:2',
  'E5:1 G5:.5 E5:.5 D5:1 C5:.5 D5:.5 | E5:1.5 D5:.5 C5:2 | C5:.5 D5 E5:1 F5:.5 E5 D5:1 | E5:1 D5:.5 C5:.5 B4:1 G#4:1',
].join(' | ');
/**
 * Eight bars over CHARGE; the final rest leaves two beats free before the break at 112.
 */
const charge = [
  'F5:1.5 E5:.5 C5:2 | G5:1.5 F5:.5 D5:2 | E5:1 G5 B5 G5 | A5:3 G5:1',
  'A5:1 G5:.5 F5:.5 E5:1 F5:1 | G5:1 F5:.5 E5:.5 D5:1 E5:1 | E5:1 G#5 B5 G#5 | E5:2 -:2',
].join(' | ');

/**
 * The snare unit `-:1 x` lasts two beats, so 24 repeats cover 48 beats: 16 to 64, then 64 to 112.
 * Snare and hat pause from 112 to 128, where the kick drops to one hit per bar and the tom fills
 * in, ending with eight hits that lead into the last march.
 */
const beijing1: Score = {
  tempo: 132,
  beats: 160,
  instruments: {
    lead: {
      wave: 'square',
      length: 0.16,
      attack: 0.015,
      sustains: true,
      vibrato: [5.5, 0.12],
      dark: 1900,
      volume: 0.2,
    },
    harp: { wave: 'string', length: 1, dark: [3000, 1200], volume: 0.6 },
    brass: { wave: 'saw', length: 0.3, attack: 0.03, dark: [1300, 600], volume: 0.17 },
    pad,
    bass: { wave: 'saw', length: 0.3, attack: 0.006, dark: [620, 300], volume: 0.55 },
    kick: { wave: 'sine', pitch: [150, 48], length: 0.24, bell: [1.6, 0.6], volume: 0.85 },
    snare: { wave: 'noise', length: 0.16, dark: [3600, 1200], thin: 260, volume: 0.34 },
    tom: { wave: 'sine', pitch: [190, 88], length: 0.3, bell: [1.5, 0.5], volume: 0.6 },
    hat: { wave: 'noise', length: 0.05, dark: 6000, thin: 3000, volume: 0.13 },
  },
  parts: [
    { play: 'bass', notes: pattern(BATTLE, '00100010', 0.5) },
    { play: 'pad', notes: held(BATTLE), volume: 0.8 },
    { play: 'harp', notes: pattern('Am Am F G', '23432343', 0.5, 1), volume: 0.5 },
    { play: 'lead', from: 16, notes: theme },
    { play: 'lead', from: 48, notes: theme },
    { play: 'harp', from: 48, notes: pattern(MARCH, '24324232', 0.5, 1), volume: 0.4 },
    { play: 'lead', from: 80, notes: charge },
    { play: 'brass', from: 80, notes: pattern(CHARGE, '2-22--2-', 0.5), volume: 1 },
    { play: 'harp', from: 112, notes: pattern('Am F Am E', '23432343', 0.5, 1), volume: 0.6 },
    { play: 'lead', from: 128, notes: theme },
    { play: 'brass', from: 128, notes: pattern(MARCH, '2--2--2-', 0.5), volume: 0.9 },
    { play: 'kick', notes: times(28, 'x:1.5 x:.5 x:1.5 x:.5') },
    { play: 'kick', from: 112, notes: times(4, 'x:4') },
    { play: 'kick', from: 128, notes: times(8, 'x:1.5 x:.5 x:1.5 x:.5') },
    { play: 'snare', from: 16, notes: times(24, '-:1 x') },
    { play: 'snare', from: 64, notes: times(24, '-:1 x') },
    { play: 'snare', from: 128, notes: times(16, '-:1 x') },
    { play: 'tom', from: 112, notes: `${times(3, '-:2 x:.5 x - x')} | x:.5 x x x x x x x!` },
    { play: 'hat', from: 16, notes: times(24, '-:.5 x - x - x x:.25 x x:.5') },
    { play: 'hat', from: 128, notes: times(8, '-:.5 x - x - x x:.25 x x:.5') },
  ],
  room: 0.16,
  level: -8,
};

export default { bgm, beijing1 };

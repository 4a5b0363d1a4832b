/*
 * Checks the synthesis, the note parser and how a source keeps time. Nothing here opens an audio
 * device, so playback is judged by the clock alone. That clock is moved by hand and put back after
 * each test, while the samples are read straight from the clips, which finishes their synthesis
 * synchronously.
 */
import { afterEach, expect, test } from 'vitest';
import { clock, ManualTime } from '../core/Clock.ts';
import { AudioClip } from './AudioClip.ts';
import { AudioSource } from './AudioSource.ts';
import { pitchOf, voicesOf } from './Score.ts';

const blip = AudioClip.ofSound('blip', { voices: [{ wave: 'sine', pitch: 440, length: 0.5 }] });
/**
 * The voice lasts 3 s in a loop of 1 s, so its later seconds are added on top of the first.
 */
const hum = AudioClip.ofSound('hum', { voices: [{ wave: 'sine', pitch: 100, length: 3, hold: 2.9 }], loop: 1 });

afterEach(() => clock.reset());

const peakOf = (samples: Float32Array): number => samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);

test('without a device a source keeps time and stays silent', () => {
  const time = new ManualTime(0);
  clock.source = time;
  const source = new AudioSource();
  source.playOnce();
  source.clip = blip;
  source.play();
  source.playOnce();
  time.advance(300);
  expect(source.playing).toBe(true);
  source.pause();
  time.advance(5000);
  source.play();
  // The pause kept 0.3 s, so this reaches 0.45 s of 0.5, and the next 100 ms pass the end.
  time.advance(150);
  expect(source.playing).toBe(true);
  time.advance(100);
  expect(source.playing).toBe(false);

  source.clip = hum;
  source.loop = true;
  source.play();
  time.advance(60_000);
  expect(source.playing).toBe(true);
  source.stop();
  expect(source.playing).toBe(false);
});

test('loud and quiet recipes are normalised to the same loudness without clipping', () => {
  const peaks = [0.01, 1, 40].map((volume) => {
    const voices = [{ wave: 'triangle' as const, pitch: 440, length: 0.5, hold: 0.3, volume }];
    return peakOf(AudioClip.ofSound('tone', { voices }).channels[0] as Float32Array);
  });
  expect(peaks[0]).toBeCloseTo(peaks[1] as number, 3);
  expect(peaks[2]).toBeCloseTo(peaks[1] as number, 3);
  // Soft clipping levels off at 0.85, however high the gain.
  expect(peaks[1]).toBeLessThan(0.86);
});

test('a loop joins its end to its beginning', () => {
  const [samples = new Float32Array()] = hum.channels;
  expect(samples).toHaveLength(44100);
  // The largest step between neighbours in about four and a half periods of the 100 Hz tone; a
  // click at the seam would exceed it.
  const step = Math.max(...samples.slice(1, 2000).map((value, i) => Math.abs(value - (samples[i] as number))));
  expect(Math.abs((samples[0] as number) - (samples.at(-1) as number))).toBeLessThanOrEqual(step * 1.1);
});

test('parses notes: a length applies until it changes, chords sound together, rests are silent', () => {
  expect(pitchOf('A4')).toBe(440);
  expect(pitchOf('C5')).toBeCloseTo(523.25, 2);
  expect(pitchOf('Bb3')).toBeCloseTo(233.08, 2);
  const score = {
    tempo: 60,
    beats: 8,
    instruments: { harp: { wave: 'string' as const, length: 1 }, drum: { wave: 'noise' as const, length: 0.1 } },
    parts: [
      { play: 'harp', notes: 'A4:2 C4+E4!:1 | -:.5 A4' },
      { play: 'drum', from: 4, notes: 'x' },
    ],
  };
  // A beat is one second here. The accent raises both notes of the chord, and the last A4 starts
  // at 2 + 1 + 0.5.
  expect(voicesOf(score).map(({ at, volume }) => [at, volume])).toEqual([
    [0, 1],
    [2, 1.35],
    [2, 1.35],
    [3.5, 1],
    [4, 1],
  ]);
  expect(() => voicesOf({ ...score, parts: [{ play: 'harp', notes: 'H4' }] })).toThrow('"H4" is not a note');
});

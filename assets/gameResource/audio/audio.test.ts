/*
 * Renders the battle, interface and skill sounds to clips and checks their samples against limits
 * on loudness, length, peak and ending. Each check yields a text or an empty string, so a failing
 * run lists the faulty sounds by name with their defects.
 */
import { expect, test } from 'vitest';
import { AudioClip } from '#engine/audio/AudioClip';
import { loudest } from '#engine/audio/mix';
import type { Sound } from '#engine/audio/Sound';
import battle from './battle.ts';
import interfaceSounds from './interface.ts';
import skills from './skills.ts';

const sounds: Record<string, Sound> = { ...battle, ...interfaceSounds, ...skills };

/** Returns the perceived peak loudness in decibels. */
function loudness({ channels, rate }: AudioClip): number {
  // `loudest` is a generator, so it is stepped until done and only its return value counts.
  const work = loudest(channels, rate);
  for (;;) {
    const { done, value } = work.next();
    // An amplitude of 0.1 gives -20 dB; silence gives -Infinity and so fails the lower limit.
    if (done) return 20 * Math.log10(value);
  }
}

/** Returns the audible defects of a clip. */
function faultsOf(clip: AudioClip, loops: boolean): string[] {
  const [samples = new Float32Array()] = clip.channels;
  const [first = 0, last = 0] = [samples[0], samples.at(-1)];
  // A loop may jump no further than this from its last sample back to its first.
  const steepest = samples.reduce((most, value, i) => Math.max(most, Math.abs(value - (samples[i - 1] ?? value))), 0);
  const loud = loudness(clip);
  return [
    loud > -32 && loud < -12 ? '' : `${loud.toFixed(1)} dB`,
    clip.duration < 3 ? '' : `${clip.duration} s long`,
    samples.every((value) => Math.abs(value) < 0.9) ? '' : 'clipped',
    (loops ? Math.abs(first - last) <= steepest : Math.abs(last) < 0.01) ? '' : 'clicks at its end',
  ].filter(Boolean);
}

test('every sound is audible, not too loud, not too long and ends without a click', () => {
  const faults = Object.entries(sounds).map(([name, sound]) => [
    name,
    faultsOf(AudioClip.ofSound(name, sound), sound.loop !== undefined),
  ]);
  expect(faults.filter(([, found]) => found?.length)).toEqual([]);
});

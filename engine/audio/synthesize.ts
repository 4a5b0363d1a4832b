import type { Glide, Voice } from './Sound.ts';

const TURN = Math.PI * 2;
/** An envelope decays to a thousandth of its peak. */
const SILENCE = Math.log(1000);
/** Samples between two updates of a filter's cutoff. */
const STEP = 32;

/** A seeded noise generator, so that a recipe always gives the same sound. */
function noiseMaker(seed: number): () => number {
  let state = seed | 0 || 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 0x80000000;
  };
}

const first = (glide: Glide): number => (typeof glide === 'number' ? glide : glide[0]);
/** The factor per sample of an exponential glide. */
const growth = (glide: Glide, count: number): number =>
  typeof glide === 'number' ? 1 : (glide[1] / glide[0]) ** (1 / count);

const shapes = {
  sine: (phase: number) => Math.sin(phase * TURN),
  triangle: (phase: number) => 1 - 4 * Math.abs(phase - 0.5),
  square: (phase: number) => Math.tanh(Math.sin(phase * TURN) * 6) * 0.7,
  saw: (phase: number) => (1 - 2 * phase) * Math.min(1, Math.min(phase, 1 - phase) * 40) * 0.7,
};

/** Synthesises one voice at the sample rate `rate`, ignoring its start time. */
export function renderVoice(voice: Voice, rate: number): Float32Array {
  const samples = new Float32Array(Math.max(1, Math.round(voice.length * rate)));
  if (voice.wave === 'string') pluck(samples, voice, rate);
  else oscillate(samples, voice, rate);
  shape(samples, voice, rate);
  if (voice.dark !== undefined) filter(samples, voice.dark, rate, false);
  if (voice.thin !== undefined) filter(samples, voice.thin, rate, true);
  return samples;
}

function oscillate(samples: Float32Array, { wave, pitch: given, bell, vibrato }: Voice, rate: number): void {
  const count = samples.length;
  const pitch = given ?? rate;
  const random = noiseMaker(count + 7);
  let hertz = first(pitch);
  const bend = growth(pitch, count);
  const [ratio, strength] = bell ?? [0, 0];
  const [swings, depth] = vibrato ?? [0, 0];
  let phase = 0;
  let ring = 0;
  let grain = random();
  const form = wave === 'noise' || wave === 'string' ? null : shapes[wave];
  for (let i = 0; i < count; i++) {
    const sway = depth ? 2 ** ((Math.sin((i / rate) * swings * TURN) * depth) / 12) : 1;
    phase += (hertz * sway) / rate;
    hertz *= bend;
    if (phase >= 1) {
      phase -= Math.floor(phase);
      grain = random();
    }
    if (!form) {
      samples[i] = grain;
      continue;
    }
    let at = phase;
    if (strength) {
      ring += (hertz * ratio) / rate;
      at += (Math.sin(ring * TURN) * strength * (1 - i / count) ** 3) / TURN;
      at -= Math.floor(at);
    }
    samples[i] = form(at);
  }
}

/** A plucked string: a burst of noise circulates through a smoothing delay line. */
function pluck(samples: Float32Array, { pitch = 220 }: Voice, rate: number): void {
  const count = samples.length;
  const random = noiseMaker(count + 3);
  // Averaging two neighbours delays by half a sample.
  const period = rate / first(pitch) - 0.5;
  const whole = Math.floor(period);
  const part = period - whole;
  let soft = 0;
  for (let i = 0; i < count; i++) {
    if (i <= whole + 2) {
      soft += (random() - soft) * 0.4;
      samples[i] = soft * 2;
      continue;
    }
    const a = samples[i - whole] as number;
    const b = samples[i - whole - 1] as number;
    const c = samples[i - whole - 2] as number;
    samples[i] = ((a + b) * (1 - part) + (b + c) * part) * 0.498;
  }
}

function shape(samples: Float32Array, { attack = 0.002, hold = 0, volume = 1, tremolo }: Voice, rate: number): void {
  const rise = Math.max(1, attack * rate);
  const stay = rise + hold * rate;
  const decay = Math.exp(-SILENCE / Math.max(1, samples.length - stay));
  const [swings, depth] = tremolo ?? [0, 0];
  let loud = volume;
  for (let i = 0; i < samples.length; i++) {
    if (i >= stay) loud *= decay;
    const edge = Math.min(1, i / rise, (samples.length - i) / 200);
    const swing = depth ? 1 - depth * (0.5 + 0.5 * Math.sin((i / rate) * swings * TURN)) : 1;
    samples[i] = (samples[i] as number) * loud * edge * swing;
  }
}

/** Two one-pole filters in series: low-pass, or high-pass with `high`. */
function filter(samples: Float32Array, edge: Glide, rate: number, high: boolean): void {
  const bend = growth(edge, samples.length) ** STEP;
  let hertz = first(edge);
  let share = 0;
  let one = 0;
  let two = 0;
  for (let i = 0; i < samples.length; i++) {
    if (i % STEP === 0) {
      share = 1 - Math.exp((-TURN * hertz) / rate);
      hertz *= bend;
    }
    const now = samples[i] as number;
    one += (now - one) * share;
    two += (one - two) * share;
    samples[i] = high ? now - two : two;
  }
}

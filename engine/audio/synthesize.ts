import type { Glide, Voice } from './Sound.ts';

const TURN = Math.PI * 2;
/** An envelope decays to a thousandth of its peak. */
const SILENCE = Math.log(1000);
/** Samples between two updates of a filter's cutoff. */
const STEP = 32;
/** Samples processed between two yields, which takes a slow phone about two milliseconds. */
const BLOCK = 4096;

/** Processes the samples from one index up to another. Called for one block after the other. */
type Stage = (from: number, to: number) => void;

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

/** Synthesises one voice at the sample rate `rate`, ignoring its start time. Yields after every block. */
export function* renderVoice(voice: Voice, rate: number): Generator<void, Float32Array> {
  const samples = new Float32Array(Math.max(1, Math.round(voice.length * rate)));
  const stages = [(voice.wave === 'string' ? pluck : oscillate)(samples, voice, rate), shape(samples, voice, rate)];
  if (voice.dark !== undefined) stages.push(filter(samples, voice.dark, rate, false));
  if (voice.thin !== undefined) stages.push(filter(samples, voice.thin, rate, true));
  for (const stage of stages) {
    for (let from = 0; from < samples.length; from += BLOCK) {
      stage(from, Math.min(from + BLOCK, samples.length));
      yield;
    }
  }
  return samples;
}

function oscillate(samples: Float32Array, { wave, pitch: given, bell, vibrato }: Voice, rate: number): Stage {
  const count = samples.length;
  const pitch = given ?? rate;
  const random = noiseMaker(count + 7);
  const bend = growth(pitch, count);
  const [ratio, strength] = bell ?? [0, 0];
  const [swings, depth] = vibrato ?? [0, 0];
  const form = wave === 'noise' || wave === 'string' ? null : shapes[wave];
  let state = { hertz: first(pitch), phase: 0, ring: 0, grain: random() };
  return (from, to) => {
    let { hertz, phase, ring, grain } = state;
    for (let i = from; i < to; i++) {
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
    state = { hertz, phase, ring, grain };
  };
}

/** A plucked string: a burst of noise circulates through a smoothing delay line. */
function pluck(samples: Float32Array, { pitch = 220 }: Voice, rate: number): Stage {
  const random = noiseMaker(samples.length + 3);
  // Averaging two neighbours delays by half a sample.
  const period = rate / first(pitch) - 0.5;
  const whole = Math.floor(period);
  const part = period - whole;
  let soft = 0;
  return (from, to) => {
    for (let i = from; i < to; i++) {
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
  };
}

function shape(samples: Float32Array, { attack = 0.002, hold = 0, volume = 1, tremolo }: Voice, rate: number): Stage {
  const rise = Math.max(1, attack * rate);
  const stay = rise + hold * rate;
  const decay = Math.exp(-SILENCE / Math.max(1, samples.length - stay));
  const [swings, depth] = tremolo ?? [0, 0];
  let last = volume;
  return (from, to) => {
    let loud = last;
    for (let i = from; i < to; i++) {
      if (i >= stay) loud *= decay;
      const edge = Math.min(1, i / rise, (samples.length - i) / 200);
      const swing = depth ? 1 - depth * (0.5 + 0.5 * Math.sin((i / rate) * swings * TURN)) : 1;
      samples[i] = (samples[i] as number) * loud * edge * swing;
    }
    last = loud;
  };
}

/** Two one-pole filters in series: low-pass, or high-pass with `high`. */
function filter(samples: Float32Array, edge: Glide, rate: number, high: boolean): Stage {
  const bend = growth(edge, samples.length) ** STEP;
  let state = { hertz: first(edge), share: 0, one: 0, two: 0 };
  return (from, to) => {
    let { hertz, share, one, two } = state;
    for (let i = from; i < to; i++) {
      if (i % STEP === 0) {
        share = 1 - Math.exp((-TURN * hertz) / rate);
        hertz *= bend;
      }
      const now = samples[i] as number;
      one += (now - one) * share;
      two += (one - two) * share;
      samples[i] = high ? now - two : two;
    }
    state = { hertz, share, one, two };
  };
}

import type { Voice } from './Sound.ts';
import { renderVoice } from './synthesize.ts';

/** One channel, or left and right. */
export type Samples = Float32Array<ArrayBuffer>[];

export interface Mix {
  voices: readonly Voice[];
  seconds: number;
  /** Sample rate in hertz. */
  rate: number;
  /** Samples past the end wrap around to the start. */
  loops?: boolean;
  stereo?: boolean;
  room?: number;
  /** Gain in decibels relative to the normalised loudness. */
  level?: number;
}

/** Every sound is normalised so that its loudest window has this RMS level; the window's length is in seconds. */
const LOUDNESS = 0.16;
const WINDOW = 0.12;
const PEAK = 0.85;
/** Samples processed between two yields. */
const BLOCK = 30_000;

/** Mixes the voices. Yields regularly, so that a long piece can be synthesised between frames. */
export function* mix(recipe: Mix): Generator<void, Samples> {
  const { voices, seconds, rate, loops = false, stereo = false, room = 0, level = 0 } = recipe;
  const count = Math.round(seconds * rate);
  const channels: Samples = Array.from({ length: stereo ? 2 : 1 }, () => new Float32Array(count));
  const rendered = new Map<string, Float32Array>();
  for (const voice of voices) {
    const { at = 0, volume = 1, pan = 0, ...tone } = voice;
    const key = JSON.stringify(tone);
    let samples = rendered.get(key);
    if (!samples) {
      samples = yield* renderVoice(tone, rate);
      rendered.set(key, samples);
    }
    for (const [i, channel] of channels.entries()) {
      const share = stereo ? Math.sqrt(i === 0 ? 1 - pan : 1 + pan) : 1;
      add(channel, samples, Math.round(at * rate), volume * share, loops);
    }
    yield;
  }
  for (const [i, channel] of channels.entries()) if (room > 0) yield* addReverb(channel, room, rate, loops, i * 23);
  const loud = yield* loudest(channels, rate);
  if (loud > 0) yield* scale(channels, (LOUDNESS / loud) * 10 ** (level / 20));
  return channels;
}

function add(channel: Float32Array, samples: Float32Array, start: number, volume: number, loops: boolean): void {
  const { length } = channel;
  const end = loops ? samples.length : Math.min(samples.length, length - start);
  for (let i = 0, at = start % length; i < end; i++, at++) {
    if (at === length) at = 0;
    channel[at] = (channel[at] as number) + (samples[i] as number) * volume;
  }
}

/** Adds small-room reverb; `spread` (in samples) varies the delays between the two channels. */
function* addReverb(
  channel: Float32Array,
  share: number,
  rate: number,
  loops: boolean,
  spread: number,
): Generator<void, void> {
  const dry = channel.slice();
  for (const seconds of [0.0297, 0.0371, 0.0411, 0.0533]) {
    const line = new Float32Array(Math.round(seconds * rate) + spread);
    let soft = 0;
    let at = 0;
    // A loop starts with the reverb of its own last second.
    for (let i = loops ? -Math.min(dry.length, rate) : 0; i < dry.length; i++) {
      const out = line[at] as number;
      soft += (out - soft) * 0.5;
      line[at] = (dry[i < 0 ? i + dry.length : i] as number) + soft * 0.74;
      if (++at === line.length) at = 0;
      if (i >= 0) channel[i] = (channel[i] as number) + out * share * 0.3;
      if (i % BLOCK === 0) yield;
    }
  }
}

/** Root mean square of the loudest window. Low frequencies are weighted down, as the ear does. */
export function* loudest(channels: readonly Float32Array[], rate: number): Generator<void, number> {
  const stretch = Math.round(WINDOW * rate);
  let most = 0;
  for (const channel of channels) {
    const squares = new Float32Array(stretch);
    let sum = 0;
    let low = 0;
    for (let i = 0, at = 0; i < channel.length; i++) {
      const value = channel[i] as number;
      low += ((value - low) * 1100) / rate;
      const square = (value - low * 0.8) ** 2;
      sum += square - (squares[at] as number);
      squares[at] = square;
      if (++at === stretch) at = 0;
      if (sum > most) most = sum;
      if (i % BLOCK === 0) yield;
    }
  }
  return Math.sqrt(most / stretch);
}

/** Applies the gain, soft-clipping peaks above half of the limit. */
function* scale(channels: Samples, gain: number): Generator<void, void> {
  const bend = PEAK / 2;
  for (const channel of channels) {
    for (let i = 0; i < channel.length; i++) {
      const value = (channel[i] as number) * gain;
      const over = Math.abs(value) - bend;
      channel[i] = over <= 0 ? value : Math.sign(value) * bend * (1 + Math.tanh(over / bend));
      if (i % BLOCK === 0) yield;
    }
  }
}

/*
 * Runs the speaker and its sources against a fake page, audio device and clock. Events on the page
 * open, stop and resume the device, and each started playback leaves its buffer's name in a list
 * that is emptied whenever it is read. The speaker and its device are shared by all tests, so
 * state such as finished buffers carries over; clips are therefore made anew in each test.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { clock, ManualTime } from '../core/Clock.ts';
import { AudioClip } from './AudioClip.ts';
import { AudioSource } from './AudioSource.ts';
import { speaker } from './speaker.ts';

const time = new ManualTime(0);
const page = Object.assign(new EventTarget(), { hidden: false });
let device: Device;
const started: string[] = [];

/** An audio device that the system can stop. */
class Device extends EventTarget {
  state = 'suspended';
  isRefused = false;
  /**
   * Only music is stereo, so the channel count tells the two apart; every sound effect is called
   * click.
   */
  createBuffer = (channels: number) => ({ name: channels === 2 ? 'music' : 'click', copyToChannel() {} });
  suspend = async () => this.turn('suspended');

  constructor() {
    super();
    device = this;
  }

  /**
   * Without an await, the state changes before the call returns, so a test can check it right
   * after a touch. A refusal becomes a rejected promise.
   */
  async resume(): Promise<void> {
    if (this.isRefused) throw new Error('not allowed');
    this.turn('running');
  }

  turn(state: string): void {
    this.state = state;
    this.dispatchEvent(new Event('statechange'));
  }
}

/**
 * Stands in for all three node types. It has no gain parameter or stop method, so a source whose
 * main playback has started cannot be paused, stopped or replayed here.
 */
class AudioPart {
  connect = (next: unknown) => next;
  start = () => started.push(this.options.buffer.name);

  constructor(
    _device: Device,
    private readonly options: { buffer: { name: string } },
  ) {}
}

const touch = () => page.dispatchEvent(new Event('pointerup'));
const heard = () => started.splice(0);

beforeAll(() => {
  clock.source = time;
  const parts = { DynamicsCompressorNode: AudioPart, GainNode: AudioPart, AudioBufferSourceNode: AudioPart };
  for (const [name, value] of Object.entries({ ...parts, AudioContext: Device, window: page, document: page }))
    vi.stubGlobal(name, value);
  // Must follow the stubs: it does nothing without an AudioContext and adds its listeners to the
  // window of that moment.
  speaker.listen();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});
afterAll(() => {
  vi.unstubAllGlobals();
  clock.reset();
});

test('any touch resumes a device that the system has stopped, without the sounds of the meantime', async () => {
  const voices = [{ wave: 'sine' as const, pitch: 440, length: 0.1 }];
  const click = new AudioSource();
  click.clip = AudioClip.ofSound('click', { voices });
  const music = new AudioSource();
  music.loop = true;
  music.clip = AudioClip.ofScore('music', { tempo: 60, beats: 1, instruments: {}, parts: [] });

  music.play();
  touch();
  expect(heard()).toEqual(['music']);

  device.turn('interrupted');
  device.isRefused = true;
  touch();
  for (let i = 0; i < 5; i++) {
    click.playOnce();
    time.advance(1000);
  }
  expect(heard()).toEqual([]);

  device.isRefused = false;
  // Replaces the source's older request, which is 1000 ms old and past the limit of 250, so
  // exactly one click is heard.
  click.playOnce();
  touch();
  expect([device.state, heard()]).toEqual(['running', ['click']]);

  page.hidden = true;
  page.dispatchEvent(new Event('visibilitychange'));
  touch();
  expect(device.state).toBe('suspended');
  page.hidden = false;
  page.dispatchEvent(new Event('visibilitychange'));
  expect([device.state, heard()]).toEqual(['running', []]);
});

const idleCallback = (work: IdleRequestCallback) => setTimeout(work, 0, { didTimeout: false, timeRemaining: () => 9 });

test.each([
  ['idle callbacks', idleCallback],
  ['timers', undefined],
])('a sound that takes long to synthesise is heard the first time after idle moments (%s)', (_, idle) => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.stubGlobal('requestIdleCallback', idle);
  touch();
  // A slow phone: every step of the synthesis takes it 20 ms.
  vi.spyOn(time, 'uptime').mockImplementation(() => {
    // Each reading moves the clock past the end of a slice, so a slice does a single step of the
    // generator.
    time.advance(20);
    return time.now();
  });
  const made = vi.spyOn(device, 'createBuffer');
  const fanfare = (): AudioSource => {
    const source = new AudioSource();
    const voices = [1, 2, 3, 4].map((pitch) => ({ wave: 'sine' as const, pitch: 220 * pitch, length: 0.1 }));
    source.clip = AudioClip.ofSound('fanfare', { voices });
    return source;
  };
  const [late, win, revive, lost] = [fanfare(), fanfare(), fanfare(), fanfare()];
  const ahead = [win, revive, lost].map(({ clip }) => clip as AudioClip);

  late.playOnce();
  vi.runAllTimers();
  // At least six yields at two readings each take 240 ms; the last slice and the check make it
  // 280, too late to be heard.
  expect([made.mock.calls.length, heard()]).toEqual([1, []]);

  // Nothing is synthesised while the device is stopped.
  device.turn('interrupted');
  speaker.prepare(ahead);
  vi.runAllTimers();
  expect(made).toHaveBeenCalledTimes(1);
  device.turn('running');
  vi.advanceTimersToNextTimer();
  // Empties the queue after one slice of the first clip; the idle callback already scheduled then
  // finds nothing to do.
  speaker.prepare([]);
  vi.runAllTimers();
  expect(made).toHaveBeenCalledTimes(1);

  // A clip that is asked for comes before the others.
  speaker.prepare(ahead);
  lost.playOnce();
  const work = vi.spyOn(AudioClip.prototype, 'prepare');
  while (made.mock.calls.length < 2) vi.advanceTimersToNextTimer();
  // While a requested clip is being made, idle callbacks leave the queue alone.
  expect(new Set(work.mock.contexts)).toEqual(new Set([lost.clip]));
  lost.playOnce();
  expect(heard()).toEqual(['click']);
  vi.runAllTimers();
  win.playOnce();
  revive.playOnce();
  // One buffer per clip: the requested one, still in the queue, was not made twice.
  expect([made.mock.calls.length, heard()]).toEqual([4, ['click', 'click']]);
});

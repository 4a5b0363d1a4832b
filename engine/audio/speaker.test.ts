import { afterAll, beforeAll, expect, test, vi } from 'vitest';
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
  createBuffer = (channels: number) => ({ name: channels === 2 ? 'music' : 'click', copyToChannel() {} });
  suspend = async () => this.turn('suspended');

  constructor() {
    super();
    device = this;
  }

  async resume(): Promise<void> {
    if (this.isRefused) throw new Error('not allowed');
    this.turn('running');
  }

  turn(state: string): void {
    this.state = state;
    this.dispatchEvent(new Event('statechange'));
  }
}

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
  speaker.listen();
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

/*
 * Drives the exported audio functions on a test stage and checks which audio source methods they
 * reach, and in what order. Each test issues requests and then waits, because clips load
 * asynchronously and a start comes later than its request. Both tests use the one shared
 * `audioManager`, so the teardown resets it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AudioSource } from '#engine';
import { audioManager, pauseMusic, playMusic, playSound, resumeMusic, stopSound } from './audio.ts';
import './components.ts';
import { TestStage } from './TestStage.testing.ts';

let stage: TestStage;
/** Calls on audio sources, as "method clip". */
let calls: string[];

beforeEach(async () => {
  stage = await new TestStage().open();
  calls = [];
  for (const method of ['play', 'playOnce', 'pause', 'stop'] as const) {
    // A plain function rather than an arrow, so that `this` is the source and its clip's name can
    // be logged.
    vi.spyOn(AudioSource.prototype, method).mockImplementation(function (this: AudioSource) {
      calls.push(`${method} ${this.clip?.name}`);
    });
  }
});

afterEach(() => {
  // Clearing comes before unmuting: with no current music left, unmuting starts nothing.
  audioManager.clear();
  audioManager.MuteMusic(false);
  audioManager.MuteSound(false);
  vi.restoreAllMocks();
  stage.close();
});

/** Waits until the calls since the last check are exactly these. */
async function heard(...expected: string[]): Promise<void> {
  await vi.waitFor(() => expect(calls).toEqual(expected), { timeout: 10_000 });
  calls = [];
}

test('a sound is skipped within its cool-down, while muted, and when it is stopped during its load', async () => {
  playSound('win');
  stopSound('win');
  playSound('ui_click');
  await heard('playOnce ui_click');
  playSound('ui_click');
  await heard();
  playSound('ui_click', false, 0);
  stage.time.advance(30);
  playSound('ui_click');
  await heard('playOnce ui_click', 'playOnce ui_click');
  audioManager.MuteSound(true);
  // Muting stopped the known sources, which logged `stop` calls.
  calls = [];
  playSound('ui_click', false, 0);
  await heard();
});

test('only the latest music plays; it pauses and resumes, and one chosen while muted starts on unmuting', async () => {
  playMusic('beijing1');
  playMusic('bgm');
  await heard('play bgm');
  playMusic('bgm');
  pauseMusic();
  resumeMusic();
  await heard('pause bgm', 'play bgm');
  audioManager.MuteMusic(true);
  playMusic('beijing1');
  await stage.settle();
  expect(calls.filter((call) => call.startsWith('play'))).toEqual([]);
  audioManager.MuteMusic(false);
  // Unmuting stops the old sources before it plays, so only the last call is compared.
  await vi.waitFor(() => expect(calls.at(-1)).toBe('play beijing1'), { timeout: 10_000 });
});

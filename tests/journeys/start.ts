import { afterAll, expect, test } from 'vitest';
import { EGuideStep } from '#battle/levels/GuideConst';
import { TestPlayer } from '../../server/TestPlayer.testing.ts';
import type { Found } from '../../src/dev/GameHandle.ts';
import { attachHandle } from '../../tools/attachHandle.ts';
import { openGame } from '../../tools/browser.ts';
import { Touchscreen } from '../../tools/Touchscreen.ts';
import { playRun } from '../playRun.ts';

/** Seconds of the game to wait for a screen. Long, because the clock runs fast while a slow machine loads files. */
const PATIENCE = 900;

// The page that `npm start` serves, in a small window because a machine without a graphics card draws slowly.
const played = await openGame({ build: 'production', width: 240, height: 520, sharpness: 1 });
const { page } = played;
const phone = new Touchscreen(played);
afterAll(() => played.close());

const battle = async () => (await phone.state()).battle as { stage: number; floor: number };

/** Taps a button until it is gone: it may still be moving, or ignore taps while its panel opens. */
async function press(name: string): Promise<void> {
  await played.until(name, PATIENCE);
  await expect
    .poll(
      async () => {
        await phone.tap(name).catch(() => {});
        await phone.wait(1);
        return phone.find(name);
      },
      { timeout: 120_000 },
    )
    .toBeNull();
}

test('the production page has no test handle, and a touch starts the sound wherever it lands', async () => {
  await page.waitForSelector('canvas');
  expect(await page.evaluate(() => 'game' in globalThis)).toBe(false);
  await attachHandle(page);
  await played.until('btn_login', PATIENCE);
  await page.evaluate(() => {
    const Device = AudioContext;
    globalThis.AudioContext = class extends Device {
      constructor(options?: AudioContextOptions) {
        super(options);
        this.onstatechange = () => document.body.classList.toggle('sounds', this.state === 'running');
        addEventListener('call', () => this.suspend());
      }
    };
  });
  await page.touchscreen.tap(5, 200);
  await page.waitForSelector('body.sounds');

  // A phone stops the sound during a call, and does not start it again.
  await page.evaluate(() => dispatchEvent(new Event('call')));
  await page.waitForSelector('body:not(.sounds)');
  await page.touchscreen.tap(5, 200);
  await page.waitForSelector('body.sounds');
});

test('a tap on the rim of an edit box opens the keyboard, and a tap beside it closes it', async () => {
  await phone.wait(1);
  const box = (await phone.find('ed_account')) as Found;
  await phone.tapAt({ x: box.x, y: box.y + box.height / 2 - 4 });
  await phone.wait(0.5);
  expect(await page.locator('input:focus').count()).toBe(1);
  await phone.tapAt({ x: 15, y: 1000 });
  await page.waitForSelector('input', { state: 'detached' });
});

test('an edit box takes words from an input method and leaves names as they were typed', async () => {
  const keys = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    keys.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  const field = page.locator('input:focus');
  await phone.tap('ed_account');
  expect(await field.getAttribute('autocapitalize')).toBe('none');

  await compose('ni hao');
  await keys.send('Input.insertText', { text: '你好' });
  // Safari sends the key that confirmed the word after the end of the composition, with this code.
  await keys.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', windowsVirtualKeyCode: 229 });
  expect(await field.inputValue()).toBe('你好');

  await compose('anna');
  await phone.tap('ed_password');
  expect((await phone.find('ed_account'))?.text).toBe('你好anna');
  await played.type('ed_account', '');
});

test('a new player gets through the tutorial and the camp guides into chapter 2 by touch alone', async () => {
  await phone.type('ed_account', 'anna');
  await phone.type('ed_password', 'secret');
  await press('btn_login');
  await press('btn_start');
  await played.until('PrefabsGame_GuidePlot', PATIENCE);

  await played.speed(12);
  await playRun(phone, () => phone.find('btn_nextState'));
  await press('btn_nextState');
  await playRun(phone, () => phone.find('nd_fingerFight'), PATIENCE);
  await press('btn_goFight');
  await playRun(phone, async () => (await battle()).floor >= 3, PATIENCE);
  expect([(await battle()).stage, played.errors]).toEqual([2, []]);

  const { state } = await new TestPlayer(played.services, 'anna').enter();
  expect(state.guideRecord?.clientStep).toBe(EGuideStep.GuideUnlockTrain);
}, 600_000);

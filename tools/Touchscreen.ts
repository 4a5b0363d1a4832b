import type { CDPSession } from 'playwright-core';
import type { Point } from '../engine/core/math.ts';
import type { PlayedPage } from './browser.ts';

/** Width of the game's screen, in units. */
const WIDTH = 750;

/**
 * Plays a page through the browser's own input: touch events at whole pixels, and the keyboard. `window.game` is used
 * only to see where things are.
 */
export class Touchscreen {
  private readonly session: Promise<CDPSession>;

  constructor(private readonly played: PlayedPage) {
    this.session = played.page.context().newCDPSession(played.page);
  }

  find = (name: string) => this.played.find(name);
  state = () => this.played.state();
  wait = (seconds: number) => this.played.wait(seconds);

  async tap(name: string): Promise<void> {
    await this.tapAt(await this.played.page.evaluate((name) => game.tapPoint(name), name));
  }

  async tapAt(point: Point): Promise<void> {
    await this.send('touchStart', point);
    await this.send('touchEnd');
  }

  /** Touches the middle of the node, moves by (x, y) units, and lifts after so many seconds of the game. */
  async drag(name: string, x: number, y: number, seconds = 0.2): Promise<void> {
    const from = await this.find(name);
    if (!from) throw new Error(`${name} is not visible`);
    await this.send('touchStart', from);
    await this.send('touchMove', { x: from.x + x, y: from.y + y });
    await this.wait(seconds);
    await this.send('touchEnd');
  }

  /** Taps an edit box, types and confirms. */
  async type(name: string, text: string): Promise<void> {
    const { page } = this.played;
    await this.tap(name);
    await page.waitForSelector('input:focus');
    await page.keyboard.insertText(text);
    await page.keyboard.press('Enter');
  }

  /** The game fills the window of a phone, so units convert to pixels by the window's width. */
  private async send(type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point): Promise<void> {
    const { width, height } = this.played.page.viewportSize() as { width: number; height: number };
    const pixels = (units: number): number => Math.round((units * width) / WIDTH);
    const touchPoints = point ? [{ x: pixels(point.x), y: height - pixels(point.y) }] : [];
    await (await this.session).send('Input.dispatchTouchEvent', { type, touchPoints });
  }
}

import { type Answer, prompt, type Speaker } from './prompt.ts';

/** For tests: notes what the player is told and answers at once, unless told to wait. */
export class TestPresenter implements Speaker {
  isReady = true;
  /** Everything said, the panels opened among it by their names. */
  readonly said: string[] = [];
  /** Open data by panel. */
  readonly opened = new Map<string, Record<string, unknown>>();
  answer: Answer = 'yes';

  constructor() {
    prompt.use(this);
  }

  open(panel: string, data: object = {}): void {
    this.said.push(panel);
    this.opened.set(panel, data as Record<string, unknown>);
  }

  toast(text: string): void {
    this.said.push(text);
  }

  async message(text: string): Promise<void> {
    this.said.push(text);
  }

  async confirm(text: string): Promise<Answer> {
    this.said.push(text);
    return this.answer;
  }

  isOpen(): boolean {
    return false;
  }

  close(): void {}
  closeAll(): void {}
  showLoading(): void {}
  hideLoading(): void {}
}

import { type Answer, type Presenter, prompt } from './prompt.ts';

/** Records everything shown to the player and answers dialogs at once. */
export class TestPresenter implements Presenter {
  isReady = true;
  /** Texts shown and names of panels opened, in order. */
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

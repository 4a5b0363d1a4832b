import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { UIBase } from './UIBase.ts';

/** Reason for the spinner: a request, or a loading panel. */
export enum SpinnerType {
  network = 1,
  loading = 2,
}

/** Blocks the screen while any wait is in progress; waits are counted. */
export class Spinner {
  private count = 0;
  private yields = 0;
  private type = SpinnerType.network;
  private panel: UIBase | null = null;

  /** `make` creates the spinner panel, or returns null while its prefab is not loaded. */
  constructor(private readonly make: () => UIBase | null) {}

  show(type: SpinnerType): void {
    if (!this.panel?.isValid) this.panel = this.make();
    if (!this.panel) return;
    this.count++;
    this.type = type;
    if (this.isShown) eventer.emit(GameEvent.REFRESH_LOADING, type);
    else this.refresh();
  }

  hide(): void {
    this.count = Math.max(0, this.count - 1);
    this.refresh();
  }

  /** Hides the spinner while a dialog is open, so that the player can answer it. */
  yield(on: boolean): void {
    this.yields = Math.max(0, this.yields + (on ? 1 : -1));
    this.refresh();
  }

  clear(): void {
    this.count = 0;
    this.yields = 0;
    this.panel = null;
  }

  private get isShown(): boolean {
    return this.panel?.isValid === true && this.panel.node.active;
  }

  private refresh(): void {
    const { panel } = this;
    const isDue = this.count > 0 && this.yields === 0;
    if (!panel?.isValid || isDue === this.isShown) return;
    panel.node.active = isDue;
    if (isDue) panel.open({ data: { type: this.type } });
    else panel.close({ ignoreCloseAnim: true });
  }
}

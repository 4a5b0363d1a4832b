import type { Disposable } from '#shell/events/Disposable';
import { keepOpen } from '#ui/panels/keepOpen';
import type { PanelOption } from '#ui/panels/panelTypes';
import { ui } from '#ui/panels/ui';
import { battleClock } from './BattleClock.ts';

/**
 * Owns everything that the turn in progress waits for: delays, callbacks and panels. `GameControl` cancels it and starts a
 * new one when the run is won or lost, when the hero is revived, and when the battle is cleared.
 */
export class Turn {
  private isCancelled = false;
  private readonly presented = new Set<Disposable>();
  private question: { panel: PanelOption['panel']; wait: Disposable } | null = null;

  /** Wraps a continuation so that it does nothing once the turn is cancelled. */
  guard<Args extends unknown[]>(work: (...args: Args) => void): (...args: Args) => void {
    return (...args) => {
      if (!this.isCancelled) work(...args);
    };
  }

  /** Runs `work` after `seconds` of game time, unless the turn is cancelled first. */
  after(seconds: number, work: () => void): Disposable {
    return battleClock.after(seconds, this.guard(work));
  }

  /**
   * Shows an announcement, such as a boss warning, and runs `then` when the panel has called `done` and the battle is not
   * paused. If the turn is cancelled meanwhile, the panel plays to its end and `then` is dropped.
   */
  present(optionFor: (done: () => void) => PanelOption, then: () => void): void {
    const done = (): void => {
      wait.dispose();
      if (this.presented.delete(wait)) this.after(0, then);
    };
    const wait = keepOpen(optionFor(done));
    this.presented.add(wait);
  }

  /** Shows a panel that needs the player's answer, in place of an earlier one. Cancelling the turn closes it. */
  ask(option: PanelOption): void {
    this.answered();
    this.question = { panel: option.panel, wait: keepOpen(option) };
  }

  /** Stops waiting for the panel of `ask`. */
  answered(): void {
    this.question?.wait.dispose();
    this.question = null;
  }

  cancel(): void {
    const panel = this.question?.panel;
    this.isCancelled = true;
    for (const wait of this.presented) wait.dispose();
    this.presented.clear();
    this.answered();
    if (panel) ui.close(panel);
  }
}

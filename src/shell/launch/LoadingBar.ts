import { bindView, Component, ProgressBar } from '#engine';
import type { auto_LaunchPrefab } from '#views';
import { setText } from './setText.ts';

/** Fraction of the bar per second: while loading, and once loading has finished. */
const SPEED = 0.03 * 60;
const LAST_SPEED = 0.05 * 60;

/** The launch's progress bar. It follows the target at a limited speed and never goes back. */
export class LoadingBar extends Component {
  /** Resolves one frame after the bar was drawn full. */
  readonly isFull: Promise<void>;

  private full!: () => void;
  private target = 0;
  private shown = 0;

  constructor() {
    super();
    this.isFull = new Promise((done) => {
      this.full = done;
    });
  }

  raise(share: number): void {
    this.target = Math.max(this.target, share);
  }

  override update(dt: number): void {
    if (this.shown >= 1) {
      this.full();
      return;
    }
    this.shown = Math.min(this.target, this.shown + dt * (this.target >= 1 ? LAST_SPEED : SPEED));
    const view = bindView<Pick<auto_LaunchPrefab, 'pb_loading' | 'lb_loading'>>(this.node);
    const bar = view.pb_loading.get(ProgressBar);
    if (bar) bar.progress = this.shown;
    setText(view.lb_loading, `${Math.ceil(this.shown * 100)}%`);
  }
}

import { bindView, Component, ProgressBar } from '#engine';
import type { auto_LaunchPrefab } from '#views';
import { setText } from './setText.ts';

/** Shares of the bar in a second: on the way, and once everything is there. */
const SPEED = 0.03 * 60;
const LAST_SPEED = 0.05 * 60;

/** How far the loading has come. The bar follows at its own pace and never goes back. */
export class LoadingBar extends Component {
  /** Settles when the bar has been seen full. */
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

import { Label, type Node } from '#engine';
import { dispose } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { UINodeComponent } from '../panels/UINodeComponent.ts';

/** State of a resource that regenerates. */
export interface Refill {
  count: number;
  max: number;
  /** Server seconds at which the next point is due; 0 when none is. */
  next: number;
}

/** Counter of a regenerating resource, with a bar and a countdown to the next point. */
export abstract class RefillCounter extends UINodeComponent {
  lb_stamina: Node | null = null;
  lb_staminaCD: Node | null = null;
  pb_stamina: Node | null = null;
  /** Only the main counter requests the new count when the countdown ends. */
  isMain = false;
  isShowCD = true;

  private countdown: Countdown | null = null;

  protected abstract state(): Refill;
  /** Requests the current count from the server. */
  protected abstract request(): void;
  protected abstract timeText(seconds: number): string;

  override onEnable(): void {
    this.refreshStamina();
  }

  override onDisable(): void {
    dispose(this.countdown);
    this.countdown = null;
  }

  refreshStamina(): void {
    if (!this.node.activeInTree) return;
    const { count, max, next } = this.state();
    this.setText(this.lb_stamina, `${count}/${max}`);
    this.setProgress(this.pb_stamina, Math.min(1, count / max));
    this.runCountdown(this.isShowCD && count < max ? next : 0);
  }

  private runCountdown(endTime: number): void {
    dispose(this.countdown);
    this.countdown = null;
    const label = this.lb_staminaCD?.get(Label);
    if (!label) return;
    label.node.active = endTime > 0;
    if (endTime === 0) return;
    this.countdown = new Countdown({
      component: label,
      endTime,
      textFlowKey: (seconds) => this.timeText(seconds),
      complete: () => this.isMain && this.request(),
    });
  }
}

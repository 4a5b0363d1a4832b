import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { STEP } from '../../core/BattleClock.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { SpeedManager } from '../../core/SpeedManager.ts';
import { Magic_Base } from './Magic_Base.ts';

const stepsOf = (seconds: number): number => Math.max(1, Math.round(seconds / STEP));

/** A magic that plays an animation on its cell and hits at a set time. */
export class Magic_Clip extends Magic_Base {
  spineAction = 'animation';
  /** Game seconds until the hit; 0 uses the time of the rig's "hit" event. */
  attackFt = 0;

  protected _isAttacked = false;
  private skeleton: SpineDelegateComponent | null = null;
  /** Steps since the start, and the steps of the hit and of the end. */
  private age = 0;
  private strikesAt = 0;
  private endsAt = 0;

  protected get spine(): SpineDelegateComponent {
    this.skeleton ??= this.node.getAll(SpineDelegateComponent)[0] as SpineDelegateComponent;
    return this.skeleton;
  }

  /** Duration in game seconds. */
  protected get seconds(): number {
    return this.spine.duration(this.spineAction);
  }

  override begin(cell: GameCell): void {
    super.begin(cell);
    this._isAttacked = false;
    this.age = 0;
    this.strikesAt = stepsOf(this.attackFt || this.spine.eventTime(this.spineAction, 'hit'));
    this.endsAt = Math.max(this.strikesAt, stepsOf(this.seconds));
    this.play();
  }

  protected play(): void {
    this.spine.play(this.spineAction, { times: 1, done: null });
  }

  override mUpdate(): void {
    this.age++;
    if (this.age === this.strikesAt) this.onAttackHandler();
    if (this.age < this.endsAt) return;
    if (!this._isAttacked) this.onAttackHandler();
    this.recycle(this);
  }

  onAttackHandler(): void {
    this._isAttacked = true;
    this.attack();
  }

  /** Keeps the animation in sync with the fixed steps. */
  override update(): void {
    this.spine.setBaseSpeed(SpeedManager.getInstance().getGameSpeed());
  }
}

import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { STEP } from '../../core/BattleClock.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { SpeedManager } from '../../core/SpeedManager.ts';
import { Magic_Base } from './Magic_Base.ts';

const stepsOf = (seconds: number): number => Math.max(1, Math.round(seconds / STEP));

/** Plays on its cell, and strikes at a moment of what it plays. */
export class Magic_Clip extends Magic_Base {
  spineAction = 'animation';
  /** Seconds of game time until it strikes; 0: when its rig says "hit". */
  attackFt = 0;

  protected _isAttacked = false;
  private skeleton: SpineDelegateComponent | null = null;
  /** Steps since it began, and those at which it strikes and ends. */
  private age = 0;
  private strikesAt = 0;
  private endsAt = 0;

  protected get spine(): SpineDelegateComponent {
    this.skeleton ??= this.node.getAll(SpineDelegateComponent)[0] as SpineDelegateComponent;
    return this.skeleton;
  }

  /** Seconds of game time that it lasts. */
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
    this.giveBack(this);
  }

  onAttackHandler(): void {
    this._isAttacked = true;
    this.attack();
  }

  /** Once a frame: the picture keeps pace with the steps. */
  override update(): void {
    this.spine.setBaseSpeed(SpeedManager.getInstance().getGameSpeed());
  }
}

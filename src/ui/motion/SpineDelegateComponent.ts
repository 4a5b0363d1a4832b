import { type Action, type PlayOptions, Skeleton } from '#engine';
import { SpineLoader } from '../assets/SpineLoader.ts';

interface SpinePlayOptions extends PlayOptions {
  /** Completion callback. If omitted, one from an earlier `play` that has not run yet is kept; null drops it. */
  done?: (() => void) | null;
  /** Destroys the node after the last play. */
  autoRelease?: boolean;
}

/** A skeleton that is loaded by name. An action that is played during the load starts when the data arrives. */
export class SpineDelegateComponent extends Skeleton {
  /** Name of the skeleton that is shown or loading. */
  dbResPath = '';

  /** Name under which this component is counted as a user in `SpineLoader`. */
  private usedName = '';
  private loading: Promise<boolean> = Promise.resolve(false);
  /** The last `play`; 0 times is a loop. */
  private request = { action: '', times: 0, autoRelease: false };
  private completion: (() => void) | null = null;
  private completed = false;
  /** 'paused' also holds back new actions; 'stopped' ends with the next one. */
  private hold: 'paused' | 'stopped' | null = null;
  private baseSpeed = 1;
  private timeScale = 1;

  /** Loads a skeleton and resolves with whether it is shown. A later call supersedes an earlier one. */
  initArmature(name: string, skin = ''): Promise<boolean> {
    this.recover();
    this.completion = null;
    this.dbResPath = name;
    this.loading = this.load(name, skin);
    return this.loading;
  }

  /** Resolves when the data has arrived, and rejects if it cannot be loaded. */
  async waitLoadComplete(): Promise<true> {
    if (!this.data && !(await this.loading)) throw new Error('waitLoadComplete failed');
    return true;
  }

  override play(action: string, { loop, times = 0, done, skipSame, autoRelease = false }: SpinePlayOptions = {}): void {
    if (skipSame && action === this.currAction) return;
    if (done !== undefined) this.completion = done;
    this.request = { action, times: loop ? 0 : times, autoRelease };
    this.replay();
  }

  /** Plays the current action from its start, unless the component is paused. */
  replay(): void {
    if (this.hold === 'paused') return;
    if (this.hold) this.recover();
    const { action, times } = this.request;
    this.completed = false;
    super.play(action, { times, done: times > 0 ? () => this.complete() : null });
  }

  /** Freezes the pose until the next `play`. */
  stop(): void {
    this.hold ??= 'stopped';
    this.paused = true;
  }

  /** Freezes the pose until `recover`. Meanwhile `play` only records its action. */
  pause(): void {
    this.hold = 'paused';
    this.paused = true;
  }

  recover(): void {
    this.hold = null;
    this.paused = false;
  }

  /** The action of the last `play`, even if a pause has kept it from starting. */
  get currAction(): string {
    return this.request.action;
  }

  /** Whether all plays of the current action have ended. A loop never completes. */
  isCompleted(): boolean {
    return this.completed;
  }

  /** Opacity, 0 to 255. */
  get alpha(): number {
    return this.node.opacity;
  }

  set alpha(opacity: number) {
    this.node.opacity = opacity;
  }

  /** `callback` receives the name of each animation event. */
  setEventCallBack(callback: ((name: string) => void) | null): void {
    this.onEvent = callback;
  }

  findAnimation(name: string): Action | null {
    return this.data?._action(name) ?? null;
  }

  /** The game speed; it is multiplied by the time scale. */
  setBaseSpeed(factor: number): void {
    this.baseSpeed = factor;
    this.speed = this.baseSpeed * this.timeScale;
  }

  setTimeScale(factor: number): void {
    this.timeScale = factor;
    this.speed = this.baseSpeed * this.timeScale;
  }

  dispose(): void {
    this.node.destroy();
  }

  override onDestroy(): void {
    super.onDestroy?.();
    this.countUse('');
  }

  private async load(name: string, skin: string): Promise<boolean> {
    let data = SpineLoader.Instance.find(name);
    if (!data) {
      this.data = null; // do not show the previous figure during the load
      data = await SpineLoader.Instance.loadSpAssets(name);
    }
    if (!this.isValid || this.dbResPath !== name) return false;
    this.countUse(data ? name : '');
    this.data = data;
    this.skin = skin;
    return data !== null;
  }

  private countUse(name: string): void {
    if (name) SpineLoader.Instance.addUrlBeUsedCount(name);
    if (this.usedName) SpineLoader.Instance.delUrlBeUsedCount(this.usedName);
    this.usedName = name;
  }

  private complete(): void {
    const { completion, request } = this;
    this.completed = true;
    this.completion = null;
    completion?.();
    if (request.autoRelease) this.dispose();
  }
}

import { Component, director, Sprite, type SpriteFrame } from '#engine';

type Frames = Readonly<Record<string, SpriteFrame>>;
type EndCallback = (animation: UIFrameAnimate) => void;

/** Plays a sequence of frames on a sprite. */
export class UIFrameAnimate extends Component {
  /** When false, all animations with `followGame` freeze. */
  static gameRuning = true;

  /** Defaults to the node's own sprite. */
  sprite: Sprite | null = null;
  Frames: SpriteFrame[] = [];
  /** Frames by name; all of them are used when `Frames` is empty. */
  atlas: Frames | null = null;
  autoPlay = true;
  /** Keeps the last frame at the end. */
  isStopEndFrame = false;
  /** Seconds for each frame, and before the first. */
  delayTime = 0.15;
  awitTime = 0;
  /** -1 for ever. */
  repeat = -1;
  /** Destroys the node at the end. */
  autoRemove = false;
  followGame = true;

  private running = false;
  private index = -1;
  /** Seconds until the next frame; below 0 it is due. */
  private due = 0;
  private wait = 0;
  private left = -1;
  private scale = 1;
  private endCallback: EndCallback | null = null;
  private stepCallback: ((index: number) => void) | null = null;

  override onLoad(): void {
    this.fill();
    if (this.autoPlay && this.Frames.length > 0) this.startAnimate(this.repeat);
  }

  startAnimate(repeat = -1, endCB: EndCallback | null = null, stepCB: ((index: number) => void) | null = null): void {
    this.fill();
    this.endCallback = endCB;
    this.stepCallback = stepCB;
    this.left = repeat || -1;
    this.wait = this.awitTime;
    this.index = -1;
    this.due = -this.delayTime;
    this.sprite ??= this.node.get(Sprite);
    if (!this.sprite) console.error('startAnimate null', this.node.path);
    this.running = this.Frames.length > 0;
    this.show(this.wait > 0 ? null : this.Frames[0]);
  }

  /** The frames named `prefix` and each number from `first` to the one before `end`. */
  loadFrames(atlas: Frames, prefix: string, first: number, end: number): void {
    const numbers = Array.from({ length: Math.max(0, end - first) }, (_, i) => `${first + i}`);
    this.take(atlas, prefix, numbers);
  }

  /** The frames named `prefix` and each part of a text such as "3,5,9". */
  loadFramesSplit(atlas: Frames, prefix: string, suffixes: string): void {
    if (suffixes.length <= 1) console.warn('没有可播放的精灵帧');
    else this.take(atlas, prefix, suffixes.split(','));
  }

  addFrame(frame: SpriteFrame): void {
    this.Frames.push(frame);
  }

  setStopCB(endCB: EndCallback | null): void {
    this.endCallback = endCB;
  }

  stop(): void {
    this.running = false;
  }

  setDelayTime(seconds: number): void {
    this.delayTime = seconds;
    this.due = seconds;
  }

  setTimeScale(scale: number): void {
    this.scale = scale;
  }

  reset(): void {
    this.running = false;
    this.index = -1;
    this.Frames = [];
  }

  override update(dt: number): void {
    if (this.followGame && !UIFrameAnimate.gameRuning) return;
    if (this.wait > 0) {
      this.wait -= dt;
      this.show(null);
      return;
    }
    // Catch up after a long engine frame.
    while (this.running && this.due < 0) {
      this.due += this.delayTime / this.scale;
      this.step();
    }
    if (this.running) this.due -= dt * director.timeScale;
  }

  private step(): void {
    this.index++;
    this.stepCallback?.(this.index);
    if (this.index >= this.Frames.length) {
      if (this.left > 0) this.left--;
      if (this.left === 0) {
        this.end();
        return;
      }
      this.index = 0;
    }
    this.show(this.Frames[this.index]);
  }

  private end(): void {
    this.running = false;
    this.endCallback?.(this);
    if (this.autoRemove) this.node.destroy();
    else if (!this.isStopEndFrame) this.show(null);
  }

  private fill(): void {
    if (this.Frames.length === 0 && this.atlas) this.Frames = Object.values(this.atlas);
  }

  private take(atlas: Frames, prefix: string, suffixes: string[]): void {
    this.Frames = suffixes.map((suffix) => atlas[prefix + suffix]).filter((frame) => frame !== undefined);
  }

  private show(frame: SpriteFrame | null | undefined): void {
    if (this.sprite?.isValid) this.sprite.frame = frame ?? null;
  }
}

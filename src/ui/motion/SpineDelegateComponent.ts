import { Skeleton, type SkeletonData } from '#engine';
import { findSpine, loadSpine } from '../assets/loadSpine.ts';
import { RecentAssets } from '../assets/RecentAssets.ts';

/** Monsters of one kind come and go all the time. */
const recent = new RecentAssets<SkeletonData>(100);

/** A skeleton that is asked for by name. What is played before it is here starts when it comes. */
export class SpineDelegateComponent extends Skeleton {
  /** Name of the skeleton, shown or on its way. */
  dbResPath = '';

  private held: SkeletonData | null = null;
  private baseSpeed = 1;
  private timeScale = 1;

  /** Settles with whether it is here. The latest name wins. */
  async initArmature(name: string, skin = ''): Promise<boolean> {
    this.dbResPath = name;
    let data = findSpine(name);
    if (!data) {
      this.data = null; // the figure of before would stand under the new one's name
      data = await loadSpine(name);
    }
    if (!this.isValid || this.dbResPath !== name) return false;
    this.letGo();
    this.held = data && recent.take(data);
    this.data = data;
    this.skin = skin;
    return data !== null;
  }

  /** The speed of the game. */
  setBaseSpeed(factor: number): void {
    this.baseSpeed = factor;
    this.speed = this.baseSpeed * this.timeScale;
  }

  setTimeScale(factor: number): void {
    this.timeScale = factor;
    this.speed = this.baseSpeed * this.timeScale;
  }

  override onDestroy(): void {
    super.onDestroy?.();
    this.letGo();
  }

  private letGo(): void {
    if (this.held) recent.give(this.held);
    this.held = null;
  }
}

import { bundles, Component, Node, report, Sprite, type SpriteFrame } from '#engine';
import { getConfigValue } from '#shell/tables/store';
import { BundleLoader } from '../assets/BundleLoader.ts';
import { RecentAssets } from '../assets/RecentAssets.ts';
import { splitAddress } from './prefabName.ts';

/** Pictures come back soon: the same icons stand on many screens. */
const recent = new RecentAssets<SpriteFrame>(150);

const addressOfIcon = (icon: string): string | null =>
  icon.includes('$') ? icon : getConfigValue<string>('iconJson', icon);

/** What each sprite was last asked to show: a picture that comes late must not replace a newer wish. */
const wishes = new WeakMap<Sprite, string>();

/** Shows pictures by their icon names, and gives them back when it is disabled. */
export abstract class AsyncSpritFrame extends Component {
  /** Off: pictures stay when `dispose` is called. */
  isDisposeAsyncSpritByDisable = true;

  private readonly held = new Map<string, SpriteFrame>();
  private readonly sprites = new Set<Sprite>();
  private given = false;

  /** The name of an icon, or the address of a picture. */
  setSpriteFrame(target: Sprite | Node | null, icon: string): void {
    const sprite = target instanceof Node ? target.get(Sprite) : target;
    if (this.given || !sprite) return;
    const address = addressOfIcon(icon);
    if (!address) {
      console.warn('没有地址', icon);
      return;
    }
    if (wishes.get(sprite) === address) return;
    wishes.set(sprite, address);
    this.sprites.add(sprite);
    const frame = this.held.get(address) ?? this.findLoaded(address);
    if (frame) {
      this.put(sprite, address, frame);
      return;
    }
    sprite.frame = null;
    this.load(address)
      .then((one) => {
        if (!this.given && this.isValid && sprite.isValid) this.put(sprite, address, one);
      })
      .catch((error) => report(`icon ${icon}`, error));
  }

  /** Loads a frame ahead of its use. Resolves with true for a name without an address. */
  async preLoadSpriteFrame(icon: string): Promise<SpriteFrame | true> {
    const address = addressOfIcon(icon);
    if (address) return this.load(address);
    console.warn('没有地址', icon);
    return true;
  }

  /** The picture itself, for texts that hold pictures; it is given back with the others. Null when there is none. */
  async getSpriteFrame(icon: string): Promise<SpriteFrame | null> {
    const address = addressOfIcon(icon);
    if (!address) return null;
    try {
      const frame = this.held.get(address) ?? (await this.load(address));
      if (!this.given && !this.held.has(address)) this.held.set(address, recent.take(frame));
      return frame;
    } catch (error) {
      report(`icon ${icon}`, error);
      return null;
    }
  }

  /** Takes the pictures off its sprites. */
  dispose(): void {
    if (!this.isDisposeAsyncSpritByDisable) return;
    this.given = true;
    for (const sprite of this.sprites) {
      wishes.delete(sprite);
      if (sprite.isValid) sprite.frame = null;
    }
    this.sprites.clear();
    for (const frame of this.held.values()) recent.give(frame);
    this.held.clear();
  }

  /** Shows pictures again after a `dispose`. */
  protected reuse(): void {
    this.given = false;
  }

  private put(sprite: Sprite, address: string, frame: SpriteFrame): void {
    if (!this.held.has(address)) this.held.set(address, recent.take(frame));
    if (wishes.get(sprite) === address) sprite.frame = frame;
  }

  private findLoaded(address: string): SpriteFrame | null {
    return BundleLoader.get<SpriteFrame>(...splitAddress(address));
  }

  private async load(address: string): Promise<SpriteFrame> {
    const [bundle, path] = splitAddress(address);
    return (await bundles.load(bundle)).loadFrame(path);
  }
}

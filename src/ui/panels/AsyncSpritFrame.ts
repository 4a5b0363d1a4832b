import { bundles, Component, Node, report, Sprite, type SpriteFrame } from '#engine';
import { getConfigValue } from '#shell/tables/store';
import { BundleLoader } from '../assets/BundleLoader.ts';
import { RecentAssets } from '../assets/RecentAssets.ts';
import { splitAddress } from './prefabName.ts';

/** Released frames stay cached, because the same icons appear on many screens. */
const recent = new RecentAssets<SpriteFrame>(150);

const addressOfIcon = (icon: string): string | null =>
  icon.includes('$') ? icon : getConfigValue<string>('iconJson', icon);

/** The address last requested for each sprite, so that a late load does not overwrite a newer one. */
const requested = new WeakMap<Sprite, string>();

/** Sets sprite frames by icon name, and releases them on `dispose`. */
export abstract class AsyncSpritFrame extends Component {
  /** When false, `dispose` keeps the frames. */
  isDisposeAsyncSpritByDisable = true;

  private readonly held = new Map<string, SpriteFrame>();
  private readonly sprites = new Set<Sprite>();
  private isDisposed = false;

  /** `icon` is an icon name or the address of a frame. */
  setSpriteFrame(target: Sprite | Node | null, icon: string): void {
    const sprite = target instanceof Node ? target.get(Sprite) : target;
    if (this.isDisposed || !sprite) return;
    const address = addressOfIcon(icon);
    if (!address) {
      console.warn('没有地址', icon);
      return;
    }
    if (requested.get(sprite) === address) return;
    requested.set(sprite, address);
    this.sprites.add(sprite);
    const frame = this.held.get(address) ?? this.findLoaded(address);
    if (frame) {
      this.put(sprite, address, frame);
      return;
    }
    sprite.frame = null;
    this.load(address)
      .then((one) => {
        if (!this.isDisposed && this.isValid && sprite.isValid) this.put(sprite, address, one);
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

  /** Loads a frame for use in rich text; it is released with the others. Resolves with null if it cannot be loaded. */
  async getSpriteFrame(icon: string): Promise<SpriteFrame | null> {
    const address = addressOfIcon(icon);
    if (!address) return null;
    try {
      const frame = this.held.get(address) ?? (await this.load(address));
      if (!this.isDisposed && !this.held.has(address)) this.held.set(address, recent.take(frame));
      return frame;
    } catch (error) {
      report(`icon ${icon}`, error);
      return null;
    }
  }

  /** Clears its sprites and releases their frames. */
  dispose(): void {
    if (!this.isDisposeAsyncSpritByDisable) return;
    this.isDisposed = true;
    for (const sprite of this.sprites) {
      requested.delete(sprite);
      if (sprite.isValid) sprite.frame = null;
    }
    this.sprites.clear();
    for (const frame of this.held.values()) recent.release(frame);
    this.held.clear();
  }

  /** Allows frames to be set again after `dispose`. */
  protected reuse(): void {
    this.isDisposed = false;
  }

  private put(sprite: Sprite, address: string, frame: SpriteFrame): void {
    if (!this.held.has(address)) this.held.set(address, recent.take(frame));
    if (requested.get(sprite) === address) sprite.frame = frame;
  }

  private findLoaded(address: string): SpriteFrame | null {
    return BundleLoader.get<SpriteFrame>(...splitAddress(address));
  }

  private async load(address: string): Promise<SpriteFrame> {
    const [bundle, path] = splitAddress(address);
    return (await bundles.load(bundle)).loadFrame(path);
  }
}

import type { Asset } from './Asset.ts';
import type { AssetEntry } from './formats.ts';

export type PackedKind = Exclude<AssetEntry['kind'], 'frame'>;

/**
 * Makes an asset of its content in the pack. The content may name others ("frame:", "prefab:", "rig:" ... and a path):
 * they are loaded by now, and `find` gives the asset for such a text.
 */
// biome-ignore lint/suspicious/noExplicitAny: each kind knows the shape of its own content.
export type AssetMaker = (name: string, content: any, find: (address: string) => Asset) => Asset;

/** Who plays a kind of asset tells how it is made: `assetKinds.register('rig', (name, rig) => new SkeletonData(name, rig))`. */
class AssetKinds {
  private readonly makers = new Map<PackedKind, AssetMaker>();

  register(kind: PackedKind, make: AssetMaker): void {
    this.makers.set(kind, make);
  }

  find(kind: PackedKind): AssetMaker | undefined {
    return this.makers.get(kind);
  }
}

export const assetKinds = new AssetKinds();

import type { Asset } from './Asset.ts';
import type { AssetEntry } from './formats.ts';
import { JsonAsset } from './JsonAsset.ts';
import { Prefab } from './Prefab.ts';

export type PackedKind = Exclude<AssetEntry['kind'], 'frame'>;

/**
 * Makes an asset of its content in the pack. The content may name others ("frame:textures/sword"): they are loaded by
 * now, and `find` gives the asset for such a text.
 */
// biome-ignore lint/suspicious/noExplicitAny: each kind knows the shape of its own content.
export type AssetMaker = (name: string, content: any, find: (address: string) => Asset | null) => Asset;

/** Who plays a kind of asset tells how it is made. What nobody claimed comes as its JSON. */
class AssetKinds {
  private readonly makers = new Map<PackedKind, AssetMaker>();

  register(kind: PackedKind, make: AssetMaker): void {
    this.makers.set(kind, make);
  }

  make(kind: PackedKind, ...[name, content, find]: Parameters<AssetMaker>): Asset {
    return this.makers.get(kind)?.(name, content, find) ?? new JsonAsset(name, content);
  }
}

export const assetKinds = new AssetKinds();
assetKinds.register('prefab', (name, root, find) => new Prefab(name, root, find));
assetKinds.register('scene', (name, root, find) => new Prefab(name, root, find));

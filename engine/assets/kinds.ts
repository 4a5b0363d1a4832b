import type { Asset } from './Asset.ts';
import type { AssetEntry } from './formats.ts';
import { JsonAsset } from './JsonAsset.ts';
import { Prefab } from './Prefab.ts';

type PackedKind = Exclude<AssetEntry['kind'], 'frame'>;

/**
 * Creates an asset from its content in a pack. Assets that the content references ("frame:textures/sword") are already
 * loaded, and `find` returns them.
 */
// biome-ignore lint/suspicious/noExplicitAny: each kind knows the shape of its own content.
export type AssetMaker = (name: string, content: any, find: (address: string) => Asset | null) => Asset;

/** The factory for each kind of asset. A kind without a factory loads as a `JsonAsset`. */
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

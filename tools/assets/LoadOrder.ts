import type { StageFiles } from '../../engine/assets/formats.ts';
import type { AssetAddress } from './names.ts';

/**
 * The default export of `assets/<bundle>/loadOrder.ts`: the stages of loading in their order, each with the assets that
 * it needs. An entry is one or more whole segments of "bundle/path": the name of an asset, a folder or a bundle.
 */
export type StageEntries = Record<string, readonly string[]>;

/** An asset and the assets that its content references. */
interface Dependent extends AssetAddress {
  uses: readonly AssetAddress[];
}

/** The stage of every file that no listed stage needs. */
const LAST = 'rest';

const addressOf = ({ bundle, path }: AssetAddress): string => `${bundle}/${path}`;

/** Assigns each asset to the first stage that needs it, directly or through the assets that reference it. */
export class LoadOrder {
  /** Entries that match no asset. */
  readonly unknown: string[] = [];

  /** By "bundle/path", in the order of the stages and of their entries. */
  private readonly assigned = new Map<string, { stage: string; asset: AssetAddress }>();
  private readonly assets: Map<string, Dependent>;

  constructor(
    private readonly stages: StageEntries,
    assets: readonly Dependent[],
  ) {
    this.assets = new Map(assets.map((asset) => [addressOf(asset), asset]));
    for (const [stage, entries] of Object.entries(stages)) {
      for (const entry of entries) {
        const matches = assets.filter((asset) => `/${addressOf(asset)}/`.includes(`/${entry}/`));
        if (matches.length === 0) this.unknown.push(entry);
        for (const asset of matches) this.assign(asset, stage);
      }
    }
  }

  /** The assets of a bundle that belong to a listed stage, as path and stage, the earliest first. */
  stagesOf(bundle: string): Map<string, string> {
    const own = [...this.assigned.values()].filter(({ asset }) => asset.bundle === bundle);
    return new Map(own.map(({ stage, asset }) => [asset.path, stage]));
  }

  /** Lists every file once, in the first stage that needs it. `filesOf` returns the files that hold an asset. */
  files(filesOf: (asset: AssetAddress) => string[]): StageFiles {
    const files: StageFiles = Object.fromEntries([...Object.keys(this.stages), LAST].map((stage) => [stage, []]));
    const listed = new Set<string>();
    const all = [...this.assets.values()].map((asset) => ({ stage: LAST, asset }));
    for (const { stage, asset } of [...this.assigned.values(), ...all]) {
      for (const file of filesOf(asset)) {
        if (!listed.has(file)) files[stage]?.push(file);
        listed.add(file);
      }
    }
    return files;
  }

  private assign(asset: AssetAddress, stage: string): void {
    const address = addressOf(asset);
    if (this.assigned.has(address)) return;
    this.assigned.set(address, { stage, asset });
    for (const used of this.assets.get(address)?.uses ?? []) this.assign(used, stage);
  }
}

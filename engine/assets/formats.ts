/**
 * The index of a bundle, written by the asset compiler to `build/assets/<bundle>/index.json` (see `indexFile.ts`). It
 * maps each asset's path to the file that holds it. JSON assets of one folder share a pack, pictures share atlases.
 */
export interface BundleIndex {
  name: string;
  assets: Record<string, AssetEntry>;
}

/** `build/assets/stages.json`: the addresses of all files by stage of loading, in the order in which they are needed. */
export type StageFiles = Record<string, string[]>;

export type AssetEntry = PackedEntry | FrameEntry;

/** An asset stored in a pack, which is a JSON file of { [path]: content }. File names are relative to the bundle. */
export interface PackedEntry {
  kind: 'json' | 'prefab' | 'scene' | 'rig' | 'sound' | 'music' | 'clip' | 'particles';
  pack: string;
  /** Further packs that continue an array too long for one file, under the same path. */
  more?: string[];
}

export interface FrameEntry {
  kind: 'frame';
  /** File name of the atlas. */
  atlas: string;
  /** Rectangle in the atlas, in pixels: x, y, width, height. */
  at: [number, number, number, number];
  /** Atlas pixels per game unit. */
  scale: number;
  /**
   * The untrimmed size, and the offset of the stored pixels from its top left, in units. The offset is positive when
   * transparent edges were trimmed, negative when a shadow or glow extends beyond the box.
   */
  full?: [width: number, height: number, left: number, top: number];
  /** Edges that do not stretch, in units: top, right, bottom, left. */
  borders?: [number, number, number, number];
}

/** A node of a prefab. Omitted fields keep the defaults of `Node`. */
export interface PrefabNode {
  name: string;
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  color?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  active?: false;
  components?: PrefabComponent[];
  children?: PrefabNode[];
}

export interface PrefabComponent {
  type: string;
  /**
   * Assigned before `onLoad`. Strings with these prefixes are resolved: "frame:", "prefab:" or "rig:" and an asset
   * address; "node:" and a path below the prefab's root, in which "#2" is the third child (for siblings that share a
   * name).
   */
  settings?: Record<string, unknown>;
}

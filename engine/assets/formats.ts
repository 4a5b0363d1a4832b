/**
 * What the asset compiler writes and the engine reads: `build/assets/<bundle>/index.json` (packed by `indexFile.ts`) names
 * every asset of the bundle by its path, and the file that holds it. JSON assets of one folder share a pack, pictures share atlases.
 */
export interface BundleIndex {
  name: string;
  assets: Record<string, AssetEntry>;
}

/** `build/assets/stages.json`: the addresses of all files by stage of loading, in the order in which they are needed. */
export type StageFiles = Record<string, string[]>;

export type AssetEntry = PackedEntry | FrameEntry;

/** An entry of a pack: a JSON file of { [path]: content }. Files are named relative to the bundle's folder. */
export interface PackedEntry {
  kind: 'json' | 'prefab' | 'scene' | 'rig' | 'sound' | 'music' | 'clip' | 'particles';
  pack: string;
  /** A list that is too long for one file goes on in these, under the same path. */
  more?: string[];
}

export interface FrameEntry {
  kind: 'frame';
  /** The atlas picture. */
  atlas: string;
  /** Place in the atlas, in its pixels: x, y, width, height. */
  at: [number, number, number, number];
  /** Pixels of the atlas for one unit of the game. */
  scale: number;
  /**
   * Size in units of the box that the picture fills, and where its pixels begin in it (from the top left): further in when
   * empty edges were cut off, before it (below 0) when a shadow or glow reaches beyond the box.
   */
  full?: [width: number, height: number, left: number, top: number];
  /** Edges that do not stretch, in units: top, right, bottom, left. */
  borders?: [number, number, number, number];
}

/** A node of a prefab. What is left out has the node's own default. */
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
   * Set before `onLoad`. Texts that begin with one of these marks become things: "frame:", "prefab:", "rig:" + an address,
   * "node:" + a path below the prefab's root, in which "#2" is the third child (for siblings that share a name).
   */
  settings?: Record<string, unknown>;
}

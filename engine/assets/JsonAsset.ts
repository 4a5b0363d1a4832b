/*
 * Holds parsed JSON content as a named asset, readable through `json`.
 */
import { Asset } from './Asset.ts';

/** A data file. */
export class JsonAsset<T = unknown> extends Asset {
  constructor(
    name: string,
    readonly json: T,
  ) {
    super(name);
  }
}

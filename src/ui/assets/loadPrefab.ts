import { bundles, type Prefab } from '#engine';
import { addressOf, placeOf } from '../panels/prefabName.ts';

/** Loads a prefab by name or address; rejects when there is none. */
export async function loadPrefab(name: string): Promise<Prefab> {
  const address = addressOf(name);
  if (!address) throw new Error(`there is no prefab ${name}`);
  const { bundle, path } = placeOf(address);
  return (await bundles.load(bundle)).load<Prefab>(path);
}

/** Fetches it in advance. */
export async function preloadPrefab(name: string): Promise<void> {
  const { bundle, path } = placeOf(addressOf(name));
  if (bundle) await (await bundles.load(bundle)).preload(path);
}

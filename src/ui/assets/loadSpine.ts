import { bundles, type SkeletonData } from '#engine';
import { getConfigValue } from '#shell/tables/store';
import { placeOf } from '../panels/prefabName.ts';

const placeOfSpine = (name: string): { bundle: string; path: string } =>
  placeOf(getConfigValue<string>('spineJson', name) ?? '');

/** A skeleton by its name; null when there is none. */
export async function loadSpine(name: string): Promise<SkeletonData | null> {
  const { bundle, path } = placeOfSpine(name);
  try {
    return await (await bundles.load(bundle)).load<SkeletonData>(path);
  } catch (error) {
    console.error('捞汁加载不到龙骨资源', name, error);
    return null;
  }
}

/** The same when it is here already. */
export function findSpine(name: string): SkeletonData | null {
  const { bundle, path } = placeOfSpine(name);
  return bundles.get(bundle)?.get<SkeletonData>(path) ?? null;
}

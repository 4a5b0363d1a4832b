import type { PanelAddress } from '#shell/PanelName';
import { getConfigValue } from '#shell/tables/store';
import type { PrefabName } from '#views';

/** Marks a text as the name of a prefab. */
export const prefabName = <Name extends PrefabName>(name: Name): Name => name;

/** The address ("bundle$path") of a prefab. An address is returned unchanged; an unknown name yields "". */
export const addressOf = (panel: string): PanelAddress =>
  (panel.includes('/') ? panel : (getConfigValue<string>('prefabJson', panel) ?? '')) as PanelAddress;

export function splitAddress(address: string): [bundle: string, path: string] {
  const [bundle = '', path = ''] = address.split('$');
  return [bundle, path];
}

/** The last part of an address is the name. */
export const nameOf = (address: string): string => address.slice(address.lastIndexOf('/') + 1);

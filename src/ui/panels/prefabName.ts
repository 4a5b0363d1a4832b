import { getConfigValue } from '#shell/tables/store';

/** Marks a text as the name of a prefab. */
export const prefabName = (name: string): string => name;

export interface Place {
  bundle: string;
  path: string;
}

/** The address ("bundle$path") of a prefab by its name; an address stays what it is, an unknown name has none. */
export const addressOf = (panel: string): string =>
  panel.includes('/') ? panel : (getConfigValue<string>('prefabJson', panel) ?? '');

/** Whether there is such a panel: a feature that is not built yet has none, and no way may lead there. */
export const hasPanel = (name: string): boolean => addressOf(name) !== '';

export function placeOf(address: string): Place {
  const [bundle = '', path = ''] = address.split('$');
  return { bundle, path };
}

/** The last part of an address is the name. */
export const nameOf = (address: string): string => address.slice(address.lastIndexOf('/') + 1);

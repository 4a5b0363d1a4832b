const MARK = /^(frame|prefab|rig|sound|music|clip|particles|json|scene):(?:([\w-]+):)?([^:]+)$/;

/** The parts of an asset address such as "frame:textures/sword" or "frame:res:red_dot". */
export interface Address {
  kind: string;
  /** Empty for the bundle of the asset that contains the address. */
  bundle: string;
  path: string;
}

export const isAddress = (text: string): boolean => MARK.test(text);

export function parseAddress(text: string): Address {
  const [, kind = '', bundle = '', path = text] = MARK.exec(text) ?? [];
  return { kind, bundle, path };
}

/** Collects all asset addresses in the content of an asset. */
export function addressesIn(content: unknown, found = new Set<string>()): Set<string> {
  if (typeof content === 'string') {
    if (isAddress(content)) found.add(content);
  } else if (typeof content === 'object' && content !== null) {
    for (const value of Object.values(content)) addressesIn(value, found);
  }
  return found;
}

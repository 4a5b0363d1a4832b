const MARK = /^(frame|prefab|rig|sound|music|clip|particles|json|scene):(?:([\w-]+):)?([^:]+)$/;

/** What a text such as "frame:textures/sword" or "frame:res:red_dot" names. */
export interface Address {
  kind: string;
  /** Empty for the bundle in which the text stands. */
  bundle: string;
  path: string;
}

export const isAddress = (text: string): boolean => MARK.test(text);

export function parseAddress(text: string): Address {
  const [, kind = '', bundle = '', path = text] = MARK.exec(text) ?? [];
  return { kind, bundle, path };
}

/** Every text in the content of an asset that names another one. */
export function addressesIn(content: unknown, found = new Set<string>()): Set<string> {
  if (typeof content === 'string') {
    if (isAddress(content)) found.add(content);
  } else if (typeof content === 'object' && content !== null) {
    for (const value of Object.values(content)) addressesIn(value, found);
  }
  return found;
}

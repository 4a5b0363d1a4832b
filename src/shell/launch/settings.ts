import type { Consts } from './Consts.ts';

declare global {
  interface ImportMeta {
    /** Filled in by the build. */
    readonly env?: Record<string, string>;
  }
}

/** Settings of the page; they override those of the build. */
export const pageSettings: Partial<typeof Consts> = {};

/** The build's settings: `VITE_SETTINGS='{"GAME_TYPE":2,"ISORVO":true}' npm run build`. */
export function buildSettings(): Partial<typeof Consts> {
  return { ...JSON.parse(import.meta.env?.VITE_SETTINGS ?? '{}'), ...pageSettings };
}

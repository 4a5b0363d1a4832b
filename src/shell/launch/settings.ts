import type { Consts } from './Consts.ts';

/** What a build for a target sets: `VITE_SETTINGS='{"GAME_TYPE":2,"ISORVO":true}' npm run build`. */
export function buildSettings(): Partial<typeof Consts> {
  return JSON.parse((import.meta as { env?: Record<string, string> }).env?.VITE_SETTINGS ?? '{}');
}

/*
 * Builds the lookup from a route's name to a function that decodes the body for that route and
 * hands the result to its handler.
 */
import { developerRoutes, type GameRoute, gameRoutes } from '#proto';
import type { Answer, Feature, Handler } from './Feature.ts';
import type { Player } from './Player.ts';
import { readRequest } from './readRequest.ts';

export type GameHandlers = ReadonlyMap<string, (player: Player, body: Uint8Array) => Answer>;

/** Pairs each route of the table with its handler. Throws unless exactly one feature handles it. */
export function gameHandlers(features: readonly Feature[], developer: boolean): GameHandlers {
  const handlers = new Map<string, (player: Player, body: Uint8Array) => Answer>();
  for (const route of Object.keys(gameRoutes) as GameRoute[]) {
    // A feature without the route yields an empty list, which `flatMap` drops, so the length
    // counts handlers.
    const found = features.flatMap(({ routes }) => routes?.[route] ?? []) as Handler<unknown>[];
    const [handler] = found;
    if (!handler || found.length > 1) throw new Error(`The route "${route}" has ${found.length} handlers, not one.`);
    // Comes after the check, so a developer route needs its handler even where it is not offered.
    if (route in developerRoutes && !developer) continue;
    handlers.set(route, (player, body) => handler(player, readRequest(route, body)));
  }
  return handlers;
}

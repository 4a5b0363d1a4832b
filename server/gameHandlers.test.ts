import { expect, expectTypeOf, it } from 'vitest';
import { type FieldsOf, game } from '#proto';
import type { Feature } from './Feature.ts';
import { features } from './features/index.ts';
import { gameHandlers } from './gameHandlers.ts';

it('refuses to start when a route of the table has no handler, or two', () => {
  const others = features.filter(({ routes }) => !routes?.['POST box']);
  expect(() => gameHandlers(others, false)).toThrow('"POST box" has 0 handlers');
  const rival: Feature = { routes: { 'POST box': () => undefined } };
  expect(() => gameHandlers([...features, rival], false)).toThrow('"POST box" has 2 handlers');
});

// Checked by `npm run types`.
it('rejects unknown routes and wrong request types at compile time', () => {
  expectTypeOf<Feature['routes'] & object>().not.toHaveProperty('POST boxes');
  // @ts-expect-error: the request of this route has no such field
  ({ routes: { 'POST box': (_player, { heroId }) => heroId } }) satisfies Feature;
  // @ts-expect-error: another message, although both have an `id`
  game.ReqId.create({ id: 1 }) satisfies FieldsOf<'POST activity/draw'>;
});

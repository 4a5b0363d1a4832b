/*
 * Checks that `unlessPending` lets one owner have a single unanswered request, using the real
 * channel with scripted services. `buy` stands in for a button whose owner is any object.
 */
import { expect, test } from 'vitest';
import { game } from '#proto';
import { type Answer, FakeServices } from './FakeServices.testing.ts';
import { netChannel } from './netChannel.ts';
import { unlessPending } from './unlessPending.ts';

const buy = (owner: object, done?: () => void): void =>
  unlessPending(owner, () => netChannel.sendHttpPOSTPb('/buy', game.ReqId.create(), done));

test.each<[string, Answer]>([
  ['accepted', { data: {} }],
  ['refused', { code: 1, msg: 'no' }],
])('drops repeats of the same owner until the request is %s', async (_outcome, answer) => {
  const services = new FakeServices(() => answer);
  const [panel, other] = [{}, {}];
  for (const owner of [panel, panel, other, panel]) buy(owner);
  await services.pass();
  // One for `panel` and one for `other`; both repeats are dropped.
  expect(services.asked).toHaveLength(2);
  // The request is marked answered before its callback runs, so the inner call passes: 2 + 2 = 4.
  buy(panel, () => buy(panel));
  await services.pass();
  expect(services.asked).toHaveLength(4);
});

test('holds while the connection is down, and is released by a logout', async () => {
  const services = new FakeServices(() => 'lost');
  const panel = {};
  // Counts distinct numbers because resends of a lost request keep theirs.
  const numbers = (): number => new Set(services.asked.map(({ number }) => number)).size;
  buy(panel);
  await services.pass(1);
  buy(panel);
  await services.pass(1);
  expect(numbers()).toBe(1);
  netChannel.clear();
  buy(panel);
  await services.pass();
  expect(numbers()).toBe(2);
});

/*
 * Checks the request helpers against a mocked `http.send`: duplicates, failures, forms and the
 * callback of `httpGet`, and also that cloned protobuf messages are independent. No test reaches a
 * network.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { http } from '#engine';
import { game } from '#proto';
import { HttpHelper } from './HttpHelper.ts';
import { HttpEvent, httpRequest } from './HttpRequest.ts';
import { ProtobufUtil } from './ProtobufUtil.ts';

/**
 * Can be called again within a test to change the reply, as the later tests do.
 */
const answer = (status: number, text = '') =>
  vi.spyOn(http, 'send').mockResolvedValue({ status, body: new TextEncoder().encode(text) });

afterEach(() => vi.restoreAllMocks());

test('a duplicate of a request in flight is refused until that one has ended or was aborted', async () => {
  const send = answer(200);
  const post = (byte: number) => httpRequest.post(2, '/a', Uint8Array.of(byte));
  const sent = [post(1), post(1), post(2)];
  // The second `post(1)` was refused as a duplicate, while `post(2)` has another body and went
  // out. The abort rejects both that are in flight and frees the body for the next `post(1)`.
  httpRequest.abort('/a');
  const results = await Promise.allSettled([...sent, post(1)]);
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected', 'fulfilled']);
  await post(1);
  // Five posts were made, and the refused duplicate never reached `send`, which leaves four.
  expect(send).toHaveBeenCalledTimes(4);
});

test('a failure names its kind', async () => {
  answer(502);
  await expect(httpRequest.get(0, '/a')).rejects.toMatchObject({ event: HttpEvent.UNKNOWN_ERROR, url: '/a' });
  answer(200).mockRejectedValue(new DOMException('late', 'TimeoutError'));
  await expect(httpRequest.get(0, '/a')).rejects.toMatchObject({ event: HttpEvent.TIMEOUT });
});

test('a form goes into the query of a GET, and its reply is unwrapped by its code', async () => {
  const send = answer(200, '{"code":0,"data":[5]}');
  const ask = () => httpRequest.sendRequest({ method: 'GET', route: '/a?v=1', params: { a: 'x&y', more: { b: 2 } } });
  // The route already has a query, so the form is joined with "&". The nested `more` is flattened
  // to `b=2`, and the "&" inside a value is escaped.
  expect([await ask(), send.mock.calls[0]?.[0].url]).toEqual([[5], '/a?v=1&a=x%26y&b=2']);
  answer(200, '{"code":7}');
  await expect(ask()).rejects.toEqual({ code: 7 });
});

// The last column lists the arguments of each call. The text "12" is valid JSON but neither an
// object nor an array, so it arrives as a string.
test.each([
  [200, '{"a":1}', [[{ a: 1 }]]],
  [200, '12', [['12']]],
  [401, '', [[false]]],
])('httpGet with status %i and the text %j calls back with %j', async (status, text, calls) => {
  answer(status, text);
  const done = vi.fn();
  await HttpHelper.httpGet('/a', done);
  expect(done.mock.calls).toEqual(calls);
});

test('a cloned message keeps its type and shares nothing with the original', () => {
  const original = game.Major.create({ avatarList: [1] });
  const copy = ProtobufUtil.ClonePb(original);
  // Changing the copy's array would show up in the original if the two shared it.
  copy.avatarList.push(2);
  expect([original.avatarList, ProtobufUtil.GetPbNameByPb(copy)]).toEqual([[1], 'game.Major']);
});

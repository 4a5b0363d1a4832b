import { netChannel } from './netChannel.ts';

const pending = new WeakMap<object, () => boolean>();

/**
 * Guards against a second request from a double tap or a slow connection. Runs `send`, which must queue its requests
 * synchronously, unless a request that `owner` (usually a panel) sent this way is still unanswered. Success, refusal and
 * logout all release the guard; closing and reopening the panel does not.
 */
export function unlessPending(owner: object, send: () => void): void {
  if (!pending.get(owner)?.()) pending.set(owner, netChannel.track(send));
}

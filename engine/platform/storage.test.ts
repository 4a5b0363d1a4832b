/*
 * Checks, for three kinds of `window`, what `set` reports and that `get` still returns the text.
 */
import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['Node.js', undefined, true],
  ['a browser without local storage', { localStorage: null }, false],
  [
    'a browser that blocks cookies',
    {
      get localStorage(): Storage {
        throw new Error('access is denied');
      },
    },
    false,
  ],
])('%s keeps a text; only a browser loses it with the page', async (_, window, isKept) => {
  vi.stubGlobal('window', window);
  // The store is chosen while storage.ts loads, so a cached module would ignore the stubbed
  // `window`.
  vi.resetModules();
  const { storage } = await import('./storage.ts');
  expect([storage.set('key', 'text'), storage.get('key')]).toEqual([isKept, 'text']);
});

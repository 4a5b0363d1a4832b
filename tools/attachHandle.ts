import type { Page } from 'playwright-core';
import { bundle } from './bundle.ts';

/** The engine's singletons that the handle uses, each with members that identify it in the minified script. */
const SINGLETONS = {
  clock: ['source', 'uptime'],
  components: ['register', 'find', 'types'],
  director: ['scene', 'tick'],
  frames: ['rate', 'speed', 'start'],
  screen: ['canvas', 'safeArea'],
  summary: ['register', 'read'],
  touches: ['tap', 'receiverAt'],
};
const COMPONENTS = ['Button', 'Camera', 'EditBox', 'Label', 'Mask', 'RichText'];

/** Page script that resolves to the next function which the game passes to `requestAnimationFrame`. */
const NEXT_FRAME_CALLBACK = `new Promise((done) => {
  const request = requestAnimationFrame;
  requestAnimationFrame = (callback) => {
    requestAnimationFrame = request;
    done(callback);
    return request(callback);
  };
})`;

/** Page function that picks the engine out of the variables of the game's script. */
const PICK_ENGINE = `function (...variables) {
  const objects = variables.filter((value) => value && typeof value === 'object');
  const engine = {};
  for (const [name, members] of Object.entries(${JSON.stringify(SINGLETONS)})) {
    engine[name] = objects.find((object) => members.every((member) => member in object));
    if (!engine[name]) throw new Error('the page has no ' + name);
  }
  for (const name of ${JSON.stringify(COMPONENTS)}) engine[name] = engine.components.find(name);
  globalThis.shippedEngine = engine;
}`;

/**
 * Gives a running production page a `window.game`, so that a test can see where things are and speed up the clock. The
 * page's script exports nothing and is not altered: the browser's debugger reads the engine's objects out of the scope of
 * its frame callback.
 */
export async function attachHandle(page: Page): Promise<void> {
  const handle = await bundle(new URL('../src/dev/pageHandle.ts', import.meta.url), {
    external: (id) => id === '#engine',
    output: { format: 'iife', globals: { '#engine': 'shippedEngine' } },
  });
  await page.waitForSelector('canvas');
  const session = await page.context().newCDPSession(page);
  const inspect = (objectId = '') => session.send('Runtime.getProperties', { objectId, ownProperties: true });
  const callback = await session.send('Runtime.evaluate', { expression: NEXT_FRAME_CALLBACK, awaitPromise: true });
  const { internalProperties = [] } = await inspect(callback.result.objectId);
  const scopes = await inspect(internalProperties.find(({ name }) => name === '[[Scopes]]')?.value?.objectId);
  const variables = await inspect(scopes.result.find(({ value }) => value?.description === 'Module')?.value?.objectId);
  const { exceptionDetails } = await session.send('Runtime.callFunctionOn', {
    objectId: callback.result.objectId,
    functionDeclaration: PICK_ENGINE,
    arguments: variables.result.flatMap(({ value }) => (value?.objectId ? [{ objectId: value.objectId }] : [])),
  });
  if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
  await session.detach();
  await page.evaluate(handle);
}

import type { Page } from 'playwright-core';
import { bundle } from './bundle.ts';

/** The engine's singletons that the handle uses, each with members that identify it in the minified script. */
const SINGLETONS = {
  clock: ['source', 'uptime'],
  components: ['register', 'find', 'types'],
  director: ['scene', 'tick'],
  frames: ['rate', 'speed', 'start'],
  screen: ['canvas', 'safeArea'],
  summary: ['register', 'read', 'facts'],
  touches: ['tap', 'receiverAt'],
};
const COMPONENTS = ['Button', 'Camera', 'EditBox', 'Label', 'Mask', 'RichText'];

/** Page function that picks the engine out of an array of all objects. */
const PICK_ENGINE = `function () {
  const objects = this.filter((object) => !Object.hasOwn(object, 'constructor')); // no prototypes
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
 * page's script exports nothing and is not altered: the browser's debugger finds the engine's objects on the heap.
 */
export async function attachHandle(page: Page): Promise<void> {
  const handle = await bundle(new URL('../src/dev/pageHandle.ts', import.meta.url), {
    external: (id) => id === '#engine',
    output: { format: 'iife', globals: { '#engine': 'shippedEngine' } },
  });
  await page.waitForSelector('canvas');
  const session = await page.context().newCDPSession(page);
  const { result } = await session.send('Runtime.evaluate', { expression: 'Object.prototype' });
  const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId as string });
  const { exceptionDetails } = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: PICK_ENGINE,
  });
  if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
  await session.detach();
  await page.evaluate(handle);
}

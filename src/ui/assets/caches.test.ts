/*
 * Exercises the prefab cache and the skeleton component on a fresh stage for each test.
 * `NodeCache` is a singleton that outlives the stage, so it is emptied after each test before the
 * stage closes. The skeleton tests start an action, run the stage for a stretch of game time and
 * then look at callbacks and state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine';
import '../components.ts';
import { SpineDelegateComponent } from '../motion/SpineDelegateComponent.ts';
import { TestStage } from '../TestStage.testing.ts';
import { BundleLoader } from './BundleLoader.ts';
import { NodeCache } from './NodeCache.ts';

let stage: TestStage;
const cache = NodeCache.Instance;

beforeEach(async () => {
  stage = await new TestStage().open([{ name: 'Card' }]);
});

afterEach(() => {
  cache.clear();
  stage.close();
  vi.restoreAllMocks();
});

test('a prefab stays loaded until its last owner is disposed', async () => {
  // Looks the prefab up in the bundle without taking a reference, so the check does not keep it
  // loaded.
  const isLoaded = () => BundleLoader.get('test', 'prefabs/Card') !== null;
  // The two overlapping loads for `a` count as one use, because a use is counted per owner and
  // name. Disposing `a` therefore leaves exactly the use of `b`.
  const loading = Promise.all(['a', 'a', 'b'].map((owner) => cache.getNode(owner, 'Card')));
  expect(cache.findNode('a', 'Card')).toBeNull();
  expect(new Set(await loading).size).toBe(3);
  cache.dispose('a');
  expect(isLoaded()).toBe(true);
  cache.dispose('b');
  expect(isLoaded()).toBe(false);
});

test('a load rejects for an unknown name, and when the cache is cleared meanwhile', async () => {
  await expect(cache.getNode('a', 'Nothing')).rejects.toThrow('no entry');
  // The owner is registered before the load first waits, so `clear` removes it, and the finished
  // load finds its owner gone.
  const loading = cache.getNode('a', 'Card');
  cache.clear();
  await expect(loading).rejects.toThrow('disposed');
});

function figure(name = 'hero_0'): SpineDelegateComponent {
  const spine = stage.scene.add(new Node()).addComponent(SpineDelegateComponent);
  spine.initArmature(name);
  return spine;
}

// The stage first runs 2.5 lengths of the action, then one more. Three repetitions thus end within
// the second stretch, at 3 of 3.5.
test('an action played during the load runs its number of times, completes once and can release its node', async () => {
  const [spine, done] = [figure(), vi.fn()];
  spine.play('shoot', { times: 3, done, autoRelease: true });
  await spine.waitLoadComplete();
  const seconds = spine.findAnimation('shoot')?.seconds ?? 0;
  await stage.run(2.5 * seconds);
  expect([spine.isCompleted(), done.mock.calls.length]).toEqual([false, 0]);
  await stage.run(seconds);
  expect([spine.isCompleted(), done.mock.calls.length, spine.node.isValid]).toEqual([true, 1, false]);
});

// Leaving the callback undefined keeps the one set earlier, while null drops it. Being interrupted
// by `idle` does not count as completion, so nothing has been called until the second `shoot`
// ends.
test.each([
  [undefined, 1],
  [null, 0],
])('a later play with the callback %s runs the earlier callback %i times', async (later, times) => {
  const [spine, done] = [figure(), vi.fn()];
  await spine.waitLoadComplete();
  spine.play('shoot', { times: 1, done });
  spine.play('idle');
  await stage.run(3);
  expect(done).not.toHaveBeenCalled();
  spine.play('shoot', { times: 1, done: later });
  await stage.run(3);
  expect(done).toHaveBeenCalledTimes(times);
});

test('a pause holds new actions back until a replay; a stop ends with the next play', async () => {
  const spine = figure();
  await spine.waitLoadComplete();
  spine.play('idle');
  spine.pause();
  spine.play('shoot');
  spine.recover();
  // `currAction` already names the requested action while `current` is what the skeleton still
  // plays; `recover` alone does not bring them together.
  expect([spine.current, spine.currAction]).toEqual(['idle', 'shoot']);
  spine.replay();
  expect(spine.current).toBe('shoot');
  spine.stop();
  spine.play('idle');
  expect([spine.current, spine.paused]).toEqual(['idle', false]);
});

test('waiting for a skeleton that does not exist rejects', async () => {
  // Keeps the expected load error out of the test output; the hook after each test restores the
  // console.
  vi.spyOn(console, 'error').mockReturnValue();
  await expect(figure('nobody').waitLoadComplete()).rejects.toThrow('waitLoadComplete failed');
});

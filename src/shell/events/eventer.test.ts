/*
 * Checks the order and removal rules of the event bus, its handling of a throwing listener, and
 * the lifetime of singletons up to a logout.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { setReporter } from '#engine';
import { EventManager } from './eventer.ts';
import { resetAllSingle, singleton } from './singleton.ts';

afterEach(() => setReporter(null));

test('listeners run newest first, once per callback and target, even if they change the list', () => {
  const bus = new EventManager<{ x: number[] }>();
  const heard: string[] = [];
  const listener = function (this: { name: string }) {
    heard.push(this.name);
  };
  const [a, b] = [{ name: 'a' }, { name: 'b' }];
  bus.on('x', listener, a);
  const late = bus.on('x', () => heard.push('late'));
  bus.on('x', listener, b);
  bus.on('x', listener, b);
  // Being the newest, this one runs first: it removes `late` before its turn, and the listener it
  // adds waits for the next emit because the current one walks the old list.
  bus.onOnce('x', () => {
    late.dispose();
    bus.on('x', () => heard.push('new'));
  });
  bus.emit('x');
  expect(heard.splice(0)).toEqual(['b', 'a']);
  bus.emit('x');
  // The one-time listener is gone and "new" was added last, so it leads; `b` is heard once
  // although it was registered twice.
  expect(heard.splice(0)).toEqual(['new', 'b', 'a']);
  bus.offTarget(b);
  bus.off('x', listener, a);
  bus.emit('x');
  expect(heard).toEqual(['new']);
  bus.off('x');
  expect(bus.count).toBe(0);
});

test('a listener that throws is reported and does not stop the others', () => {
  const reported = vi.fn();
  setReporter(reported);
  const bus = new EventManager<{ x: number[] }>();
  const other = vi.fn();
  bus.on('x', other);
  bus.on('x', () => {
    throw new Error('broken');
  });
  bus.emit('x', 1, 2);
  expect(other).toHaveBeenCalledWith(1, 2);
  expect(reported).toHaveBeenCalledOnce();
});

test('singletons live until logout, which clears them all even if one throws', () => {
  setReporter(() => {});
  const cleared: string[] = [];
  class Service {
    clear(): void {
      cleared.push('service');
    }
  }
  class Broken extends Service {
    override clear(): void {
      super.clear();
      throw new Error('broken');
    }
  }
  const first = singleton(Service);
  singleton(Broken);
  expect(singleton(Service)).toBe(first);
  expect(singleton(Service, 'other')).not.toBe(first);
  resetAllSingle();
  // The plain service, `Broken` and the service with the suffix: `Broken` records its name before
  // it throws, and the third is still cleared.
  expect(cleared).toHaveLength(3);
  expect(singleton(Service)).not.toBe(first);
});

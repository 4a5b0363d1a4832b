/*
 * Drives saving and loading through two fake section owners whose calls are logged in `steps`.
 * `beforeEach` gives each test a fresh store, a manual clock and newly filled hooks; `start` then
 * replaces the manager but keeps the store, so a test can play a second launch or a second page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock, ManualTime, MemoryStore, setReporter, storage } from '#engine';
import { fill } from '../events/hooks.ts';
import { resetAllSingle } from '../events/singleton.ts';
import { TestPresenter } from '../TestPresenter.testing.ts';
import { SaveManager } from './SaveManager.ts';
import { savedGame } from './savedGame.ts';

const DAY = 86400000;
let steps: string[];
let state: Record<string, unknown>;
let time: ManualTime;

/**
 * Hands out `state[key]` on saving and logs what it receives; the text "broken" makes it throw,
 * but only after the call was logged.
 */
const owner = (key: string) => () => ({
  getSaveObj: () => state[key],
  setSaveObj: (section: unknown) => {
    steps.push(`${key} ${JSON.stringify(section)}`);
    if (section === 'broken') throw new Error('broken');
  },
  newDay: () => steps.push(`new day ${key}`),
});

/** Simulates a restart on the same device. */
function start(user = '7'): SaveManager {
  resetAllSingle();
  const saves = SaveManager.getInstance();
  saves.setUserID(user);
  return saves;
}

beforeEach(() => {
  steps = [];
  state = { a: 1, b: 2 };
  time = new ManualTime(Date.UTC(2023, 4, 30, 4));
  clock.source = time;
  storage.store = new MemoryStore();
  setReporter(() => {});
  // Sections are read in the reverse of their writing order, so the log shows that loading follows
  // `readingOrder`. Only `a` takes part in the daily reset.
  fill(savedGame, { sections: { a: owner('a'), b: owner('b') }, readingOrder: ['b', 'a'], daily: [owner('a')] });
});

afterEach(() => {
  clock.reset();
  setReporter(null);
});

test('nothing is written before the document was read, nor while writing is suspended', () => {
  const saves = start();
  expect(saves.saveGame()).toBeUndefined();
  expect(saves.loadGame()).toBe(true);
  expect(steps).toEqual(['b undefined', 'a undefined']);
  saves.canSave = false;
  expect(saves.saveGame()).toBe('');
  expect(storage.get(saves.DATA_STRING)).toBeNull();
  saves.canSave = true;
  saves.saveGame();
  expect(JSON.parse(storage.get(saves.DATA_STRING) ?? '')).toMatchObject({ a: 1, b: 2, then103: true });
});

test('on the next day the daily hints are reset after all sections were loaded', () => {
  const saves = start();
  saves.loadGame();
  saves.saveGame();
  time.advance(DAY);
  steps = [];
  const next = start();
  next.loadGame();
  expect(steps).toEqual(['b 2', 'a 1', 'new day a']);
  time.advance(DAY);
  // Saving checks the day too, so a game left open past midnight adds a fourth step, a second "new
  // day a".
  next.saveGame();
  expect(steps).toHaveLength(4);
  steps = [];
  // This account has no document and so no stored date, which does not count as a change of day.
  start('8').loadGame();
  expect(steps).toEqual(['b undefined', 'a undefined']);
});

test('a save of another account with the same id is ignored, also one without the time of creation if the account is new', () => {
  const load = (...account: [createTime: number, isNew?: boolean]): string | undefined => {
    steps = [];
    const saves = start();
    saves.loadGame(...account);
    saves.saveGame();
    return steps[0];
  };
  // The first load of each creation time finds nothing of its own; the save that follows stamps
  // that time, so the second load gets `b` back.
  expect([load(5), load(5), load(6), load(6)]).toEqual(['b undefined', 'b 2', 'b undefined', 'b 2']);
  const older = JSON.stringify({ b: 3 });
  const key = SaveManager.getInstance().DATA_STRING;
  storage.set(key, older);
  expect(load(7, true)).toBe('b undefined');
  // The save inside `load` has overwritten the older text with a stamped document, so it must be
  // put back.
  storage.set(key, older);
  expect(load(7)).toBe('b 3');
});

test('a page writes nothing once another one has loaded the save', () => {
  const old = start();
  old.loadGame();
  // The clock's milliseconds mark the page that loaded last. Without this step both pages would
  // carry the same mark, and the old one would go on writing.
  time.advance(1);
  const next = start();
  next.loadGame();
  state.a = 'of the new page';
  const text = next.saveGame();
  state.a = 'of the old page';
  expect([old.saveGame(), storage.get(old.DATA_STRING)]).toEqual(['', text]);
});

test("after the browser's data was cleared, only the page that loaded the save last goes on writing", () => {
  const oldWindow = new EventTarget();
  // Needed only while the old manager is constructed, since that is when it starts to listen for
  // other pages.
  vi.stubGlobal('window', oldWindow);
  const old = start();
  vi.unstubAllGlobals();
  old.loadGame();
  time.advance(1);
  const next = start();
  next.loadGame();
  const change = { key: `${next.DATA_STRING}_page`, newValue: String(clock.now()) };
  oldWindow.dispatchEvent(Object.assign(new Event('storage'), change));
  // The mark is now gone from the store, so the old page can only rely on having noted the event,
  // while the next one writes its mark back.
  storage.store = new MemoryStore();
  expect(old.saveGame()).toBe('');
  expect(next.saveGame()).toBe(storage.get(next.DATA_STRING));
  expect(storage.get(change.key)).toBe(change.newValue);
});

test('a damaged section loses only itself; a damaged document is reported and backed up', () => {
  const saves = start();
  saves.loadGame();
  state.a = 'broken';
  saves.saveGame();
  const next = start();
  expect(next.loadGame()).toBe(true);
  // `a` is called twice: with the damaged section, which throws, then with none, to fall back to
  // its defaults.
  expect(steps.slice(-3)).toEqual(['b 2', 'a "broken"', 'a undefined']);
  storage.set(saves.DATA_STRING, '{"a":1,');
  expect(start().loadGame()).toBe(false);
  expect(storage.get(`${saves.DATA_STRING}_damaged`)).toBe('{"a":1,');
});

test('a storage that cannot be written shows one warning, once the main scene is up', () => {
  const presenter = new TestPresenter();
  const saves = start();
  saves.loadGame();
  vi.spyOn(storage.store, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  // A warning held back here must not count as shown, or the player would never see it.
  presenter.isReady = false;
  saves.saveGame();
  expect(presenter.said).toHaveLength(0);
  presenter.isReady = true;
  saves.saveGame();
  saves.saveGame();
  expect(presenter.said).toHaveLength(1);
});

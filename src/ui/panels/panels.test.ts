/*
 * Tests the panel manager `ui` on a simulated stage: opening, closing, queueing, hiding, failures,
 * the spinner and dialogs. Each test opens panels built by `panel`, moves the stage's time on with
 * `stage.run`, and compares what `TestPanel` wrote to `log` with what is seen on the stage. `log`,
 * `ready` and `stage` are shared by the tests and set anew before each one. An entry in `ready`
 * must be set before the panel that it delays or fails gets to its `preLoad`.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { components, director, Label, Node, report, timers, touches } from '#engine';
import { eventer } from '#shell/events/eventer';
import { LaunchPresenter } from '#shell/launch/LaunchPresenter';
import { time } from '#shell/net/time';
import type { PanelName } from '#shell/PanelName';
import { prompt } from '#shell/prompt';
import { TestPresenter } from '#shell/TestPresenter.testing';
import '../components.ts';
import { type TestNode, TestStage, testPanel } from '../TestStage.testing.ts';
import { confirm } from '../tips/confirm.ts';
import { PanelPresenter } from '../tips/PanelPresenter.ts';
import { drawErrors } from './drawErrors.ts';
import { PanelLayerEnum, PanelStateEnum, UIShowType } from './panelTypes.ts';
import { SpinnerType } from './Spinner.ts';
import { UIBase } from './UIBase.ts';
import { ui } from './ui.ts';

let log: string[] = [];
/** The promise that each panel's `preLoad` awaits, by panel name. */
let ready: Record<string, () => Promise<void>> = {};

class TestPanel extends UIBase {
  override preLoad(): Promise<void> {
    // A panel without an entry in `ready` is ready at once.
    return ready[this.node.name]?.() ?? Promise.resolve();
  }
  override onUIOpen(data: unknown): void {
    // Fails before anything is logged or registered, for the case of a panel that cannot be
    // filled.
    if (data === 'broken') throw new Error('no such hero');
    log.push(`${this.node.name} ${data ?? 'opens'}`);
    this.initEvent('EVENT_REFRESH_ITEM', () => log.push(`${this.node.name} hears`));
    this.onTapEvent(this.node.child('Panel')?.child('btn_buy'), () => log.push('bought'));
    // Pending far longer than a test runs, so that closing has a delayed call to dispose of;
    // "late" in the log would show that it ran.
    time.setTimeout(() => log.push('late'), this, 60, this._disposeArr);
  }
  protected override doUIclose(): void {
    log.push(`${this.node.name} closes`);
  }
}

/**
 * The inner `Panel` is pinned 300 from the top and the bottom, so at its full size it is 1625 -
 * 300 - 300 = 1025 high. `settings` come last and may override the close button.
 */
const panel = (name: string, settings: Partial<TestPanel> = {}): TestNode => ({
  name,
  width: 750,
  height: 1625,
  components: [
    { type: 'TestPanel', settings: { btn_closeSelf: 'node:Panel/btn_close', ...settings } },
    { type: 'BlockInput' },
  ],
  children: [
    {
      name: 'Panel',
      width: 600,
      components: [{ type: 'Widget', settings: { top: 300, bottom: 300 } }],
      children: [
        { name: 'btn_close', y: 300, width: 80, height: 80, components: [{ type: 'Button' }] },
        { name: 'btn_buy', width: 80, height: 80, components: [{ type: 'Button' }] },
      ],
    },
  ],
});

/**
 * The two screens skip their animations, so a test can check what is seen right after one of them
 * closes.
 */
const PANELS = [
  panel('A'),
  panel('B'),
  panel('Pop', { layerZIndex: PanelLayerEnum.PopLayer }),
  panel('Guide', { layerZIndex: PanelLayerEnum.GuideLayer }),
  panel('Screen', { showType: UIShowType.HideOther, ignoreAnima: true }),
  panel('Screen2', { showType: UIShowType.HideOther, ignoreAnima: true }),
  panel('Offer', { showType: UIShowType.QueueShow }),
  panel('Offer2', { showType: UIShowType.QueueShow }),
];

let stage: TestStage;

beforeAll(() => components.register({ TestPanel }));

beforeEach(async () => {
  log = [];
  ready = {};
  stage = await new TestStage().open(PANELS);
});

afterEach(() => stage.close());

/**
 * A panel that is still fading counts as unseen, because its opacity must be exactly 255. A
 * missing node counts as unseen too.
 */
const isSeen = (name: string): boolean => {
  const node = stage.scene.find(name);
  return Boolean(node?.activeInTree) && node?.opacity === 255;
};
const isWaiting = (): boolean => Boolean(stage.scene.find('PrefabTip_Loading')?.activeInTree);
/**
 * Taps at the button's position on the screen rather than calling its handler, so the way through
 * the touch handling is tested as well. `panel` narrows the search to one panel; if it is not
 * found, the whole scene is searched.
 */
const tap = (name: string, panel = ''): void => {
  const { x, y } = ((stage.scene.find(panel) ?? stage.scene).find(name) as Node).toWorld();
  touches.tap(x, y);
};

test('an open panel is reopened with the new data and keeps one listener per event', async () => {
  let shown = 0;
  const open = (data: string) => ui.open({ panel: testPanel('A'), data, onShowed: () => shown++ });
  open('first');
  open('second');
  await stage.run(0.3);
  await open('third');
  await stage.run(0.3);
  eventer.emit('EVENT_REFRESH_ITEM');
  tap('btn_buy');
  // The second call came while the panel was still loading, so "first" never reaches `onUIOpen`,
  // yet all three calls get their `onShowed`. `onUIOpen` ran twice, but the event and the tap are
  // each answered once.
  expect(log).toEqual(['A second', 'A third', 'A hears', 'bought']);
  expect([shown, ui.openNames]).toEqual([3, ['A']]);
});

test('a closing panel ignores taps, and reopening cancels the close', async () => {
  // Counted before the panel opens, so that a timer or listener that it leaves behind shows up as
  // a difference at the end.
  const before = [timers.count, eventer.count];
  await ui.open({ panel: testPanel('A'), onClosed: () => log.push('gone') });
  await stage.run(0.3);
  tap('btn_close');
  tap('btn_close');
  await stage.run(0.1);
  tap('btn_buy');
  ui.open(testPanel('A'));
  await stage.run(0.3);
  // The full height of 1025 shows that nothing of the interrupted close animation remains.
  expect([isSeen('A'), stage.scene.find('Panel')?.height]).toEqual([true, 1025]);
  tap('btn_close');
  await stage.run(0.3);
  // The close that was cancelled logs nothing, and neither does the tap on `btn_buy` during it.
  // "gone" is absent as well: the reopening passed no `onClosed`.
  expect(log).toEqual(['A opens', 'A opens', 'A closes']);
  expect([isSeen('A'), ui.hasOpen(testPanel('A')), timers.count, eventer.count]).toEqual([false, false, ...before]);
});

test.each([
  ['while it is loaded', async () => ui.close(testPanel('A'))],
  [
    'while it gets ready',
    async () => {
      // Becomes ready only after 1 second, so the spinner is up after 0.2, and the promise
      // resolves after the panel was closed, within the 2 seconds that follow.
      ready.A = () => new Promise((done) => timers.after(1, () => done()));
      await stage.run(0.2);
      expect(isWaiting()).toBe(true);
      ui.close(testPanel('A'));
    },
  ],
  [
    'while it pops up',
    async () => {
      await stage.run(0.1);
      ui.close(testPanel('A'));
    },
  ],
  [
    'together with all others',
    async () => {
      await stage.run(0.1);
      ui.closeAllUI();
    },
  ],
  [
    'with the screen that it is a page of',
    async () => {
      const page = stage.scene.add(new Node('page'));
      ui.open({ panel: testPanel('A'), parent: page });
      // Nobody calls `close` here; the parent is switched off while the panel is still loading,
      // and the panel must end up closed all the same.
      page.active = false;
    },
  ],
])('closing a panel %s leaves nothing on the screen', async (_when, close) => {
  ui.open(testPanel('A'));
  await close();
  await stage.run(2);
  expect([isSeen('A'), ui.openNames, ui.getPanelState(testPanel('A')), isWaiting(), stage.errors]).toEqual([
    false,
    [],
    PanelStateEnum.Closed,
    false,
    [],
  ]);
  // Removes the one-second delay, so that the reopening does not depend on a timer.
  ready = {};
  await ui.open(testPanel('A'));
  expect(isSeen('A')).toBe(true);
});

test('a panel that is still loading at a logout is dropped without a word', async () => {
  ui.open({ panel: testPanel('A'), onShowed: () => log.push('answer') });
  ui.clear();
  await stage.run(2);
  expect([log, stage.errors]).toEqual([[], []]);
});

// The three cases fail at different steps: loading, `preLoad` and `onUIOpen`. Each rejects with
// the same message and reports one error, but only the failed loading tells the player.
test.each([
  ['that is not there', 'Nowhere', undefined, ['加载失败，请检查网络后重试']],
  ['that does not get ready', 'A', undefined, []],
  ['that cannot be filled', 'B', 'broken', []],
])('a panel %s is told of, and lets the game go on', async (_what, name, data, words) => {
  const { said } = new TestPresenter();
  ready.A = () => Promise.reject(new Error('no tavern today'));
  const told = await ui.showAsync(name as PanelName, data as never).catch((error: Error) => error.message);
  await stage.run(0.1);
  expect([told, isSeen(name), isWaiting(), ui.openNames]).toEqual(['show error', false, false, []]);
  expect([stage.errors.length, said]).toEqual([1, words]);
  prompt.use(null);
  // B is opened again with data that it accepts. In the other cases A would still be rejected by
  // `ready.A`, so Pop shows that the manager goes on working.
  await ui.open(testPanel(name === 'B' ? 'B' : 'Pop'));
  expect(ui.openNames).toHaveLength(1);
});

test('queued panels appear in the order of the calls, also when a later one is loaded already', async () => {
  // Offer2 could be shown first, as it needs no more loading; the queue must still wait for Offer.
  await ui.loadAsync(testPanel('Offer2'));
  ui.open({ panel: testPanel('Offer'), data: 'first' });
  ui.open({ panel: testPanel('Offer2'), data: 'second' });
  await stage.run(0.3);
  expect(log).toEqual(['Offer first']);
});

test('queued panels open one at a time, also the same panel with different data', async () => {
  for (const data of ['one', 'two']) ui.open({ panel: testPanel('Offer'), data });
  ready.Offer2 = () => Promise.reject(new Error('sold out'));
  ui.open(testPanel('Offer2'));
  ui.open({ panel: testPanel('Offer'), data: 'three' });
  await stage.run(0.3);
  expect(log).toEqual(['Offer one']);
  // Closing "one" brings "two". Closing "two" brings Offer2, which fails, and the queue must pass
  // over it to "three".
  for (let i = 0; i < 2; i++) {
    ui.close(testPanel('Offer'));
    await stage.run(0.5);
  }
  expect(log.filter((line) => line !== 'Offer closes')).toEqual(['Offer one', 'Offer two', 'Offer three']);
  ui.open({ panel: testPanel('Offer'), data: 'four' });
  await stage.settle();
  // "four" is still waiting behind "three" here, so it must not appear when "three" closes.
  ui.clearQueueUIs();
  ui.close(testPanel('Offer'));
  await stage.run(0.5);
  expect([ui.hasOpen(testPanel('Offer')), log.includes('Offer four')]).toEqual([false, false]);
});

test('a full screen hides the panels beneath it until it closes', async () => {
  // Index 0 puts the camp beneath the panels, where a full screen has to hide it.
  const camp = stage.scene.add(new Node('camp'), 0);
  ui.setGameScene(camp);
  for (const name of ['A', 'Screen', 'B', 'Screen2', 'Pop']) await ui.open(testPanel(name));
  await stage.run(0.3);
  const seen = () => ['A', 'Screen', 'B', 'Screen2', 'Pop', 'camp'].filter(isSeen);
  // Only the topmost full screen counts: Screen2 hides all that was opened before it, and Pop lies
  // on a higher layer. Without Screen2, Screen takes over and hides just A and the camp.
  expect(seen()).toEqual(['Screen2', 'Pop']);
  ui.close(testPanel('Screen2'));
  expect(seen()).toEqual(['Screen', 'B', 'Pop']);
  ui.destroy({ panel: testPanel('Screen') });
  expect(seen()).toEqual(['A', 'B', 'Pop', 'camp']);
});

test('closeAllUI closes from the top and leaves the tutorial', async () => {
  for (const name of ['A', 'B', 'Pop', 'Guide']) await ui.open(testPanel(name));
  log = [];
  ui.closeAllUI();
  // Checked without running the stage, so the panels have to close within the call itself.
  expect(log).toEqual(['Pop closes', 'B closes', 'A closes']);
  expect(isSeen('Guide')).toBe(true);
});

test('the spinner ends with the last wait, and yields to a dialog', async () => {
  ui.showLoadingUI();
  ui.showLoadingUI(SpinnerType.loading);
  // Two waits began and one ended, so one is left. The dialog only covers it, and the spinner
  // returns once the dialog is answered.
  ui.hideLoadingUI();
  expect(isWaiting()).toBe(true);
  const answer = confirm({ text: '?' });
  await stage.run(0.5);
  expect(isWaiting()).toBe(false);
  tap('btn_yes');
  expect(await answer).toBe('yes');
  expect(isWaiting()).toBe(true);
  // Two of these three calls have no wait to end. They must not be held against the next
  // `showLoadingUI`, which has to show the spinner again by itself.
  for (let i = 0; i < 3; i++) ui.hideLoadingUI();
  expect(isWaiting()).toBe(false);
  ui.showLoadingUI();
  expect(isWaiting()).toBe(true);
});

test('an unanswered dialog of the launch is shown again as a panel', async () => {
  prompt.use(new LaunchPresenter());
  const answers = Promise.all([prompt.message('甲'), prompt.confirm('乙')]);
  // Changing the presenter must carry both open questions over: the promises made under the old
  // one are settled by taps on the new panels, one after the other.
  prompt.use(new PanelPresenter());
  await stage.run(0.5);
  tap('btn_yes', 'PrefabTip_OnlyYes');
  await stage.run(0.5);
  tap('btn_no', 'ConfirmPrefab');
  expect(await answers).toEqual([undefined, 'no']);
  prompt.use(null);
});

test('in a developer build the first error pauses the game and is shown', () => {
  drawErrors(stage.scene);
  for (const message of ['no such hero', 'no such beast']) report('tavern', new Error(message));
  const texts = stage.scene.getAll(Label).map(({ text }) => text);
  // The second error finds the game paused already, so it adds no label.
  expect([director.paused, texts.filter((text) => text.startsWith('line: tavern'))]).toEqual([
    true,
    [expect.stringContaining('msg: no such hero')],
  ]);
  // The director is shared with the other tests, which need a running game.
  director.paused = false;
});

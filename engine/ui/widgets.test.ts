/*
 * Drives the UI components in a running scene the way a player would: touches and wheel steps go
 * in through `touches`, time passes through `director.tick`, and the expectations read sizes,
 * positions and emitted events. `scene` is replaced before each test, and nodes have to hang under
 * it to be ticked and touched. Animations and inertia advance only while a test lets time pass
 * with `run` or `swipe`; setters that act at once are checked without a tick. Expected coordinates
 * are measured from the parent's anchor, normally its centre, with y pointing up.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  BlockInput,
  Button,
  Component,
  director,
  EditBox,
  instantiate,
  Label,
  Layout,
  Node,
  ProgressBar,
  ScrollView,
  Toggle,
  touches,
  tween,
  Widget,
} from '../index.ts';

let scene: Node;

/**
 * Rounds to whole frames: `run(0.2)` is 12 ticks, and less than half a frame is none.
 */
const run = (seconds: number): void => {
  for (let i = 0; i < Math.round(seconds * 60); i++) director.tick(1 / 60);
};

/** Drags a finger in a straight line over that time. */
function swipe(from: [number, number], to: [number, number], seconds: number): void {
  const steps = Math.round(seconds * 60);
  touches.start(...from);
  for (let i = 1; i <= steps; i++) {
    // Each move comes before its tick, so the finger's positions carry different times. ScrollView
    // needs that to measure a speed: with no time between the positions it would get no inertia.
    touches.move(from[0] + ((to[0] - from[0]) * i) / steps, from[1] + ((to[1] - from[1]) * i) / steps);
    run(1 / 60);
  }
  touches.end(...to);
}

function box(parent: Node, name: string, x: number, y: number, width: number, height: number): Node {
  return parent.add(new Node(name).setPosition(x, y).setSize(width, height));
}

beforeEach(() => {
  scene = new Node('Scene');
  director.run(scene);
});

// `onRelease` is static and outlives the scene. Left set, it would go on writing to the log of a
// finished test.
afterEach(() => {
  Button.onRelease = null;
});

test('a button shrinks, grows back and is clicked once, without pressing its ancestors', () => {
  const card = box(scene, 'card', 300, 300, 400, 400);
  const inner = box(card, 'inner', 0, 0, 100, 100);
  const told: string[] = [];
  Button.onRelease = ({ node }) => told.push(`sound of ${node.name}`);
  for (const node of [card, inner]) {
    node.addComponent(Button);
    node.on('click', () => told.push(node.name));
  }
  inner.scale = 2;
  touches.start(300, 300);
  run(0.2);
  // 1.84 is 92% of 2, so the press effect is relative to the scale that the button had. It returns
  // to 2, not to 1.
  expect([inner.scale, card.scale]).toEqual([1.84, 1]);
  touches.end(300, 300);
  run(0.5);
  expect([inner.scale, card.scale]).toEqual([2, 1]);
  // `splice(0)` returns the log and empties it, so the later expectations see only what happens
  // after this line.
  expect(told.splice(0)).toEqual(['sound of inner', 'inner']);

  swipe([300, 300], [300, 900], 0.1); // slid off
  // A disabled inner button still keeps the tap from the card, although (300, 300) lies on both.
  // At x = 450 the tap misses the inner button, which reaches 300 + 50 * 2 = 400, and hits the
  // card, which reaches 500.
  (inner.get(Button) as Button).interactable = false;
  touches.tap(300, 300);
  expect(told).toEqual([]);
  touches.tap(450, 300);
  expect(told).toEqual(['sound of card', 'card']);
});

test('a button leaves its scale alone when other code changes it during a press', () => {
  const node = box(scene, 'button', 300, 300, 100, 100);
  node.addComponent(Button);
  touches.start(300, 300);
  run(0.1);
  node.scale = 3;
  touches.end(300, 300);
  // Long enough for a grow-back to finish: if it still ran, it would overwrite the 3.
  run(0.5);
  expect(node.scale).toBe(3);
});

test('a toggle shows its mark and emits only for changes by the player', () => {
  const node = box(scene, 'toggle', 300, 300, 100, 100);
  const mark = box(node, 'mark', 0, 0, 50, 50);
  const toggle = node.addComponent(Toggle, { mark });
  const told: boolean[] = [];
  node.on('toggle', (on) => told.push(on));
  expect(mark.active).toBe(false);
  // The setter changes the state and the mark but does not emit; only `click` does. The tap then
  // flips true to false, hence the single `false` in the log.
  toggle.checked = true;
  expect([mark.active, told]).toEqual([true, []]);
  touches.tap(300, 300);
  expect([mark.active, toggle.checked, told]).toEqual([false, false, [false]]);
});

test('copies of a progress bar and of a pinned node keep working', () => {
  const row = new Node('row').setSize(300, 50);
  const bar = box(row, 'bar', 100, 0, 200, 20);
  row.addComponent(ProgressBar, { bar, progress: 0.25 });
  row.addComponent(Widget, { left: 30 });
  const twin = instantiate(row);
  (twin.get(ProgressBar) as ProgressBar).progress = 0.5;
  // Half of the bar's full width of 200, so the copy must know that width and resize its own bar,
  // not the one of `row`.
  expect(twin.child('bar')?.width).toBe(100);
  box(scene, 'parent', 0, 0, 400, 100).add(twin);
  // The copied pin applies once the twin has a parent: left edge -200, plus 30, plus half of its
  // width of 300, is -20.
  expect(twin.x).toBe(-20);
});

test('a bar grows from its left edge and tolerates a total of zero', () => {
  const bar = box(scene, 'bar', 100, 0, 200, 20);
  const progress = scene.addComponent(ProgressBar, { bar, progress: 0.25 });
  expect([bar.width, bar.x - bar.width / 2]).toEqual([50, 0]);
  // 0 / 0 is NaN, which has to end as an empty bar and not as a NaN width. The 7 below is cut to a
  // full bar.
  progress.progress = 0 / 0;
  expect(bar.width).toBe(0);
  progress.progress = 7;
  expect([bar.width, bar.x]).toEqual([200, 100]);
});

// ---- scrolling -------------------------------------------------------------------------------------------------------

function makeScroll(height = 1000): { scroll: ScrollView; clicks: () => number } {
  // The content hangs by its top edge from the top of the view, 200 above its centre. With the
  // default height the offset can reach 1000 - 400 = 600. The button fills the part that is
  // visible at offset 0, so a touch there could be a tap or a drag.
  const view = box(scene, 'scroll', 300, 500, 300, 400);
  const content = box(view, 'content', 0, 200, 300, height).setAnchor(0.5, 1);
  const button = box(content, 'button', 0, -200, 300, 400);
  button.addComponent(Button);
  const click = vi.fn();
  button.on('click', click);
  return { scroll: view.addComponent(ScrollView, { content }), clicks: () => click.mock.calls.length };
}

test('the content follows the finger, keeps moving and springs back from an overscroll', () => {
  const { scroll, clicks } = makeScroll();
  const events: string[] = [];
  for (const type of ['scroll-began', 'scroll-ended']) scroll.node.on(type, () => events.push(type));
  // 5 units are below SLOP (12), so this stays a tap and is the one click counted here.
  swipe([300, 400], [300, 405], 0.1);
  expect([scroll.offset.y, clicks()]).toEqual([0, 1]);

  // Steps of 100 / 12 = 8.3 units: the second passes SLOP and only begins the drag, the other ten
  // scroll by about 83. The last positions give roughly 400 units per second, which inertia turns
  // into some 114 units more and which falls below REST after about one second.
  swipe([300, 400], [300, 500], 0.2);
  const left = scroll.offset.y;
  expect(left).toBeGreaterThan(70);
  run(2);
  expect(scroll.offset.y).toBeGreaterThan(left + 50);
  expect(scroll.offset.y).toBeLessThan(600);
  expect([clicks(), events]).toEqual([1, ['scroll-began', 'scroll-ended']]);

  touches.start(300, 400);
  // The first move only begins the drag; the second pulls far past the start, where half of the
  // distance counts. No tick passes, so the release adds no speed and only the spring-back moves
  // the content.
  touches.move(300, 420);
  touches.move(300, -600);
  expect(scroll.offset.y).toBeLessThan(-100);
  touches.end(300, -600);
  run(1);
  expect(scroll.offset.y).toBe(0);
});

test('scrollTo clamps to the limits, and the offset follows a content that shrinks', () => {
  const { scroll } = makeScroll();
  scroll.scrollTo({ y: -50 });
  expect(scroll.offset.y).toBe(0);
  scroll.scrollTo({ y: 9999 }, 0.3);
  // Runs past the 0.3 seconds of the tween, because a resize clamps the offset only while nothing
  // moves. With a height of 500 the limit becomes 500 - 400 = 100.
  run(0.5);
  expect(scroll.offset.y).toBe(600);
  (scroll.content as Node).height = 500;
  expect(scroll.offset.y).toBe(100);
});

test('of two nested scroll views, the one in the direction of the drag moves', () => {
  const { scroll } = makeScroll();
  const strip = box(scroll.content as Node, 'strip', 0, -200, 300, 100);
  const inner = strip.addComponent(ScrollView, {
    content: box(strip, 'content', 200, 0, 700, 100),
    horizontal: true,
    vertical: false,
  });
  // Both swipes begin on the strip. The first is mostly sideways, so the inner view claims it; in
  // the second x changes by only 5, so the inner view lets it bubble to the outer one.
  swipe([300, 500], [200, 505], 0.2);
  expect([inner.offset.x > 70, scroll.offset.y]).toEqual([true, 0]);
  swipe([300, 500], [305, 600], 0.2);
  expect(scroll.offset.y).toBeGreaterThan(70);
});

test('the mouse wheel scrolls the view under the pointer within its limits, unless something covers it', () => {
  const { scroll } = makeScroll();
  const strip = box(scroll.content as Node, 'strip', 0, -200, 300, 100);
  const content = box(strip, 'content', 200, 0, 700, 100);
  const inner = strip.addComponent(ScrollView, { content, horizontal: true, vertical: false });
  const turn = (...steps: [x: number, y: number][]): number[] => {
    // The steps arrive without a tick between them. The second starts from the goal of the running
    // tween, not from the current offset, so 10 and 10 make 20.
    for (const step of steps) touches.wheel(300, 500, ...step);
    run(0.5);
    return [inner.offset.x, scroll.offset.y].map(Math.round);
  };
  expect(turn([60, 0])).toEqual([60, 0]);
  expect(turn([0, 10], [0, 10]), 'quick steps add up').toEqual([60, 20]);
  expect(turn([0, -500])).toEqual([60, 0]);

  // The inner view had left vertical steps to the outer one. Now that this cannot use them either,
  // 40 is added to the inner offset of 60.
  scroll.vertical = false;
  expect(turn([0, 40]), 'a vertical wheel moves a horizontal view when nothing else can use it').toEqual([100, 0]);
  box(scene, 'popup', 300, 500, 100, 100).addComponent(BlockInput);
  expect(turn([0, 40])).toEqual([100, 0]);
});

// ---- layout ---------------------------------------------------------------------------------------------------------

test.each([
  [
    'a row in the middle',
    { type: 'horizontal', spacingX: 10 },
    [
      [-40, 0],
      [30, 0],
    ],
  ],
  [
    'a row from the left, hanging from the top',
    { type: 'horizontal', justify: 'start', align: 'start' },
    [
      [-75, 75],
      [-15, 50],
    ],
  ],
  [
    'a column within padding',
    { type: 'vertical', justify: 'start', align: 'end', padding: [10, 20, 0, 0] },
    [
      [55, 65],
      [45, -10],
    ],
  ],
  [
    'a grid',
    { type: 'grid', columns: 1, spacingY: 5 },
    [
      [-10, 75],
      [0, -5],
    ],
  ],
] as [string, Partial<Layout>, number[][]][])('a layout places %s', (_name, settings, places) => {
  const node = box(scene, 'layout', 0, 0, 200, 200);
  const children = [box(node, 'a', 0, 0, 50, 50), box(node, 'hidden', 0, 0, 80, 80), box(node, 'b', 0, 0, 70, 100)];
  // The hidden child sits between the other two, so counting it would shift the second place. In
  // the centred row 50 + 10 + 70 = 130 units start at -65, which puts the centres at -40 and 30.
  (children[1] as Node).active = false;
  node.addComponent(Layout, settings);
  const shown = children.filter((child) => child.active);
  expect(shown.map(({ x, y }) => [x, y])).toEqual(places.map(([x = 0, y = 0]) => [x, y]));
});

test('a child that replaces an identical one gets its position', () => {
  const row = box(scene, 'row', 0, 0, 200, 100);
  const [first, second] = [box(row, 'first', 0, 0, 50, 50), box(row, 'second', 0, 0, 50, 50)];
  second.active = false;
  row.addComponent(Layout, { type: 'horizontal' });
  // Both nodes are 50 by 50, so no size or number of visible children differs: the layout has to
  // notice that it is another node.
  [first.active, second.active] = [false, true];
  run(1 / 60);
  expect(second.x).toBe(first.x);
  second.destroy();
  const third = box(row, 'third', 0, 0, 50, 50);
  run(1 / 60);
  expect(third.x).toBe(first.x);
});

test('a layout follows its children automatically, from the innermost outwards', () => {
  const outer = box(scene, 'outer', 0, 0, 0, 100);
  const inner = box(outer, 'inner', 0, 0, 0, 50);
  const child = box(inner, 'child', 0, 0, 40, 50);
  for (const node of [outer, inner]) node.addComponent(Layout, { type: 'horizontal', resize: 'container' });
  run(1 / 60);
  expect([outer.width, inner.width]).toEqual([40, 40]);
  child.width = 90;
  // One tick must carry the new width from the child through `inner` to `outer`, although `outer`
  // got its layout first.
  run(1 / 60);
  expect([outer.width, inner.width]).toEqual([90, 90]);
});

test('a widget stays pinned to the edges of its parent when these move and when it is tweened', () => {
  const parent = box(scene, 'parent', 0, 0, 400, 1000).setAnchor(0, 0);
  const bar = box(parent, 'bar', 0, 0, 100, 50);
  const widget = bar.addComponent(Widget, { left: 20, top: 30 });
  widget.right = '10%';
  // 10% of 400 is 40, so the width is 400 - 20 - 40 = 340 and the centre 20 + 170 = 190.
  // Vertically it is 1000 - 30 - 25 = 945; the parent's anchor at its corner makes the numbers
  // count from there.
  expect([bar.width, bar.x, bar.y]).toEqual([340, 190, 945]);
  parent.setSize(200, 500);
  expect([bar.width, bar.x, bar.y]).toEqual([160, 100, 445]);
  tween(widget).to(0.1, { top: -60 }).start();
  run(0.2);
  expect([widget.top, bar.y]).toEqual([-60, 535]);
  // An edge pin takes precedence over a centre pin, so `centerY` would have no effect while `top`
  // is set.
  widget.top = undefined;
  widget.centerY = 0;
  expect(bar.y).toBe(250);
});

test('a pinned node has its size before a component is enabled', () => {
  const seen: number[] = [];
  class Page extends Component {
    override onEnable(): void {
      seen.push(bar.height);
    }
  }
  const page = new Node('page').setSize(400, 1000);
  const bar = box(page, 'bar', 0, 0, 400, 800);
  bar.addComponent(Widget, { top: 0, bottom: 0 });
  page.addComponent(Widget, { top: 0, bottom: 0 });
  page.addComponent(Page);
  // The page is built outside the scene, so its components are enabled only here. The bar must
  // already have followed the page from 1000 to 600 by then.
  box(scene, 'parent', 0, 0, 400, 600).add(page);
  expect(seen).toEqual([600]);
});

test('a pinned node that was scaled to zero keeps its size and position', () => {
  const parent = box(scene, 'parent', 0, 0, 400, 1000);
  const card = box(parent, 'card', 0, 0, 300, 200);
  card.addComponent(Widget, { top: 100 });
  card.scale = 0;
  // Enabling the parent again makes the widget refresh while the scale is 0. Dividing by that
  // scale would give NaN sizes, so it counts as 1 there.
  parent.active = false;
  parent.active = true;
  card.scale = 1;
  expect([card.width, card.height, card.y]).toEqual([300, 200, 300]);
});

// ---- text input -----------------------------------------------------------------------------------------------------

test('an edit box enforces its kind and length, hides passwords and emits every change', () => {
  const node = box(scene, 'edit', 300, 300, 200, 60);
  const edit = node.addComponent(EditBox, { placeholder: '输入账号', maxLength: 3 });
  const shown = () => edit.label?.get(Label)?.text;
  const events: unknown[] = [];
  for (const type of ['edit-began', 'edit-changed', 'edit-done']) node.on(type, (text) => events.push([type, text]));
  expect(shown()).toBe('输入账号');

  touches.tap(300, 300);
  expect([edit.isEditing, shown()]).toEqual([true, '']);
  // The emoji takes two UTF-16 units but counts as one character. Cutting the string at `length` 3
  // would lose the third character. `type` also ends the editing.
  edit.type('一😀三四');
  expect([edit.isEditing, edit.text, shown()]).toEqual([false, '一😀三', '一😀三']);
  expect(events).toEqual([
    ['edit-began', undefined],
    ['edit-changed', '一😀三'],
    ['edit-done', '一😀三'],
  ]);

  edit.kind = 'password';
  expect(shown()).toBe('●●●');
  edit.kind = 'number';
  edit.text = '1a2';
  expect(edit.text).toBe('12');
});

test('Tab moves through the edit boxes that a tap could reach, in both directions', () => {
  const boxes = [0, 1, 2, 3, 4].map((i) => box(scene, `edit${i}`, 300, 900 - i * 100, 200, 60).addComponent(EditBox));
  (boxes[1] as EditBox).node.active = false;
  box(scene, 'popup', 300, 700, 300, 80).addComponent(BlockInput);
  boxes[0]?.focus();
  // Each step continues from the box that the previous one focused. The inactive edit1 and the
  // covered edit2 are skipped, and both ends wrap around: edit4 to edit0, and backwards again.
  const visited = [false, false, false, true].map((isBackwards) => {
    boxes.find((one) => one.isEditing)?.focusNext(isBackwards);
    return boxes.filter((one) => one.isEditing).map(({ node }) => node.name);
  });
  expect(visited).toEqual([['edit3'], ['edit4'], ['edit0'], ['edit4']]);
});

/*
 * Tests the screen components against a fresh scene root per test, by resizing the shared screen
 * or ticking the director and reading the nodes afterwards.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { director, Node, Sprite, SpriteFrame, screen, Widget } from '#engine';
import { FullTopWidge } from './FullTopWidge.ts';
import { SafeAreaAdapterComponent } from './SafeAreaAdapterComponent.ts';
import { ShowInCameraZoneComp } from './ShowInCameraZoneComp.ts';
import { SpriteScaleAdapterComponent, SpriteScaleType } from './SpriteScaleAdapterComponent.ts';

let root: Node;

beforeEach(() => {
  root = new Node('Scene');
  director.run(root);
});

// The screen outlives a test, so its size is put back; otherwise the next test would start with
// the window of the one before.
afterEach(() => screen.resize(750, 1625));

test('bars reach up beside a notch, and come back when the window has none', () => {
  const bar = root.add(new Node('bar').setSize(750, 100));
  const widget = bar.addComponent(Widget, { top: 0 });
  bar.addComponent(FullTopWidge);
  const safe = root.add(new Node('safe'));
  safe.addComponent(SafeAreaAdapterComponent);
  // 90 units above, 60 below, at two pixels a unit.
  screen.resize(1500, 3250, { top: 180, right: 0, bottom: 120, left: 0 });
  expect([SafeAreaAdapterComponent.getTopLiuhaiHeight(), widget.top]).toEqual([54, -54]);
  // The height is 1625 - 90 - 60 = 1475, and the centre moves by half the difference of the
  // insets, (60 - 90) / 2 = -15.
  expect([safe.width, safe.height, safe.y]).toEqual([750, 1475, -15]);
  screen.resize(1500, 3250);
  expect([widget.top, safe.height]).toEqual([0, 1625]);
});

test.each([
  [SpriteScaleType.SUIT, 0.75],
  [SpriteScaleType.FILL, 3.25],
])('a wide picture is scaled to its parent, kind %i by %f', (scaleType, scale) => {
  const picture = root.add(new Node('picture'));
  const frame = new SpriteFrame('wide', '', { kind: 'frame', atlas: '', at: [0, 0, 1000, 500], scale: 1 });
  picture.addComponent(Sprite, { frame });
  // Added after the sprite, because adapting without a sprite and its frame returns early and
  // leaves the scale alone.
  picture.addComponent(SpriteScaleAdapterComponent, { scaleType });
  // The ratios are 750 / 1000 = 0.75 and 1625 / 500 = 3.25; SUIT takes the smaller and FILL the
  // larger.
  expect(picture.scale).toBe(scale);
});

test('a node off the screen is hidden and reports on which side it is', () => {
  const seat = root.add(new Node('seat').setSize(200, 200)).setPosition(375, 800);
  const told: boolean[][] = [];
  seat.addComponent(ShowInCameraZoneComp).setChangeCb((...where) => told.push(where));
  // The seat reaches 100 units from its centre and the tolerance is another 100, so it disappears
  // below y = -200: -150 still counts as visible, -250 does not. At -260 and 2000 it stays hidden,
  // and since only a change of visibility is reported, neither adds an entry.
  for (const y of [800, -150, -250, -260, 2000]) {
    seat.y = y;
    director.tick(1 / 60);
  }
  expect(told).toEqual([
    [true, false],
    [false, true],
  ]);
  expect(seat.opacity).toBe(0);
});

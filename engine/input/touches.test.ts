/*
 * Drives the shared `touches` object and compares the events that listening boxes log. Each test
 * starts with a fresh scene run by the director, which is where `touches` looks for nodes. `box`
 * fills that scene and logs into `received`, and `eventsOf` empties the log before the work it
 * measures. Nothing here resets `touches` between tests, so a test should lift the finger it puts
 * down.
 */
import { beforeEach, expect, test } from 'vitest';
import { BlockInput, Camera, director, Mask, Node, touches } from '../index.ts';

const EVENTS = ['touchstart', 'touchmove', 'touchend', 'touchcancel'];
let scene: Node;
let received: string[];

/** A listening box of 100 by 100. */
function box(name: string, x: number, y: number, parent = scene): Node {
  // The position is the centre of the box: at x 100 it covers 50 to 150.
  const node = parent.add(new Node(name).setPosition(x, y).setSize(100, 100));
  for (const type of EVENTS) node.on(type, () => received.push(`${name} ${type.slice(5)}`));
  return node;
}

const eventsOf = (work: () => void): string[] => {
  received = [];
  work();
  return received;
};

beforeEach(() => {
  scene = new Node('scene');
  director.run(scene);
  received = [];
});

test('a touch goes to the topmost node under it and to the ancestors of that node', () => {
  box('below', 100, 100);
  const card = box('card', 100, 100);
  const button = box('button', 80, 0, card);
  // The button reaches from x 130 to 230, so 170 misses the card's own box. The card hears the
  // touch only as an ancestor.
  expect(eventsOf(() => touches.tap(170, 100))).toEqual(['button start', 'card start', 'button end', 'card end']);
  button.on('touchstart', (touch) => touch.stop());
  // Stopping holds for one event: `dispatch` resets the flag, so the card gets an end without a
  // start.
  expect(eventsOf(() => touches.tap(170, 100))).toEqual(['button start', 'button end', 'card end']);
  button.active = false;
  expect(eventsOf(() => touches.tap(120, 100))).toEqual(['card start', 'card end']);
  expect(eventsOf(() => touches.tap(400, 400))).toEqual([]);
});

test('a touch stays with its node until it ends, and a second finger is ignored', () => {
  const node = box('a', 100, 100);
  box('b', 300, 100);
  const slide = (): void => {
    touches.start(100, 100);
    touches.start(300, 100, 1);
    touches.move(300, 100);
    touches.end(300, 100, 1);
    touches.end(300, 100);
  };
  // The finger lifts 200 units from its start, beyond the drift of 10, and off the box, hence the
  // cancel.
  expect(eventsOf(slide)).toEqual(['a start', 'a move', 'a cancel']);
  touches.start(100, 100);
  expect(eventsOf(() => touches.tap(100, 100))).toEqual(['a cancel', 'a start', 'a end']); // the end of the previous touch was lost
  node.once('touchstart', () => node.destroy());
  expect(eventsOf(slide)).toEqual(['a start']);
  expect(eventsOf(() => touches.tap(300, 100))).toEqual(['b start', 'b end']);
});

test('a node that something has covered during the touch is not clicked', () => {
  const button = box('button', 100, 100);
  const cover = new Node('cover').setSize(50, 50);
  // Without listeners, the cover is found by the hit search only because it blocks input.
  const block = cover.addComponent(BlockInput);
  const lift = (during: () => void, x = 100): string[] => {
    cover.detach();
    button.setPosition(100, 100);
    touches.start(100, 100);
    during();
    return eventsOf(() => touches.end(x, 100));
  };
  const appear = (x = 100) => scene.add(cover.setPosition(x, 100));
  expect(lift(appear)).toEqual(['button cancel']);
  // What counts is the touched point, not where the finger lifts: the cover spans 115 to 165 and
  // leaves 100 free.
  expect(lift(() => appear(140), 140)).toEqual(['button end']); // lifted over another node
  // The touched point travels with the button to x 0, out from under the cover. The finger has
  // rested, so it need not be on the box.
  expect(lift(() => appear() && button.setPosition(0, 100))).toEqual(['button end']); // moved away, like a list's row
  // A descendant of the touched node belongs to the touch and does not cover it.
  expect(lift(() => button.add(cover.setPosition(0, 0)))).toEqual(['button end']);
  block.onlyNew = true;
  expect(lift(appear)).toEqual(['button end']);
});

test('nodes behind receive a touch only when it is passed on', () => {
  box('floor', 100, 100);
  const veil = scene.add(new Node('veil').setPosition(100, 100).setSize(100, 100));
  const block = veil.addComponent(BlockInput);
  expect(eventsOf(() => touches.tap(100, 100))).toEqual([]);
  block.enabled = false;
  const glass = box('glass', 100, 100);
  const pass = glass.on('touchstart', (touch) => touch.pass());
  // The floor still gets its end because the glass above it is a target of the same touch.
  const both = ['glass start', 'floor start', 'glass end', 'floor end'];
  expect(eventsOf(() => touches.tap(100, 100))).toEqual(both);
  pass();
  expect(eventsOf(() => touches.tap(100, 100))).toEqual(['glass start', 'glass end']);
});

test('a mask clips touches as it clips pictures', () => {
  const window = scene.add(new Node('window').setPosition(100, 100).setSize(100, 100));
  const mask = window.addComponent(Mask);
  box('row', 0, 80, window);
  // The row spans y 130 to 230, the window 50 to 150: only 140 lies in both.
  const touched = [140, 190].map((y) => eventsOf(() => touches.tap(100, y)).length > 0);
  expect(touched).toEqual([true, false]);
  mask.inverted = true;
  expect(eventsOf(() => touches.tap(100, 190))).toHaveLength(2);
  Object.assign(mask, { inverted: false, shape: 'ellipse' });
  // The point is 45 left of and 45 above the centre, about 64 away, so it is outside the radius of
  // 50.
  expect(eventsOf(() => touches.tap(55, 145))).toEqual([]);
});

test('a node shown by a camera is touched at its position on the screen', () => {
  const field = scene.add(new Node('field'));
  const monster = box('monster', 0, 2000, field);
  const camera = scene.add(new Node('eye').setPosition(0, 2100)).addComponent(Camera, { target: field });
  expect(Camera.screenPositionOf(monster)).toEqual({ x: 375, y: 712.5 });
  expect(eventsOf(() => touches.tap(375, 712.5))).toEqual(['monster start', 'monster end']);
  camera.height = 1625; // everything is half as large
  expect(Camera.screenPositionOf(monster)).toEqual({ x: 375, y: 762.5 });
  // At half size the box reaches 25 units from its centre, from 737.5 to 787.5.
  expect(eventsOf(() => touches.tap(375, 740))).toHaveLength(2);
  expect(eventsOf(() => touches.tap(375, 735))).toEqual([]);
});

/*
 * Runs GameHandle headless on small node trees. Each frame that the handle awaits advances a
 * manual clock and ticks the director by the same sixtieth of a second, so waiting takes no real
 * time. Every test starts with a new scene and an empty click list, in which buttons record their
 * full path. The clock, the handle and its random sequence are shared and carry on from test to
 * test.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  BlockInput,
  Button,
  clock,
  director,
  Label,
  ManualTime,
  Mask,
  Node,
  type Touch,
  touches,
  tween,
} from '#engine';
import { GameHandle } from './GameHandle.ts';

const time = new ManualTime(0);
clock.source = time;
const game = new GameHandle({
  async nextFrame() {
    // The clock counts in milliseconds, the director in seconds.
    time.advance(1000 / 60);
    director.tick(1 / 60);
  },
  setSpeed() {},
});

let scene: Node;
let clicks: string[];

function button(parent: Node, name: string, x: number, y: number): Node {
  const node = parent.add(new Node(name).setPosition(x, y).setSize(100, 100));
  node.addComponent(Button);
  node.add(new Node('lb')).addComponent(Label, { text: `text of ${name}` });
  node.on('click', () => clicks.push(node.path));
  return node;
}

beforeEach(() => {
  clicks = [];
  scene = new Node('Scene');
  director.run(scene);
});

test('taps the visible one of several nodes with the same name, or the one that the path selects', async () => {
  const [a, b] = ['PanelA', 'PanelB'].map((name, i) => {
    const panel = scene.add(new Node(name).setPosition(200 + 200 * i, 500));
    // The extra level shows that a path may skip ancestors: "PanelB/btn_ok" still matches.
    button(panel.add(new Node('frame')), 'btn_ok', 0, 0);
    return panel;
  }) as [Node, Node];
  await game.tap('PanelB/btn_ok');
  await game.tap('btn_ok');
  // Opacity 0 on an ancestor hides the button, so the same name now resolves to PanelB.
  a.opacity = 0;
  await game.tap('btn_ok');
  await game.wait(0.3);
  expect(clicks).toEqual(['Scene/PanelB/frame/btn_ok', 'Scene/PanelA/frame/btn_ok', 'Scene/PanelB/frame/btn_ok']);
  expect(game.find('btn_ok')).toMatchObject({ x: 400, y: 500, width: 100, text: 'text of btn_ok' });
  b.active = false;
  expect([game.find('btn_ok'), game.buttons()]).toEqual([null, []]);
});

test('says why a node cannot be tapped', async () => {
  const list = scene.add(new Node('list').setPosition(300, 300).setSize(200, 200));
  list.addComponent(Mask);
  button(list, 'btn_far', 0, 500);
  button(scene, 'btn_near', 300, 300);
  await expect(game.tap('btn_gone')).rejects.toThrow('btn_gone is not there. Visible buttons: btn_near.');
  await expect(game.tap('btn_far')).rejects.toThrow('btn_far is not visible');
  scene.add(new Node('cover').setPosition(300, 300).setSize(400, 400)).addComponent(BlockInput);
  await expect(game.tap('btn_near')).rejects.toThrow('btn_near is covered by Scene/cover');
  await expect(game.until('btn_gone', 1)).rejects.toThrow('after 1 s still not: btn_gone');
});

test('refuses a target that is too small for a finger, but waits for one that is popping up', async () => {
  const node = button(scene, 'btn_flat', 300, 300).setSize(200, 39);
  await expect(game.tap('btn_flat')).rejects.toThrow('btn_flat is too small for a finger: 200 x 39');
  // The touch on the label is received by the button, so the button's 39 units are what is
  // measured.
  await expect(game.tap('btn_flat/lb')).rejects.toThrow('too small');
  // Starts at 100 x 0.1 = 10 units and passes the required 40 within 0.2 s, before the tap's 0.3 s
  // of patience runs out.
  tween(node.setSize(100, 100).setScale(0.1)).to(0.2, { scale: 1 }).start();
  await game.tap('btn_flat');
  expect(clicks).toEqual(['Scene/btn_flat']);
});

test('taps land all over a button, and those at its edge count although it shrinks under the finger', async () => {
  const points: number[] = [];
  const node = button(scene, 'btn_ok', 300, 300);
  node.on('touchstart', ({ x }: Touch) => points.push(x));
  for (let i = 0; i < 40; i++) await game.tap('btn_ok');
  expect(Math.max(...points) - Math.min(...points)).toBeGreaterThan(70);
  await game.wait(0.5);
  // The right edge is at 300 + 50 = 350, so this touch starts one unit inside it.
  touches.start(349, 300);
  await game.wait(0.15);
  touches.end(349, 301);
  expect(clicks.length).toBe(41);
});

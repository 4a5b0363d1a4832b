import { afterAll, beforeAll, expect, test } from 'vitest';
import { Button, Camera, director, Label, Mask, type Node, ScrollView, Sprite, screen, touches } from '#engine';
import { UIManager } from '#ui/panels/UIManager';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

/** A phone with a notch and a home bar, in pixels, and the same insets in units. */
const PHONE = [1179, 2556, { top: 177, bottom: 102, left: 0, right: 0 }] as const;
const [NOTCH, HOME_BAR] = [112.6, 64.9];

let game: PlayedGame;

beforeAll(async () => {
  screen.resize(...PHONE);
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  await game.wait(2);
});

afterAll(() => game.close());

/** Distances of the node from the top and the bottom of the screen. */
function gaps(node: Node): [top: number, bottom: number] {
  const heightOf = (y: number): number => Camera.screenPositionOf(node, 0, y).y;
  return [screen.size.height - heightOf(node.box.y + node.height), heightOf(node.box.y)];
}

/** Texts and buttons under the notch or the home bar, and backdrops that stop short of the screen's edge. */
function misplaced(root: Node, found: string[] = []): string[] {
  if (!root.activeInTree || root.opacity === 0) return found;
  const [top, bottom] = gaps(root);
  const isWide =
    root.width >= screen.size.width && root.angle === 0 && root.worldScale.y === 1 && !root.get(ScrollView);
  const isContent = root.get(Label)?.text || (root.get(Button) && !isWide);
  const isOnScreen = top > -root.height && bottom > -root.height;
  // The bars may reach into two tenths of the home bar's inset.
  if (isContent && isOnScreen && (top < NOTCH - 1 || bottom < 0.8 * HOME_BAR - 1)) found.push(`covered: ${root.path}`);
  const endsAt = (gap: number, inset: number): boolean => [0.8 * inset, inset].some((edge) => Math.abs(gap - edge) < 1);
  if (isWide && root.get(Sprite) && (endsAt(top, NOTCH) || endsAt(bottom, HOME_BAR))) found.push(`short: ${root.path}`);
  const scrolls = root.get(Mask) || root.get(ScrollView);
  if (!scrolls) for (const child of root.children) misplaced(child, found);
  return found;
}

const misplacedInInterface = (): string[] => misplaced(UIManager.getInstance()?.node as Node);

test('every panel keeps its content clear of the notch and the home bar, and its backdrop fills the screen', async () => {
  const found = new Set(misplacedInInterface());
  for (const name of await panelTour.names()) {
    panelTour.open(name);
    await game.wait(0.8);
    for (const fault of misplacedInInterface()) found.add(fault);
    panelTour.close(name);
    panelTour.closeAll();
    await game.wait(0.3);
  }
  expect([...found]).toEqual([]);
});

test('so do the bars of a battle, and a touch beside the notch does not get past the pause panel', async () => {
  await game.wait(6);
  await game.tap('btn_goFight');
  await game.until('btn_pause', 20);
  await game.wait(3);
  expect(misplacedInInterface()).toEqual([]);
  await game.tap('btn_pause');
  await game.until('PrefabUI_PausePanel');
  const field = director.scene?.find('GameScene')?.child('touch');
  for (const y of [10, screen.size.height - 10]) expect(touches.receiverAt({ x: 375, y })).not.toBe(field);
});

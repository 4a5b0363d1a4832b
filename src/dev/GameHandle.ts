import {
  Button,
  Camera,
  clock,
  director,
  EditBox,
  Label,
  Mask,
  type Node,
  type Point,
  RichText,
  type Size,
  screen,
  summary,
  touches,
} from '#engine';
import { contains } from '#engine/core/math';
import { SeedRandom } from '#shell/data/SeedRandom';

export interface Found {
  /** Middle of the node on the screen, in units from the lower left corner. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** All texts of the node and its descendants, joined by spaces. */
  text: string;
  path: string;
}

/** The source of frames while the handle waits: the browser's own, or those that a test produces. */
export interface Pace {
  nextFrame(): Promise<void>;
  setSpeed(factor: number): void;
}

/** Smallest width and height of a touch area that a finger can hit, in units. */
const FINGER = 40;
/** Seconds that a tap waits for a target that is still too small, such as a button of a panel that is popping up. */
const GROWING = 0.3;
/** Random points that a tap tries before it gives up on a target that is mostly covered. */
const TRIES = 200;

/** Points that are probed for the node that receives a touch, as shares of the target's box: middle first, then the edges. */
const PROBES = [
  [0.5, 0.5],
  [0.5, 0.07],
  [0.5, 0.93],
  [0.07, 0.5],
  [0.93, 0.5],
] as const;

interface Target {
  /** The node that was asked for by name. */
  node: Node;
  /** The node that receives the touch: `node` itself, one of its ancestors or one of its descendants. */
  receiver: Node;
  /** An uncovered screen position on both. */
  point: Point;
}

/**
 * Plays the game for tests and tools, with the same interface in the browser (`window.game`) and headless.
 * A node is addressed by its name, optionally preceded by names of ancestors: "PrefabUI_BagPanel/btn_close".
 */
export class GameHandle {
  /** Separate from the game's own random numbers, so that a tap does not shift them. */
  private readonly scatter: SeedRandom;

  constructor(
    protected readonly pace: Pace,
    seed = 1,
  ) {
    this.scatter = new SeedRandom(seed);
  }

  /** Taps a random point of the node. Fails when it is absent, invisible, covered or too small for a finger. */
  async tap(name: string): Promise<void> {
    const end = clock.uptime() + GROWING * 1000;
    while (!fitsFinger(this.target(name).receiver) && clock.uptime() < end) await this.pace.nextFrame();
    await this.touch([this.tapPoint(name)]);
  }

  /** The screen position at which a tap on the node would land now. Fails as `tap` does. */
  tapPoint(name: string): Point {
    const { node, receiver } = this.target(name);
    if (!fitsFinger(receiver)) {
      const { width, height } = sizeOnScreen(receiver);
      throw new Error(`${name} is too small for a finger: ${Math.round(width)} x ${Math.round(height)}`);
    }
    for (let i = 0; i < TRIES; i++) {
      const point = onScreen(node, this.scatter.range(0.02, 0.98), this.scatter.range(0.02, 0.98));
      if (isOnScreen(point) && touches.receiverAt(point) === receiver) return point;
    }
    throw new Error(`${name} is almost completely covered`);
  }

  /** Puts a finger on the middle of the node and moves it by (x, y) units before lifting it. */
  async drag(name: string, x: number, y: number, seconds = 0.2): Promise<void> {
    const from = this.target(name).point;
    const steps = Math.max(2, Math.round(seconds * 60));
    const path = Array.from({ length: steps + 1 }, (_, i) => ({
      x: from.x + (x * i) / steps,
      y: from.y + (y * i) / steps,
    }));
    await this.touch(path);
  }

  /** Replaces the text of an edit box, as if it had been typed. */
  async type(name: string, text: string): Promise<void> {
    const box = this.visible(name).get(EditBox);
    if (!box) throw new Error(`${name} is no edit box`);
    box.type(text);
    await this.pace.nextFrame();
  }

  /** Position, size and text of a visible node; null when there is none. */
  find(name: string): Found | null {
    const node = this.all(name).find(isVisible);
    return node ? describe(node) : null;
  }

  /** Names of the visible nodes that can be tapped. */
  buttons(): string[] {
    const buttons = director.scene?.getAll(Button) ?? [];
    return buttons.filter((button) => button.interactable && isVisible(button.node)).map(({ node }) => node.name);
  }

  /** The scene's name and the facts registered with `summary`. */
  state(): Record<string, unknown> {
    return { scene: director.scene?.name ?? null, ...summary.read() };
  }

  /** Multiplies the speed of the clock. */
  speed(factor: number): void {
    this.pace.setSpeed(factor);
  }

  /** Waits until the condition holds or the named node is visible. Fails after `seconds` of game time. */
  async until(condition: string | (() => unknown), seconds = 10): Promise<void> {
    const holds = typeof condition === 'string' ? () => this.find(condition) : condition;
    const end = clock.uptime() + seconds * 1000;
    while (!holds()) {
      if (clock.uptime() > end) throw new Error(`after ${seconds} s still not: ${condition}. ${this.visibleButtons()}`);
      await this.pace.nextFrame();
    }
  }

  /** Waits for `seconds` of game time. */
  async wait(seconds: number): Promise<void> {
    const end = clock.uptime() + seconds * 1000;
    while (clock.uptime() < end) await this.pace.nextFrame();
  }

  private async touch(path: Point[]): Promise<void> {
    const [first, ...rest] = path as [Point, ...Point[]];
    touches.start(first.x, first.y);
    await this.pace.nextFrame();
    for (const { x, y } of rest) {
      touches.move(x, y);
      await this.pace.nextFrame();
    }
    const last = path.at(-1) ?? first;
    touches.end(last.x, last.y);
    await this.pace.nextFrame();
  }

  private all(name: string): Node[] {
    const [last, ...above] = name.split('/').reverse() as [string, ...string[]];
    const found: Node[] = [];
    director.scene?.walk((node) => {
      if (node.name === last && hasAncestors(node, above)) found.push(node);
    });
    return found;
  }

  private visible(name: string): Node {
    const nodes = this.all(name);
    const node = nodes.find(isVisible);
    if (node) return node;
    throw new Error(`${name} is ${nodes.length > 0 ? 'not visible' : 'not there'}. ${this.visibleButtons()}`);
  }

  private target(name: string): Target {
    this.visible(name);
    let cover: Node | undefined;
    for (const node of this.all(name).filter(isVisible)) {
      for (const [right, up] of PROBES) {
        const point = onScreen(node, right, up);
        const receiver = touches.receiverAt(point);
        if (receiver && (isBelow(receiver, node) || isBelow(node, receiver))) return { node, receiver, point };
        cover ??= receiver;
      }
    }
    throw new Error(`${name} is covered by ${cover?.path ?? 'nothing, and has no touch listener'}`);
  }

  private visibleButtons(): string {
    return `Visible buttons: ${[...new Set(this.buttons())].join(', ') || 'no button'}.`;
  }
}

/** Whether the names, from the nearest up, are among the node's ancestors in that order. */
function hasAncestors(node: Node, above: string[]): boolean {
  let wanted = 0;
  for (let at = node.parent; at && wanted < above.length; at = at.parent) if (at.name === above[wanted]) wanted++;
  return wanted === above.length;
}

function isBelow(node: Node, ancestor: Node): boolean {
  for (let at: Node | null = node; at; at = at.parent) if (at === ancestor) return true;
  return false;
}

/** Active, with opacity and scale above 0, and its middle is on the screen and inside every enclosing mask. */
function isVisible(node: Node): boolean {
  if (!node.activeInTree) return false;
  if (!isOnScreen(onScreen(node))) return false;
  const middle = node.toWorld(node.box.x + node.width / 2, node.box.y + node.height / 2);
  for (let at: Node | null = node; at; at = at.parent) {
    if (at.opacity <= 0 || at.scaleX === 0 || at.scaleY === 0) return false;
    const mask = at.get(Mask);
    if (!mask?.enabled) continue;
    const { x, y } = at.toLocal(middle.x, middle.y);
    if (!mask.lets(x, y)) return false;
  }
  return true;
}

/** Screen position of a point of the node's box, given in shares from its lower left corner. */
function onScreen(node: Node, right = 0.5, up = 0.5): Point {
  const { x, y, width, height } = node.box;
  return Camera.screenPositionOf(node, x + width * right, y + height * up);
}

const isOnScreen = ({ x, y }: Point): boolean => contains({ x: 0, y: 0, ...screen.size }, x, y);

/** Lengths of the node's sides on the screen, in units. */
export function sizeOnScreen(node: Node): Size {
  const corner = onScreen(node, 0, 0);
  const distance = ({ x, y }: Point): number => Math.hypot(x - corner.x, y - corner.y);
  return { width: distance(onScreen(node, 1, 0)), height: distance(onScreen(node, 0, 1)) };
}

export function fitsFinger(node: Node): boolean {
  const { width, height } = sizeOnScreen(node);
  return Math.round(Math.min(width, height)) >= FINGER;
}

function describe(node: Node): Found {
  const texts = [...node.getAll(Label), ...node.getAll(RichText)].filter((one) => one.node.activeInTree);
  const scale = node.worldScale;
  return {
    ...onScreen(node),
    width: node.width * Math.abs(scale.x),
    height: node.height * Math.abs(scale.y),
    text: texts.map((one) => one.text).join(' '),
    path: node.path,
  };
}

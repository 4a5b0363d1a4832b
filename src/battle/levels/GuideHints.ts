import { type Node, type Point, tween, tweens } from '#engine';
import { NodeCache } from '#ui/assets/NodeCache';
import { GameScene } from '../core/GameScene.ts';
import type { Occupant } from '../core/Occupant.ts';
import { Guide_Show } from './Guide_Show.ts';

const OWNER = 'GuideManager';
const [SHOOT, ARROW, TIP] = ['PrefabsGame_GuideShootStep1', 'PrefabsGame_GuideShoot2', 'PrefabsGame_GuideTip'];

/** Seconds in which a bubble has been read, and what is left of it then: monsters stand behind. */
const READ = 5;
const FAINT = 110;

interface Follower {
  bubble: Guide_Show;
  enemy: Occupant;
  offset: Point;
}

/** What the tutorial draws onto the battlefield: how to shoot, which way to aim, and bubbles beside things. */
export class GuideHints {
  /** Hold, drag, let go. */
  shoot: Node | null = null;
  /** The way to aim at the first boss. */
  arrow: Node | null = null;

  private spot: Guide_Show | null = null;
  private followers: Follower[] = [];
  /** Hints on their way: what is taken back meanwhile does not appear. */
  private readonly wanted = new Set<string>();

  /** Loads all hints, so that none comes late. */
  async load(): Promise<void> {
    await Promise.all([SHOOT, ARROW, TIP].map((name) => NodeCache.Instance.preload(OWNER, name as string)));
  }

  private async place(name: string): Promise<Node | null> {
    this.wanted.add(name);
    const node = NodeCache.Instance.findNode(OWNER, name) ?? (await NodeCache.Instance.getNode(OWNER, name));
    if (!this.wanted.delete(name)) {
      node.destroy();
      return null;
    }
    GameScene.getInstance()?.addGuide(node);
    return node;
  }

  // ---- shooting ----------------------------------------------------------------------------------------------------

  async showShoot(): Promise<void> {
    if (!this.shoot && !this.wanted.has(SHOOT as string)) this.shoot = await this.place(SHOOT as string);
  }

  /** Its two faces: the words, and the finger while the player drags. */
  turnShoot(face: 'tip' | 'finger' | 'none'): void {
    const [tip, finger] = [this.shoot?.find('nd_tip'), this.shoot?.find('nd_fingle')];
    if (tip) tip.active = face === 'tip';
    if (finger) finger.active = face === 'finger';
  }

  removeShoot(): void {
    this.wanted.delete(SHOOT as string);
    this.shoot?.destroy();
    this.shoot = null;
  }

  // ---- the way to aim ----------------------------------------------------------------------------------------------

  /** `angle` in degrees, from the hero at `x`. */
  async showArrow(x: number, angle: number): Promise<void> {
    if (this.arrow || this.wanted.has(ARROW as string)) return;
    this.arrow = await this.place(ARROW as string);
    const guide = this.arrow?.find('Guide');
    if (!guide) return;
    guide.angle = angle;
    guide.x = x;
    this.pulse(1, [80, 255]);
  }

  private pulse(seconds: number, [low, high]: [number, number]): void {
    const line = this.arrow?.find('arrowline');
    if (!line) return;
    line.color = 0xffffff;
    tween(line).to(seconds, { opacity: low }).to(seconds, { opacity: high }).forever().start();
  }

  stopArrow(): void {
    const line = this.arrow?.find('arrowline');
    if (line) tweens.stopTarget(line);
  }

  /** The aim was wrong. */
  blinkArrow(): void {
    const line = this.arrow?.find('arrowline');
    if (!line) return;
    tweens.stopTarget(line);
    line.color = 0xff0000;
    const blink = tween(line);
    for (let i = 0; i < 3; i++) blink.to(0.2, { opacity: 60 }).to(0.2, { opacity: 255 });
    blink.call(() => this.pulse(0.6, [20, 255])).start();
  }

  removeArrow(): void {
    this.wanted.delete(ARROW as string);
    this.stopArrow();
    this.arrow?.destroy();
    this.arrow = null;
  }

  // ---- bubbles -----------------------------------------------------------------------------------------------------

  async tellAt(place: Point, text: string): Promise<void> {
    this.spot ??= (await this.place(TIP as string))?.get(Guide_Show) ?? null;
    if (!this.spot) return;
    this.spot.node.setPosition(place.x, place.y);
    this.spot.setText(text);
  }

  /** The bubble goes where the enemy goes. */
  async follow(enemy: Occupant, text: string, offset: Point = { x: 0, y: 0 }): Promise<void> {
    const node =
      NodeCache.Instance.findNode(OWNER, TIP as string) ?? (await NodeCache.Instance.getNode(OWNER, TIP as string));
    const bubble = node.get(Guide_Show) as Guide_Show;
    GameScene.getInstance()?.addGuide(node);
    bubble.setDir(enemy.node.x > 0);
    bubble.setText(text);
    tween(node).delay(READ).to(0.6, { opacity: FAINT }).start();
    this.followers.push({ bubble, enemy, offset });
  }

  mUpdate(): void {
    for (let i = this.followers.length - 1; i >= 0; i--) {
      const { bubble, enemy, offset } = this.followers[i] as Follower;
      if (enemy.node.isValid) bubble.node.setPosition(enemy.node.x + offset.x, enemy.node.y + offset.y);
      else this.drop(i);
    }
  }

  closeTips(): void {
    for (let i = this.followers.length - 1; i >= 0; i--) if (this.followers[i]?.enemy.data.isDie) this.drop(i);
    this.wanted.delete(TIP as string);
    this.spot?.clear();
    this.spot = null;
  }

  clear(): void {
    while (this.followers.length > 0) this.drop(0);
    this.closeTips();
    this.removeShoot();
    this.removeArrow();
  }

  private drop(index: number): void {
    this.followers.splice(index, 1)[0]?.bubble.clear();
  }
}

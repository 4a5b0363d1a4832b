import { type Node, type Point, tween, tweens } from '#engine';
import { NodeCache } from '#ui/assets/NodeCache';
import { GameScene } from '../core/GameScene.ts';
import type { Occupant } from '../core/Occupant.ts';
import { Guide_Show } from './Guide_Show.ts';

const OWNER = 'GuideManager';
const [SHOOT, ARROW, TIP] = ['PrefabsGame_GuideShootStep1', 'PrefabsGame_GuideShoot2', 'PrefabsGame_GuideTip'] as const;

/** Seconds after which a bubble fades, and its opacity then, so that the monsters behind it show. */
const READ = 5;
const FAINT = 110;

interface Follower {
  bubble: Guide_Show;
  enemy: Occupant;
  offset: Point;
}

/** The tutorial's hints on the battlefield: how to shoot, the aiming arrow, and tip bubbles. */
export class GuideHints {
  /** The shooting hint: hold, drag, release. */
  guide_shoot: Node | null = null;
  /** The arrow that shows how to aim at the first boss. */
  guide_shoot2: Node | null = null;

  private guide_tip: Guide_Show | null = null;
  private _enemyGuideTips: Follower[] = [];
  /** Hints that are loading. One that is removed meanwhile does not appear. */
  private readonly wanted = new Set<string>();

  /** Loads all hints, so that none comes late. */
  async load(): Promise<void> {
    await Promise.all([SHOOT, ARROW, TIP].map((name) => NodeCache.Instance.preload(OWNER, name)));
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
    if (!this.guide_shoot && !this.wanted.has(SHOOT)) this.guide_shoot = await this.place(SHOOT);
  }

  /** Shows the hint's text, its finger (while the player drags), or neither. */
  showShootPart(face: 'tip' | 'finger' | 'none'): void {
    const [tip, finger] = [this.guide_shoot?.find('nd_tip'), this.guide_shoot?.find('nd_fingle')];
    if (tip) tip.active = face === 'tip';
    if (finger) finger.active = face === 'finger';
  }

  removeShoot(): void {
    this.wanted.delete(SHOOT);
    this.guide_shoot?.destroy();
    this.guide_shoot = null;
  }

  // ---- the aiming arrow ---------------------------------------------------------------------------------------------

  /** `angle` in degrees, from the hero at `x`. */
  async showArrow(x: number, angle: number): Promise<void> {
    if (this.guide_shoot2 || this.wanted.has(ARROW)) return;
    this.guide_shoot2 = await this.place(ARROW);
    const guide = this.guide_shoot2?.find('Guide');
    if (!guide) return;
    guide.angle = angle;
    guide.x = x;
    this.pulse(1, [80, 255]);
  }

  private pulse(seconds: number, [low, high]: [number, number]): void {
    const line = this.guide_shoot2?.find('arrowline');
    if (!line) return;
    line.color = 0xffffff;
    tween(line).to(seconds, { opacity: low }).to(seconds, { opacity: high }).forever().start();
  }

  stopArrow(): void {
    const line = this.guide_shoot2?.find('arrowline');
    if (line) tweens.stopTarget(line);
  }

  /** Blinks red after a wrong aim. */
  blinkArrow(): void {
    const line = this.guide_shoot2?.find('arrowline');
    if (!line) return;
    tweens.stopTarget(line);
    line.color = 0xff0000;
    const blink = tween(line);
    for (let i = 0; i < 3; i++) blink.to(0.2, { opacity: 60 }).to(0.2, { opacity: 255 });
    blink.call(() => this.pulse(0.6, [20, 255])).start();
  }

  removeArrow(): void {
    this.wanted.delete(ARROW);
    this.stopArrow();
    this.guide_shoot2?.destroy();
    this.guide_shoot2 = null;
  }

  // ---- bubbles -----------------------------------------------------------------------------------------------------

  async showTipAt(place: Point, text: string): Promise<void> {
    this.guide_tip ??= (await this.place(TIP))?.get(Guide_Show) ?? null;
    if (!this.guide_tip) return;
    this.guide_tip.node.setPosition(place.x, place.y);
    this.guide_tip.setText(text);
  }

  /** Shows a bubble that follows the enemy. */
  async showGuide_TipByTarget(enemy: Occupant, text: string, offset: Point = { x: 0, y: 0 }): Promise<void> {
    const node = NodeCache.Instance.findNode(OWNER, TIP) ?? (await NodeCache.Instance.getNode(OWNER, TIP));
    const bubble = node.get(Guide_Show) as Guide_Show;
    GameScene.getInstance()?.addGuide(node);
    bubble.setDir(enemy.node.x > 0);
    bubble.setText(text);
    tween(node).delay(READ).to(0.6, { opacity: FAINT }).start();
    this._enemyGuideTips.push({ bubble, enemy, offset });
  }

  mUpdate(): void {
    for (let i = this._enemyGuideTips.length - 1; i >= 0; i--) {
      const { bubble, enemy, offset } = this._enemyGuideTips[i] as Follower;
      if (enemy.node.isValid) bubble.node.setPosition(enemy.node.x + offset.x, enemy.node.y + offset.y);
      else this.drop(i);
    }
  }

  closeTips(): void {
    for (let i = this._enemyGuideTips.length - 1; i >= 0; i--)
      if (this._enemyGuideTips[i]?.enemy.data.isDie) this.drop(i);
    this.wanted.delete(TIP);
    this.guide_tip?.clear();
    this.guide_tip = null;
  }

  clear(): void {
    while (this._enemyGuideTips.length > 0) this.drop(0);
    this.closeTips();
    this.removeShoot();
    this.removeArrow();
  }

  private drop(index: number): void {
    this._enemyGuideTips.splice(index, 1)[0]?.bubble.clear();
  }
}

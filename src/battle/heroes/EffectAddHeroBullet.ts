/*
 * Pops up a bubble with a bullet icon and count, then sends it along a curve to the HUD counter.
 * `show` must run before `doFly`, because it attaches the node and stores the id and count that
 * the flight uses. The count is announced through the bullet change event only on landing, and the
 * node is destroyed then, so each instance serves one flight.
 */
import { instantiate, type Node, type Point, tween, tweens } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { BulletJson } from '#shell/tables/BulletJson';
import { MathUtils } from '#shell/util/MathUtils';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { UIManager } from '#ui/panels/UIManager';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import { hudTargets } from '../core/hudTargets.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';

/** Reason of the bullet change event: bullets that flew to the counter. */
const FLOWN_IN = 3;

/** Shows a partner's bullets in a bubble above it, then flies them to the counter. */
export class EffectAddHeroBullet extends UINodeComponent {
  img_pao: Node | null = null;
  icon: Node | null = null;
  lb_num: Node | null = null;
  nd_streak: Node | null = null;

  private bulletId = 0;
  private count = 0;

  /** `at`: the start position in interface coordinates. */
  show(bulletId: number, at: Point, count: number): void {
    this.bulletId = bulletId;
    this.count = count;
    UIManager.getInstance()?.fixContent.add(this.node);
    this.node.setPosition(at.x, at.y).setScale(0);
    this.setText(this.lb_num, `x${count}`);
    this.setSpriteFrame(this.icon, `bulletIcon_${bulletId}`);
    tween(this.node).to(timeBySpeed(0.2), { scale: 1.3 }).to(timeBySpeed(0.1), { scale: 1 }).start();
  }

  doFly(): void {
    const { node } = this;
    if (!node.isValid) return;
    const counter = hudTargets.bulletCounter();
    // The curve runs in the parent's coordinates, so the counter's world position is converted.
    // Without a counter the bubble flies to the parent's origin and no event follows.
    const end = counter ? (node.parent as Node).toLocal(counter.toWorld().x, counter.toWorld().y) : { x: 0, y: 0 };
    const start = { x: node.x, y: node.y };
    // Control point up to 200 to either side and 400 to 600 above: a start at (100, -300) gives x
    // from -100 to 300 and y from 100 to 300.
    const pull = { x: start.x - 200 + 400 * Math.random(), y: start.y + 400 + 200 * Math.random() };
    if (this.img_pao) tween(this.img_pao).to(timeBySpeed(0.3), { opacity: 0 }).start();
    const flag = BulletJson.getData(this.bulletId)?.flag;
    const streak = LoaderManager.getInstance().prefabDic_Bullet[`PrefabsGame_BulletStreak_${flag}`];
    if (streak) this.nd_streak?.add(instantiate(streak));
    playSound('effect_recove');
    MathUtils.Instance.doBezier(node, start, pull, end, timeBySpeed(0.5), () => {
      node.destroy();
      if (!counter) return;
      ExcessiveComponent.getInstance().hitShake('small');
      // Ends the pulse of an earlier landing, so that two tweens don't compete for the counter's
      // scale.
      tweens.stopTarget(counter);
      eventer.emit(GameEvent.EVENT_BULLET_CHANGE, FLOWN_IN, this.count);
      tween(counter).to(0.15, { scale: 1.2 }).to(0.1, { scale: 1 }).start();
    });
  }
}

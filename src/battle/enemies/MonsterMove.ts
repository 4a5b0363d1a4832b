import { type Point, tween } from '#engine';
import { MathUtils } from '#shell/util/MathUtils';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { GameControl } from '../core/GameControl.ts';
import { walkProgress } from '../core/GameControlConst.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Action, EEnemyMoveType } from './EnemyConst.ts';
import { shake } from './shake.ts';
import { showEffectOn } from './showEffectOn.ts';

/** Height of a jump's control point above its higher end. */
const JUMP_HEIGHT = 150;
/** Height from which a teleporting monster drops. */
const SKY = 800;

/** Timings in seconds of game time from the start of the scroll. At `end` the move releases the turn. */
const BLINK = { appear: 0.4 } as const;
const SKY_JUMP = { rise: 0.4, fall: 0.8, land: 1.1, end: 1.55 } as const;
const BURROW = { emerge: 0.55, end: 1.15 } as const;

/** A walker's hops to the next row: number, height and tilt in degrees. */
const HOPS = { count: 2, height: 9, lean: 5 } as const;

/** Animates a monster's move to its planned cell. */
export class MonsterMove {
  private isMoving = false;
  private readonly from: Point = { x: 0, y: 0 };
  private readonly over: Point = { x: 0, y: 0 };
  private readonly to: Point = { x: 0, y: 0 };
  private readonly at: Point = { x: 0, y: 0 };

  constructor(private readonly monster: Enemy_Monster) {}

  /** Starts a move other than walking. Further calls in the same scroll do nothing. */
  begin(): void {
    if (this.isMoving) return;
    this.isMoving = true;
    const { monster, from, to, over } = this;
    const target = CellManager.getInstance().getCellByIndex(monster.nextIndexX, monster.nextIndexY);
    if (!target || !monster.cell) return;
    Object.assign(from, { x: monster.cell.pos_X, y: monster.cell.pos_Y });
    Object.assign(to, { x: target.pos_X, y: target.pos_Y });
    Object.assign(over, { x: (from.x + to.x) / 2, y: Math.max(from.y, to.y) + JUMP_HEIGHT });
    this.bringToFront();
    monster.hideHpBar();
    const { moveType } = monster.c;
    if (moveType === EEnemyMoveType.jump) monster.behavior.view.playJump();
    else if (moveType === EEnemyMoveType.flash) this.blink();
    else if (moveType === EEnemyMoveType.teleport) this.teleport();
    else this.burrow();
  }

  /** Draws the move at this scroll progress. */
  draw(progress: number): void {
    const { moveType } = this.monster.c;
    if (!this.isMoving) this.hop(progress);
    else if (moveType === EEnemyMoveType.jump) this.fly(progress);
  }

  /** Restores the resting pose on the new cell. */
  end(): void {
    const { monster } = this;
    const { spine, shodow, node, data } = monster;
    if (spine) Object.assign(spine.node, { angle: 0, opacity: 255 });
    this.lift(0);
    if (!this.isMoving) return;
    this.isMoving = false;
    node.opacity = 255;
    if (shodow) shodow.setScale(1).y = monster.body.y;
    monster.behavior.view.rest();
    if (!data.isInvincible) monster.showHpBar();
    if (!data.isInvisible && !data.isInvincible) monster.showShodow();
    if (monster.c.moveType === EEnemyMoveType.jump && data.isBoss()) this.showImpact('mid');
  }

  // ---- walkers and jumpers, drawn from step to step ----------------------------------------------------------------

  private hop(progress: number): void {
    const { spine } = this.monster;
    if (!spine) return;
    const swing = Math.sin(HOPS.count * Math.PI * walkProgress(progress));
    this.lift(Math.abs(swing) * HOPS.height);
    spine.node.angle = swing * HOPS.lean;
  }

  /** Moves along an arc, with the shadow following on the ground. */
  private fly(progress: number): void {
    const { monster, from, over, to, at } = this;
    MathUtils.Instance.getBezierPoint(from, over, to, progress, at);
    monster.node.setPosition(at.x, at.y);
    const { shodow } = monster;
    if (!shodow) return;
    const ground = from.y + (to.y - from.y) * progress;
    shodow.y = monster.body.y + ground - at.y;
    shodow.setScale(1 - 0.45 * Math.sin(Math.PI * progress));
  }

  /** Raises the skeleton above its node. */
  private lift(height: number): void {
    const { spine } = this.monster;
    if (spine) spine.node.y = height;
  }

  // ---- moves that disappear and reappear ----------------------------------------------------------------------------

  private blink(): void {
    const { monster, to } = this;
    const { node } = monster;
    showEffectOn(monster, EEffect_Type.FlashHide);
    playSound('bossShanxian', false, 100);
    node.opacity = 0;
    monster.behavior.later(BLINK.appear, () => {
      node.setPosition(to.x, to.y);
      node.opacity = 10;
      tween(node).to(timeBySpeed(0.3), { opacity: 255 }).start();
      showEffectOn(monster, EEffect_Type.FlashShow);
      if (monster.data.isBoss()) shake('small');
    });
  }

  private teleport(): void {
    const { monster, to } = this;
    const { node, behavior, spine } = monster;
    const { view } = behavior;
    const body = spine?.node ?? node;
    holdScroll(SKY_JUMP.end);
    monster.hideShodow();
    playSound('shixiangguiyd', false, 100);
    view.hold(EEnemy_Action.Hide1);
    behavior.later(SKY_JUMP.rise, () => {
      if (spine?.has(EEnemy_Action.Hide2)) view.loop(EEnemy_Action.Hide2);
      const seconds = timeBySpeed(SKY_JUMP.fall - SKY_JUMP.rise - 0.1);
      tween(body).to(seconds, { opacity: 0 }).start();
      tween(node)
        .to(seconds, { y: node.y + SKY }, { easing: 'cubicIn' })
        .start();
    });
    behavior.later(SKY_JUMP.fall, () => {
      view.loop(EEnemy_Action.Show1);
      node.setPosition(to.x, to.y + SKY);
      const seconds = timeBySpeed(SKY_JUMP.land - SKY_JUMP.fall);
      tween(body)
        .to(seconds / 2, { opacity: 255 })
        .start();
      tween(node).to(seconds, { y: to.y }, { easing: 'cubicIn' }).start();
    });
    behavior.later(SKY_JUMP.land, () => {
      node.setPosition(to.x, to.y);
      this.showImpact('lit');
      view.act(EEnemy_Action.Show2);
    });
  }

  private burrow(): void {
    const { monster, to } = this;
    const { behavior, node } = monster;
    holdScroll(BURROW.end);
    playSound('breakEarth', false, 100);
    behavior.view.hold(EEnemy_Action.Hide1);
    behavior.later(BURROW.emerge, () => {
      node.setPosition(to.x, to.y);
      if (monster.data.isBoss()) shake('small');
      behavior.view.act(EEnemy_Action.Show1);
    });
  }

  /** Dust on landing; a boss also shakes the camera. */
  private showImpact(strength: 'mid' | 'lit'): void {
    const { node, data, body } = this.monster;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.BoxShow, node.x, node.y + body.y, 2.5);
    if (data.isBoss()) shake(strength);
  }

  private bringToFront(): void {
    const { node } = this.monster;
    node.parent?.add(node);
  }
}

/** Delays the end of the scroll by `seconds`, even if the monster dies meanwhile. */
function holdScroll(seconds: number): void {
  const control = GameControl.getInstance();
  control.addSpecialEnemyMoveNum();
  battleClock.after(seconds, () => control.delSpecialEnemyMoveNum());
}

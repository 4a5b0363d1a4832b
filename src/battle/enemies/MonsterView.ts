import { type Node, tween, tweens } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import type { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { getScaleAndAntchorByCellCount, getTopBuffScaleyCellCount } from '../core/GameUtil.ts';
import { SpeedManager, timeBySpeed } from '../core/SpeedManager.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { Effect } from '../heroes/Effect.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Action, EEnemy_Type } from './EnemyConst.ts';
import { EnemyManager } from './EnemyManager.ts';
import { shake } from './shake.ts';
import { middleOf } from './showEffectOn.ts';

/** A hit enlarges and whitens the skeleton for this many seconds of game time. */
const HIT_SECONDS = 0.15;
const HIT_SCALE = { ordinary: 1.25, boss: 1.1 } as const;

/** Spacing of the buff icons above the head, at scale 1. */
const HEAD_STEP = 96;

/** Burn and mark effects by the number of cells. */
const BURNS: Record<number, EEffect_Type> = {
  1: EEffect_Type.BuffBurn,
  4: EEffect_Type.BuffBurn2,
  9: EEffect_Type.BuffBurn3,
};
const MARKS: Record<number, EEffect_Type> = {
  1: EEffect_Type.BuffBiaoji,
  4: EEffect_Type.BuffBiaoji2,
  9: EEffect_Type.BuffBiaoji3,
};
const WEAKNESSES = [
  [EFlag_Type.Fire, EEffect_Type.BuffFlagAddFire],
  [EFlag_Type.Ice, EEffect_Type.BuffFlagAddIce],
  [EFlag_Type.Wind, EEffect_Type.BuffFlagAddWind],
  [EFlag_Type.Lightning, EEffect_Type.BuffFlagAddLightning],
] as const;

/** A monster's animations and buff icons. Nothing here affects the outcome. */
export class MonsterView {
  /** Seconds of game time left of the hit flash. */
  private hitSecondsLeft = 0;
  /** 1 faces left, -1 faces right. */
  private side = 1;
  private iconsShown = true;
  private readonly icons = new Map<EEffect_Type, Effect>();

  constructor(private readonly monster: Enemy_Monster) {}

  private get spine(): SpineDelegateComponent {
    return this.monster.spine as SpineDelegateComponent;
  }

  /** Loads the skeleton and plays the spawn effect. */
  loadSkeleton(skin: number): void {
    const { monster, spine } = this;
    const { data, node } = monster;
    const wait = node.find('wait');
    spine.initArmature(`enemy_${data.id}_${skin}`).then((here) => {
      if (!here) return;
      EnemyManager.getInstance().data_all.keepRig(spine.data);
      if (wait?.isValid) wait.active = false;
    });
    if (wait) wait.active = spine.data === null;
    this.syncSpeed();
    this.rest();
    if (data.ignoreShow) return;
    this.playSpawn();
  }

  playSpawn(): void {
    const { node, data, body } = this.monster;
    const middle = middleOf(data.cellCount);
    const size = data.isBoss() ? 3 : middle ? 2 : 1;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.EnemyShow, middle, middle, size, node);
    const { scale } = body;
    body.setScale(0.3 * scale);
    tween(body).to(timeBySpeed(0.28), { scale }, { easing: 'backOut' }).start();
  }

  /** Animations follow the game speed, except on the pieces of the ranked boss. */
  syncSpeed(): void {
    const ignoresGameSpeed = this.monster.data.type === EEnemy_Type.SCENE_ITEM_RANKMONSTER;
    this.spine.setBaseSpeed(ignoresGameSpeed ? 1 : SpeedManager.getInstance().getGameSpeed());
  }

  /** Turns to face this x. */
  faceTowards(x: number): void {
    this.side = x > this.monster.node.x ? -1 : 1;
    this.spine.node.setScale(this.side, 1);
  }

  faceDefault(): void {
    this.side = 1;
    this.spine.node.setScale(1);
  }

  // ---- poses -------------------------------------------------------------------------------------------------------

  /** The looping animation for its current state. */
  private get pose(): string {
    const { behavior, data } = this.monster;
    if (behavior.isStone || (behavior.isShieldMonster() && isVolley())) return EEnemy_Action.Effect2;
    return data.isInvisible ? EEnemy_Action.Effect : EEnemy_Action.Idle;
  }

  readonly rest = (): void => {
    const { pose, spine } = this;
    if (spine.current !== pose) spine.play(pose, { loop: true });
  };

  /** Plays an animation once, then returns to the resting pose. A running one is not restarted. */
  act(action: string): void {
    if (this.spine.current !== action) this.spine.play(action, { times: 1, done: this.rest });
  }

  /** Plays an animation once and stays on its last frame. */
  hold(action: string): void {
    if (this.spine.current !== action) this.spine.play(action, { times: 1, done: null });
  }

  loop(action: string): void {
    this.spine.play(action, { loop: true, skipSame: true });
  }

  playAttack(): void {
    this.act(EEnemy_Action.Attack);
  }

  playJump(): void {
    this.act(EEnemy_Action.Effect);
  }

  playSkill(): void {
    this.act(EEnemy_Action.Effect);
  }

  playSummon(seconds: number): void {
    this.loop(EEnemy_Action.Effect);
    this.monster.behavior.later(seconds, this.rest);
  }

  playStone(): void {
    shake('small');
    playSound('beStone', false, 60);
    this.act(EEnemy_Action.Effect1);
  }

  playStoneEnd(): void {
    this.act(EEnemy_Action.Effect3);
  }

  /** Raises the shield. */
  playShied(): void {
    this.act(EEnemy_Action.Effect1);
  }

  /** Lowers the shield if it is raised. */
  playShiedEnd(): void {
    const { current } = this.spine;
    if (current === EEnemy_Action.Effect1 || current === EEnemy_Action.Effect2) this.act(EEnemy_Action.Effect3);
  }

  /** Sinks under its tombstone. */
  playerAppear1(): void {
    this.hold(EEnemy_Action.Appear1);
  }

  /** Rises from under its tombstone. */
  playerAppear2(): void {
    playSound('breakEarth', false, 100);
    this.act(EEnemy_Action.Appear2);
  }

  /** Seconds from the start of an animation to its "shoot" event. */
  secondsToHit(action: string): number {
    return Math.max(0, this.spine.eventTime(action, 'shoot'));
  }

  /** Plays the hit animation and flash. */
  flinch(): void {
    const { data, behavior } = this.monster;
    if (data.isFrozen) return;
    const behind = behavior.isShieldMonster() ? isVolley() : data.isInvisible;
    const other = behind && this.spine.has(EEnemy_Action.beAttack_1);
    this.act(other ? EEnemy_Action.beAttack_1 : EEnemy_Action.beAttack);
    const isFlashing = this.hitSecondsLeft > 0;
    this.hitSecondsLeft = HIT_SECONDS;
    if (isFlashing) return;
    this.spine.material = 'white';
    const scale = this.monster.c.isBoss ? HIT_SCALE.boss : HIT_SCALE.ordinary;
    this.spine.node.setScale(this.side * scale, scale);
  }

  /** Ends the hit flash. `dt`: real seconds since the last frame. */
  update(dt: number): void {
    if (this.hitSecondsLeft <= 0) return;
    this.hitSecondsLeft -= dt * SpeedManager.getInstance().getGameSpeed();
    if (this.hitSecondsLeft > 0) return;
    this.spine.material = 'normal';
    this.spine.node.setScale(this.side, 1);
  }

  // ---- buff icons ---------------------------------------------------------------------------------------------------

  refreshIcons(): void {
    const { data, node } = this.monster;
    const { cellCount } = data;
    const [bySize] = getScaleAndAntchorByCellCount(cellCount);
    const row = node.find('nd_topBuff') ?? node;
    const small = getTopBuffScaleyCellCount(cellCount);
    this.spine.paused = data.isFrozen;
    this.icon(EEffect_Type.BuffFrozen, data.isFrozen, bySize);
    this.icon(EEffect_Type.BuffDizzy, data.isDizzy, bySize);
    this.icon(EEffect_Type.BuffKuangbao, data.kuangbao !== 0, bySize);
    this.icon(BURNS[cellCount] as EEffect_Type, data.isBurning, 1);
    this.icon(MARKS[cellCount] as EEffect_Type, data.biaojiValue > 0, 1);
    this.icon(EEffect_Type.BuffJiaoxie, data.isJiaoxie > 0, small, row);
    for (const [flag, type] of WEAKNESSES) this.icon(type, (data.buffBeFlagAddMap[flag] ?? 0) > 0, small, row);
    row.children.forEach((mark, i, all) => {
      if (row !== node) mark.x = (i - (all.length - 1) / 2) * HEAD_STEP * small;
    });
  }

  private icon(type: EEffect_Type, on: boolean, scale: number, parent: Node = this.monster.node): void {
    if (on) this.addBuffView(type, scale, parent);
    else this.removeBuffView(type);
  }

  /** Icons are children of the monster's node, so they follow it, also into another layer. */
  addBuffView(type: EEffect_Type, scale: number, parent: Node): void {
    if (this.icons.has(type)) return;
    const middle = parent === this.monster.node ? middleOf(this.monster.data.cellCount) : 0;
    const effect = EffecManager.getInstance().showEffect_ByType(type, middle, middle, scale, parent);
    if (!effect) return;
    effect.node.active = this.iconsShown;
    this.icons.set(type, effect);
  }

  removeBuffView(type: EEffect_Type): void {
    const effect = this.icons.get(type);
    this.icons.delete(type);
    if (effect) EffecManager.getInstance().removeEffect(effect);
  }

  showBuffView(): void {
    this.iconsShown = true;
    for (const { node } of this.icons.values()) node.active = true;
  }

  hideBuffView(): void {
    this.iconsShown = false;
    for (const { node } of this.icons.values()) node.active = false;
  }

  clear(): void {
    for (const effect of this.icons.values()) EffecManager.getInstance().removeEffect(effect);
    this.icons.clear();
    this.hitSecondsLeft = 0;
    const { node, spine } = this.monster;
    tweens.stopTarget(node);
    if (!spine) return;
    spine.material = 'normal';
    spine.paused = false;
    tweens.stopTarget(spine.node);
  }
}

const isVolley = (): boolean => GameControl.getInstance().step === EGameControl_Step.SHOOTING;

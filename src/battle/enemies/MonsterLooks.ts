import { type Node, tween, tweens } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import type { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { SpeedManager, timeBySpeed } from '../core/SpeedManager.ts';
import { getScaleAndAntchorByCellCount, getTopBuffScaleyCellCount } from '../core/skillDamage.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { Effect } from '../heroes/Effect.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Action, EEnemy_Type } from './EnemyConst.ts';
import { EnemyManager } from './EnemyManager.ts';
import { middleOf } from './showEffectOn.ts';

/** A hit squeezes it for so many seconds, and whitens it for the first part of them. */
const FLINCH_SECONDS = 0.16;
const WHITE_SHARE = 0.6;
/** How much wider a hit makes it. */
const SQUEEZE = { small: 0.24, boss: 0.09 } as const;

/** From mark to mark above the head, at full size. */
const HEAD_STEP = 96;

/** The larger bodies have marks of their own. */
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

/** How a monster shows what happens to it. Nothing here decides anything. */
export class MonsterLooks {
  /** Seconds of the flinch left. */
  private flinching = 0;
  /** 1 looks to the left, -1 to the right. */
  private side = 1;
  private iconsShown = true;
  private readonly icons = new Map<EEffect_Type, Effect>();

  constructor(private readonly monster: Enemy_Monster) {}

  private get spine(): SpineDelegateComponent {
    return this.monster.spine as SpineDelegateComponent;
  }

  /** Puts on its skeleton and appears. */
  dress(skin: number): void {
    const { monster, spine } = this;
    const { data, node } = monster;
    const wait = node.find('wait');
    spine.initArmature(`enemy_${data.id}_${skin}`).then((here) => {
      if (!here) return;
      EnemyManager.getInstance().data_all.keepRig(spine.data);
      if (wait?.isValid) wait.active = false;
    });
    if (wait) wait.active = spine.data === null;
    this.keepPace();
    this.rest();
    if (data.ignoreShow) return;
    this.popUp();
  }

  popUp(): void {
    const { node, data, body } = this.monster;
    const middle = middleOf(data.cellCount);
    const size = data.isBoss() ? 3 : middle ? 2 : 1;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.EnemyShow, middle, middle, size, node);
    const { scale } = body;
    body.setScale(0.3 * scale);
    tween(body).to(timeBySpeed(0.28), { scale }, { easing: 'backOut' }).start();
  }

  /** Actions run at the speed of the game, but for the pieces of the ranked boss. */
  keepPace(): void {
    const isCalm = this.monster.data.type === EEnemy_Type.SCENE_ITEM_RANKMONSTER;
    this.spine.setBaseSpeed(isCalm ? 1 : SpeedManager.getInstance().getGameSpeed());
  }

  /** Looks towards a place to its left or right. */
  lookTo(x: number): void {
    this.side = x > this.monster.node.x ? -1 : 1;
    this.spine.node.setScale(this.side, 1);
  }

  lookAhead(): void {
    this.side = 1;
    this.spine.node.setScale(1);
  }

  // ---- poses -------------------------------------------------------------------------------------------------------

  /** What it does when nothing happens. */
  private get pose(): string {
    const { behavior, data } = this.monster;
    if (behavior.isStone || (behavior.isShieldMonster() && isVolley())) return EEnemy_Action.Effect2;
    return data.isInvisible ? EEnemy_Action.Effect : EEnemy_Action.Idle;
  }

  readonly rest = (): void => {
    const { pose, spine } = this;
    if (spine.current !== pose) spine.play(pose, { loop: true });
  };

  /** Once, then back to rest; an action that runs already is left alone. */
  act(action: string): void {
    if (this.spine.current !== action) this.spine.play(action, { times: 1, done: this.rest });
  }

  /** Once, and stays as it ends. */
  hold(action: string): void {
    if (this.spine.current !== action) this.spine.play(action, { times: 1, done: null });
  }

  loop(action: string): void {
    this.spine.play(action, { loop: true, skipSame: true });
  }

  /** Seconds from the start of the action until it strikes. */
  leadOf(action: string): number {
    return Math.max(0, this.spine.eventTime(action, 'shoot'));
  }

  /** A hit that it survives. */
  flinch(): void {
    const { data, behavior } = this.monster;
    if (data.isFrozen) return;
    const behind = behavior.isShieldMonster() ? isVolley() : data.isInvisible;
    const other = behind && this.spine.has(EEnemy_Action.beAttack_1);
    this.act(other ? EEnemy_Action.beAttack_1 : EEnemy_Action.beAttack);
    if (this.flinching > 0) return;
    this.flinching = FLINCH_SECONDS;
    this.spine.material = 'white';
  }

  /** Once a frame. */
  update(dt: number): void {
    if (this.flinching <= 0) return;
    this.flinching -= dt;
    const left = Math.max(0, this.flinching / FLINCH_SECONDS);
    if (left < WHITE_SHARE) this.spine.material = 'normal';
    const wider = left * (this.monster.data.isBoss() ? SQUEEZE.boss : SQUEEZE.small);
    this.spine.node.setScale(this.side * (1 + wider), 1 - wider / 2);
  }

  // ---- marks of what acts on it ------------------------------------------------------------------------------------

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

  /** The marks go with their monster: they hang on its node. */
  private icon(type: EEffect_Type, on: boolean, scale: number, parent: Node = this.monster.node): void {
    const shown = this.icons.get(type);
    if (on === (shown !== undefined)) return;
    const effects = EffecManager.getInstance();
    if (shown) {
      this.icons.delete(type);
      effects.removeEffect(shown);
      return;
    }
    const middle = parent === this.monster.node ? middleOf(this.monster.data.cellCount) : 0;
    const effect = effects.showEffect_ByType(type, middle, middle, scale, parent);
    if (!effect) return;
    effect.node.active = this.iconsShown;
    this.icons.set(type, effect);
  }

  showIcons(on: boolean): void {
    this.iconsShown = on;
    for (const { node } of this.icons.values()) node.active = on;
  }

  clear(): void {
    for (const effect of this.icons.values()) EffecManager.getInstance().removeEffect(effect);
    this.icons.clear();
    this.flinching = 0;
    const { node, spine } = this.monster;
    tweens.stopTarget(node);
    if (!spine) return;
    spine.material = 'normal';
    spine.paused = false;
    tweens.stopTarget(spine.node);
  }
}

const isVolley = (): boolean => GameControl.getInstance().step === EGameControl_Step.SHOOTING;

import { type Point, tween, tweens } from '#engine';
import type { EDamage_Direction } from '#shell/data/GameConsts';
import { LoaderManager } from '#ui/assets/LoaderManager';
import type { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { CellManager } from '../core/CellManager.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import type { EAttackType } from '../core/EAttackType.ts';
import { EDropItemType } from '../core/GameDropItem.ts';
import { GameScene } from '../core/GameScene.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import type { DamageOpt } from '../heroes/DamageOpt.ts';
import { Enemy_Monster, type MonsterSave } from './Enemy_Monster.ts';
import { EEnemy_Action, EEnemy_Type } from './EnemyConst.ts';

export interface BossSave extends MonsterSave {
  hpSubMap: number[];
}

/** Hit-point ratios at which it drops a heal; they are used from the last to the first. */
const DROP_SHARES = [0.1, 0.4, 0.7] as const;
const DROP_SCALE = 1.3;
const SENIOR_DROPS = { count: 3, share: 0.2 } as const;
/** A revive pushes its centre up to this row. */
const BACK_ROW = 5;
/** Id of the boss that splits at once, without a death animation. */
const SPLITTING_BOSS = 14;
/** Seconds of real time in which a fallen boss fades. */
const FADE_SECONDS = 0.5;

/** A 3 × 3 monster. Killing it wins the stage, unless it is a senior (a mid-stage boss). */
export class Enemy_Boss extends Enemy_Monster {
  private hpSubMap: number[] = [];
  /** True if it was killed, false if it left the field. */
  private hasFallen = false;

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.BOSS, 9, LoaderManager.getInstance().prefabGame_BossHpBar);
  }

  override reset(): void {
    super.reset();
    this.hpSubMap = [...DROP_SHARES];
  }

  override beAttack(
    damage: number,
    opt: DamageOpt,
    source?: Bullet | null,
    direction?: EDamage_Direction,
    attackType?: EAttackType,
  ): boolean {
    if (this.data.isDie) return false;
    const hurt = super.beAttack(damage, opt, source, direction, attackType);
    const { data } = this;
    const passed = (): boolean => (this.hpSubMap.at(-1) ?? 0) > data.hp_current / data.hp_total;
    while (!data.isSenior && passed()) {
      this.hpSubMap.pop();
      this.dropHp(data.original_monster_attack, DROP_SCALE, this.randomDropPosition());
    }
    return hurt;
  }

  /** Drops a heal, which the main hero collects after the volley. */
  private dropHp(amount: number, scale: number, to?: Point, scatter = 0): void {
    const off = (): number => (2 * Math.random() - 1) * scatter;
    const at = { x: this.node.x + off(), y: this.node.y + off() };
    DropItemManager.getInstance().addDropItem(at, EDropItemType.Hp, 0, amount, scale, false, to);
  }

  private randomDropPosition(): Point {
    const side = Math.random() < 0.5 ? -1 : 1;
    return {
      x: this.node.x + side * (100 + 100 * Math.random()),
      y: this.node.y - 120 + 120 * Math.random(),
    };
  }

  /** Only a senior can leave the field. */
  override doOut(): void {
    if (this.data.isSenior) super.doOut();
  }

  override die(): void {
    const { data } = this;
    if (data.isDie) return;
    if (data.isSenior) {
      const heal = SENIOR_DROPS.share * data.original_monster_attack;
      for (let i = 0; i < SENIOR_DROPS.count; i++) this.dropHp(heal, 1, undefined, 120);
    }
    this.hasFallen = true;
    super.die();
  }

  /** Moves back after a revive, killing the occupants of its new cells. */
  doBack(): void {
    const { cell } = this;
    const target = cell && CellManager.getInstance().getCellByIndex(cell.index_X, BACK_ROW);
    if (!target) return;
    this.clearCell();
    this.cell = target;
    for (const { enemy } of this.getMyCells()) (enemy as Enemy_Monster | null)?.die(true);
    this.setCell(target);
  }

  /** A killed boss plays its death animation before its node is destroyed. */
  override showDie(): void {
    const { spine, data } = this;
    if (!this.hasFallen || !spine || data.id === SPLITTING_BOSS) {
      super.showDie();
    } else this.showDieAnim(spine);
  }

  private showDieAnim(spine: SpineDelegateComponent): void {
    const { node, data } = this;
    const scene = GameScene.getInstance();
    tweens.stopTarget(node);
    if (!data.isSenior) scene?.showEnemyHeightLight(this);
    const action = spine.has(EEnemy_Action.dead) ? EEnemy_Action.dead : EEnemy_Action.beAttack;
    spine.play(action, { times: 1, done: null });
    tween(node)
      .delay(timeBySpeed(spine.duration(action)))
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => {
        if (!data.isSenior) scene?.hideEnemyHeightLight();
        node.destroy();
      })
      .start();
  }

  override getSaveObj(): BossSave {
    return { ...super.getSaveObj(), hpSubMap: this.hpSubMap };
  }

  override setSaveObj(save?: Partial<BossSave> | null): void {
    super.setSaveObj(save);
    if (save) this.hpSubMap = [...(save.hpSubMap ?? [])];
  }
}

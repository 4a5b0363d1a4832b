/*
 * Keeps the timed effects of one monster and turns them into flags and totals on its data. Adding,
 * removing and loading each change the list and then run the same refresh, which rebuilds those
 * fields from scratch and has the view updated. `doRound` counts the effects down, and expired
 * ones are handed to the monster's `removeBuff`; the summed burn then strikes first the neighbours
 * and then the monster itself.
 */
import { EDamage_Direction, EFlag_Type } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { CellManager } from '../core/CellManager.ts';
import { EAttackType } from '../core/EAttackType.ts';
import type { GameCell } from '../core/GameCell.ts';
import type { Occupant } from '../core/Occupant.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { type BuffValues, EnemyBuff, type EnemyBuffSave } from './EnemyBuff.ts';
import { EEnemy_Buff, EEnemy_Type } from './EnemyConst.ts';
import { showEffectOn } from './showEffectOn.ts';

const BURN_HIT: DamageOpt = { type: ILevelAnalyDamageType.magic, flag: EFlag_Type.Fire, magic: 'Fire' };
/** Seconds that the turn waits for the burn effect. */
const BURN_SECONDS = 0.5;
const FLAME_SCALE = 1.5;

/** A monster's buffs. They stack, each with its own duration; their totals are written to its `EnemyData`. */
export class EnemyBuffs {
  private list: EnemyBuff[] = [];
  private buffIdIndex = 1;

  constructor(private readonly monster: Enemy_Monster) {}

  /**
   * Does nothing for a dead monster. Ice and `KuangBao` are the exceptions to stacking: a second
   * one is dropped while the first is in effect, without extending it. A ranked monster cannot be
   * frozen at all.
   */
  add(type: EEnemy_Buff, rounds = 1, values: BuffValues = []): void {
    const { data } = this.monster;
    if (data.isDie) return;
    if (type === EEnemy_Buff.Ice && (data.isFrozen || data.type === EEnemy_Type.SCENE_ITEM_RANKMONSTER)) return;
    if (type === EEnemy_Buff.KuangBao && data.kuangbao > 0) return;
    this.list.push(new EnemyBuff(this.monster).refresInfo(++this.buffIdIndex, type, rounds, values));
    this.refreshBuff();
  }

  ofType(type: EEnemy_Buff): EnemyBuff[] {
    return this.list.filter((buff) => buff.type === type);
  }

  /**
   * Builds a new list instead of cutting the old one, so a loop that is still walking the old
   * list, as in `doRound`, skips no buff when one is removed.
   */
  remove({ id }: EnemyBuff): void {
    this.list = this.list.filter((buff) => buff.id !== id);
    this.refreshBuff();
  }

  /**
   * Counts the buffs down and applies burn damage, also in a burn's last round. Returns the duration in seconds of game
   * time.
   */
  doRound(): number {
    let burn = 0;
    let splash = 0;
    // The damage is read before the countdown, which may remove the buff. Burns of 30 and 20 make
    // one hit of 50, even if one of them ends now.
    for (const buff of this.list) {
      burn += buff.getBurnDamage();
      splash += buff.getBurnAoeDamage();
      buff.doRound();
    }
    const { monster } = this;
    // Checked only after the loop, so the rounds run down even when the monster cannot be hurt.
    // Without a burn of its own there is no splash either.
    if (burn <= 0 || !monster.cell || !monster.data.canBeAdditionAttack()) return 0;
    // The splash goes first, while the monster still stands on its cell; its own burn may kill it.
    if (splash > 0) {
      const grid = CellManager.getInstance();
      grid.checkCellEnemysOneAction(
        grid.getCellsByBurnAoe(monster.cell, monster.data.cellCount),
        (enemy) => enemy.data.canBeAdditionAttack(),
        (enemy) => scorch(enemy, splash),
      );
    }
    playSound('lianjihuo', false, 60);
    scorch(monster, burn);
    return BURN_SECONDS;
  }

  /** Recomputes the monster's fields that derive from its buffs, and redraws its icons. */
  private refreshBuff(): void {
    // Everything is derived from the whole list, so removing a buff needs no undoing. A missing
    // first value counts as 0.
    const { data } = this.monster;
    const sum = (type: EEnemy_Buff): number => this.ofType(type).reduce((value, buff) => value + buff.getValue(0), 0);
    data.isFrozen = this.ofType(EEnemy_Buff.Ice).length > 0;
    data.isDizzy = this.ofType(EEnemy_Buff.Dizzy).length > 0;
    data.isBurning = this.ofType(EEnemy_Buff.Burn).length > 0;
    data.isJiaoxie = sum(EEnemy_Buff.JiaoXie);
    data.biaojiValue = sum(EEnemy_Buff.Biaoji);
    data.kuangbao = sum(EEnemy_Buff.KuangBao);
    // Emptied first, or each refresh would add the same buffs again. Two buffs of 100 and 50 for
    // one element give 150.
    data.buffBeFlagAddMap = {};
    for (const buff of this.ofType(EEnemy_Buff.BeFlagAdd)) {
      const flag = buff.values[1] as EFlag_Type;
      data.buffBeFlagAddMap[flag] = (data.buffBeFlagAddMap[flag] ?? 0) + buff.getValue(0);
    }
    this.monster.behavior.refreshBuffView();
  }

  getSaveObj(): { buffIdIndex: number; buffs: EnemyBuffSave[] } {
    return { buffIdIndex: this.buffIdIndex, buffs: this.list.map((buff) => buff.getSaveObj()) };
  }

  /**
   * Replaces all buffs and bypasses the checks of `add`. The counter is restored with them so that
   * new ids do not repeat loaded ones, since `remove` goes by id.
   */
  setSaveObj({ buffIdIndex = 1, buffs = [] }: { buffIdIndex?: number; buffs?: EnemyBuffSave[] }): void {
    this.buffIdIndex = buffIdIndex;
    this.list = buffs.map((save) => new EnemyBuff(this.monster).setSaveObj(save));
    this.refreshBuff();
  }
}

function scorch(enemy: Occupant, damage: number): void {
  showEffectOn(enemy, EEffect_Type.Fire, FLAME_SCALE);
  enemy.beAttack(damage, BURN_HIT, null, EDamage_Direction.mind, EAttackType.FIRE);
}

/** The cell at which an occupant's floating texts appear: for a boss, the one above its centre. */
export function textCellOf(enemy: Occupant): GameCell | null {
  // A count of 9 means 3 × 3 cells. Rows are numbered downwards, so − 1 is the row above; if there
  // is no such cell, the occupant's own is used.
  const { cell } = enemy;
  if (!cell || enemy.data.cellCount !== 9) return cell;
  return CellManager.getInstance().getCellByIndex(cell.index_X, cell.index_Y - 1) ?? cell;
}

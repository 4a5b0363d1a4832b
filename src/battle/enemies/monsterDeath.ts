/*
 * Carries out what follows from a monster's death: a split or a sound, a heal around its cell, and
 * strikes by the run's kill bonuses. Control goes from the death through a short random delay to
 * the bonus step, which starts ice, wind, lightning and fire in turn; ice and fire wait once more
 * before they hit. The delayed steps are handed the cell and not the monster, so they still work
 * after the monster has been removed. Shares and odds are in thousandths.
 */
import { EDamage_Direction, EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { FlagAttributeJson } from '#shell/tables/FlagAttributeJson';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { getAttackTypeByFlag } from '../core/EAttackType.ts';
import type { GameCell } from '../core/GameCell.ts';
import { getDmgByFlagType } from '../core/GameUtil.ts';
import type { Occupant } from '../core/Occupant.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Buff, EEnemySpecialType } from './EnemyConst.ts';
import { healAround } from './healAround.ts';
import { doFission } from './monsterSplit.ts';

/** Seconds of game time: the longest delay of a kill bonus, and from the ice or fire effect to its damage. */
const BONUS = { wait: 0.2, ice: 0.12, fire: 0.15 } as const;
/** A fire bonus whose area value is at least this covers 5 × 5 cells instead of 3 × 3. */
const WIDE_SIDE = 4;

const ICE_HIT: DamageOpt = { type: ILevelAnalyDamageType.EnemyDie, flag: EFlag_Type.Ice, magic: 'Ice' };

/**
 * Runs a monster's death effects, after it has left its cells and before it is removed. `quiet`: removed by the game
 * itself, without kill bonuses.
 */
export function checkDie(monster: Enemy_Monster, quiet: boolean, sound: boolean): void {
  const { c, data, cell } = monster;
  // This stands before the boss check below, so a boss of the fission kind still splits. The split
  // plays its own sound and does not look at `sound`.
  if (c.specialType === EEnemySpecialType.fission) doFission(monster, quiet);
  else if (sound) playSound('enemyDie', false, 100);
  // A boss's death triggers no heal and no kill bonus.
  if (!cell || c.isBoss) return;
  const heal = LevelManager.getInstance().currentLevel.getTermEffectValue(ELevelTermEffectType.enemyDieAddHp);
  // The term is in thousandths of the dead monster's original hit points, rounded up: with 250 hit
  // points and a term of 30, 7.5 becomes 8.
  if (heal > 0) healAround(cell, false, Math.ceil((data.original_hp * heal) / 1000));
  if (!quiet) strikeLater(cell);
  const twice = BonusManager.getInstance().data_all.getKillEnemyDoubleAttack();
  if (twice > 0 && chance.roll() * 1000 <= twice) strikeLater(cell);
}

function strikeLater(cell: GameCell): void {
  battleClock.after(BONUS.wait * chance.roll(), () => checkKillEnemyByBonus(cell));
}

/** Fires the run's kill bonuses from the cell of a death. */
function checkKillEnemyByBonus(cell: GameCell): void {
  // The bonuses are read when the delay has ended, so the values that count are those of that
  // moment, not those at the death.
  const bonus = BonusManager.getInstance().data_all;
  const magic = MagicManager.getInstance();
  const [iceDamage = 0, freeze = 0] = bonus.getKillEnemyIce() ?? [];
  if (iceDamage > 0) strikeWithIce(cell, iceDamage, freeze);
  const [windDamage = 0, arrows = 0] = bonus.getKillEnemyWind() ?? [];
  // Here the number of arrows decides whether anything happens; the damage is not checked.
  for (let i = 0; i < arrows; i++) magic.magic_BeastArrow(null, windDamage, true);
  const [lightningDamage = 0, strikes = 0] = bonus.getKillEnemyLightning() ?? [];
  for (const target of strikes > 0 ? CellManager.getInstance().getRandomCells_ForAttack(strikes) : [])
    magic.magic_killLightning(cell, target, lightningDamage);
  // The defaults of two rounds and side 3 apply only where the entry is missing; a stored 0 stays
  // 0.
  const [fireDamage = 0, burn = 0, rounds = 2, side = 3] = bonus.getKillEnemyFire() ?? [];
  if (fireDamage > 0) strikeWithFire(cell, side >= WIDE_SIDE, fireDamage, burn, rounds);
}

function strikeWithIce(cell: GameCell, perMille: number, freeze: number): void {
  // Damage and odds are fixed before the delay, whereas the occupants to hit are looked up after
  // it. An attack of 2000 at 150 thousandths gives 300 before the adjustment for ice.
  const damage = getDmgByFlagType((GameData.getInstance().getAttack() * perMille) / 1000, EFlag_Type.Ice);
  const odds = FlagAttributeJson.getDataByFlay(EFlag_Type.Ice)?.effectValues[1] ?? 0;
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.IceAttack, cell.pos_X, cell.pos_Y, 1);
  battleClock.after(BONUS.ice, () => {
    eachAround(cell, false, (enemy) => {
      enemy.beAttack(damage, ICE_HIT, null, EDamage_Direction.mind, getAttackTypeByFlag(EFlag_Type.Ice));
      // The hit may have killed the enemy, hence the check before the buff. `freeze` raises the
      // odds in proportion: odds of 100 with a freeze of 500 give 150, so a roll below 0.15
      // freezes.
      if (!enemy.data.isDie && chance.roll() * 1000 < (odds * (1000 + freeze)) / 1000) enemy.addBuff(EEnemy_Buff.Ice);
    });
  });
}

function strikeWithFire(cell: GameCell, wide: boolean, perMille: number, burn: number, rounds: number): void {
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.FireAttack, cell.pos_X, cell.pos_Y, wide ? 1 : 0.6);
  battleClock.after(BONUS.fire, () => {
    eachAround(cell, wide, (_enemy, at) =>
      MagicManager.getInstance().magic_KillEnemyFire(at, perMille / 1000, burn / 1000, rounds),
    );
  });
}

function eachAround(cell: GameCell, wide: boolean, strike: (enemy: Occupant, at: GameCell) => void): void {
  const grid = CellManager.getInstance();
  grid.checkCellEnemysOneAction(
    grid.getCellsByKillEnemyFlag(cell, wide),
    (enemy) => enemy.data.canBeAdditionAttack(),
    (enemy, at) => strike(enemy, at),
  );
}

import type { Occupant } from '../../core/Occupant.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';

/** Whoever has the smallest share of its hit points left, among those that can be hit. */
export function weakestEnemy(): Occupant | null {
  let weakest: Occupant | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const enemy of EnemyManager.getInstance().data_all.enemys) {
    const share = enemy.data.hp_current / enemy.data.hp_total;
    if (share >= least || !enemy.data.canBeattack()) continue;
    weakest = enemy;
    least = share;
  }
  return weakest;
}

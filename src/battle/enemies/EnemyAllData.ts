import type { SkeletonData } from '#engine';
import { chance } from '../core/chance.ts';
import type { Enemy_Base } from './Enemy_Base.ts';

/** The occupants of the field. The scene sorts `enemys` in place for drawing. */
export class EnemyAllData {
  enemys: Enemy_Base[] = [];
  /** Skeletons used in this battle, kept loaded so that the next monster of a kind appears at once. */
  private readonly rigs = new Set<SkeletonData>();

  /** The attackable occupant with the lowest ratio of hit points; on a tie, the first. */
  findMinHpMonster(): Enemy_Base | null {
    let weakest: Enemy_Base | null = null;
    let least = Number.POSITIVE_INFINITY;
    for (const enemy of this.enemys) {
      const share = enemy.data.hp_current / enemy.data.hp_total;
      if (!enemy.data.canBeattack() || share >= least) continue;
      weakest = enemy;
      least = share;
    }
    return weakest;
  }

  findRandomCanbeAttackMonster(): Enemy_Base | null {
    return chance.pick(this.enemys.filter((enemy) => enemy.data.canBeattack()));
  }

  keepRig(rig: SkeletonData | null): void {
    if (!rig || this.rigs.has(rig)) return;
    rig.addRef();
    this.rigs.add(rig);
  }

  forgetRigs(): void {
    for (const rig of this.rigs) rig.release();
    this.rigs.clear();
  }
}

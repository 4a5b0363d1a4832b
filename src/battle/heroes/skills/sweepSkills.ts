import { tween } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { battleClock } from '../../core/BattleClock.ts';
import { CellManager } from '../../core/CellManager.ts';
import type { GameCell } from '../../core/GameCell.ts';
import type { Occupant } from '../../core/Occupant.ts';
import { timeBySpeed } from '../../core/SpeedManager.ts';
import type { Enemy_Base } from '../../enemies/Enemy_Base.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { EHero_SkillEffect as Skill } from '../HeroConsts.ts';
import { execute } from './execute.ts';
import { launch, rumble } from './launch.ts';
import type { SkillEffects } from './skillEffects.ts';

/** A sweep runs from below the screen to above the field. */
const BOTTOM = -950;
const TOP = 550;
const SECONDS = 1.125;
/** End position and duration of the blade, which crosses the whole screen. */
const BLADE = { top: 1050, seconds: 2000 / 1700, ends: 0.05 } as const;
/** Seconds in which the tornado moves an enemy to the next row. */
const GLIDE = 0.2;

type Strike = (cell: GameCell, enemy: Occupant) => void;

/** Moves a skill's projectile up the field, hitting the occupants of the cells as it passes them. */
function sweep(id: number, x: number, cells: readonly GameCell[], strike: Strike, top = TOP, seconds = SECONDS): void {
  launch(id, { from: { x, y: BOTTOM }, to: { x, y: top }, seconds });
  for (const cell of cells) {
    battleClock.after((seconds * (cell.pos_Y - BOTTOM)) / (top - BOTTOM), () => {
      if (cell.enemy?.data.canBeAdditionAttack()) strike(cell, cell.enemy);
    });
  }
}

const cellsOf = (enemies: readonly Occupant[]): GameCell[] => enemies.flatMap(({ cell }) => cell ?? []);

/** Skills that cross the field from bottom to top. */
export const sweepSkills: SkillEffects = {
  /** An axe through a column. */
  [Skill.Skill_shuangtoufu](skill) {
    const cells = CellManager.getInstance().getColumnCells_ForShuangtou(skill.getEffectValue(2) > 0);
    const damage = skill.getDamage(1);
    sweep(6, cells[0]?.pos_X ?? 0, cells, (cell) => skill.hit(cell, damage));
    rumble('lit', SECONDS);
    playSound('skill_feifu');
  },

  /** A tornado through two columns. When upgraded, it pushes the enemies up one row. */
  [Skill.Skill_Longjuanfeng](skill) {
    const { posXes, enemys, liftable } = CellManager.getInstance().getColumnCells_ForLongjuanfeng();
    const damage = skill.getDamage(1);
    if (skill.getEffectValue(2) > 0) for (const enemy of liftable) lift(enemy);
    const x = posXes.reduce((sum, one) => sum + one, 0) / posXes.length;
    sweep(11, x, cellsOf(enemys), (cell, enemy) => {
      glide(enemy as Enemy_Base, cell);
      skill.hit(cell, damage);
    });
    rumble('small', SECONDS);
    playSound('skill_jingling');
  },

  /** A blade through all enemies. When upgraded, it kills those with few hit points left. */
  [Skill.Skill_Bingren](skill) {
    const damage = skill.getDamage(1);
    const ends = skill.getEffectValue(2) > 0 ? BLADE.ends : 0;
    const cells = cellsOf(EnemyManager.getInstance().data_all.enemys);
    const strike: Strike = (cell, enemy) => {
      if (enemy.data.hp_current / enemy.data.hp_total < ends) execute(enemy, skill.id, EFlag_Type.Ice);
      else skill.hit(cell, damage);
    };
    sweep(22, 0, cells, strike, BLADE.top, BLADE.seconds);
    rumble('small', BLADE.seconds);
    playSound('skill_zhanji');
  },
};

/** Moves an occupant up one row on the grid. Its node follows when the tornado reaches it. */
function lift(enemy: Occupant): void {
  const { cell } = enemy;
  if (!cell) return;
  const above = CellManager.getInstance().getCellByIndex(cell.index_X, cell.index_Y - 1) as GameCell;
  cell.enemy = null;
  above.enemy = enemy;
  above.isMain = true;
  enemy.cell = above;
  enemy.nextIndexY = above.index_Y;
}

function glide(enemy: Enemy_Base, { pos_X: x, pos_Y: y }: GameCell): void {
  if (enemy.node.y === y) return;
  tween(enemy.node)
    .to(timeBySpeed(GLIDE), { y }, { easing: 'quadOut', onUpdate: () => enemy.syncHpBarPos() })
    .start();
  battleClock.after(GLIDE, () => {
    if (enemy.data.isDie) return;
    enemy.node.setPosition(x, y);
    enemy.syncHpBarPos();
  });
}

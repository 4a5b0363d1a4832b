import { playSound } from '#ui/audio';
import { CellManager } from '../core/CellManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { goBerserk } from './berserk.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EnemyManager } from './EnemyManager.ts';
import { shake } from './shake.ts';
import { middleOf } from './showEffectOn.ts';
import { throwPiece } from './throwPiece.ts';

const CHILDREN = 2;
/** Monsters that come out of a boss, of one of its pieces, and of anybody else. */
const CHILD = { ofBoss: 55, ofPiece: 56, ordinary: 22 } as const;
/** Seconds of game time until a child has landed. */
const FLIGHT_SECONDS = 0.8;

/** Two smaller ones fly out of it to free cells. `quiet`: a boss is about to take the middle of the upper rows. */
export function split(parent: Enemy_Monster, quiet: boolean): void {
  const { c, data } = parent;
  const grid = CellManager.getInstance();
  const enemies = EnemyManager.getInstance();
  playSound('split', false, 60);
  if (c.isBoss) shake('small');
  const cells = c.isBoss ? grid.getRandomCells_ForBigMonster(CHILDREN) : grid.getRandomCells_ForEmpty2(CHILDREN, quiet);
  const [hpShare = 0, attackShare = 0] = c.mult_spe;
  const hp = (data.original_hp * hpShare) / 100;
  const attack = (data.original_attack * attackShare) / 100;
  const skin = data.isOwnerBoss ? 1 : data.frameId;
  for (const cell of cells) {
    const child = c.isBoss
      ? enemies.newEnemy_Big(cell, CHILD.ofBoss, hp, attack, null, true, data.isOwnerBoss, false, skin)
      : enemies.newEnemy_Normal(
          cell,
          data.isOwnerBoss ? CHILD.ofPiece : CHILD.ordinary,
          hp,
          attack,
          null,
          true,
          data.isOwnerBoss,
          false,
          skin,
        );
    // It holds its cell at once, out of reach until it has landed.
    child.data.isInvincible = true;
    child.data.isInvisible = true;
    child.node.active = false;
    child.hideHpBar();
    const middle = middleOf(child.data.cellCount);
    throwPiece(skin, parent.node, { x: cell.pos_X + middle, y: cell.pos_Y + middle }, FLIGHT_SECONDS);
    child.behavior.later(FLIGHT_SECONDS, () => land(child));
  }
}

function land(child: Enemy_Monster): void {
  child.node.active = true;
  child.data.isInvincible = false;
  child.data.isInvisible = false;
  child.behavior.looks.popUp();
  if (LevelManager.getInstance().currentLevel.isKuangbaoFloor()) {
    goBerserk(child);
  }
  child.showHpBar();
  playSound('enemyShow', false, 100);
  child.cellDilei();
}

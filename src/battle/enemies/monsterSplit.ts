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
/** Ids of the children of a boss, of a boss's piece, and of any other monster. */
const CHILD = { ofBoss: 55, ofPiece: 56, ordinary: 22 } as const;
/** Seconds of game time until a child has landed. */
const FLIGHT_SECONDS = 0.8;

/** Splits a monster into two children on free cells. `quiet` keeps the top middle free, where a boss is about to enter. */
export function doFission(parent: Enemy_Monster, quiet = false): void {
  playSound('split', false, 60);
  if (parent.c.isBoss) {
    doBossFission(parent);
    return;
  }
  const id = parent.data.isOwnerBoss ? CHILD.ofPiece : CHILD.ordinary;
  for (const cell of CellManager.getInstance().getRandomCells_ForEmpty2(CHILDREN, quiet)) {
    throwChild(parent, EnemyManager.getInstance().newEnemy_Normal(cell, id, ...inheritedFrom(parent)));
  }
}

function doBossFission(parent: Enemy_Monster): void {
  shake('small');
  for (const cell of CellManager.getInstance().getRandomCells_ForBigMonster(CHILDREN)) {
    throwChild(parent, EnemyManager.getInstance().newEnemy_Big(cell, CHILD.ofBoss, ...inheritedFrom(parent)));
  }
}

/** A child's hit points, attack and options. */
function inheritedFrom({ c, data }: Enemy_Monster) {
  const [hpShare = 0, attackShare = 0] = c.mult_spe;
  const { isOwnerBoss } = data;
  const options = { ignoreShow: true, isOwnerBoss, frameId: isOwnerBoss ? 1 : data.frameId };
  return [(data.original_hp * hpShare) / 100, (data.original_attack * attackShare) / 100, options] as const;
}

/** The child occupies its cell at once, but is hidden and cannot be hit until it has landed. */
function throwChild(parent: Enemy_Monster, child: Enemy_Monster): void {
  const { data, node } = child;
  data.isInvincible = true;
  data.isInvisible = true;
  node.active = false;
  child.hideHpBar();
  const middle = middleOf(data.cellCount);
  throwPiece(data.frameId, parent.node, { x: node.x + middle, y: node.y + middle }, FLIGHT_SECONDS);
  child.behavior.later(FLIGHT_SECONDS, () => land(child));
}

function land(child: Enemy_Monster): void {
  child.node.active = true;
  child.data.isInvincible = false;
  child.data.isInvisible = false;
  child.behavior.view.playSpawn();
  if (LevelManager.getInstance().currentLevel.isKuangbaoFloor()) {
    goBerserk(child);
  }
  child.showHpBar();
  playSound('enemyShow', false, 100);
  child.cellDilei();
}

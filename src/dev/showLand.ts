/*
 * Lays out a fixed test arrangement on the battle grid after switching the background to the
 * chosen land. The old enemies are cleared first, then the boss, big monster and cage go near the
 * top, the small monsters from row 4 and the items in row 7. The land number also selects the look
 * of the monsters.
 */
import { CellManager } from '#battle/core/CellManager';
import type { GameCell } from '#battle/core/GameCell';
import { GameScene } from '#battle/core/GameScene';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { HomeSceneJson } from '#shell/tables/HomeSceneJson';

/** Fills the field of a running battle with every small monster and item of a land (1 to 8), a big monster and a boss. */
export async function showLand(land: number, bossId: number): Promise<void> {
  await GameScene.getInstance()?.changeBackground(EGame_StageType.TOWER, land);
  const enemies = EnemyManager.getInstance();
  const { cells } = CellManager.getInstance();
  // The cast hides a missing cell: coordinates outside the grid give undefined.
  const at = (column: number, row: number): GameCell => cells[row]?.[column] as GameCell;
  const [hp, attack] = [2640, 1];
  enemies.clearAll();
  enemies.newEnemy_Boss(at(1, 1), bossId, hp, attack);
  enemies.newEnemy_Big(at(3, 2), 5, hp, attack, { ignoreShow: true, frameId: HomeSceneJson.lookOf(land, 5) });
  enemies.newEnemy_Cage(at(5, 2), 3, 1);
  const small = EnemyJson.jsonData.filter(({ isBoss }) => !isBoss);
  for (const [i, { id }] of small.entries()) {
    const look = HomeSceneJson.lookOf(land, id);
    // Fills seven columns row by row: i = 9 lands in column 2, row 5. Rows 4 to 6 hold 21
    // monsters; a 22nd would share row 7 with the items.
    enemies.newEnemy_Normal(at(i % 7, 4 + Math.floor(i / 7)), id, hp, attack, { ignoreShow: true, frameId: look });
  }
  enemies.newEnemy_Bonus(at(0, 7));
  enemies.newEnemy_Box(at(1, 7));
  enemies.newEnemy_Stone(at(2, 7), land);
  enemies.newEnemy_StaticStone(at(3, 7), land);
  enemies.newEnemy_StoneWall(at(4, 7), 10);
  enemies.newEnemy_FlashStone(at(5, 7));
  enemies.newEnemy_Tuteng(at(6, 7));
}

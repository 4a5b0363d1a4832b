import { EGame_StageType } from '#shell/data/GameConsts';
import { HomeSceneJson } from '#shell/tables/HomeSceneJson';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { Level_Base } from './Level_Base.ts';
import { LevelData_Base } from './LevelData.ts';

const COLUMNS = [2, 3, 4];
const ROWS = [1, 2, 3, 4, 5, 6, 7];
const MONSTERS = [7, 9, 11];
const STRENGTH = { hp: 1000, attack: 1 };
/** The chance that a cell stays empty, unless it is one of the fixed ones. */
const EMPTY_SHARE = 0.3;

/** The preview of fashion skills, each on a field of weak monsters. It is never saved. */
export class Level_PreSkill extends Level_Base {
  override readonly mode = EGame_StageType.PRESKILL;
  override readonly data = new LevelData_Base();
  readonly sceneId = 6;

  private skills: readonly number[] = [1];
  private index = 0;

  /** Returns the first skill of a new list or, without a list, the next skill in a loop. */
  nextSkill(skills?: readonly number[]): number {
    this.index = skills ? 0 : this.index + 1;
    this.skills = skills ?? this.skills;
    return this.skills[this.index % this.skills.length] ?? 1;
  }

  /** Lays out the field. */
  startGame(): void {
    for (const column of COLUMNS) {
      for (const row of ROWS) if (isFixed(column, row) || chance.roll() >= EMPTY_SHARE) this.putMonster(column, row);
    }
  }

  private putMonster(column: number, row: number): void {
    const cell = CellManager.getInstance().getCellByIndex(column, row);
    const id = chance.pick(MONSTERS);
    if (!cell || !id) return;
    const look = HomeSceneJson.lookOf(this.sceneId, id);
    EnemyManager.getInstance().newEnemy_Normal(cell, id, STRENGTH.hp, STRENGTH.attack, { isBorn: true, frameId: look });
  }

  override resetSaveObj(): void {}
}

const isFixed = (column: number, row: number): boolean => column % 2 === 1 && row % 2 === 1;

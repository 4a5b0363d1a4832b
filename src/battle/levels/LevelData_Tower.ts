import { EndlessTowerFormationJson, type EndlessTowerFormationRow } from '#shell/tables/EndlessTowerFormationJson';
import { EndlessTowerJson, type EndlessTowerRow } from '#shell/tables/EndlessTowerJson';
import { LevelData_Base } from './LevelData.ts';

/** Used when a floor names a formation that does not exist. */
const DEFAULT_FORMATION = 1;

/** Level data of a tower floor. `currentLevel` is the turn. */
export class LevelData_Tower extends LevelData_Base {
  config: EndlessTowerRow | undefined;
  formation: EndlessTowerFormationRow | undefined;

  /** `testFormation` replaces the floor's own formation. */
  setConf(floor: number, testFormation?: EndlessTowerFormationRow | null): void {
    this.id = floor;
    this.currentLevel = 1;
    this.config = EndlessTowerJson.getData(floor);
    const known = testFormation ?? EndlessTowerFormationJson.getData(this.config?.fomation ?? 0);
    if (!known) console.warn(`试炼塔第${floor}层没有阵型${this.config?.fomation}`);
    this.formation = known ?? EndlessTowerFormationJson.getData(DEFAULT_FORMATION);
    this.bossId = this.formation ? bossOf(this.formation) : 0;
  }
}

/** The code of the boss's cell in a formation's `posArr`. */
export const BOSS_CODE = 100;

/** The formation's boss id; 0 when it has no boss cell. */
export const bossOf = ({ bossId, posArr }: EndlessTowerFormationRow): number =>
  posArr.some(([code]) => code === BOSS_CODE) ? bossId : 0;

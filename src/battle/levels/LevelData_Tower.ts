import { EndlessTowerFormationJson, type EndlessTowerFormationRow } from '#shell/tables/EndlessTowerFormationJson';
import { EndlessTowerJson, type EndlessTowerRow } from '#shell/tables/EndlessTowerJson';
import { LevelData_Base } from './LevelData.ts';

/** What takes the place of a formation that the table does not know. */
const SPARE_FORMATION = 1;

/** A floor of the tower; it counts turns. */
export class LevelData_Tower extends LevelData_Base {
  config: EndlessTowerRow | undefined;
  formation: EndlessTowerFormationRow | undefined;

  /** `tried`: a formation that takes the place of the floor's own. */
  setConf(floor: number, tried?: EndlessTowerFormationRow | null): void {
    this.id = floor;
    this.currentLevel = 1;
    this.config = EndlessTowerJson.getData(floor);
    const known = tried ?? EndlessTowerFormationJson.getData(this.config?.fomation ?? 0);
    if (!known) console.warn(`试炼塔第${floor}层没有阵型${this.config?.fomation}`);
    this.formation = known ?? EndlessTowerFormationJson.getData(SPARE_FORMATION);
    this.bossId = this.formation ? bossOf(this.formation) : 0;
  }
}

/** The cell of a boss. */
export const BOSS_CODE = 100;

/** A boss without a cell never comes. */
export const bossOf = ({ bossId, posArr }: EndlessTowerFormationRow): number =>
  posArr.some(([code]) => code === BOSS_CODE) ? bossId : 0;

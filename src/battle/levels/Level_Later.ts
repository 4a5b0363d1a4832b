import { Level_Base } from './Level_Base.ts';
import { LevelData_Base } from './LevelData.ts';

/** Holds the place of a mode that is not built yet: nothing starts it. */
export class Level_Later extends Level_Base {
  override readonly data = new LevelData_Base();

  /** The ranked boss's parts come together. */
  checkPartMerge(): boolean {
    return false;
  }
}

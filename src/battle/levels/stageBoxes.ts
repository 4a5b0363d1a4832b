import type { game } from '#proto';
import type { ItemCount } from '#shell/tables/ItemCount';
import { StageBoxJson } from '#shell/tables/StageBoxJson';
import { StageJson } from '#shell/tables/StageJson';

/** A chapter chest. */
export interface StageBoxState {
  /** The floor that unlocks it. */
  lv: number;
  award: readonly ItemCount[];
  /** 0: locked, 1: can be opened, 2: opened. */
  state: 0 | 1 | 2;
}

export const lastStage = (): number => StageJson.jsonData.at(-1)?.id ?? 1;

/** The floor reached in the chapter whose chests are on offer, which may be the one after the newest. */
export function stageBoxProgress({ boxStage = 1, maxStage, maxLvl = 0 }: Partial<game.StageInfo>): number {
  const newest = maxStage || 1;
  const isCleared = newest > boxStage || boxStage > lastStage();
  if (isCleared) return StageJson.getData(Math.min(boxStage, lastStage()))?.levelNum ?? 0;
  return boxStage === newest ? maxLvl : 0;
}

/** The chests on offer. After the last chapter, its chests stay listed as opened. */
export function stageBoxes(progress: Partial<game.StageInfo>): StageBoxState[] {
  const { boxStage = 1, maxStage = 1, unboxStage = [] } = progress;
  const stage = Math.min(boxStage, lastStage());
  const row = StageBoxJson.getData(stage);
  return (row?.level ?? []).map((lv, i) => {
    const isOpened = boxStage > stage || unboxStage[i] === 1;
    const isReached = maxStage > stage || stageBoxProgress(progress) >= lv;
    return { lv, award: row?.items[i] ?? [], state: isOpened ? 2 : isReached ? 1 : 0 };
  });
}

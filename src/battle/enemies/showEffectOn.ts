import { GameConsts } from '#shell/data/GameConsts';
import { getScaleAndAntchorByCellCount } from '../core/GameUtil.ts';
import type { Occupant } from '../core/Occupant.ts';
import type { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';

/** Offset from an occupant's anchor to its centre, the same in x and y. */
export const middleOf = (cellCount: number): number => (cellCount === 4 ? GameConsts.CELL_WIDTH / 2 : 0);

/** Plays an effect over the whole body of an occupant, in a layer of the scene. */
export function showEffectOn({ node, data }: Occupant, type: EEffect_Type, factor = 1): void {
  const middle = middleOf(data.cellCount);
  const [scale] = getScaleAndAntchorByCellCount(data.cellCount, factor);
  EffecManager.getInstance().showEffect_ByType(type, node.x + middle, node.y + middle, scale);
}

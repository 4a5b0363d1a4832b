import { timers } from '#engine';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import { GameManager } from '../core/GameManager.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { behindCurtain } from './curtain.ts';

/** Seconds of game time until everything that flew home is counted. */
export const COUNTING = 0.3;
/** Seconds until everybody is through the door. */
const THROUGH_DOOR = 1.6;

/** The boss falls slowly, and leaves a chest. */
export function showBossFall({ node }: Occupant): void {
  ExcessiveComponent.getInstance().slowFrame();
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.BoxShow, node.x, node.y - 50, 2);
}

/** Everything on the field comes home; hands on the seconds of game time until it is there. */
export function gatherDrops(then: (seconds: number) => void, counted?: () => void): void {
  const { seconds, onlyItems } = DropItemManager.getInstance().doBackAll();
  battleClock.after(seconds, () => {
    counted?.();
    if (onlyItems) playSound('dropRecycle');
  });
  then(seconds + COUNTING);
}

/** After a win the heroes leave through a door in the field; `then` runs behind the curtain. */
export function leaveThroughDoor(then: () => void): void {
  const loop = GameManager.getInstance();
  ExcessiveComponent.getInstance().moveToNext();
  loop?.clearAll();
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.Door, 0, 0, 1, null, 0);
  timers.after(
    THROUGH_DOOR,
    () => {
      loop?.clearAll();
      behindCurtain(then);
    },
    loop,
  );
}

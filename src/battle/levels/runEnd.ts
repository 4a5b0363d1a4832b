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

/** Seconds of game time to wait after the recalled drops have arrived. */
export const DROP_REST = 0.3;
/** Seconds that the heroes take to walk through the door. */
const DOOR_SECONDS = 1.6;

/** Plays the boss's death in slow motion and shows its chest. */
export function showBossFall({ node }: Occupant): void {
  ExcessiveComponent.getInstance().slowFrame();
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.BoxShow, node.x, node.y - 50, 2);
}

/** Recalls the drops, passes `then` the seconds of game time to wait, and calls `counted` when they arrive. */
export function gatherDrops(then: (seconds: number) => void, counted?: () => void): void {
  const { seconds, onlyItems } = DropItemManager.getInstance().doBackAll();
  battleClock.after(seconds, () => {
    counted?.();
    if (onlyItems) playSound('dropRecycle');
  });
  then(seconds + DROP_REST);
}

/** After a win the heroes leave through a door in the field; `then` runs behind the curtain. */
export function leaveThroughDoor(then: () => void): void {
  const loop = GameManager.getInstance();
  ExcessiveComponent.getInstance().moveToNext();
  loop?.clearAll();
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.Door, 0, 0, 1, null, 0);
  timers.after(
    DOOR_SECONDS,
    () => {
      loop?.clearAll();
      behindCurtain(then);
    },
    loop,
  );
}

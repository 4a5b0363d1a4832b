/*
 * Places a construction animation over the target, reveals the building shortly before the
 * animation ends, and then closes and informs the caller. Two timelines run side by side: reveal
 * is on a timer derived from the animation's length, while done follows the end of the animation
 * itself. If there is no animation to play, a short timer stands in for it.
 */
import { bindView, Camera, type Node } from '#engine';
import { ESystem_ID } from '#shell/data/SystemConst';
import { worldHooks } from '#shell/data/worldHooks';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import type { auto_PrefabTip_SysOpen } from '#views';
import { playSound } from '../audio.ts';
import { SpineDelegateComponent } from '../motion/SpineDelegateComponent.ts';
import { UIBase } from '../panels/UIBase.ts';
import { uiHooks } from '../uiHooks.ts';

/** Seconds before the end of the animation at which the building appears. */
const READY = 0.4;

interface Opening {
  /** The lock on the building. */
  target: Node;
  sysId?: number;
  cb?: () => void;
}

/** Plays the construction animation over a camp building that unlocks. */
export class PrefabTip_SysOpen extends UIBase {
  override onUIOpen({ target, sysId, cb }: Opening): void {
    const { sp_unlock } = bindView<auto_PrefabTip_SysOpen>(this.node);
    // The target is seen through a camera, so its screen position is needed to put the animation
    // over it.
    const position = Camera.screenPositionOf(target);
    sp_unlock.setWorldPosition(position.x, position.y);
    playSound('build');
    const dust = sp_unlock.get(SpineDelegateComponent);
    const reveal = (): void => {
      // The guide moves on before the home screen is told to change; MythicalBeast has a guide
      // step of its own.
      if (sysId === ESystem_ID.MythicalBeast) uiHooks.beastGuideStep(1);
      else uiHooks.nextGuideStep();
      eventer.emit(GameEvent.EVENT_CHANGEUI_HOME, true);
    };
    const seconds = dust?.duration('idle') ?? 0;
    // An animation of 2 seconds reveals the building after 1.6; one shorter than READY would give
    // a negative delay, so it becomes 0.
    time.setTimeout(reveal, this, Math.max(0, seconds - READY), this._disposeArr);
    const done = (): void => {
      // The panel closes before the callback runs, so the callback can open other panels without
      // this one on top.
      this.closeSelf();
      cb?.();
      playSound('buildComplete');
      worldHooks.checkSysGuide();
    };
    // Without an idle animation, done still runs after 0.4 seconds, so the callback and the guide
    // check are not lost.
    if (dust?.has('idle')) dust.play('idle', { times: 1, done });
    else time.setTimeout(done, this, READY, this._disposeArr);
  }
}

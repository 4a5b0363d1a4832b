import { singleton } from '#shell/events/singleton';
import { EActivityType } from './ActivityConst.ts';
import type { ActivityMainInfo } from './ActivityMainInfo.ts';
import { ActivityManager } from './ActivityManager.ts';

/** Gives the ball's panels their activity. */
export class WuhuiManager {
  static getInstance(): WuhuiManager {
    return singleton(WuhuiManager);
  }

  /** Undefined until the server has announced the ball. */
  get mainActivityInfo(): ActivityMainInfo | undefined {
    return ActivityManager.getInstance().getActivityInfoByActivityType(EActivityType.qing_dian_wu_hui);
  }
}

import { storage } from '#engine';
import { API } from '#shell/host/API';
import { Consts } from '#shell/launch/Consts';
import { GuideManager } from './GuideManager.ts';

/** Steps of new players and new devices, for the makers of the game. */
export const AnalyseUtil = {
  /** Once an account, and only ever forwards. */
  doNewPlayerAnalytics(step: number): void {
    const guide = GuideManager.getInstance();
    if (guide.newPlayerMaxStep >= step) return;
    tell(step);
    guide.reqNewPlayerMaxStep(step);
  },

  /** Once a device. */
  doNewShebeiAnalytics(step: number): void {
    const key = `${Consts.APP_CODE}shebei_analy${step}`;
    if (storage.get(key) === '1') return;
    storage.set(key, '1');
    tell(step);
  },
};

const tell = (step: number): void => API.analytics('newPlayer', 'info', `s_${step}`);

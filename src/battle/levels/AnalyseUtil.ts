import { storage } from '#engine';
import { API } from '#shell/host/API';
import { Consts } from '#shell/launch/Consts';
import { GuideManager } from './GuideManager.ts';

const sendStep = (step: number): void => API.analytics('newPlayer', 'info', `s_${step}`);

/** Sends analytics events to the native host. */
export const AnalyseUtil = {
  /** The owner of the saved game. */
  userId: '',

  /** Reports a funnel step of the account, unless it or a later one was reported before. */
  doNewPlayerAnalytics(step: number): void {
    const guide = GuideManager.getInstance();
    if (guide.newPlayerMaxStep >= step) return;
    sendStep(step);
    console.debug('执行新手流程统计:', step);
    guide.reqNewPlayerMaxStep(step);
  },

  /** Reports a funnel step of the device, once per installation. */
  doNewShebeiAnalytics(step: number): void {
    const key = `${Consts.APP_CODE}shebei_analy${step}`;
    if (storage.get(key) === '1') return;
    storage.set(key, '1');
    sendStep(step);
  },

  doAnalytics(category: string, action: string, label: string): void {
    console.debug('执行统计:', category, action, label);
    API.analytics(category, action, label);
  },
};

/*
 * Sends calls to the iOS host and reports how an ad ended through two events, success or failure
 * with a reason. Replies other than those about ads are ignored.
 */
import { Language } from '#shell/text/Language';
import { APIEvent } from '../events/APIEvent.ts';
import { API } from './API.ts';
import { Platform_Phone } from './Platform_Phone.ts';
import { waitTip } from './waitTip.ts';

const AD_FAILURES: Record<string, string> = {
  adClose: '未获得奖励就关闭了',
  err_noLoad: '广告未加载，请稍后再试',
  err_VideoError: '广告播放失败，请稍后再试',
};

export class Platform_IOS extends Platform_Phone {
  private isGotAward = false;

  constructor() {
    super('ios');
  }

  override inAppScore(): void {
    this.call('inAppScore');
  }

  override analytics(category: string, action: string, label: string): void {
    this.call('analytics', `${category}|${action}|${label}`);
  }

  protected override onAnswer(name: string, text: string): void {
    if (name !== 'ADCallBack') return;
    if (text === 'getAward') {
      // Only noted here; the ending decides. "getAward" then "adClose" succeeds, "getAward" then
      // "err_noLoad" fails.
      this.isGotAward = true;
      return;
    }
    waitTip.close();
    const failure = AD_FAILURES[text];
    if (!failure) return;
    if (text === 'adClose' && this.isGotAward) API.event.emit(APIEvent.AD_INCENTIVE_VIDEO_FINAL_SUCCESS);
    else API.event.emit(APIEvent.AD_INCENTIVE_VIDEO_FAIL, Language.getStrByStr(failure));
    // Reset after each known ending, or the next ad closed early would count as rewarded.
    this.isGotAward = false;
  }
}

/*
 * Translates game requests into named calls to the Android host, and the host's replies into
 * events or callbacks. Requests that expect a direct answer store their callback before calling,
 * and `onAnswer` finds it again by the name of the reply. If the call fails, the default of
 * `Platform_Base` answers instead, so the caller is not left waiting.
 */
import { APIEvent } from '../events/APIEvent.ts';
import { GameRoot } from '../launch/GameRoot.ts';
import { SaveManager } from '../save/SaveManager.ts';
import { toast } from '../toast.ts';
import { API } from './API.ts';
import type { Callback } from './Platform_Base.ts';
import { Platform_Phone } from './Platform_Phone.ts';
import { waitTip } from './waitTip.ts';

/** Toast for each way in which an ad can end without a reward; none when the player closed it. */
const AD_FAILURES: Record<string, string> = {
  adClose: '',
  err_noLoad: '加载广告失败',
  err_VideoError: '广告播放失败，请稍后再试',
};

/** Host replies that close the wait tip and are emitted unchanged. */
const EVENTS: Record<string, 'loginSuccess' | 'paySuccess' | 'payError'> = {
  loginSuccess: APIEvent.LOGIN_SUCCESS,
  paySuccess: APIEvent.PAY_SUCCESS,
  payError: APIEvent.PAY_ERROR,
};

/** Android host. It stores one callback per kind of request, so a later request replaces an earlier one. */
export class Platform_Android extends Platform_Phone {
  private adAnswer: Callback<boolean> | null = null;
  private typeAnswer: Callback<string> | null = null;
  /**
   * Shared by `getInternetState` and `onRequestInternetPermission`, whose answers come under the
   * same reply name.
   */
  private stateAnswer: Callback<boolean> | null = null;

  constructor() {
    super('android');
  }

  override more(): void {
    this.call('moreGame');
  }

  override getQudao(): void {
    console.info('android 获取渠道信息');
    this.call('getQuDao');
  }

  override getBaseVersion(): void {
    console.info('android 获取基础版本号');
    this.call('getBaseResVersion');
  }

  override analytics(category: string, action: string, label: string): void {
    this.call('analyticsEventByString', category, action, label);
  }

  override setUserId(id: string): void {
    this.call('setUserId', id);
  }

  override login(): void {
    console.info('调用sdk登录');
    this.call('login');
  }

  override gameLogin(userId: string, channel: string): void {
    console.info('调用sdk游戏服登录', userId);
    this.call('gameLogin', `${userId}_${channel}`);
  }

  override gameLoginOut(): void {
    console.info('调用sdk游戏服登出');
    this.call('gameLoginOut');
  }

  override pay(goods: string, amount: number, order: string): void {
    // `API.pay` opens no wait tip, unlike the ad and cloud requests, so it is done here; the reply
    // closes it.
    waitTip.open();
    const text = `${goods}_${amount}_${order}`;
    console.info('调用sdk充值--', text);
    // A failed call is treated as a reply from the host, which closes the tip and emits
    // `PAY_ERROR` along the usual path.
    if (!this.call('onPay', text)) this.onAnswer('payError', '');
  }

  override recodeRoleData(record: string): void {
    console.info('调用sdk记录玩家信息--', record);
    this.call('updateRole', record);
  }

  override cloud_upload(): void {
    // If there is no save to send, the host gets an empty text.
    this.call('cloud_upload', SaveManager.getInstance().saveGame() ?? '');
    // `onAnswer` handles no cloud reply, so the inherited method closes the tip at once; without
    // it the tip would stay open.
    super.cloud_upload();
  }

  override cloud_download(): void {
    this.call('cloud_download');
    super.cloud_download();
  }

  override logUp(kind: string, name: string, text: string): void {
    this.call('logUp', kind, name, text);
  }

  override crash(name: string, text: string): void {
    this.call('crash', name, text);
  }

  override share(): void {
    // The host is not asked: sharing counts as successful immediately.
    API.event.emit(APIEvent.SHARE_SUCCESS);
  }

  override setScreeOn(state: 'on' | 'off'): void {
    console.info('设置频幕常亮--', state);
  }

  override ad_IncentiveVideo_Open(answer: Callback<boolean>): void {
    // Stored before the call, because the host may reply while the call is still running.
    this.adAnswer = answer;
    if (!this.call('playAd')) super.ad_IncentiveVideo_Open(answer);
  }

  override getInternetType(answer: Callback<string>): void {
    this.typeAnswer = answer;
    if (!this.call('getInterNetType')) super.getInternetType(answer);
  }

  override getInternetState(answer: Callback<boolean>): void {
    this.stateAnswer = answer;
    if (!this.call('getInterNetState')) super.getInternetState(answer);
  }

  override onRequestInternetPermission(answer: Callback<boolean>): void {
    this.stateAnswer = answer;
    if (!this.call('onRequestInternetPermission')) super.onRequestInternetPermission(answer);
  }

  protected override onAnswer(name: string, text: string): void {
    const event = EVENTS[name];
    if (event) {
      // Closed before the event goes out, so that a tip opened by a listener stays open.
      waitTip.close();
      API.event.emit(event, text);
    } else if (name === 'ADCallBack') {
      waitTip.close();
      this.onAd(text);
    } else if (name === 'reStart') {
      // Here the host asks for the restart, and the game answers by logging out.
      GameRoot.loginOut();
    } else if (name === 'getQuDaoBack') {
      console.info('获取渠道信息返回', text);
      API.event.emit(APIEvent.GET_QUDAO_BACK, text);
    } else if (name === 'getBaseResVersionBack') {
      console.info('获取基础版本号返回', text);
      API.event.emit(APIEvent.GET_BASEVERSION_BACK, text);
    } else if (name === 'interNetStateBack') {
      // Only the exact text "true" counts as connected; any other text gives false. The callback
      // is kept, so a further reply calls it again.
      this.stateAnswer?.(text === 'true');
    } else if (name === 'interNetTypeBack') {
      this.typeAnswer?.(text);
    }
  }

  /** An ad calls back once: the "adClose" that follows a reward finds no callback. */
  private onAd(text: string): void {
    const failure = AD_FAILURES[text];
    // Compares with undefined because the empty text of "adClose" is a known ending without a
    // toast. An unknown report such as "isShowed" returns here and leaves the callback waiting for
    // the real ending.
    if (text !== 'getAward' && failure === undefined) return;
    const answer = this.adAnswer;
    // Cleared before the answer, so that an ad opened from within the callback keeps its own
    // callback.
    this.adAnswer = null;
    answer?.(text === 'getAward');
    if (failure) toast(failure);
  }
}

/*
 * Runs the `API` facade against a fake host that writes down each call as one text, and plays the
 * host's part by calling `onAnswer` with a reply name and a text. Each test starts on the Android
 * platform; the iOS test and the one without a host change that themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { APIEvent } from '../events/APIEvent.ts';
import { Consts, configure, EGame_Type } from '../launch/Consts.ts';
import { TestPresenter } from '../TestPresenter.testing.ts';
import { API } from './API.ts';
import type { NativeHost } from './NativeHost.ts';

const calls: string[] = [];
const host: NativeHost = { system: 'android', call: (...texts) => calls.push(texts.join(' ')) };
const here = globalThis as { nativeHost?: NativeHost };
let presenter: TestPresenter;

beforeEach(() => {
  for (const channel of ['info', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  calls.length = 0;
  // The host must be in place before the platform is created, because the constructor of
  // `Platform_Phone` is what sets `onAnswer` on it.
  here.nativeHost = host;
  configure({ GAME_TYPE: EGame_Type.ANDROID });
  API.initPlatform_Android();
  presenter = new TestPresenter();
});

afterEach(() => {
  delete here.nativeHost;
  // `API.event` is shared by the whole module, so listeners left here would also hear the next
  // test.
  API.event.clear();
  configure({ GAME_TYPE: EGame_Type.DEBUG });
  vi.restoreAllMocks();
});

test('a phone build switches updates on', () => {
  expect(Consts).toMatchObject({ IS_HotUpdate: true, IS_ANALYTICS: true });
});

test('calls reach the host by name, with their values in one text', () => {
  API.gameLogin('12', '');
  API.pay('1001', 600, 'A1');
  API.analytics('newPlayer', 'info', 30);
  expect(calls).toEqual(['gameLogin 12_', 'onPay 1001_600_A1', 'analyticsEventByString newPlayer info 30']);
});

// Each row gives the reports, the expected answer and the number of toasts. "isShowed" decides
// nothing, and an "adClose" after a reward or an error finds the callback already used.
test.each([
  [['isShowed', 'getAward', 'adClose'], true, 0],
  [['adClose'], false, 0],
  [['err_noLoad'], false, 1],
  [['err_VideoError', 'adClose'], false, 1],
])('an advertisement that reports %j answers once', (reports, earned, words) => {
  const answer = vi.fn();
  API.ad_IncentiveVideo_Open(answer);
  for (const report of reports) host.onAnswer?.('ADCallBack', report);
  expect(answer.mock.calls).toEqual([[earned]]);
  expect(presenter.said).toHaveLength(words);
});

test('host replies are emitted, and a later request replaces the callback of an earlier one', () => {
  const [login, first, second] = [vi.fn(), vi.fn(), vi.fn()];
  API.event.on(APIEvent.LOGIN_SUCCESS, login);
  host.onAnswer?.('loginSuccess', '{}');
  API.getInternetState(first);
  API.onRequestInternetPermission(second);
  // Both requests wait for the same reply and share one stored callback, so this "true" reaches
  // only the second.
  host.onAnswer?.('interNetStateBack', 'true');
  expect(login).toHaveBeenCalledWith('{}');
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [[true]]]);
});

test('without a host every callback is still called', () => {
  // The platform looks the host up at each call, so removing it now is enough to get the defaults
  // of `Platform_Base`.
  delete here.nativeHost;
  const [ad, type, state, payError] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  API.event.on(APIEvent.PAY_ERROR, payError);
  API.ad_IncentiveVideo_Open(ad);
  API.getInternetType(type);
  API.getInternetState(state);
  API.pay('1', 1, 'A');
  expect([ad.mock.calls, type.mock.calls, state.mock.calls]).toEqual([[[true]], [['phone']], [[true]]]);
  expect(payError).toHaveBeenCalledOnce();
});

// A reward counts only if the ad then ends with "adClose"; in the third row the load error wins
// over the reward before it.
test.each([
  [['getAward', 'adClose'], 'rewarded'],
  [['adClose'], '未获得奖励就关闭了'],
  [['getAward', 'err_noLoad'], '广告未加载，请稍后再试'],
])('on iOS the ad reports %j end in: %s', (reports, outcome) => {
  const phone: NativeHost = { ...host, system: 'ios' };
  here.nativeHost = phone;
  API.initPlatform_IOS();
  const outcomes: string[] = [];
  API.event.on(APIEvent.AD_INCENTIVE_VIDEO_FINAL_SUCCESS, () => outcomes.push('rewarded'));
  API.event.on(APIEvent.AD_INCENTIVE_VIDEO_FAIL, (reason = '') => outcomes.push(reason));
  for (const report of reports) phone.onAnswer?.('ADCallBack', report);
  API.analytics('ad', 'info', 1);
  expect([outcomes, calls]).toEqual([[outcome], ['analytics ad|info|1']]);
});

// The fake host never replies to a transfer, so both closings must come from the platform itself.
test('a cloud transfer opens the wait tip and does not leave it open', () => {
  const [show, hide] = [vi.spyOn(presenter, 'showLoading'), vi.spyOn(presenter, 'hideLoading')];
  API.cloud_upload();
  API.cloud_download();
  expect([show.mock.calls.length, hide.mock.calls.length]).toEqual([2, 2]);
});

/*
 * Forwards game requests to the one platform object chosen at startup, and gives the game a single
 * emitter for what comes back. One of the `initPlatform` methods has to run first: until then
 * `platform` is null, and a request is dropped without its callback being called. Answers arrive
 * either through the callback passed in or as an event on `event`, depending on the request. The
 * platform files import `API` in turn, which works because they use it only inside methods, after
 * loading.
 */
import { Emitter } from '#engine';
import type { APIEvents } from '../events/APIEvent.ts';
import { Platform_Android } from './Platform_Android.ts';
import type { Callback, Platform_Base } from './Platform_Base.ts';
import { Platform_IOS } from './Platform_IOS.ts';
import { Platform_Local } from './Platform_Local.ts';
import { waitTip } from './waitTip.ts';

/** Log levels of the native host. */
export enum EAPI_LogLevel {
  VERBOSE = 'v',
  DEBUG = 'd',
  INFO = 'i',
  WARN = 'w',
  ERROR = 'e',
}

/**
 * Facade for the native phone application (the host). Its replies are emitted on `event` under the names of `APIEvent`.
 */
export const API = {
  event: new Emitter<APIEvents>(),
  platform: null as Platform_Base | null,

  initPlatform_Local(): void {
    API.platform = new Platform_Local();
  },
  initPlatform_Android(): void {
    // Creating a phone platform also makes it the receiver of the host's replies, if the host's
    // system matches.
    API.platform = new Platform_Android();
  },
  initPlatform_IOS(): void {
    API.platform = new Platform_IOS();
  },

  doPrivacy: (): void => API.platform?.doPrivacy(),
  doIntoGame: (): void => API.platform?.doIntoGame(),
  openPrivacyWeb: (): void => API.platform?.openPrivacyWeb(),
  openUserWeb: (): void => API.platform?.openUserWeb(),
  dontPrivacy: (): void => API.platform?.dontPrivacy(),
  more: (): void => API.platform?.more(),
  inAppScore: (): void => API.platform?.inAppScore(),
  joinQQGroup: (): void => API.platform?.joinQQGroup(),
  setUserId: (id: string): void => API.platform?.setUserId(id),
  login: (): void => API.platform?.login(),
  getQudao: (): void => API.platform?.getQudao(),
  getBaseVersion: (): void => API.platform?.getBaseVersion(),
  // The defaults replace missing arguments only. An empty channel is passed on as it is, so '12'
  // and '' reach the Android host as "12_".
  gameLogin: (userId = '', channel = 'Quilla'): void => API.platform?.gameLogin(userId, channel),
  gameLoginOut: (): void => API.platform?.gameLoginOut(),
  recodeRoleData: (record: string): void => API.platform?.recodeRoleData(record),
  pay: (goods: string, amount: number, order: string): void => API.platform?.pay(goods, amount, order),

  ad_IncentiveVideo_Open(answer: Callback<boolean>): void {
    // Opened before the call, since a platform without a host closes the tip and answers within
    // it; opened afterwards, the tip would stay up.
    waitTip.open();
    API.platform?.ad_IncentiveVideo_Open(answer);
  },

  cloud_upload(): void {
    waitTip.open();
    API.platform?.cloud_upload();
  },
  cloud_download(): void {
    waitTip.open();
    API.platform?.cloud_download();
  },
  // The host takes strings only, so the kind is converted here, as the label is in `analytics`: 30
  // becomes "30".
  logUp: (kind: unknown, name: string, text: string): void => API.platform?.logUp(String(kind), name, text),
  crash: (name: string, text: string): void => API.platform?.crash(name, text),
  analytics: (category: string, action: string, label: unknown): void =>
    API.platform?.analytics(category, action, String(label)),
  getInternetType: (answer: Callback<string>): void => API.platform?.getInternetType(answer),
  // The answer may come before this returns, when the default applies, or later with the host's
  // reply, so callers must not rely on either order.
  getInternetState: (answer: Callback<boolean>): void => API.platform?.getInternetState(answer),
  onRequestInternetPermission: (answer: Callback<boolean>): void => API.platform?.onRequestInternetPermission(answer),
  openURL: (address: string): void => API.platform?.openURL(address),
  setScreeOn: (state: 'on' | 'off'): void => API.platform?.setScreeOn(state),
  share: (): void => API.platform?.share(),
  reStart: (): void => API.platform?.reStart(),
};

import { restart } from '#engine';
import { waitTip } from './waitTip.ts';

export type Callback<T> = (answer: T) => void;

/** The host operations, with the defaults that apply when there is no host. */
export class Platform_Base {
  doPrivacy(): void {}
  doIntoGame(): void {}
  getQudao(): void {}
  getBaseVersion(): void {}
  openPrivacyWeb(): void {}
  openUserWeb(): void {}
  analytics(_category: string, _action: string, _label: string): void {}

  /** Calls back once, with whether the reward was earned. */
  ad_IncentiveVideo_Open(answer: Callback<boolean>): void {
    waitTip.close();
    answer(true);
  }

  share(): void {}
  more(): void {}
  inAppScore(): void {}
  joinQQGroup(): void {}
  setUserId(_id: string): void {}
  dontPrivacy(): void {}

  /** Opens http(s) addresses only, because addresses come from server notices. */
  openURL(address: string): void {
    if (/^https?:/i.test(address)) globalThis.open?.(address, '_blank', 'noopener');
  }

  login(): void {}
  /** `amount` in cents. */
  pay(_goods: string, _amount: number, _order: string): void {}
  recodeRoleData(_record: string): void {}
  gameLogin(_userId: string, _channel: string): void {}
  gameLoginOut(): void {}

  /** No host answers these two, so the wait tip that `API` opened must be closed here. */
  cloud_upload(): void {
    waitTip.close();
  }

  cloud_download(): void {
    waitTip.close();
  }

  logUp(_kind: string, _name: string, _text: string): void {}
  crash(_name: string, _text: string): void {}

  /** "wifi" on a wireless network. */
  getInternetType(answer: Callback<string>): void {
    answer('phone');
  }

  getInternetState(answer: Callback<boolean>): void {
    answer(true);
  }

  onRequestInternetPermission(answer: Callback<boolean>): void {
    answer(true);
  }

  setScreeOn(_state: 'on' | 'off'): void {}

  reStart(): void {
    restart();
  }
}

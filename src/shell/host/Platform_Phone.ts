import { type NativeHost, nativeHost } from './NativeHost.ts';
import { Platform_Base } from './Platform_Base.ts';

/** Base of the phone platforms, which call the host by name. Without a host they behave like `Platform_Base`. */
export abstract class Platform_Phone extends Platform_Base {
  constructor(private readonly system: NativeHost['system']) {
    super();
    const host = nativeHost();
    if (host?.system === system) host.onAnswer = (name, text) => this.onAnswer(name, text);
  }

  protected abstract onAnswer(name: string, text: string): void;

  /** Returns false if there is no host or the call failed. */
  protected call(name: string, ...texts: unknown[]): boolean {
    const host = nativeHost();
    if (host?.system !== this.system) {
      console.error(`platform error:${host?.system ?? 'browser'}`);
      return false;
    }
    try {
      host.call(name, ...texts.map(String));
      return true;
    } catch (error) {
      console.error(`${name}:`, error);
      return false;
    }
  }

  override doIntoGame(): void {
    this.call('doIntoGame');
  }

  override doPrivacy(): void {
    this.call('init_privacy');
  }

  override openPrivacyWeb(): void {
    this.call('openPrivacyWeb');
  }

  override openUserWeb(): void {
    this.call('openUserWeb');
  }

  override dontPrivacy(): void {
    this.call('dontPrivacy');
  }

  override joinQQGroup(): void {
    this.call('joinQQGroup');
  }

  override openURL(address: string): void {
    this.call('openURL', address);
  }
}

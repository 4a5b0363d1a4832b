export const MAIN_SCENE = 'Scene_MainGame';

export enum EGame_Type {
  DEBUG = 0,
  WECHAT = 1,
  ANDROID = 2,
  IOS = 3,
}

/** The distribution channel, as the native host names it. */
export enum E_QuDao {
  Quilla = 'Quilla',
  Orvo = 'Orvo',
}

/** Identifies the application to the services and prefixes its local storage keys. */
export enum E_GameCode {
  TestOut = 'volleyheroesgo',
  TestSelf = '100235volleys',
}

/**
 * Build switches. The defaults are those of a desktop browser build; other targets override them with their settings.
 */
export const Consts = {
  GAME_TYPE: EGame_Type.DEBUG as EGame_Type,
  /** Use the production services and update server instead of the test ones. */
  Is_OutPro: true,
  /** Addresses of the production and test services. Empty means the page's own origin. */
  HOST_PRODUCTION: '',
  HOST_TEST: '',
  /** The channel's web site with the user agreement and the privacy policy, such as "example.com"; empty: there is none. */
  WEB_SITE: '',
  /** Online mode: when off, the managers send nothing. */
  IS_USESERCER: true,
  APP_CODE: E_GameCode.TestOut as string,
  /** Channel build: the native host logs the player in, not an account and a password. */
  ISORVO: false,
  QU_DAO: E_QuDao.Orvo as string,
  /** Developer tools. */
  IS_GM: false,
  /** Prefills the password box when `IS_GM` is on. */
  DEVELOPER_PASSWORD: '123456',
  IS_DEBUG: true,
  /** When off, the saved game is written but not read. */
  IS_SAVE: true,
  IS_HotUpdate: false,
  IS_ANALYTICS: false,
  IS_SHOW_PRIVACY: false,
  /** Show the statistics overlay. */
  IS_SHOW_STATE: false,
  /** After the login the player chooses a server; when off, the game starts at once. */
  IS_SHOW_SERCERLIST: true,
  /** Developers choose a service host on the login screen. */
  IS_SHOW_SERCERHOST: true,
  IS_NEEDGUIDE: true,
  /** Goods for real money are paid through the native host. */
  IS_USE_THRITPAY: true,
  /** Charge 1 cent instead of the price. */
  IS_TEST_THRITPAY: false,
  /** Goods for real money can be paid with cash coupons. */
  IS_CashCoupon: true,
  IS_CashCouponItem: false,
  /** Script errors are shown on the screen. */
  IS_DrawError: true,
  IS_SHOWWECHAT_TOP: false,
  FRAME_RATE: 60,
  /** Seconds of one fixed step of the battle. */
  FRAME_TIME: 1 / 60,
  ADD_GAME_SPEED: 0,
  SCENE_INIT_WIDTH: 750,
  SCENE_INIT_HEIGHT: 1625,
  version: '1.0.1',
  /** Version of the installed package; the host of a channel build reports its own. */
  BaseVersion: '1.0.1',
};

const declared = { ...Consts };

/** Resets the switches to their defaults, then applies those implied by the target, then `settings`. */
export function configure(settings: Partial<typeof Consts> = {}): void {
  const type = settings.GAME_TYPE ?? declared.GAME_TYPE;
  const phone = type === EGame_Type.ANDROID || type === EGame_Type.IOS;
  Object.assign(Consts, declared, { IS_HotUpdate: phone, IS_ANALYTICS: phone, IS_SHOW_PRIVACY: phone }, settings);
}

/** "版本:1.0.1.101": the program's version, then the package's version without its dots. */
export function versionText(): string {
  return `版本:${Consts.version}.${Consts.BaseVersion.replaceAll('.', '')}`;
}

/** Kinds of goods: `shop_type` of the table. */
export enum EShopType {
  cost_diamond = 1,
  buy_diamond = 2,
  yue_ka = 3,
  shou_chong = 4,
  /** Claimed on reaching a payment total, not bought. */
  zeng_li = 5,
  limit_li_bao1 = 6,
  new_player_li_bao = 7,
  beast_voucher = 8,
  fund = 9,
  daily_li_bao = 10,
  weekly_li_bao = 11,
  limit_li_bao2 = 12,
  ji_tan_li_bao = 13,
  chapter_li_bao = 14,
  activity_li_bao = 15,
  activity_zhan_ling = 16,
  limit_GrowUp1 = 17,
  limit_GrowUp2 = 18,
  limit_Hero1 = 19,
  limit_Hero2 = 20,
}

/** Currency of a good. Goods with 0 are free or cost an ad. */
export enum EShopUseCurrencyType {
  legal = 1,
  diamond = 2,
}

/** Reply codes for an order that is not delivered. */
export enum EShopBuyCode {
  CreateOrderSnErr = 104042,
  CreateOrderErr = 104043,
  ShopItemDistributed = 104044,
  /** Not paid yet: ask again. */
  ShopWaiting = 104045,
  ShopPayErr = 104046,
}

/** What the next purchase costs. */
export enum EBuyState {
  price = 0,
  free = 1,
  ad = 2,
  soldOut = 3,
}

/** The monthly cards. */
export enum EShopCardId {
  normal = 10001,
  super = 10002,
}

/** What monthly cards grant. */
export enum EVipPrivilege {
  doubleSpeed = 1,
  /** Raises the stamina limit; adds up with `maxHp2`. */
  maxHp = 2,
  /** Extra daily sweeps; adds up with `addSweep2`. */
  addSweep = 3,
  addTansuo = 4,
  addTansuoTime = 5,
  freeAd = 6,
  addSweep2 = 7,
  maxHp2 = 8,
}

/** Pages of the shop. */
export enum EShoptTabType {
  DailtLimit = 1,
  Diamond = 2,
  DailyWeekGift = 3,
  ChapterGift = 4,
}

/** Styles of the limited gift panel. */
export enum EShopLimitGiftType {
  OrangeHero = 1,
  RedHero = 2,
  GrowUp = 3,
  UnlockAltar = 4,
  GlowupAltar2 = 5,
  GlowupAltar3 = 6,
  GrowUp2 = 7,
}

/** Pages of the welfare panel. */
export enum EFuliType {
  Card = 1,
  NewPlayerGift = 2,
  DailyBack = 3,
  QianChouGift = 4,
}

/** Keys of once-a-day marks that are not ids of goods. */
export enum EShowedOneDayId {
  be_stronger = -1,
}

/** Packs for the first payments. */
export enum EFirstPayId {
  page1 = 14,
  page2 = 107,
  page3 = 108,
}

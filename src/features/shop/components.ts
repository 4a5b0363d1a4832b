/*
 * Hands the shop feature's panel and item classes to the engine's component registry in a single
 * call. It exports nothing and does its work while the module loads, so it has to be imported for
 * its side effect, before anything looks these classes up in the registry. Loading it also loads
 * each listed class with its own imports.
 */
import { components } from '#engine';
import { PrefabUI_BeStronger } from './PrefabUI_BeStronger.ts';
import { PrefabUI_BeStrongerItem } from './PrefabUI_BeStrongerItem.ts';
import { PrefabUI_FoundationBuyTip } from './PrefabUI_FoundationBuyTip.ts';
import { PrefabUI_FoundationItem } from './PrefabUI_FoundationItem.ts';
import { PrefabUI_FoundationListItem } from './PrefabUI_FoundationListItem.ts';
import { PrefabUI_FoundationListPanel } from './PrefabUI_FoundationListPanel.ts';
import { PrefabUI_FoundationPanel } from './PrefabUI_FoundationPanel.ts';
import { PrefabUI_FuliPanel } from './PrefabUI_FuliPanel.ts';
import { PrefabUI_QianChouGiftItem } from './PrefabUI_QianChouGiftItem.ts';
import { PrefabUI_QianChouGiftPanel } from './PrefabUI_QianChouGiftPanel.ts';
import { PrefabUI_ShopBuyTip } from './PrefabUI_ShopBuyTip.ts';
import { PrefabUI_ShopCard } from './PrefabUI_ShopCard.ts';
import { PrefabUI_ShopChapterGiftItem } from './PrefabUI_ShopChapterGiftItem.ts';
import { PrefabUI_ShopChapterGiftPanel } from './PrefabUI_ShopChapterGiftPanel.ts';
import { PrefabUI_ShopDailyGiftItem } from './PrefabUI_ShopDailyGiftItem.ts';
import { PrefabUI_ShopDailyGiftPanel } from './PrefabUI_ShopDailyGiftPanel.ts';
import { PrefabUI_ShopFanliItem } from './PrefabUI_ShopFanliItem.ts';
import { PrefabUI_ShopFirstPay } from './PrefabUI_ShopFirstPay.ts';
import { PrefabUI_ShopItem } from './PrefabUI_ShopItem.ts';
import { PrefabUI_ShopLimitGiftPanel } from './PrefabUI_ShopLimitGiftPanel.ts';
import { PrefabUI_ShopPanel } from './PrefabUI_ShopPanel.ts';
import { PrefabUI_SuperVipPanel } from './PrefabUI_SuperVipPanel.ts';

// Shorthand properties make each imported identifier the key of its class. Renaming a class here
// therefore changes the name it is registered under, whatever the class's own `name` says at run
// time. A new component needs both an import above and an entry in this object; the import alone
// does not register it.
components.register({
  PrefabUI_BeStronger,
  PrefabUI_BeStrongerItem,
  PrefabUI_FoundationBuyTip,
  PrefabUI_FoundationItem,
  PrefabUI_FoundationListItem,
  PrefabUI_FoundationListPanel,
  PrefabUI_FoundationPanel,
  PrefabUI_FuliPanel,
  PrefabUI_QianChouGiftItem,
  PrefabUI_QianChouGiftPanel,
  PrefabUI_ShopBuyTip,
  PrefabUI_ShopCard,
  PrefabUI_ShopChapterGiftItem,
  PrefabUI_ShopChapterGiftPanel,
  PrefabUI_ShopDailyGiftItem,
  PrefabUI_ShopDailyGiftPanel,
  PrefabUI_ShopFanliItem,
  PrefabUI_ShopFirstPay,
  PrefabUI_ShopItem,
  PrefabUI_ShopLimitGiftPanel,
  PrefabUI_ShopPanel,
  PrefabUI_SuperVipPanel,
});

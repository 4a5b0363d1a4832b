/*
 * Connects the shop, funds and advertisements to the battle, map, hero and home screens without
 * those having to import this feature. One call fills their hook objects with closures, queues the
 * home pop-ups and describes the entrance buttons. The closures ask the managers anew each time
 * they run, so badges and visibility follow the current state.
 */
import { hudHooks } from '#battle/core/hudHooks';
import { entrances } from '#battle/hud/entrances';
import { GuideManager } from '#battle/levels/GuideManager';
import { guideHooks } from '#battle/levels/guideHooks';
import { cardHooks } from '#shell/data/cardHooks';
import { GameData } from '#shell/data/GameData';
import { EVipPrivilege } from '#shell/data/ShopConst';
import { fill } from '#shell/events/hooks';
import { time } from '#shell/net/time';
import { SysJson } from '#shell/tables/SysJson';
import { ui } from '#ui/panels/ui';
import { uiHooks } from '#ui/uiHooks';
import { heroHooks } from '../heroes/heroHooks.ts';
import { mapHooks } from '../map/mapHooks.ts';
import { FoundManager } from './FoundManager.ts';
import { VIP_SEEN } from './PrefabUI_SuperVipPanel.ts';
import { playAdVideo } from './playAdVideo.ts';
import { ShopManager } from './ShopManager.ts';

/**
 * The fund whose state the map hooks report; the hero hook passes its own type instead.
 */
const CHAPTER_FUND = 4;
/** What the packs for the first payments are bought for. */
const FIRST_PAY_ICONS = ['systemIcon_4', 'beastIcon_8', 'playerIcon_0_1'];
/** The constant that says from how many yuan on a player has a service of his own. */
const VIP = 28;

/** What the rest of the game asks of the shop, the monthly cards and advertisements. */
export function wireShop(): void {
  // Looked up on each use, so wiring itself does not create the manager.
  const shop = () => ShopManager.getInstance();
  const funds = () => FoundManager.getInstance();
  fill(cardHooks, { privilege: (kind) => shop().getCardAttribute(kind), playAdVideo });
  const setIsFallBack = (isLost: boolean) => shop().firstPayments.setIsFallBack(isLost);
  fill(uiHooks, {
    extraStamina: () => shop().getCardAttribute(EVipPrivilege.maxHp),
    playAdVideo,
    dropOffers: () => setIsFallBack(false),
  });
  // Shared by the battle hooks and the home pop-ups, so both run the same check.
  const checkShowLimitGift = () => shop().limitGifts.checKShowLimitGift();
  fill(hudHooks, { isOpenDoubleSpeed: () => shop().isOpenDoubleSpeed(), checkShowLimitGift, setIsFallBack });
  fill(mapHooks, {
    isCardOnOffer: () => shop().isCardOnOffer(),
    isFoundOpen: () => funds().isOpen(CHAPTER_FUND),
    isFoundRed: () => funds().isFoundRed(CHAPTER_FUND),
  });
  fill(heroHooks, { isFoundRed: (type) => funds().isFoundRed(type) });
  // `push` appends, so a second call of `wireShop` would queue these checks twice.
  guideHooks.homePopups.push(
    () => shop().firstPayments.checkShowBeStronger(),
    () => shop().firstPayments.checkShowFirstPay(),
    checkShowLimitGift,
  );
  fill(entrances, {
    btn_firstPay: {
      open: () => ui.open('PrefabUI_ShopFirstPay'),
      isRed: () => shop().firstPayments.isFirstPayRed,
      isShown: () => shop().firstPayments.isFirstPay,
      // Icon ids count from 1: id 1 gives index 0, `systemIcon_4`. Id 0 gives index -1, which
      // finds nothing and yields an empty name.
      icon: () => FIRST_PAY_ICONS[shop().firstPayments.getFirstPayIconId() - 1] ?? '',
    },
    btn_found: {
      open: () => ui.open('PrefabUI_FoundationListPanel'),
      isRed: () => funds().isRed(),
      isShown: () => funds().getOpenIds().length > 0,
    },
    btn_Fuli: {
      open: () => ui.open('PrefabUI_FuliPanel'),
      isRed: () => shop().isFuliRed(),
    },
    btn_limitGift: {
      open: () => ui.open('PrefabUI_ShopLimitGiftPanel'),
      isRed: () => shop().limitGifts.isLimitRed,
      // An end time of 0 hides the button, and with it the countdown below.
      isShown: () => shop().limitGifts.getLimitEndTime() > 0,
      caption: () => time.countdown(shop().limitGifts.getLimitEndTime(), 'hh:mm:ss'),
    },
    btn_vip: {
      open: () => ui.open('PrefabUI_SuperVipPanel'),
      // The badge stays until the guide value stored under `VIP_SEEN` is no longer 0.
      isRed: () => GuideManager.getInstance().getUnlockSystemGuideStepValue(VIP_SEEN) === 0,
      // Reaching the amount exactly is enough. Without a table row the threshold is 0.
      isShown: () => GameData.getInstance().totalAmount >= (SysJson.getData(VIP)?.content_num ?? 0),
    },
    btn_shop: { open: () => ui.open('PrefabUI_ShopPanel'), isRed: () => shop().isRed() },
  });
}

/*
 * Describes the home screen's buttons as data: what a click opens, and optionally whether a badge,
 * the button itself, an icon or a caption shows. All of it is given as functions that ask the
 * managers at the time of the call, so the answers follow the current state and nothing is cached
 * here. Mail and rank first send a request and pass the opening of the panel as its callback. The
 * record covers every `EntranceName`, so a new button does not compile without an entry.
 */
import { HeroManager } from '#battle/heroes/HeroManager';
import type { Entrance, EntranceName } from '#battle/hud/entrances';
import { GuideManager } from '#battle/levels/GuideManager';
import { MapManager } from '#features/map/MapManager';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { RankCompetionUtil } from '#features/rank/RankCompetionUtil';
import { RankManager } from '#features/rank/RankManager';
import { FoundManager } from '#features/shop/FoundManager';
import { VIP_SEEN } from '#features/shop/PrefabUI_SuperVipPanel';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { MailManager } from '#features/social/MailManager';
import { TaskManager } from '#features/social/TaskManager';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { time } from '#shell/net/time';
import { SysJson } from '#shell/tables/SysJson';
import { ui } from '#ui/panels/ui';

/** The button's icon for each of the three first-charge packs. */
const FIRST_PAY_ICONS = ['systemIcon_4', 'beastIcon_8', 'playerIcon_0_1'];
/** Row of the table `Sys`: the total payment, in yuan, from which the VIP service is offered. */
const VIP = 28;

/**
 * These shortcuts are functions because the managers should be fetched on use, not while modules
 * load.
 */
const shop = () => ShopManager.getInstance();
const funds = () => FoundManager.getInstance();
const mails = () => MailManager.getInstance();
const ranks = () => RankManager.getInstance();
/**
 * Unlike the others it returns the manager's hero data, which holds both red checks of the hero
 * button.
 */
const roster = () => HeroManager.getInstance().data_all;

/** What each button of the home screen opens, and when it shows a badge. */
export const entrances: Record<EntranceName, Entrance> = {
  nd_player: { open: () => ui.open('PrefabUI_PlayerInfoPanel') },
  nd_zhangjie: {
    open: () => ui.open({ panel: 'Prefab_MapNormal', data: { type: 0 } }),
    isRed: () => MapManager.getInstance().isRed,
  },
  btn_stageBox: { open: () => ui.open('PrefabUI_StageBox') },
  btn_Hero: { open: () => ui.open('PrefabUI_HeroPanel'), isRed: () => roster().upgradeRed() || roster().teamRed() },
  btn_Bag: { open: () => ui.open('PrefabUI_BagPanel'), isRed: () => ItemManager.getInstance().isBagRed },
  btn_task: { open: () => ui.open('PrefabUI_TaskPanel'), isRed: () => TaskManager.getInstance().isRed() },
  btn_mail: { open: () => mails().reqMailList(() => ui.open('PrefabUI_MailListPanel')), isRed: () => mails().getRed() },
  btn_chat: { open: () => ui.open('PrefabUI_ChatPanel'), isRed: () => ChatManager.getInstance().isRed() > 0 },
  btn_rank: { open: () => ranks().reqRankList(() => ui.open('PrefabUI_RankPanel')), isRed: () => ranks().isRed() },
  btn_rankCompe: {
    open: () => RankCompetionUtil.openRankCompetionPanel(),
    isRed: () => RankCompetionManager.getInstance().isRed(),
  },
  btn_firstPay: {
    open: () => ui.open('PrefabUI_ShopFirstPay'),
    isRed: () => shop().firstPayments.isFirstPayRed,
    isShown: () => shop().firstPayments.isFirstPay,
    // The icon id counts from 1, so 1 gives "systemIcon_4" and 3 gives "playerIcon_0_1". An id
    // outside 1 to 3 gives an empty name.
    icon: () => FIRST_PAY_ICONS[shop().firstPayments.getFirstPayIconId() - 1] ?? '',
  },
  btn_found: {
    open: () => ui.open('PrefabUI_FoundationListPanel'),
    isRed: () => funds().isRed(),
    // The button goes away when no fund is open.
    isShown: () => funds().getOpenIds().length > 0,
  },
  btn_Fuli: {
    open: () => ui.open('PrefabUI_FuliPanel'),
    isRed: () => shop().isFuliRed(),
  },
  btn_limitGift: {
    open: () => ui.open('PrefabUI_ShopLimitGiftPanel'),
    isRed: () => shop().limitGifts.isLimitRed,
    // An end time of 0 means that no offer is running. The caption counts down to the same end
    // time.
    isShown: () => shop().limitGifts.getLimitEndTime() > 0,
    caption: () => time.countdown(shop().limitGifts.getLimitEndTime(), 'hh:mm:ss'),
  },
  btn_vip: {
    open: () => ui.open('PrefabUI_SuperVipPanel'),
    // The badge stays until a value other than 0 is stored for this guide step.
    isRed: () => GuideManager.getInstance().getUnlockSystemGuideStepValue(VIP_SEEN) === 0,
    // Reaching the amount exactly is enough. Without the table row the limit is 0, which any
    // payment total from 0 upwards meets.
    isShown: () => GameData.getInstance().totalAmount >= (SysJson.getData(VIP)?.content_num ?? 0),
  },
  btn_shop: { open: () => ui.open('PrefabUI_ShopPanel'), isRed: () => shop().isRed() },
};

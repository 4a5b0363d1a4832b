/**
 * Every route of the three services with the type of its request; `null` means that it has no body. The client and the
 * services both take their routes from here, so the compiler checks one against the other.
 */
import * as centerApiPb from './centerApiPb.ts';
import * as game from './game.ts';
import type { Init, MessageType } from './message.ts';
import * as srvMgr from './srvMgr.ts';

/** The service manager: POST, by path below "/servicemgr/v1/". */
const managerRoutes = {
  'game/notice': srvMgr.ReqSrvNotice,
  'game/srv/info': srvMgr.ReqSrvInfo,
  'game/status': srvMgr.ReqSrvStatus,
  'srv/realhost': srvMgr.ReqSrvHost,
};

/** The login centre: POST, by path below "/center/v1/". */
const loginRoutes = {
  // The trailing space is part of the path.
  'ov-login ': centerApiPb.ReqOVLogin,
  'user/login': centerApiPb.LoginReq,
};

/** The game server's routes that only a server started for developers answers. */
export const developerRoutes = {
  'POST bag/dev/give': game.GiveItem,
  'POST gold/change': game.GoldChange,
  'POST shop/dev/leave-alone': null,
  'POST stage/sweep/gm': game.Sweep,
};

/** The game server: by method and path below "/game/v1/". */
export const gameRoutes = {
  ...developerRoutes,
  'POST activity/danceDraw': game.ReqActDraw,
  'POST activity/draw': game.ReqActivity,
  'POST activity/exchange': game.ReqActShop,
  'POST activity/fundRwd': game.ReqActivity,
  'POST activity/progressRwd': game.ReqActivity,
  'POST activity/rank': game.ReqActivity,
  'POST activity/signRwd': game.ReqActivity,
  'POST activity/superRwd': game.ReqActivity,
  'POST activity/taskActiveRwd': game.ReqActivity,
  'POST activity/taskRwd': game.ReqActivity,
  'POST adventure/ad-reward': null,
  'POST adventure/back': game.ReqId,
  'POST adventure/finish-now': game.ReqId,
  'POST adventure/go': game.ReqAdventure,
  'POST adventure/lvl-up': null,
  'POST adventure/settle': game.ReqId,
  'GET afk': null,
  'POST afk': null,
  'POST afk/sweep': null,
  'GET altar/lvl/up': null,
  'GET altar/rank/up': null,
  'POST altar/site/opt': game.AltarSiteOpt,
  'POST avatar/set': game.SetAvatarInfo,
  'GET beast/daily/gift': null,
  'POST beast/lvl/up': game.BeastSynthesis,
  'POST beast/summon': game.BeastSummon,
  'POST beast/synthesis': game.BeastSynthesis,
  'POST box': game.BoxOpenCnd,
  'POST cancel-pay': null,
  'POST charge/reward': game.ChargeReward,
  'POST chat/send': game.ReqChat,
  'POST clear': null,
  'GET clear/ad/bonus': null,
  'POST clear/enter': game.EnterStage,
  'POST clear/result': game.ClearResult,
  'POST clear/sweep': game.Sweep,
  'GET daily-c': null,
  'POST daily-c': game.EnterStage,
  'GET daily-c/ad-reward': null,
  'POST daily-c/difficulty': game.DailyChallengeDiff,
  'POST daily-c/open-box': game.DailyChallengeReward,
  'POST daily-c/result': game.FightResult,
  'POST daily-c/revival': game.ReqRevival,
  'POST daily-c/sweep': null,
  'POST daily-cumulative': game.ReqChargeReward,
  'POST daily/record': game.RecordDailyAdOpt,
  'POST drawSignIn/award': null,
  'POST email': game.EmailCnd,
  'POST email/del': game.EmailIds,
  'POST email/reade': game.EmailIds,
  'POST email/reward': game.EmailIds,
  'GET endless-tower': null,
  'GET endless-tower/box': null,
  'POST endless-tower/enter': game.ReqTower,
  'POST endless-tower/settle': game.ReqTowerSettle,
  'POST equipment/add/cell': game.ReqAddBag,
  'POST equipment/change/all': game.ReqChangeAll,
  'POST equipment/change/part': game.ReqPartChange,
  'POST equipment/cut-single': game.ReqCutSingle,
  'POST equipment/cut-up': game.ReqCutUp,
  'POST equipment/lock': game.ReqLock,
  'POST equipment/rand-attr': game.ReqIdentification,
  'POST fashion/dress': game.ReqFashionId,
  'POST fashion/fashionUp': game.ReqFashionId,
  'POST fashion/skillUp': game.ReqFashionSkillUp,
  'POST fight/result': game.FightResult,
  'POST fund/reward': game.ReqFundReward,
  'POST gift-code': game.ReqGiftCode,
  'POST guide': game.GuideRecord,
  'POST heartbeat': game.ReqHeartbeat,
  'POST hero/abandon': game.ReqGacha,
  'POST hero/gacha': game.ReqGacha,
  'POST hero/lvl/up': game.ReqHeroLevelUp,
  'POST hero/recruit': game.ReqRecruit,
  'GET merit-box': null,
  'POST new-player/max': game.ReqNewPlayerMax,
  'POST often-task/activity-reward': game.ReqOFReward,
  'POST often-task/reward': game.ReqOFReward,
  'GET often-task/share': null,
  'GET often-task/watch-ad': null,
  'POST purchase/status': game.Purchase,
  'POST rank-list': game.ReqRankList,
  'POST rank/first-reach': game.ReqRankList,
  'POST rank/reward': game.ReqRankReward,
  'POST ranked-match/enter': null,
  'POST ranked-match/list': game.ReqRankedMatch,
  'GET ranked-match/my': null,
  'POST ranked-match/ranked-reward': game.ReqRankedMatchReward,
  'POST ranked-match/result': game.ReqRankedMatchResult,
  'POST rename/rename': game.ReqName,
  'POST seven-day/activity-reward': game.ReqOFReward,
  'POST seven-day/reward': game.ReqOFReward,
  'POST seven-sign/reward': game.ReqSevenSign,
  'POST shop/buy': game.ShopBuy,
  'POST shop/third-pay': game.ShopBuy,
  'GET stage/ad/double': null,
  'POST stage/enter': game.EnterStage,
  'POST stage/open/box': game.EnterStage,
  'POST stage/revival': game.ReqRevival,
  'GET stamina': null,
  'POST stamina/recover': game.StaminaRecover,
  'POST statistical': game.ReqStatistical,
  'POST task-record': game.ReqTaskRecord,
  'POST team/auto': game.ReqTeamAuto,
  'POST team/change': game.ReqPosChange,
  'POST title/dress': game.ReqId,
  'POST title/info': null,
  'POST train/info': null,
  'POST train/upgrade': game.ReqTrainUp,
  'POST user/info': null,
  'POST user/info/part1': null,
};

const routes = { ...managerRoutes, ...loginRoutes, ...gameRoutes };

export type ManagerRoute = keyof typeof managerRoutes;
export type LoginRoute = keyof typeof loginRoutes;
export type GameRoute = keyof typeof gameRoutes;
export type Route = keyof typeof routes;

/** The decoded request of a route, as its handler receives it. */
export type RequestOf<R extends Route> = R extends unknown
  ? (typeof routes)[R] extends MessageType<infer Request>
    ? Request
    : null
  : never;

/** The fields that a client may send on a route. */
export type FieldsOf<R extends Route> = Init<RequestOf<R>>;

/** Builds the message for a route; an empty one when the route has no body. */
export function createRequest<R extends Route>(route: R, fields: FieldsOf<R>): object {
  return (requestType(route) ?? game.Req).create(fields ?? {});
}

/** Throws when the bytes are not a message of the route's type. */
export function decodeRequest<R extends Route>(route: R, body: Uint8Array): RequestOf<R> {
  return (requestType(route)?.decode(body) ?? null) as RequestOf<R>;
}

function requestType(route: Route): MessageType | null {
  return routes[route];
}

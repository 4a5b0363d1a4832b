import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { EShopType } from '#shell/data/ShopConst';
import { ActivityJson } from '#shell/tables/ActivityJson';
import { ActivityRewardJson } from '#shell/tables/ActivityRewardJson';
import { ActivityShopJson } from '#shell/tables/ActivityShopJson';
import { ETaskCount, OftenTaskJson, type OftenTaskRow } from '#shell/tables/OftenTaskJson';
import { type Feature, post } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { counted, count as countTask } from './counts.ts';
import { give, held, holdElsewhere, onGain, take } from './items.ts';
import { sendMail } from './mail.ts';
import { boughtOf, sell, sellAnew } from './shop.ts';
import { noClaims, TaskFamily } from './TaskFamily.ts';

const EVENT = 10001;
const DAY = 86400;
const COIN = EItemID.WuhuiCoin;
const SCORE = EItemID.Shuijinxie;
/** Types of the tables. */
const [SIGN_IN, TASKS, CHESTS] = [1, 6, 4];
/** A letter that brings gold for coins of an event that is over. */
const RECYCLED = { mail: 6, coinsAPiece: 10 };
const MOST_AT_ONCE = 9999;

/** Whole days since 1970, by the calendar of the machine, and the midnight with which one begins. */
function dayOf(seconds: number): number {
  const date = new Date(seconds * 1000);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (DAY * 1000);
}
const midnightOf = (day: number): number => new Date(1970, 0, 1 + day).getTime() / 1000;

/** The event is held again and again, without a pause, in step with the date of its table. */
function runAt(now: number): { firstDay: number; startTime: number; endTime: number } {
  const { openTime2 = '', duration2 = 7 } = ActivityJson.getData(EVENT) ?? {};
  const anchor = dayOf(Date.parse(openTime2) / 1000);
  const firstDay = anchor + duration2 * Math.floor((dayOf(now) - anchor) / duration2);
  return { firstDay, startTime: midnightOf(firstDay), endTime: midnightOf(firstDay + duration2) };
}

/** Parts have numbers of their own in every run. */
const PARTS = ['event', 'sign', 'shop', 'task', 'gift'] as const;
type Part = (typeof PARTS)[number];
const entityId = (player: Player, part: Part): number => 10 * runAt(player.now).firstDay + PARTS.indexOf(part);

const taskRows = (): readonly OftenTaskRow[] =>
  (OftenTaskJson.getDatasByType(TASKS) ?? []).filter(({ subType }) => subType === EVENT);

const own = section('activity', fresh);

function fresh(player: Player) {
  const kinds = new Set(taskRows().map(({ recordType }) => recordType));
  const before = Object.fromEntries([...kinds].map((kind) => [kind, counted(player, kind, 'ever')]));
  // Whoever is here has logged in today, and that counts already.
  before[ETaskCount.logins] = (before[ETaskCount.logins] ?? 1) - 1;
  return {
    firstDay: runAt(player.now).firstDay,
    /** What was counted before the run began. */
    before: before as Record<number, number>,
    claimedDay: 0,
    exchanged: {} as Record<number, number>,
    claims: noClaims(),
  };
}

const sinceStart = (player: Player, kind: ETaskCount): number =>
  counted(player, kind, 'ever') - (own(player).before[kind] ?? 0);

class EventTasks extends TaskFamily {
  protected override progress(player: Player, { recordType }: OftenTaskRow): number {
    return sinceStart(player, recordType);
  }
}

const tasks = new EventTasks(
  TASKS,
  'ever',
  (player) => own(player).claims,
  (player) => dayOf(player.now) - runAt(player.now).firstDay + 1,
  CHESTS,
);

holdElsewhere(SCORE, { held: (player) => tasks.points(player), add() {} });

onGain((player, id, num) => {
  if (id === COIN) countTask(player, ETaskCount.eventCoins, num);
});

sell([EShopType.activity_li_bao], {
  check: (_player, { special }) => must(special === EVENT, '活动已结束'),
});

const signIns = () => ActivityRewardJson.getConfigsByActivityIdAndType(EVENT, SIGN_IN) ?? [];
/** A day for every one on which the player was here. */
const signDay = (player: Player): number => Math.min(signIns().length, sinceStart(player, ETaskCount.logins));

/** A run that is over answers nothing more. */
function mustRun(player: Player, part: Part, id = 0): void {
  must(id === entityId(player, part), '活动已结束');
}

/** Coins are worth something only while their event lasts. */
function recycle(player: Player): void {
  const coins = held(player, COIN);
  const gold = Math.floor(coins / RECYCLED.coinsAPiece);
  take(player, COIN, coins);
  if (gold > 0) {
    const params = [ActivityJson.getData(EVENT)?.name ?? ''];
    sendMail(player, RECYCLED.mail, { params, items: [[EItemID.GOLD, gold]] });
  }
}

/** The event that everybody has at the same time: a sign-in, tasks, gift packs, and a shop that takes its coins. */
export const activity: Feature = {
  tell(player) {
    const { claimedDay, exchanged, claims } = own(player);
    const { startTime, endTime } = runAt(player.now);
    const part = (name: Part) => ({ entityId: entityId(player, name), startTime, endTime });
    const { taskRecord } = tasks.tell(player);
    const score = tasks.points(player);
    const group = {
      sign: { ...part('sign'), day: signDay(player), claimedDay },
      shop: { ...part('shop'), itemId: COIN, exLog: exchanged },
      task: {
        ...part('task'),
        ...{ taskRecord, taskReward: claims.tasks, markList: claims.chests, score, itemId: SCORE },
      },
      gift: { ...part('gift'), buyCount: boughtOf(player, EShopType.activity_li_bao) },
    };
    return {
      activityMap: {
        map: { [entityId(player, 'event')]: { configId: EVENT, startTime, endTime, group } },
        processItems: { items: { [SCORE]: score } },
      },
    };
  },

  newDay(player) {
    sellAnew(player, EShopType.activity_li_bao);
    if (own(player).firstDay === runAt(player.now).firstDay) return;
    recycle(player);
    Object.assign(own(player), fresh(player));
  },

  routes: {
    /** All days that wait. */
    'POST activity/signRwd': post(game.ReqActivity, (player, { entityId }) => {
      mustRun(player, 'sign', entityId);
      const state = own(player);
      const [from, to] = [state.claimedDay, signDay(player)];
      must(to > from, '今日已签到');
      state.claimedDay = to;
      const waiting = signIns().filter(({ special }) => special > from && special <= to);
      give(
        player,
        waiting.flatMap(({ reward }) => reward),
      );
      return undefined;
    }),

    'POST activity/exchange': post(game.ReqActShop, (player, { entityId, id = 0, num = 0 }) => {
      mustRun(player, 'shop', entityId);
      const row = ActivityShopJson.getData(id);
      must(row?.activityId === EVENT && num >= 1 && num <= MOST_AT_ONCE, '请求无法识别');
      const { exchanged } = own(player);
      const times = (exchanged[id] ?? 0) + num;
      must(times <= row.limitTimes, '兑换次数不足');
      take(player, COIN, row.needItem[0] * num);
      exchanged[id] = times;
      give(player, [row.goods], num);
      return undefined;
    }),

    'POST activity/taskRwd': post(game.ReqActivity, (player, { entityId, id = 0 }) => {
      mustRun(player, 'task', entityId);
      tasks.claimTask(player, id);
      return undefined;
    }),

    'POST activity/taskActiveRwd': post(game.ReqActivity, (player, { entityId, id = 0 }) => {
      mustRun(player, 'task', entityId);
      tasks.claimChest(player, id);
      return undefined;
    }),
  },
};

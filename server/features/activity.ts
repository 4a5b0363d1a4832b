/*
 * Runs the ball's sign-in by login days, its tasks and chests, and its coin shop. What a player
 * has claimed or exchanged lies in `own`, which starts anew with each run, and progress is a
 * lifetime counter minus its value in `before`. The registered parts turn this into what the
 * client sees, and the routes change it once `eventOf` has accepted the entity id.
 */
import { EItemID } from '#shell/data/ItemConst';
import { ActivityRewardJson } from '#shell/tables/ActivityRewardJson';
import { ActivityShopJson } from '#shell/tables/ActivityShopJson';
import { ETaskCount, OftenTaskJson, type OftenTaskRow } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { dayOf } from '../World.ts';
import { counted, count as countTask } from './counts.ts';
import {
  BALL,
  eventOf,
  eventsState,
  registerPart,
  registerPoints,
  renewEvents,
  runAt,
  runSection,
  welcome,
} from './events.ts';
import { give, take } from './items.ts';
import { recycle } from './recycle.ts';
import { noClaims, TaskFamily } from './TaskFamily.ts';

const COIN = EItemID.WuhuiCoin;
const SCORE = EItemID.Shuijinxie;
/** Values of the column `type` in the tables of rewards, tasks and chests. */
const [SIGN_IN, TASKS, CHESTS] = [1, 6, 4];
const MOST_AT_ONCE = 9999;

const taskRows = (): readonly OftenTaskRow[] =>
  (OftenTaskJson.getDatasByType(TASKS) ?? []).filter(({ subType }) => subType === BALL);

const own = runSection(BALL, 'activity', fresh);

/**
 * Notes the lifetime counters that the ball's tasks use. A player with 40 logins, today's
 * included, gets 39 as the baseline and so is on sign-in day 1 at once.
 */
function fresh(player: Player) {
  const kinds = new Set(taskRows().map(({ recordType }) => recordType));
  const before = Object.fromEntries([...kinds].map((kind) => [kind, counted(player, kind, 'ever')]));
  // Today's login has been counted already, but belongs to this run.
  before[ETaskCount.logins] = (before[ETaskCount.logins] ?? 1) - 1;
  return {
    /** The task counters at the start of the run. */
    before: before as Record<number, number>,
    claimedDay: 0,
    exchanged: {} as Record<number, number>,
    claims: noClaims(),
  };
}

const sinceStart = (player: Player, kind: ETaskCount): number =>
  counted(player, kind, 'ever') - (own(player).before[kind] ?? 0);

/**
 * `state` and `claimTask` of the base class both call `progress`, so this override changes the
 * number shown and the number checked alike.
 */
class EventTasks extends TaskFamily {
  protected override progress(player: Player, { recordType }: OftenTaskRow): number {
    return sinceStart(player, recordType);
  }
}

/**
 * The claims must be the stored object itself, since `TaskFamily` pushes ids into its arrays. The
 * last unlocked day is 1 on the first day of the run and 3 on the third.
 */
const tasks = new EventTasks(
  TASKS,
  'ever',
  (player) => own(player).claims,
  ({ today }) => dayOf(today) - runAt(BALL, today).firstDay + 1,
  CHESTS,
);

registerPoints(SCORE, (player) => tasks.points(player));

/**
 * The number of rows caps `signDay`, and their column `special` holds the day.
 */
const signIns = () => ActivityRewardJson.getConfigsByActivityIdAndType(BALL, SIGN_IN) ?? [];
/** The number of days on which the player has logged in during this run. */
const signDay = (player: Player): number => Math.min(signIns().length, sinceStart(player, ETaskCount.logins));

registerPart(BALL, 'sign', (player) => ({ day: signDay(player), claimedDay: own(player).claimedDay }));
registerPart(BALL, 'shop', (player) => ({ itemId: COIN, exLog: own(player).exchanged }));
registerPart(BALL, 'task', (player) => {
  const { taskRecord, taskReward, markList, point } = tasks.state(player);
  return { taskRecord, taskReward, markList, score: point, itemId: SCORE };
});

/** Sends the state of all events, and handles the ball's sign-in, tasks and exchange shop. */
export const activity: Feature = {
  state: (player) => ({ activityMap: eventsState(player) }),
  newDay: renewEvents,
  afterRequest: welcome,

  onRunEnd(player, event) {
    if (event === BALL) recycle(player, BALL, COIN, EItemID.GOLD, 1 / 10);
  },

  onGain(player, item, num) {
    if (item === COIN) countTask(player, ETaskCount.eventCoins, num);
  },

  routes: {
    /** Claims all unclaimed days at once. */
    'POST activity/signRwd'(player, { entityId }) {
      eventOf(player, 'sign', entityId);
      const state = own(player);
      // `from` is excluded and `to` included: with day 1 claimed and three logins, the rows of
      // days 2 and 3 are paid.
      const [from, to] = [state.claimedDay, signDay(player)];
      must(to > from, '今日已签到');
      state.claimedDay = to;
      const waiting = signIns().filter(({ special }) => special > from && special <= to);
      give(
        player,
        waiting.flatMap(({ reward }) => reward),
      );
      return undefined;
    },

    'POST activity/exchange'(player, { entityId, id = 0, num = 0 }) {
      eventOf(player, 'shop', entityId);
      const row = ActivityShopJson.getData(id);
      // An unknown id and a row of another event fail the same comparison. A negative `num` would
      // make the price negative.
      must(row?.activityId === BALL && num >= 1 && num <= MOST_AT_ONCE, '请求无法识别');
      const { exchanged } = own(player);
      const times = (exchanged[id] ?? 0) + num;
      must(times <= row.limitTimes, '兑换次数不足');
      // Comes before the record and the goods, so that a player short of coins is refused with
      // nothing changed.
      take(player, COIN, row.needItem[0] * num);
      exchanged[id] = times;
      give(player, [row.goods], num);
      return undefined;
    },

    'POST activity/taskRwd'(player, { entityId, id = 0 }) {
      eventOf(player, 'task', entityId);
      tasks.claimTask(player, id);
      return undefined;
    },

    'POST activity/taskActiveRwd'(player, { entityId, id = 0 }) {
      eventOf(player, 'task', entityId);
      // Opening a chest spends no points, as they are summed from the claimed tasks.
      tasks.claimChest(player, id);
      return undefined;
    },
  },
};

/*
 * Defines the table of activities, which holds two sorts of rows. Events are the activities
 * themselves and list the sub-activities they contain by id; the rows made by `part` describe
 * those sub-activities. Both start from the same defaults, with `event` building on `part` and
 * adding its schedule.
 */
import type { ActivityRow } from '#shell/tables/ActivityJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * Values for every column that a row doesn't set. Spreading copies only the top level, so rows
 * that keep a default array share one and the same array; replace it in a row, never push to it.
 */
const DEFAULTS = {
  subActivity: [],
  specialDesc: [],
  isMain: 0,
  previewDays: 0,
  openTimeType: 0,
  openTime: 0,
  openTime2: '',
  duration: 0,
  duration2: 0,
  rankSettlement: 0,
  giftMark: 0,
  passBattleMark: 0,
  taskMark: 0,
  activityItem: [],
};

/** The row of a sub-activity kind: the name and description of its tile. */
const part = (id: number, name: string, desc: string): ActivityRow => ({ ...DEFAULTS, id, name, desc });

/** An event runs without a break, in runs of `duration2` days that are aligned with the date `openTime2`. */
const event = (id: number, name: string, desc: string, more: Partial<ActivityRow>): ActivityRow => ({
  ...part(id, name, desc),
  isMain: 1,
  openTimeType: 2,
  openTime2: '2027-01-04T00:00:00',
  duration2: 7,
  giftMark: 1,
  ...more,
});

/**
 * Each id in `subActivity` needs its own `part` row below. `specialDesc` has one entry per
 * sub-activity in the same order: the only text of the ball is second, beside kind 2, the shop.
 * Adding a kind in the middle means adding an entry at the same index.
 */
export default table<ActivityRow>('id', [
  event(10001, '庆典舞会', '换上最好看的鞋，戳破最响的气球！', {
    subActivity: [1, 2, 3, 4, 6, 8, 9, 1001],
    specialDesc: ['', '珍稀资源、守护灵限时兑换！', '', '', '', '', '', ''],
    openTime2: '2027-01-04T08:00:00',
    rankSettlement: 2,
    passBattleMark: 1,
    taskMark: 1,
    activityItem: [[10001, 5]],
  }),
  event(10002, '幸运转盘', '转一转，好运说来就来！', {
    subActivity: [7, 6, 1002],
    specialDesc: ['', '', ''],
    activityItem: [[10005, 1]],
  }),
  part(1, '签到好礼', '每日签到好礼！'),
  part(2, '兑换商店', '活动纪念币兑换好礼！'),
  part(3, '七日挑战', '完成任务领取海量资源！'),
  part(4, '活动冲榜', '豪华奖励等你来，速冲！'),
  part(5, '抽奖次数奖励', '抽得越多，送得越多！'),
  part(6, '消耗道具奖励', '累计使用道具，领取额外奖励！'),
  part(7, '活动礼包（限购每期重置）', '超值礼包，限购每期重置！'),
  part(8, '活动战令', '魅力越高，奖励越好！'),
  part(9, '活动礼包（限购每天重置）', '超值礼包，限购每天重置！'),
  part(1001, '舞会抽奖', '幸运抽奖，惊喜不断！'),
  part(1002, '转盘抽奖', '转盘一转，惊喜不断！'),
]);

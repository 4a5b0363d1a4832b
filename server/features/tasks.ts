import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count, weekOf } from './counts.ts';
import { claimRoute, noClaims, TaskFamily } from './TaskFamily.ts';

const own = section('tasks', (player) => ({ day: noClaims(), week: noClaims(), monday: weekOf(player.now) }));

const daily = new TaskFamily(1, 'day', (player) => own(player).day);
const weekly = new TaskFamily(2, 'week', (player) => own(player).week);
const families = [daily, weekly];

/** Daily and weekly tasks. */
export const tasks: Feature = {
  state: (player) => ({ dailyTask: daily.state(player), weekTask: weekly.state(player) }),

  newDay(player) {
    const state = own(player);
    state.day = noClaims();
    const monday = weekOf(player.now);
    if (monday > state.monday) Object.assign(state, { monday, week: noClaims() });
  },

  routes: {
    'POST often-task/reward': claimRoute(families, 'claimTask'),
    'POST often-task/activity-reward': claimRoute(families, 'claimChest'),
    // The server cannot verify an advertisement or a share: the client's report is counted.
    'GET often-task/watch-ad': (player) => void count(player, ETaskCount.adsWatched),
    'GET often-task/share': (player) => void count(player, ETaskCount.shares),

    /** Casts of a guardian beast's skill, which only the client can count. */
    'POST task-record'(player, { recordType, recordValue }) {
      must(recordType === ETaskCount.beastSkills && recordValue === 1, '请求无法识别');
      count(player, ETaskCount.beastSkills);
      return undefined;
    },
  },
};

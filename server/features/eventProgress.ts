import { ActivityRewardJson } from '#shell/tables/ActivityRewardJson';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { eventOf, registerPart, runSection } from './events.ts';
import { give } from './items.ts';

/** The type of progress rewards in the table `ActivityReward`. */
const PROGRESS = 2;

interface Progress {
  cur: number;
  /** Rows that were claimed. */
  rwd: number[];
}

const sections = new Map<number, (player: Player) => Progress>();

/** Registers an event's progress rewards, which are reset with each run. Returns the function that adds progress. */
export function registerProgress(event: number): (player: Player, times: number) => void {
  const own = runSection(event, `progress${event}`, (): Progress => ({ cur: 0, rwd: [] }));
  sections.set(event, own);
  registerPart(event, 'progressRwd', (player) => {
    const { cur, rwd } = own(player);
    return { cur, rwd };
  });
  return (player, times) => {
    own(player).cur += times;
  };
}

export const eventProgress: Feature = {
  routes: {
    'POST activity/progressRwd'(player, { entityId, id = 0 }) {
      const event = eventOf(player, 'progressRwd', entityId);
      const progress = sections.get(event)?.(player);
      const row = ActivityRewardJson.getData(id);
      must(progress && row?.activityId === event && row.type === PROGRESS, '请求无法识别');
      must(progress.cur >= row.special, '进度不足');
      must(!progress.rwd.includes(id), '奖励已领取');
      progress.rwd.push(id);
      give(player, row.reward);
      return undefined;
    },
  },
};

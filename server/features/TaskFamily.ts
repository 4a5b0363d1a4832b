import type { game } from '#proto';
import { OftenTaskJson, type OftenTaskRow } from '#shell/tables/OftenTaskJson';
import { OftenTaskRewardJson } from '#shell/tables/OftenTaskRewardJson';
import type { Handler } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { counted, type Span } from './counts.ts';
import { give } from './items.ts';

/** Ids that were claimed. */
export interface Claims {
  tasks: number[];
  chests: number[];
}

export const noClaims = (): Claims => ({ tasks: [], chests: [] });

/** Tasks of one type, and the chests that their points open. */
export class TaskFamily {
  constructor(
    readonly type: number,
    private readonly span: Span,
    private readonly claimsOf: (player: Player) => Claims,
    /** For tasks that unlock day by day: returns the last unlocked day. */
    private readonly lastDay: (player: Player) => number = () => 0,
    /** The type in the table of chests, when it differs from the tasks' type. */
    private readonly chestType = type,
  ) {}

  state(player: Player) {
    const { tasks, chests } = this.claimsOf(player);
    const taskRecord = Object.fromEntries(this.open(player).map((row) => [row.id, this.progress(player, row)]));
    return { taskRecord, taskReward: tasks, markList: chests, point: this.points(player) };
  }

  claimTask(player: Player, id: number): void {
    const { tasks } = this.claimsOf(player);
    const row = this.open(player).find((task) => task.id === id);
    must(row, '任务尚未开启');
    must(!tasks.includes(id), '奖励已领取');
    must(this.progress(player, row) >= row.target, '任务尚未完成');
    tasks.push(id);
    give(player, row.reward);
  }

  claimChest(player: Player, id: number): void {
    const { chests } = this.claimsOf(player);
    const row = OftenTaskRewardJson.jsonData.find((chest) => chest.type === this.chestType && chest.id === id);
    must(row && !chests.includes(id), '奖励已领取');
    must(this.points(player) >= row.point, '活跃度不足');
    chests.push(id);
    give(player, row.items);
  }

  /** The sum of the points of all claimed tasks. */
  points(player: Player): number {
    const { tasks } = this.claimsOf(player);
    return tasks.reduce((sum, id) => sum + (OftenTaskJson.getData(id)?.point ?? 0), 0);
  }

  protected progress(player: Player, { recordType, aux }: OftenTaskRow): number {
    return counted(player, recordType, this.span, aux);
  }

  private open(player: Player): readonly OftenTaskRow[] {
    const last = this.lastDay(player);
    return (OftenTaskJson.getDatasByType(this.type) ?? []).filter(({ day = 0 }) => day <= last);
  }
}

/** Returns a handler that claims one task or chest of these families per request. */
export function claimRoute(
  families: readonly TaskFamily[],
  claim: 'claimTask' | 'claimChest',
): Handler<game.ReqOFReward> {
  return (player, { oType, num = 0 }) => {
    const family = families.find(({ type }) => type === oType);
    must(family, '请求无法识别');
    family[claim](player, num);
    return undefined;
  };
}

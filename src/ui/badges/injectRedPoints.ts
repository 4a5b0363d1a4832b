import { defineHooks } from '#shell/events/hooks';
import { RedPointGroup } from './RedPointGroup.ts';
import { RedPointManager } from './RedPointManager.ts';
import type { RedRule } from './RedRule.ts';

/** Factories of the badge rules that the features define. */
export const badgeHooks = defineHooks('badges', {
  rules: [] as (() => RedRule)[],
});

declare module '#shell/events/hooks' {
  interface HookSets {
    badges: typeof badgeHooks;
  }
}

const DANCE = 10001;
const WHEEL = 10002;
/** Name of a sub-activity's rule. */
const part = (activity: number, type: number): string => `subActivity_${activity}_${type}`;

/** Groups and their children: a group is visible while any child is. */
const GROUPS: Record<string, readonly string[]> = {
  神兽召唤按钮: ['神兽召唤', '神兽召唤5抽'],
  神兽入口: ['神兽召唤', '祭坛升级', '祭坛槽位', '神兽列表'],
  装备入口: ['装备到空部位'],
  时装入口: ['时装可解锁', '时装可升星', '时装可装备技能'],
  神像入口: ['神兽入口', '装备入口', '时装入口'],
  更换头像入口: ['解锁头像功能'],
  更换称号入口: ['称号新获得', '称号过期'],
  个人设置界面头像入口: ['更换头像入口', '更换称号入口'],
  主界面头像入口: ['解锁头像功能', '更换称号入口'],
  训练入口: ['训练可升级'],
  探险可创建队伍: ['探险可创建日常普通难度队伍', '探险可创建日常精英难度队伍', '探险可创建日常大师难度队伍'],
  探险入口: ['探险广告奖励', '探险可创建队伍', '探险完成可领取奖励'],
  训练营入口: ['训练入口', '探险入口'],
  舞会抽奖入口: [8, 7, 6, 1001].map((type) => part(DANCE, type)),
  [`mainActivity_${DANCE}`]: [1, 2, 3, 8, 7, 1001, 6].map((type) => part(DANCE, type)),
  [`mainActivity_${WHEEL}`]: [1002, 7, 6].map((type) => part(WHEEL, type)),
};

/** Registers all rules; called during the launch, before any screen binds a badge. */
export function injectRedPoints(): void {
  const manager = RedPointManager.getInstance();
  for (const make of badgeHooks.rules) manager.injection(make());
  for (const [name, children] of Object.entries(GROUPS)) manager.injection(new RedPointGroup(name, children));
}

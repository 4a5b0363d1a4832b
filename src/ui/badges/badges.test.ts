/*
 * Checks how badge rules, groups and node bindings work together. The test rule is visible while
 * its name is in `waiting`; `set` replaces those names and emits the event on which bound rules
 * are evaluated again. A change passes from rule to group to node within that call, so the tests
 * can check nodes directly afterwards.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine';
import { eventer } from '#shell/events/eventer';
import { resetAllSingle } from '#shell/events/singleton';
import { badgeHooks, injectRedPoints } from './injectRedPoints.ts';
import { RedBaseRule } from './RedBaseRule.ts';
import { RedPointManager, visibleRedPoint } from './RedPointManager.ts';

const waiting = new Set<string>();
/**
 * Names of the evaluated rules, one entry per evaluation.
 */
let computed: string[] = [];

class Rule extends RedBaseRule {
  protected override readonly events = ['EVENT_REFRESH_ITEM'] as const;
  protected override updateState(): void {
    computed.push(this.name);
    this.updateVisible(waiting.has(this.name));
  }
}

const set = (...names: string[]): void => {
  waiting.clear();
  for (const name of names) waiting.add(name);
  eventer.emit('EVENT_REFRESH_ITEM');
};

beforeEach(() => {
  resetAllSingle();
  eventer.clear();
  waiting.clear();
  computed = [];
  // Must precede `injectRedPoints`, which runs these factories. Group children that have no rule
  // here are dropped when the group looks them up.
  badgeHooks.rules = ['神兽召唤', '神兽召唤5抽', '时装可升星', '训练可升级'].map((name) => () => new Rule(name));
  injectRedPoints();
});

test('a group is visible while any of its rules is', () => {
  const [statue, button, camp] = [new Node(), new Node(), new Node()];
  visibleRedPoint('神像入口', statue);
  visibleRedPoint('神兽召唤按钮', button);
  visibleRedPoint('训练营入口', camp);
  const shown = () => [statue, button, camp].map(({ active }) => active);
  expect(shown()).toEqual([false, false, false]);
  set('时装可升星');
  expect(shown()).toEqual([true, false, false]);
  // 神兽召唤5抽 is a child of 神兽召唤按钮 but not of 神兽入口, so the statue's badge goes out while the button's
  // appears.
  set('神兽召唤5抽', '训练可升级');
  expect(shown()).toEqual([false, true, true]);
});

test('an unbound rule is not evaluated; a disposed binding or a destroyed node is not updated', () => {
  expect(computed).toEqual([]);
  const [kept, lost] = [new Node(), new Node()];
  const binding = visibleRedPoint('训练可升级', kept);
  visibleRedPoint('训练可升级', lost);
  binding.dispose();
  lost.destroy();
  set('训练可升级');
  // Compared as a set, because the rule is evaluated at the first binding and again on the event.
  expect([kept.active, new Set(computed)]).toEqual([false, new Set(['训练可升级'])]);
});

test('a name without a rule hides the badge', () => {
  const node = new Node();
  visibleRedPoint('nothing', node);
  expect(node.active).toBe(false);
});

// A plain rule ignores the second registration; 训练入口 is a group, which allows duplicates.
test.each([
  ['训练可升级', 1],
  ['训练入口', 2],
])('a callback that is added to %s twice is called %i times on a change', (name, times) => {
  const callback = vi.fn();
  for (let i = 0; i < 2; i++) RedPointManager.getInstance().getRule(name)?.addCallback(callback);
  // Drops the calls made while adding, since `addCallback` calls back at once.
  callback.mockClear();
  set('训练可升级');
  expect(callback).toHaveBeenCalledTimes(times);
});

test('a name with a colon is resolved by the factory of its prefix', () => {
  const manager = RedPointManager.getInstance();
  manager.dynamic('hero', (id) => new Rule(id));
  expect(['hero:7', 'beast:7'].map((name) => manager.getRule(name)?.name)).toEqual(['7', undefined]);
});

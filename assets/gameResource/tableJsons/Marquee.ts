/*
 * Defines the broadcast messages as rich text. The colored fragments are built once and embedded
 * in the templates, while {param0} and {param1} stay in the text as placeholders for the player
 * and the achievement.
 */
import type { MarqueeRow } from '#shell/tables/MarqueeJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * The color is given as hex digits without the number sign, which is added here.
 */
const colored = (color: string, text: string): string =>
  `<color=#${color}><outline color=#050000 width=3>${text}</outline></color>`;
const player = colored('1FE7FF', '{param0}');
const red = (text: string): string => colored('F64E6E', text);
const thing = colored('FFBE0E', '{param1}');
/**
 * Already contains the player placeholder, so messages that start with it must not add `player`
 * again.
 */
const first = `恭喜${player}成为本服${red('首位')}`;

/**
 * `target` is filled only for the level message, with every tenth level from 10 to 100.
 */
export default table<MarqueeRow>('id', [
  {
    id: 1,
    trigger: 1,
    content: `恭喜${player}招募到了${red('神话')}伙伴${red('{param1}')}！`,
    times: 1,
    order: 1,
    type: 1,
    target: [],
  },
  {
    id: 2,
    trigger: 2,
    content: `恭喜${player}召唤到了${red('神话')}守护灵${red('{param1}')}！`,
    times: 1,
    order: 1,
    type: 2,
    target: [],
  },
  { id: 3, trigger: 3, content: `${first}战力达到${thing}的玩家！`, times: 3, order: 2, type: 3, target: [] },
  { id: 4, trigger: 4, content: `${first}通关第${thing}章的玩家！`, times: 3, order: 2, type: 3, target: [] },
  { id: 5, trigger: 5, content: `${first}通关无尽试炼第${thing}层的玩家！`, times: 3, order: 2, type: 3, target: [] },
  { id: 6, trigger: 6, content: `${first}达到${thing}段位的玩家！`, times: 3, order: 2, type: 3, target: [] },
  {
    id: 7,
    trigger: 7,
    content: `${first}达到${thing}级的玩家`,
    times: 1,
    order: 1,
    type: 4,
    target: [10, 20, 30, 40, 50, 60, 70, 80, 90, 100],
  },
  {
    id: 8,
    trigger: 8,
    content: `恭喜${player}在幸运转盘活动中抽到了${red('{param1}')}`,
    times: 1,
    order: 1,
    type: 5,
    target: [],
  },
]);

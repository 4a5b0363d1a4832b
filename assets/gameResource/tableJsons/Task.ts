/*
 * Expands a compact list of task types into one row per step, writing the step's count into the
 * text in place of "#".
 */
import type { TaskRow } from '#shell/tables/TaskJson';
import { table } from '../../../tools/assets/table.ts';

/** Growth tasks with three steps each. The game does not read this table. */
const TASKS: [type: number, name: string, what: string, counts: number[]][] = [
  [1, '常来坐坐', '登录#天', [1, 7, 30]],
  [2, '停不下来', '消耗#点体力', [100, 1000, 10000]],
  [3, '带娃高手', '拥有#名10级伙伴', [1, 5, 10]],
  [4, '勤学苦练', '升级训练营#次', [10, 50, 200]],
  [5, '酒馆常客', '招募伙伴#次', [10, 100, 1000]],
  [8, '大扫除', '完成清场挑战#次', [5, 50, 200]],
  [13, '每日一练', '完成每日挑战#次', [5, 50, 200]],
  [15, '远行者', '通关第#章', [5, 20, 50]],
  [26, '手下不留情', '击杀#只怪物', [500, 5000, 50000]],
  [29, '更上一层楼', '通关无尽试炼第#层', [10, 50, 200]],
  [30, '有缘相见', '召唤守护灵#次', [1, 20, 100]],
];

/**
 * Ids and chests follow from the position, so each type needs exactly three counts. The second
 * step of type 2 has index 4: id 5, chest 200002 and the text "消耗1000点体力".
 */
export default table<TaskRow>(
  'id',
  TASKS.flatMap(([type, name, what, counts]) =>
    counts.map((num) => ({ type, name, what: what.replace('#', `${num}`), num })),
  ).map(({ type, name, what, num }, i) => ({
    id: i + 1,
    box: 200001 + (i % 3),
    name,
    description: `${what}，营地为你准备了宝箱`,
    mini_desc: what,
    type,
    info: 0,
    num,
  })),
);

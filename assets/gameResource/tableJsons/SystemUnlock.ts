/*
 * Decides when each feature of the game opens. Three small helpers build tagged rules for chapter,
 * player level and day, and `feature` wraps them with defaults into a row. The text shown to
 * players is written by hand beside the rules, so the two must be changed together.
 */
import type { SystemUnlockRow, UnlockRule } from '#shell/tables/SystemUnlockJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * The first element tags the kind of rule. The chapter is the one reached, not the one cleared:
 * `chapter(4)` gives [1, 4, 0] and its text says that chapter three must be cleared.
 */
const chapter = (id: number, floor = 0): UnlockRule => [1, id, floor];
const level = (player: number): UnlockRule => [2, player];
/**
 * The opening day counts as day 1, since `day(2)` is described as the second day.
 */
const day = (sinceOpening: number): UnlockRule => [3, sinceOpening];

/** A feature and its unlock rules. `isShowTip` selects the announcement: 0 none, 1 a tip, 2 an animation. */
function feature(
  id: number,
  name: string,
  isShowTip: number,
  unlockArr: UnlockRule[],
  more: Partial<SystemUnlockRow> = {},
): SystemUnlockRow {
  // `more` is spread last, so it can replace any default, such as the empty icon.
  return { id, name, isShowTip, unlockArr, icon: '', ...more };
}

const secondChapter = { unlockStr: '挑战1次第二章后开启' };

/**
 * Where a row has two rules, its text asks for both, as for feature 10: the second day and level
 * 12. Ids are written out and have gaps, so a row can be added without shifting others.
 */
export default table<SystemUnlockRow>('id', [
  feature(1, '邮件', 0, [chapter(4)]),
  feature(2, '关卡宝箱', 2, [chapter(2, 2)], secondChapter),
  feature(3, '商店', 2, [chapter(2, 2)], secondChapter),
  feature(4, '首充', 1, [chapter(2, 2)], secondChapter),
  feature(5, '任务系统', 2, [level(5)], { unlockStr: '玩家达到5级开启' }),
  feature(6, '欢迎邮件', 0, [chapter(4)], { unlockStr: '通关第三章开启' }),
  feature(7, '副本建筑', 0, [level(5)], { unlockStr: '玩家达到5级开启' }),
  feature(8, '清场挑战', 0, [level(5)], { unlockStr: '玩家达到5级开启' }),
  feature(10, '每日挑战', 2, [level(12), day(2)], { unlockStr: '开服第二天且\n玩家达到12级开启' }),
  feature(11, '训练营', 0, [chapter(2, 2)], secondChapter),
  feature(12, '无尽试炼', 2, [level(7)], { unlockStr: '玩家达到7级开启', special: [3] }),
  feature(13, '地图', 2, [chapter(4)], { unlockStr: '通关第三章开启' }),
  feature(14, '守护祭坛', 0, [level(7)], { unlockStr: '玩家达到7级开启' }),
  feature(15, '冒险基金', 0, [level(5)]),
  feature(16, '招募基金', 0, [level(7)]),
  feature(17, '等级基金', 0, [level(12)]),
  feature(18, '关卡基金', 0, [level(15)]),
  feature(19, '开服庆典', 2, [chapter(4)]),
  feature(20, '充值返利', 0, [level(7)]),
  feature(21, '每日/周礼包', 0, [level(7)]),
  feature(22, '福利', 2, [chapter(4)]),
  feature(23, '排行榜', 0, [level(10)]),
  feature(24, '高级成长礼包', 0, [level(15)]),
  feature(25, '段位赛预分组', 0, [level(15)]),
  feature(26, '段位赛开启', 0, [level(17)], { clientUnlockArr: [level(10)] }),
  feature(27, '装备探险', 0, [level(12), day(2)], {
    clientUnlockArr: [level(10)],
    unlockStr: '开服第二天且玩家等级达到12级开启',
  }),
  feature(28, '装备', 0, [level(10)], { unlockStr: '达到10级开启' }),
  feature(29, '时装', 0, [day(3)], { unlockStr: '开服第三天开启' }),
  feature(30, '背包', 0, [chapter(4)]),
  feature(31, '聊天', 0, [level(5)]),
  feature(32, '跑马灯', 0, [level(5)]),
  feature(33, '图鉴', 0, [level(10)]),
  feature(34, '千抽活动', 0, [level(10)]),
  feature(35, '修改昵称', 1, [chapter(6)], { unlockStr: '通过第5章开启' }),
  feature(10001, '庆典舞会', 0, [chapter(10)], { unlockStr: '通过第9章开启' }),
  feature(10002, '幸运转盘', 0, [chapter(10)]),
]);

/*
 * Templates for the mails that the game sends: a title, a body, an expiry in days and the attached
 * items. Some bodies hold numbered placeholders such as {param0}, which stay plain text here and
 * are filled in by whoever sends the mail. Several templates speak of a reward but attach nothing,
 * so for these the row alone does not tell what the player gets.
 */
import type { SysEmailRow } from '#shell/tables/SysEmailJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * Placeholders count from 0 and their order differs by mail: in mail 2 {param0} is the tier and
 * {param1} the rank, in mail 5 {param0} is the event. Rewording a body must keep them.
 */
export default table<SysEmailRow>('id', [
  {
    id: 1,
    title: '欢迎来到冒险营地',
    content: '勇者你好！\n篝火已经点好，被窝也晒过了。这是大家凑的一点见面礼，缺什么就喊一声。\n—— 营地全体伙伴',
    expireDay: 30,
    items: [
      [2, 100],
      [1, 300],
      [102001, 2000],
      [6, 50], // stamina for five more runs, so that the first session does not end early
    ],
  },
  {
    id: 2,
    title: '段位赛每周奖励',
    content: '本周你在{param0}段位的小组里获得第{param1}名，奖励请查收。下周也要好好吃饭，好好打怪。',
    expireDay: 15,
    items: [],
  },
  {
    id: 3,
    title: '段位赛赛季奖励',
    content: '赛季落幕，你的最终段位是{param0}。赤灵魔像说它记住你了。',
    expireDay: 30,
    items: [],
  },
  {
    id: 4,
    title: '背包满啦',
    content: '背包塞不下了，多出来的装备先放在这封信里。整理一下背包再来取吧。',
    expireDay: 30,
    items: [],
  },
  {
    id: 5,
    title: '活动排名奖励',
    content: '你在“{param0}”中获得第{param1}名，掌声和奖励都在这里。',
    expireDay: 15,
    items: [],
  },
  {
    id: 6,
    title: '活动道具回收',
    content: '“{param0}”结束了，没用完的活动道具已折算好，随信寄给你。',
    expireDay: 15,
    items: [],
  },
  {
    id: 7,
    title: '忘了领的奖励',
    content: '你有一份奖励忘了领，我们替你收着呢。',
    expireDay: 15,
    items: [],
  },
  {
    id: 8,
    title: '维护补偿',
    content: '修路期间给你添麻烦了，这点体力请收下。路已经修好，请放心冒险。',
    expireDay: 7,
    items: [
      [6, 30],
      [2, 50],
    ],
  },
  {
    id: 9,
    title: '购买成功',
    content: '感谢你的支持！你购买的“{param0}”已经送到。',
    expireDay: 30,
    items: [],
  },
  {
    id: 10,
    title: '月卡每日礼物',
    content: '今天的{param0}礼物到啦！记得收好，明天还有。',
    expireDay: 30,
    items: [],
  },
  {
    id: 11,
    title: '好久不见',
    content: '阿汪每天都在营地门口等你。回来就好，先吃点东西。',
    expireDay: 30,
    items: [
      [6, 50],
      [2, 100],
      [102001, 5000],
    ],
  },
  {
    id: 12,
    title: '生日快乐',
    content: '听说今天是营地的生日，也就是大家的生日。蛋糕在路上了，先收礼物。',
    expireDay: 30,
    items: [
      [2, 200],
      [9, 5],
    ],
  },
]);

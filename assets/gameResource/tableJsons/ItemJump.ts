/*
 * Lists the places where items can be obtained, each with the items it offers, so one item id may
 * appear in several rows, as 14 does.
 */
import type { ItemJumpRow } from '#shell/tables/ItemJumpJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * `sysId` uses the same feature numbers as task jumps, such as 8 for 清场挑战. The tavern and the main
 * chapters have 0.
 */
export default table<ItemJumpRow>('id', [
  { id: 1, name: '酒馆', desc: '招募获得', sysId: 0, itemArr: [103001] },
  { id: 2, name: '清场挑战', desc: '清场挑战奖励', sysId: 8, itemArr: [1] },
  { id: 3, name: '每日挑战', desc: '每日挑战宝箱', sysId: 10, itemArr: [14, 15, 16] },
  {
    id: 4,
    name: '每日商店',
    desc: '每日商店购买',
    sysId: 3,
    itemArr: [1, 3, 4, 102001, 102002, 9, 12, 14, 15, 16, 17],
  },
  { id: 5, name: '商店', desc: '充值获得', sysId: 3, itemArr: [2] },
  { id: 6, name: '任务', desc: '每日每周任务奖励', sysId: 5, itemArr: [1, 3, 4, 102001, 102002] },
  { id: 7, name: '主线章节', desc: '有概率掉落', sysId: 0, itemArr: [3, 102001, 14, 15, 16] },
  { id: 8, name: '章节宝箱', desc: '章节宝箱奖励', sysId: 2, itemArr: [4] },
  { id: 9, name: '守护灵召唤', desc: '守护灵召唤获得', sysId: 14, itemArr: [104001] },
  { id: 10, name: '无尽试炼', desc: '通关无尽试炼获得', sysId: 12, itemArr: [7, 8, 9] },
  { id: 11, name: '特惠礼包', desc: '购买礼包获得', sysId: 21, itemArr: [13] },
]);

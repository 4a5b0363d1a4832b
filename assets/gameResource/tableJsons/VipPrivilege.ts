/*
 * Lists the VIP privileges with one number each; descriptions are not unique, as rows 2 and 8
 * share one with different values, so only the id identifies a privilege.
 */
import type { VipPrivilegeRow } from '#shell/tables/VipPrivilegeJson';
import { table } from '../../../tools/assets/table.ts';

export default table<VipPrivilegeRow>('id', [
  { id: 1, desc: '战斗速度', privilegeValue: 2 },
  { id: 2, desc: '体力上限', privilegeValue: 20 },
  { id: 3, desc: '挂机扫荡次数', privilegeValue: 4 },
  { id: 4, desc: '探索奖励', privilegeValue: 30 },
  { id: 5, desc: '探索最大时长', privilegeValue: 50 },
  { id: 6, desc: '免广告', privilegeValue: 1 },
  { id: 7, desc: '挂机每日扫荡次数', privilegeValue: 7 },
  { id: 8, desc: '体力上限', privilegeValue: 30 },
]);

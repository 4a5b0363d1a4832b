import type { VipPrivilegeRow } from '#shell/tables/VipPrivilegeJson';
import { table } from '../../../tools/assets/table.ts';

export default table<VipPrivilegeRow>('id', [
  { id: 1, desc: '战斗可用2倍速', privilegeValue: 2 },
  { id: 2, desc: '体力上限+20', privilegeValue: 20 },
  { id: 3, desc: '每日扫荡次数+4', privilegeValue: 4 },
  { id: 4, desc: '游历收益+30%', privilegeValue: 30 },
  { id: 5, desc: '游历时长+50%', privilegeValue: 50 },
  { id: 6, desc: '免看广告直接领奖', privilegeValue: 1 },
  { id: 7, desc: '每日扫荡次数+7', privilegeValue: 7 },
  { id: 8, desc: '体力上限+30', privilegeValue: 30 },
]);

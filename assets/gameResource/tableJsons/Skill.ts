import type { SkillRow } from '#shell/tables/SkillJson';
import { table } from '../../../tools/assets/table.ts';

/** Skills of the main hero. The game does not read this table. */
export default table<SkillRow>('id', [
  { id: 1, name: '冰封', instructions: '冻住前方一排敌人', type: 'Ice', upgredeId: 6, mp: 30 },
  { id: 2, name: '火雨', instructions: '火球落在随机的敌人头上', type: 'Fire', upgredeId: 7, mp: 40 },
  { id: 3, name: '惊雷', instructions: '闪电在敌人之间弹来弹去', type: 'Lightning', upgredeId: 8, mp: 50 },
  { id: 4, name: '旋风', instructions: '把敌人往后推一格', type: 'Wind', upgredeId: 9, mp: 60 },
]);

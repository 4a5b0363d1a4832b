import type { FlagAttributeRow } from '#shell/tables/FlagAttributeJson';
import { table } from '../../../tools/assets/table.ts';

/** Physics and Ice share id 1. Ice comes last, so a lookup by id returns Ice. */
export default table<FlagAttributeRow>('id', [
  { id: 1, name: '物理', flag: 'Physics', effectValues: [] },
  { id: 1, name: '冰', flag: 'Ice', effectValues: [1000, 50] },
  { id: 2, name: '火', flag: 'Fire', effectValues: [1500, 1000, 2] },
  { id: 3, name: '雷', flag: 'Lightning', effectValues: [1500, 1000, 2] },
  { id: 4, name: '风', flag: 'Wind', effectValues: [3000] },
]);

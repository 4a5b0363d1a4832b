/*
 * Gives the four combo spells their magic and interval, under the ids that the combo bonuses in
 * Bonus.ts use as `subType`.
 */
import type { ComboRow } from '#shell/tables/ComboJson';
import { table } from '../../../tools/assets/table.ts';

export default table<ComboRow>('id', [
  { id: 1, magic: 'Lightning', interval: 30 },
  { id: 2, magic: 'Ice', interval: 30 },
  { id: 3, magic: 'Arrow', interval: 30 },
  { id: 4, magic: 'Fire', interval: 30 },
]);

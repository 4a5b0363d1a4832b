import { TrainTable } from './TrainTable.ts';

/** Paid in crystal cores; at most one a level. */
export const TrainSpecialJson = new TrainTable('TrainSpecial');

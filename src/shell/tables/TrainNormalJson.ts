import { TrainTable } from './TrainTable.ts';

/** Paid in blue ore. */
export const TrainNormalJson = new TrainTable('TrainNormal');

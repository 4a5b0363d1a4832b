/*
 * Expands the letter plans into one row for every fifth level, naming the upgrade that heroes of
 * each quality receive there.
 */
import type { HeroFiveLevelRow, HeroMilestone } from '#shell/tables/HeroFiveLevelJson';
import { table } from '../../../tools/assets/table.ts';

const MILESTONES: Record<string, HeroMilestone> = {
  S: 'skillLvUp',
  B: 'bulletLvUp',
  E: 'addFlagValue',
  X: 'selfBulletAdd',
};

/** Milestones of levels 5, 10 ... 100 as keys of `MILESTONES`, for heroes of quality 1 to 4. */
const PLANS = ['SXEXXSEBXSEXXSEBESEE', 'SXEBXSEBXSEBXSEBESEE', 'XSEBXSEBXSEBXSEBESEE', 'XSEBXSEBXSEBXSEBESEE'];

/**
 * `step` counts from 0, so step 0 is level 5. The cast hides a failed lookup from the type
 * checker, so each plan needs 20 letters, all of them keys of `MILESTONES`.
 */
const at = (quality: number, step: number) => MILESTONES[PLANS[quality - 1]?.[step] ?? ''] as HeroMilestone;

export default table<HeroFiveLevelRow>(
  'id',
  Array.from({ length: 20 }, (_, step) => ({
    id: step + 1,
    level: 5 * (step + 1),
    quality1: at(1, step),
    quality2: at(2, step),
    quality3: at(3, step),
    quality4: at(4, step),
  })),
);

import type { Motion } from '../Motion.ts';
import { common } from './common.ts';
import { effects } from './effects.ts';
import { fight } from './fight.ts';
import { special } from './special.ts';

/** The shared motions, by the names that rigs use. */
export const motions: Readonly<Record<string, Motion>> = { ...common, ...fight, ...special, ...effects };
export type MotionName = keyof typeof common | keyof typeof fight | keyof typeof special | keyof typeof effects;

import type { Figure } from './Figure.ts';
import { heroes } from './heroes.ts';

export const figures: Record<string, Figure> = { ...heroes };

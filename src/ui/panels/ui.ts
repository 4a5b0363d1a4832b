import { summary } from '#engine';
import { UIHelp } from './UIHelp.ts';

/** The shared panel manager. */
export const ui = new UIHelp();

summary.register('panels', () => ui.openNames);

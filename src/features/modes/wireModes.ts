import { fill } from '#shell/events/hooks';
import { savedGame } from '#shell/save/savedGame';
import { campHooks } from '../camp/campHooks.ts';
import { StageManager } from './StageManager.ts';

/** What the rest of the game asks of the special modes. */
export function wireModes(): void {
  const modes = () => StageManager.getInstance();
  savedGame.sections.stage = modes;
  savedGame.readingOrder.push('stage');
  fill(campHooks, { isDungeonRed: () => modes().isRed() });
}

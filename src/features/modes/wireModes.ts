import { fill } from '#shell/events/place';
import { savedGame } from '#shell/save/savedGame';
import { campPlaces } from '../camp/campPlaces.ts';
import { StageManager } from './StageManager.ts';

/** What the rest of the game asks of the special modes. */
export function wireModes(): void {
  const modes = () => StageManager.getInstance();
  savedGame.sections.stage = modes;
  savedGame.readingOrder.push('stage');
  fill(campPlaces, { isDungeonRed: () => modes().isRed() });
}

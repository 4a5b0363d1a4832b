import { frames } from '#engine';
import { openScreen } from '#engine/render/openScreen';
import { start } from './main.ts';

// What only a page has: a screen and its frames. The game itself starts in main.ts, with a screen or without.
await openScreen(document.getElementById('stage') as HTMLElement);
frames.start();
await start();

import { files, frames, report, stages } from '#engine';
import { openScreen } from '#engine/render/openScreen';
import { start } from './main.ts';

/** Opens the screen and starts the frames, which only a browser has, then starts the game. */
async function open(): Promise<void> {
  addEventListener('error', ({ error, message }) => report('uncaught error', error ?? message));
  addEventListener('unhandledrejection', ({ reason }) => report('unhandled rejection', reason));
  await stages.request('login'); // downloads while the renderer starts
  try {
    await openScreen(document.getElementById('stage') as HTMLElement);
  } catch (error) {
    report('opening the screen', error);
    document.documentElement.dataset.failure = 'graphics'; // shows a notice of index.html
    return;
  }
  frames.start();
  await start();
}

/** The URL of the script of a downloaded update, if there is one; it then runs instead of this script. */
async function downloadedScript(): Promise<string | null> {
  if (import.meta.url.startsWith('blob:')) return null;
  const page = await files.downloaded('index.html');
  const name = page && /src="\.?\/?(code\/[^"]+)"/.exec(new TextDecoder().decode(page))?.[1];
  const script = name ? await files.downloaded(name) : null;
  return script && URL.createObjectURL(new Blob([script as BlobPart], { type: 'text/javascript' }));
}

const newer = await downloadedScript();
if (newer) await import(/* @vite-ignore */ newer);
else await open();

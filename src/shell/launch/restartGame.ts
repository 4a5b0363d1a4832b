import { Language } from '#shell/text/Language';
import { API } from '../host/API.ts';
import { prompt } from '../prompt.ts';

/** A promise that never settles; awaited after a restart or quit to stop the caller. */
export const never = (): Promise<never> => new Promise(() => {});

export function restartGame(): Promise<never> {
  API.reStart();
  return never();
}

/** Shows a message and restarts when it is confirmed. */
export async function alertAndRestart(text: string): Promise<never> {
  await prompt.message(Language.getStrByStr(text));
  return restartGame();
}

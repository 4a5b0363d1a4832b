import { Language } from '#shell/text/Language';
import { API } from '../host/API.ts';
import { prompt } from '../prompt.ts';

/** For after a restart or the end of the program: whoever waits for it goes no further. */
export const never = (): Promise<never> => new Promise(() => {});

export function startAnew(): Promise<never> {
  API.reStart();
  return never();
}

/** The only way on from here is a new start. */
export async function tellAndRestart(text: string): Promise<never> {
  await prompt.message(Language.getStrByStr(text));
  return startAnew();
}

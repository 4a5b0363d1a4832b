import { report } from '#engine';
import { Language } from '#shell/text/Language';
import { prompt } from '../prompt.ts';

/** Runs a required launch step. After a failure it shows a message and retries when the player confirms. */
export async function untilDone<T>(what: string, work: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await work();
    } catch (error) {
      report(what, error);
      await prompt.message(Language.getStrByStr('加载失败，请检查网络后重试'), { ok: Language.getStrByStr('重试') });
    }
  }
}

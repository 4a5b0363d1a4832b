import { report } from '#engine';
import { Language } from '#shell/text/Language';
import { prompt } from '../prompt.ts';

/** Does what the launch cannot go on without: a failure is told, and the player tries again. */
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

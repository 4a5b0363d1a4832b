import { files, report, UnreachableError } from '#engine';
import { Language } from '#shell/text/Language';
import { prompt } from '../prompt.ts';

/** Runs a step that the launch depends on. After a failure or an outage it shows a message with a retry button. */
export async function untilDone<T>(what: string, work: () => Promise<T>): Promise<T> {
  let attempt = work();
  for (;;) {
    try {
      return await files.unlessUnreachable(attempt);
    } catch (error) {
      report(what, error);
      await prompt.message(Language.getStrByStr('加载失败，请检查网络后重试'), { ok: Language.getStrByStr('重试') });
      // An attempt that waits for the connection is still running.
      if (!(error instanceof UnreachableError)) attempt = work();
    }
  }
}

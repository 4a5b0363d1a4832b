import { prompt } from './prompt.ts';
import { Language } from './text/Language.ts';

/** Translates `text`, fills its placeholders and shows it as a toast. For a translated text use `prompt.toast`. */
export function toast(text: string, params?: object): void {
  prompt.toast(Language.getStrByStr(text, params));
}

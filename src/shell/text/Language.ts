import { Component, Label, RichText } from '#engine';
import { LanguageJson, type LanguageRow } from '../tables/LanguageJson.ts';
import { format } from './format.ts';

/** The values are the column names of the Language table. */
export enum ELanguageType {
  CHS = 'chs',
  CHT = 'cht',
  EN = 'en',
}

export enum ELanguageMode {
  /** Look the label's own text up. */
  AUTO = 0,
  USE_ID = 1,
}

/**
 * Translates texts at the moment they are shown. Source texts are simplified Chinese and serve as the keys of their
 * translations. As a component it translates its node's label once.
 */
export class Language extends Component {
  /** The display language. */
  static LANGUAGE_TYPE = ELanguageType.CHS;

  type = ELanguageMode.AUTO;
  id = 0;
  txt: Label | RichText | null = null;
  /**
   * Leaves a text that the table lacks as it is. The prefab blocks set it, because a panel may have replaced the caption
   * with a translated text before the node starts.
   */
  keepsUnknown = false;

  /** `params` fill the placeholders: ('暴击率+{num}%', { num: 5 }). */
  static getStrByStr(text: string, params?: object | null): string {
    if (Language.LANGUAGE_TYPE === ELanguageType.CHS) return format(text, params);
    const record = recordOf(text);
    if (record) return format(Language.getString(record), params);
    console.warn('no language str:', text);
    return 'err';
  }

  static getStrById(id: number): string {
    const record = LanguageJson.getData(id);
    if (record) return Language.getString(record);
    console.warn('no language ID:', id);
    return 'err';
  }

  static getString(record: LanguageRow): string {
    return record[Language.LANGUAGE_TYPE];
  }

  override onLoad(): void {
    this.txt ??= this.node.get(Label) ?? this.node.get(RichText);
  }

  override start(): void {
    if (!this.txt) {
      console.error('翻译文本框没绑定');
    } else if (this.type === ELanguageMode.AUTO) {
      if (Language.LANGUAGE_TYPE === ELanguageType.CHS || (this.keepsUnknown && !recordOf(this.txt.text))) return;
      this.txt.text = Language.getStrByStr(this.txt.text);
    } else if (Language.LANGUAGE_TYPE !== ELanguageType.CHS) {
      this.txt.text = Language.getStrById(this.id);
    }
  }
}

const recordOf = (text: string): LanguageRow | undefined =>
  LanguageJson.jsonData.find((row) => row.chs === String(text));

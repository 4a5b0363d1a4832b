import { Table } from './Table.ts';

/** A text of the game in each language; placeholders stay in all of them. */
export interface LanguageRow {
  /** The text's number; the column has always been called so. */
  限时: number;
  chs: string;
  cht: string;
  en: string;
}

export const LanguageJson = new Table<LanguageRow>('Language');

import { Table } from './Table.ts';

/** A text in each language; every translation keeps the placeholders. */
export interface LanguageRow {
  /** The text's id, despite the column's name. */
  限时: number;
  chs: string;
  cht: string;
  en: string;
}

export const LanguageJson = new Table<LanguageRow>('Language');

/** System fonts with Chinese characters on phones and computers. */
export const FONT_FAMILY =
  '"Noto Sans CJK SC", "PingFang SC", "Source Han Sans SC", "Noto Sans SC", "Microsoft YaHei", "Heiti SC", sans-serif';

/** Width of a character as a fraction of the font size. */
export type CharWidth = (char: string, bold: boolean) => number;

/** Widths of the bold ASCII characters from the space on, in hundredths of the font size. */
const LATIN = [
  ...[23, 37, 57, 59, 59, 96, 74, 32, 38, 38, 51, 59, 32, 37, 32, 39, 59, 59, 59, 59, 59, 59, 59, 59, 59, 59, 32, 32],
  ...[59, 59, 59, 51, 101, 64, 68, 66, 71, 61, 58, 72, 76, 33, 57, 69, 58, 85, 75, 77, 67, 77, 68, 62, 62, 75, 62, 91],
  ...[63, 58, 61, 38, 39, 38, 59, 57, 63, 59, 64, 53, 64, 58, 37, 60, 64, 30, 31, 60, 31, 96, 64, 63, 64, 64, 44, 49],
  ...[42, 64, 58, 86, 56, 57, 51, 38, 30, 38, 59],
];
const REGULAR = 0.94;
/** The last Latin, Greek or Cyrillic code point; characters above it are taken as square. */
const LAST_NARROW = 0x52f;

const byTable: CharWidth = (char, bold) => {
  const code = char.codePointAt(0) ?? 0;
  const width = code < 32 ? 0 : (LATIN[code - 32] ?? (code <= LAST_NARROW ? 60 : 100));
  return (width / 100) * (bold || width === 100 ? 1 : REGULAR);
};

/** Caches character widths, taken from a table or, in a browser, from the real fonts. */
class Fonts {
  private known = new Map<string, number>();
  private source = byTable;

  /** `null` restores the table. */
  measureWith(source: CharWidth | null): void {
    this.source = source ?? byTable;
    this.known = new Map();
  }

  width(char: string, bold: boolean): number {
    const key = bold ? char : `${char} `;
    let width = this.known.get(key);
    if (width === undefined) {
      width = this.source(char, bold);
      this.known.set(key, width);
    }
    return width;
  }
}

export const fonts = new Fonts();

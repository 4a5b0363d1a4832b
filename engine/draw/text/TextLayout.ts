import type { Size } from '../../core/math.ts';
import type { SpriteFrame } from '../SpriteFrame.ts';
import { fonts } from './fonts.ts';

export interface TextStyle {
  size: number;
  bold: boolean;
  italic?: boolean;
  underline?: boolean;
  color: number;
  /** Width of the outline in units, 0 for none. */
  outline: number;
  outlineColor: number;
  /** Identifies the runs that belong to one link. */
  link?: object;
}

/** A text in one style, or an inline picture. */
export interface Run {
  style: TextStyle;
  text: string;
  picture?: { frame: SpriteFrame; width: number; height: number };
}

/** A run, or a part of one, with its position. */
export interface PlacedRun extends Run {
  /** Left end, from the left edge of the block. */
  x: number;
  /** Baseline, from the top of the block. */
  y: number;
  width: number;
}

interface TextOptions {
  /** The width at which lines wrap; 0 for no wrapping. */
  maxWidth?: number;
  /** Line height; 0 derives it from the largest text in the line. */
  lineHeight?: number;
  align?: 'left' | 'center' | 'right';
}

/** Line height as a fraction of the font size. */
const LINE = 1.25;
/** Distance of the baseline below the middle of the letters, as a fraction of the font size. */
export const BASELINE = 0.37;

const NOT_FIRST = new Set('，。！？；：、）】》」』”’…％,.!?;:)]}%');
const NOT_LAST = new Set('（【《「『“‘([{');
/** From this code point on (CJK), a line may break between any two characters. */
const FIRST_WIDE = 0x2e80;

/** An unbreakable piece of text. */
interface Word {
  run: Run;
  text: string;
  width: number;
  /** Whether a line may start with it. */
  breakable: boolean;
}

interface Line {
  words: Word[];
  width: number;
}

/** Breaks runs into lines. All measures are in units, from the top left of the block downwards. */
export class TextLayout implements Size {
  readonly width: number;
  readonly height: number;
  readonly runs: readonly PlacedRun[];

  constructor(runs: readonly Run[], { maxWidth = 0, lineHeight = 0, align = 'left' }: TextOptions = {}) {
    const lines = breakLines(runs, maxWidth || Number.POSITIVE_INFINITY);
    this.width = lines.reduce((widest, line) => Math.max(widest, line.width), 0);
    const placed: PlacedRun[] = [];
    const share = align === 'left' ? 0 : align === 'center' ? 0.5 : 1;
    let top = 0;
    for (const line of lines) {
      const size =
        line.words.reduce((most, word) => Math.max(most, heightOf(word.run)), 0) || (runs[0]?.style.size ?? 0);
      const height = lineHeight || size * LINE;
      const baseline = top + height / 2 + size * BASELINE;
      let x = (this.width - line.width) * share;
      for (const { run, text, width } of line.words) {
        const last = placed.at(-1);
        if (last && last.style === run.style && last.y === baseline && !run.picture && !last.picture) {
          last.text += text;
          last.width += width;
        } else placed.push({ ...run, text, x, y: baseline, width });
        x += width;
      }
      top += height;
    }
    this.height = top;
    this.runs = placed;
  }
}

const heightOf = (run: Run): number => run.picture?.height ?? run.style.size;

const isLetter = (char: string): boolean => char > ' ' && (char.codePointAt(0) ?? 0) < FIRST_WIDE;

function breakLines(runs: readonly Run[], maxWidth: number): Line[] {
  const lines: Line[] = [{ words: [], width: 0 }];
  for (const word of wordsOf(runs)) {
    if (word) addWord(lines, word, maxWidth);
    else lines.push({ words: [], width: 0 });
  }
  return lines;
}

function addWord(lines: Line[], word: Word, maxWidth: number): void {
  let line = lines.at(-1) as Line;
  if (line.words.length > 0 && line.width + word.width > maxWidth) {
    if (word.text === ' ') return;
    const moved = word.breakable ? [] : unbreakableEnd(line);
    line = { words: moved, width: widthOf(moved) };
    lines.push(line);
  }
  if (word.width > maxWidth && word.text.length > 1) {
    for (const char of word.text) addWord(lines, wordOf(word.run, char, true), maxWidth);
    return;
  }
  line.words.push(word);
  line.width += word.width;
}

/** Removes and returns the words at the end of the line that must stay with the following word. */
function unbreakableEnd(line: Line): Word[] {
  let at = line.words.length - 1;
  while (at > 0 && !line.words[at]?.breakable) at--;
  if (at <= 0) return [];
  const moved = line.words.splice(at);
  line.width = widthOf(line.words);
  return moved;
}

const widthOf = (words: readonly Word[]): number => words.reduce((sum, word) => sum + word.width, 0);

function wordOf(run: Run, text: string, breakable: boolean): Word {
  let width = run.picture?.width ?? 0;
  for (const char of text) width += fonts.width(char, run.style.bold) * run.style.size;
  return { run, text, width, breakable };
}

/** Yields the words and pictures in order; null is a line break. */
function* wordsOf(runs: readonly Run[]): Generator<Word | null> {
  let previous = '';
  for (const run of runs) {
    if (run.picture) {
      yield wordOf(run, '', !NOT_LAST.has(previous));
      previous = '';
      continue;
    }
    let word = '';
    let last = '';
    const take = (): Word => {
      const taken = wordOf(run, word, !NOT_FIRST.has(word.charAt(0)) && !NOT_LAST.has(previous));
      previous = last;
      word = '';
      return taken;
    };
    for (const char of run.text) {
      if (word && !(isLetter(char) && isLetter(last))) yield take();
      if (char === '\n') {
        yield null;
        previous = '';
      } else word += char;
      last = char;
    }
    if (word) yield take();
  }
}

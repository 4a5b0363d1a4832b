/*
 * Turns tagged text into a flat list of styled runs. A single pass over the tags writes the text
 * before each recognised tag in the style in force, then switches the style; a stack holds the
 * styles outside the open tags, so that a closing tag can go back. Unrecognised tags stay in the
 * text, and entities are decoded piece by piece after the tags have been cut out.
 */
import type { SpriteFrame } from '../SpriteFrame.ts';
import type { Run, TextStyle } from './TextLayout.ts';

/** The handler of a tappable part of a rich text. */
export interface TextLink {
  /** Name of a method of the node's components. */
  click: string;
  param: string;
}

/**
 * A letter or slash must follow the bracket directly and attributes may not contain brackets, so a
 * lone less-than sign cannot swallow a later tag.
 */
const TAG = /<(\/?)([a-z]+)([^<>]*?)\/?>/gi;
const ATTRIBUTE = /([a-z]+)?\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]+))/gi;
const NAMED_COLORS: Record<string, number> = {
  white: 0xffffff,
  black: 0,
  red: 0xff0000,
  green: 0x00ff00,
  blue: 0x0000ff,
};

/** Parses the attributes of a tag; the tag's own value (`<size=24>`) has the empty name. */
function attributesOf(text: string): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [, name = '', single, double, bare] of text.matchAll(ATTRIBUTE))
    found[name] = single ?? double ?? bare ?? '';
  return found;
}

function parseColor(text: string | undefined, fallback: number): number {
  if (!text) return fallback;
  // Two more hex digits may follow the six and are dropped: #1FE7FF80 gives 0x1fe7ff.
  const hex = /^#?([0-9a-f]{6})(?:[0-9a-f]{2})?$/i.exec(text)?.[1];
  // Black is 0, which ?? keeps and || would replace with the fallback.
  return hex ? Number.parseInt(hex, 16) : (NAMED_COLORS[text.toLowerCase()] ?? fallback);
}

/** Returns the style inside a tag, or null for an unknown tag, which is then shown as text. */
function restyle(style: TextStyle, tag: string, attributes: Record<string, string>): TextStyle | null {
  const own = attributes[''];
  if (tag === 'color') return { ...style, color: parseColor(own, style.color) };
  if (tag === 'size') return { ...style, size: Number(own) || style.size };
  if (tag === 'b') return { ...style, bold: true };
  if (tag === 'i') return { ...style, italic: true };
  if (tag === 'u') return { ...style, underline: true };
  if (tag === 'outline') {
    const outline = Number(attributes.width) || 1;
    return { ...style, outline, outlineColor: parseColor(attributes.color, style.outlineColor) };
  }
  if (tag === 'on') {
    const link: TextLink = { click: attributes.click ?? '', param: attributes.param ?? '' };
    return { ...style, link };
  }
  return null;
}

/** Parses the markup of a rich text. Pictures for which `frameOf` returns nothing are left out. */
export function richRuns(text: string, base: TextStyle, frameOf: (name: string) => SpriteFrame | null): Run[] {
  const runs: Run[] = [];
  const open: { tag: string; style: TextStyle }[] = [];
  let style = base;
  let end = 0;
  // Reads the style at the moment of the call, so it has to run before a tag changes it.
  const write = (part: string): void => {
    if (part) runs.push({ style, text: plain(part) });
  };
  for (const match of text.matchAll(TAG)) {
    const [whole, slash, name = '', rest = ''] = match;
    const tag = name.toLowerCase();
    const attributes = attributesOf(rest);
    const next = slash ? null : restyle(style, tag, attributes);
    const closes = slash && open.some((one) => one.tag === tag);
    // Skipping without moving `end` leaves the tag's characters to the next write.
    if (!next && !closes && tag !== 'br' && tag !== 'img') continue;
    write(text.slice(end, match.index));
    end = match.index + whole.length;
    if (tag === 'br') write('\n');
    else if (tag === 'img') {
      const frame = frameOf(attributes.src ?? '');
      const height = Number(attributes.height) || style.size;
      if (frame) {
        const width = Number(attributes.width) || (height * frame.width) / frame.height;
        // Pushed directly, because `write` drops empty text.
        runs.push({ style, text: '', picture: { frame, width, height } });
      }
    } else if (next) {
      open.push({ tag, style });
      style = next;
    } else
      while (open.length > 0) {
        // Tags opened inside the closed one end with it: closing b while color is still open
        // inside it pops both entries.
        const closed = open.pop();
        style = closed?.style ?? base;
        if (closed?.tag === tag) break;
      }
  }
  write(text.slice(end));
  return runs;
}

/**
 * The ampersand comes last, so that an escaped ampersand followed by "lt;" shows as an entity and
 * not as a bracket.
 */
const plain = (text: string): string =>
  text.replaceAll('&lt;', '<').replaceAll('&gt;', '>').replaceAll('&quot;', '"').replaceAll('&amp;', '&');

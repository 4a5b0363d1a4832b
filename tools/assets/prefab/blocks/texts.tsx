import type { Label as LabelPart } from '../../../../engine/draw/Label.ts';
import type { RichText } from '../../../../engine/draw/RichText.ts';
import { TONES, type Tone } from '../look.ts';
import { type Components, type NodeProps, node, type SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';

interface TextProps extends Omit<NodeProps, 'size'> {
  text?: string;
  /** Font size. */
  size?: number;
  tone?: Tone;
  align?: 'left' | 'center' | 'right';
  lineHeight?: number;
}

interface LabelProps extends TextProps {
  /** Breaks lines at the node's width; otherwise a text that is too wide for a given width shrinks. */
  wrap?: boolean;
  /** Uses the bitmap font, for texts that change every frame. */
  digits?: boolean;
  /** Width of the outline; bright tones have one by default. */
  outline?: number;
}

/** A text. Without a width the node fits the text and is anchored at the edge to which it is aligned. */
export function Label(props: LabelProps): SourceNode {
  const { text = '', size = 26, tone = 'white', align = 'center', wrap, lineHeight, digits, width, ...rest } = props;
  const { color, outlined } = TONES[tone];
  const outline = props.outline ?? (outlined ? Math.max(2, Math.round(size * 0.11)) : 0);
  const fits = width === undefined && (rest.left === undefined || rest.right === undefined);
  return node({
    color,
    anchor: fits ? [ANCHORS[align], 0.5] : undefined,
    width: width ?? textWidth(text, size),
    height: (lineHeight ?? size * 1.25) * linesOf(text, size, wrap ? width : undefined),
    ...rest,
    components: mixed(
      {
        Label: settings<LabelPart>({
          text,
          size,
          outline: outline || undefined,
          lineHeight,
          align: align === 'center' ? undefined : align,
          overflow: fits ? undefined : wrap ? 'wrap' : 'shrink',
          font: digits ? 'number' : undefined,
        }),
        ...translated(text),
      },
      rest.components,
    ),
  });
}

/** A caption in the source language gets the component that translates it when its node starts. */
const translated = (text: string): Components =>
  /\p{Script=Han}/u.test(text) ? { Language: { keepsUnknown: true } } : {};

const ANCHORS = { left: 0, center: 0.5, right: 1 };

/**
 * A text with markup, wrapped at the node's width: `<color=#rrggbb>`, `<size=24>`, `<b>`, `<img src='icon'/>`, `<on
 * click='method'>`.
 */
export function Rich({ text = '', size = 26, tone = 'brown', align = 'left', ...props }: TextProps): SourceNode {
  const { lineHeight = size * 1.35, width, ...rest } = props;
  const plain = text.replace(/<[^>]*>/g, '');
  return node({
    color: TONES[tone].color,
    width: width ?? textWidth(plain, size),
    height: lineHeight * linesOf(plain, size, width),
    ...rest,
    components: mixed(
      { RichText: settings<RichText>({ text, size, align, maxWidth: width, lineHeight }), ...translated(text) },
      rest.components,
    ),
  });
}

/** Estimates the width: Chinese characters are square, Latin letters and digits a little over half as wide. */
function textWidth(text: string, size: number): number {
  const lines = text.split('\n').map((line) => [...line].reduce((sum, letter) => sum + share(letter), 0));
  return Math.ceil(Math.max(...lines) * size);
}

const share = (letter: string): number => (letter > '\u2e80' ? 1 : /[.,:;'!|il ]/.test(letter) ? 0.3 : 0.58);

function linesOf(text: string, size: number, width = Number.POSITIVE_INFINITY): number {
  return text.split('\n').reduce((sum, line) => sum + Math.max(1, Math.ceil(textWidth(line, size) / width)), 0);
}

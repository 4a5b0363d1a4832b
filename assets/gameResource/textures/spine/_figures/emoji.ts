import { emoji } from '#art/emoji';
import { type Repaint, repaint } from '#art/repaint';

/** An emoji split into its SVG elements, from back to front. */
interface Pieces {
  elements: readonly string[];
  /** Gradients and filters by their ids. */
  definitions: ReadonlyMap<string, string>;
}

const cache = new Map<string, Pieces>();

function piecesOf(name: string): Pieces {
  let pieces = cache.get(name);
  if (!pieces) {
    pieces = takeApart(emoji(name).svg);
    cache.set(name, pieces);
  }
  return pieces;
}

function takeApart(svg: string): Pieces {
  const definitions = new Map<string, string>();
  const rest = svg.replace(/<defs>(.*?)<\/defs>/s, (_, inner: string) => {
    for (const one of children(inner)) definitions.set(/id="([^"]+)"/.exec(one)?.[1] ?? '', one);
    return '';
  });
  let elements = children(rest);
  while (elements.length === 1 && elements[0]?.startsWith('<g')) {
    elements = children(elements[0].replace(/^<g[^>]*>/, '').replace(/<\/g>$/, ''));
  }
  return { elements, definitions };
}

/** Returns the top-level elements of SVG markup. */
function children(markup: string): string[] {
  const found: string[] = [];
  let depth = 0;
  let start = 0;
  for (const tag of markup.matchAll(/<(\/?)\w+[^>]*?(\/?)>/g)) {
    const [text, closes, closed] = tag;
    if (depth === 0) start = tag.index;
    if (closes) depth--;
    else if (!closed) depth++;
    if (depth === 0) found.push(markup.slice(start, tag.index + text.length));
  }
  return found;
}

/**
 * Returns elements of an emoji by index, in its 32 by 32 box: `cut('dog', '0 15-32')`. An empty `which` selects all.
 * `colours` repaints them.
 */
export function cut(name: string, which = '', colours?: Repaint): string {
  const { elements, definitions } = piecesOf(name);
  const picked = which
    ? which.split(' ').flatMap((range) => {
        const [first, last = first] = range.split('-').map(Number) as [number, number?];
        return elements.slice(first, last + 1);
      })
    : elements;
  const needed = new Map<string, string>();
  const collect = (markup: string): void => {
    for (const [, id = ''] of markup.matchAll(/(?:url\(|href=")#([^")]+)/g)) {
      const definition = definitions.get(id);
      if (!definition || needed.has(id)) continue;
      needed.set(id, definition);
      collect(definition);
    }
  };
  for (const one of picked) collect(one);
  const defs = needed.size > 0 ? `<defs>${[...needed.values()].join('')}</defs>` : '';
  const svg = `${defs}<g fill="none">${picked.join('')}</g>`;
  return colours ? withUniqueIds(repaint(svg, colours), JSON.stringify(colours)) : svg;
}

/** Makes the SVG ids unique, so that two recoloured copies of a piece can share a picture. */
function withUniqueIds(svg: string, key: string): string {
  const mark = `-${[...key].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7).toString(36)}`;
  return svg.replace(/(id="|url\(#|href="#)([^")]+)/g, `$1$2${mark}`);
}

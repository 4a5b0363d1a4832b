import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Art, shape } from './Art.ts';

let bodies: Record<string, { body: string } | undefined> | undefined;
const known = new Map<string, Art>();

/**
 * Returns an emoji of the open icon set by name, as `emoji('crown')`. It is drawn on 32 units; its box is the measured
 * one.
 */
export function emoji(name: string): Art {
  let art = known.get(name);
  if (!art) {
    bodies ??= read();
    const body = bodies[name]?.body;
    if (!body) throw new Error(`there is no emoji "${name}"${near(name)}`);
    art = shape(drawable(body));
    known.set(name, art);
  }
  return art;
}

function read(): NonNullable<typeof bodies> {
  const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');
  return JSON.parse(readFileSync(file, 'utf8')).icons;
}

function near(name: string): string {
  const words = name.split('-');
  const alike = Object.keys(bodies ?? {}).filter((other) => words.some((word) => other.includes(word)));
  return alike.length ? `; there is ${alike.slice(0, 8).join(', ')}` : '';
}

/**
 * Rewrites the filters of an emoji so that resvg renders them correctly at any position and size. It aborts in
 * "arithmetic" compositing when a filter region is a whole number of pixels wide except for a rounding error; its inner
 * shadows leave hard edges, so the shape's soft edge is restored; and the first step of most filters has no effect.
 */
function drawable(body: string): string {
  return body.replace(/<filter .*?<\/filter>/g, (filter) => {
    let safe = filter.replace(
      /(<fe(?:GaussianBlur|Offset)[^>]*)\/><feComposite in2="hardAlpha" k2="-1" k3="1" operator="arithmetic"\/>/g,
      '$1 result="soft"/><feComposite in="hardAlpha" in2="soft" operator="out"/>',
    );
    if (IDLE.test(safe)) safe = safe.replace(IDLE, '').replaceAll('in2="shape"', 'in2="SourceGraphic"');
    if (safe.includes('dropShadow')) return safe;
    return safe.replace(/(innerShadow[^/]*\/>)<\/filter>/, '$1<feComposite in2="SourceAlpha" operator="in"/></filter>');
  });
}

const IDLE = /<feFlood[^>]*\/><feBlend in="SourceGraphic" in2="BackgroundImageFix" result="shape"\/>/;

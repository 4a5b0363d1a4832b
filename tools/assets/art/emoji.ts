import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Art, shape } from './Art.ts';

let bodies: Record<string, { body: string } | undefined> | undefined;
const known = new Map<string, Art>();

/** A piece of the open set by its name, as `emoji('crown')`. Drawn in a box of 32 units; the given box is its true one. */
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
 * The same look by steps that the drawer can do at every place and size: it breaks off at "arithmetic" when a filter's
 * box is a whole number of pixels wide but for a rounding error. The first step of most filters does nothing.
 */
function drawable(body: string): string {
  return body.replace(/<filter .*?<\/filter>/g, (filter) => {
    const safe = filter.replace(
      /(<fe(?:GaussianBlur|Offset)[^>]*)\/><feComposite in2="hardAlpha" k2="-1" k3="1" operator="arithmetic"\/>/g,
      '$1 result="soft"/><feComposite in="hardAlpha" in2="soft" operator="out"/>',
    );
    const idle = /<feFlood[^>]*\/><feBlend in="SourceGraphic" in2="BackgroundImageFix" result="shape"\/>/;
    return idle.test(safe) ? safe.replace(idle, '').replaceAll('in2="shape"', 'in2="SourceGraphic"') : safe;
  });
}

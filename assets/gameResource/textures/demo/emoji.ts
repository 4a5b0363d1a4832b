import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { pictures } from '#art/picture';

const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');
const { icons } = JSON.parse(readFileSync(file, 'utf8')) as { icons: Record<string, { body: string }> };

/** With a soft shadow, as if the light came from above. */
const lit = (body: string): string =>
  `<defs><filter id="lit" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="0" dy="5" stdDeviation="4" flood-color="#1a1030" flood-opacity=".38"/></filter></defs>
  <g filter="url(#lit)"><svg width="128" height="128" viewBox="0 0 32 32">${body}</svg></g>`;

const NAMES =
  'chestnut gem-stone dragon scroll key crystal-ball shield test-tube star hourglass-done wrapped-gift ferris-wheel balloon shopping-bags trophy envelope calendar castle beer-mug classical-building camping moai fire crossed-swords backpack person-elf world-map kimono high-voltage coin prince person-mage ninja person-fairy woman-cook evergreen-tree deciduous-tree rock spider ghost frog bat scorpion snake ogre goblin alien-monster robot phoenix-bird unicorn t-rex guard dagger snowflake cloud';

export default pictures(
  Object.fromEntries(
    NAMES.split(' ')
      .filter((name) => icons[name])
      .map((name) => [name, { width: 128, height: 128, overhang: [0, 8, 14, 8], svg: lit(icons[name]?.body ?? '') }]),
  ),
);

import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { pictures } from '#art/picture';

const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');
const { icons } = JSON.parse(readFileSync(file, 'utf8')) as { icons: Record<string, { body: string }> };

const NAMES =
  'chestnut gem-stone dragon scroll key crystal-ball shield test-tube star hourglass-done wrapped-gift ferris-wheel balloon shopping-bags trophy envelope calendar castle beer-mug classical-building camping moai fire crossed-swords backpack elf world-map kimono high-voltage coin prince mage ninja fairy woman-cook evergreen-tree deciduous-tree rock spider ghost frog bat scorpion snake ogre goblin alien-monster robot phoenix unicorn t-rex guard dagger snowflake cloud';

export default pictures(
  Object.fromEntries(
    NAMES.split(' ')
      .filter((name) => icons[name])
      .map((name) => [
        name,
        {
          width: 128,
          height: 128,
          svg: `<svg width="128" height="128" viewBox="0 0 32 32">${icons[name]?.body}</svg>`,
        },
      ]),
  ),
);

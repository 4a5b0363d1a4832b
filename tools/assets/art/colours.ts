/** The colours of an element or quality: a light and a dark face, the bottom edge and the glow. */
export interface Tone {
  light: string;
  base: string;
  deep: string;
  pale: string;
}

/** By quality: 0 common, 1 fine, 2 epic, 3 legendary, 4 mythic; 5 is the gold of special things. */
export const QUALITIES: readonly Tone[] = [
  { light: '#a5e887', base: '#69c25a', deep: '#3a8a3a', pale: '#e4f6d8' },
  { light: '#8ecbff', base: '#4a9bf8', deep: '#2160bd', pale: '#dceeff' },
  { light: '#d4aaff', base: '#a468f2', deep: '#6a33b8', pale: '#f0e2ff' },
  { light: '#ffce70', base: '#ff9f2e', deep: '#b8600c', pale: '#fff0d0' },
  { light: '#ff9c94', base: '#f2464e', deep: '#a31b2e', pale: '#ffe1dc' },
  { light: '#fff0a0', base: '#ffcf33', deep: '#bd7d0a', pale: '#fff9d8' },
];

export const quality = (number: number): Tone => {
  const tone = QUALITIES[number];
  if (!tone) throw new Error(`there is no quality ${number}, only 0 to ${QUALITIES.length - 1}`);
  return tone;
};

export const ELEMENTS = {
  Physics: { light: '#f1e3c8', base: '#c9a678', deep: '#86643c', pale: '#fbf4e6' },
  Ice: { light: '#a9ecff', base: '#3fb8f5', deep: '#1a6cb8', pale: '#def7ff' },
  Fire: { light: '#ffb46b', base: '#fb5a36', deep: '#b0271b', pale: '#ffe6d3' },
  Lightning: { light: '#e2b4ff', base: '#a95cf6', deep: '#6526b4', pale: '#f4e6ff' },
  Wind: { light: '#b3f5c2', base: '#3fcb8e', deep: '#178260', pale: '#e0fbe8' },
} satisfies Record<string, Tone>;

export type Element = keyof typeof ELEMENTS;

/** The outline colour of small objects. */
export const INK = '#33244d';

/** The light line around everything that stands on the dark battlefield. */
export const RIM = '#fff6dc';

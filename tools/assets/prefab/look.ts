/** Text colours by role; bright ones get a dark outline. */
export const TONES = {
  white: { color: 0xffffff, outlined: true },
  gold: { color: 0xffdc52, outlined: true },
  mint: { color: 0x9dffb0, outlined: true },
  sky: { color: 0x9fe3ff, outlined: true },
  pink: { color: 0xff9aa5, outlined: true },
  brown: { color: 0x5a3816, outlined: false },
  soft: { color: 0xa07c45, outlined: false },
  grey: { color: 0x8a8578, outlined: false },
  green: { color: 0x318a34, outlined: false },
  blue: { color: 0x2f6fd8, outlined: false },
  purple: { color: 0x8a46dd, outlined: false },
  orange: { color: 0xe07a10, outlined: false },
  red: { color: 0xd92f45, outlined: false },
} as const;

export type Tone = keyof typeof TONES;

/** Kinds of buttons: gold for the main action, teal for free actions, blue for the rest. */
export type Kind = 'gold' | 'blue' | 'teal' | 'green' | 'purple' | 'red' | 'grey' | 'night';

/** Colours of qualities, for frames, slots and cards; the number is the item's quality. */
export const QUALITIES = ['grey', 'green', 'blue', 'purple', 'gold', 'red'] as const;

export type Quality = number | (typeof QUALITIES)[number];

export const qualityName = (quality: Quality): string =>
  typeof quality === 'number' ? (QUALITIES[quality] ?? 'grey') : quality;

/** The numbers by which the panel manager knows layers and show types. */
export const LAYERS = { GameSceneLayer: 0, UILayer: 1, PopLayer: 2, NoticeLayer: 3, GuideLayer: 4, LoadingLayer: 5 };
export const SHOW_TYPES = { Normal: 1, QueueShow: 2, HideOther: 3 };

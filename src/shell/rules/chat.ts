/** The chat channel of the player's own server. */
export const CHANNEL = 1;
/** Emoji are numbered from 1 to this. */
export const EMOJI_ALL_NUM = 18;

/** Faces to send are numbered from 1. */
export const EMOJI_ALL_NUM = 18;

export enum EChatContentType {
  onlyText = 1,
  onlyEmoji = 2,
}

/** The talk of the own server. */
export const CHANNEL = 1;

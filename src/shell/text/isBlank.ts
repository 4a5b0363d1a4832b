/** Spaces, and the letters, marks and symbols that are drawn as nothing, such as a Hangul filler or a zero-width joiner. */
const BLANK = /^[\s\p{Default_Ignorable_Code_Point}\u2800\ufff9-\ufffc]*$/u;

/** Whether a text that a player has written shows as nothing. */
export const isBlank = (text: string): boolean => BLANK.test(text);

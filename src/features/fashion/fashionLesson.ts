/** The guide's record that the player has worn a fashion and put its skill into a slot. */
export const LESSON = 'guideFashion';

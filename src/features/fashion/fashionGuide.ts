/** Guide value, stored on the server: the player has worn a fashion and equipped its skill. */
export const FASHION_GUIDE = 'guideFashion';

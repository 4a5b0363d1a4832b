/** The wheel's slot that holds the grand prize. */
export const GRAND = 0;

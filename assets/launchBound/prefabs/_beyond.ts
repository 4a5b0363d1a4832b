/** For panels in the root zone, which on a wide screen leaves room beside it: they darken that too. */
export const BEYOND = { left: -400, right: -400 };

/** Widget margins that extend a panel's dark backdrop past the root node, which does not fill a wide screen. */
export const WIDE_BACKDROP = { left: -400, right: -400 };

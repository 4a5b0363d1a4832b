/** What some tools ask for in place of the plain runtime. */
export { Fragment, type JSX, jsx as jsxDEV } from './jsx-runtime.ts';

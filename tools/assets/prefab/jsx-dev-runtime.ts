/** The development JSX runtime, which some tools import instead of the plain one. */
export { Fragment, type JSX, jsx as jsxDEV } from './jsx-runtime.ts';

/**
 * The two builds of the page, by Vite mode, and the folders from which the server serves them. Only the developer page
 * contains `window.game`, the `?developer` switch and the developer panels.
 */
export const PAGE_FOLDERS = {
  production: 'build/page',
  developer: 'build/page-developer',
} as const;

export type PageKind = keyof typeof PAGE_FOLDERS;

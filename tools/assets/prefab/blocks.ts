/** The building blocks of all screens. */
export * from './blocks/bars.tsx';
export * from './blocks/boxes.tsx';
export * from './blocks/buttons.tsx';
export * from './blocks/icons.tsx';
export * from './blocks/items.tsx';
export * from './blocks/marks.tsx';
export * from './blocks/panels.tsx';
export * from './blocks/scrolls.tsx';
export * from './blocks/texts.tsx';

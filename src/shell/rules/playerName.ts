import { SysJson } from '../tables/SysJson.ts';

/** Diamonds for each change of name after the first. */
export const renamePrice = (): number => SysJson.getData(23)?.content_num ?? 0;

/** In characters. */
export const nameLength = () => ({ shortest: SysJson.int(24, 0), longest: SysJson.int(24, 1) });

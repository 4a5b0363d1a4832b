import { TRANSLATIONS } from '../tableJsons/_translations.ts';

/** Texts of the interface may be replaced here, one by one; so far none is. */
const NONE = '----';

export default Object.fromEntries(Object.keys(TRANSLATIONS).map((text) => [text, NONE]));

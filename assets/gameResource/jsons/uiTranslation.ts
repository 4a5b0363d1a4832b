import { TRANSLATIONS } from '../tableJsons/_translations.ts';

/** This file can override individual interface texts. It has no overrides at present. */
const NONE = '----';

export default Object.fromEntries(Object.keys(TRANSLATIONS).map((text) => [text, NONE]));

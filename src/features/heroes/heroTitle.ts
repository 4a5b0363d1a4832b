import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { Language } from '#shell/text/Language';

/** Occupation and name. */
export const heroTitle = ({ config, name }: HeroInfo): string => `${Language.getStrByStr(config.occName)}·${name}`;

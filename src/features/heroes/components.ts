import { components } from '#engine';
import { HeroSummonShow } from './HeroSummonShow.ts';

components.register({ HeroSummonShow });

/*
 * Registers `Language` with the engine as a side effect of import.
 */
import { components } from '#engine';
import { Language } from './Language.ts';

components.register({ Language });

import { components } from '#engine';
import { UI_GameBottom } from './UI_GameBottom.ts';
import { UI_GameTop } from './UI_GameTop.ts';

components.register({ UI_GameBottom, UI_GameTop });

import { components } from '#engine';
import { PrefabUI_StageNameShow } from './PrefabUI_StageNameShow.ts';

components.register({ PrefabUI_StageNameShow });

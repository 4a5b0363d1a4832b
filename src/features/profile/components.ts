import { components } from '#engine';
import { PrefabUI_GameNotice } from './PrefabUI_GameNotice.ts';
import { PrefabUI_PlayerAttrShow } from './PrefabUI_PlayerAttrShow.ts';
import { PrefabUI_PlayerInfoPanel } from './PrefabUI_PlayerInfoPanel.ts';

components.register({ PrefabUI_GameNotice, PrefabUI_PlayerAttrShow, PrefabUI_PlayerInfoPanel });

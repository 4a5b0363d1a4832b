/*
 * Registers the view classes of the profile feature with the engine in a single call. It exports
 * nothing: the registration is a side effect of loading the module, so it has to be imported
 * before the engine looks up one of these names.
 */
import { components } from '#engine';
import { PrefabTip_Title } from './PrefabTip_Title.ts';
import { PrefabUI_GameNotice } from './PrefabUI_GameNotice.ts';
import { PrefabUI_PlayerAttrShow } from './PrefabUI_PlayerAttrShow.ts';
import { PrefabUI_PlayerAvatarItem } from './PrefabUI_PlayerAvatarItem.ts';
import { PrefabUI_PlayerChangeAvatarPanel } from './PrefabUI_PlayerChangeAvatarPanel.ts';
import { PrefabUI_PlayerChangeImagePanel } from './PrefabUI_PlayerChangeImagePanel.ts';
import { PrefabUI_PlayerChangeTitlePanel } from './PrefabUI_PlayerChangeTitlePanel.ts';
import { PrefabUI_PlayerInfoPanel } from './PrefabUI_PlayerInfoPanel.ts';
import { PrefabUI_PlayerNameChangePanel } from './PrefabUI_PlayerNameChangePanel.ts';
import { PrefabUI_PlayerTitleItem } from './PrefabUI_PlayerTitleItem.ts';
import { PrefabUI_TitleTimeOverPanel } from './PrefabUI_TitleTimeOverPanel.ts';

// Shorthand properties make each identifier the key of its class, so renaming an import here also
// changes the registered name.
components.register({
  PrefabTip_Title,
  PrefabUI_GameNotice,
  PrefabUI_PlayerAttrShow,
  PrefabUI_PlayerAvatarItem,
  PrefabUI_PlayerChangeAvatarPanel,
  PrefabUI_PlayerChangeImagePanel,
  PrefabUI_PlayerChangeTitlePanel,
  PrefabUI_PlayerInfoPanel,
  PrefabUI_PlayerNameChangePanel,
  PrefabUI_PlayerTitleItem,
  PrefabUI_TitleTimeOverPanel,
});

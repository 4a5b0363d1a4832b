/*
 * Registers chat, mail, new-player and task components of this folder with the engine. The work is
 * a side effect of loading: the module exports nothing, so importing it is enough to make the call
 * run.
 */
import { components } from '#engine';
import { NewPlayerActivityEntrance } from './NewPlayerActivityEntrance.ts';
import { PrefabUI_ChatEmoji } from './PrefabUI_ChatEmoji.ts';
import { PrefabUI_ChatEmojiItem } from './PrefabUI_ChatEmojiItem.ts';
import { PrefabUI_ChatItem } from './PrefabUI_ChatItem.ts';
import { PrefabUI_ChatNotice } from './PrefabUI_ChatNotice.ts';
import { PrefabUI_ChatPanel } from './PrefabUI_ChatPanel.ts';
import { PrefabUI_MailIRewardItem } from './PrefabUI_MailIRewardItem.ts';
import { PrefabUI_MailItem } from './PrefabUI_MailItem.ts';
import { PrefabUI_MailListPanel } from './PrefabUI_MailListPanel.ts';
import { PrefabUI_MailPanel } from './PrefabUI_MailPanel.ts';
import { PrefabUI_NewPlayerActiveItem } from './PrefabUI_NewPlayerActiveItem.ts';
import { PrefabUI_NewPlayerActivePanel } from './PrefabUI_NewPlayerActivePanel.ts';
import { PrefabUI_NewPlayerGiftItem } from './PrefabUI_NewPlayerGiftItem.ts';
import { PrefabUI_NewPlayerGiftPanel } from './PrefabUI_NewPlayerGiftPanel.ts';
import { PrefabUI_NewPlayerSignPanel } from './PrefabUI_NewPlayerSignPanel.ts';
import { PrefabUI_NewPlayerTaskItem } from './PrefabUI_NewPlayerTaskItem.ts';
import { PrefabUI_NewPlayerTaskPanel } from './PrefabUI_NewPlayerTaskPanel.ts';
import { PrefabUI_NewPlayerTaskSwitchItem } from './PrefabUI_NewPlayerTaskSwitchItem.ts';
import { PrefabUI_TaskItem } from './PrefabUI_TaskItem.ts';
import { PrefabUI_TaskPanel } from './PrefabUI_TaskPanel.ts';

// The shorthand makes each key the class's name as imported here, so renaming a class also changes
// the name it is registered under. A new component needs both an import and an entry in this
// object; the import alone does not add it to the call.
components.register({
  NewPlayerActivityEntrance,
  PrefabUI_ChatEmoji,
  PrefabUI_ChatEmojiItem,
  PrefabUI_ChatItem,
  PrefabUI_ChatNotice,
  PrefabUI_ChatPanel,
  PrefabUI_MailIRewardItem,
  PrefabUI_MailItem,
  PrefabUI_MailListPanel,
  PrefabUI_MailPanel,
  PrefabUI_NewPlayerActiveItem,
  PrefabUI_NewPlayerActivePanel,
  PrefabUI_NewPlayerGiftItem,
  PrefabUI_NewPlayerGiftPanel,
  PrefabUI_NewPlayerSignPanel,
  PrefabUI_NewPlayerTaskItem,
  PrefabUI_NewPlayerTaskPanel,
  PrefabUI_NewPlayerTaskSwitchItem,
  PrefabUI_TaskItem,
  PrefabUI_TaskPanel,
});

import { components } from '#engine';
import { PrefabUI_MailIRewardItem } from './PrefabUI_MailIRewardItem.ts';
import { PrefabUI_MailItem } from './PrefabUI_MailItem.ts';
import { PrefabUI_MailListPanel } from './PrefabUI_MailListPanel.ts';
import { PrefabUI_MailPanel } from './PrefabUI_MailPanel.ts';
import { PrefabUI_TaskItem } from './PrefabUI_TaskItem.ts';
import { PrefabUI_TaskPanel } from './PrefabUI_TaskPanel.ts';

components.register({
  PrefabUI_MailIRewardItem,
  PrefabUI_MailItem,
  PrefabUI_MailListPanel,
  PrefabUI_MailPanel,
  PrefabUI_TaskItem,
  PrefabUI_TaskPanel,
});

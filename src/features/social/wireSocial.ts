/*
 * Connects the chat, mail, task and new-player managers to hook tables that other features read.
 * One call of `wireSocial` adds a chat notice to the home popups, point counters keyed by item id,
 * and open and red-dot handlers for three entrance buttons. The managers are fetched when a hook
 * runs, not while wiring, so each call asks for the current instance.
 */
import { entrances } from '#battle/hud/entrances';
import { guideHooks } from '#battle/levels/guideHooks';
import { EItemID } from '#shell/data/ItemConst';
import { rewardHooks } from '#shell/data/rewardHooks';
import { fill } from '#shell/events/hooks';
import { ui } from '#ui/panels/ui';
import { ChatManager } from './ChatManager.ts';
import { MailManager } from './MailManager.ts';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { TaskManager } from './TaskManager.ts';

/** What the rest of the game asks of tasks and messages. */
export function wireSocial(): void {
  const tasks = () => TaskManager.getInstance();
  const mails = () => MailManager.getInstance();
  const programme = () => NewPlayerActiveManager.getInstance();
  const chats = () => ChatManager.getInstance();
  guideHooks.homePopups.push(() => chats().initShowNotice());
  Object.assign(rewardHooks.points, {
    [EItemID.DailyTaskPoint]: () => tasks().dailyPoint,
    [EItemID.WeekTaskPoint]: () => tasks().weekPoint,
    [EItemID.SevenTaskPint]: () => programme().boxPoint,
  });
  fill(entrances, {
    btn_chat: { open: () => ui.open('PrefabUI_ChatPanel'), isRed: () => chats().isRed() > 0 },
    btn_mail: {
      // The panel opens from the callback of the list request, not at the click itself.
      open: () => mails().reqMailList(() => ui.open('PrefabUI_MailListPanel')),
      isRed: () => mails().getRed(),
    },
    btn_task: { open: () => ui.open('PrefabUI_TaskPanel'), isRed: () => tasks().isRed() },
  });
}

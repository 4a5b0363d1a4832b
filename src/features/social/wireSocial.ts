import { entrances } from '#battle/hud/entrances';
import { EItemID } from '#shell/data/ItemConst';
import { rewardPlaces } from '#shell/data/rewardPlaces';
import { fill } from '#shell/events/place';
import { ui } from '#ui/panels/ui';
import { TaskManager } from './TaskManager.ts';

/** What the rest of the game asks of tasks and messages. */
export function wireSocial(): void {
  const tasks = () => TaskManager.getInstance();
  Object.assign(rewardPlaces.points, {
    [EItemID.DailyTaskPoint]: () => tasks().dailyPoint,
    [EItemID.WeekTaskPoint]: () => tasks().weekPoint,
  });
  fill(entrances, {
    btn_task: { open: () => ui.open('PrefabUI_TaskPanel'), isRed: () => tasks().isRed() },
  });
}

/*
 * Turns a task's `jump` entry from the task table into an opened screen. The first number selects
 * a handler in `JUMPS` and the second is passed to it as an optional argument. Targets below the
 * special range are checked against the feature locks first, and a locked one only shows a toast.
 */
import { EItemJumpId } from '#shell/data/ItemConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';
import { goToSource } from '#ui/tips/goToSource';
import { taskHooks } from './taskHooks.ts';

/** Jump targets from this id on are not feature ids, and are never locked. */
const FIRST_SPECIAL_TARGET = 10000;
const [FIGHT, TAVERN, HEROES] = [10000, 10001, 10002];

type Jump = (argument?: number) => void;

/**
 * Returns a function, so that `goToSource` runs at the jump and not while the table is being
 * built.
 */
const source = (id: EItemJumpId) => (): void => goToSource(id, false);

const JUMPS: Record<number, Jump> = {
  [FIGHT]: source(EItemJumpId.NormalFight),
  [TAVERN]: source(EItemJumpId.HeroSummon),
  [HEROES]: () => ui.open('PrefabUI_HeroPanel'),
  [ESystem_ID.DailyClear]: source(EItemJumpId.DailyClear),
  [ESystem_ID.DailyChallenge]: source(EItemJumpId.DailyChallenge),
  [ESystem_ID.Tower]: source(EItemJumpId.Tower),
  [ESystem_ID.Train]: () => ui.open('PrefabUI_TrainingCampMainPanel'),
  [ESystem_ID.Explore]: () => ui.open({ panel: 'PrefabUI_TrainingCampMainPanel', data: { selectTabIndex: 1 } }),
  // A jump of [ESystem_ID.Shop, 2] opens the shop with type 2; without the second number it opens
  // with type 1.
  [ESystem_ID.Shop]: (page = 1) => ui.open({ panel: 'PrefabUI_ShopPanel', data: { type: page } }),
  [ESystem_ID.MapNormal]: () => ui.open('Prefab_MapNormal'),
  // Any argument, even 0, selects the summon panel; only a missing one opens the beast panel.
  [ESystem_ID.MythicalBeast]: (summons) =>
    ui.open(summons === undefined ? 'PrefabUI_MythicalBeastPanel' : 'PrefabUI_MythicalSummonPanel'),
  [ESystem_ID.StageBox]: source(EItemJumpId.StageBox),
  [ESystem_ID.RankCompetion]: () => taskHooks.openRankedSeason(),
};

const DAYS = ['第一天', '第二天', '第三天', '第四天', '第五天', '第六天', '第七天'];

/** Helpers of the task panels, mainly the "go" button, which opens the screen where a task can be done. */
export const TaskUtil = {
  hasJumpType(taskId: number): boolean {
    return (OftenTaskJson.getData(taskId)?.jump ?? []).length > 0;
  },

  doJumpTask(taskId: number): void {
    // A missing row or an empty `jump` leaves `target` undefined, and nothing is closed or opened.
    const [target, argument] = OftenTaskJson.getData(taskId)?.jump ?? [];
    if (target === undefined) return;
    if (target < FIRST_SPECIAL_TARGET && !SystemManager.getInstance().isOpenSystem(target)) {
      toast('系统暂未开启');
      return;
    }
    // This has to come before the jump, since closing afterwards would also close the screen just
    // opened.
    ui.closeAllUI();
    JUMPS[target]?.(argument);
  },

  /** Caption of a day tab. `day` starts at 1. */
  getDayStr(day: number): string {
    return Language.getStrByStr(DAYS[day - 1] ?? '');
  },
};

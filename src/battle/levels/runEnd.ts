import { timers } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { PanelName } from '#shell/PanelName';
import { SaveManager } from '#shell/save/SaveManager';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import { battleClock } from '../core/BattleClock.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import { GameManager } from '../core/GameManager.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { GameOverData } from './Level_Base.ts';
import { LevelManager } from './LevelManager.ts';

type ResultPanel = Exclude<Extract<PanelName, `PrefabUI_GameOver_${string}`>, 'PrefabUI_GameOver_Rank'>;

/** Seconds of game time until everything that flew home is counted. */
export const COUNTING = 0.3;
/** Seconds until everybody is through the door. */
const THROUGH_DOOR = 1.6;

/** The boss falls slowly, and leaves a chest. */
export function showBossFall({ node }: Occupant): void {
  ExcessiveComponent.getInstance().slowFrame();
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.BoxShow, node.x, node.y - 50, 2);
}

/** Everything on the field comes home; hands on the seconds of game time until it is there. */
export function gatherDrops(then: (seconds: number) => void, counted?: () => void): void {
  const { seconds, onlyItems } = DropItemManager.getInstance().doBackAll();
  battleClock.after(seconds, () => {
    counted?.();
    if (onlyItems) playSound('dropRecycle');
  });
  then(seconds + COUNTING);
}

/** The server refused the result: nobody may be left on a still field. */
export function leaveUnsettled(message: string): void {
  toast(message || '结算失败');
  LevelManager.getInstance().doLossBackHome();
}

/** The battle stands still while the run is settled by `ask`; `show` is told where the player was, and what he got. */
export function settleRun(
  ask: (done: () => void) => void,
  show: (gained: Pick<GameOverData, 'lv' | 'exp' | 'rewards'>) => void,
): void {
  const player = GameData.getInstance();
  const items = ItemManager.getInstance();
  const [lv, exp] = [player.getPlayerLevel(), player.getPlayerExp()];
  GameManager.getInstance()?.pauseGame();
  items.recordsCurNum();
  ask(() => {
    const rewards = ItemUtil.getRewardsBySort(items.doShowGetRewardByRecords(false, false));
    LevelManager.getInstance().gameType = EGame_StageType.HOME;
    SaveManager.getInstance().saveGame();
    show({ lv, exp, rewards });
  });
}

/** A run was won: the heroes leave through a door in the field, and behind the curtain the result waits. */
export function leaveThroughDoor(panel: ResultPanel, data: GameOverData): void {
  const loop = GameManager.getInstance();
  ExcessiveComponent.getInstance().moveToNext();
  loop?.clearAll();
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.Door, 0, 0, 1, null, 0);
  timers.after(THROUGH_DOOR, () => {
    loop?.clearAll();
    const action = (): void => void ui.open({ panel, data });
    ui.open({ panel: 'PrefabTip_ShadyPlot', data: { action } });
  });
}

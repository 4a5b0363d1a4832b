import { EItemJumpId } from '#shell/data/ItemConst';
import type { PlainPanelName } from '#shell/PanelName';
import { UIManager } from '../panels/UIManager.ts';
import { ui } from '../panels/ui.ts';
import { uiHooks } from '../uiHooks.ts';

/** A screen that is reached through the hub of the special modes. */
const throughHub = (panel: PlainPanelName) => (): void => {
  ui.open({ panel: 'PrefabUI_StagePanel', onShowed: (error) => error || ui.open(panel) });
};

/** The shop on one of its pages. */
const shop = (type: number) => () => ui.open({ panel: 'PrefabUI_ShopPanel', data: { type } });

const SOURCES: Record<EItemJumpId, () => void> = {
  [EItemJumpId.HeroSummon]: () => uiHooks.fetchTavern(() => ui.open('HeroSummonPanel')),
  [EItemJumpId.DailyClear]: throughHub('PrefabUI_DailyClear'),
  [EItemJumpId.DailyChallenge]: throughHub('PrefabUI_DailyChallenge'),
  [EItemJumpId.DailyShop]: shop(1),
  [EItemJumpId.Shop]: shop(2),
  [EItemJumpId.Task]: () => ui.open('PrefabUI_TaskPanel'),
  [EItemJumpId.NormalFight]: () => UIManager.getInstance()?.gameUI_Bottom?.showFigerFight(),
  [EItemJumpId.StageBox]: () => ui.open('PrefabUI_StageBox'),
  [EItemJumpId.BeastSummon]: () => ui.open('PrefabUI_MythicalSummonPanel'),
  [EItemJumpId.Tower]: throughHub('PrefabUI_TowerPanel'),
  [EItemJumpId.Tehui]: shop(3),
};

/** Opens a source of items. With `closesAll` every panel is closed first. */
export function goToSource(id: EItemJumpId, closesAll: boolean): void {
  if (closesAll) ui.closeAllUI();
  if (id !== EItemJumpId.NormalFight) ui.close('PrefabTip_ItemJump');
  SOURCES[id]?.();
}

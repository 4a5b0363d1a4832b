/*
 * Registers callbacks through which the battle, reward, badge and entrance code reads equipment
 * and bag state. The managers are looked up when a callback runs, not during the wiring. Some
 * entries go into shared arrays by unshift and push, so a second call of wireItems would register
 * those twice.
 */
import { entrances } from '#battle/hud/entrances';
import { guideHooks } from '#battle/levels/guideHooks';
import { battleSources } from '#shell/data/battleSources';
import { ItemManager } from '#shell/data/ItemManager';
import { rewardHooks } from '#shell/data/rewardHooks';
import { fill } from '#shell/events/hooks';
import { badgeHooks } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { EquipmentManager } from './EquipmentManager.ts';
import { RedEquipEmptyPos } from './RedEquipEmptyPos.ts';
import { RedEquipUpHeighterScore } from './RedEquipUpHeighterScore.ts';

/** What the rest of the game asks of the bag and of equipment. */
export function wireItems(): void {
  const equipment = () => EquipmentManager.getInstance();
  battleSources.attributes.unshift(() => equipment().RoleEquipAllFightAttrMap);
  rewardHooks.sources.unshift({
    record: () => equipment().recordMap(),
    gains: () => equipment().getNewRewards(),
  });
  badgeHooks.rules.push(
    () => new RedEquipEmptyPos('装备到空部位'),
    () => new RedEquipUpHeighterScore('装备更高装备评分的装备'),
  );
  // An undefined result of getGuideEquipmentInfo counts as having no equipment for the guide.
  fill(guideHooks, { hasGuideEquipment: () => equipment().getGuideEquipmentInfo() !== undefined });
  fill(entrances, {
    btn_Bag: { open: () => ui.open('PrefabUI_BagPanel'), isRed: () => ItemManager.getInstance().isBagRed },
  });
}

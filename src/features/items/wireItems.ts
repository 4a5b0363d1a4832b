import { entrances } from '#battle/hud/entrances';
import { guidePlaces } from '#battle/levels/guidePlaces';
import { battleSources } from '#shell/data/battleSources';
import { ItemManager } from '#shell/data/ItemManager';
import { rewardPlaces } from '#shell/data/rewardPlaces';
import { fill } from '#shell/events/place';
import { badgePlaces } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { EquipmentManager } from './EquipmentManager.ts';
import { RedEquipEmptyPos } from './RedEquipEmptyPos.ts';
import { RedEquipUpHeighterScore } from './RedEquipUpHeighterScore.ts';

/** What the rest of the game asks of the bag and of equipment. */
export function wireItems(): void {
  const equipment = () => EquipmentManager.getInstance();
  battleSources.attributes.unshift(() => equipment().RoleEquipAllFightAttrMap);
  rewardPlaces.sources.unshift({
    record: () => equipment().recordMap(),
    gains: () => equipment().getNewRewards(),
  });
  badgePlaces.rules.push(
    () => new RedEquipEmptyPos('装备到空部位'),
    () => new RedEquipUpHeighterScore('装备更高装备评分的装备'),
  );
  fill(guidePlaces, { hasGuideEquipment: () => equipment().getGuideEquipmentInfo() !== undefined });
  fill(entrances, {
    btn_Bag: { open: () => ui.open('PrefabUI_BagPanel'), isRed: () => ItemManager.getInstance().isBagRed },
  });
}

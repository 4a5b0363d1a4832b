/*
 * Shows the summoned rewards on the shared RewardStage and names the prefab for their cells.
 */
import { RewardStage } from '../../tips/_RewardStage.tsx';

export default (
  <RewardStage
    name="PrefabTip_ShowBeastSummon"
    components={{ PrefabTip_ShowBeastSummon: { itemPrefab: 'prefab:PrefabTip_ShowBeastSummonItem' } }}
  />
);

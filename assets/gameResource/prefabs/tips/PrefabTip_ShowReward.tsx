/*
 * The shared reward stage, whose panel receives the `RewardItem` prefab as a property.
 */
import { RewardStage } from './_RewardStage.tsx';

export default (
  <RewardStage name="PrefabTip_ShowReward" components={{ PrefabTip_ShowReward: { rewareItem: 'prefab:RewardItem' } }} />
);

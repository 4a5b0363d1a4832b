import { type CampTab, CampTabs } from '#features/common/CampTabs';
import { ESystem_ID } from '#shell/data/SystemConst';

/** The training camp: talents on one tab, adventures on the other. */
export class PrefabUI_TrainingCampMainPanel extends CampTabs {
  protected override readonly tabs: readonly CampTab[] = [
    { system: ESystem_ID.Train, panelName: 'PrefabUI_TrainPanel', redName: '训练入口' },
    { system: ESystem_ID.Explore, panelName: 'PrefabUI_ExploreMainPanel', redName: '探险入口' },
  ];
}

import { guidePlaces } from '#battle/levels/guidePlaces';
import { rewardPlaces } from '#shell/data/rewardPlaces';
import { fill } from '#shell/events/place';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { badgePlaces } from '#ui/badges/injectRedPoints';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';
import { RedAcitivitySubBase } from './RedAcitivitySubBase.ts';

const { qian_dao, dui_huan_shop, task, zhan_ling, li_bao_shop, wu_hui_draw, progress_reward, zhuan_pan_draw } =
  ESubActivityType;

/** Parts that may have a badge. */
const BADGES: Record<EActivityType, readonly ESubActivityType[]> = {
  [EActivityType.qing_dian_wu_hui]: [
    qian_dao,
    dui_huan_shop,
    task,
    zhan_ling,
    li_bao_shop,
    wu_hui_draw,
    progress_reward,
  ],
  [EActivityType.lucky_zhuan_pan]: [zhuan_pan_draw, li_bao_shop, progress_reward],
};

/** What the rest of the game asks of the activities. */
export function wireActivity(): void {
  const activities = () => ActivityManager.getInstance();
  launchPlaces.managers.push(activities);
  for (const [id, kinds] of Object.entries(BADGES)) {
    badgePlaces.rules.push(...kinds.map((kind) => () => new RedAcitivitySubBase(Number(id), kind)));
  }
  guidePlaces.homePopups.push(() => activities().checkShowActivityPreview());
  fill(rewardPlaces, { activityItem: (id) => activities().getItemNum(id) });
  rewardPlaces.sources.push({
    record: () => activities().recordsCurNum(),
    gains: () => activities().doCheckRewardByRecords(),
  });
}

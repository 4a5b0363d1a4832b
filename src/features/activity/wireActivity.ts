/*
 * Hooks the activities into launch, badges, home popups and rewards, so that those parts need not
 * import this feature. It appends to shared lists, so it should run just once: a second call would
 * add every entry again.
 */
import { guideHooks } from '#battle/levels/guideHooks';
import { rewardHooks } from '#shell/data/rewardHooks';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { badgeHooks } from '#ui/badges/injectRedPoints';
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
  // Looks the manager up at each use, so wiring alone does not create it.
  const activities = () => ActivityManager.getInstance();
  launchHooks.managers.push(activities);
  for (const [id, kinds] of Object.entries(BADGES)) {
    // Object keys come back as strings, hence `Number`. Each rule is a factory, and its badge is
    // built only when the rule is called.
    badgeHooks.rules.push(...kinds.map((kind) => () => new RedAcitivitySubBase(Number(id), kind)));
  }
  guideHooks.homePopups.push(() => activities().checkShowActivityPreview());
  fill(rewardHooks, { activityItem: (id) => activities().getItemNum(id) });
  rewardHooks.sources.push({
    record: () => activities().recordsCurNum(),
    gains: () => activities().doCheckRewardByRecords(),
  });
}

/*
 * Lists the badge rules as factories, so loading the module builds no rule; each call of a factory
 * creates a new one. The fixed rules come first, and three of them share the class
 * `RedExploreCanCreateTeam`, told apart by the explore type. The activity rules follow from a
 * table: each pair of activity and sub-activity becomes one `RedAcitivitySubBase`, which makes
 * seven rules for the first activity and three for the second. Object keys are strings, so
 * `Number(id)` turns the activity type back into a number. The table is a full `Record`, so a new
 * activity type fails to compile until it has a list, which may be empty.
 */
import { EActivityType, ESubActivityType } from '#features/activity/ActivityConst';
import { RedAcitivitySubBase } from '#features/activity/RedAcitivitySubBase';
import { AlterLvUpRed } from '#features/beasts/AlterLvUpRed';
import { AlterSeatRed } from '#features/beasts/AlterSeatRed';
import { BeastListRed } from '#features/beasts/BeastListRed';
import { BeastSummonFiveRed } from '#features/beasts/BeastSummonFiveRed';
import { BeastSummonRed } from '#features/beasts/BeastSummonRed';
import { EExploreType } from '#features/explore/ExploreConst';
import { RedExploreAdReward } from '#features/explore/RedExploreAdReward';
import { RedExploreCanCreateTeam } from '#features/explore/RedExploreCanCreateTeam';
import { RedExploreCanGetReward } from '#features/explore/RedExploreCanGetReward';
import { RedExploreCreateSpecialItem } from '#features/explore/RedExploreCreateSpecialItem';
import { RedFashionCanEquipSkill } from '#features/fashion/RedFashionCanEquipSkill';
import { RedFashionCanLvUpStar } from '#features/fashion/RedFashionCanLvUpStar';
import { RedFashionCanUnlock } from '#features/fashion/RedFashionCanUnlock';
import { RedFashionNeedWear } from '#features/fashion/RedFashionNeedWear';
import { RedTrainCanLvUp } from '#features/heroes/RedTrainCanLvUp';
import { RedEquipEmptyPos } from '#features/items/RedEquipEmptyPos';
import { RedEquipUpHeighterScore } from '#features/items/RedEquipUpHeighterScore';
import { RedPlayerIconUnlock } from '#features/profile/RedPlayerIconUnlock';
import { RedTitleNew } from '#features/profile/RedTitleNew';
import { RedTitleTimeOver } from '#features/profile/RedTitleTimeOver';
import type { RedRule } from '#ui/badges/RedRule';

/**
 * Unpacked to keep the table below short. A further sub-activity needs its name here and in the
 * list of its activity. `li_bao_shop` and `progress_reward` occur under both activities, so a
 * sub-activity alone does not identify a rule; the activity's id is needed with it.
 */
const { qian_dao, dui_huan_shop, task, zhan_ling, li_bao_shop, wu_hui_draw, progress_reward, zhuan_pan_draw } =
  ESubActivityType;

/** The sub-activities that have a badge. */
const ACTIVITY_BADGES: Record<EActivityType, readonly ESubActivityType[]> = {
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

/** Every badge rule with its name. The groups that combine them are in `#ui/badges/injectRedPoints`. */
export const badgeRules: (() => RedRule)[] = [
  () => new RedTrainCanLvUp('训练可升级'),
  () => new RedEquipEmptyPos('装备到空部位'),
  () => new RedEquipUpHeighterScore('装备更高装备评分的装备'),
  () => new BeastSummonFiveRed('神兽召唤5抽'),
  () => new BeastSummonRed('神兽召唤'),
  () => new AlterLvUpRed('祭坛升级'),
  () => new AlterSeatRed('祭坛槽位'),
  () => new BeastListRed('神兽列表'),
  () => new RedPlayerIconUnlock('解锁头像功能'),
  () => new RedTitleNew('称号新获得'),
  () => new RedTitleTimeOver('称号过期'),
  () => new RedFashionCanUnlock('时装可解锁'),
  () => new RedFashionNeedWear('时装需要穿戴'),
  () => new RedFashionCanLvUpStar('时装可升星'),
  () => new RedFashionCanEquipSkill('时装可装备技能'),
  () => new RedExploreAdReward('探险广告奖励'),
  () => new RedExploreCanCreateTeam('探险可创建日常普通难度队伍', EExploreType.normal1),
  () => new RedExploreCanCreateTeam('探险可创建日常精英难度队伍', EExploreType.normal2),
  () => new RedExploreCanCreateTeam('探险可创建日常大师难度队伍', EExploreType.normal3),
  () => new RedExploreCreateSpecialItem('探险有藏宝图'),
  () => new RedExploreCanGetReward('探险完成可领取奖励'),
  ...Object.entries(ACTIVITY_BADGES).flatMap(([id, kinds]) =>
    kinds.map((kind) => () => new RedAcitivitySubBase(Number(id), kind)),
  ),
];

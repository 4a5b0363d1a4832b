/** Ids of the activities. Each is both a row of the `Activity` table and a feature id. */
export enum EActivityType {
  qing_dian_wu_hui = 10001,
  lucky_zhuan_pan = 10002,
}

/** Kinds of sub-activities. Each is also a row of the `Activity` table. */
export enum ESubActivityType {
  qian_dao = 1,
  dui_huan_shop = 2,
  task = 3,
  rank = 4,
  /** Has a table row, but no class: the server never sends it. */
  cost_item_reward = 5,
  progress_reward = 6,
  li_bao_shop = 7,
  zhan_ling = 8,
  wu_hui_draw = 1001,
  zhuan_pan_draw = 1002,
}

/** Values of the `type` column of the `ActivityReward` table. */
export enum EActivityRewardType {
  qian_dao = 1,
  progress_reward = 2,
  rank = 3,
}

/** Activities: the keys of their rows, and of the features that they open. */
export enum EActivityType {
  qing_dian_wu_hui = 10001,
}

/** Kinds of parts that activities are made of, each with a row of its own beside those of the activities. */
export enum ESubActivityType {
  qian_dao = 1,
  dui_huan_shop = 2,
  task = 3,
  li_bao_shop = 7,
}

/** What a row of the table `ActivityReward` is for. */
export enum EActivityRewardType {
  qian_dao = 1,
}

/*
 * Connects the fields of a server message to the objects that hold their state. One lookup turns a
 * field name into a kind, the other turns a kind into a new, still empty info object. Both read
 * the same table, so a new sub-activity needs just one more entry, and both answer undefined for
 * what the table lacks.
 */
import { ESubActivityType } from './ActivityConst.ts';
import type { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';
import { SubActivityDanceDrawInfo } from './SubActivityDanceDrawInfo.ts';
import { SubActivityDuiHuanShopInfo } from './SubActivityDuiHuanShopInfo.ts';
import { SubActivityLimitLiBaoInfo } from './SubActivityLimitLiBaoInfo.ts';
import { SubActivityProgressRwdInfo } from './SubActivityProgressRwdInfo.ts';
import { SubActivityQiandaoInfo } from './SubActivityQiandaoInfo.ts';
import { SubActivityRankInfo } from './SubActivityRankInfo.ts';
import { SubActivityTaskInfo } from './SubActivityTaskInfo.ts';
import { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';
import { SubActivityZhuanPanInfo } from './SubActivityZhuanPanInfo.ts';

/** Kind and class of each sub-activity, by its field name in `ActivityGroup`. */
const KINDS: Record<string, readonly [kind: ESubActivityType, make: new () => SubActivityBaseInfo]> = {
  sign: [ESubActivityType.qian_dao, SubActivityQiandaoInfo],
  shop: [ESubActivityType.dui_huan_shop, SubActivityDuiHuanShopInfo],
  task: [ESubActivityType.task, SubActivityTaskInfo],
  rank: [ESubActivityType.rank, SubActivityRankInfo],
  progressRwd: [ESubActivityType.progress_reward, SubActivityProgressRwdInfo],
  gift: [ESubActivityType.li_bao_shop, SubActivityLimitLiBaoInfo],
  fund: [ESubActivityType.zhan_ling, SubActivityZhanlingInfo],
  danceDraw: [ESubActivityType.wu_hui_draw, SubActivityDanceDrawInfo],
  draw: [ESubActivityType.zhuan_pan_draw, SubActivityZhuanPanInfo],
};

/** Undefined for a field that this version of the client does not know. */
export const getSubActivityTypeByProperty = (field: string): ESubActivityType | undefined => KINDS[field]?.[0];

/**
 * Makes a new object on each call; the caller has to keep it and fill it.
 */
export function createSubActivityInfo(kind: ESubActivityType): SubActivityBaseInfo | undefined {
  // The empty array stands in when no entry matches, so `Info` is undefined and the result is too,
  // instead of the destructuring throwing.
  const [, Info] = Object.values(KINDS).find(([own]) => own === kind) ?? [];
  return Info && new Info();
}

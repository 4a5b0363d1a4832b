import { ESubActivityType } from './ActivityConst.ts';
import type { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';
import { SubActivityDuiHuanShopInfo } from './SubActivityDuiHuanShopInfo.ts';
import { SubActivityLimitLiBaoInfo } from './SubActivityLimitLiBaoInfo.ts';
import { SubActivityQiandaoInfo } from './SubActivityQiandaoInfo.ts';
import { SubActivityTaskInfo } from './SubActivityTaskInfo.ts';

/** By the fields in which the server tells them. */
const FIELDS: Record<string, ESubActivityType> = {
  sign: ESubActivityType.qian_dao,
  shop: ESubActivityType.dui_huan_shop,
  task: ESubActivityType.task,
  gift: ESubActivityType.li_bao_shop,
};

const CLASSES: Record<ESubActivityType, new () => SubActivityBaseInfo> = {
  [ESubActivityType.qian_dao]: SubActivityQiandaoInfo,
  [ESubActivityType.dui_huan_shop]: SubActivityDuiHuanShopInfo,
  [ESubActivityType.task]: SubActivityTaskInfo,
  [ESubActivityType.li_bao_shop]: SubActivityLimitLiBaoInfo,
};

/** None for a part that this version of the game does not know. */
export const getSubActivityTypeByProperty = (field: string): ESubActivityType | undefined => FIELDS[field];

export const createSubActivityInfo = (kind: ESubActivityType): SubActivityBaseInfo => new CLASSES[kind]();

import { EVipPrivilege } from '#shell/data/ShopConst';
import { VipPrivilegeJson } from '#shell/tables/VipPrivilegeJson';
import { Language } from '#shell/text/Language';

export interface PrivilegeText {
  text: string;
  value: string;
  /** Stands after the value. */
  unit?: string;
}

const TEXTS: Record<EVipPrivilege, (value: number) => PrivilegeText> = {
  [EVipPrivilege.doubleSpeed]: (value) => ({ text: '开放', value: String(value), unit: '倍速' }),
  [EVipPrivilege.maxHp]: (value) => ({ text: '体力上限', value: `+${value}` }),
  [EVipPrivilege.maxHp2]: (value) => ({ text: '体力上限', value: `+${value}` }),
  [EVipPrivilege.addSweep]: (value) => ({ text: '每日游历次数', value: `+${value}` }),
  [EVipPrivilege.addSweep2]: (value) => ({ text: '每日游历次数', value: `+${value}` }),
  [EVipPrivilege.addTansuo]: (value) => ({ text: '游历奖励', value: `+${value}%` }),
  [EVipPrivilege.addTansuoTime]: (value) => ({ text: '游历最大时长', value: `+${value}%` }),
  [EVipPrivilege.freeAd]: () => ({ text: '免广告', value: '' }),
};

/** Texts that several screens of the shop write. */
export const ShopUtil = {
  getPriceStr: (price: number): string => Language.getStrByStr('{num}元', { num: price }),

  /** A line for each privilege of a card. */
  getShopCardDesc(privileges: readonly EVipPrivilege[]): PrivilegeText[] {
    return privileges.flatMap((id) => {
      const row = VipPrivilegeJson.getData(id);
      if (!row) return [];
      const { text, value, unit } = TEXTS[id](row.privilegeValue);
      return [{ text: Language.getStrByStr(text), value, unit: unit && Language.getStrByStr(unit) }];
    });
  },
};

/*
 * Turns shop data into text for display. Prices go through one translated template. For a card's
 * privileges, each id is looked up in the privilege table, its number is formatted by the matching
 * entry of a text table, and the resulting lines are split into three parallel lists.
 */
import { EVipPrivilege } from '#shell/data/ShopConst';
import { VipPrivilegeJson } from '#shell/tables/VipPrivilegeJson';
import { Language } from '#shell/text/Language';

interface PrivilegeText {
  text: string;
  value: string;
  /** Shown after the value. */
  unit?: string;
}

/**
 * The `Record` type demands an entry for each privilege, so a new enum member without a text fails
 * to compile.
 */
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

/** Texts shared by the shop's screens. */
export const ShopUtil = {
  getPriceStr: (price: number): string => Language.getStrByStr('{num}元', { num: price }),

  /** One line per privilege of a card: `strs[i]`, then `values[i]`, then `strs2[i]` where the value has a unit. */
  getShopCardDesc(privileges: readonly EVipPrivilege[]): { strs: string[]; strs2: string[]; values: string[] } {
    const lines = privileges.flatMap((id) => {
      const row = VipPrivilegeJson.getData(id);
      return row ? [TEXTS[id](row.privilegeValue)] : [];
    });
    // Stays sparse so that indexes match the other lists: privileges `maxHp`, `doubleSpeed` leave
    // index 0 empty and put the unit at index 1.
    const strs2: string[] = [];
    lines.forEach(({ unit }, i) => {
      if (unit) strs2[i] = Language.getStrByStr(unit);
    });
    return {
      strs: lines.map(({ text }) => Language.getStrByStr(text)),
      strs2,
      values: lines.map(({ value }) => value),
    };
  },
};

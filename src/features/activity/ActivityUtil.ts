import { EItemID } from '#shell/data/ItemConst';
import { singleton } from '#shell/events/singleton';
import type { PanelName, PanelWithData } from '#shell/PanelName';
import { Language } from '#shell/text/Language';
import type { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import type { ActivityMainInfo } from './ActivityMainInfo.ts';
import type { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** The ball's panels. Its progress rewards have none: they are part of the draw panel. */
const PANELS: Partial<Record<ESubActivityType, PanelName>> = {
  [ESubActivityType.qian_dao]: 'PrefabUI_WuhuiSignPanel',
  [ESubActivityType.dui_huan_shop]: 'PrefabUI_WuhuiDuiHuanShopPanel',
  [ESubActivityType.task]: 'PrefabUI_WuhuiTaskPanel',
  [ESubActivityType.rank]: 'PrefabUI_WuhuiRankPanel',
  [ESubActivityType.li_bao_shop]: 'PrefabUI_WuhuiLiBaoShopPanel',
  [ESubActivityType.zhan_ling]: 'PrefabUI_WuhuiZhanlingPanel',
  [ESubActivityType.wu_hui_draw]: 'PrefabUI_WuhuiChoujiangPanel',
};

const DRAW_COSTS: Record<EActivityType, EItemID> = {
  [EActivityType.qing_dian_wu_hui]: EItemID.WuhuiVoucher,
  [EActivityType.lucky_zhuan_pan]: EItemID.LuckyCoin,
};

/** The open "activity has ended" dialog. Panels that end at the same moment share it, and a logout forgets it. */
class EndNotice {
  answer: Promise<unknown> | null = null;
}

/** Opens the panels of activities, and holds the values that differ between activities. */
export const ActivityUtil = {
  enterMainPanel(info: ActivityMainInfo): void {
    const { activityId } = info;
    if (activityId === EActivityType.lucky_zhuan_pan) ui.open('PrefabUI_LuckyZhuanPanPanel');
    if (activityId !== EActivityType.qing_dian_wu_hui) return;
    if (info.isOpenActivity()) ui.open('PrefabUI_WuhuiMainPanel');
    else ui.open({ panel: 'PrefabUI_WuhuiPreviewPanel', data: { info } });
  },

  /** Whether the activity gets a page of the home banner instead of a side button. */
  isBigActivity: (id: EActivityType): boolean => id === EActivityType.qing_dian_wu_hui,

  getActivityPreviewPanelName: (id: EActivityType) =>
    id === EActivityType.qing_dian_wu_hui ? 'PrefabUI_WuhuiPreviewPanel' : null,

  enterSubMainPanel(info: SubActivityBaseInfo): void {
    const panel = PANELS[info.activityType];
    if (!panel || info.mainActivityId !== EActivityType.qing_dian_wu_hui) return;
    // `activityType` decides both the panel and the subclass of `info`.
    ui.open({ panel, data: { info } } as PanelWithData);
  },

  /** The item that pays for a draw, or null for an activity without one. */
  getSubActivityDrawCostItemId: (id: EActivityType): EItemID | null => DRAW_COSTS[id] ?? null,

  /** Prefix of the sprite names of the rank panel. */
  getActivityRankImgPrefixUrl: (id: EActivityType): string => (id === EActivityType.qing_dian_wu_hui ? 'wuhui' : ''),

  /** Display name of the activity's battle pass. */
  getSubActivityZhanLingName(id: EActivityType): string {
    return Language.getStrByStr(id === EActivityType.qing_dian_wu_hui ? '舞会手册' : '战令');
  },

  getActivityRankRuleStr(id: EActivityType): string {
    if (id !== EActivityType.qing_dian_wu_hui) return '';
    const lines = [
      '1.根据魅力值进行排名，魅力值相同，<color=#159535>先达到的排名高</color>。',
      '2.奖励在活动结束后通过邮件发放。',
    ];
    return lines.map((line) => Language.getStrByStr(line)).join('\n');
  },

  /** Shows that the activity has ended, and then closes the panel. */
  async doActivityCdComplete(panel: UIBase): Promise<void> {
    const notice = singleton(EndNotice);
    notice.answer ??= confirm({ text: Language.getStrByStr('活动已结束!'), showNo: false, showClose: false });
    await notice.answer;
    notice.answer = null;
    panel.closeSelf();
  },
};

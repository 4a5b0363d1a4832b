/*
 * Fills a list with one row for each star a fashion can have and passes the same fashion to all of
 * them. The rows decide for themselves whether their level is reached.
 */
import { bindView, List } from '#engine';
import { MOST_STARS } from '#shell/rules/fashionGrowth';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_FashionSkillDetailPanel } from '#views';
import type { FashionInfo } from './FashionInfo.ts';
import { PrefabUI_FashionSkillDetailItem } from './PrefabUI_FashionSkillDetailItem.ts';

interface OpenData {
  fashionInfo: FashionInfo;
  /** Shows every level as reached. */
  isPreView?: boolean;
}

/** The effect of a fashion's skill at each star. */
export class PrefabUI_FashionSkillDetailPanel extends UIBase {
  override onUIOpen({ fashionInfo, isPreView = false }: OpenData): void {
    const { skillList } = bindView<auto_PrefabUI_FashionSkillDetailPanel>(this.node);
    const list = skillList.get(List) as List;
    // Rows count from 0 and levels from 1. The callback is in place before the count asks for
    // rows.
    list.render = (row, i) =>
      row.get(PrefabUI_FashionSkillDetailItem)?.onBaseRender({ fashionInfo, level: i + 1, isPreView });
    list.count = MOST_STARS;
  }
}

import { bindView, List } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_MythicalBeastDetailSkillPanel } from '#views';
import type { BeastInfo } from './BeastInfo.ts';
import { PrefabUI_MythicalBeastDetailSkillItem } from './PrefabUI_MythicalBeastDetailSkillItem.ts';

const STAGES = 5;

interface Opening {
  info?: BeastInfo;
  /** Shows a beast by id, with no stage locked. */
  id?: number;
}

/** What a beast's skill does, stage by stage. */
export class PrefabUI_MythicalBeastDetailSkillPanel extends UIBase {
  override onUIOpen({ info, id = 0 }: Opening): void {
    const list = bindView<auto_PrefabUI_MythicalBeastDetailSkillPanel>(this.node).list.get(List) as List;
    list.render = (row, i) => row.get(PrefabUI_MythicalBeastDetailSkillItem)?.refreshView(info, i + 1, id);
    list.count = STAGES;
  }
}

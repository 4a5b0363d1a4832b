/*
 * Shows the icon of one bonus, looked up by id, and opens its description at level 1 on a tap.
 */
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { BonusInfo } from '../heroes/BonusInfo.ts';
import { BonusManager } from '../heroes/BonusManager.ts';

/** A bonus that is the prerequisite of another. A tap shows its description. */
export class PrefabTip_BulletAdditionItem extends UIBase {
  private info: BonusInfo | undefined;

  protected override onUIEnable(): void {
    this.onTapEvent(this.node, () => {
      const { info, node } = this;
      if (!info) return;
      ui.open({ panel: 'PrefabTip_BonusDesc', data: { desc: info.getDesc(1), name: info.getName(), target: node } });
    });
  }

  refreshView(id: number): void {
    // When the id isn't found, `info` becomes undefined and a tap does nothing until another
    // refreshView finds a bonus.
    this.info = BonusManager.getInstance().data_all.getInfoById(id);
    if (this.info) this.setSpriteFrame(this.node.child('icon'), this.info.getIcon());
  }
}

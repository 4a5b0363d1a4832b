/*
 * Draws the icon of one monster in the chapter's list and opens a tip with its name and
 * description on a tap.
 */
import { enemyIcon } from '#battle/enemies/enemyIcon';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';

/** A monster's icon; a tap shows its description. */
export class PrefabUI_StageEnemyItem extends UIBase {
  private id = 0;

  protected override onUIEnable(): void {
    this.onTapEvent(this.node, () => {
      // Looked up at the tap, so the tip matches the id of the latest refreshView.
      const { name = '', desc = '' } = EnemyJson.getData(this.id) ?? {};
      const data = { target: this.node, title: name, desc };
      ui.open({ panel: 'PrefabTip_PopDesc2', data });
    });
  }

  refreshView(id: number, scene: number): void {
    this.id = id;
    this.setSpriteFrame(this.node.child('icon_enemy'), enemyIcon(id, scene));
  }
}

/*
 * Shows monsters new to the player in a banner with icon, name and description. onUIOpen passes
 * the ids to the inherited introduce, and draw fills the view for a single id.
 */
import { bindView } from '#engine';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabUI_EnemyInfoTip } from '#views';
import { enemyIcon } from '../enemies/enemyIcon.ts';
import { SideBanner } from './SideBanner.ts';

/** Introduces monsters that appear for the first time in this run. */
export class PrefabUI_EnemyInfoTip extends SideBanner {
  private view!: auto_PrefabUI_EnemyInfoTip;
  private sceneId = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ enemyIds, sceneId }: { enemyIds: number[]; sceneId: number }): void {
    // Stored before introduce, so that draw picks the icon for this scene and not for the default
    // 1.
    this.sceneId = sceneId;
    this.introduce(this.view.enemy_intro, enemyIds);
  }

  protected draw(id: number): void {
    const { icon_enemy, lb_enemyName, lb_enemyDesc } = this.view;
    const row = EnemyJson.getData(id);
    this.setSpriteFrame(icon_enemy, enemyIcon(id, this.sceneId));
    // Without a table row, name and description become empty texts.
    this.setText(lb_enemyName, Language.getStrByStr(row?.name ?? ''));
    this.setText(lb_enemyDesc, Language.getStrByStr(row?.desc ?? ''));
  }
}

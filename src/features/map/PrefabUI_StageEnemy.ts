/*
 * Fills the panel from the tables for the chapter passed in, and lists its monsters through a List
 * whose cells are PrefabUI_StageEnemyItem. The render callback reads `_enemyIds` and `_sceneId`,
 * so onUIOpen sets both before it sets the list's count. What the button does beyond closing the
 * panel is up to the caller's `cb`.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { stageName } from '#battle/levels/stageTitle';
import { bindView, List, type Node } from '#engine';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { LevelJson } from '#shell/tables/LevelJson';
import { StageJson } from '#shell/tables/StageJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_StageEnemy } from '#views';
import { PrefabUI_StageEnemyItem } from './PrefabUI_StageEnemyItem.ts';

/** The numbers of the monster columns in a `Level` row. */
const KINDS = [1, 2, 3, 4, 5] as const;

/** A chapter's boss and monsters, with a button that moves the camp there. */
export class PrefabUI_StageEnemy extends UIBase {
  private view!: auto_PrefabUI_StageEnemy;
  private list!: List;
  private _enemyIds: readonly number[] = [];
  private _sceneId = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list = this.view.sc.get(List) as List;
    this.list.render = (cell: Node, index: number) => {
      // An index without a monster falls back to id 0.
      cell.get(PrefabUI_StageEnemyItem)?.refreshView(this._enemyIds[index] ?? 0, this._sceneId);
    };
  }

  override onUIOpen({ stage, cb }: { stage: number; cb?: () => void }): void {
    const { lb_stageNames, lb_maxLevel, lb_bossName, lb_bossDesc, icon_boss, btn_go } = this.view;
    // A chapter without a table row still opens, with boss 0, zero levels and scene 1.
    const { boss = 0, levelNum: num = 0, scene = 1 } = StageJson.getData(stage) ?? {};
    const { name = '', desc = '' } = EnemyJson.getData(boss) ?? {};
    this._sceneId = scene;
    this.setText(lb_stageNames, `${stage}-${stageName(stage)}`);
    this.setText(lb_maxLevel, Language.getStrByStr('最高层数：{num}', { num }));
    this.setText(lb_bossName, Language.getStrByStr(name));
    this.setText(lb_bossDesc, Language.getStrByStr(desc));
    this.setSpriteFrame(icon_boss, `enemyIcon_${boss}_1`);
    this._enemyIds = monstersOf(stage);
    this.list.count = this._enemyIds.length;
    // The button is pointless for the chapter where the camp already is, so it is hidden there.
    btn_go.active = stage !== LevelManager.getInstance().level_normal.stage;
    this.onTapEvent(btn_go, () => {
      // The panel closes before `cb` runs, so it is not left on top of whatever the callback
      // starts.
      this.closeSelf();
      cb?.();
    });
  }
}

/** The distinct monster kinds of a chapter, in order of first appearance. */
function monstersOf(stage: number): number[] {
  const ids = (LevelJson.getStageLevels(stage) ?? []).flatMap((row) =>
    KINDS.map((kind) => row[`enemy${kind}_id`] ?? 0),
  );
  // Unused columns read as 0 and are dropped. Rows with the ids 3, 5, 0 and 5, 7, 0 give 3, 5, 7:
  // the Set keeps the first occurrence of each.
  return [...new Set(ids)].filter((id) => id > 0);
}

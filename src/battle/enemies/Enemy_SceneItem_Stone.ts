import { HomeSceneJson } from '#shell/tables/HomeSceneJson';
import { SceneStone } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';

/** A stone that scrolls with the field and disappears in the attack phase once it is in the last row. */
export class Enemy_SceneItem_Stone extends SceneStone {
  protected readonly pictures = 'stoneIcon_';

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_STONE);
  }

  setScene(sceneId: number): void {
    const frames = HomeSceneJson.getData(sceneId)?.stone ?? [];
    this._stoneFrameId = frames[Math.floor(Math.random() * frames.length)] ?? 1;
    this.refreshShow();
  }

  override checkAttack(): boolean {
    if (this.isAtEnd) this.leave();
    return false;
  }
}

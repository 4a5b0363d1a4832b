import { SceneStone } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';

/** Sprite number by scene, starting with scene 1. */
const FRAMES = [1, 2, 3, 3, 4, 4, 5, 5] as const;

/** A stone that does not scroll. */
export class Enemy_SceneItem_StaticStone extends SceneStone {
  protected readonly pictures = 'staticStoneIcon_';

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_STATICSTONE);
  }

  setScene(sceneId: number): void {
    this._stoneFrameId = FRAMES[sceneId - 1] ?? 1;
    this.refreshShow();
  }
}

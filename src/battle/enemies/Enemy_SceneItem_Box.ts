/*
 * Drops a box onto its cell and pays out its bullets at the first hit. Both `fill` and
 * `setSaveObj` set the content and choose the sprites, but only `fill` plays the drop. An opened
 * box gives up its cell at once and stays visible for a moment before it leaves. One that reaches
 * the last row unopened leaves without paying.
 */
import { tween, tweens } from '#engine';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { ui } from '#ui/panels/ui';
import { battleClock } from '../core/BattleClock.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { RecordManager } from '../levels/RecordManager.ts';
import type { EnemySave } from './Enemy_Base.ts';
import { Enemy_SceneItem } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';
import { shake } from './shake.ts';

interface BoxSave extends EnemySave {
  bulletId: number;
  bulletNum: number;
  bulletQuality: number;
  isDog: number;
}

const NEW_BULLET_TIP = 'PrefabUI_BulletNewInfoTip';
/** Seconds of game time for which an opened box stays visible. */
const OPEN_SECONDS = 0.8;
/**
 * The figure's starting height within its node, not an offset from its resting place.
 */
const DROP_HEIGHT = 250;

/** A box with bullets for the run. */
export class Enemy_SceneItem_Box extends Enemy_SceneItem {
  bulletId = 0;
  bulletNum = 1;
  bulletQuality = 0;
  /** 1 for a box brought by a partner, which has its own sprite. */
  isDog = 0;

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_BOX);
  }

  /** Sets its content and plays the drop onto its cell. */
  fill(bulletId: number, isDog = 0): void {
    this.bulletId = bulletId;
    this.isDog = isDog;
    this.resetView();
    this.playDrop();
  }

  private resetView(): void {
    for (const [name, dog] of [
      ['normal', 0],
      ['open_normal', 0],
      ['dog', 1],
      ['open_dog', 1],
    ] as const) {
      const look = this.node.find(name);
      // Each look has a closed and an open sprite; both are switched here, so opening the box
      // later doesn't need to know the look.
      if (look) look.active = this.isDog === dog;
    }
    this.showByQuality();
  }

  /** Shows the closed box, which looks the same at every quality. */
  private showByQuality(): void {
    this.showOpen(false);
  }

  private showOpen(open: boolean): void {
    const closed = this.node.find('nd_close');
    const opened = this.node.find('nd_open');
    if (closed) closed.active = !open;
    if (opened) opened.active = open;
  }

  private playDrop(): void {
    const { body, isDog, node } = this;
    const shadow = node.child('shadow');
    // Read before the figure is raised, so that the fall ends where the figure stood.
    const rest = body.y;
    if (shadow) shadow.active = false;
    body.y = DROP_HEIGHT;
    tween(body)
      .to(timeBySpeed(0.12), { y: rest }, { easing: 'quadIn' })
      .call(() => {
        // The shake, the shadow and the effect wait for the landing; the squash and stretch
        // follow.
        if (isDog) shake('lit');
        if (shadow) shadow.active = true;
        EffecManager.getInstance().showEffect_ByType(EEffect_Type.BoxShow, 0, 0, 1, node);
      })
      .to(timeBySpeed(0.1), { scaleX: 1.3, scaleY: 0.7 })
      .to(timeBySpeed(0.1), { scaleX: 0.7, scaleY: 1.3 })
      .to(timeBySpeed(0.1), { scaleX: 1, scaleY: 1 })
      .start();
  }

  override beAttack(): boolean {
    const { data, node, cell, body } = this;
    if (data.isDie || !cell) return false;
    // Must come before `clearCell`, because the effect needs the cell.
    this.getBox();
    data.isDie = true;
    this.clearCell();
    tweens.stopTarget(body);
    // The hit may interrupt the landing in the middle of a squash, for example at 1.3 by 0.7.
    body.setScale(1);
    this.showOpen(true);
    node.setScale(0.4);
    tween(node).to(0.5, { scale: 1 }, { easing: 'backOut' }).start();
    // Until then the box is only a picture: its cell is cleared and `isDie` turns further hits
    // away.
    battleClock.after(OPEN_SECONDS, () => this.leave());
    return true;
  }

  private getBox(): void {
    const { bulletId, bulletNum, cell } = this;
    if (cell) EffecManager.getInstance().showEffect_GetBullet(cell, bulletId, bulletNum);
    GameData.getInstance().addBullet(bulletId, bulletNum);
    RecordManager.getInstance().getBullet(bulletNum);
    const guide = GuideManager.getInstance();
    // The tip is for real bullet ids that the guide hasn't shown yet.
    if (bulletId <= 0 || guide.hasShowNewBullet(bulletId)) return;
    guide.reqShowBulletIdS(bulletId);
    // A tip that is already open receives the new id by event instead of being opened again.
    if (ui.hasOpen(NEW_BULLET_TIP)) eventer.emit('showBulletNew', bulletId);
    else ui.open({ panel: NEW_BULLET_TIP, data: { ids: [bulletId] } });
  }

  /** It is lost when it reaches the last row. */
  override checkAttack(): boolean {
    if (this.isAtEnd && !this.data.isDie) this.leave();
    return false;
  }

  override getSaveObj(): BoxSave {
    const { bulletId, bulletNum, bulletQuality, isDog } = this;
    return { ...super.getSaveObj(), bulletId, bulletNum, bulletQuality, isDog };
  }

  override setSaveObj(save?: Partial<BoxSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    this.bulletId = save.bulletId ?? 0;
    this.bulletNum = save.bulletNum ?? 1;
    this.bulletQuality = save.bulletQuality ?? 0;
    this.isDog = save.isDog ?? 0;
    // The sprites depend on `isDog`, so they are refreshed after it is restored. The box appears
    // closed and in place.
    this.resetView();
  }
}

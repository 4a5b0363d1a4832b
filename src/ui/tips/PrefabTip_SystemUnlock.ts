/*
 * Hides the button of a newly unlocked feature, pops up a card with its icon and name, and waits
 * for a tap. The tap sends a second icon to the button's place, after which the panel closes and
 * calls back. The button is hidden and shown by events, and the showing is tied to the panel being
 * disabled, so it happens however the panel closes. One busy flag covers both the pop-up and the
 * flight.
 */
import { bindView, Camera, type Node, tween, tweens } from '#engine';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemUnlockComponent } from '#shell/data/SystemUnlockComponent';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { SystemUnlockJson } from '#shell/tables/SystemUnlockJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_SystemUnlock } from '#views';
import { playSound } from '../audio.ts';
import { UIBase } from '../panels/UIBase.ts';
import { uiHooks } from '../uiHooks.ts';

/** Features that are entered through the camp's dungeon building. */
const IN_DUNGEON: number[] = [ESystem_ID.DailyChallenge, ESystem_ID.Tower];

/** Announces an unlocked feature; after a tap its icon flies to the feature's button. */
export class PrefabTip_SystemUnlock extends UIBase {
  private view!: auto_PrefabTip_SystemUnlock;
  /**
   * True while the card pops up and from the accepted tap onwards. The flight leaves it set; the
   * next opening clears it when its pop-up ends.
   */
  private isBusy = false;
  /** The feature whose button is hidden until the icon lands. */
  private hidden = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ id, cb }: { id: number; cb?: () => void }): void {
    const { ndShow, back, icon, icon_fly, rt_name } = this.view;
    // Kept in a field because onUIDisable gets no arguments and must name the same feature in its
    // event.
    this.hidden = id;
    eventer.emit(GameEvent.EVENT_HIDE_SYSTEMNODE, id);
    const name = Language.getStrByStr(SystemUnlockJson.getData(id)?.name ?? '');
    this.setRichText(
      rt_name,
      Language.getStrByStr('<color=#ffa300>{name}</color><color=#ffffff>已解锁</color>', { name }),
    );
    for (const picture of [icon, icon_fly]) this.setSpriteFrame(picture, `systemIcon_${id}`);
    // The flying icon stays invisible until fly gives it the size of the icon on the card.
    icon_fly.scale = 0;
    ndShow.active = true;
    back.active = true;
    uiHooks.dropOffers();
    playSound('reward');
    this.isBusy = true;
    tween(ndShow.setScale(0))
      .to(0.3, { scale: 1 }, { easing: 'backOut' })
      .call(() => {
        this.isBusy = false;
      })
      .start();
    this.onTapEvent(back, () => this.fly(id, cb));
  }

  /** Restores the button even if the panel was closed from outside. */
  protected override onUIDisable(): void {
    // Stopping the tweens also drops their final steps, so a panel closed in mid-flight does not
    // close again or call back later.
    for (const node of [this.view.ndShow, this.view.icon_fly]) tweens.stopTarget(node);
    eventer.emit(GameEvent.EVENT_SHOW_SYSTEMNODE, this.hidden);
  }

  private fly(id: number, done?: () => void): void {
    if (this.isBusy) return;
    this.isBusy = true;
    const { ndShow, back, icon, icon_fly } = this.view;
    ndShow.active = false;
    back.active = false;
    const end = (): void => {
      this.closeSelf();
      done?.();
    };
    // A feature can have several registered nodes; the last one is the destination. With none, the
    // panel closes and calls back at once.
    const target = SystemUnlockComponent.mapSystemNode.get(id)?.at(-1);
    if (!target) {
      end();
      return;
    }
    const from = icon.toWorld();
    const to = Camera.screenPositionOf(target);
    // The tween changes the icon's local position, so the destination is converted into the space
    // of its parent, whereas the start is set in world coordinates.
    const position = (icon_fly.parent as Node).toLocal(to.x, to.y);
    icon_fly.setScale(icon.scaleX).setWorldPosition(from.x, from.y);
    // Shrinks first and travels afterwards, 1 second in all; an icon at scale 1.5 flies at 0.9.
    tween(icon_fly)
      .to(0.2, { scale: icon.scaleX * 0.6 })
      .to(0.8, position, { easing: 'cubicInOut' })
      .call(() => {
        // These features have no entrance of their own in the camp, so the player is pointed to
        // the dungeon before the callback runs.
        if (IN_DUNGEON.includes(id)) uiHooks.pointAtDungeon();
        end();
      })
      .start();
  }
}

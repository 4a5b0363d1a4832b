/*
 * Draws one card of the tower strip in the state the tower panel asks for. The public methods all
 * pass through clear, which stops running tweens and hides the optional nodes, and then switch on
 * what their state needs. The two animations report their end through a callback. A tapped chest
 * instead emits a global event, which the panel answers with the server request. Enemy previews
 * are worked out from the floor's formation row, and their spines load asynchronously.
 */
import { EEnemy_Action } from '#battle/enemies/EnemyConst';
import { bossOf } from '#battle/levels/LevelData_Tower';
import { bindView, type Node, tween, tweens } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { isChestFloor } from '#shell/rules/floors';
import { EndlessTowerFormationJson, type EndlessTowerFormationRow } from '#shell/tables/EndlessTowerFormationJson';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { HomeSceneJson } from '#shell/tables/HomeSceneJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_TowerItem } from '#views';

/** The x offset of a door wing when closed and when open. */
const WING = { closed: 66, open: 200 };
/** The y positions between which the chest drops. */
const CHEST = { from: -150, to: -280 };
/** Formation codes up to this one are monster ids. */
const LAST_MONSTER = 99;

/** The card of a tower floor: a locked door, a preview of its enemies or chest, or a "cleared" stamp. */
export class PrefabUI_TowerItem extends UIBase {
  private view!: auto_PrefabUI_TowerItem;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  /**
   * The tap stays registered whatever the card shows; onTapBox decides from the chest's state
   * whether it counts.
   */
  protected override onUIEnable(): void {
    this.onTapEvent(this.view.nd_box, () => this.onTapBox());
  }

  /**
   * Puts the wings back to x -66 and 66, because an earlier showOpenAnim may have left them at
   * -200 and 200.
   */
  showLock(floor: number): void {
    const { nd_locked, nd_lock, left, right } = this.view;
    this.clear(floor);
    nd_locked.active = true;
    nd_lock.active = true;
    // showOpenAnim fades the padlock to 0 and clear does not restore its opacity, so without this
    // line a reused card would show a door with no padlock.
    nd_lock.opacity = 255;
    left.x = -WING.closed;
    right.x = WING.closed;
  }

  /** The padlock vanishes, the wings slide apart. */
  showOpenAnim(floor: number, done: () => void): void {
    const { nd_lock, open, left, right } = this.view;
    // Starting from the locked state gives the tweens known start values and stops a fade that is
    // still running on the padlock.
    this.showLock(floor);
    // Runs once the 0.4 second fade is over. Both wings take 0.5 seconds, so a callback on the
    // right one is enough to mark the end, about 0.9 seconds after the start.
    const slide = (): void => {
      open.active = true;
      playSound('towerOpen');
      tween(left).to(0.5, { x: -WING.open }).start();
      tween(right)
        .to(0.5, { x: WING.open })
        .call(() => {
          // The floor's content is built before done runs, so the caller finds the card in its
          // final state.
          this.refreshView(floor);
          done();
        })
        .start();
    };
    tween(nd_lock).to(0.4, { opacity: 0 }).call(slide).start();
  }

  /** Plays the stamp on a floor that was just cleared. */
  showGotAnim(floor: number, done: () => void): void {
    const { next, nd_get, img_get, lb_get } = this.view;
    this.clear(floor);
    next.active = true;
    nd_get.active = true;
    if (isChestFloor(floor)) {
      // A chest floor gets no stamp tween: its chest simply appears open at the resting place, and
      // done follows after 0.3 seconds.
      this.showChest(true);
      this.scheduleOnce(done, 0.3);
      return;
    }
    // The stamp starts at four times its size and shrinks to normal, overshooting slightly through
    // backOut.
    tween(img_get.setScale(4)).to(0.3, { scale: 1 }, { easing: 'backOut' }).start();
    // Keeps the label invisible during its 0.2 second delay; otherwise it would stand there at
    // double size before its turn. The label ends last, at 0.5 seconds, so it carries done.
    lb_get.opacity = 0;
    tween(lb_get.setScale(2)).delay(0.2).to(0.3, { scale: 1, opacity: 255 }, { easing: 'backOut' }).call(done).start();
  }

  /**
   * A finished floor shows just the stamp. An open one shows its chest, or its rewards and
   * enemies.
   */
  refreshView(floor: number, isDone = false): void {
    const { open, next, nd_get } = this.view;
    this.clear(floor);
    open.active = !isDone;
    next.active = isDone;
    nd_get.active = isDone;
    if (isDone) return;
    if (isChestFloor(floor)) {
      this.dropChest();
      return;
    }
    const row = EndlessTowerJson.getData(floor);
    // A floor without a row falls back to formation id 0, and the check below then ends the
    // preview with a warning instead of an exception.
    const formation = EndlessTowerFormationJson.getData(row?.fomation ?? 0);
    if (!row || !formation || formation.posArr.length === 0) {
      console.warn(`试炼塔第${floor}层没有怪物`);
      return;
    }
    this.showRewards(row.items);
    this.showEnemies(formation, row.scene);
  }

  /** Resets the card to only the door and the floor's name. */
  private clear(floor: number): void {
    const { nd_door, open, next, nd_locked, nd_lock, nd_get, nd_info, nd_box, lb_stage, img_get, lb_get } = this.view;
    // Tweens are stopped before the values are reset, since a running one would overwrite them on
    // its next step.
    for (const node of [nd_lock, img_get, lb_get, nd_box]) tweens.stopTarget(node);
    // showGotAnim enlarges the stamp and its label, and dropChest squashes the chest, so a tween
    // stopped halfway would leave them distorted.
    for (const node of [img_get, lb_get, nd_box]) node.setScale(1).opacity = 255;
    for (const node of [open, next, nd_locked, nd_lock, nd_get, nd_info, nd_box]) node.active = false;
    nd_door.active = true;
    this.setText(lb_stage, Language.getStrByStr('第{num}层', { num: floor }));
  }

  // ---- preview -----------------------------------------------------------------------------------------------------

  private showRewards(items: readonly ItemCount[]): void {
    this.view.nd_info.active = true;
    // The number of icons is fixed by the view. With two items, the third icon and those after it
    // are hidden; items beyond the last icon are not shown.
    this.view.nd_reward.children.forEach((icon, i) => {
      const item = items[i];
      icon.active = item !== undefined;
      if (item) icon.get(ItemComponent)?.show({ id: item[0], num: item[1] });
    });
  }

  /**
   * Picks up to four different enemies plus a boss. Without a boss, mainId 3 and codes 3, 5, 5,
   * 120 give placed 3, 5, 5 and kinds 3, 5. Enemy 3 then takes the main slot, 5 the next one, and
   * the last two slots are hidden.
   */
  private showEnemies(formation: EndlessTowerFormationRow, scene: number): void {
    const { nd_boss, spine_boss, nd_enemy, nd_enemy0, nd_enemy1, nd_enemy2 } = this.view;
    const boss = bossOf(formation);
    const placed = formation.posArr.map(([code]) => code).filter((code) => code <= LAST_MONSTER);
    // In a boss fight the enemies listed in enemyBorn come first, so they get the small slots
    // ahead of those placed on the field.
    const born = boss > 0 ? formation.enemyBorn.map(([id]) => id) : [];
    const kinds = [...new Set([...born, ...placed])];
    // The boss has its own node, so the main slot stays empty beside it. Otherwise a mainId of 0
    // falls back to the first kind found.
    const main = boss > 0 ? 0 : formation.mainId || (kinds[0] ?? 0);
    nd_boss.active = boss > 0;
    if (boss > 0) showIdle(spine_boss, `enemy_${boss}_1`);
    const others = kinds.filter((id) => id !== main);
    [nd_enemy, nd_enemy0, nd_enemy1, nd_enemy2].forEach((node, i) => {
      // Slots 1 to 3 take others 0 to 2. A missing entry becomes 0, which hides the node, and a
      // fourth kind finds no slot.
      const id = i === 0 ? main : (others[i - 1] ?? 0);
      node.active = id > 0;
      if (id > 0) showIdle(node.find('spine_enemy') as Node, `enemy_${id}_${HomeSceneJson.lookOf(scene, id)}`);
    });
  }

  // ---- the chest of a tenth floor ----------------------------------------------------------------------------------

  private showChest(isOpened: boolean): void {
    const { nd_box, img_box_close, img_box_open, img_box_shade } = this.view;
    nd_box.active = true;
    nd_box.y = CHEST.to;
    img_box_close.active = !isOpened;
    img_box_open.active = isOpened;
    img_box_shade.active = isOpened;
  }

  /**
   * The closed chest falls from y -150 to -280, gets its shade on landing, then is squashed to 1.3
   * by 0.8 and springs back.
   */
  private dropChest(): void {
    const { nd_box, img_box_shade } = this.view;
    this.showChest(false);
    playSound('guaiwuqianjin');
    // Must follow showChest, which sets the resting position.
    nd_box.y = CHEST.from;
    tween(nd_box)
      .to(0.2, { y: CHEST.to }, { easing: 'quadIn' })
      .call(() => {
        img_box_shade.active = true;
      })
      .to(0.3, { scaleX: 1.3, scaleY: 0.8 })
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .start();
  }

  private onTapBox(): void {
    // The closed picture doubles as the state: showChest(true) hides it, so a second tap cannot
    // emit the event again.
    if (!this.view.img_box_close.active) return;
    this.showChest(true);
    ui.showLoadingUI(2);
    // Leaves the open chest in view for 0.3 seconds, under the loading screen, before the reward
    // is requested.
    this.scheduleOnce(() => {
      ui.hideLoadingUI();
      eventer.emit(GameEvent.EVENT_TOWER_OPENBOX);
    }, 0.3);
  }
}

/**
 * Plays the idle loop only if the armature was initialised. A node without the spine component is
 * passed over, and callers do not wait for the result.
 */
async function showIdle(node: Node, name: string): Promise<void> {
  const spine = node.get(SpineDelegateComponent);
  if (await spine?.initArmature(name)) spine?.play(EEnemy_Action.Idle, { loop: true });
}

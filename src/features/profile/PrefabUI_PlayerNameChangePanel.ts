/*
 * Asks for a new nickname, checks it and sends the request. The panel has two modes: opened as a
 * reminder, it ignores the back button and flies to the avatar icon when closed; otherwise it
 * closes in the usual way. The success callback only shows a message, and the user name event is
 * what closes the panel. The price and the free state are read anew through getters each time.
 */
import { bindView, EditBox, type Node, tween } from '#engine';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { nameLength, renamePrice } from '#shell/rules/playerName';
import { Language } from '#shell/text/Language';
import { TrieUtil } from '#shell/text/TrieUtil';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { PlayerIcon } from '#ui/widgets/PlayerIcon';
import type { auto_PrefabUI_PlayerNameChangePanel } from '#views';

/** Seconds in which the closing reminder flies to the avatar, where the name can be changed later. */
const FLIGHT = 0.3;

/** Changes the player's name. The first change is free. */
export class PrefabUI_PlayerNameChangePanel extends UIBase {
  private view!: auto_PrefabUI_PlayerNameChangePanel;
  /** Opened by the game as a reminder, not by the player. */
  private isRemind = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(data?: { isShowRemind?: boolean }): void {
    const { view } = this;
    this.isRemind = data?.isShowRemind ?? false;
    view.nd_remind.active = this.isRemind;
    view.clickToClose.active = !this.isRemind;
    view.lb_free.active = this.isFree;
    view.nd_costItem.active = !this.isFree;
    this.setText(view.lb_costItemNum, this.price);
    // One limit feeds both the box and its hint: a longest length of 7 gives the text 1~7.
    const len = nameLength().longest;
    const box = view.ed_playerName.get(EditBox) as EditBox;
    box.maxLength = len;
    box.placeholder = Language.getStrByStr('请输入1~{len}字昵称', { len });
    this.initEvent(GameEvent.EVENT_UPDATE_USER_NAME_DATA, this.closeSelf);
    this.onTapEvent(view.btn_back, () => {
      // For a reminder, btn_no and a name change are the ways out offered here.
      if (!this.isRemind) this.closeSelf();
    });
    this.onTapEvent(view.btn_yes, this.resetName);
    this.onTapEvent(view.btn_no, this.closeSelf);
  }

  protected override onUIDisable(): void {
    this.setEditorBoxText(this.view.ed_playerName, '');
  }

  protected override _playPanelHideAnim(done: () => void): void {
    // Each step may find nothing; without an icon the usual closing animation runs.
    const icon = UIManager.getInstance()?.topNode('nd_player')?.getAll(PlayerIcon)[0]?.node;
    if (this.isRemind && icon) this.flyTo(icon, done);
    else super._playPanelHideAnim(done);
  }

  private get isFree(): boolean {
    return GameData.getInstance().changeNameCount === 0;
  }

  private get price(): number {
    return renamePrice();
  }

  private flyTo(goal: Node, done: () => void): void {
    const { Panel } = this.view;
    const { x, y } = Panel;
    const seen = goal.toWorld();
    // Panel coordinates are relative to its parent, so the icon's world position is converted to
    // that space.
    const position = (Panel.parent as Node).toLocal(seen.x, seen.y);
    tween(Panel)
      .to(FLIGHT, { x: position.x, y: position.y, scale: 0 })
      .call(() => {
        // Puts the panel back where it was before the flight, so the next opening does not start
        // at the icon.
        Panel.setPosition(x, y);
        done();
      })
      .start();
  }

  private resetName(): void {
    const player = GameData.getInstance();
    // Checked before the name: with changeNameCount 0 no diamonds are needed, from 1 on the player
    // must hold the full price.
    if (!this.isFree && !ItemManager.getInstance().hasEnough(EItemID.DIAMOND, this.price, true)) return;
    const name = this.getEditorBoxStr(this.view.ed_playerName);
    if (name === player.nickName) toast('要更改的昵称不能与原名相同');
    else if (TrieUtil.hasSensitiveness(name)) toast('存在敏感词!');
    else unlessPending(this, () => player.reqNameReset(name, () => toast('昵称修改成功')));
  }
}

/*
 * Shows the player's id, level, score and strength, and binds the buttons for sub-panels,
 * settings, gift codes, web pages and logout. Opening registers the events and taps first and then
 * draws once; afterwards events rerun the draw methods, which only read current state and can be
 * repeated freely. Settings live in SettingManager, and the switches are redrawn from it after
 * each change. The developer part stays hidden and unbound unless IS_GM is set.
 */
import { ESetting_Optimize, SettingManager } from '#battle/core/SettingManager';
import { bindView, type Node, Toggle } from '#engine';
import { claim } from '#features/common/claim';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { API } from '#shell/host/API';
import { Consts, versionText } from '#shell/launch/Consts';
import { GameRoot } from '#shell/launch/GameRoot';
import type { PlainPanelName } from '#shell/PanelName';
import { Language } from '#shell/text/Language';
import { TrieUtil } from '#shell/text/TrieUtil';
import { toast } from '#shell/toast';
import { BrowserUtil } from '#shell/util/BrowserUtil';
import { playSound } from '#ui/audio';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import { TipManager } from '#ui/tips/TipManager';
import type { auto_PrefabUI_PlayerInfoPanel } from '#views';
import { displaySwitches, strengthShares } from './PlayerInfoTools.ts';

const { OPTIMIZE, CLOSE } = ESetting_Optimize;

/** The player's profile and the settings of the game. */
export class PrefabUI_PlayerInfoPanel extends UIBase {
  private view!: auto_PrefabUI_PlayerInfoPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view } = this;
    view.nd_detail.active = false;
    this.setEditorBoxText(view.ed_codeNum, '');
    // The methods are passed without bind, so initEvent has to call them with the panel as this.
    this.initEvent(GameEvent.EVENT_UPDATE_TITLE_DATA, this.refreshView);
    // The new power arrives later in the same reply than the title that changed it.
    this.initEvent(GameEvent.EVENT_CHANGE_GAMEDATA, this.refreshView);
    this.initEvent(GameEvent.EVENT_UPDATE_USER_NAME_DATA, this.updateUserName);
    this.listen();
    this.openTools();
    this.refreshView();
    this.updateUserName();
    this._disposeArr.push(visibleRedPoint('个人设置界面头像入口', view.red_playerIcon));
  }

  private listen(): void {
    const { view } = this;
    const settings = SettingManager.getInstance();
    const bindPanel = (button: Node, panel: PlainPanelName): void => this.onTapEvent(button, () => ui.open(panel));
    // This button and the next pass no data, so the panel starts on its avatar tab.
    bindPanel(view.btn_playerIcon, 'PrefabUI_PlayerChangeImagePanel');
    bindPanel(view.btn_changePlayerIcon, 'PrefabUI_PlayerChangeImagePanel');
    bindPanel(view.btn_changeName, 'PrefabUI_PlayerNameChangePanel');
    bindPanel(view.btn_info, 'PrefabUI_PlayerAttrShow');
    bindPanel(view.btn_notice, 'PrefabUI_GameNotice');
    this.bindWebPage(view.btn_xieyi, '/user/agreement.html');
    this.bindWebPage(view.btn_yinsi, '/family/privacy.html');
    this.onTapEvent(view.uid_copy, this.copyId);
    this.onTapEvent(view.btn_code, this.onBtnCode);
    this.onTapEvent(view.btn_logout, this.logout);
    this.onSwitch(view.btn_music, () => settings.setMusic(!settings.musicSwitch));
    this.onSwitch(view.btn_sound, () => {
      settings.setSound(!settings.soundSwitch);
      // Checked after the change: switching sound on gives an audible click, switching it off
      // stays silent.
      if (settings.soundSwitch) playSound('ui_click');
    });
    this.onSwitch(view.btn_effect, () => {
      // A value other than OPTIMIZE counts as off, here and in refreshSwitchs, so a tap turns it
      // to OPTIMIZE.
      settings.setting_textShow = settings.setting_textShow === OPTIMIZE ? CLOSE : OPTIMIZE;
    });
  }

  /** Binds a button to a page of the web site, and hides it in a build without one. */
  private bindWebPage(button: Node, path: string): void {
    button.active = Consts.WEB_SITE !== '';
    // Host and path are joined as they are, so the path has to begin with a slash.
    this.onTapEvent(button, () => API.openURL(`https://${Consts.WEB_SITE}${path}`));
  }

  private onSwitch(button: Node, change: () => void): void {
    this.onTapEvent(button, () => {
      // The change must come first, since the redraw reads the settings again.
      change();
      this.refreshSwitchs();
    });
  }

  private async copyId(): Promise<void> {
    const isCopied = await BrowserUtil.copy(GameData.getInstance().userId);
    TipManager.getInstance().openTip_Text(isCopied ? '复制成功' : '复制失败');
  }

  private onBtnCode(): void {
    // Nothing in this class empties the box after a claim; that happens when the panel opens.
    const code = this.getEditorBoxStr(this.view.ed_codeNum);
    if (!code) {
      toast('请输入兑换码');
      return;
    }
    claim((done) => ItemManager.getInstance().reqGiftCode(code, done));
  }

  private async logout(): Promise<void> {
    const answer = await confirm({ text: Language.getStrByStr('您确定要退出本次登录吗？') });
    // An answer other than yes leaves the session as it is.
    if (answer === 'yes') GameRoot.loginOut();
  }

  // ---- drawing ------------------------------------------------------------------------------------------------------

  private refreshView(): void {
    const { view } = this;
    const player = GameData.getInstance();
    // With a string pattern, replace changes the first colon only: a:b:c becomes a：b:c.
    this.setText(view.lb_version, versionText().replace(':', '：'));
    this.setText(view.lb_uid, player.userId);
    this.setText(view.lb_playerLv, player.getPlayerLevel());
    this.setText(view.lb_score, player.score);
    this.setText(view.lb_attack, player.getAttack());
    this.setText(view.lb_hp, player.getHp());
    this.refreshSwitchs();
  }

  private refreshSwitchs(): void {
    const { btn_music, btn_sound, btn_effect } = this.view;
    const { musicSwitch, soundSwitch, setting_textShow } = SettingManager.getInstance();
    const states: [Node, boolean][] = [
      [btn_music, musicSwitch],
      [btn_sound, soundSwitch],
      [btn_effect, setting_textShow === OPTIMIZE],
    ];
    // Each button carries two pictures, of which one is shown. If a button lacks one of these
    // children, only that half is skipped.
    for (const [button, isOn] of states) {
      const [on, off] = [button.child('switch_on'), button.child('switch_off')];
      if (on) on.active = isOn;
      if (off) off.active = !isOn;
    }
  }

  private updateUserName(): void {
    // Filters the shown text only. The stored nickname stays as it is, and the rename panel
    // compares new input with that raw value.
    this.setText(this.view.lb_nickname, TrieUtil.replace(GameData.getInstance().nickName));
  }

  // ---- for developers ----------------------------------------------------------------------------------------------

  private openTools(): void {
    const { view } = this;
    view.nd_developer.active = Consts.IS_GM;
    if (!Consts.IS_GM) return;
    for (const [node, state] of displaySwitches(view)) {
      // On a tap the toggle sets the state, while refreshTigs copies the other way, from the state
      // to the toggle.
      this.onTapEvent(node, () => state.set((node.get(Toggle) as Toggle).checked));
    }
    this.refreshTigs();
    this.onTapEvent(view.btn_gmAttr, this.onShowDetail);
    this.onTapEvent(view.btn_backDetail, () => {
      view.nd_detail.active = false;
    });
  }

  private refreshTigs(): void {
    for (const [node, state] of displaySwitches(this.view)) (node.get(Toggle) as Toggle).checked = state.get();
  }

  private onShowDetail(): void {
    this.view.nd_detail.active = true;
    // Computed on each tap of the button; the figures do not follow later changes while the detail
    // is open.
    for (const [label, text] of strengthShares(this.view)) this.setText(label, text);
  }
}

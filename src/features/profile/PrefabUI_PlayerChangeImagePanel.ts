/*
 * Hosts two child panels behind tabs and draws a header with the current avatar's icon and the
 * worn title. The tab component receives the content node for the children, while two events keep
 * the header in step with avatar and title changes.
 */
import { bindView } from '#engine';
import { GameData } from '#shell/data/GameData';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { GameUtil } from '#ui/texts/GameUtil';
import { setTabArr } from '#ui/widgets/TabComponent';
import type { auto_PrefabUI_PlayerChangeImagePanel } from '#views';
import { TitleManager } from './TitleManager.ts';

const [AVATARS, TITLES] = ['PrefabUI_PlayerChangeAvatarPanel', 'PrefabUI_PlayerChangeTitlePanel'] as const;

/** The container of the avatar tab and the title tab. */
export class PrefabUI_PlayerChangeImagePanel extends UIBase {
  private view!: auto_PrefabUI_PlayerChangeImagePanel;

  override async preLoad(): Promise<void> {
    // Both tab panels load in parallel, and a failed load of either rejects the whole preload.
    await Promise.all([AVATARS, TITLES].map((panel) => ui.loadAsync(panel)));
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(data?: { selectTabIndex?: number }): void {
    const { nd_tabs, nd_tab1, nd_tab2, nd_content, lb_panelName } = this.view;
    setTabArr({
      container: nd_tabs,
      useContainerItems: true,
      uiContainer: nd_content,
      selectIndex: data?.selectTabIndex ?? 0,
      // Receives the id of an item below, not its index. An id other than '1' gets the title
      // heading.
      selectFunc: (id) => this.setText(lb_panelName, Language.getStrByStr(id === '1' ? '更换形象' : '更换称号')),
      itemOpts: [
        { id: '1', node: nd_tab1, panelName: AVATARS, redName: '更换头像入口' },
        { id: '2', node: nd_tab2, panelName: TITLES, redName: '更换称号入口' },
      ],
    });
    this.initEvent(GameEvent.EVENT_REFRESH_AVATAR, this.drawHead);
    this.initEvent(GameEvent.EVENT_UPDATE_TITLE_DATA, this.drawTitle);
    this.drawHead();
    this.drawTitle();
  }

  private drawHead(): void {
    this.setSpriteFrame(this.view.icon_head, GameUtil.getPlayerIconUrl(GameData.getInstance().currAvatar));
  }

  private drawTitle(): void {
    const { icon_title } = this.view;
    const title = TitleManager.getInstance().curRoleTitle;
    // An expired title still counts as worn here, because curRoleTitle checks only that it was
    // won. With none, the icon is hidden and its picture is left as it was.
    icon_title.active = title !== null;
    if (title) this.setSpriteFrame(icon_title, title.icon);
  }
}

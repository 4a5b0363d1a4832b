/*
 * Lets the player pick a server from two tabs filled by `ServerManager`. `refresh` keeps the
 * caller's callback and opens the tab with all servers, where the selected area decides what the
 * second list holds; the other tab fills a single list directly. Both end in `showServers`, whose
 * rows hand the tapped entry to the callback and close the panel. `onLoad` has to run before
 * `refresh`, which uses the bound view.
 */
import { bindView, Component, List, type Node, tween } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_LoginServerList } from '#views';
import type { ServerEntry } from '../net/ServerList.ts';
import { ServerManager } from '../net/ServerManager.ts';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';
import { time } from '../net/time.ts';
import { setText } from './setText.ts';
import { showServer } from './showServer.ts';
import { showTabs } from './showTabs.ts';

/** The server list panel: all servers by area, and those that the player has logged in to. */
export class LoginServerList extends Component {
  private view!: auto_LoginServerList;
  private choose: (server: ServerEntry) => void = () => {};

  override onLoad(): void {
    this.view = bindView<auto_LoginServerList>(this.node);
    this.view.nd_tab1.on('click', () => this.showTab(0));
    this.view.nd_tab2.on('click', () => this.showTab(1));
    this.view.btn_back.on('click', () => this.hide());
  }

  /** Opens the panel; `choose` gets the server that the player taps. */
  refresh(choose: (server: ServerEntry) => void): void {
    this.choose = choose;
    this.node.active = true;
    this.view.Panel.scale = 0;
    tween(this.view.Panel).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    this.showTab(1);
  }

  private hide(): void {
    this.node.active = false;
  }

  /** Tab 0 is the player's servers, tab 1 all servers. */
  private showTab(tab: number): void {
    const { nd_tab1, nd_tab2, sc_myList, nd_all, sc_zone } = this.view;
    showTabs([nd_tab1, nd_tab2], tab);
    sc_myList.active = tab === 0;
    nd_all.active = tab === 1;
    const servers = ServerManager.getInstance();
    if (tab === 0) {
      // Entries whose `lastLogin` is missing or 0 were never used by this player and are dropped.
      this.showServers(
        sc_myList,
        servers.getServerList().filter(({ lastLogin }) => lastLogin),
      );
      return;
    }
    const zones = [...servers.getServerAreaMap().keys()];
    const list = sc_zone.get(List) as List;
    list.render = (row, index) => {
      setText(row.find('lb_zone') as Node, zones[index] ?? '');
      (row.find('on') as Node).active = list.isSelected(index);
    };
    // Redraws the area rows so that the `on` mark moves to the new selection, then fills the
    // server list of that area.
    list.onSelect = (_row, index) => {
      list.refresh();
      this.showServers(this.view.sc_list, servers.getServerAreaMap().get(zones[index] ?? '') ?? []);
    };
    list.resetSelection();
    list.count = zones.length;
    // `indexOf` gives -1 when there is no current server or its area is not listed; `Math.max`
    // turns that into 0, the first area.
    list.selected = Math.max(0, zones.indexOf(servers.curServerInfo?.arena ?? ''));
  }

  private showServers(node: Node, servers: readonly ServerEntry[]): void {
    const list = node.get(List) as List;
    // The same list node is reused for each area, so both handlers are replaced on every call; the
    // old ones would still refer to the previous area's servers.
    list.render = (row, index) => {
      const server = servers[index];
      showServer(row, server);
      // Without a last login this is the whole server time, a meaningless age, which is why the
      // label is hidden in that case.
      const ago = ServeTimeUtils.Instance.getTime() - (server?.lastLogin ?? 0);
      const label = row.find('lb_playerLevel') as Node;
      label.active = Boolean(server?.lastLogin);
      setText(label, Language.getStrByStr(time.commonLeftTimeFromat2(ago)));
    };
    list.onSelect = (_row, index) => {
      const server = servers[index];
      if (server) this.choose(server);
      this.hide();
    };
    list.resetSelection();
    list.count = servers.length;
  }
}

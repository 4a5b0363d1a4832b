/*
 * Prepares the host platform and holds the login back until the network is permitted, the service
 * notice is read and a pending update is dealt with. startCheck awaits these steps in that order,
 * since the notice needs the network and ClientUpdate takes its target version from the notice
 * stored in GameData. Host callbacks are wrapped in promises, so a refused permission or a failed
 * request can be repeated in a plain loop or recursion.
 */
import { bindView, Component } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_HotUpdatePrefab } from '#views';
import { GameData } from '../data/GameData.ts';
import { API } from '../host/API.ts';
import { nativeHost } from '../host/NativeHost.ts';
import { PUBLIC_HOST } from '../net/hosts.ts';
import { ServerManager } from '../net/ServerManager.ts';
import { prompt } from '../prompt.ts';
import { ClientUpdate } from './ClientUpdate.ts';
import { Consts, EGame_Type } from './Consts.ts';
import { alertAndRestart, restartGame } from './restartGame.ts';

/** Attempts to read the notice before only a restart is offered. */
const MAX_TRIES = 3;

/** Runs before the login: checks the network permission, reads the service notice and installs updates. */
export class HotUpdatePrefab extends Component {
  override onLoad(): void {
    if (Consts.GAME_TYPE === EGame_Type.ANDROID) API.initPlatform_Android();
    else if (Consts.GAME_TYPE === EGame_Type.IOS) API.initPlatform_IOS();
    else API.initPlatform_Local();
  }

  /** Calls `launchGame` when there is no update to install. After an update the game restarts instead. */
  async startCheck(launchGame: () => void): Promise<void> {
    const servers = ServerManager.getInstance();
    servers.init();
    servers.sellectHostIndex(PUBLIC_HOST);
    const isAllowed = await new Promise<boolean>((done) => API.getInternetState(done));
    if (!isAllowed) await this.askPermission();
    await this.readNotice();
    if (Consts.IS_HotUpdate && nativeHost()) await new ClientUpdate(bindView<auto_HotUpdatePrefab>(this.node)).run();
    this.node.destroy();
    launchGame();
  }

  private async askPermission(): Promise<void> {
    const text = '未授权网络!请点击”授权网络"，跳转后点击联网控制，启用网络设置。授权后再点击”重新加载”按钮进入游戏。';
    const answer = await prompt.confirm(Language.getStrByStr(text), {
      title: Language.getStrByStr('加载失败'),
      yes: Language.getStrByStr('重新加载'),
      no: Language.getStrByStr('授权网络'),
    });
    // The 'no' button carries the label for granting network access, so it is the one answer that
    // goes on to request the permission.
    if (answer !== 'no') await restartGame();
    const isAllowed = await new Promise<boolean>((done) => API.onRequestInternetPermission(done));
    if (!isAllowed) await this.askPermission();
  }

  private async readNotice(): Promise<void> {
    // After failures 1 and 2 a message is shown and the request is repeated; from the third on,
    // alertAndRestart takes over.
    for (let tries = 1; !(await this.tryNotice()); tries++) {
      if (tries < MAX_TRIES) await prompt.message(Language.getStrByStr('获取版本失败，请重试'));
      else await alertAndRestart('网络错误，请重试');
    }
  }

  private tryNotice(): Promise<boolean> {
    return new Promise((done) =>
      ServerManager.getInstance().getNotice(
        (notice) => {
          // An empty reply still counts as success: the stored notice stays as it was and the
          // launch continues.
          if (notice) GameData.getInstance().setResSrvNotice(notice);
          done(true);
        },
        () => done(false),
      ),
    );
  }
}

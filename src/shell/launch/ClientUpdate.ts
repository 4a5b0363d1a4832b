/*
 * Looks for new client files and either downloads them, sends the player to a download page, or
 * returns so that the launch can go on. The manifest shipped in the package is loaded first, and
 * the version found by the check is then weighed against the one in GameData's service notice,
 * which must have been read earlier. Each UpdateManager step runs through a wrapper that turns its
 * events into one promise. The progress display that fills the bar also restarts the stall timer.
 * Finished and failed updates lead to a restart.
 */
import {
  bundles,
  files,
  type JsonAsset,
  ProgressBar,
  quit,
  report,
  type Timer,
  timers,
  type UpdateEvent,
  UpdateManager,
} from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_HotUpdatePrefab } from '#views';
import { GameData } from '../data/GameData.ts';
import { API } from '../host/API.ts';
import { prompt } from '../prompt.ts';
import { Consts } from './Consts.ts';
import { alertAndRestart, never, restartGame } from './restartGame.ts';
import { setText } from './setText.ts';
import { byteText, compareVersions, majorOf } from './versions.ts';

/** Folder for downloaded files. */
const FOLDER = 'blackjack-remote-asset';
/** Seconds without progress after which the game restarts and resumes the download. */
const STALL_SECONDS = 10;

/** Updates an installed client to the version named in the service notice. */
export class ClientUpdate {
  private readonly updates = new UpdateManager({ folder: FOLDER });
  private stallTimer: Timer | null = null;

  constructor(private readonly view: auto_HotUpdatePrefab) {
    this.updates.compare = compareVersions;
  }

  /** Resolves only if there is nothing to update. */
  async run(): Promise<void> {
    const shipped = await shippedManifest();
    if (!shipped || !this.updates.loadLocal(shipped)) await alertAndRestart('Failed to load local manifest ...');
    const found = await this.outcome(() => this.updates.check());
    if (found.type === 'new-version') await this.decide(found.version, found.bytes);
    else if (found.type === 'no-local-manifest') await alertAndRestart('本地没有manifest文件！！！');
    else if (found.type !== 'up-to-date') await alertAndRestart('加载远程manifest失败！！！');
  }

  /**
   * The notice decides what a newly found manifest version leads to. An equal version is
   * downloaded; a higher major number in the notice, such as 2 against 1, sends the player to
   * clientUpUrl; in any other case the method returns and the game starts with the files it has.
   */
  private async decide(version: string, bytes: number): Promise<void> {
    const { clientVersion = '', clientUpUrl = '' } = GameData.getInstance().resSrvNotice ?? {};
    if (clientVersion === version) {
      if (!files.remember()) return; // without storage the update would be downloaded again at every start
      const network = await new Promise((done) => API.getInternetType(done));
      if (network !== 'wifi') await this.askSize(bytes);
      await this.download(bytes);
    } else if (majorOf(clientVersion) > majorOf(version)) {
      await prompt.message(Language.getStrByStr('发现新版本，需要前往下载。'));
      API.openURL(clientUpUrl);
      timers.afterReal(2, quit);
      await never();
    }
  }

  private async askSize(bytes: number): Promise<void> {
    const text = Language.getStrByStr('游戏世界更新啦，是否下载新内容？\n文件大小： ({size})', {
      size: byteText(bytes),
    });
    const answer = await prompt.confirm(text, { no: Language.getStrByStr('退出') });
    if (answer === 'yes') return;
    quit();
    // Keeps the download from starting while the program is still shutting down.
    await never();
  }

  private async download(bytes: number): Promise<void> {
    this.view.nd_loading.active = true;
    // Arms the stall timer before the first progress event, so a download that never begins also
    // ends in a restart.
    this.show(0, bytes);
    const { type } = await this.outcome(() => this.updates.update());
    // Without this the timer could restart the game while the failure message is still open.
    this.stallTimer?.dispose();
    if (type !== 'finished') await alertAndRestart('更新失败，请重试');
    timers.afterReal(1, restartGame);
    // Holds back run, so the game is not launched in the second before the restart.
    await never();
  }

  /** Resolves with the final event of a check or download, and shows its progress meanwhile. */
  private outcome(work: () => Promise<void>): Promise<UpdateEvent> {
    return new Promise((done) => {
      this.updates.onEvent = (event) => {
        if (event.type === 'progress') this.show(event.bytes, event.totalBytes);
        else if (event.type === 'file-failed') report(`update of ${event.file}`, event.message);
        else done(event);
      };
      // A rejected step becomes a 'failed' event, so callers get one kind of result and need no
      // catch of their own.
      work().catch((error) => {
        report('update', error);
        done({ type: 'failed' });
      });
    });
  }

  private show(bytes: number, total: number): void {
    const bar = this.view.pb_loading.get(ProgressBar);
    // Guards against division by a total of 0; 512 of 2048 bytes gives 0.25.
    if (bar) bar.progress = total > 0 ? bytes / total : 0;
    setText(this.view.lb_loading, `${byteText(bytes)} / ${byteText(total)}`);
    this.stallTimer?.dispose();
    this.stallTimer = timers.afterReal(STALL_SECONDS, restartGame);
  }
}

/** The manifest that the client was installed with. */
async function shippedManifest(): Promise<string | null> {
  const name = Consts.Is_OutPro ? 'customManifestStrAndroidPro' : 'customManifestStrAndroid';
  try {
    const asset = await (await bundles.load('resources')).load<JsonAsset>(`jsons/${name}`);
    return JSON.stringify(asset.json);
  } catch (error) {
    report('shipped manifest', error);
    return null;
  }
}

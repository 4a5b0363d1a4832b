import { Button, bindView, Component, type Node, report, scenes, stages } from '#engine';
import { SysJson } from '#shell/tables/SysJson';
import { getConf } from '#shell/tables/store';
import { Language } from '#shell/text/Language';
import { TrieUtil } from '#shell/text/TrieUtil';
import { BrowserUtil } from '#shell/util/BrowserUtil';
import type { auto_LaunchPrefab } from '#views';
import { GameData } from '../data/GameData.ts';
import { SystemManager } from '../data/SystemManager.ts';
import { APIEvent } from '../events/APIEvent.ts';
import { API } from '../host/API.ts';
import { prompt } from '../prompt.ts';
import { SaveManager } from '../save/SaveManager.ts';
import { Consts, E_GameCode, E_QuDao, MAIN_SCENE, versionText } from './Consts.ts';
import { FirstNotice } from './FirstNotice.ts';
import { LoadingBar } from './LoadingBar.ts';
import { LoginBlock } from './LoginBlock.ts';
import { launchHooks } from './launchHooks.ts';
import { setText } from './setText.ts';
import { untilDone } from './untilDone.ts';

/**
 * Drives the launch from the update check to the main scene: loads the data, starts the managers, waits for the login
 * and loads the resources.
 */
export class LaunchComponent extends Component {
  private view!: auto_LaunchPrefab;
  private rootZone!: Node;

  /** Binds the login screen and starts the launch. `rootZone` is the node of the first scene that holds it. */
  setRootNode(rootZone: Node): void {
    this.rootZone = rootZone;
    Consts.IS_DrawError = Consts.APP_CODE !== E_GameCode.TestOut;
    Consts.IS_SHOWWECHAT_TOP ||= BrowserUtil.getUrlParam('showWechatTop') === 'true';
    this.view = bindView<auto_LaunchPrefab>(this.node);
    const { btn_notice, btn_age, btn_closeTipAge, btn_ckiseTipAge2 } = this.view;
    btn_notice.on('click', this.onShowNotice, this);
    btn_age.on('click', this.showAge, this);
    for (const button of [btn_closeTipAge, btn_ckiseTipAge2]) button.on('click', this.hideAge, this);
    this.hideAge();
    Button.onRelease = () => launchHooks.playClick();
    if (Consts.ISORVO) this.askChannel();
    this.run().catch((error) => report('launch', error));
  }

  override onDestroy(): void {
    API.event.offTarget(this);
  }

  private async run(): Promise<void> {
    GameData.getInstance().init();
    await untilDone('configuration', async () => {
      await launchHooks.loadConf();
      if (SysJson.jsonData.length === 0) throw new Error('the tables are missing');
    });
    this.onLoadConfComplete();
    const bar = this.view.nd_loading.get(LoadingBar) as LoadingBar;
    const progress = { prefabs: 0, pictures: 0 };
    const advance = (part: keyof typeof progress) => (done: number, total: number) => {
      progress[part] = done / total;
      bar.raise((0.95 * (progress.prefabs + progress.pictures)) / 2);
    };
    const loadAll = () => launchHooks.loadAllRes(advance('prefabs'));
    const early = loadAll().then(
      () => true,
      () => false, // retried after the login, when the loading bar is shown
    );
    const opening = stages.load(['opening'], advance('pictures'));
    await this.entered();
    this.view.nd_loading.active = true;
    if (!(await untilDone('resources', () => early))) await untilDone('resources', loadAll);
    await untilDone('pictures', () => opening);
    // Only a new player starts with the slow first turns of the tutorial; anyone else may open anything at once.
    if (SystemManager.getInstance().maxStage > 1) {
      await untilDone('pictures', () => stages.load(['run', 'camp']));
    }
    await this.loadScene(bar);
    launchHooks.prepareSounds();
    await stages.load(['run']);
    await stages.fetchInBackground();
  }

  private onLoadConfComplete(): void {
    for (const manager of launchHooks.managers) {
      try {
        manager.getInstance().parseConf();
      } catch (error) {
        report('start of a manager', error);
      }
    }
    TrieUtil.init(getConf<string[]>('trie') ?? []);
    launchHooks.injectRedPoints();
  }

  /** Resolves when the player has entered a game server. */
  private async entered(): Promise<void> {
    const login = this.view.LoginBlock.get(LoginBlock) as LoginBlock;
    await new Promise<void>((done) => {
      login.onEntered = done;
      login.begin();
    });
    if (!Consts.IS_USESERCER) return;
    const player = GameData.getInstance();
    API.gameLogin(player.userId, '');
    launchHooks.doNewPlayerAnalytics(100);
    player.doLoginSuccess();
  }

  /** Loads the saved game, the camp and the main scene, and opens the scene once the bar is full. */
  private async loadScene(bar: LoadingBar): Promise<void> {
    launchHooks.doNewShebeiAnalytics(30);
    const { createRoleTime, isNewPlayer } = GameData.getInstance();
    if (!SaveManager.getInstance().loadGame(createRoleTime, isNewPlayer)) {
      await prompt.message(Language.getStrByStr('本机存档已损坏，未完成的战斗无法继续，其他进度不受影响'));
    }
    await untilDone('home', () => launchHooks.preloadHome());
    bar.raise(0.96);
    await untilDone('main scene', () => scenes.preload(MAIN_SCENE));
    bar.raise(1);
    await bar.isFull;
    await untilDone('main scene', () => scenes.run(MAIN_SCENE));
  }

  /** Asks the host for the channel name and the installed base version; the replies may come at any later time. */
  private askChannel(): void {
    Consts.IS_CashCoupon = false;
    API.event.on(APIEvent.GET_QUDAO_BACK, this.getQudaoBack, this);
    API.event.on(APIEvent.GET_BASEVERSION_BACK, this.getBaseVersionBack, this);
    API.getQudao();
    API.getBaseVersion();
  }

  /** An unknown channel means a developer build. */
  private getQudaoBack(channel: string): void {
    Consts.QU_DAO = channel;
    Consts.IS_GM = !(Object.values(E_QuDao) as string[]).includes(channel);
  }

  private getBaseVersionBack(version: string): void {
    Consts.BaseVersion = version;
    const label = this.rootZone.find('lb_version');
    if (label) setText(label, versionText());
  }

  private onShowNotice(): void {
    const notices = GameData.getInstance().resSrvNotice?.list ?? [];
    const text = notices.map(({ notice = '' }) => `${notice}\n`).join('');
    this.view.FirstNotice.get(FirstNotice)?.refresh(text);
  }

  private showAge(): void {
    this.view.nd_tipAge.active = true;
  }

  private hideAge(): void {
    this.view.nd_tipAge.active = false;
  }
}

/*
 * Runs the sign-in from the first form until a game server is entered. The account login and the
 * channel login both pass through `whenOpen`, which asks for the service status first, and both
 * end in `chooseServer`, which shows the server choice or starts at once. `show` decides which
 * controls are visible, and `show(null)` hides them while a request or the host's own login is
 * under way. Failures arrive as events as well as from callbacks, and `Consts.ISORVO` and
 * `isLoggedIn` decide to which step they lead back.
 */
import { bindView, Component, EditBox, storage, Toggle } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_LoginBlock } from '#views';
import { APIEvent } from '../events/APIEvent.ts';
import { eventer } from '../events/eventer.ts';
import { ServerConst } from '../events/ServerConst.ts';
import { API } from '../host/API.ts';
import { PUBLIC_HOST } from '../net/hosts.ts';
import { type ChannelLogin, ServerManager } from '../net/ServerManager.ts';
import { prompt } from '../prompt.ts';
import { Consts, E_GameCode, EGame_Type } from './Consts.ts';
import { LoginServerList } from './LoginServerList.ts';
import { launchHooks } from './launchHooks.ts';
import { alertAndRestart } from './restartGame.ts';
import { showServer } from './showServer.ts';

/** Service status "closed". */
const CLOSED = 2;

/** The step of the login that is shown. */
type Part = 'account' | 'servers';

/** The login form: account or channel login, then the server choice and the start button. */
export class LoginBlock extends Component {
  /** Called when the player has entered a game server or, offline, has tapped the login button. */
  onEntered: () => void = () => {};

  /**
   * Assigned in `onLoad`; `show` and the component getters read it, so none of them may run
   * earlier.
   */
  private view!: auto_LoginBlock;
  /** A channel login has succeeded, so a later failure returns to the server choice. */
  private isLoggedIn = false;

  override onLoad(): void {
    const view = bindView<auto_LoginBlock>(this.node);
    this.view = view;
    view.btn_login.on('click', this.onLoginGame, this);
    view.btn_start.on('click', this.onStartGame, this);
    view.btn_quilla.on('click', this.onBtnQuilla, this);
    view.btn_curServer.on('click', this.onShowAllServerList, this);
    for (const [index, toggle] of this.hosts) toggle.node.on('click', () => this.chooseHost(index));
    // These emitters are shared and outlive the form. Passing `this` as the target is what lets
    // `onDestroy` remove the listeners again.
    eventer.on(ServerConst.EVENT_LOGIN_ERROR, this.doLoginError, this);
    eventer.on(ServerConst.EVENT_SERVER_MAINTAIN, this.doServerMaintain, this);
    API.event.on(APIEvent.LOGIN_SUCCESS, this.onLoginSuccess, this);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
    API.event.offTarget(this);
  }

  /** Starts the kind of login that this build uses. */
  begin(): void {
    this.node.active = true;
    if (Consts.ISORVO) this.askChannel();
    else this.showStart();
  }

  /**
   * Switches all six controls on each call, so no step has to undo the one before. With 'servers'
   * only the server list and the start button are on; with null everything is off. The host
   * toggles also need both developer flags, and the channel button needs the Android game type.
   */
  private show(part: Part | null): void {
    const { nd_editor, btn_login, nd_hosts, btn_quilla, nd_serverList, btn_start } = this.view;
    const isAccount = part === 'account';
    for (const node of [nd_editor, btn_login]) node.active = isAccount;
    nd_hosts.active = isAccount && Consts.IS_GM && Consts.IS_SHOW_SERCERHOST;
    btn_quilla.active = isAccount && Consts.GAME_TYPE === EGame_Type.ANDROID;
    for (const node of [nd_serverList, btn_start]) node.active = part === 'servers';
  }

  /** Runs `next` if the service is open. */
  private whenOpen(next: () => void): void {
    ServerManager.getInstance().getGameVersion(
      (answer) => {
        // Only status 2 stops the login. A reply that is missing or has no status counts as open.
        if (answer?.status === CLOSED) alertAndRestart('服务器关闭，请联系GM开启');
        else next();
      },
      () => this.doLoginError(Language.getStrByStr('网络错误，请重试')),
    );
  }

  // ---- account -----------------------------------------------------------------------------------------------------

  private showStart(): void {
    const servers = ServerManager.getInstance();
    // Only builds with both developer flags keep the host selected earlier, and the `TestOut` code
    // is excluded even then; the rest are set to the public host.
    const isFree = Consts.IS_GM && Consts.IS_SHOW_SERCERHOST && Consts.APP_CODE !== E_GameCode.TestOut;
    this.chooseHost(isFree ? servers.getHostIndex() : PUBLIC_HOST);
    this.show('account');
    // `||=` fills only an empty field, so what the player typed survives when a failure brings the
    // form back.
    this.account.text ||= storage.get(accountKey()) ?? '';
    // For developers only: players would all end up with the same, known password.
    if (Consts.IS_GM) this.password.text ||= Consts.DEVELOPER_PASSWORD;
  }

  private onLoginGame(): void {
    if (!Consts.IS_USESERCER) {
      this.show(null);
      this.onEntered();
      return;
    }
    const account = this.account.text.trim();
    this.whenOpen(() => {
      // The name is already trimmed, so one made of spaces is refused too. The form is hidden only
      // after this check and stays open for another try.
      if (account === '') {
        prompt.message(Language.getStrByStr('账号不能为空'));
        return;
      }
      this.show(null);
      ServerManager.getInstance().login(account, this.password.text, () => {
        // Stored only once the login has succeeded, so a rejected name is not offered at the next
        // start.
        storage.set(accountKey(), account);
        this.chooseServer();
      });
    });
  }

  private get account(): EditBox {
    return this.view.ed_account.get(EditBox) as EditBox;
  }

  private get password(): EditBox {
    return this.view.ed_password.get(EditBox) as EditBox;
  }

  /** The host toggles of developer builds. */
  private get hosts(): [index: number, toggle: Toggle][] {
    const { Toggle1, Toggle2, Toggle3, Toggle4 } = this.view;
    // Host numbers start at 1: `Toggle1` at array position 0 becomes host 1, and `Toggle4` becomes
    // host 4.
    return [Toggle1, Toggle2, Toggle3, Toggle4].map((node, i) => [i + 1, node.get(Toggle) as Toggle]);
  }

  /**
   * Writes the state of all four toggles, so they act as one exclusive group whatever the tap
   * itself changed. A number outside 1 to 4 leaves them all unchecked.
   */
  private chooseHost(chosen: number): void {
    ServerManager.getInstance().sellectHostIndex(chosen);
    for (const [index, toggle] of this.hosts) toggle.checked = index === chosen;
  }

  // ---- channel -----------------------------------------------------------------------------------------------------

  /** Switches an account build to the channel login, with test payments (the server checks the amount). */
  private onBtnQuilla(): void {
    // The flag stays set after this tap, so later failures and `begin` follow the channel path and
    // do not return to the account form.
    Consts.ISORVO = true;
    Consts.IS_TEST_THRITPAY = true;
    this.askChannel();
  }

  /**
   * Only starts the host's login; the result comes back through the `LOGIN_SUCCESS` event to
   * `onLoginSuccess`. The host is selected before that, because the requests that follow the event
   * depend on it.
   */
  private askChannel(): void {
    this.show(null);
    launchHooks.doNewShebeiAnalytics(10);
    ServerManager.getInstance().sellectHostIndex(PUBLIC_HOST);
    API.login();
  }

  private onLoginSuccess(answer: string): void {
    launchHooks.doNewShebeiAnalytics(20);
    const login = parseLogin(answer);
    if (!login) {
      this.doLoginError();
      return;
    }
    this.whenOpen(() => {
      this.show(null);
      ServerManager.getInstance().ovLogin(login, () => {
        // Set before `chooseServer`, which may start the game at once; a failure there must
        // already find the flag.
        this.isLoggedIn = true;
        this.chooseServer();
      });
    });
  }

  // ---- server ------------------------------------------------------------------------------------------------------

  private chooseServer(): void {
    if (Consts.IS_SHOW_SERCERLIST) this.showServerList();
    else this.onStartGame();
  }

  private showServerList(): void {
    this.show('servers');
    showServer(this.view.nd_currServer, ServerManager.getInstance().curServerInfo);
  }

  private onShowAllServerList(): void {
    const servers = ServerManager.getInstance();
    const list = this.node.parent?.find('LoginServerList')?.get(LoginServerList);
    // Without a current server the panel stays closed.
    if (!servers.curServerInfo) return;
    list?.refresh(({ key }) => {
      // The selection must change first, because `showServerList` reads the current server again
      // to draw its name and status.
      servers.sellectServerIndexKey(key);
      this.showServerList();
    });
  }

  private onStartGame(): void {
    const servers = ServerManager.getInstance();
    // Checked before hiding, so a tap without a current server leaves the start button on the
    // screen.
    if (!servers.curServerInfo) return;
    this.show(null);
    servers.realhost(() => this.onEntered());
  }

  // ---- failures ----------------------------------------------------------------------------------------------------

  private doLoginError(message?: string): void {
    // An account build gets its form back at once, behind the message. A channel build that was
    // logged in returns to the server choice. Otherwise the channel login starts again, but only
    // after the message is dismissed, so that repeated failures wait for the player each time.
    const dismissed = prompt.message(message || Language.getStrByStr('登录失败，请重试'));
    if (!Consts.ISORVO) this.showStart();
    else if (this.isLoggedIn) this.showServerList();
    else dismissed.then(() => this.askChannel());
  }

  private async doServerMaintain(message?: string): Promise<void> {
    await prompt.message(message || Language.getStrByStr('服务器维护中，请稍后再来'));
    this.begin();
  }
}

/**
 * A function, so the app code is read at each use and every code has its own remembered account.
 */
const accountKey = (): string => `${Consts.APP_CODE}game_account`;

/** Parses the host's login reply; null if it is malformed. */
function parseLogin(text: string): ChannelLogin | null {
  try {
    // The text "null" is valid JSON but fails in this destructuring, and the catch covers that
    // too. A reply with `openid` but no `sign` gives null, while a missing `timestamp` is let
    // through.
    const { openid, sign, timestamp } = JSON.parse(text);
    return openid && sign ? { openid, sign, timestamp } : null;
  } catch {
    return null;
  }
}

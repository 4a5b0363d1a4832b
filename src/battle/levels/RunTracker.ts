import { type FieldsOf, type GameRoute, game } from '#proto';
import { EGAME_ERROR_CODE, EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { Disposable } from '#shell/events/Disposable';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import type { Answer } from '#shell/prompt';
import { SaveManager } from '#shell/save/SaveManager';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { keepOpen } from '#ui/panels/keepOpen';
import { confirm } from '#ui/tips/confirm';
import type { GameOverData, RunSummary } from './GameOverData.ts';
import type { Level_Base } from './Level_Base.ts';
import type { LevelManager } from './LevelManager.ts';

/** A request as plain data, so that it can be saved. */
type RunRequest = { [R in GameRoute]: { route: R; fields: FieldsOf<R> } }[GameRoute];

/** The outcome of a run. */
export interface RunResult {
  /** Reports it to the server; null when there is nothing to report. */
  request: RunRequest | null;
  summary: RunSummary;
}

export interface TrackedRun {
  /** The server's number for the run; 0 for none. */
  id: number;
  /** The entry was sent and the battle has not started yet. */
  isEntering: boolean;
  /** Set from the moment the run is decided until the server has answered. */
  result: RunResult | null;
}

const NO_RUN: TrackedRun = { id: 0, isEntering: false, result: null };

/**
 * Enters and settles the runs of every mode, exactly once each.
 *
 * While the page is open, the network layer repeats a request until it is answered. For a page that is closed, the entry
 * and the result are saved before they are sent. After a restart, the server's `RunInfo` shows which of them arrived.
 */
export class RunTracker {
  private run = NO_RUN;
  private server: game.RunInfo | null = null;
  private resultPanel: Disposable | null = null;

  constructor(private readonly levels: LevelManager) {}

  parseConf(): void {
    netChannel.subscribeHttp(game.RunInfo, this.refreshInfo, this);
  }

  private refreshInfo(push: game.RunInfo): void {
    this.server = push;
  }

  /** The tracked run is the server's latest, and the server still waits for its result. */
  get isOpen(): boolean {
    const { server } = this;
    return server !== null && (server.id ?? 0) === this.run.id && !server.isSettled;
  }

  /** A run that was paid for, but whose battle had not started when the game was closed. */
  get unstarted(): { mode: EGame_StageType; stage: number } | null {
    if (!this.run.isEntering || !this.isOpen) return null;
    return { mode: this.server?.mode as EGame_StageType, stage: this.server?.stage ?? 1 };
  }

  /** The outcome of a run that was decided but not settled when the game was closed. */
  get result(): RunResult | null {
    return this.run.result;
  }

  /** The kind of revive that the server granted in this run; 0 for none. */
  get revival(): number {
    return this.isOpen ? (this.server?.revival ?? 0) : 0;
  }

  // ---- entry -------------------------------------------------------------------------------------------------------

  /** Pays for a run. Further calls are ignored until its battle has started. */
  enter(level: Level_Base, stage: number, request: RunRequest, done: () => void, refused?: () => void): void {
    if (this.run.isEntering) return;
    // The shop behind the revive offer links to the screens of other modes.
    if (this.levels.gameType !== EGame_StageType.HOME && this.levels.gameType !== EGame_StageType.PRESKILL) {
      refused?.();
      toast('请先结束当前战斗');
      return;
    }
    this.store({ id: (this.server?.id ?? 0) + 1, isEntering: true, result: null });
    const entered = (): void => {
      level.entered(stage);
      done();
    };
    askGame(request.route, request.fields, entered, {
      refused: (text, code) => {
        this.store(NO_RUN);
        refused?.();
        if (text && code !== EGAME_ERROR_CODE.INDEXERROR) toast(text);
      },
    });
  }

  /** The battle has started; from now on the mode's own save describes the run. */
  started(): void {
    this.run = { ...this.run, isEntering: false };
  }

  // ---- result ------------------------------------------------------------------------------------------------------

  /** Saves an outcome, so that it is settled even if the page is closed before `settle`. */
  keep(result: RunResult): void {
    this.store({ ...this.run, result });
  }

  /**
   * Sends the result, then passes what the server paid to `show`. A refused result leads back to the camp. One that the
   * server failed to process stays saved, and is sent again unless the player gives it up.
   */
  settle(level: Level_Base, result: RunResult, show: (data: GameOverData) => void): void {
    const { request, summary } = result;
    const player = GameData.getInstance();
    const items = ItemManager.getInstance();
    const [lv, exp] = [player.getPlayerLevel(), player.getPlayerExp()];
    const close = (): void => {
      player.isIgnoreShowScoreChangeTip = false;
      level.isReqStart = false;
      this.levels.gameType = EGame_StageType.HOME;
      this.store(NO_RUN);
    };
    const settled = (): void => {
      const rewards = ItemUtil.getRewardsBySort(items.doShowGetRewardByRecords(false, false));
      close();
      show(level.onSettled({ ...summary, lv, exp, rewards }));
    };
    const refused = async (text: string, code: number): Promise<void> => {
      if (code === EGAME_ERROR_CODE.BUSY && (await askRetry()) !== 'no') {
        this.settle(level, result, show);
        return;
      }
      close();
      toast(text || '结算失败');
      this.levels.doLossBackHome();
    };
    items.recordsCurNum();
    if (!request) {
      settled();
      return;
    }
    this.keep(result);
    player.isIgnoreShowScoreChangeTip = level.mode === EGame_StageType.NORMAL;
    askGame(request.route, request.fields, settled, { refused });
  }

  /** The result panel is the only exit from the battlefield, so it is kept open until `leave`. */
  openResult({ resultPanel: panel }: Level_Base, data: GameOverData, onShowed?: () => void): void {
    this.resultPanel?.dispose();
    this.resultPanel = keepOpen({ panel, data, onShowed });
  }

  /** Forgets the run: the player is on the way to the camp. */
  leave(): void {
    this.run = NO_RUN;
    this.resultPanel?.dispose();
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  getSaveObj(): TrackedRun {
    return this.run;
  }

  setSaveObj(save = NO_RUN): void {
    this.run = save;
  }

  private store(run: TrackedRun): void {
    this.run = run;
    SaveManager.getInstance().saveGame();
  }
}

const askRetry = (): Promise<Answer> =>
  confirm({
    text: Language.getStrByStr('服务器繁忙，战斗结果尚未保存'),
    yes: Language.getStrByStr('重试'),
    no: Language.getStrByStr('放弃'),
  });

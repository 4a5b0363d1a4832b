import { instantiate, type Node, type Prefab, ScrollView, type Tween, tween } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import type { RewardEntry } from '#shell/data/RewardEntry';
import type { PanelWithData } from '#shell/PanelName';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { Language } from '#shell/text/Language';
import { truncate } from '#shell/text/numbers';
import { playSound, stopSound } from '#ui/audio';
import { openThen } from '#ui/panels/openThen';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { uiHooks } from '#ui/uiHooks';
import { RewardItem } from '#ui/widgets/RewardItem';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';

/** Seconds that a caption takes to fade in, and the pause before the next one. */
const LINE = 0.5;
const REST = 0.2;
/** Seconds that an empty experience bar takes to fill. */
const FILL = 3;
/** Seconds between two rewards. */
const PACE = 0.1;
/** From the reward with this index on, the list scrolls to its end. */
const VISIBLE = 5;

/** Nodes that every result panel has. */
interface GameOverView {
  title_success: Node;
  title_fail: Node;
  nd_shibai1: Node;
  nd_shibai2: Node;
  reward: Node;
  sc: Node;
  content: Node;
  btn_download: Node;
}

interface ExpView {
  exp: Node;
  pb_exp: Node;
  lb_exp: Node;
  lb_expAdd: Node;
  lb_playerLv: Node;
}

/** The shortcuts that are shown after a defeat. */
interface ShortcutsView {
  btn_hero: Node;
  btn_heroSummon: Node;
  btn_train: Node;
}

/** Base of the result panels: the title animation, the experience bar, the reward list and the exits. */
export abstract class GameOverPanel extends UIBase {
  /** The prefab of a reward. */
  rewareItem: Prefab | null = null;

  /** Buttons ignore taps while this is set. */
  protected _isTween = true;

  /** Incremented on every close, to invalidate the callbacks of the previous opening. */
  private showing = 0;

  protected override onUIDisable(): void {
    this.showing++;
    this.unscheduleAll();
    stopSound('exp');
  }

  /** Wraps an animation callback so that it does nothing after the panel has closed. */
  protected whileShown(work: () => void): () => void {
    const { showing } = this;
    return () => {
      if (showing === this.showing) work();
    };
  }

  protected bindButton(button: Node, work: () => void): void {
    this.onTapEvent(button, () => {
      if (!this._isTween) work();
    });
  }

  /** Developer builds offer the run's report as a text file. */
  protected bindDownload({ btn_download }: GameOverView): void {
    const { analytics } = LevelManager.getInstance().currentLevel;
    btn_download.active = analytics.isShowDownLoad();
    this.onTapEvent(btn_download, () => analytics.downloadTxt());
  }

  /** Plays the title, fades in `lines` one by one, then calls `then`. */
  protected enter(view: GameOverView, isWin: boolean, lines: readonly Node[], then: () => void): void {
    const rest = this.whileShown(() => this.showLines([...lines], this.whileShown(then)));
    if (isWin) {
      const { title_success: title } = view;
      title.active = true;
      title.setScale(0).opacity = 0;
      tween(title)
        .to(0.3, { scale: 1, opacity: 255 }, { easing: 'backOut' })
        .call(() => playSound('win'))
        .delay(0.2)
        .call(rest)
        .start();
      return;
    }
    playSound('lost');
    view.title_fail.active = true;
    view.nd_shibai1.angle = -9.3;
    view.nd_shibai2.angle = 15.5;
    tween(view.nd_shibai1).to(0.5, { angle: 0 }, { easing: 'bounceOut' }).start();
    tween(view.nd_shibai2).to(0.5, { angle: 0 }, { easing: 'bounceOut' }).delay(0.2).call(rest).start();
  }

  private showLines(lines: Node[], then: () => void): void {
    const line = lines.shift();
    if (!line) {
      then();
      return;
    }
    this.appear(line)
      .delay(REST)
      .call(() => this.showLines(lines, then))
      .start();
  }

  /** Returns a fade-in that the caller has to start. */
  protected appear(line: Node): Tween<Node> {
    line.active = true;
    line.opacity = 0;
    return tween(line).to(LINE, { opacity: 255 });
  }

  // ---- experience --------------------------------------------------------------------------------------------------

  /** Animates the bar from the level and experience before the run through every level gained. */
  protected showLevel(view: ExpView, lv: number, exp: number, gain: number, then: () => void): void {
    const { pb_exp, lb_exp, lb_expAdd, lb_playerLv } = view;
    const player = GameData.getInstance();
    const need = (level: number): number => MajorUpJson.getData(level)?.exp ?? 0;
    view.exp.active = true;
    this.setText(lb_playerLv, lv);
    if (!need(lv)) {
      this.setText(lb_exp, Language.getStrByStr('Max'));
      this.setProgress(pb_exp, 1);
      then();
      return;
    }
    const last = player.getPlayerLevel();
    const end = need(last) ? Math.min(1, player.getPlayerExp() / need(last)) : 1;
    const write = (level: number, share: number): void =>
      this.setText(lb_exp, `${truncate(share * need(level))}/${need(level)}`);
    this.setText(lb_expAdd, `+${gain}`);
    this.setProgress(pb_exp, exp / need(lv));

    const fill = (level: number): void => {
      const from = this.getProgress(pb_exp);
      const to = level < last ? 1 : end;
      this.setText(lb_playerLv, level);
      write(level, from);
      playSound('exp', true);
      const filled = this.whileShown(() => {
        stopSound('exp');
        write(level, to);
        if (level >= last) then();
        else if (need(level + 1)) this.showLevelUp(level + 1, () => climb(level + 1));
        else {
          this.setText(lb_playerLv, level + 1);
          then();
        }
      });
      this.setProgress(pb_exp, to, true, FILL * Math.max(0, to - from), filled, (share) =>
        write(level, from + (to - from) * share),
      );
    };
    const climb = (level: number): void => {
      this.setProgress(pb_exp, 0);
      fill(level);
    };
    fill(lv);
  }

  private showLevelUp(lv: number, then: () => void): void {
    openThen((cb) => ({ panel: 'PrefabUI_PlayerUpgradeTip', data: { lv, cb } }), this.whileShown(then));
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  protected showReward(view: GameOverView, rewards: readonly RewardEntry[], then: () => void): void {
    const list = view.sc.get(ScrollView);
    view.reward.active = true;
    // Each one schedules the next, so that a long frame shows only one, with its sound.
    const add = (i: number): void => {
      const reward = rewards[i];
      if (reward) {
        view.content
          .add(instantiate(this.rewareItem as Prefab))
          .get(RewardItem)
          ?.refreshView(reward);
        if (i >= VISIBLE) this.scheduleOnce(() => list?.scrollTo({ y: list.maxOffset.y }, 0));
      }
      if (i + 1 < rewards.length) this.scheduleOnce(() => add(i + 1), PACE);
      else {
        this._isTween = false;
        then();
      }
    };
    this.scheduleOnce(() => add(0));
  }

  // ---- exits -------------------------------------------------------------------------------------------------------

  protected bindShortcuts({ btn_hero, btn_heroSummon, btn_train }: ShortcutsView): void {
    this.bindButton(btn_hero, () => this.onBtnHero());
    this.bindButton(btn_heroSummon, () => this.onBtnHeroSummon());
    this.bindButton(btn_train, () => this.onBtnTrain());
  }

  private onBtnHero(): void {
    this.jumpHome();
    ui.open('PrefabUI_HeroPanel');
  }

  private onBtnHeroSummon(): void {
    this.jumpHome();
    uiHooks.fetchTavern(() => ui.open('HeroSummonPanel'));
  }

  private onBtnTrain(): void {
    this.jumpHome();
    ui.open('PrefabUI_TrainingCampMainPanel');
  }

  /** Closes the panel and shows the camp without the walk. */
  private jumpHome(): void {
    this._isTween = true;
    LevelManager.getInstance().startLevel_NormalBack(EGame_StageType.NORMAL, false);
    this.closeSelf();
  }

  protected onBtnTongji(): void {
    ui.open('PrefabUI_StageAnalytic');
  }

  /** Jumps to the camp, opens the hub and the mode's screen, and closes this panel once they are shown. */
  protected goBackTo(mode: EGame_StageType, screen: PanelWithData): void {
    this._isTween = true;
    LevelManager.getInstance().startLevel_NormalBack(mode);
    const leave = (): void => {
      this.closeSelf();
      // In the tower a guide would interrupt the chain of floors.
      if (mode !== EGame_StageType.TOWER) GuideManager.getInstance().checkSysGuide();
    };
    ui.open({ panel: 'PrefabUI_StagePanel', onShowed: () => ui.open({ ...screen, onShowed: leave }) });
  }
}

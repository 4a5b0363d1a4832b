/*
 * Holds the battle while the player looks through the bonuses taken, and offers to continue or to
 * give up. Opening pauses the battle and borrows the pause button from the top layer; closing
 * hands the button back, and disabling resumes the battle. The texts follow the game mode, and a
 * test run of the tower editor skips the question. The panel also closes by itself when the battle
 * is won or lost.
 */
import { bindView, List } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { confirm } from '#ui/tips/confirm';
import type { auto_PrefabUI_PausePanel } from '#views';
import { DropItemManager } from '../core/DropItemManager.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameManager } from '../core/GameManager.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { PrefabUI_Pause_BonusItem } from './PrefabUI_Pause_BonusItem.ts';

/** Caption of the give-up button and its confirmation question, by mode. */
const GIVE_UP_TEXTS: Partial<Record<EGame_StageType, [title: string, question: string]>> = {
  [EGame_StageType.TOWER]: ['退出挑战', '中途退出不会返消耗的挑战券，\n确定要退出吗？'],
  [EGame_StageType.RANK]: ['退出战斗', '继续战斗可获得更高分数，\n确定要退出战斗吗？'],
};
/**
 * Serves every mode without an entry above, not only chapters.
 */
const CHAPTER: [string, string] = ['返回营地', '继续战斗可获得更多奖励，\n确定要返回营地吗？'];

/** Pauses the battle and lists the bonuses taken so far. */
export class PrefabUI_PausePanel extends UIBase {
  private view!: auto_PrefabUI_PausePanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { btn_continueNormal, btn_giveUpNormal, lb_giveUp, listBuff } = this.view;
    // Read once on opening; the rows and their count both use this list, so they agree with each
    // other.
    const taken = BonusManager.getInstance().data_all.getGotBoundIds();
    const list = listBuff.get(List) as List;
    // Set before count, so that rows can be filled as soon as the list knows its length.
    list.render = (row, index) => {
      const one = taken[index];
      if (one) row.get(PrefabUI_Pause_BonusItem)?.setInfoArr(one);
    };
    list.count = taken.length;
    this.setText(lb_giveUp, Language.getStrByStr(this.giveUpTexts[0]));
    // Depends on chapter progress in every mode: the button stays hidden until maxStage reaches 2,
    // even in a tower or ranked battle.
    btn_giveUpNormal.active = LevelManager.getInstance().level_normal.maxStage >= 2;
    this.onTapEvent(btn_continueNormal, () => this.closeSelf());
    this.onTapEvent(btn_giveUpNormal, () => this.askToGiveUp());
    // The step can still change while the panel is open; closing on either outcome keeps it from
    // lying over the result.
    this.initEvent(GameEvent.GAME_STEP_CHANGE, () => {
      const { step } = GameControl.getInstance();
      if (step === EGameControl_Step.WIN || step === EGameControl_Step.LOST) this.closeSelf();
    });
    GameManager.getInstance()?.pauseByControl();
    // The pause button also continues, so it is moved above the dimmed background.
    const pause = UIManager.getInstance()?.topNode('btn_pause');
    if (pause?.activeInTree) this.node.add(pause);
  }

  protected override doUIclose(): void {
    // Found among the panel's own children only if onUIOpen moved it here; otherwise there is
    // nothing to hand back. Left in place, the button would vanish from the battle together with
    // the panel.
    const pause = this.node.child('btn_pause');
    if (pause) UIManager.getInstance()?.topNode('nd_fight')?.add(pause);
  }

  /** Resumes the battle, whichever way the panel was closed. */
  protected override onUIDisable(): void {
    // Pairs with pauseByControl in onUIOpen. After giving up it is a repeated call, because
    // askToGiveUp has resumed already.
    GameManager.getInstance()?.resumeByControl();
  }

  private get giveUpTexts(): [title: string, question: string] {
    return GIVE_UP_TEXTS[LevelManager.getInstance().gameType] ?? CHAPTER;
  }

  private async askToGiveUp(): Promise<void> {
    if (this.leaveEditorTest()) return;
    // The caption of the button doubles as the title of the question, both translated here.
    const [title, text] = this.giveUpTexts.map((one) => Language.getStrByStr(one)) as [string, string];
    if ((await confirm({ title, text })) !== 'yes') return;
    // Resumes before ending, so that gameOverByControl does not act on a paused battle. If ending
    // sets the step to lost, the listener from onUIOpen closes the panel before the last line
    // does.
    GameManager.getInstance()?.resumeByControl();
    DropItemManager.getInstance().clearDropHeroInfo();
    GameControl.getInstance().gameOverByControl();
    this.closeSelf();
  }

  /** Ends a test run of the tower editor without asking. Returns false for any other run. */
  private leaveEditorTest(): boolean {
    const { gameType, level_tower } = LevelManager.getInstance();
    // Both conditions count: a test flag outside tower mode is ignored, and the usual question
    // follows.
    if (gameType !== EGame_StageType.TOWER || !level_tower.isTest) return false;
    GameManager.getInstance()?.resumeByControl();
    this.closeSelf();
    return level_tower.backToEditor();
  }
}

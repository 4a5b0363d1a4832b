/*
 * Turns button presses of the developer panel into changes of the running game: chapter and floor,
 * attributes, currencies, automatic play and the save. The handlers keep no state of their own and
 * fetch the singletons at each press. Stepping through chapters and the server sweep both end in
 * `goToChapter`, while attack and HP changes share `strengthen`, which recalculates the totals.
 * The handler names also form the type `DeveloperAction`, so renaming one changes the names a
 * caller may use.
 */
import { AutoManager } from '#battle/core/AutoManager';
import { DropItemManager } from '#battle/core/DropItemManager';
import { GameManager } from '#battle/core/GameManager';
import { GameScene } from '#battle/core/GameScene';
import { BonusManager } from '#battle/heroes/BonusManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { UI_GMPanel } from '#battle/hud/UI_GMPanel';
import { LevelManager } from '#battle/levels/LevelManager';
import { storage } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { SaveManager } from '#shell/save/SaveManager';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';
import { TipManager } from '#ui/tips/TipManager';

const SWORD = 0;
/** The amount that resets a value. */
const RESET = -1;

/**
 * These are functions, so the singletons are looked up when a button is pressed and not while the
 * module loads.
 */
const levels = (): LevelManager => LevelManager.getInstance();
const panel = (): UI_GMPanel => UI_GMPanel.getInstance() as UI_GMPanel;
const player = (): GameData => GameData.getInstance();

/** Selects a chapter. In battle it is started from the beginning; in the camp only the background changes. */
function goToChapter(stage: number): void {
  // The mode is read before anything is cleared, so the branch below depends on where the button
  // was pressed.
  const { level_normal, gameType } = levels();
  DropItemManager.getInstance().clearDropHeroInfo();
  GameManager.getInstance()?.clearAll();
  level_normal.stage = stage;
  if (gameType === EGame_StageType.HOME) {
    levels().BackHome();
    return;
  }
  GameScene.getInstance()?.changeBackground(EGame_StageType.NORMAL, stage);
  // Lowered before the start call, so that `startLevel_Normal` finds it false.
  level_normal.isReqStart = false;
  levels().startLevel_Normal(stage, true);
}

function openEditor(editor: 'PrefabUI_QingchangTest' | 'PrefabUI_TowerEditor'): void {
  panel().panel.active = false;
  ui.open(editor);
}

/**
 * An amount of -1 makes the same `resetBaseAttribute` call whether it comes from the attack or the
 * HP button, and `add` is then not called. The recalculation follows in both cases, since it has
 * to see the changed base.
 */
function strengthen(amount: number, add: (amount: number) => void): void {
  if (amount === RESET) player().currentData.resetBaseAttribute();
  else add(amount);
  player().resetAttibute();
}

/** The handlers of the developer panel's buttons. Each receives its button's amount. */
export const developerActions = {
  onSpeedHandler(factor: number): void {
    // Stored before the event goes out, so listeners that read it get the new speed.
    panel().gmSpeed = factor;
    eventer.emit(GameEvent.EVENT_CHANGE_SPEED);
  },

  onAddStage(steps: number): void {
    const { level_normal } = levels();
    // Keeps the target between 1 and the last chapter. With 50 chapters, +10 from 48 gives 58 and
    // is cut to 50; -10 from 3 gives -7 and is raised to 1.
    const target = Math.min(level_normal.getTotalStage(), Math.max(1, level_normal.stage + steps));
    // Only without the server is the record raised locally. Stepping back leaves it as it is,
    // because the larger value wins.
    if (!Consts.IS_USESERCER) level_normal.maxStage = Math.max(level_normal.maxStage, target);
    goToChapter(target);
    SaveManager.getInstance().saveGame();
  },

  /** Skips floors, at most up to the one before the boss. */
  onAddLevel(floors: number): void {
    const { data } = levels().currentLevel;
    // With 20 floors, +10 from floor 15 gives min(25, 19) = 19. The inner maximum keeps the limit
    // at 1 for a chapter of a single floor.
    data.currentLevel = Math.min(data.currentLevel + floors, Math.max(1, data.totalLevel - 1));
  },

  /** Skips to the floor before the boss. */
  onFlyToBoss(): void {
    const { data } = levels().level_normal;
    data.currentLevel = data.totalLevel - 1;
  },

  onAddBullet(count: number): void {
    player().addBullet(SWORD, count);
  },

  onAddAttack(amount: number): void {
    strengthen(amount, (more) => player().currentData.addAttackBase(more));
  },

  onAddHp(amount: number): void {
    strengthen(amount, (more) => player().currentData.addHpBase(more));
    // Runs after `strengthen`, so `getHp` already includes the change.
    HeroManager.getInstance().mainHero?.initHp(player().getHp(), player().getHp());
  },

  onAddDiamond: (count: number): void => player().raise('diamond', count),
  onAddKey_Hero: (count: number): void => player().raise('keyHero', count),
  onAddKey_Equipment: (count: number): void => player().raise('keyEquipment', count),

  onAutoOpen: (): void => AutoManager.getInstance().setAuto(true),
  onAutoReset: (): void => AutoManager.getInstance().setAuto(false),

  /** Clears the chosen chapter on the server, and goes on with the next one if that opened it. */
  onCrossStage(): void {
    if (!Consts.IS_USESERCER) return;
    const { level_normal } = levels();
    // Kept from before the request, because the callback compares the chapter that was swept with
    // the record after the reply.
    const { stage } = level_normal;
    const items = ItemManager.getInstance();
    // The item counts are recorded before the request, as the reward display in the callback works
    // from these records.
    items.recordsCurNum();
    askGame('POST stage/sweep/gm', { stage, times: 1 }, () => {
      toast('通关成功');
      items.doShowGetRewardByRecords();
      // After sweeping chapter 7, a record of 8 leads on to 8. A record of 12 means that 7 was
      // cleared long ago, so 7 is started again.
      goToChapter(level_normal.maxStage === stage + 1 ? level_normal.maxStage : stage);
    });
  },

  onGetBonus: (): void => BonusManager.getInstance().showBonusTip(),
  onNewDay: (): void => SaveManager.getInstance().doNewDay(),

  /** Erases the saved game and blocks further saving until the restart. */
  onRestartGame(): void {
    const save = SaveManager.getInstance();
    storage.set(save.DATA_STRING, '');
    // The running game still holds its state in memory, and a later save would otherwise write it
    // back.
    save.canSave = false;
    const tips = TipManager.getInstance();
    tips.openTip_OnlyYes(Language.getStrByStr('重置成功，请重开游戏'));
    tips.openTip_Wait();
  },

  onDailyClearEditor: (): void => openEditor('PrefabUI_QingchangTest'),
  onTowerEditor: (): void => openEditor('PrefabUI_TowerEditor'),
  onAddEquipment: (): void => void ui.open('PrefabUI_EquipmentAddPanel'),
  onAddItem: (): void => void ui.open('PrefabUI_BagAddGM_Panel'),
} satisfies Record<string, (amount: number) => void>;

export type DeveloperAction = keyof typeof developerActions;

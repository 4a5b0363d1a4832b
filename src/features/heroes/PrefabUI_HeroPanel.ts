/*
 * Keeps a sorted array of all heroes and lets the list render its rows from it. Hero and item
 * events rebuild the array while the panel is open. Opening draws first and runs the tutorial
 * check last, because that check looks up rows in the filled list. Closing saves the game and
 * emits the event for the fight finger.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, List, type Node } from '#engine';
import { CampPanel } from '#features/common/CampPanel';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { SaveManager } from '#shell/save/SaveManager';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_HeroPanel } from '#views';
import { byWorth, canUpgrade, level, quality, score, star } from './heroWorth.ts';
import { PrefabUI_HeroItem } from './PrefabUI_HeroItem.ts';

/** Lists all heroes: the team, the other owned heroes, and the unowned ones. */
export class PrefabUI_HeroPanel extends CampPanel {
  private view!: auto_PrefabUI_HeroPanel;
  /**
   * Heroes in display order. Each refresh puts a new array here instead of changing the old one,
   * so an entry already handed to a row keeps a list that matches its index.
   */
  private listData: HeroInfo[] = [];
  /** Whether the tutorial has shown a pointer since the panel opened. */
  private _isGuide = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list.render = (row, index) => {
      const { listData } = this;
      const info = listData[index];
      if (info) row.get(PrefabUI_HeroItem)?.onBaseRender({ info, listData, index });
    };
  }

  override onUIOpen(): void {
    this._isGuide = false;
    this.initEvent(GameEvent.EVENT_HERO_INFO_CHANGE, this.refreshView);
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, this.refreshView);
    for (const info of HeroManager.getInstance().data_all.infos) info.delNewTimes();
    this.refreshView();
    this.list.scrollTo(0);
    this.onTapEvent(this.view.btn_team, this.openTeam);
    this.checkGuide();
  }

  protected override onUIClose(): boolean {
    // The pointer at the hero upgrade sets _isGuide too, so the tutorial step is compared as well
    // before 6800 is reported.
    if (this._isGuide && GuideManager.getInstance().guideStep >= EGuideStep.GuideHeroTeam) {
      AnalyseUtil.doNewPlayerAnalytics(6800);
    }
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_GUIDE_SHOW_FIGHTFINGER);
    return true;
  }

  private get list(): List {
    return this.view.list.get(List) as List;
  }

  private refreshView(): void {
    const { data_all } = HeroManager.getInstance();
    // The array is replaced before the count is set, since the render callback reads it by index.
    this.listData = sorted(data_all.infos);
    this.list.count = this.listData.length;
    this.view.red_team.active = data_all.teamRed();
  }

  private openTeam(): void {
    ui.open('PrefabUI_HeroTeam');
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private checkGuide(): void {
    const { btn_team } = this.view;
    const guide = GuideManager.getInstance();
    const { maxStage } = LevelManager.getInstance().level_normal;
    // The button starts hidden because the first branch below leaves it so: while the tutorial is
    // about upgrading, the team stays out of reach.
    btn_team.active = false;
    if (guide.guideStep === EGuideStep.GuideHeroUpgrade && maxStage === GuideConst.UnlockHeroSummonStage) {
      this.pointAtGuidedHero();
    } else if (
      guide.guideStep === EGuideStep.GuideHeroTeam &&
      maxStage >= GuideConst.UnlockTrainStage &&
      guide.hasHeroEquip()
    ) {
      // The button has to be visible before the pointer is aimed at it.
      btn_team.active = true;
      this.lead(6500, btn_team, this.openTeam, btn_team);
    } else {
      // Outside the two guided cases, progress past the summon stage or knowledge of the team from
      // the tutorial is enough to show the button.
      const knowsTeam = guide.isShowed_DakuaitouIns || guide.guideStep > EGuideStep.GuideHeroTeam;
      btn_team.active = maxStage > GuideConst.UnlockHeroSummonStage || knowsTeam;
    }
  }

  /** Points at the hero that the tutorial upgrades, the second of the team. */
  private pointAtGuidedHero(): void {
    const pupil = HeroManager.getInstance().data_all.teams[1]?.hero;
    // An empty second slot or a hero already at the target level needs no pointer.
    if (!pupil || pupil.lv >= GuideConst.HeroUpgradeLevel) return;
    const row = this.list.rowAt(this.listData.indexOf(pupil));
    if (row) this.lead(3300, row, () => row.get(PrefabUI_HeroItem)?.onClick());
  }

  /**
   * Reports the analytics step, notes that a pointer was shown, and runs compFunc as the action of
   * the forced tap.
   */
  private lead(step: number, target: Node, compFunc: () => void, touchEffctNode?: Node): void {
    AnalyseUtil.doNewPlayerAnalytics(step);
    this._isGuide = true;
    mustTap({ target, touchEffctNode, compFunc });
  }
}

/**
 * Three groups in a fixed order, each sorted by itself, so a weak team member still stands above a
 * strong hero outside the team. Unowned heroes come last, lowest quality first. The filters make
 * new arrays, so sorting leaves the manager's own order untouched.
 */
function sorted(infos: readonly HeroInfo[]): HeroInfo[] {
  const owned = infos.filter((info) => info.getIsActive());
  const ordered = (heroes: HeroInfo[]) => byWorth(heroes, canUpgrade, quality, star, level, score);
  return [
    ...ordered(owned.filter((info) => info.teamIndex > 0)),
    ...ordered(owned.filter((info) => info.teamIndex <= 0)),
    ...infos.filter((info) => !info.getIsActive()).sort((a, b) => a.quality - b.quality),
  ];
}

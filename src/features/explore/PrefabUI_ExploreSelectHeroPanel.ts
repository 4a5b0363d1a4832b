/*
 * Lets the player pick heroes on a working copy and writes it back to the manager on confirmation.
 * Opening copies the manager's current heroes, sorts the list once and draws it. A tap on a row
 * arrives as an event, changes the copy and redraws without sorting, while quick selection
 * replaces the copy and sorts anew.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { bindView, List } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Explore_Select_Hero_Max_Num } from '#shell/rules/exploration';
import { AdventureJson } from '#shell/tables/AdventureJson';
import { toast } from '#shell/toast';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ExploreSelectHeroPanel } from '#views';
import { drawPower } from './drawPower.ts';
import { ExploreManager } from './ExploreManager.ts';
import { ExploreUtil } from './ExploreUtil.ts';
import { PrefabUI_ExploreSelectHeroItem } from './PrefabUI_ExploreSelectHeroItem.ts';

/** Selects the heroes of a team. The selection applies only when confirmed. */
export class PrefabUI_ExploreSelectHeroPanel extends UIBase {
  private view!: auto_PrefabUI_ExploreSelectHeroPanel;
  /** In selection order. */
  private chosen: HeroInfo[] = [];
  /**
   * The sorted list on display, kept apart from the selection so that redrawing does not move
   * rows.
   */
  private heroes: HeroInfo[] = [];
  private needPower = 0;

  private get explorers(): ExploreManager {
    return ExploreManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { tempViewSelectHeros, tempViewSelectExploreId } = this.explorers;
    // A copy, so closing without confirming leaves the manager's heroes as they were.
    this.chosen = [...tempViewSelectHeros];
    // Without a chosen adventure, or without a table entry for it, the required power is 0.
    this.needPower = tempViewSelectExploreId > 0 ? (AdventureJson.getData(tempViewSelectExploreId)?.needPower ?? 0) : 0;
    this.initEvent(GameEvent.EVENT_EXPLORE_SELECT_HERO, this.updateViewForSelectHero);
    this.onTapEvent(this.view.btn_quickSelect, () => this.onBtnQuickSelect());
    this.onTapEvent(this.view.btn_sure, () => this.onBtnSure());
    this.buildList();
  }

  /** Selected heroes first, busy ones last. The order stays fixed while the player selects. */
  private buildList(): void {
    // Busy is tested first and gives 2, selected gives 0 and the rest 1. A selected hero against a
    // free one yields 0 - 1 = -1 and comes first; equal groups yield 0, which passes the decision
    // to the second comparison.
    const group = ({ id }: HeroInfo): number =>
      this.explorers.isExploringByHeroId(id) ? 2 : this.chosen.some((hero) => hero.id === id) ? 0 : 1;
    this.heroes = HeroManager.getInstance()
      .getActiveHeros()
      .sort((a, b) => group(a) - group(b) || ExploreUtil.selectExploreHerosSort(a, b));
    this.draw(TopOrBottomType.Top);
  }

  private draw(topOrBottom = TopOrBottomType.None): void {
    const { view, chosen } = this;
    const isFull = chosen.length >= Explore_Select_Hero_Max_Num;
    const candidates = this.heroes.map((hero) => {
      // Compares objects, not ids, so the selection must hold the same hero objects as the list.
      const isSelected = chosen.includes(hero);
      return { hero, isSelected, isGray: isFull && !isSelected };
    });
    refreshList(view.selectHeroList.get(List) as List, candidates, PrefabUI_ExploreSelectHeroItem, { topOrBottom });
    this.setText(view.lb_selectCount, `${chosen.length}/${Explore_Select_Hero_Max_Num}`);
    drawPower(this, view, chosen, this.needPower);
  }

  private updateViewForSelectHero(hero: HeroInfo): void {
    // Busy heroes are listed too, so their taps arrive here and must be dropped.
    if (this.explorers.isExploringByHeroId(hero.id)) return;
    // Tapping a selected hero removes it and the others keep their order. A new hero goes to the
    // end, and a full team only brings up the message.
    if (this.chosen.includes(hero)) this.chosen = this.chosen.filter((other) => other !== hero);
    else if (this.chosen.length < Explore_Select_Hero_Max_Num) this.chosen.push(hero);
    else toast('上阵已满');
    this.draw();
  }

  private onBtnQuickSelect(): void {
    this.chosen = this.explorers.getOneClickDispatchHeros(this.needPower, true);
    // The whole selection may have changed, so the list is sorted again and shown from the top.
    this.buildList();
  }

  private onBtnSure(): void {
    const { tempViewSelectHeros } = this.explorers;
    // Replaces the contents in place, so other holders of this array see the new team. It must
    // come before the event, which carries no heroes itself.
    tempViewSelectHeros.splice(0, tempViewSelectHeros.length, ...this.chosen);
    eventer.emit(GameEvent.EVENT_EXPLORE_SURE_SELECTED_HERO);
    this.closeSelf();
  }
}

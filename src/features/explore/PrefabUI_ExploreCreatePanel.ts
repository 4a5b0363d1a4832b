/*
 * Assembles a team and sends it on an adventure. The tab panels announce an adventure by event,
 * `updateExploreId` stores it, and `drawTeam` redraws the slots and compares the heroes' power
 * with the requirement. The heroes live in `ExploreManager`, where the hero selection and the
 * quick pick change them, so each change has to be followed by `drawTeam`. Starting checks team
 * size, power and cost in turn before the request goes out.
 */
import { bindView } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Explore_Select_Hero_Max_Num } from '#shell/rules/exploration';
import { AdventureJson } from '#shell/tables/AdventureJson';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { setTabArr } from '#ui/widgets/TabComponent';
import type { auto_PrefabUI_ExploreCreatePanel } from '#views';
import { drawPower } from './drawPower.ts';
import { ExploreManager } from './ExploreManager.ts';
import { PrefabUI_ExploreAddHeroItem } from './PrefabUI_ExploreAddHeroItem.ts';

const [DAILY, SECRET] = ['PrefabUI_ExploreCreateNormalPanel', 'PrefabUI_ExploreCreateSpecialPanel'] as const;
const [FULL, SHORT] = [0xffffff, 0xf84444];
/**
 * Stands for no adventure, here and in `tempViewSelectExploreId`.
 */
const NONE = -1;

/** Creates and sends a team. The tabs select the adventure; `ExploreManager` holds the selected heroes. */
export class PrefabUI_ExploreCreatePanel extends UIBase {
  private view!: auto_PrefabUI_ExploreCreatePanel;
  private adventureId = NONE;
  /** The treasure map of the selected secret adventure. */
  private mapId: number | undefined;
  /**
   * The result of the last `drawTeam`, which the start button relies on. It is outdated if heroes
   * or adventure change without a redraw.
   */
  private isStrongEnough = false;

  private get explorers(): ExploreManager {
    return ExploreManager.getInstance();
  }

  private get needPower(): number {
    // Without an adventure, or without its table row, no power is required.
    return this.adventureId < 0 ? 0 : (AdventureJson.getData(this.adventureId)?.needPower ?? 0);
  }

  override async preLoad(): Promise<void> {
    // Loads both tab panels in parallel, and a failure of either rejects the whole preload.
    await Promise.all([DAILY, SECRET].map((panel) => ui.loadAsync(panel)));
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(data?: { selectTabIndex?: number }): void {
    const { view } = this;
    // The listeners have to be in place before `showTab`, because the daily tab announces its
    // adventure while it opens.
    this.initEvent(GameEvent.EVENT_UPDATE_EXPLORE_ID, this.updateExploreId);
    this.initEvent(GameEvent.EVENT_EXPLORE_SURE_SELECTED_HERO, this.drawTeam);
    this.initEvent(GameEvent.EVENT_HIDE_EXPLORE_CREATE_PANEL_BOTTOM, (isShown: boolean) => {
      view.nd_content2.active = isShown;
    });
    this.onTapEvent(view.btn_quickAddHero, () => this.onBtnQuickAddHero());
    this.onTapEvent(view.btn_startExplore, () => this.onBtnStartExplore());
    this.showTab(data?.selectTabIndex ?? 0);
  }

  protected override doUIclose(): void {
    this.explorers.tempViewSelectExploreId = NONE;
    // Assigns a new array instead of emptying the old one, so a holder of the old reference keeps
    // its heroes.
    this.explorers.tempViewSelectHeros = [];
  }

  private showTab(selectIndex: number): void {
    const { nd_tabContent, nd_tab1, nd_tab2, nd_content } = this.view;
    // Gives the secret tab a way to switch this panel to the daily tab.
    const panelData = { goToDaily: () => this.showTab(0) };
    setTabArr({
      container: nd_tabContent,
      useContainerItems: true,
      uiContainer: nd_content,
      itemOpts: [
        { id: '1', node: nd_tab1, panelName: DAILY },
        { id: '2', node: nd_tab2, panelName: SECRET, panelData, redName: '探险有藏宝图' },
      ],
      selectIndex,
      selectFunc: () => this.tabSelectFunc(),
    });
  }

  private tabSelectFunc(): void {
    // Adventure, map and heroes of the former tab must not carry over. Resetting the id also
    // matters because `updateExploreId` skips an unchanged one, and the same adventure may be
    // announced again.
    this.adventureId = NONE;
    this.mapId = undefined;
    this.explorers.tempViewSelectHeros.length = 0;
    this.drawTeam();
    // Emptied after `drawTeam`, so that no numbers from that redraw remain while no adventure is
    // selected.
    for (const label of [this.view.lb_heroTotalZhanLi, this.view.lb_needZhanLi]) this.setText(label, '');
  }

  private updateExploreId(id: number, mapId?: number): void {
    // Stored before the comparison, because a different treasure map can lead to the same
    // adventure. Returning first would send the team with the former map.
    this.mapId = mapId;
    if (id === this.adventureId) return;
    this.adventureId = id;
    this.explorers.tempViewSelectExploreId = id;
    this.drawTeam();
  }

  private drawTeam(): void {
    const { view } = this;
    const heroes = this.explorers.tempViewSelectHeros;
    PrefabUI_ExploreAddHeroItem.showTeam(view.addHeroList, heroes);
    this.setText(view.lb_curHeroNum, heroes.length);
    this.setTextColor(view.lb_curHeroNum, heroes.length >= Explore_Select_Hero_Max_Num ? FULL : SHORT);
    this.isStrongEnough = drawPower(this, view, heroes, this.needPower);
  }

  private onBtnQuickAddHero(): void {
    // A full team is left alone. An incomplete one is replaced as a whole: the heroes chosen by
    // hand are not kept unless the pick includes them.
    if (this.explorers.tempViewSelectHeros.length >= Explore_Select_Hero_Max_Num) return;
    this.explorers.getOneClickDispatchHeros(this.needPower);
    this.drawTeam();
  }

  private onBtnStartExplore(): void {
    const { tempViewSelectHeros: heroes } = this.explorers;
    const row = AdventureJson.getData(this.adventureId);
    if (!row) return;
    // Cheap local checks come first, and each one ends with a single message, so a team that is
    // both too small and too weak hears only about its size.
    if (heroes.length < Explore_Select_Hero_Max_Num) {
      toast('请上阵三位伙伴');
      return;
    }
    if (!this.isStrongEnough) {
      toast('未达到最低战力要求');
      return;
    }
    const [stone, stones] = row.needItem;
    // An adventure without a cost skips this check. The items are only compared here, not taken.
    if (stone && !ItemManager.getInstance().hasEnough(stone, stones ?? 0, true)) return;
    // The ids are copied out before the request, so later changes to the shared selection do not
    // affect what is sent.
    const ids = heroes.map(({ id }) => id);
    unlessPending(this, () =>
      this.explorers.reqExploreCreate(row.id, ids, this.mapId, () => {
        // Sound and closing wait for the request's `done` callback. Until then the panel stays
        // open with its selection.
        playSound('adventureStart');
        this.closeSelf();
      }),
    );
  }
}

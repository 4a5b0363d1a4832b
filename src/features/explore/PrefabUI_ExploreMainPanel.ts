/*
 * Shows the teams on adventures, their number against the limit, the reputation bar and the free
 * supply. Two events keep it current: one for changes of the team list, one for changes of the
 * player's reputation. Taps open the other panels or play the ad for the supply. After opening, a
 * short guide may lead the player through creating the first team, by the same method that the
 * create button uses.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, pointAt, say } from '#battle/levels/guidePanels';
import { bindView, List } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_ExploreMainPanel } from '#views';
import { ExploreManager } from './ExploreManager.ts';
import { PrefabUI_ExploreTaskItem } from './PrefabUI_ExploreTaskItem.ts';

/**
 * The key under which the guide's step is both read and saved.
 */
const GUIDE = 'guideExplore';
const RULES = [
  '1.探险需要派遣<color=#159535>3位满足战力要求的伙伴</color>。',
  '2.探险的难度、等级和派遣队伍数量上限随<color=#159535>声望等级</color>解锁。',
  '3.日常探险有概率掉落<color=#159535>藏宝图</color>，使用藏宝图可开启机密探险。',
];

/** The training camp's exploration tab: active teams, reputation, and the button for a new team. */
export class PrefabUI_ExploreMainPanel extends UIBase {
  private view!: auto_PrefabUI_ExploreMainPanel;

  private get explorers(): ExploreManager {
    return ExploreManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    visibleRedPoint('探险广告奖励', this.view.red_free);
    visibleRedPoint('探险可创建队伍', this.view.red_create);
  }

  protected override onUIEnable(): void {
    // Registers the level button as the place for this item's flying icons. Disabling removes it
    // with the same id and node, so the two calls must stay paired.
    UICommon_MyProp.addPropFlyPos(EItemID.ExploreExp, this.view.btn_level);
  }

  protected override onUIDisable(): void {
    UICommon_MyProp.removePropFlyPos(EItemID.ExploreExp, this.view.btn_level);
  }

  override onUIOpen(): void {
    const { view } = this;
    this.drawTeams();
    this.drawReputation();
    this.initEvent(GameEvent.EVENT_UPDATE_ADVENTURE_LIST, () => this.drawTeams());
    // The team limit comes from the reputation data, so the count is redrawn along with the bar,
    // while the team list itself is left alone.
    this.initEvent(GameEvent.EVENT_UPDATE_PLAYER_ADVENTURE, () => {
      this.drawReputation();
      this.drawCount();
    });
    this.onTapEvent(view.btn_rule, () => {
      const txt = RULES.map((rule) => Language.getStrByStr(rule)).join('\n');
      ui.open({ panel: 'PrefabTip_Rule', data: { txt } });
    });
    this.onTapEvent(view.btn_create, () => this.createTeam());
    this.onTapEvent(view.btn_level, () => ui.open('PrefabUI_ExploreLevelPanel'));
    this.onTapEvent(view.btn_free, () => this.takeSupply());
    // Deferred, so the guide starts after this method has finished and the buttons have their
    // handlers.
    this.scheduleOnce(() => this.checkGuide());
  }

  protected override doUIclose(): void {
    // The setter is called only while the red point for the ad reward is still reported.
    if (this.explorers.isExploreAdRewardShowRed()) this.explorers.setAdRewardDailyShowRed();
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private drawTeams(): void {
    const { list, nd_empty } = this.view;
    const teams = this.explorers.getAllExploreInfos();
    nd_empty.active = teams.length === 0;
    list.active = teams.length > 0;
    refreshList(list.get(List) as List, teams, PrefabUI_ExploreTaskItem);
    // The count depends on the same list, so callers that redraw the teams need not redraw it
    // themselves.
    this.drawCount();
  }

  private drawCount(): void {
    const curNum = this.explorers.getAllExploreInfos().length;
    // Before the reputation data exists the limit is shown as 0; with two teams and a limit of
    // three the text ends in 2/3.
    const maxNum = this.explorers.playerExploreData?.c.advNum ?? 0;
    this.setText(this.view.lb_count, Language.getStrByStr('派遣队伍数: {curNum}/{maxNum}', { curNum, maxNum }));
  }

  private drawReputation(): void {
    const { view } = this;
    const reputation = this.explorers.playerExploreData;
    if (!reputation) return;
    const { curExploreLv: lv, curExp, needExp, isFull, isMaxLv, isCanExploreLvUpByPlayerLv } = reputation;
    this.setText(view.lb_level, Language.getStrByStr('Lv.{lv}', { lv }));
    view.img_full.active = isFull;
    // Experience of 80 out of 100 fills the bar to 0.8. Once full, the bar is emptied and the full
    // image stands in for it.
    this.setProgress(view.pb_exp, isFull ? 0 : curExp / needExp);
    // Full experience alone is not enough: the player's own level must allow the step, and a next
    // level must exist.
    view.nd_canLvUp.active = !isMaxLv && isFull && isCanExploreLvUpByPlayerLv;
    view.btn_free.active = !reputation.isSeenAd;
    const [id, num] = reputation.c.supplyItem;
    view.icon_free.get(ItemComponent)?.show({ id });
    this.setText(view.lb_free, `x${num}`);
  }

  // ---- taps --------------------------------------------------------------------------------------------------------

  private createTeam(onClosed?: () => void): void {
    // The callback runs on both paths, when the panel closes or at once if no team is free. The
    // guide relies on this to reach its end.
    if (this.explorers.hasFreeTeam) {
      ui.open({ panel: 'PrefabUI_ExploreCreatePanel', onClosed });
      return;
    }
    toast('探险数量已满');
    onClosed?.();
  }

  private takeSupply(): void {
    const items = ItemManager.getInstance();
    cardHooks.playAdVideo(() => {
      // The current counts must be recorded before the request, since the reward display in its
      // callback works from those records.
      items.recordsCurNum();
      this.explorers.reqExploreGetAdReward(() => items.doShowGetRewardByRecords());
    });
  }

  private checkGuide(): void {
    const guide = GuideManager.getInstance();
    // Any step other than 0 means that the guide has nothing left to do here.
    if (guide.getUnlockSystemGuideStepValue(GUIDE) !== 0) return;
    const { btn_create, btn_level } = this.view;
    // Runs after the create panel has closed. If the player leaves earlier, the step is not saved,
    // and the guide can start again at the next opening.
    const finish = (): void => {
      guide.reqDoUnlockSystemGuide(GUIDE, 1);
      pointAt({ target: btn_level, time: 2.5, isUI: true, txt: '在这里提升探险等级。' });
    };
    const compFunc = (): void => this.createTeam(finish);
    // The sequence is the message, then the forced tap on the create button, then the create
    // panel, and finally the pointer to the level button.
    say('现在可以派遣伙伴去探险了，快去试试吧。', () => mustTap({ target: btn_create, compFunc }), 0.2);
  }
}

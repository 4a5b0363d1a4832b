/*
 * Shows the team as figures at fixed positions, beside a list of the owned heroes. Team events,
 * taps on figures and the tutorial lead to change, which sends a request and, when it succeeds,
 * redraws the numbers and animates just the position concerned; automatic filling rebuilds all
 * figures instead. Positions count from 1, while _teamListInfo and places count from 0. A position
 * is not the slot's own number, so requests use slot.index.
 */
import type { TeamSlot } from '#battle/heroes/HeroAllData';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, pointAt, say } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, instantiate, List, type Node, type Prefab } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { NumberChangeComp } from '#ui/widgets/NumberChangeComp';
import type { auto_PrefabUI_HeroTeam } from '#views';
import { byWorth, canUpgrade, level, quality, shards, star } from './heroWorth.ts';
import { PrefabUI_HeroTeamAvator } from './PrefabUI_HeroTeamAvator.ts';
import { PrefabUI_HeroTeamItem } from './PrefabUI_HeroTeamItem.ts';
import { TrainManager } from './TrainManager.ts';

/** Shows the team around a campfire, and the list of owned heroes. */
export class PrefabUI_HeroTeam extends UIBase {
  /** The prefab of a figure. */
  avator!: Prefab;

  private view!: auto_PrefabUI_HeroTeam;
  /** The slots shown at the eight positions. The order stays fixed while single heroes join or leave. */
  private _teamListInfo: TeamSlot[] = [];
  /** All owned heroes, sorted when the panel opened. */
  private _heroInfos: HeroInfo[] = [];
  /** Figures by position, from 1. */
  private readonly _avatorMap = new Map<number, PrefabUI_HeroTeamAvator>();
  /** True while the tutorial fills the team. */
  private _isGuide = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list.render = (row, index) => {
      const info = this._heroInfos[index];
      if (info) row.get(PrefabUI_HeroTeamItem)?.onBaseRender(info);
    };
  }

  override onUIOpen(): void {
    const { view } = this;
    this._isGuide = false;
    // Must come before refreshView, which takes the list's length from it. The order then stays as
    // it is until the next opening, so rows do not jump while heroes join or leave.
    this._heroInfos = candidates();
    this.initEvent(GameEvent.EVENG_HERO_TEAM_CONTROL, this.onTeamSellect);
    this.refreshView();
    // Zero seconds sets the numbers without rolling; later changes take the default half second.
    this.rollStrength(0);
    this.refreshAvator();
    this.places.forEach((place, i) => {
      this.onTapEvent(place.child('nd_sp'), () => this.onTapSpine(i + 1));
    });
    this.onTapEvent(view.btn_auto, this.autoTeam);
    this.onTapEvent(view.btn_rule, () => this.showRule(true));
    this.onTapEvent(view.btn_ruleBack, () => this.showRule(false));
    this.list.scrollTo(0);
    this.showRule(false);
    this.checkGuide();
  }

  protected override onUIDisable(): void {
    this.clearAvators();
  }

  private get list(): List {
    return this.view.list.get(List) as List;
  }

  private get places(): Node[] {
    return [...this.view.nd_teams.children];
  }

  private showRule(on: boolean): void {
    this.view.nd_Rule.active = on;
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private refreshView(): void {
    const { teams } = HeroManager.getInstance().data_all;
    const placed = teams.filter(({ hero }) => hero);
    // A slot counts as open when it holds a hero or is unlocked: three filled slots and two free
    // unlocked ones read 3/5.
    const open = teams.filter(({ hero, unlock }) => hero || unlock);
    this.list.count = this._heroInfos.length;
    this.setText(this.view.lb_teamNum, `${placed.length}/${open.length}`);
  }

  /** Animates the attributes that the team adds to the main hero. */
  private rollStrength(seconds = 0.5): void {
    const heroes = HeroManager.getInstance();
    const roll = (label: Node, value: number): void => {
      // Fractions are rounded up, so 12.1 is shown as 13.
      label.get(NumberChangeComp)?.setNumber(Math.ceil(value), seconds, seconds > 0);
    };
    roll(this.view.lb_attack, heroes.getTeamAttack());
    roll(this.view.lb_hp, heroes.getTeamHp());
  }

  /** Positions all figures without animation, the strongest first. */
  private refreshAvator(): void {
    // Slots and positions are matched anew here, and nowhere else in this class.
    this._teamListInfo = HeroManager.getInstance().getTeamInfoList();
    this.clearAvators();
    let isFirstLocked = true;
    this.places.forEach((place, i) => {
      // A position without a slot is treated as locked.
      const { hero = null, unlock = false } = this._teamListInfo[i] ?? {};
      const isLocked = !hero && !unlock;
      this.toggle(place, 'nd_available', !hero && unlock);
      this.toggle(place, 'nd_locked', isLocked);
      const word = place.find('lb');
      // Only the first locked position shows the training camp level it needs; the later ones show
      // the lock mark alone.
      if (word) word.active = isLocked && isFirstLocked;
      if (isLocked) isFirstLocked = false;
      const num = TrainManager.getInstance().getTeamIndexLv(i + 1);
      this.setText(word, Language.getStrByStr('{num}级\n训练营', { num }));
      if (hero) this.addAvator(i + 1, hero);
    });
  }

  /**
   * Registers the figure under its position, so that doHeroChange can find it when the hero
   * leaves. Returns null when the place or the component is missing.
   */
  private addAvator(position: number, hero: HeroInfo): PrefabUI_HeroTeamAvator | null {
    const node = this.places[position - 1]?.child('nd_sp')?.add(instantiate(this.avator));
    const avator = node?.get(PrefabUI_HeroTeamAvator) ?? null;
    if (avator) this._avatorMap.set(position, avator);
    avator?.onShow(position, hero.id);
    return avator;
  }

  private clearAvators(): void {
    // The map is emptied along with the nodes, so that it keeps no destroyed figures.
    this._avatorMap.clear();
    for (const place of this.places) place.child('nd_sp')?.destroyChildren();
  }

  private toggle(place: Node, mark: string, on: boolean): void {
    const part = place.child(mark);
    if (part) part.active = on;
  }

  // ---- changes -----------------------------------------------------------------------------------------------------

  /** Adds the tapped hero to the first free slot, or removes it from the team. */
  private onTeamSellect(info: HeroInfo): void {
    const isOut = info.teamIndex <= 0;
    // A hero outside the team looks for the first unlocked slot without a hero; a team member
    // looks for the slot whose index equals its teamIndex. The result counts from 0, hence at + 1
    // for the position below.
    const at = this._teamListInfo.findIndex(({ hero, unlock, index }) => {
      return isOut ? !hero && unlock : index === info.teamIndex;
    });
    if (at < 0) toast('上阵已满');
    else this.change(at + 1, isOut ? info : null, () => this._isGuide && this.checkGuideEquip());
  }

  private onTapSpine(position: number): void {
    if (this._teamListInfo[position - 1]?.hero) this.change(position, null);
  }

  private change(position: number, hero: HeroInfo | null, done?: () => void): void {
    // This class does not write slot.hero itself; finding free slots after a change depends on the
    // data updating these same slot objects.
    const slot = this._teamListInfo[position - 1];
    if (!slot) return;
    this.ask(
      (ok) => HeroManager.getInstance().data_all.reqChangeTeamInfo(slot.index, hero?.id ?? 0, ok),
      () => {
        this.doHeroChange(position, hero);
        done?.();
      },
    );
  }

  private autoTeam(): void {
    this.ask(
      (ok) => HeroManager.getInstance().data_all.reqAutoTeam(ok),
      () => this.refreshAvator(),
    );
  }

  /** One change at a time: a second one would target the same free slot. */
  private ask(send: (ok: () => void) => void, done: () => void): void {
    const redraw = (): void => {
      // The answer can arrive after the panel was closed. Then nothing is redrawn and done is
      // skipped too, which also stops the tutorial chain.
      if (!this.node.activeInTree) return;
      this.refreshView();
      this.rollStrength();
      done();
    };
    // Single changes and automatic filling both pass this panel as the key, so they count as the
    // same pending request.
    unlessPending(this, () => send(redraw));
  }

  private doHeroChange(position: number, hero: HeroInfo | null): void {
    const place = this.places[position - 1];
    if (place) this.toggle(place, 'nd_available', !hero);
    if (hero) {
      this.addAvator(position, hero)?.join();
      return;
    }
    const leaving = this._avatorMap.get(position);
    // The figure leaves the map before it walks out, so a new hero can take the position
    // meanwhile. The callback destroys the node it captured, not whatever stands there by then.
    this._avatorMap.delete(position);
    leaving?.out(() => leaving.node.destroy());
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private checkGuide(): void {
    const guide = GuideManager.getInstance();
    const { maxStage } = LevelManager.getInstance().level_normal;
    // The tutorial acts only at its team step and once the training stage is reached.
    if (guide.guideStep !== EGuideStep.GuideHeroTeam || maxStage < GuideConst.UnlockTrainStage) return;
    if (guide.hasHeroEquip() && this.nextRecruit()) {
      AnalyseUtil.doNewPlayerAnalytics(6600);
      say('队伍里还有空位，再上阵一位伙伴试试。', () => this.checkGuideEquip());
    } else if (this._heroInfos.length >= GuideConst.TeamHeroes) {
      // The team is full, or every hero is in it already.
      guide.reqNextStep();
    }
  }

  /** Points at one hero after the other, until the team is full or no hero is left. */
  private checkGuideEquip(): void {
    const recruit = this.nextRecruit();
    if (!recruit || HeroManager.getInstance().data_all.hasEmptyTeamIndex() === 0) {
      // Cleared first, so that the player's own later changes do not start this chain again.
      this._isGuide = false;
      GuideManager.getInstance().reqNextStep();
      pointAt({
        target: this.view.shuxing,
        txt: '上阵伙伴会为勇者提供属性加成',
        time: 3,
        scale: 1,
        isRect: true,
        isUI: true,
      });
      return;
    }
    const index = this._heroInfos.indexOf(recruit);
    // The list may have no row for the hero yet, so it scrolls there and asks again. If there is
    // still none, no pointer appears.
    if (!this.list.rowAt(index)) this.list.scrollTo(index);
    const target = this.list.rowAt(index);
    if (!target) return;
    AnalyseUtil.doNewPlayerAnalytics(6700);
    const compFunc = (): void => {
      // Set before the selection, because the callback of the change reads it to decide whether to
      // go on.
      this._isGuide = true;
      this.onTeamSellect(recruit);
    };
    mustTap({ target, compFunc });
  }

  private nextRecruit(): HeroInfo | undefined {
    // The array is fixed but teamIndex is read afresh, so a hero who has just joined is passed
    // over and the next one in line is found.
    return this._heroInfos.find((info) => info.teamIndex <= 0);
  }
}

/** The owned heroes, team members first. */
function candidates(): HeroInfo[] {
  const heroes = HeroManager.getInstance().getActiveHeros();
  return [
    ...byWorth(
      heroes.filter((info) => info.teamIndex > 0),
      canUpgrade,
      quality,
      star,
      level,
      shards,
    ),
    ...byWorth(
      heroes.filter((info) => info.teamIndex <= 0),
      quality,
      star,
      level,
      shards,
    ),
  ];
}

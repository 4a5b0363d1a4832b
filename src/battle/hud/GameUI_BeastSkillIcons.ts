/*
 * Shows up to three beast skill icons and switches targeting on and off. A tap emits the start
 * event that opens the target overlay; the close event, a second tap or a step change leads to
 * onCloseUseSkill, which clears the marks and emits the end event. The icons are redrawn whenever
 * the game step changes, because a skill can be started only in the waiting step. The bar also
 * shows the closing hint of the beast guide.
 */
import { type Node, Skeleton } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { MythicalBeastJson, type MythicalBeastRow } from '#shell/tables/MythicalBeastJson';
import { MythicalBeastSkillJson } from '#shell/tables/MythicalBeastSkillJson';
import { toast } from '#shell/toast';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { AutoManager } from '../core/AutoManager.ts';
import { battleHooks } from '../core/battleHooks.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { BeastSkillManager } from '../heroes/BeastSkillManager.ts';
import { GuideManager } from '../levels/GuideManager.ts';

/**
 * A seat is both the suffix of an icon's node name and the index into the altar's sites.
 */
const SEATS = [0, 1, 2];
/** Steps of the beast guide: its last hint, shown in battle, is due or done. */
const [GUIDE_DUE, GUIDE_OVER] = [3, 4];
/** Seconds for which the hint is shown. */
const GUIDE_TIME = 2;

/** Icons of the beasts whose skill is still unused in this run. A tap starts choosing the skill's target. */
export class GameUI_BeastSkillIcons extends UIBase {
  useGuideTip: Node | null = null;
  /** A tap on this node hides the hint. */
  backGuideTip: Node | null = null;

  /** A skill is selected and the player is choosing its target. */
  private _isControl = false;

  /**
   * Looked up on every read, in seat order; the layout must contain skill0 to skill2.
   */
  private get icons(): Node[] {
    return SEATS.map((seat) => this.node.find(`skill${seat}`) as Node);
  }

  private get isWaiting(): boolean {
    return GameControl.getInstance().step === EGameControl_Step.WAIT;
  }

  protected override onUIEnable(): void {
    this.hideGuide();
    this.icons.forEach((icon, seat) => {
      this.onTapEvent(icon.find('img_use'), () => this.useSkill(seat));
      this.onTapEvent(icon.find('btn_skillClose'), this.onCloseUseSkill);
    });
    this.onTapEvent(this.backGuideTip, this.hideGuide);
    this.initEvent(GameEvent.EVENT_BEASTSKILL_ICONCLOSE, this.onCloseUseSkill);
    this.initEvent(GameEvent.EVENT_REFRESH_BEASTSKILLUI, this.refreshView);
    this.initEvent(GameEvent.GAME_STEP_CHANGE, this.onStepChange);
    // Starts from a clean state: the end event also closes an overlay that was left open.
    this.onCloseUseSkill();
    this.refreshView();
  }

  /** Targeting ends when the turn moves on without it, as when auto battle is switched on. */
  private onStepChange(): void {
    // The check keeps ordinary step changes from emitting needless end events.
    if (this._isControl) this.onCloseUseSkill();
    this.refreshView();
  }

  refreshView(): void {
    this.icons.forEach((icon, seat) => {
      const beast = this.beastOn(seat);
      // Has to be read before the next line changes `active`. It tells whether the icon was
      // already usable, so that its glow is not restarted on every refresh.
      const wasReady = icon.active && !icon.find('img_used')?.active;
      // An empty seat and a skill already used both hide the icon.
      icon.active = beast !== undefined && !BeastSkillManager.getInstance().isUsedSkill(beast.skillId);
      if (beast && icon.active) this.drawIcon(icon, beast, wasReady);
    });
    if (this.isWaiting && GuideManager.getInstance().beastGuideStep === GUIDE_DUE) this.showGuide();
  }

  private drawIcon(icon: Node, beast: MythicalBeastRow, wasReady: boolean): void {
    const [used, glow] = ['img_used', 'sp'].map((name) => icon.find(name) as Node) as [Node, Node];
    this.setSpriteFrame(icon.find('icon'), `beastSkill_${beast.skillId}`);
    this.setSpriteFrame(icon.find('touxiang02'), `beastIconQuality_${beast.quality}`);
    used.active = !this.isWaiting;
    // Hiding the glow here goes with showing the cover above, so the next waiting step finds the
    // icon not ready and plays the glow again.
    if (!this.isWaiting) glow.active = false;
    else if (!wasReady && glow.getAll(Skeleton).length > 0) showSpine(glow);
  }

  private beastOn(seat: number): MythicalBeastRow | undefined {
    // A missing site counts as 0, and 0 means that no beast sits there.
    const beast = battleHooks.altar().site[seat] ?? 0;
    return beast > 0 ? MythicalBeastJson.getData(beast) : undefined;
  }

  // ---- taps --------------------------------------------------------------------------------------------------------

  useSkill(seat: number): void {
    this.hideGuide();
    // While a target is being chosen, a tap on any seat cancels; it does not switch to that seat's
    // skill.
    if (this._isControl) {
      this.onCloseUseSkill();
      return;
    }
    const beast = this.beastOn(seat);
    const skill = beast && MythicalBeastSkillJson.getData(beast.skillId);
    if (!this.isWaiting || !skill) return;
    const auto = AutoManager.getInstance();
    // Auto battle has to stop first, or it would go on playing while the player aims.
    if (auto.getIsAutoShoot()) {
      auto.setAuto(false);
      toast('已退出自动战斗');
    }
    // Set after auto battle is switched off, so that a step change during that call can't cancel
    // the targeting that begins here.
    this._isControl = true;
    this.mark(this.icons[seat], true);
    eventer.emit(GameEvent.EVENT_BEASTSKILL_START, skill, beast.name);
  }

  /**
   * Also runs when no skill is selected; the overlay's hideLayer copes with being closed twice.
   */
  onCloseUseSkill(): void {
    for (const icon of this.icons) this.mark(icon, false);
    this._isControl = false;
    eventer.emit(GameEvent.EVENT_BEASTSKILL_END);
  }

  private mark(icon: Node | undefined, isChosen: boolean): void {
    for (const name of ['btn_skillClose', 'img_sellect1']) {
      const part = icon?.find(name);
      if (part) part.active = isChosen;
    }
  }

  // ---- the last hint of the beast guide -----------------------------------------------------------------------------

  private showGuide(): void {
    // Without a visible icon the hint has nothing to point at. The guide step is then left as it
    // is, so a later refresh can try again.
    if (!this.useGuideTip || !this.icons.some((icon) => icon.active)) return;
    this.useGuideTip.active = true;
    AutoManager.getInstance().setAuto(false);
    GuideManager.getInstance().reqBeastGuideStep(GUIDE_OVER);
    // If a tap has hidden the hint earlier, this second call changes nothing.
    this.scheduleOnce(() => this.hideGuide(), GUIDE_TIME);
  }

  private hideGuide(): void {
    if (this.useGuideTip) this.useGuideTip.active = false;
  }
}

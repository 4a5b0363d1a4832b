/*
 * Shows one beast and sends the requests to unlock, level, seat or unseat it. All drawing reads
 * the `info` object received on opening, which is never replaced here, so new values appear only
 * once that same object carries them. Levelling has two phases: the reply starts the animation and
 * sets `isBusy`, then `showLevel` clears it and redraws. Seating and unseating close the panel
 * when done. The tutorial runs through the same actions, chained by callbacks.
 */
import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, say } from '#battle/levels/guidePanels';
import { bindView, tween, tweens } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { Consts } from '#shell/launch/Consts';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { GameUtil } from '#ui/texts/GameUtil';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_MythicalBeastDetailPanel } from '#views';
import { BeastGuideStep } from './BeastGuideStep.ts';
import type { BeastInfo } from './BeastInfo.ts';
import { BeastManager } from './BeastManager.ts';
import { showBeast } from './beastLooks.ts';

/** Seconds between a level-up and the update of the displayed values. */
const CELEBRATION = 0.6;
/** The skill improves at every `every` levels, up to a last level. */
const SKILL_STEPS = { every: 5, last: 20 };

/** Shows one guardian beast, with its unlock, upgrade and seat actions. */
export class PrefabUI_MythicalBeastDetailPanel extends UIBase {
  private view!: auto_PrefabUI_MythicalBeastDetailPanel;
  private info!: BeastInfo;
  /** True during the level-up animation. */
  private isBusy = false;

  private get beasts(): BeastManager {
    return BeastManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ info }: { info: BeastInfo }): void {
    const { view } = this;
    this.info = info;
    // If an earlier opening ended before `showLevel` ran, a flag left at true would make `raise`
    // ignore every tap.
    this.isBusy = false;
    view.spine_lvup.active = false;
    this.refreshView();
    this.onTapEvent(view.btn_lvUp, this.raise);
    // Wrapped, like `putOn` below, so that nothing the tap handler passes can be taken for the
    // optional callback.
    this.onTapEvent(view.btn_hecheng, () => this.synthesise());
    this.onTapEvent(view.btn_up, () => this.putOn());
    this.onTapEvent(view.btn_down, this.takeOff);
    this.onTapEvent(view.btn_skillDetail, () => {
      ui.open({ panel: 'PrefabUI_MythicalBeastDetailSkillPanel', data: { info } });
    });
    view.ItemIcon.active = Consts.IS_GM;
    if (Consts.IS_GM) view.ItemIcon.get(ItemComponent)?.show({ id: info.partId });
  }

  /** The tutorial starts after the opening animation, when its targets have stopped moving. */
  protected override onUIOpend(): void {
    const { btn_hecheng } = this.view;
    const isDue = GuideManager.getInstance().beastGuideStep === BeastGuideStep.Synthesis;
    // The guide needs both the right tutorial step and a beast that can be synthesised now;
    // otherwise the panel opens as usual.
    if (!isDue || !this.info.isCanHecheng()) return;
    // The next part of the tutorial travels as `cb` to the unlock popup, so it waits for that
    // popup instead of starting on the reply.
    const compFunc = (): void => this.synthesise(() => this.guideToAltar());
    mustTap({ target: btn_hecheng, touchEffctNode: btn_hecheng, compFunc });
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private refreshView(): void {
    const { view, info } = this;
    const isOwned = info.isActive();
    this.setText(view.lb_name, info.name);
    this.setTextColor(view.lb_name, GameConsts.getColorByQuality(info.quality) ?? 0xffffff);
    this.setText(view.lb_intro, info.desc);
    this.setText(view.lb_level, Language.getStrByStr('{lv}级', { lv: info.lv }));
    this.setSpriteFrame(view.icon_quality, `heroQualityIcon_${info.quality}`);
    this.setSpriteFrame(view.img_light2, `heroQualityLight2_${info.quality}`);
    this.setSpriteFrame(view.img_light, `heroQualityLight_${info.quality}`);
    this.setSpriteFrame(view.img_di, `heroQualityDizuo_${info.quality}`);
    showBeast(view.icon, info.id);
    view.img_back_unlocked.active = isOwned;
    view.img_back_locked.active = !isOwned;
    this.setText(view.lb_skillName, Language.getStrByStr('天赋技能（{lv}阶）', { lv: info.skillLv }));
    this.setRichText(view.rt_skill, BeastSkillUtil.getSkillEffectStr(info.c.skillId, info.skillLv));
    this.drawShards();
    this.drawAttributes();
    this.drawButtons();
  }

  private drawShards(): void {
    const { view, info } = this;
    // Selects which of two progress bars is visible; only that one gets its value set. At the
    // maximum level the whole block is hidden.
    const isEnough = info.isRed();
    view.nd_load.active = !info.isMax();
    view.pb_part0.active = isEnough;
    view.pb_part1.active = !isEnough;
    // Capped for the bar only: 30 of 20 shards fill it completely while the text still reads 30
    // and 20. With 5 of 20 the share is 0.25.
    const share = Math.min(1, info.partNum / info.lvUpConst);
    this.setProgress(isEnough ? view.pb_part0 : view.pb_part1, share);
    this.setText(view.lb_part, `${getNumStr(info.partNum)}/${getNumStr(info.lvUpConst)}`);
  }

  private drawAttributes(): void {
    const { view, info } = this;
    const gains = info.nextAddAttrMap();
    const rows = [
      { row: view.nd_attr0, name: view.lb_attrName0, value: view.lb_attrVal0, gain: view.lb_attrValAdd0 },
      { row: view.nd_attr1, name: view.lb_attrName1, value: view.lb_attrVal1, gain: view.lb_attrValAdd1 },
      { row: view.nd_attr2, name: view.lb_attrName2, value: view.lb_attrVal2, gain: view.lb_attrValAdd2 },
      { row: view.nd_attr3, name: view.lb_attrName3, value: view.lb_attrVal3, gain: view.lb_attrValAdd3 },
    ];
    rows.forEach(({ row, name, value, gain }, i) => {
      // The beast's own key list decides which rows are used: with two keys the last two rows are
      // hidden.
      const key = info.c.attrKeys[i];
      row.active = key !== undefined;
      if (!key) return;
      const added = gains[key] ?? 0;
      this.setText(name, `${GameUtil.getAttrNameStr(key)}:`);
      this.setText(value, GameUtil.getAttrValStrByAttrType(key, info.attrMap[key] ?? 0));
      // An attribute that the next level doesn't raise shows its value without the added part.
      gain.active = added > 0;
      this.setText(gain, `(+${GameUtil.getAttrValStrByAttrType(key, added)})`);
    });
  }

  /**
   * A beast not yet owned gets the synthesis button. An owned one gets either the seat or the
   * unseat button, plus the level button until its maximum.
   */
  private drawButtons(): void {
    const { view, info } = this;
    const isOwned = info.isActive();
    view.btn_hecheng.active = !isOwned;
    view.red_hecheng.active = info.isRed();
    view.btn_down.active = isOwned && info.equiped;
    view.btn_up.active = isOwned && !info.equiped;
    view.btn_lvUp.active = isOwned && !info.isMax();
    view.img_maxLv.active = info.isMax();
  }

  // ---- player actions -----------------------------------------------------------------------------------------------

  private hasShards(): boolean {
    return ItemManager.getInstance().hasEnough(this.info.partId, this.info.lvUpConst, true);
  }

  private raise(): void {
    // `isBusy` becomes true only when the reply arrives, so it covers the animation and not the
    // wait for the request.
    if (this.isBusy || !this.hasShards()) return;
    unlessPending(this, () =>
      this.beasts.reqBeastLvUp(this.info.id, () => {
        if (!this.node.activeInTree) return;
        this.isBusy = true;
        playSound('yingxiongshengji');
        showSpine(this.view.spine_lvup);
        // The old level stays visible under the animation, and `showLevel` updates it after 0.6
        // seconds. The timer is tied to `_disposeArr`.
        time.setTimeout(() => this.showLevel(), this, CELEBRATION, this._disposeArr);
      }),
    );
  }

  private showLevel(): void {
    const { id, lv, skillLv } = this.info;
    const { lb_level } = this.view;
    this.isBusy = false;
    // A quick second level-up can arrive while the label is still swelling. Stopping that tween
    // and resetting the scale to 1 keeps the two from mixing.
    tweens.stopTarget(lb_level);
    tween(lb_level.setScale(1)).to(0.2, { scale: 1.1 }).to(0.2, { scale: 1 }).start();
    this.refreshView();
    // Level 10 opens the skill popup since 10 % 5 is 0. Level 12 leaves a remainder of 2 and level
    // 25 is past the last step, so both stop here.
    if (lv > SKILL_STEPS.last || lv % SKILL_STEPS.every > 0) return;
    ui.open({ panel: 'PrefabTip_BeastSkillUp', data: { id, skillLv } });
  }

  private synthesise(cb?: () => void): void {
    if (!this.hasShards()) return;
    const { info } = this;
    unlessPending(this, () =>
      this.beasts.reqBeastSynthesis(info.id, () => {
        // Only the redraw depends on the panel being visible; the unlock popup opens in any case
        // and takes `cb` along.
        if (this.node.activeInTree) this.refreshView();
        ui.open({ panel: 'PrefabUI_MythicalBeastUnlockTip', data: { info, cb } });
      }),
    );
  }

  /**
   * Seats the beast on the seat the manager proposes, then closes the panel before running `done`.
   * With no empty seat the seating editor opens instead, and `done` is not called.
   */
  private putOn(done?: () => void): void {
    if (this.beasts.hasEmptySite()) {
      unlessPending(this, () =>
        this.beasts.reqAltarSite(this.info.id, this.beasts.getUpSiteIndex(), () => {
          this.closeSelf();
          done?.();
        }),
      );
      return;
    }
    toast('上阵已满');
    ui.open('PrefabUI_BeastSellectUpTip');
    this.closeSelf();
  }

  private takeOff(): void {
    // The seat is looked up at the time of the tap. A negative result means the beast isn't
    // seated, so nothing is sent; otherwise beast 0 is sent for that seat, which empties it.
    const seat = this.beasts.getBeastSite(this.info.id);
    if (seat >= 0) unlessPending(this, () => this.beasts.reqAltarSite(0, seat, () => this.closeSelf()));
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private guideToAltar(): void {
    const { btn_up } = this.view;
    // The next step is requested before the player taps the seat button, so tutorial progress
    // doesn't wait for the seating to succeed.
    GuideManager.getInstance().reqBeastGuideStep(BeastGuideStep.Battle);
    // Handed to `putOn` as `done`, so it is spoken only after the beast was seated and the panel
    // has closed.
    const praise = (): void => say('太好了，我终于有了第一只守护灵，快去战斗中试试它的技能吧！', undefined, 0.2);
    mustTap({ target: btn_up, touchEffctNode: btn_up, compFunc: () => this.putOn(praise) });
  }
}

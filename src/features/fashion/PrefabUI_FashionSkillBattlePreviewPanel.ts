/*
 * Shows the worn fashion and the equipped skills during a battle, with a switch for the skills in
 * the bottom bar. While it is open it borrows the left corner of that bar: liftCorner moves the
 * node into this panel and doUIclose returns it. The switch keeps no state of its own but mirrors
 * the bar's node, and the bar carries out the change and calls back when its animation is over.
 * Until then the panel answers a request to close with false.
 */
import { FashionSkillManager } from '#battle/heroes/FashionSkillManager';
import type { UI_GameBottom } from '#battle/hud/UI_GameBottom';
import { bindView, Layout, type Node, Toggle } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { showCopies } from '#ui/lists/showCopies';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { fitColumn } from '#ui/tips/fitCard';
import type { auto_PrefabUI_FashionSkillBattlePreviewPanel } from '#views';
import { drawStars, fashionName } from './drawFashion.ts';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { PrefabUI_FashionSkillBattlePreviewItem } from './PrefabUI_FashionSkillBattlePreviewItem.ts';

/**
 * During a battle: the worn fashion, the charge of the equipped skills, and a switch that shows them in the bottom bar.
 */
export class PrefabUI_FashionSkillBattlePreviewPanel extends UIBase {
  private view!: auto_PrefabUI_FashionSkillBattlePreviewPanel;
  /** The original parent of the bottom bar's left corner, while this panel has borrowed it. */
  private home: Node | null = null;
  /** True while the bottom bar animates after a tap on the switch. */
  private isSwapping = false;

  private get bar(): UI_GameBottom {
    return UIManager.getInstance()?.gameUI_Bottom as UI_GameBottom;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view } = this;
    this.isSwapping = false;
    this.drawWorn(FashionManager.getInstance().curRoleWearFashion);
    this.drawSkills();
    // Runs after the worn fashion and the skills are drawn, because both change the height of the
    // content that is measured.
    fitColumn(view.Panel, view.nd_content);
    this.drawSwitch();
    this.liftCorner();
    view.btn_switch.on('toggle', (isOn) => this.onSwitch(isOn as boolean), this);
    // The listener was added directly on the button, so its removal has to be registered here.
    this._disposeArr.push({ dispose: () => view.btn_switch.offTarget(this) });
    this.initEvent(GameEvent.EVENT_RESETE_FIGHTESKILLVISIBLE, () => this.drawSwitch());
    // The skills that it shows are gone once the battle is cleared.
    this.initEvent(GameEvent.EVENT_GAME_CLEAR, () => ui.close('PrefabUI_FashionSkillBattlePreviewPanel'));
  }

  protected override onUIClose(): boolean {
    // Only the callback of the animation, or a new opening, makes this true again, so the bar must
    // call back every time. It keeps the corner from being returned in the middle of the
    // animation.
    return !this.isSwapping;
  }

  protected override doUIclose(): void {
    const { nd_fightleft } = this.bar.ui;
    // The corner goes back to position 0 of its old parent. Without a remembered parent, or when
    // that parent is no longer valid, it is not moved.
    if (this.home?.isValid) this.home.add(nd_fightleft, 0);
    this.home = null;
  }

  // ---- drawing ------------------------------------------------------------------------------------------------------

  private drawWorn(fashion: FashionInfo | null): void {
    const { view } = this;
    view.nd_worn.active = fashion !== null;
    // Quality 1 and icon 0 stand for the default look. They are set before the early return, so
    // that nothing is left over from a fashion drawn earlier; flag, stars and bullet belong to a
    // worn fashion only.
    this.setSpriteFrame(view.img_quality, `fashionSkillFightQuality_${fashion?.c.quality ?? 1}`);
    this.setSpriteFrame(view.img_role, `fashion_role_icon_${fashion?.configId ?? 0}`);
    this.setText(view.lb_fashionName, fashion ? fashionName(fashion) : Language.getStrByStr('勇者经典款'));
    if (!fashion) return;
    const { flag, quality, bulletId } = fashion.c;
    this.setSpriteFrame(view.img_flagBg, `fashion_flagBg_${flag}`);
    this.setSpriteFrame(view.icon_flag, `attr_icon_${flag}`);
    drawStars(view.starList, fashion.fashionStarLevel);
    view.FashionSkillIconBullet.get(FashionSkillComponent)?.show({ id: bulletId, quality, isBullet: true });
  }

  private drawSkills(): void {
    const { nd_skills, lb_none } = this.view;
    const { equipSkills } = FashionSkillManager.getInstance();
    nd_skills.active = equipSkills.length > 0;
    lb_none.active = equipSkills.length === 0;
    showCopies(nd_skills.children[0] as Node, equipSkills, (item, skill) =>
      item.get(PrefabUI_FashionSkillBattlePreviewItem)?.updateView(skill),
    );
    // The layout is refreshed at once, so that the new height is known when onUIOpen fits the
    // column.
    nd_skills.get(Layout)?.refresh();
  }

  // ---- the bottom bar's left corner ---------------------------------------------------------------------------------

  /** Moves the corner above this panel, so that the effect of the switch can be seen. */
  private liftCorner(): void {
    const { nd_fightleft } = this.bar.ui;
    // If the corner is already here, its parent is this panel's own node. Remembering that as the
    // home would make doUIclose put the corner back into this panel.
    if (nd_fightleft.parent === this.view.nd_bottom) return;
    // Has to be read before the move, which changes the parent.
    this.home = nd_fightleft.parent;
    this.view.nd_bottom.add(nd_fightleft);
  }

  private drawSwitch(): void {
    // The visibility of the bar's node is the state of the switch, so a change made elsewhere is
    // picked up on the next draw.
    const isOn = this.bar.ui.nd_fashionSkills.active;
    const toggle = this.view.btn_switch.get(Toggle);
    if (toggle) toggle.checked = isOn;
    this.setText(this.view.lb_switch, Language.getStrByStr(isOn ? '开' : '关'));
  }

  private onSwitch(isOn: boolean): void {
    this.setText(this.view.lb_switch, Language.getStrByStr(isOn ? '开' : '关'));
    // Set before the bar is called, so that a callback that comes immediately still leaves the
    // flag at false.
    this.isSwapping = true;
    const done = (): void => {
      this.isSwapping = false;
    };
    if (isOn) this.bar.onShowFashionFightSkill(done);
    else this.bar.onHideFashionFightSkill(done);
  }
}

/*
 * Turns a hero, a type and a new level into a form and a stage, and fills the title, texts and
 * icons from them. An awakened bullet also schedules a second panel about the hero's blessing.
 */
import { BonusManager } from '#battle/heroes/BonusManager';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { bindView } from '#engine';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_HeroBulletUpTip } from '#views';
import { CelebrationTip } from './CelebrationTip.ts';
import { formAtLevel, type HeroForm } from './heroForms.ts';

const BEST = 5;
/** Seconds until the blessing tip opens. */
const BONUS = 0.5;

interface Opening {
  info: HeroInfo;
  /** 1 a better bullet, 2 a better skill. */
  type: 1 | 2;
  /** The new bullet or skill level. */
  lv: number;
}

/** Announces a new stage of a hero's bullet or skill. */
export class PrefabUI_HeroBulletUpTip extends CelebrationTip {
  protected override readonly closeDelay = 0.8;

  override onUIOpen({ info, type, lv }: Opening): void {
    const view = bindView<auto_PrefabUI_HeroBulletUpTip>(this.node);
    // The labels count stages within this form, while describe takes the overall level lv, so the
    // two numbers must not be swapped.
    const { form, stage } = formAtLevel(info, type === 1 ? 'bullet' : 'skill', lv);
    this.celebrate();
    view.img_max.active = lv >= BEST;
    this.setText(view.lb_title, Language.getStrByStr(titleOf(form, stage)));
    this.setText(view.lb_name, form.name);
    this.setText(view.lb_desc, form.describe(lv));
    // The old stage is simply one less: stage 1 is shown as a step from 0 to 1.
    this.setText(view.lb_old, Language.getStrByStr('{lv}阶', { lv: stage - 1 }));
    this.setText(view.lb_new, Language.getStrByStr('{lv}阶', { lv: stage }));
    // A form with a null frame shows the bullet icon alone; the others show the skill icon with a
    // quality frame.
    view.icon_bullet.active = form.frame === null;
    for (const part of [view.icon_quality, view.icon_skill]) part.active = form.frame !== null;
    this.setSpriteFrame(form.frame ? view.icon_skill : view.icon_bullet, form.icon);
    if (form.frame) this.setSpriteFrame(view.icon_quality, form.frame);
    if (form.kind === 'bullet' && form.isAwake) this.showBonusTip(info, stage);
  }

  /**
   * Stage 1 of the awakened bullet opens the unlock tip, other stages the upgrade tip. A hero
   * without a blessing gets neither.
   */
  private showBonusTip({ id, bullet }: HeroInfo, stage: number): void {
    if (!BonusManager.getInstance().data_all.getHeroExtendsBonusInfoByHeroId(id)) return;
    const panel = stage === 1 ? 'PrefabUI_HeroBulletAdditionTip' : 'PrefabUI_HeroBulletAdditionLvUpTip';
    const open = (): void => {
      ui.open({ panel, data: { heroId: id, bulletLv: bullet?.lv } });
    };
    time.setTimeout(open, this, BONUS, this._disposeArr);
  }
}

/**
 * Bullet titles depend on awakening alone, skill titles on the stage alone.
 */
function titleOf({ kind, isAwake }: HeroForm, stage: number): string {
  if (kind === 'bullet') return isAwake ? '子弹觉醒' : '子弹升级';
  return stage === 1 ? '解锁新技能' : '突破成功';
}

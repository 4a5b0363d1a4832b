/*
 * Resolves a hero, a kind and an awakening flag to one form and fills the card from it: heading,
 * base text, up to two later stages and, for an awakened bullet, the blessing. A stage is reached
 * when the form's level is at least the stage's level; otherwise its section shows the level that
 * opens it. The sections take their height from their texts, so fitScroll runs after all of them
 * are filled.
 */
import type { BonusInfo } from '#battle/heroes/BonusInfo';
import { BonusManager } from '#battle/heroes/BonusManager';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { PrefabTip_BulletAdditionItem } from '#battle/hud/PrefabTip_BulletAdditionItem';
import { bindView, instantiate, type Node } from '#engine';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { fitScroll } from '#ui/tips/fitCard';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import type { auto_PrefabUI_HeroSkillDetailTip } from '#views';
import { type FormKind, type HeroForm, heroForm } from './heroForms.ts';

/**
 * The first entry is for the plain form, the second for the awakened one.
 */
const HEADINGS = {
  bullet: ['【子弹】', '【子弹觉醒】'],
  skill: ['【技能】', '【技能觉醒】'],
} as const;

/**
 * Colours of a stage's level label.
 */
const [REACHED, LOCKED] = [0x5d7e96, 0x7f9bba];
/** From this quality on, a hero's blessing has prerequisites. */
const PREREQUISITE_QUALITY = 3;
/** Padding around the text of a section, in units. */
const MARGIN = 44;
/**
 * Smallest height of a section: a text 30 units high would give 30 + 44 = 74 and is raised to 96.
 */
const LEAST = 96;
/** Height of the unlock level note below a locked text. */
const NOTE = 36;

interface Opening {
  type: FormKind;
  heroInfo: HeroInfo;
  /**
   * When left out, the blessing section stays hidden.
   */
  isAwake?: boolean;
}

/** One form of a hero's bullet or skill: what it does, and what its later stages add. */
export class PrefabUI_HeroSkillDetailTip extends UIBase {
  private view!: auto_PrefabUI_HeroSkillDetailTip;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ type, heroInfo, isAwake }: Opening): void {
    const { view } = this;
    const form = heroForm(heroInfo, type, isAwake);
    // Stages [3, 5] give base 3 and second 5, and leave third undefined, which hides its row. An
    // empty list falls back to base 1.
    const [base = 1, second, third] = form.stages;
    this.onTapEvent(view.mask, () => this.closeSelf());
    this.drawHead(form);
    this.drawBase(form, base);
    this.drawStage(view.nd_lvDesc1, form, second);
    this.drawStage(view.nd_lvDesc2, form, third);
    this.drawBonus(type === 'bullet' && isAwake ? heroInfo : null);
    fitScroll(view.Panel, view.sc_desc, [420, 1080]);
  }

  private drawHead({ kind, isAwake, name, icon, frame, tags }: HeroForm): void {
    const { view } = this;
    this.setText(view.lb_skillType, Language.getStrByStr(HEADINGS[kind][isAwake ? 1 : 0]));
    this.setText(view.lb_skillName, name);
    // The bullet icon and the framed skill icon exclude each other; a null frame selects the
    // bullet icon.
    view.icon_bullet.active = frame === null;
    for (const part of [view.icon_quality, view.icon_skill]) part.active = frame !== null;
    this.setSpriteFrame(frame ? view.icon_skill : view.icon_bullet, icon);
    if (frame) this.setSpriteFrame(view.icon_quality, frame);
    const template = view.nd_skillFlag;
    fill(view.nd_flags, template, tags, (chip, tag) => {
      const look = HeroUtil.getHeroBulletTypeInfo(tag);
      // The first character is dropped and the rest read as hexadecimal, so '#ff8000' becomes
      // 0xff8000. A tag without a known look gets a white chip with no text.
      chip.color = Number.parseInt(look?.color.slice(1) ?? 'ffffff', 16);
      this.setText(chip.find('lb_skillFlag'), look?.name ?? '');
    });
  }

  private drawBase({ level, describe, opensAt }: HeroForm, base: number): void {
    const { rt_skillBase, nd_skillbaseLock, lb_baseUnlock, nd_base } = this.view;
    const isLocked = level < base;
    this.setRichText(rt_skillBase, describe(base));
    // A locked text moves by half the note's height, 18 units, while the section grows by the full
    // 36, which makes room for the note.
    rt_skillBase.y = isLocked ? NOTE / 2 : 0;
    nd_skillbaseLock.active = isLocked;
    this.setText(lb_baseUnlock, Language.getStrByStr('({num}级解锁)', { num: opensAt(base) }));
    // Must follow setRichText, because the height is read from the filled text.
    fitText(nd_base, rt_skillBase, isLocked ? NOTE : 0);
  }

  private drawStage(row: Node, { level, describe, opensAt }: HeroForm, stage: number | undefined): void {
    row.active = stage !== undefined;
    if (stage === undefined) return;
    const isReached = level >= stage;
    // A row holds a reached and a locked set of nodes; one set is switched on and the other off.
    // Names that the row lacks are skipped.
    for (const [name, on] of Object.entries({
      img_bgUnlock: isReached,
      rt_desc: isReached,
      lb_unlock: isReached,
      img_bglock: !isReached,
      lb_lockDesc: !isReached,
      lb_lock: !isReached,
    })) {
      const part = row.find(name);
      if (part) part.active = on;
    }
    this.setTextColor(row.find('lb_lv'), isReached ? REACHED : LOCKED);
    // Both texts are filled whichever is visible, because the row's height is measured on rt_desc
    // even when lb_lockDesc is shown.
    this.setRichText(row.find('rt_desc'), describe(stage));
    this.setText(row.find('lb_lockDesc'), describe(stage));
    this.setText(row.find('lb_lock'), Language.getStrByStr('({num}级激活)', { num: opensAt(stage) }));
    fitText(row, row.find('rt_desc'));
  }

  // ---- blessing -----------------------------------------------------------------------------------------------------

  private drawBonus(hero: HeroInfo | null): void {
    const { view } = this;
    const bonus = hero && BonusManager.getInstance().data_all.getHeroExtendsBonusInfoByHeroId(hero.id);
    view.nd_skillAddition.active = Boolean(bonus);
    // The list of prerequisites starts closed on each opening, even if it was left open before.
    view.nd_skillAdditionTip.active = false;
    if (!hero || !bonus) return;
    this.setSpriteFrame(view.icon_bonus, bonus.getIcon());
    this.setSpriteFrame(view.icon_bonusQualkity, `bulletQuality_${hero.quality}`);
    // The 2 is the bullet level that unlocks the blessing, the same value as BEFORE in
    // PrefabUI_HeroBulletAdditionLvUpTip.
    this.setRichText(view.rt_additionDesc, bonus.getDesc(1, 2));
    view.btn_additonShow.active = hero.quality >= PREREQUISITE_QUALITY;
    this.onTapEvent(view.btn_additonShow, () => this.showNeeds(bonus));
    this.onTapEvent(view.btn_backAdditon, () => {
      view.nd_skillAdditionTip.active = false;
    });
  }

  /** Lists the prerequisites; any one of them unlocks the blessing. */
  private showNeeds(bonus: BonusInfo): void {
    const { view } = this;
    // Only the first inner list is used; an empty preIds yields no entries.
    const [ids = []] = bonus.conf.preIds as number[][];
    view.nd_skillAdditionTip.active = true;
    fill(view.additionList, view.nd_need, ids, (node, id) => node.get(PrefabTip_BulletAdditionItem)?.refreshView(id));
  }
}

/** One copy of the template for each entry; the template itself is the first. */
function fill<T>(box: Node, template: Node, entries: readonly T[], draw: (node: Node, entry: T) => void): void {
  while (box.children.length < entries.length) box.add(instantiate(template));
  box.children.forEach((node, i) => {
    const entry = entries[i];
    node.active = entry !== undefined;
    if (entry !== undefined) draw(node, entry);
  });
}

/** Makes a section as high as its text. */
function fitText(section: Node, text: Node | null, note = 0): void {
  section.height = Math.max(LEAST, (text?.height ?? 0) + MARGIN + note);
  for (const name of ['img_bgUnlock', 'img_bglock']) {
    const back = section.child(name);
    if (back) back.height = section.height;
  }
}

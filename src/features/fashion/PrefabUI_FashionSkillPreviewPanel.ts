/*
 * Plays fashion skills in a battle zone inside the panel and describes the one whose tab is
 * chosen. Opening stores the ids, sets up the tabs and turns to the first; each turn starts the
 * preview with a single id, then draws the texts and icons and marks the tab. Closing ends or
 * releases the preview and announces itself with an event.
 */
import { SkillPreview } from '#battle/levels/SkillPreview';
import { bindView, type Node } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { MOST_STARS } from '#shell/rules/fashionGrowth';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_FashionSkillPreviewPanel } from '#views';
import { fashionName } from './drawFashion.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { FashionUtil } from './FashionUtil.ts';

interface OpenData {
  /** Skill ids, one per tab. */
  ids: readonly number[];
  /** The opener is already running a preview, which continues when this panel closes. */
  hasReady?: boolean;
}

/** Plays a fashion's skill at its highest level in a small battle. */
export class PrefabUI_FashionSkillPreviewPanel extends UIBase {
  private view!: auto_PrefabUI_FashionSkillPreviewPanel;
  private preview!: SkillPreview;
  private ids: readonly number[] = [];
  private hasReady = false;
  private index = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.preview = new SkillPreview(this.view.nd_fightZone);
  }

  override onUIOpen({ ids, hasReady = false }: OpenData): void {
    this.ids = ids;
    this.hasReady = hasReady;
    // A single skill needs no choice, so the tab bar appears from two ids on.
    this.view.nd_tabs.active = ids.length > 1;
    this.tabs.forEach((tab, i) => {
      const id = ids[i];
      tab.active = id !== undefined;
      if (id === undefined) return;
      this.setSpriteFrame(tab.child('normal'), `fashionFangIcon_${id}`);
      this.setSpriteFrame(tab.child('selected'), `fashionFangSellectIcon_${id}`);
      this.onTapEvent(tab, () => this.choose(i));
    });
    // Goes past `choose`, which ignores the index already set: `index` starts at 0, so the first
    // skill would not be played.
    this.turnTo(0);
  }

  protected override doUIclose(): void {
    // A preview that the opener had running is released rather than ended, since it has to
    // continue there.
    if (this.hasReady) this.preview.release();
    else this.preview.end();
    eventer.emit(GameEvent.EVENT_RESET_PAYFASHIONSKILL);
  }

  private get tabs(): Node[] {
    // A tab's place in this list is its index into `ids`. Four tabs are the limit, so a fifth id
    // would get none.
    const { tab_0, tab_1, tab_2, tab_3 } = this.view;
    return [tab_0, tab_1, tab_2, tab_3];
  }

  private choose(index: number): void {
    if (index !== this.index) this.turnTo(index);
  }

  private turnTo(index: number): void {
    this.index = index;
    // An empty `ids` falls back to skill 1.
    const id = this.ids[index] ?? 1;
    this.preview.play([id]);
    this.drawSkill(id);
    this.tabs.forEach((tab, i) => {
      // The chosen tab shows its face named `selected` and hides the others; every other tab does
      // the reverse.
      for (const face of tab.children) face.active = (face.name === 'selected') === (i === index);
    });
  }

  private drawSkill(id: number): void {
    const { view } = this;
    const fashion = FashionUtil.getFashionInfoByFashionSkillId(id);
    const skill = fashion?.fashionSkillConf;
    if (!fashion || !skill) return;
    const { quality, bulletId } = fashion.c;
    this.setText(view.lb_fashionName, fashionName(fashion));
    this.setText(view.lb_skillName, Language.getStrByStr(skill.name));
    this.setRichText(view.rt_skillDesc, FashionUtil.getFashionSkillDesc(skill.effectDesc5));
    // Both icons take the highest star, whatever star the player's own fashion has.
    const look = { quality, nextLv: MOST_STARS };
    view.FashionSkillIconSkill.get(FashionSkillComponent)?.show({ ...look, id, isBullet: false });
    view.FashionSkillIconBullet.get(FashionSkillComponent)?.show({ ...look, id: bulletId, isBullet: true });
  }
}

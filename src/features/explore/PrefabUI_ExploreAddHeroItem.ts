/*
 * Shows one hero of a team by icon and quality, or an empty slot. `updateView` stores the hero and
 * draws at once only if the node is active in the tree; otherwise `onEnable` draws the stored hero
 * later. `reuse` and `dispose` pair up around each period in which the slot is enabled.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { Button, bindView, type Node } from '#engine';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_ExploreAddHeroItem } from '#views';

/** A team slot. During team creation, a tap opens the hero selection. */
export class PrefabUI_ExploreAddHeroItem extends UINodeComponent {
  private view!: auto_PrefabUI_ExploreAddHeroItem;
  private hero: HeroInfo | null = null;

  /** Fills the team slots, which are the children of `row`. */
  static showTeam(row: Node, heroes: readonly (HeroInfo | null)[], isClickable = true): void {
    // Slots beyond the end of `heroes` receive null, so with two heroes a third slot is emptied
    // and does not keep its former hero.
    row.children.forEach((place, i) => {
      place.get(PrefabUI_ExploreAddHeroItem)?.updateView(heroes[i] ?? null, isClickable);
    });
  }

  override onLoad(): void {
    this.view = bindView(this.node);
    this.node.on('click', () => ui.open('PrefabUI_ExploreSelectHeroPanel'), this);
  }

  override onEnable(): void {
    this.reuse();
    this.draw();
  }

  override onDisable(): void {
    this.dispose();
  }

  updateView(hero: HeroInfo | null, isClickable = true): void {
    this.hero = hero;
    const button = this.node.get(Button);
    if (button) button.enabled = isClickable;
    if (this.node.activeInTree) this.draw();
  }

  private draw(): void {
    const { img_empty, icon_hero, icon_qualityBg } = this.view;
    const { hero } = this;
    img_empty.active = hero === null;
    icon_hero.active = icon_qualityBg.active = hero !== null;
    // An emptied slot keeps its old pictures, which are hidden by now.
    if (!hero) return;
    this.setSpriteFrame(icon_hero, `heroIcon_${hero.id}`);
    this.setSpriteFrame(icon_qualityBg, `itemQuality_${hero.quality}`);
  }
}

/*
 * Draws one hero of the selection list and reports taps on it. The row never changes the selection
 * itself: it sends the hero by event, and the listening panel decides and supplies new candidates
 * to draw. Whether the hero is already exploring is asked of the manager at each render and is not
 * part of the candidate.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_ExploreSelectHeroItem } from '#views';
import { ExploreManager } from './ExploreManager.ts';

export interface Candidate {
  hero: HeroInfo;
  isSelected: boolean;
  /** True when the team is full and this hero is not in it. */
  isGray: boolean;
}

/** A hero in the selection list, marked if it is already on an adventure. */
export class PrefabUI_ExploreSelectHeroItem extends ListItemRender<Candidate> {
  private view!: auto_PrefabUI_ExploreSelectHeroItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    // Reads the data at the time of the tap, so a reused row sends the hero it shows now, and an
    // empty row sends nothing.
    this.onTapEvent(this.node, () => this.data && eventer.emit(GameEvent.EVENT_EXPLORE_SELECT_HERO, this.data.hero));
  }

  protected override onRender({ hero, isSelected, isGray }: Candidate): void {
    const { view } = this;
    const isBusy = ExploreManager.getInstance().isExploringByHeroId(hero.id);
    for (const back of [view.icon_qualityBg, view.icon_mask]) {
      this.setSpriteFrame(back, `hero_quality_bg_${hero.quality}`);
    }
    this.setSpriteFrame(view.icon_hero, `heroIcon_${hero.id}`);
    this.setText(view.lb_heroZhanLi, hero.score);
    view.img_toggleBg.active = !isBusy;
    view.img_toggle.active = isSelected;
    view.nd_exploring.active = isBusy;
    // A busy hero is not greyed even when the team is full, because its exploring marker already
    // sets it apart.
    Utility.setNodeGray(this.node, isGray && !isBusy);
  }
}

/**
 * Adds the event's payload to the shared event types, so that senders and listeners are checked
 * against one hero argument.
 */
declare module '#shell/events/GameEvent' {
  interface GameEventPayloads {
    EVENT_EXPLORE_SELECT_HERO: [hero: HeroInfo];
  }
}

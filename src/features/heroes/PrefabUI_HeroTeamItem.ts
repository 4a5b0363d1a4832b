/*
 * Draws one hero card in a list, with the score rounded down, and turns a tap into an event that
 * carries the hero. The row changes no team itself.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_HeroTeamItem } from '#views';
import { drawHeroCard } from './heroLooks.ts';

/** A hero in the team list. A tap adds it to the team or removes it. */
export class PrefabUI_HeroTeamItem extends ListItemRender<HeroInfo> {
  private view!: auto_PrefabUI_HeroTeamItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    // The data is read at the moment of the tap, so a row without data sends nothing.
    this.onTapEvent(this.node, () => this.data && eventer.emit(GameEvent.EVENG_HERO_TEAM_CONTROL, this.data));
  }

  protected override onRender(info: HeroInfo): void {
    drawHeroCard(this, this.view, info);
    this.setText(this.view.lb_score, Math.floor(info.score));
  }
}

/**
 * Types the event's arguments for emitters and listeners.
 */
declare module '#shell/events/GameEvent' {
  interface GameEventPayloads {
    EVENG_HERO_TEAM_CONTROL: [hero: HeroInfo];
  }
}

/*
 * Lights a badge per difficulty when a new team could leave at once: the difficulty is open, a
 * team is free, the cost can be paid and enough heroes are idle. The difficulty on display arrives
 * by event and is kept here, because it can switch the badge off without any change to the
 * player's data.
 */
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Explore_Select_Hero_Max_Num } from '#shell/rules/exploration';
import { AdventureJson } from '#shell/tables/AdventureJson';
import { ExploreBadge } from './ExploreBadge.ts';
import type { EExploreType } from './ExploreConst.ts';
import { ExploreManager } from './ExploreManager.ts';

/** Badge: three idle heroes can start the farthest adventure of a difficulty. Off for the difficulty being shown. */
export class RedExploreCanCreateTeam extends ExploreBadge {
  protected override readonly events = [GameEvent.EVENT_REFRESH_ITEM, GameEvent.EVENT_UPDATE_ADVENTURE_LIST];
  private shown: EExploreType | undefined;

  constructor(
    name: string,
    private readonly type: EExploreType,
  ) {
    super(name);
  }

  protected override init(): void {
    super.init();
    eventer.on(GameEvent.EVENT_SELECTED_EXPLORE_DIFFICULTY, this.onSelect, this);
  }

  private onSelect(type?: EExploreType): void {
    // An undefined type clears the selection, and then no difficulty is held back.
    this.shown = type;
    this.updateState();
  }

  protected override waits(): boolean {
    const explorers = ExploreManager.getInstance();
    const reputation = explorers.playerExploreData?.c;
    // Before the player's data arrives the includes call yields undefined, which the negation
    // turns into true, so the badge stays off.
    if (this.shown === this.type || !reputation?.type.includes(this.type) || !explorers.hasFreeTeam) return false;
    const row = AdventureJson.getConfigsByTypeAndLv(this.type, reputation.advLv);
    if (!row) return false;
    // A row without a cost falls back to item 0, amount 0.
    const [stone = 0, stones = 0] = row.needItem;
    return (
      ItemManager.getInstance().hasEnough(stone, stones) &&
      explorers.getOneClickDispatchHeros(row.needPower, true).length === Explore_Select_Hero_Max_Num
    );
  }
}

import { entrances } from '#battle/hud/entrances';
import { fill } from '#shell/events/place';
import { ui } from '#ui/panels/ui';

/** What the rest of the game asks of the player's profile and titles. */
export function wireProfile(): void {
  fill(entrances, { nd_player: { open: () => ui.open('PrefabUI_PlayerInfoPanel') } });
}

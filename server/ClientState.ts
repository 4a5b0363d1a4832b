import type { game, Init } from '#proto';
import type { Feature } from './Feature.ts';
import type { Player } from './Player.ts';

/** Tracks the state that a player's client has received, so that a reply carries only what has changed. */
export class ClientState {
  /** The last value sent, as JSON, by field of the reply. */
  private readonly fields = new Map<string, string>();
  /** The dependencies of each feature's last snapshot. It is recomputed only when one of them changes. */
  private readonly dependencies = new Map<Feature, ReadonlySet<string>>();

  /** Returns the fields of the features' state that the client has not received yet, and marks them as sent. */
  takeUpdates(player: Player): Init<game.BaseData> {
    const changes = [...player.takeChanges()];
    const updates: Record<string, unknown> = {};
    for (const feature of player.features) {
      const { state } = feature;
      const before = this.dependencies.get(feature);
      if (!state || (before && !changes.some((name) => before.has(name)))) continue;
      const [snapshot, dependencies] = player.watch(() => state(player));
      this.dependencies.set(feature, dependencies);
      for (const [field, value] of Object.entries(snapshot)) {
        const text = JSON.stringify(value);
        if (this.fields.get(field) !== text) updates[field] = value;
        this.fields.set(field, text);
      }
    }
    return updates;
  }

  /** Makes the next reply carry the whole state, for a client that has just started. */
  reset(): void {
    this.fields.clear();
    this.dependencies.clear();
  }
}

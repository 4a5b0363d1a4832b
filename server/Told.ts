import type { game, Init } from '#proto';
import type { Feature } from './Feature.ts';
import type { Player } from './Player.ts';

/** What the client of a player knows. */
export class Told {
  /** By the field of the reply. */
  private readonly fields = new Map<string, string>();
  /** What each feature went by when it told last. As long as nothing of that changes it has no news. */
  private readonly grounds = new Map<Feature, ReadonlySet<string>>();

  /** Those parts of what the features tell that the client does not know yet. */
  news(player: Player, features: readonly Feature[]): Init<game.BaseData> {
    const changes = [...player.takeChanges()];
    const news: Record<string, unknown> = {};
    for (const feature of features) {
      const { tell } = feature;
      const before = this.grounds.get(feature);
      if (!tell || (before && !changes.some((name) => before.has(name)))) continue;
      const [state, grounds] = player.watch(() => tell(player));
      this.grounds.set(feature, grounds);
      for (const [field, value] of Object.entries(state)) {
        const text = JSON.stringify(value);
        if (this.fields.get(field) !== text) news[field] = value;
        this.fields.set(field, text);
      }
    }
    return news;
  }

  /** For a client that holds nothing: the next news are everything. */
  forget(): void {
    this.fields.clear();
    this.grounds.clear();
  }
}

import { DailyChallengeTermJson } from '#shell/tables/DailyChallengeTermJson';
import type { ELevelTermEffectType } from './ELevelTermEffectType.ts';

/** The summed effects of a run's terms; a term that is listed twice counts twice. */
export class LevelTerm_DailyChallenge {
  private readonly sums = new Map<string, number>();

  refreshEffect(termIds: readonly number[]): void {
    this.sums.clear();
    for (const id of termIds) {
      for (const [key, amount = 0] of DailyChallengeTermJson.getData(id)?.effect ?? []) {
        this.sums.set(key, (this.sums.get(key) ?? 0) + amount);
      }
    }
  }

  getEffectValue(key: ELevelTermEffectType): number {
    return this.sums.get(key) ?? 0;
  }
}

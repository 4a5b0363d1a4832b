import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { AdvReputationJson, type AdvReputationRow } from '#shell/tables/AdvReputationJson';
import { getLongNumber } from '#shell/text/numbers';

const rowOf = (level: number): AdvReputationRow => AdvReputationJson.getData(level) as AdvReputationRow;

/** The player's explorer reputation: its limits and the progress to the next level. */
export class ExploreData {
  c: AdvReputationRow;
  /** Experience gained that no reward list has shown yet. */
  private gain = 0;

  constructor(private p: game.Adventure) {
    this.c = rowOf(p.lvl ?? 1);
  }

  get curExploreLv(): number {
    return this.c.id;
  }

  get curExp(): number {
    return getLongNumber(this.p.exp);
  }

  get dailyAd(): number {
    return this.p.dailyAd ?? 0;
  }

  get isSeenAd(): boolean {
    return this.dailyAd >= 1;
  }

  get isMaxLv(): boolean {
    return this.curExploreLv === AdvReputationJson.jsonData.length;
  }

  /** The table row of the next level, or the current row at the maximum level. */
  get next(): AdvReputationRow {
    return this.isMaxLv ? this.c : rowOf(this.curExploreLv + 1);
  }

  get needExp(): number {
    return this.next.needExp;
  }

  get isFull(): boolean {
    return this.curExp >= this.needExp;
  }

  get isCanExploreLvUpByPlayerLv(): boolean {
    return this.isMaxLv || GameData.getInstance().getPlayerLevel() >= this.next.needLv;
  }

  resetProxy(record: game.Adventure): void {
    if (record.lvl && record.lvl !== this.curExploreLv) this.c = rowOf(record.lvl);
    const change = getLongNumber(record.exp) - this.curExp;
    if (record.exp !== undefined && change !== 0) this.gain = change;
    this.p = record;
  }

  /** Returns the gained experience as a reward entry, once. */
  doCheckExtraReward(): RewardEntry[] {
    const num = this.gain;
    if (num <= 0) return [];
    this.gain = 0;
    return [{ id: EItemID.ExploreExp, num }];
  }
}

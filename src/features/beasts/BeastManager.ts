/*
 * Keeps the client's copy of the beasts, the altar and the summon counters, and answers the
 * questions that panels and badges ask about them. `parseConf` has to run first: it builds the
 * beasts from the table and subscribes to the pushes. From then on the requests only send, while
 * the push handlers change the state and then emit events, so listeners read values that are
 * already updated. Only the flag for the daily voucher is kept in the local save.
 */
import { game } from '#proto';
import type { AttributeMap } from '#shell/data/battleSources';
import { EItemID } from '#shell/data/ItemConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { altarPower, EMPTY, LOCKED } from '#shell/rules/beastGrowth';
import { SaveManager } from '#shell/save/SaveManager';
import { AltarLvlJson, type AltarLvlRow } from '#shell/tables/AltarLvlJson';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { BeastInfo } from './BeastInfo.ts';

type Done = () => void;
type Fail = (message: string) => void;

/**
 * One upgrade of the altar: what it is paid with and how much of it.
 */
interface AlterStep {
  isRankUp: boolean;
  item: EItemID;
  cost: number;
}

/**
 * The part of the save that belongs to this manager.
 */
interface BeastSection {
  _adRedByNewDay?: boolean;
}

/** Holds the guardian beasts and the altar with its three seats, as pushed by the server. */
export class BeastManager {
  static getInstance(): BeastManager {
    return singleton(BeastManager);
  }

  /** In the order of the table. */
  beastList: readonly BeastInfo[] = [];
  /** For each seat: -1 locked, 0 empty, otherwise the beast's id. */
  alterInfo = game.Altar.create({ lvl: 1, stage: 1, site: [EMPTY, LOCKED, LOCKED] });
  summonInfo = game.Summon.create({ total: 0, count1: 50, count2: 200, miniGift: 0 });
  /** The summed attributes of all owned beasts, seated or not. */
  attrMap: AttributeMap = {};

  /**
   * Holds the same objects as `beastList`, so a level set through one is seen through the other.
   */
  private byId = new Map<number, BeastInfo>();
  /** The player has not seen today's free voucher yet. */
  private _adRedByNewDay = true;

  /**
   * Needs the beast table to be loaded. A further call would replace all beasts with unowned ones
   * until the next pushes arrive.
   */
  parseConf(): void {
    this.beastList = MythicalBeastJson.jsonData.map((row) => new BeastInfo(row));
    this.byId = new Map(this.beastList.map((info) => [info.id, info]));
    netChannel.subscribeHttp(game.BeastList, this.refreshBeasts, this);
    netChannel.subscribeHttp(game.Altar, this.refreshAltar, this);
    netChannel.subscribeHttp(game.Summon, this.refreshSummon, this);
  }

  // ---- beasts ------------------------------------------------------------------------------------------------------

  getBeastInfo(id: number): BeastInfo | undefined {
    return this.byId.get(id);
  }

  /** Beasts that can be unlocked or upgraded come first, unowned ones last. */
  getBeastList(): BeastInfo[] {
    // The groups are 0 for unowned with enough shards, 1 for owned and upgradable, 2 for other
    // owned ones and 3 for unowned with too few shards.
    const group = (info: BeastInfo): number => (info.isActive() ? (info.isRed() ? 1 : 2) : info.isRed() ? 0 : 3);
    return this.sorted(this.beastList, group);
  }

  /** The owned ones, those on the altar first. */
  getActiveList(): BeastInfo[] {
    return this.sorted(
      this.beastList.filter((info) => info.isActive()),
      (info) => Number(!info.equiped),
    );
  }

  /**
   * Relies on `equiped`, which is only brought up to date by an altar push.
   */
  hasIdleBeast(): boolean {
    return this.beastList.some((info) => info.isActive() && !info.equiped);
  }

  /**
   * Orders by group, then higher quality, higher level and lower id. The group is worked out once
   * per beast before sorting, and the mapping creates a new array, so `beastList` keeps its table
   * order.
   */
  private sorted(infos: readonly BeastInfo[], group: (info: BeastInfo) => number): BeastInfo[] {
    return infos
      .map((info) => ({ info, group: group(info) }))
      .sort(
        (a, b) =>
          a.group - b.group || b.info.quality - a.info.quality || b.info.lv - a.info.lv || a.info.id - b.info.id,
      )
      .map(({ info }) => info);
  }

  // ---- the altar ---------------------------------------------------------------------------------------------------

  hasEmptySite(): boolean {
    return this.alterInfo.site.includes(EMPTY);
  }

  /** The first empty seat. */
  getUpSiteIndex(): number {
    // Gives 0 when no seat is empty, which looks the same as the first seat being free; ask
    // `hasEmptySite` to tell them apart. Seats [7, 0, -1] give 1, and [7, -1, -1] give 0.
    return Math.max(0, this.alterInfo.site.indexOf(EMPTY));
  }

  /** The beast's seat, or -1. */
  getBeastSite(id: number): number {
    return this.alterInfo.site.indexOf(id);
  }

  /** The altar's next table row, if there is one. A row of a higher rank requires a rank-up. */
  getNextAlterConfig(): AltarLvlRow | undefined {
    const { lvl = 0, stage = 1 } = this.alterInfo;
    // The level runs on across ranks rather than starting over, so the next row is simply the one
    // with the following id.
    return AltarLvlJson.isMax(stage, lvl) ? undefined : AltarLvlJson.getData(lvl + 1);
  }

  /** The cost of the altar's next upgrade, and whether it is a rank-up. */
  getAlterStep(): AlterStep | null {
    const next = this.getNextAlterConfig();
    if (!next) return null;
    // At stage 1, a next row of rank 2 means a rank-up paid in soul stones from `rankCost`; a next
    // row still of rank 1 takes `cost` in the other stone.
    const isRankUp = next.rank > (this.alterInfo.stage ?? 1);
    return isRankUp
      ? { isRankUp, item: EItemID.SoulStone, cost: next.rankCost ?? 0 }
      : { isRankUp, item: EItemID.SiritStone, cost: next.cost ?? 0 };
  }

  getJitanAttack(): number {
    return this.altarSum((row) => row.majorAtkAdd);
  }

  getJitanHp(): number {
    return this.altarSum((row) => row.majorHpAdd);
  }

  /** Share of the player's power. */
  get score(): number {
    // Without this check a player who has not unlocked the system would already get the power of
    // the default altar.
    if (!this.isOpen) return 0;
    const { site, stage = 1 } = this.alterInfo;
    // Starts from the altar's own power. Seats that are empty or locked hold 0 or -1, which match
    // no beast and add nothing.
    return site.reduce((sum, id) => sum + (this.getBeastInfo(id)?.score ?? 0), altarPower(stage));
  }

  /**
   * Adds up the gains of every level reached so far, since each row holds only its own increase:
   * at level 3, the rows with ids up to 3 count.
   */
  private altarSum(gain: (row: AltarLvlRow) => number): number {
    if (!this.isOpen) return 0;
    const { lvl = 0 } = this.alterInfo;
    return AltarLvlJson.jsonData.reduce((sum, row) => (row.id <= lvl ? sum + gain(row) : sum), 0);
  }

  private get isOpen(): boolean {
    return SystemManager.getInstance().isOpenSystem(ESystem_ID.MythicalBeast);
  }

  // ---- the free voucher of the day ---------------------------------------------------------------------------------

  isSummonAdRed(): boolean {
    // Both must hold: the server reports no gift taken, and the player has not looked yet today.
    return !this.summonInfo.miniGift && this._adRedByNewDay;
  }

  /**
   * The flag is cleared before the event so that badges checking again see the new value, and
   * saved so that the badge stays off after a restart.
   */
  setAdRedByNewDay(): void {
    this._adRedByNewDay = false;
    eventer.emit(GameEvent.EVENT_REFRESH_BEASTRED);
    SaveManager.getInstance().saveGame();
  }

  /**
   * Only sets the flag; it neither emits an event nor saves.
   */
  newDay(): void {
    this._adRedByNewDay = true;
  }

  getSaveObj(): BeastSection {
    return { _adRedByNewDay: this._adRedByNewDay };
  }

  /**
   * With no section, as for a new save, the flag keeps its initial true; a section that lacks the
   * field counts as already seen.
   */
  setSaveObj(section?: BeastSection): void {
    if (section) this._adRedByNewDay = section._adRedByNewDay ?? false;
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqBeastSynthesis(beastId: number, done?: Done, refused?: Fail): void {
    // Like the requests below, this changes nothing here; the beasts get their new level in
    // `refreshBeasts`.
    askGame('POST beast/synthesis', { beastId }, done, { refused });
  }

  reqBeastLvUp(beastId: number, done?: Done, refused?: Fail): void {
    askGame('POST beast/lvl/up', { beastId }, done, { refused });
  }

  /** 1: once, 2: five times. */
  reqBeastSummon(summonType: 1 | 2, done?: Done, refused?: Fail): void {
    askGame('POST beast/summon', { summonType }, done, { refused });
  }

  /** Puts the beasts on the given seats; beast 0 empties a seat. */
  reqAltarSite(beasts: number | number[], positions: number | number[], done?: Done, refused?: Fail): void {
    // Accepts single values or lists: 7 and 2 become [7] and [2]. Beasts and seats belong together
    // by index, so both lists need the same length.
    const request = game.AltarSiteOpt.create({ beastId: [beasts].flat(), position: [positions].flat() });
    askGame('POST altar/site/opt', request, done, { refused });
  }

  reqAltarLvUp(done?: Done, refused?: Fail): void {
    askGame('GET altar/lvl/up', null, done, { refused });
  }

  /**
   * To be used instead of `reqAltarLvUp` when `getAlterStep` reports `isRankUp`.
   */
  reqAltarRankUp(done?: Done, refused?: Fail): void {
    askGame('GET altar/rank/up', null, done, { refused });
  }

  reqDailyGift(done?: Done, refused?: Fail): void {
    askGame('GET beast/daily/gift', null, done, { refused });
  }

  // ---- pushes ------------------------------------------------------------------------------------------------------

  /** The push contains only the beasts that have changed. */
  private refreshBeasts({ list }: game.BeastList): void {
    for (const { beastId = 0, lvl = 0 } of list) {
      const info = this.getBeastInfo(beastId);
      // Skips beasts that the client's table does not contain.
      if (!info) continue;
      info.setLevel(lvl);
      eventer.emit(GameEvent.EVENT_RESET_BEASTSKILL, info.c.skillId, info.skillLv);
    }
    // Summed afresh over all owned beasts, because adding the pushed ones to the old total would
    // count their earlier levels twice.
    this.attrMap = sum(this.beastList.filter((info) => info.isActive()).map((info) => info.attrMap));
    eventer.emit(GameEvent.EVENT_REFRESH_BEASTLIST);
    eventer.emit(GameEvent.EVENT_REFRESH_BEASTRED);
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
  }

  private refreshAltar(altar: game.Altar): void {
    // A push without a stage leaves the known altar in place, yet the seats are still matched
    // again and the events sent.
    if (altar.stage) this.alterInfo = altar;
    for (const info of this.beastList) {
      // Derived from the seat list for every beast, so one that has left the altar gets -1 and
      // loses its flag.
      info.equipIndex = this.getBeastSite(info.id);
      info.equiped = info.equipIndex >= 0;
    }
    eventer.emit(GameEvent.EVENT_REFRESH_ALTAR);
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
  }

  /**
   * Replaces the counters as a whole. The badges are told as well, because `miniGift` decides on
   * the voucher badge.
   */
  private refreshSummon(summon: game.Summon): void {
    this.summonInfo = summon;
    eventer.emit(GameEvent.EVENT_REFRESH_BEASTSUMMON);
    eventer.emit(GameEvent.EVENT_REFRESH_BEASTRED);
  }
}

/**
 * Adds the maps key by key into a new object: {a: 5} and {a: 3, b: 4} give {a: 8, b: 4}. No maps
 * give an empty object.
 */
function sum(maps: readonly AttributeMap[]): AttributeMap {
  const total: Record<string, number> = {};
  for (const map of maps) for (const [key, value] of Object.entries(map)) total[key] = (total[key] ?? 0) + value;
  return total;
}

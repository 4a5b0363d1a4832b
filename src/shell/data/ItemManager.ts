import { game } from '#proto';
import { ItemJson } from '#shell/tables/ItemJson';
import { ItemJumpJson } from '#shell/tables/ItemJumpJson';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { StageMeritBoxJson } from '#shell/tables/StageMeritBoxJson';
import { Language } from '#shell/text/Language';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { singleton } from '../events/singleton.ts';
import { Consts } from '../launch/Consts.ts';
import { askGame } from '../net/askGame.ts';
import { netChannel } from '../net/netChannel.ts';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';
import { prompt } from '../prompt.ts';
import { dailyChallengeRules, towerRules } from '../rules/modes.ts';
import { DOUBLINGS_A_DAY, staminaRule } from '../rules/stamina.ts';
import { toast } from '../toast.ts';
import { GameData } from './GameData.ts';
import { EItemID, EItemType } from './ItemConst.ts';
import { ItemData } from './ItemData.ts';
import type { RewardEntry } from './RewardEntry.ts';
import { RewardRecord } from './RewardRecord.ts';
import { rewardHooks } from './rewardHooks.ts';
import { worldHooks } from './worldHooks.ts';

/**
 * The player's item counts. Only the server changes them, by pushes. The rewards of a request are the difference
 * between `recordsCurNum` before it and `doShowGetRewardByRecords` after it.
 */
export class ItemManager {
  static getInstance(): ItemManager {
    return singleton(ItemManager);
  }

  static getItemIcon(id: number | string, outline = false): string {
    return `${outline ? 'itemOutLineIcon_' : 'itemIcon_'}${id}`;
  }

  /** Icon of a treasure map, by the equipment slot that it yields. */
  static getItemIconForExplore(slot: string, outline = false): string {
    return ItemManager.getItemIcon(slot, outline);
  }

  staminaProxy: game.Stamina | null = null;
  towerProxy: game.EndlessTower | null = null;
  stageMeritProxy: game.StageMeritBox | null = null;
  /** Server seconds at which the next point or voucher is due; 0 when full. */
  staminaNextTime = 0;
  towerNextTime = 0;

  private items = new Map<number, ItemData>();
  private gold = 0;
  private diamonds = 0;
  private record: RewardRecord | null = null;
  /** Rewards that the server converted into another item and that have not been shown yet. */
  private conversions: RewardEntry[] = [];

  /** Counts that are not in the bag. */
  private readonly counts: { readonly [item in EItemID]?: () => number } = {
    [EItemID.GOLD]: () => this.gold,
    [EItemID.DIAMOND]: () => this.diamonds,
    [EItemID.STAMINA]: () => this.staminaProxy?.stamina ?? 0,
    [EItemID.Merit]: () => this.stageMeritProxy?.merit ?? 0,
    [EItemID.TowerVoucher]: () => this.towerProxy?.voucher ?? 0,
  };

  parseConf(): void {
    this.items = new Map(ItemJson.jsonData.map((row) => [row.id, new ItemData(row, this.counts[row.id as EItemID])]));
    netChannel.subscribeHttp(game.BagAll, this.onBag, this);
    netChannel.subscribeHttp(game.GameResource, this.onResource, this);
    netChannel.subscribeHttp(game.Stamina, this.onStamina, this);
    netChannel.subscribeHttp(game.StageMeritBox, this.onMerit, this);
    netChannel.subscribeHttp(game.EndlessTower, this.onTower, this);
    netChannel.subscribeHttp(game.ItemConversion, this.onConversion, this);
  }

  // ---- counts ------------------------------------------------------------------------------------------------------

  /** Returns 0 for an unknown id. */
  getNum(id: number): number {
    const own = this.counts[id as EItemID];
    return own ? own() : rewardHooks.activityItem(id) || (this.items.get(id)?.num ?? 0);
  }

  getItem(id: number): ItemData | undefined {
    const item = this.items.get(id);
    if (!item) console.warn(`no item ${id}`);
    return item;
  }

  getItemDatasByItemType(type: EItemType): ItemData[] {
    return [...this.items.values()].filter(({ c }) => c.type === type);
  }

  getName(id: number): string {
    const name = ItemJson.getData(id)?.name;
    return name ? Language.getStrByStr(name) : '';
  }

  /** With `showTip` a shortage shows a toast and opens the item's sources. */
  hasEnough(id: number, need: number, showTip = false): boolean {
    if (this.items.has(id) && this.getNum(id) >= need) return true;
    if (showTip) this.showShortage(id);
    return false;
  }

  /** Ids in the order of the bag: boxes first, the better quality first. */
  getBagIdList(): number[] {
    const listed = [...this.items.values()].filter(({ c }) => {
      if (c.id === EItemID.CashCoupon && Consts.IS_CashCoupon) return true;
      return c.id !== EItemID.GOLD && c.isBag && this.getNum(c.id) > 0;
    });
    const isBox = ({ c }: ItemData): number => Number(c.type === EItemType.box);
    return listed.sort((a, b) => isBox(b) - isBox(a) || b.c.quality - a.c.quality).map(({ c }) => c.id);
  }

  /** Whether the bag holds a box. */
  get isBagRed(): boolean {
    return this.getItemDatasByItemType(EItemType.box).some(({ num }) => num > 0);
  }

  isMeritBoxRed(): boolean {
    const { boxId = 0, claimed, merit = 0 } = this.stageMeritProxy ?? { claimed: true };
    if (claimed) return false;
    const row = StageMeritBoxJson.jsonData.find(({ id }) => id === boxId);
    return row !== undefined && merit >= row.merit;
  }

  private showShortage(id: number): void {
    const row = ItemJson.getData(id);
    if (row?.type === EItemType.heroPart) toast('伙伴碎片不足');
    else if (row?.type === EItemType.beastPart) toast('碎片不足');
    else if (row) toast('{name}不足', { name: this.getName(id) });
    if (!worldHooks.isCanShowItemJump()) return;
    if (id === EItemID.STAMINA && this.staminaAddTimes + this.staminaAddTimesbyAd > 0) {
      prompt.open('PrefabTip_BuyStamina');
    } else if (ItemJumpJson.getItemJumpsByItemId(id)) {
      prompt.open('PrefabTip_ItemJump', { itemId: id });
    }
  }

  // ---- stamina, vouchers, costs ------------------------------------------------------------------------------------

  /** Refills for diamonds left today. */
  get staminaAddTimes(): number {
    return this.staminaProxy ? staminaRule('buysADay') - (this.staminaProxy.dailyBuy ?? 0) : 0;
  }

  /** Refills for an advertisement left today. */
  get staminaAddTimesbyAd(): number {
    return this.staminaProxy ? staminaRule('adsADay') - (this.staminaProxy.dailyAd ?? 0) : 0;
  }

  /** Run rewards that can still be doubled by an ad today. */
  get adRewardTimes(): number {
    return this.staminaProxy ? DOUBLINGS_A_DAY - (this.staminaProxy.adClaimAll ?? 0) : 0;
  }

  /** Advertisements of a kind watched today. */
  getDailyAdLimit(kind: number): number {
    return this.staminaProxy?.dailyLimit[kind] ?? 0;
  }

  getNormalCost(): number {
    return staminaRule('runCost');
  }

  getDailyChallangeCost(): number {
    return dailyChallengeRules.staminaCost();
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  /** Snapshots the counts; call it before every request that may give rewards. */
  recordsCurNum(): void {
    this.record = new RewardRecord(this.countAll(), this.towerNextTime);
    for (const source of rewardHooks.sources) source.record();
  }

  /**
   * Shows the gains since `recordsCurNum`, including a new level and new heroes, then calls `done`. With `show` false
   * it only returns the list.
   */
  doShowGetRewardByRecords(isBeastSummon = false, show = true, done?: () => void): RewardEntry[] {
    const record = this.record ?? new RewardRecord(new Map());
    const rewards = record.gains(this.countAll(), this.conversions.splice(0));
    if (show) this.showRewards(rewards, record, isBeastSummon, done);
    return rewards;
  }

  /** Shows the new heroes one after the other, then calls `done`. */
  showHeroShowQueue(heroes: readonly number[], done?: () => void): void {
    const last = heroes.at(-1);
    if (last === undefined) {
      done?.();
      return;
    }
    const cb = () => this.showHeroShowQueue(heroes.slice(0, -1), done);
    const info = rewardHooks.heroInfo(last);
    if (info) prompt.open('HeroSummonShow', { info, cb });
    else cb();
  }

  /** Counts of all items and feature points, and the total experience. */
  private countAll(): Map<number, number> {
    const player = GameData.getInstance();
    const counts = new Map([...this.items].map(([id, item]) => [id, item.num]));
    for (const [id, count] of Object.entries(rewardHooks.points)) counts.set(Number(id), count());
    const past = MajorUpJson.jsonData.filter(({ id }) => id < player.getPlayerLevel());
    return counts.set(
      EItemID.EXP,
      past.reduce((sum, { exp }) => sum + exp, player.getPlayerExp()),
    );
  }

  private showRewards(rewards: RewardEntry[], record: RewardRecord, isBeastSummon: boolean, done?: () => void): void {
    const level = GameData.getInstance().getPlayerLevel();
    const heroes = record.newHeroes();
    const showRewards = (cb?: () => void) => prompt.open('PrefabTip_ShowReward', { rewards, cb });
    if (level > record.level) {
      const upgraded = () => {
        done?.();
        if (worldHooks.isHome()) worldHooks.checkSysGuide();
      };
      const upgrade = { lv: level, isMul: level - record.level - 1, cb: upgraded };
      showRewards(() => this.showHeroShowQueue(heroes, () => prompt.open('PrefabUI_PlayerUpgradeTip', upgrade)));
    } else if (rewards.length === 0) {
      if (heroes.length > 0) this.showHeroShowQueue(heroes, done);
    } else if (heroes.length > 0) showRewards(() => this.showHeroShowQueue(heroes, done));
    else if (isBeastSummon) prompt.open('PrefabTip_ShowBeastSummon', { rewards });
    else showRewards(done);
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqRefreshStamina(): void {
    askGame('GET stamina', null, undefined, { refused() {} });
  }

  reqRefreshTower(): void {
    askGame('GET endless-tower', null, undefined, { refused() {} });
  }

  /** `reType`: 1 for diamonds, 2 for a watched ad. */
  reqRecoverStamina(reType: 1 | 2, ok?: () => void): void {
    askGame('POST stamina/recover', { reType }, ok);
  }

  reqGiftCode(code: string, ok?: () => void): void {
    askGame('POST gift-code', { codeList: [code] }, ok);
  }

  /** `selection`, for a choice box: the count of each reward, by its index in the box's row. */
  reqOpenBox(boxId: number, count = 0, selection?: Record<string, number>, ok?: () => void): void {
    askGame('POST box', { boxId, randCount: count, selectMap: selection }, ok);
  }

  reqReciveBixBox(ok?: () => void, fail?: (message: string) => void): void {
    if (!Consts.IS_USESERCER) return;
    askGame('GET merit-box', null, ok, { refused: (msg) => fail?.(msg) });
  }

  /** For developers; the server refuses everybody else. */
  reqAddItem(id: number, num: number, ok?: () => void, fail?: (message: string) => void): void {
    if (!Consts.IS_USESERCER) return;
    const request = game.GiveItem.create({ items: [{ id, num }] });
    askGame('POST bag/dev/give', request, ok, { refused: (msg) => fail?.(msg) });
  }

  // ---- pushes ------------------------------------------------------------------------------------------------------

  /** Items that are missing from the push keep their count. */
  private onBag({ bagMap }: game.BagAll): void {
    for (const entry of bagMap[0]?.items ?? []) this.items.get(entry.id ?? 0)?.setP(entry);
    eventer.emit(GameEvent.EVENT_REFRESH_ITEM);
  }

  private onResource({ gold, diamond }: game.GameResource): void {
    this.gold = gold ?? this.gold;
    this.diamonds = diamond ?? this.diamonds;
    if (diamond !== undefined) GameData.getInstance().checkRecodeRoleData(3);
    eventer.emit(GameEvent.EVENT_REFRESH_ITEM);
  }

  private onStamina(stamina: game.Stamina): void {
    this.staminaProxy = stamina;
    this.staminaNextTime = nextTime(stamina.nextFullAt, staminaRule('secondsAPoint'));
    eventer.emit(GameEvent.EVENT_REFRESH_ITEM);
    eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA);
    eventer.emit(GameEvent.EVENT_REFRESH_STAMINA);
  }

  private onMerit(merit: game.StageMeritBox): void {
    this.stageMeritProxy = merit;
    eventer.emit(GameEvent.EVENT_REFRESH_MERITBOX);
    eventer.emit(GameEvent.EVENT_REFRESH_ITEM);
  }

  private onTower(tower: game.EndlessTower): void {
    this.towerProxy = tower;
    this.towerNextTime = nextTime(tower.nextFullAt, towerRules.secondsAVoucher());
    eventer.emit(GameEvent.EVENT_REFRESH_ITEM);
    eventer.emit(GameEvent.EVENT_REFRESH_TOWER, tower);
  }

  private onConversion({ items }: game.ItemConversion): void {
    for (const { identification = 0, num = 0, id } of items)
      this.conversions.push({ id: identification, num, id2: id });
  }
}

/**
 * Server time of the next point, given the time at which the bar is full and the seconds per point; 0 if it is full.
 */
function nextTime(allAt: number | undefined, seconds: number): number {
  const fullAt = allAt ?? 0;
  const now = ServeTimeUtils.Instance.getTime();
  return now >= fullAt ? 0 : now + 1 + ((fullAt - now) % seconds);
}

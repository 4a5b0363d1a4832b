/*
 * Tests the shell's player data, feature unlocking and items through the real managers, with time,
 * storage and panels under the tests' control. Each test starts with fresh tables, an empty store
 * and a manual clock. Input then arrives by direct calls or through `push`, which emits server
 * messages on `eventer` for the managers to pick up. Results are read from the managers or from
 * `presenter`, which records toasts and opened panels. A panel's flow goes on only when the test
 * calls the `cb` from its data.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { clock, ManualTime, MemoryStore, storage, timers } from '#engine';
import { game } from '#proto';
import { initTableJsons } from '#shell/tables/store';
import Sys from '../../../assets/gameResource/tableJsons/Sys.ts';
import SystemUnlock from '../../../assets/gameResource/tableJsons/SystemUnlock.ts';
import { type Table, tableJson } from '../../../tools/assets/table.ts';
import { eventer } from '../events/eventer.ts';
import { fill } from '../events/hooks.ts';
import { resetAllSingle } from '../events/singleton.ts';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';
import { TestPresenter } from '../TestPresenter.testing.ts';
import { type AttributeMap, battleSources } from './battleSources.ts';
import { EFlag_Type, EGame_StageType } from './GameConsts.ts';
import { GameData } from './GameData.ts';
import { EItemID } from './ItemConst.ts';
import { ItemManager } from './ItemManager.ts';
import { ItemUtil } from './ItemUtil.ts';
import type { RewardEntry } from './RewardEntry.ts';
import { rewardHooks } from './rewardHooks.ts';
import { ESystem_ID } from './SystemConst.ts';
import { SystemManager } from './SystemManager.ts';
import { worldHooks } from './worldHooks.ts';

/**
 * The generated name shows up in toasts, so a shortage of item 6 reads "#6不足". Fields in `more`
 * override the defaults.
 */
const item = (id: number, type = 1, more = {}) => ({ id, name: `#${id}`, type, quality: 1, isBag: 1, ...more });
/**
 * Noon in local time, in seconds. The distance to midnight matters: the tests go back one hour
 * within the same day and forward 13 hours into the next.
 */
const NOW = new Date(2023, 4, 30, 12).getTime() / 1000;

let time: ManualTime;
let presenter: TestPresenter;

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue();
  // Sys and SystemUnlock are the game's own tables, so changing an unlock condition there can
  // break the expectations below. The other tables hold just the rows that the tests need.
  initTableJsons({
    Sys: tableJson(Sys as unknown as Table),
    SystemUnlock: tableJson(SystemUnlock as unknown as Table),
    Item: [
      { client_key: 'id' },
      ...[1, 2, 6, 9, 12].map((id) => item(id)),
      item(14, 11, { sort: 2 }),
      item(15, 11, { sort: 1 }),
      item(200001, 5),
      item(103005, 3, { quality: 3 }),
    ],
    ItemJump: [{ client_key: 'id' }, { id: 1, itemArr: [103001] }],
    MajorUp: [
      { client_key: 'id' },
      ...[5, 6, 7, 8].map((id) => ({
        id,
        exp: 100,
        reward: [
          [1, 50],
          [2, 10],
        ],
      })),
    ],
    Bullet: [{ client_key: 'id' }, ...[1, 2, 3].map((id) => ({ id, quality: id }))],
  });
  storage.store = new MemoryStore();
  time = new ManualTime(0);
  // Installed before the server time is set, so that `NOW` belongs to manual time 0 and
  // `time.advance` moves on from there.
  clock.source = time;
  ServeTimeUtils.Instance.clear();
  ServeTimeUtils.Instance.initServeTime(NOW);
  presenter = new TestPresenter();
  GameData.getInstance().init();
  SystemManager.getInstance().parseConf();
  ItemManager.getInstance().parseConf();
});

// The managers listen on `eventer`, so their listeners must go together with the singletons.
// Otherwise managers of an earlier test would still react to the messages of the next one.
afterEach(() => {
  resetAllSingle();
  eventer.clear();
  timers.clear();
  clock.reset();
  vi.restoreAllMocks();
});

/** Emits a message as if a reply had pushed it. */
function push(values: Parameters<typeof game.BaseData.create>[0]): void {
  const data = game.BaseData.create(values);
  for (const [field, value] of Object.entries(data)) {
    // The type is the field name with a capital first letter: `gameResource` is emitted as
    // `game.GameResource`, with the field name as second argument.
    const type = `game.${field[0]?.toUpperCase()}${field.slice(1)}` as const;
    eventer.emit(type, value, field);
  }
}

/** The data of a panel's last opening. */
const opened = (panel: string) =>
  (presenter.opened.get(panel) ?? {}) as { id?: number; rewards?: RewardEntry[]; cb?: () => void };

describe('battle data', () => {
  const attributes = (map: AttributeMap) => fill(battleSources, { attributes: [() => map] });
  // Resets the attributes before each read, so that a map set by `attributes` just before is
  // counted.
  const data = () => {
    const { currentData } = GameData.getInstance();
    currentData.resetAttribute();
    return currentData;
  };
  afterEach(() => fill(battleSources, { attributes: [] }));

  test('base values of the main hero, and rates in floating point', () => {
    expect([data().getAttack(), data().getHp()]).toEqual([100, 500]);
    attributes({ attackRate: 900 });
    // 900 hundredths of a percent are 9 percent, yet 110 is expected and not 109: in floating
    // point 100 * 1.09 lies slightly above 109, and rounding up does the rest.
    expect(data().getAttack()).toBe(110);
    attributes({ attackRate: 500 });
    const { currentData } = GameData.getInstance();
    data().setBuffAttackAdd(100);
    // Read from `currentData` directly, because `data()` would reset the attributes between
    // setting the buff and reading the attack.
    expect(currentData.getAttack()).toBe(116);
  });

  test('what is capped in battle counts in full for the power', () => {
    attributes({ meleeMissOdds: 9000, meleeBlockingValueAdd: 8000, fireDmgAdd: 100 });
    // 9000 hundredths of a percent are 900 per mille. The plain call stops at the cap of 850;
    // passing true returns the full value, which the power uses.
    expect([data().getmeleeMissOdds(), data().getmeleeMissOdds(true)]).toEqual([850, 900]);
    expect(data().getMeleeBlockingValue()).toBe(900);
    expect([data().getFlagDamageAdd(EFlag_Type.Fire), data().getFlagDamageAdd(EFlag_Type.Physics)]).toEqual([10, 0]);
    // The miss rate enters as 0.9, not as the capped 0.85, and the fire bonus of 1 percent counts
    // for a quarter. The sum is 2.3025, so the score is 2302.5 rounded up to 2303.
    expect(data().score).toBe(Math.ceil(1000 * (1 + 0.01 / 4 + 0.4 + 0.9)));
  });

  test('bullets are dealt by mode; the first swords are removed, unless a later one has a lower quality', () => {
    const player = GameData.getInstance();
    fill(battleSources, { heroBullets: () => [7], bulletInfo: (id) => ({ id }) as never });
    const dealt = [EGame_StageType.NORMAL, EGame_StageType.TOWER, EGame_StageType.RANK].map((mode) => {
      player.changeData(mode);
      player.resetBulletInfo();
      return [player.getBulletNum(), player.getTotalBulletNum()];
    });
    // Each total is one higher than the mode's own number because the team's heroes bring one
    // bullet, id 7.
    expect(dealt).toEqual([
      [3, 4],
      [10, 11],
      [20, 21],
    ]);
    // The last mode dealt has 20 bullets of its own at indexes 0 to 19, so index 20 is the hero's
    // bullet. Index 0 holds a sword, id 0.
    expect([player.getBulletByIndex(20)?.id, player.getBulletByIndex(0)?.id]).toEqual([7, 0]);
    // In the Bullet table above quality equals id, so the two bullets of quality 1 go, although a
    // 2 stands between them. The others keep their order.
    player.currentData.bullets = [3, 1, 2, 1];
    player.subBullet(2);
    expect(player.currentData.bullets).toEqual([3, 2]);
  });
});

describe('the player', () => {
  test('a power change shows a tip, except for the first value and during a settlement', () => {
    const told = vi.fn();
    eventer.on('EVENT_TIP_SHOWSCORECHANGE', told);
    const player = GameData.getInstance();
    // The first 100 only sets the value and the second changes nothing, so 120 alone causes a tip,
    // with the old and the new score. The later 130 is stored but not announced.
    for (const score of [100, 100, 120]) eventer.emit('EVENT_REFRESH_SCORE', score);
    player.isIgnoreShowScoreChangeTip = true;
    eventer.emit('EVENT_REFRESH_SCORE', 130);
    expect([told.mock.calls, player.score]).toEqual([[[100, 120]], 130]);
  });

  test('avatars pushed later count as new; level 0 is ignored and missing experience is 0', () => {
    const player = GameData.getInstance();
    push({ major: { lvl: 8, exp: 5, avatarList: [1] } });
    // Level 0 leaves the level at 8, while the absent experience does overwrite the 5 with 0.
    // Avatar 2 is new compared with the first push, whose own avatar 1 was not counted as new.
    push({ major: { lvl: 0, avatarList: [1, 2] } });
    expect([player.getPlayerLevel(), player.getPlayerExp(), player.newAvatarList]).toEqual([8, 0, [2]]);
    expect([0, 1, 3].map((id) => player.isUnlockAvatar(id))).toEqual([true, true, false]);
  });
});

describe('open features', () => {
  const open = (id: ESystem_ID) => SystemManager.getInstance().isOpenSystem(id);

  test('by chapter, level, day and time', () => {
    const system = SystemManager.getInstance();
    system.refreshStageInfo(2, 1);
    expect(open(ESystem_ID.Shop)).toBe(false);
    system.refreshStageInfo(2, 2);
    expect(open(ESystem_ID.Shop)).toBe(true);
    system.setServerOpenTime(NOW - 3600);
    system.refreshPlayerLv(12);
    expect([open(ESystem_ID.DailyChallenge), open(ESystem_ID.Tower)]).toEqual([false, true]);
    // The server opened at 11 o'clock, which makes `NOW` day 1. Thirteen hours later it is one
    // o'clock at night, thus day 2, and the daily challenge opens without any refresh because
    // rules are evaluated on each query.
    ServeTimeUtils.Instance.initServeTime(NOW + 13 * 3600);
    expect(open(ESystem_ID.DailyChallenge)).toBe(true);
    // The button ignores the rule about the server's day, so it is visible while the feature
    // itself is still locked.
    expect([system.isClientOpenSystem(ESystem_ID.RankCompetion), open(ESystem_ID.RankCompetion)]).toEqual([
      true,
      false,
    ]);
    // Progress alone doesn't open this feature: `parseConf` gave it an end time of 1, long past,
    // until a real one is set.
    system.refreshStageInfo(9, 0);
    expect(open(ESystem_ID.SevenActive)).toBe(false);
    system.setSysEndTime(ESystem_ID.SevenActive, NOW + 1e6);
    expect(open(ESystem_ID.SevenActive)).toBe(true);
  });

  test('a feature that unlocks during play is announced once, latest first, and stays locked until then', () => {
    const system = SystemManager.getInstance();
    // Features open at this moment are recorded as known before announcing is switched on, so only
    // those unlocked by the next two calls are announced.
    system.setIsInitUnlock(true);
    system.refreshStageInfo(2, 2);
    system.refreshStageInfo(2, 3);
    expect([open(ESystem_ID.Shop), system.isOpenSystem(ESystem_ID.Shop, true)]).toEqual([false, true]);
    expect([system.isNeedShowOpenTip(ESystem_ID.FirstPay), open(ESystem_ID.Train)]).toEqual([true, true]);
    const done = vi.fn();
    fill(worldHooks, { isHome: () => false });
    // Away from the camp `done` is called at once and the queue stays as it is, ready for the
    // second call.
    system.checkDoShowUnlockTip(done);
    expect([done.mock.calls.length, presenter.said]).toEqual([1, []]);
    fill(worldHooks, { isHome: () => true });
    system.checkDoShowUnlockTip(done);
    const shown = [];
    // Each `cb` takes the next id from the end of the queue; the second one finds it empty and
    // calls `done`. The shop comes first because it was queued after the stage box.
    for (let i = 0; i < 2; i++) {
      const { id, cb } = opened('PrefabTip_SystemUnlock');
      shown.push(id);
      cb?.();
    }
    expect(shown).toEqual([ESystem_ID.Shop, ESystem_ID.StageBox]);
    expect([done.mock.calls.length, open(ESystem_ID.Shop)]).toEqual([2, true]);
  });

  test('a saved announcement is dropped while the server has the feature locked', () => {
    const system = SystemManager.getInstance();
    system.refreshStageInfo(2, 2);
    const pending = [ESystem_ID.Shop, ESystem_ID.Tower];
    // The same ids stand in both lists on purpose. The filter has to ignore pending announcements,
    // or the shop, just restored to the first list, would count as locked and drop out of the
    // second.
    system.setSaveObj({ _showUnlockIds: pending, _showOpenTipIds: pending });
    expect(system.getSaveObj()).toEqual({ _showUnlockIds: [ESystem_ID.Shop], _showOpenTipIds: [ESystem_ID.Shop] });
  });
});

describe('items', () => {
  const bag = (...counts: [number, number][]) =>
    push({ bagAll: { bagMap: { 0: { items: counts.map(([id, num]) => ({ id, num })) } } } });
  const gains = () => ItemManager.getInstance().doShowGetRewardByRecords(false, false);

  test('items missing from a push keep their count', () => {
    const items = ItemManager.getInstance();
    push({ gameResource: { gold: 5, diamond: 7 } });
    push({ gameResource: { diamond: 0 } });
    bag([14, 3], [200001, 1]);
    // An explicit 0 empties item 14 and takes it off the bag list, while item 200001, absent from
    // this push, keeps its 1.
    bag([14, 0]);
    expect([1, 2, 14, 200001, 6, 999].map((id) => items.getNum(id))).toEqual([5, 0, 0, 1, 0, 0]);
    expect(items.getBagIdList()).toEqual([200001]);
  });

  test("a shortage shows a toast and the item's sources", () => {
    const items = ItemManager.getInstance();
    expect(items.hasEnough(103005, 1, true)).toBe(false);
    expect(presenter.said).toEqual(['伙伴碎片不足', 'PrefabTip_ItemJump']);
    presenter.said.length = 0;
    push({ stamina: { stamina: 3 } });
    expect([items.hasEnough(6, 3, true), items.hasEnough(6, 4, true)]).toEqual([true, false]);
    expect(presenter.said).toEqual(['#6不足', 'PrefabTip_BuyStamina']);
  });

  test.each<[string, number, number, number[]]>([
    ['one point of stamina came by itself', 1, 0, []],
    ['two are a gift', 2, 0, [6]],
    ['one voucher that was due came by itself', 0, 1, []],
    ['two are a gift', 0, 2, [12]],
  ])('%s', (_name, stamina, vouchers, listed) => {
    SystemManager.getInstance().refreshPlayerLv(20);
    push({ major: { lvl: 20 }, stamina: { stamina: 5 }, endlessTower: { voucher: 1, nextFullAt: NOW + 100 } });
    ItemManager.getInstance().recordsCurNum();
    // 150 seconds pass the voucher's due time, 100 seconds after `NOW`, so one voucher is
    // explained by waiting and a second one is not.
    time.advance(150_000);
    push({ stamina: { stamina: 5 + stamina }, endlessTower: { voucher: 1 + vouchers } });
    expect(gains().map(({ id }) => id)).toEqual(listed);
  });

  test('level-up rewards are left to the level-up panel, and new heroes are shown before it', () => {
    let heroes = [1];
    fill(rewardHooks, { ownedHeroes: () => heroes, heroInfo: (id) => ({ id }) as never });
    push({ major: { lvl: 6 }, gameResource: { gold: 0, diamond: 0 } });
    const items = ItemManager.getInstance();
    items.recordsCurNum();
    // Going from level 6 to 8 earns two rewards of 50 gold and 10 diamonds. Taking off 100 and 20
    // leaves 30 gold and no diamonds for the reward panel.
    push({ major: { lvl: 8 }, gameResource: { gold: 130, diamond: 20 } });
    // Changed after the counts were recorded, so heroes 2 and 3 are new and each gets a panel of
    // its own.
    heroes = [1, 2, 3];
    const done = vi.fn();
    items.doShowGetRewardByRecords(false, true, done);
    const panels = ['PrefabTip_ShowReward', 'HeroSummonShow', 'HeroSummonShow', 'PrefabUI_PlayerUpgradeTip'];
    // Each panel opens only when the one before it has called back, so the loop must follow the
    // expected order.
    for (const panel of panels) opened(panel).cb?.();
    expect(presenter.said).toEqual(panels);
    expect(opened('PrefabTip_ShowReward').rewards?.filter(({ id }) => id < 5)).toEqual([{ id: 1, num: 30 }]);
    expect(opened('PrefabUI_PlayerUpgradeTip')).toMatchObject({ lv: 8, isMul: 1 });
    expect(done).toHaveBeenCalledOnce();
    fill(rewardHooks, { ownedHeroes: () => [] });
  });

  test('a converted reward replaces the credited item in the list, next to equipment', () => {
    const piece = { c: { quality: 2, level: 1 }, configId: 300001, isCheckEquip: true };
    const sources = [{ record: vi.fn(), gains: () => [{ id: 300001, addition: piece }] }];
    fill(rewardHooks, { sources });
    const items = ItemManager.getInstance();
    items.recordsCurNum();
    // Says that 30 of item 103005 were turned into item 15. The bag push then credits 30 of item
    // 15, which the list must show as the original item, with `id2` naming what was received.
    push({ itemConversion: { items: [{ identification: 103005, num: 30, id: 15 }] } });
    bag([14, 1], [15, 30]);
    const rewards = gains();
    expect(rewards).toEqual([
      { id: 14, num: 1 },
      { id: 300001, addition: piece },
      { id: 103005, num: 30, id2: 15 },
    ]);
    // Item 15 precedes 14 because of its lower `sort` in the Item table, even though it was
    // appended last.
    expect(ItemUtil.getRewardsBySort([...rewards, { id: 15, num: 1 }]).map(({ id }) => id)).toEqual([
      15, 14, 103005, 300001,
    ]);
    fill(rewardHooks, { sources: [] });
  });
});

test('every named item has an icon of its own name', () => {
  expect([ItemManager.getItemIcon(EItemID.GOLD), ItemManager.getItemIcon(EItemID.GOLD, true)]).toEqual([
    'itemIcon_1',
    'itemOutLineIcon_1',
  ]);
});

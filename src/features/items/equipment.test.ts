/*
 * Checks the equipment manager, the piece data and both badges against small tables built here.
 * Each test sends protocol messages through the eventer, as bag does, and then reads the results
 * from the manager. Singletons and listeners are shared state, so they are set up before each test
 * and cleared after it. Bag messages add to or update the pieces by entity id, so a later call
 * within a test builds on the earlier ones.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { GuideManager } from '#battle/levels/GuideManager';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { SystemManager } from '#shell/data/SystemManager';
import type { EventName } from '#shell/events/eventer';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { resetAllSingle } from '#shell/events/singleton';
import { SaveManager } from '#shell/save/SaveManager';
import { initTableJsons } from '#shell/tables/store';
import { EquipmentInfo } from './EquipmentInfo.ts';
import { EquipmentManager } from './EquipmentManager.ts';
import { RedEquipEmptyPos } from './RedEquipEmptyPos.ts';
import { RedEquipUpHeighterScore } from './RedEquipUpHeighterScore.ts';

/**
 * The position gives the row ids: weapon is 1, 11, 21, 31 and 41, cloth is 2, 12 and so on.
 */
const SLOTS = ['weapon', 'cloth', 'gloves', 'shoes', 'helmet', 'troser'];
const SET = 1;
const [POOR, FINE, HIGH, SECOND] = [10, 20, 30, 40];

/** Rows 1 to 6 are a set, one a slot; from 11, 21 and so on other pieces for the same slots. */
const rows = SLOTS.flatMap((type, i) => {
  // Level 10 equals the player level set in beforeEach, so these rows can be worn, while the HIGH
  // rows with level 90 cannot.
  const plain = { type, level: 10, quality: 1, groupId: 0, mainAttr: 'attack', secondAttr: '', randomCount: 0 };
  return [
    { ...plain, id: i + 1, groupId: SET },
    { ...plain, id: POOR + i + 1, quality: 0 },
    { ...plain, id: FINE + i + 1, quality: 3, randomCount: 1 },
    { ...plain, id: HIGH + i + 1, quality: 4, level: 90 },
    { ...plain, id: SECOND + i + 1, secondAttr: 'attack', secondLv: 30, secondValue: 38 },
  ];
});

type Item = Parameters<typeof game.EquipmentItem.create>[0];

const equipment = (): EquipmentManager => EquipmentManager.getInstance();
/**
 * The first number identifies the owned piece, the second its table row. The main value is 100
 * unless the last argument replaces it.
 */
const item = (entityId: number, itemId: number, more: Item = {}) =>
  game.EquipmentItem.create({ entityId, itemId, mainValue: 100, ...more });
const bag = (items: game.EquipmentItem[], num = 0): void => {
  eventer.emit(game.EquipmentBag.name, game.EquipmentBag.create({ num, items }));
};
const worn = { isEquip: 1 };
/**
 * These are entity ids, not table ids.
 */
const ids = (pieces: readonly EquipmentInfo[]) => pieces.map(({ id }) => id);
const heard = (event: EventName) => {
  const listener = vi.fn();
  eventer.on(event, listener);
  return listener;
};

beforeEach(() => {
  // The first bonus has no ice damage; the second and third add 400 each.
  const both = { atributeKeys1: ['attack', 'hp'], attributeValues1: [640, 3200] };
  const more = { keys: ['attack', 'hp', 'iceDmgAdd'], values: [640, 3200, 400] };
  const set = { id: SET, name: '冰伤套装', type: 'ice', ...both };
  initTableJsons(
    Object.fromEntries(
      Object.entries({
        Equipment: rows,
        EquipmentGroup: [
          {
            ...set,
            ...{ atributeKeys2: more.keys, attributeValues2: more.values },
            ...{ atributeKeys3: more.keys, attributeValues3: more.values },
          },
        ],
        EquipmentAttrScore: [{ id: 1, attack: 10, crit: 2, attack2: 40 }],
        SystemUnlock: [{ id: 28, name: '装备', unlockArr: [[2, 10]] }],
      }).map(([name, list]) => [name, [{ client_key: 'id' }, ...list]]),
    ),
  );
  // The tables must be loaded before the managers parse them.
  GameData.getInstance().init();
  SystemManager.getInstance().parseConf();
  equipment().parseConf();
  eventer.emit(game.Major.name, game.Major.create({ lvl: 10 }));
});

afterEach(() => {
  // Without this, pieces from one test would still be in the bag of the next.
  resetAllSingle();
  eventer.clear();
  vi.restoreAllMocks();
});

describe('a piece', () => {
  test('scores its main, second and random attributes, recomputed for each record', () => {
    const crit = { attributes: [{ type: 3, value: 60 }] };
    bag([item(1, 1, { mainValue: 150, ...crit }), item(2, SECOND + 1)]);
    const [first, second] = equipment().getAllList();
    // The first piece gives 1500 + 120 = 1620, the second 1000 + 1520 = 2520, as a second attack
    // attribute is weighted by attack2.
    expect([first?.equipScore, second?.equipScore]).toEqual([10 * 150 + 2 * 60, 10 * 100 + 40 * 38]);
    bag([item(1, 1, { mainValue: 150, lock: 1, attributes: [{ type: 99, value: 60 }] })]);
    // Reads the object fetched before the second message, so this also proves that the record is
    // updated in place. The attribute of type 99 is dropped, which leaves 10 * 150.
    expect([first?.equipScore, first?.randomAttr, first?.isLockEquip]).toEqual([1500, [], true]);
  });

  test('without a record uses only its table row', () => {
    const flags = ({ isCheckEquip, isNeedCheck, isRoleEquip, isLockEquip, equipScore }: EquipmentInfo) => [
      ...[isCheckEquip, isNeedCheck, isRoleEquip, isLockEquip],
      equipScore,
    ];
    const [plain, rich] = [1, FINE + 1].map((id) => new EquipmentInfo(rows.find((row) => row.id === id) as never));
    expect(plain && flags(plain)).toEqual([false, false, false, false, 0]);
    // The row with a random attribute needs a check even without a record.
    expect(rich && flags(rich)).toEqual([false, true, false, false, 0]);
  });
});

describe('worn equipment', () => {
  const totals = () => equipment().RoleEquipAllFightAttrMap;
  const wear = (count: number) => bag(SLOTS.slice(0, count).map((_, i) => item(i + 1, i + 1, worn)));

  test('adds up, and a set gives more from two, four and six pieces on', () => {
    const sums = [1, 3, 4, 6].map((count) => {
      wear(count);
      return totals();
    });
    // The bonuses add up instead of replacing each other: three pieces get one, four get two and
    // six get all three, so six give 600 + 1920 = 2520 attack.
    expect(sums).toEqual([
      { attack: 100 },
      { attack: 300 + 640, hp: 3200 },
      { attack: 400 + 2 * 640, hp: 2 * 3200, iceDmgAdd: 400 },
      { attack: 600 + 3 * 640, hp: 3 * 3200, iceDmgAdd: 800 },
    ]);
  });

  test('grows with the heroes of the team, and notifies the battle', () => {
    bag([item(1, SECOND + 1, worn)]);
    const changed = heard(GameEvent.EVENT_REFRESH_ATTRIBUTE);
    GameData.getInstance().setEquipmentHeroLvs([30, 29, 45]);
    // The second attribute counts once for each hero of level 30 or more. Levels 30 and 45 reach
    // it and 29 does not, which gives 176.
    expect(totals()).toEqual({ attack: 100 + 2 * 38 });
    expect(changed).toHaveBeenCalledTimes(1);
  });

  test('is the later of two pieces in one slot, until it is gone', () => {
    bag([item(1, 1, worn), item(2, POOR + 1, worn)], 250);
    expect(equipment().getRoleEquipInfoByEquipType('weapon')?.id).toBe(2);
    const refreshed = heard(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
    // Entity 77 does not exist and must be ignored. The message leads to one refresh, the older
    // weapon takes the slot again, and the capacity stays 250.
    eventer.emit(game.DelEquipList.name, game.DelEquipList.create({ entityList: [2, 77] }));
    expect(equipment().getRoleEquipInfoByEquipType('weapon')?.id).toBe(1);
    expect([refreshed.mock.calls.length, equipment().packItemNum]).toEqual([1, 250]);
  });
});

test('lists show worn, unidentified, wearable and too high pieces in this order, each by descending quality', () => {
  const unknown = { identification: 1 };
  bag([item(1, POOR + 1), item(2, HIGH + 1), item(3, 1), item(4, FINE + 1, unknown), item(5, POOR + 2, worn)]);
  const all = equipment().getAllList();
  // Piece 2 has the highest quality but comes last because of its level; among the wearable ones,
  // 3 with quality 1 precedes 1 with quality 0.
  expect(ids(equipment().getEquipmentInfosBySort(all))).toEqual([5, 4, 3, 1, 2]);
  expect(ids(equipment().getEquipmentInfosBySort(all, 'weapon'))).toEqual([4, 3, 1, 2]);
});

test('the rewards are the pieces gained since the record, including those sent by mail', () => {
  bag([item(5, 1)]);
  equipment().recordMap();
  // Piece 5 was recorded before, so its new lock must not turn it into a reward.
  bag([item(9, POOR + 1), item(7, FINE + 1), item(5, 1, { lock: 1 })]);
  const notice = game.NoticePutEmailList.create({ list: [{ id: HIGH + 2 }] });
  eventer.emit(game.NoticePutEmailList.name, notice);
  const rewards = equipment().doCheckRewardByRecords();
  // The mailed piece is not in the bag yet, so it has entity id 0 and is known by its table id.
  expect(rewards.map(({ id, configId }) => [id, configId])).toEqual([
    [7, FINE + 1],
    [9, POOR + 1],
    [0, HIGH + 2],
  ]);
  expect(equipment().getNewRewards()[0]).toMatchObject({ id: HIGH + 2, addition: { p: null } });
  equipment().recordMap();
  // A new record also settles the mailed piece, not only those in the bag.
  expect(equipment().doCheckRewardByRecords()).toEqual([]);
});

test('the tutorial uses the first wearable piece, and is skipped when one is already worn', () => {
  const done = vi.spyOn(GuideManager.getInstance(), 'reqDoUnlockSystemGuide').mockReturnValue();
  bag([item(1, HIGH + 1), item(2, FINE + 1, { identification: 1 })]);
  // Piece 1 is too high in level; piece 2 qualifies although it is unidentified.
  expect(equipment().getGuideEquipmentInfo()?.id).toBe(2);
  eventer.emit(game.Major.name, game.Major.create({ lvl: 9 }));
  expect(equipment().getGuideEquipmentInfo()).toBeUndefined();
  eventer.emit(game.Major.name, game.Major.create({ lvl: 10 }));
  bag([item(3, POOR + 2, worn)]);
  expect(equipment().getGuideEquipmentInfo()).toBeUndefined();
  // One call in all: finding no piece at level 9 does not finish the tutorial, but a worn piece
  // does.
  expect(done.mock.calls).toEqual([['guideEquipment', 1]]);
});

test('the choices for dismantling are saved when they change', () => {
  const save = vi.spyOn(SaveManager.getInstance(), 'saveGame').mockReturnValue('');
  equipment().setbatchDelSelectedIdx(1, 2);
  equipment().setbatchDelSelectedIdx(1, 2);
  // The second call sets the same value and must not save again.
  expect(save).toHaveBeenCalledTimes(1);
  const saved = equipment().getSaveObj();
  // Fresh singletons make sure that the values below come from the saved object.
  resetAllSingle();
  equipment().setSaveObj(saved);
  expect([equipment().batchDelSelectedIdx0, equipment().batchDelSelectedIdx1]).toEqual([0, 2]);
});

test('badges show a fillable empty slot, and better pieces once all slots are filled', () => {
  const [empty, better] = [new RedEquipEmptyPos('empty'), new RedEquipUpHeighterScore('better')];
  const shown = (...items: game.EquipmentItem[]) => {
    for (const rule of [empty, better]) rule.addCallback(() => {});
    bag(items);
    return [empty.visible, better.visible];
  };
  // Fills every slot but the weapon, so the steps below depend on weapons alone.
  const all = SLOTS.slice(1).map((_, i) => item(i + 2, i + 2, worn));
  expect(shown()).toEqual([false, false]);
  // One weapon is too high in level and the other unidentified, so neither can fill the slot.
  expect(shown(...all, item(20, HIGH + 1), item(21, FINE + 1, { identification: 1 }))).toEqual([false, false]);
  expect(shown(item(22, 1))).toEqual([true, false]);
  expect(shown(item(22, 1, worn), item(23, POOR + 1))).toEqual([false, false]);
  // The worn weapon scores 10 * 100 = 1000. An equal piece does not count as better, but a main
  // value of 101 gives 1010 and does.
  expect(shown(item(23, POOR + 1, { mainValue: 101 }))).toEqual([false, true]);
});

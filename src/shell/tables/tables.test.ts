/*
 * Checks the game's data tables as a whole, then the store that holds them. A compact text lists
 * the expected tables, row counts and columns; it is parsed once and compared with the loaded
 * rows. Two further lists describe which columns refer to which table, and one loop follows them
 * all. Other tests check rules that span tables and pin single values through the accessors. The
 * parsing needs no loaded data, but every read of game rows has to happen inside a test, after the
 * import in `beforeAll` has run. The store tests bring their own small tables.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { AltarLvlJson } from './AltarLvlJson.ts';
import { BulletJson } from './BulletJson.ts';
import { DanceDrawJson } from './DanceDrawJson.ts';
import { EndlessTowerJson } from './EndlessTowerJson.ts';
import { EnemyJson } from './EnemyJson.ts';
import { EquipmentGroupRateJson } from './EquipmentGroupRateJson.ts';
import { EquipmentJson } from './EquipmentJson.ts';
import { EquipmentRandomAttrJson } from './EquipmentRandomAttrJson.ts';
import { FlagAttributeJson } from './FlagAttributeJson.ts';
import { HeroFiveLevelJson } from './HeroFiveLevelJson.ts';
import { HeroJson } from './HeroJson.ts';
import { HeroUpgradeJson } from './HeroUpgradeJson.ts';
import { ItemJson } from './ItemJson.ts';
import { ItemJumpJson } from './ItemJumpJson.ts';
import { LevelJson } from './LevelJson.ts';
import { MythicalBeastUpJson } from './MythicalBeastUpJson.ts';
import { OftenTaskJson } from './OftenTaskJson.ts';
import { RankedJson } from './RankedJson.ts';
import { ShopItemJson } from './ShopItemJson.ts';
import { StageDropJson } from './StageDropJson.ts';
import { StageJson } from './StageJson.ts';
import { SysJson } from './SysJson.ts';
import { getConf, getTableConfigList, getUiTranslation, initJsons, initTableJsons } from './store.ts';
import { Table } from './Table.ts';
import { TrainNormalJson } from './TrainNormalJson.ts';
import { TrainSpecialJson } from './TrainSpecialJson.ts';

// biome-ignore lint/suspicious/noExplicitAny: this test walks through the rows of every table.
type Row = any;

/** Every table with its number of rows ("600+": it grows with the interface) and its columns; "effect1-3" are effect1, effect2 and effect3. */
const TABLES = `
  Activity 13: subActivity specialDesc isMain previewDays openTimeType openTime openTime2 duration duration2
    rankSettlement giftMark passBattleMark taskMark activityItem id name desc
  ActivityReward 29: id type activityId special special2 reward
  ActivityShop 15: id activityId limitTimes goods needItem
  AdvReputation 10: id needExp needLv advLv advNum type supplyItem
  Adventure 50: id name type advLv needPower needTime needItem exp lvCoinDrop coinDrop equipmentWeight
    treasureMapWeight
  AltarLvl 501: id rank majorAtkAdd majorHpAdd cost rankCost openSite rank4atk
  Bonus 60: id icon quality unlock name type subType weight desc1-3 StageType preIds effect1-3 effectPileup
  Box 40: id name type instruction quality items weight item_num
  Bullet 36: id name awakeName quality flag flagRate hero baseAttack type awakeType effectDesc1-5 simpleDesc1-5
    effect1-5
  ChallengeStage 11: id levelNum bulletNum boss boss_hp enemy_hp atk_ad upgrade_ad condition_attack
    condition_stage reward1-3
  Combo 4: id magic interval
  DailyChallengeEnemy 9: id boss senior_id enemy1-5
  DailyChallengeLevel 28: id stage levels enemyBorn stone
  DailyChallengeTerm 27: id name comment type weight incompatible effect
  DailyClearStage 15: id enemy_id enemy_hp enemy_num drop_gold drop_exp scene stage enemy_point
  DailyStage 14: id levelNum hp_start hp_end boss_hp attack_start attack_end boss_attack senior_id senior_hp
    senior_attack box_normal box_hard box_nightmare
  DailyStageDrop 14: id total_exp exp expRate songguo songguoRate lankuang langkuangRate gold goldRate shengxing
    shengxingRate ptXunbao ptXunbaoRate jyXunbao jyXunbaoRate dsXunbao dsXunbaoRate boss_exp boss_songguo
    boss_lankuang boss_gold boss_shengxing bossPtXunbao bossJyXunbao bossDsXunbao senior_exp senior_songguo
    senior_lankuang senior_gold eliteEquipmentDrop eliteEquipmentRate bossEquipmentDrop bossEquipmentRate
    senior_shengxing elitePtXunbao eliteJyxunbao eliteDsXunbao
  DanceDraw 40: id activityId lv num needNum reward grandPrize originalProb behindTimes behindProb
  DrawSignIn 104: id day reward
  EndlessTower 300: id name monsterHp monsterAtk bossHp bossAtk fomation scene items
  EndlessTowerFormation 98: id mul_hp mul_atk mul_bossHp mul_bossAtk kbRound mainId bossId autoPos autoRound
    posArr cloud enemyBorn
  Enemy 39: id name desc mult_hp mult_att isBoss moveType attackType specialType mult_spe bodyFlag frameIds
  Equipment 3600: id name level quality type groupId mainAttr mainValue secondAttr secondLv secondValue
    randomCount randomAttrWeight price
  EquipmentAttrScore 1: id attack hp crit critDamageAdd meleeMissOdds rangedMissOdds meleeBlockingOdds
    rangedBlockingOdds meleeBlockingValueAdd rangedBlockingValueAdd leechOdds leechValueAdd recoverHp windDmgAdd
    fireDmgAdd lightningDmgAdd iceDmgAdd attack2 hp2
  EquipmentGroup 99: id name type level atributeKeys1-3 attributeValues1-3
  EquipmentGroupRate 10: id rate
  EquipmentRandomAttr 10: id level attack hp crit critDamageAdd meleeMissOdds rangedMissOdds meleeBlockingOdds
    rangedBlockingOdds meleeBlockingValueAdd rangedBlockingValueAdd leechOdds leechValueAdd recoverHp windDmgAdd
    fireDmgAdd lightningDmgAdd iceDmgAdd
  EquipmentStage 40: id difficulty lvl time rate Weight
  Fashion 4: id name quality flag skillId bulletId itemId starUpItem starUpItemNum attack hp crit critDamageAdd
    meleeMissOdds rangedMissOdds meleeBlockingOdds rangedBlockingOdds meleeBlockingValueAdd rangedBlockingValueAdd
    leechOdds leechValueAdd reciverHp fireDmgAdd lightningDmgAdd windDmgAdd iceDmgAdd
  FashionSkill 4: id name flag tiggerType useType effectDesc1-5 singleDesc1-5 effect1-5
  FlagAttribute 5: id name flag effectValues
  HandBook 101: id type special showType rewardNum desc
  Hero 26: id name occName instruction instruction1 partId quality flag skillId bullet baseBulletNum selfBulletAdd
    atkBase atkGrowup atkStarBase atkStarGrowup hpBase hpGrowup hpStarBase hpStarGrowup addFlagType addFlagValue
    flagStarGrowup
  HeroFiveLevel 20: id level quality1-4
  HeroRate 26: id heroId poolId rate piece_min piece_max quality
  HeroSkill 26: id name awakeName flag effectType isNeedCD actionTime type awakeType effectDesc1-5 effect1-5
  HeroUpgrade 115: id level star heroPart lvCoin starCoin
  HomeScene 8: id name enemy1 enemy3 enemy5 enemy7 enemy9 enemy11 enemy13 enemy15 enemy17 enemy19 enemy23 enemy25
    enemy27 enemy29 stone
  Item 308: id name type instruction quality isBag sort exchanges special special2
  ItemJump 11: id name desc sysId itemArr
  Language 600+: 限时 chs cht en
  Level 161: id stage levels enemyBorn stone enemy1-5_id enemy1-5_weight
  MajorUp 100: id exp reward
  Marquee 8: id trigger content times order type target
  MythicalBeast 15: id name quality weight partId skillId desc attrKeys attrValues1 attrValues2
  MythicalBeastSkill 15: id name skillType target desc effect1-5 autoUseType autoChooseType
  MythicalBeastUp 100: id level pieceOfQuality
  OftenTask 437: id type subType name point target recordType reward jump day aux buyReward special
  OftenTaskReward 20: id type subType point items
  PicRule 1: id funct special rule1-4
  PlayerAvatar 31: id name unlock unlockValue assetUrl
  PoolConf 4: id poolId rate quality recruitRate
  RankReward 43: id rankId target reward
  RankStage 30: id rank_big rank_small rankName startDamage endDamage reward1-4
  Ranked 14: id season ranked crossServer bossAttack name seasonInherit upRank noChange downRank robotAddScore
    reward weekReward
  RankedMatch 2: id name bossId startTime endTime groupNum minNumOfGroup numOfCrossSrv pregroupLvl openLvl
    point1-4
  ShopItem 163: id name shop_type currency price limit item_id item_num free_times ad_times discount unlockArr
    first_gift gift jump special buy_items daily_gift privileges giftPack expire next
  Skill 4: id name instructions type upgredeId mp
  Stage 70: id levelNum name scene boss boss_hp boss_attack senior_id senior_hp senior_attack hp_start hp_end
    attack_start attack_end cage
  StageBox 70: id level items
  StageDrop 70: id total_songguo total_lankuang total_gold total_shengxing total_exp exp expRate songguo
    songguoRate lankuang langkuangRate gold goldRate shengxing shengxingRate ptXunbao ptXunbaoRate jyXunbao
    jyXunbaoRate dsXunbao dsXunbaoRate boss_exp boss_songguo boss_lankuang boss_gold boss_shengxing bossPtXunbao
    bossJyXunbao bossDsXunbao senior_exp senior_songguo senior_lankuang senior_gold eliteEquipmentDrop
    eliteEquipmentRate bossEquipmentDrop bossEquipmentRate
  StageMeritBox 15: id name merit items
  Sys 28: id content_num content_arr_int const_arr_arr item_id rule arr2 arr3
  SysEmail 12: id title content expireDay items
  SystemUnlock 36: id name isShowTip unlockArr icon unlockStr special clientUnlockArr
  Task 33: id box name description mini_desc type info num
  TaskType 34: id
  Title 14: id name img desc getWayDesc showType timeType limitTime attr value
  TrainNormal 300: id need_lvl name desc talent_type talent_value cost
  TrainSpecial 30: id need_lvl name desc talent_type talent_value cost
  Upgrade 9: id name instructions type info initLevel maxLevel gold_init gold_add value_init value_add
  VipPrivilege 8: id desc privilegeValue
  WheelDraw 1: id activityId content_arr_int dropWeight
`;

/**
 * An entry starts on a line indented by exactly two spaces. Continuation lines have four, so the
 * lookahead does not match there and they stay with their entry. Adding a table with another
 * indentation would glue it to the one above.
 */
const tables = TABLES.trim()
  .split(/\n(?= {2}\w)/)
  .map((entry) => {
    // "Language 600+: 限时 chs cht en" gives the name Language, the count 600, a plus sign that sets
    // `grows`, and four columns. The `s` flag lets the last group run across line breaks. An entry
    // that does not match ends up with one empty column name, which the column check then rejects.
    const [, name = '', count = '', grows, columns = ''] = /^\s*(\w+) (\d+)(\+?): (.*)$/s.exec(entry) ?? [];
    return { name, count: Number(count), grows: Boolean(grows), columns: columns.split(/\s+/).flatMap(spread) };
  });

/**
 * Expands the shorthand for numbered columns: "enemy1-5_id" splits into head "enemy", last "5" and
 * tail "_id" and becomes enemy1_id to enemy5_id. A range has to start at 1 and end in a single
 * digit. Names without a range, such as "attrValues2", come back unchanged.
 */
function spread(column: string): string[] {
  const [, head = '', last = '', tail = ''] = /^(.*?)1-(\d)(\D*)$/.exec(column) ?? [];
  return last ? Array.from({ length: Number(last) }, (_, i) => `${head}${i + 1}${tail}`) : [column];
}

/**
 * Copies the shared list, so a test cannot reorder the store's own array; the records themselves
 * are still shared. An unknown table gives an empty list, which the row count check reports.
 */
const rowsOf = (table: string): Row[] => [...(getTableConfigList(table) ?? [])];

/** Lists of [item, count] that a row holds, one pair alone or none. */
const items = (value: Row): Row[] => {
  // Covers columns that are absent or hold a plain value, so callers need not check first.
  if (!Array.isArray(value)) return [];
  // A number in front marks a single entry, and only its item id is kept: [5, 100] gives [5], and
  // a wheel slot [5, 100, 20] gives [5] too. A lone number such as [0] names no item. Any other
  // list is searched level by level, so [[5, 100], [7, 1]] gives [5, 7].
  if (typeof value[0] === 'number') return value.length > 1 ? [value[0]] : [];
  return value.flatMap(items);
};
/**
 * Two layouts are read: a column `enemy1_id` holding the id itself, or a column `enemy1` holding a
 * list that starts with the id. An unused slot yields undefined, which the reference check skips.
 */
const enemies = (row: Row): Row[] => [1, 2, 3, 4, 5].map((slot) => row[`enemy${slot}_id`] ?? row[`enemy${slot}`]?.[0]);

/** Foreign keys: a table, the ids that a row refers to (0 and undefined mean none), and the table they refer to. */
const REFERENCES: [from: string, ids: (row: Row) => Row[], to: string][] = [
  ['Hero', (row) => [row.partId], 'Item'],
  ['Hero', (row) => [row.skillId], 'HeroSkill'],
  ['Hero', (row) => [row.bullet], 'Bullet'],
  ['HeroRate', (row) => [row.heroId], 'Hero'],
  ['Bullet', (row) => [row.hero], 'Hero'],
  ['Bonus', (row) => row.preIds.flat(), 'Bonus'],
  ['Bonus', (row) => [row.type === 'heroExtends' && row.subType], 'Hero'],
  ['Bonus', (row) => [/Sword|swordMagic/.test(row.type) && row.subType], 'Bullet'],
  ['Bonus', (row) => [row.type === 'combo' && row.subType], 'Combo'],
  ['MythicalBeast', (row) => [row.partId], 'Item'],
  ['MythicalBeast', (row) => [row.skillId], 'MythicalBeastSkill'],
  ['Fashion', (row) => [row.itemId, ...row.starUpItem], 'Item'],
  ['Fashion', (row) => [row.bulletId], 'Bullet'],
  ['Fashion', (row) => [row.skillId], 'FashionSkill'],
  ['PlayerAvatar', (row) => [row.unlock === 1 && row.unlockValue], 'Hero'],
  ['PlayerAvatar', (row) => [row.unlock === 2 && row.unlockValue], 'Fashion'],
  ['Title', (row) => [row.id], 'Item'],
  ['Stage', (row) => [row.boss, row.senior_id], 'Enemy'],
  ['Stage', (row) => [row.scene], 'HomeScene'],
  ['Stage', (row) => [row.cage[0]], 'Hero'],
  ['Stage', (row) => [row.id], 'StageDrop'],
  ['Stage', (row) => [row.id], 'StageBox'],
  ['Level', (row) => [row.stage], 'Stage'],
  ['Level', enemies, 'Enemy'],
  ['DailyStage', (row) => [row.id], 'DailyStageDrop'],
  ['DailyChallengeLevel', (row) => [row.stage], 'DailyStage'],
  ['DailyChallengeEnemy', (row) => [row.boss, row.senior_id, ...enemies(row)], 'Enemy'],
  ['DailyChallengeTerm', (row) => row.incompatible, 'DailyChallengeTerm'],
  ['DailyClearStage', (row) => [row.enemy_id], 'Enemy'],
  ['DailyClearStage', (row) => [row.stage], 'Stage'],
  ['DailyClearStage', (row) => [row.scene], 'HomeScene'],
  ['EndlessTower', (row) => [row.fomation], 'EndlessTowerFormation'],
  ['EndlessTower', (row) => [row.scene], 'HomeScene'],
  ['EndlessTowerFormation', (row) => [row.bossId, row.mainId], 'Enemy'],
  ['EndlessTowerFormation', (row) => row.posArr.map(([code]: number[]) => (code ?? 0) < 100 && code), 'Enemy'],
  ['EndlessTowerFormation', (row) => row.enemyBorn.map(([enemy]: number[]) => enemy), 'Enemy'],
  ['Equipment', (row) => [row.groupId], 'EquipmentGroup'],
  ['Equipment', (row) => [row.level], 'EquipmentGroupRate'],
  ['Box', (row) => [row.id, ...row.items], 'Item'],
  ['ItemJump', (row) => row.itemArr, 'Item'],
  ['ItemJump', (row) => [row.sysId], 'SystemUnlock'],
  ['PicRule', (row) => [row.funct], 'SystemUnlock'],
  ['ShopItem', (row) => [row.shop_type === 3 && row.privileges].flat(), 'VipPrivilege'],
  ['ShopItem', (row) => [row.next], 'ShopItem'],
  ['ShopItem', (row) => [/^1[56]$/.test(row.shop_type) && row.special], 'Activity'],
  ['OftenTask', (row) => [row.jump?.[0] < 10000 && row.jump[0]], 'SystemUnlock'],
  ['Activity', (row) => row.subActivity, 'Activity'],
  ['RankedMatch', (row) => [row.bossId], 'Enemy'],
];

/** Columns that hold rewards or prices. */
const GIVEN: Record<string, string[]> = {
  Activity: ['activityItem'],
  ActivityReward: ['reward'],
  ActivityShop: ['goods'],
  Adventure: ['needItem'],
  AdvReputation: ['supplyItem'],
  ChallengeStage: ['reward1', 'reward2', 'reward3'],
  DailyStage: ['box_normal', 'box_hard', 'box_nightmare'],
  DanceDraw: ['reward', 'grandPrize'],
  DrawSignIn: ['reward'],
  EndlessTower: ['items'],
  Item: ['exchanges'],
  MajorUp: ['reward'],
  OftenTask: ['reward', 'buyReward'],
  OftenTaskReward: ['items'],
  Ranked: ['reward'],
  RankReward: ['reward'],
  RankStage: ['reward1', 'reward2', 'reward3', 'reward4'],
  ShopItem: ['buy_items', 'daily_gift', 'giftPack'],
  StageBox: ['items'],
  StageMeritBox: ['items'],
  SysEmail: ['items'],
  WheelDraw: ['dropWeight'],
};

describe('the tables of the game', () => {
  // The import is wanted for its effect of filling the store; its value is not used. The accessors
  // read the store on each call, so importing them earlier does no harm.
  beforeAll(() => import('../../../server/tables.ts'));

  it('have their rows, keys and columns', () => {
    // Guards the listing itself: a table added to or dropped from the text changes this number, so
    // both have to be edited together.
    expect(tables).toHaveLength(73);
    for (const { name, count, grows, columns } of tables) {
      const rows = rowsOf(name);
      // For a growing table the count is only a lower bound: 650 rows are capped to 600 and pass,
      // while 590 stay 590 and fail. The name is part of the compared pair so that a failure tells
      // which table it is.
      expect([name, grows ? Math.min(rows.length, count) : rows.length]).toEqual([name, count]);
      // Collects the columns over all rows, because a row may leave out a column that others have.
      // The comparison works both ways: a column that no row uses fails just like one that is not
      // listed. Sorting makes the order irrelevant.
      const used = new Set(rows.flatMap((row) => Object.keys(row)));
      expect([...used].sort(), name).toEqual([...columns].sort());
      // Language rows have no `id`; their key is the column 限时.
      const keys = new Set(rows.map((row) => row.id ?? row.限时));
      // FlagAttribute has exactly one id that occurs twice, so its 5 rows give 4 keys. The check
      // is exact there too: a second repeated id fails, and so does removing the existing one.
      expect(keys.size, `${name}: keys are used twice`).toBe(name === 'FlagAttribute' ? rows.length - 1 : rows.length);
    }
  });

  it('refer to rows that exist', () => {
    // Brings the reward and price columns into the same shape as the entries of `REFERENCES`, all
    // pointing to Item, so that one loop can check both.
    const given = Object.entries(GIVEN).map(([from, columns]): (typeof REFERENCES)[number] => [
      from,
      (row) => columns.flatMap((column) => items(row[column])),
      'Item',
    ]);
    // Each weekly entry starts with a value that is not part of the reward, so it is cut off
    // first. From [1, 5, 100] the rest is [5, 100] and the item is 5; without the cut, 1 would be
    // taken for the item.
    const week: (typeof REFERENCES)[number] = [
      'Ranked',
      (row) => row.weekReward.flatMap(([, ...reward]: Row[]) => items(reward)),
      'Item',
    ];
    // Broken references are gathered and compared once at the end, so a single run shows the full
    // list instead of stopping at the first.
    const missing: string[] = [];
    for (const [from, ids, to] of [...REFERENCES, ...given, week]) {
      // Ids are compared as text, as the store does with its keys, so 5 and "5" name the same row.
      const known = new Set(rowsOf(to).map((row) => String(row.id)));
      for (const row of rowsOf(from)) {
        for (const id of ids(row)) {
          // The conditional references yield false when their condition does not hold; like 0 and
          // undefined, this is skipped. An avatar with `unlock` 2, for example, gives false for
          // Hero and its `unlockValue` for Fashion.
          if (id && !known.has(String(id))) missing.push(`${from} ${row.id} names ${to} ${id}`);
        }
      }
    }
    expect(missing).toEqual([]);
  });

  it('use bosses only in boss slots, and keep all equipment obtainable', () => {
    const bosses = new Set(EnemyJson.jsonData.filter((row) => row.isBoss).map((row) => row.id));
    // Gathers the enemies of all slots not meant for bosses. In the tower formations the enemy
    // comes first in each entry, in `posArr` as well as in `enemyBorn`. Unused slots add
    // undefined, which matches no boss.
    const ordinary = [
      ...LevelJson.jsonData.flatMap(enemies),
      ...rowsOf('DailyChallengeEnemy').flatMap(enemies),
      ...rowsOf('EndlessTowerFormation').flatMap((row) =>
        [...row.posArr, ...row.enemyBorn].map(([id]: number[]) => id),
      ),
    ];
    expect(ordinary.filter((id) => bosses.has(id))).toEqual([]);
    // The reverse of the check before it: the boss of each chapter must be flagged as one.
    // Comparing the filtered rows with an empty list puts the offending chapters into the failure
    // message.
    expect(StageJson.jsonData.filter((row) => !bosses.has(row.boss))).toEqual([]);
    const levels = new Set(EquipmentJson.getEquipmentLevelArray());
    for (const { bossEquipmentRate, eliteEquipmentRate } of StageDropJson.jsonData) {
      // Each rate entry starts with an equipment level. A level missing from the Equipment table
      // would be a drop with nothing to choose from.
      for (const [level] of [...bossEquipmentRate, ...eliteEquipmentRate]) expect(levels).toContain(level);
    }
  });

  it('cover every floor of every chapter, and keep tower cells apart and on the grid', () => {
    for (const { id, levelNum } of StageJson.jsonData) {
      // `levels` is a first and a last floor, and a single number stands for just that floor: [1,
      // 3] covers 1, 2 and 3, while [4] covers only 4.
      const floors = LevelJson.getStageLevels(id)?.flatMap(({ levels: [first = 0, last = first] }) =>
        Array.from({ length: last - first + 1 }, (_, i) => first + i),
      );
      // Compares the floors in sequence with 1 to `levelNum`. A gap, an overlap, a wrong order or
      // a surplus floor all fail, and so does a chapter for which no levels are found.
      expect(floors, `chapter ${id}`).toEqual(Array.from({ length: levelNum }, (_, i) => i + 1));
    }
    // Two sources of cells are brought to one form, a plain list of cell numbers per board: the
    // tower keeps the cell second in each `posArr` entry, the daily boards list cells directly.
    const boards = [
      ...rowsOf('EndlessTowerFormation').map((row) => row.posArr.map(([, cell]: number[]) => cell)),
      ...rowsOf('DailyClearStage').map((row) => row.enemy_point),
    ];
    for (const cells of boards) {
      // A set drops repeated cells, so [3, 9, 9] shrinks to two entries and no longer matches the
      // length of three: two enemies would share cell 9.
      expect(new Set(cells).size).toBe(cells.length);
      expect(Math.max(...cells)).toBeLessThan(63);
    }
    // Code 100 in `posArr` marks the boss's cell. A formation with a boss must contain it exactly
    // once, at `autoPos`: with `autoPos` 31 the only such entry is [100, 31]. A formation without
    // a boss must not contain it at all.
    for (const { bossId, autoPos, posArr } of rowsOf('EndlessTowerFormation')) {
      expect(posArr.filter(([code]: number[]) => code === 100).map(([, cell]: number[]) => cell)).toEqual(
        bossId ? [autoPos] : [],
      );
    }
  });

  /** Values that code, prefabs and other tables rely on. */
  it('return the values that the game relies on', () => {
    // Looks up one step of hero growth by level and star. The entries below pin its edges: at
    // level 0 and star 0 there is no current row but a next one, and at level 100 with 15 stars
    // the result is undefined.
    const upgrade = (level: number, star: number) => HeroUpgradeJson.getHeroUpgradeTabe(level, star);
    // Adds up the points of all tasks of a type, or only those of one day if a day is given. A
    // type without tasks gives 0.
    const points = (type: number, day?: number): number =>
      (OftenTaskJson.getDatasByType(type) ?? [])
        .filter((row) => day === undefined || row.day === day)
        .reduce((sum, row) => sum + row.point, 0);
    // Pairs of an actual and an expected value, several related ones often grouped in a list.
    // Talent 5, for instance, is expected at level 2 with index 1, because the index starts again
    // from 0 at each new level. The DanceDraw entry drops repeats that follow each other, so 4, 4,
    // 8 becomes 4, 8. To change a number in the data on purpose, change its pair here too.
    const facts: [unknown, unknown][] = [
      [FlagAttributeJson.getData(1)?.flag, 'Ice'],
      [FlagAttributeJson.getDataByFlay('Physics')?.effectValues, []],
      [BulletJson.getData(0)?.name, '剑'],
      [HeroJson.getData('5'), HeroJson.getData(5)],
      [HeroJson.getHeroIdBySkillId(17), 11],
      [
        [HeroJson.getData(1)?.atkBase, HeroJson.getData(1)?.hpBase],
        [29, 158],
      ],
      [HeroJson.getData(1)?.atkGrowup.slice(0, 4), [4.75, 4.75, 4.75, 9.5]],
      [
        [upgrade(0, 0)?.cur, upgrade(0, 0)?.next.heroPart],
        [null, 1],
      ],
      [
        [upgrade(1, 0)?.next.lvCoin, upgrade(34, 0)?.next.lvCoin, upgrade(99, 15)?.next.lvCoin],
        [100, 4360, 24900],
      ],
      [
        [upgrade(35, 0)?.next.star, upgrade(75, 14)?.next.starCoin, upgrade(100, 15)],
        [1, 380, undefined],
      ],
      [
        [HeroUpgradeJson.getNeedStar(45), HeroUpgradeJson.getNeedLv(3)],
        [6, 45],
      ],
      [[2, 1, 3].map((lv) => HeroFiveLevelJson.getBulletLvUnlockByQuality(lv, 2)), [20, 1, 40]],
      [[1, 2, 6].map((lv) => HeroFiveLevelJson.getSkillLvUnlockByQuality(lv, 1)), [5, 30, undefined]],
      [[1, 2, 3, 4].map((rank) => AltarLvlJson.getLvNumByStage(rank)), [50, 100, 250, 500]],
      [
        [AltarLvlJson.isMax(4, 500), AltarLvlJson.isMax(4, 499), AltarLvlJson.rank4Attacl],
        [true, false, 200],
      ],
      [[1, 5, 50, 99].map((level) => MythicalBeastUpJson.getLvCostByQuality(level, 3)), [30, 50, 275, 520]],
      [
        [10, 20, 30, 50, 80, 100].map((level) => TrainNormalJson.getConfig(level, 2)?.cost),
        [230, 780, 1830, 5680, 32180, 72180],
      ],
      [
        [TrainNormalJson.getLvIndex(5), TrainSpecialJson.getLvIndex(30)],
        [
          { lv: 2, index: 1 },
          { lv: 100, index: 0 },
        ],
      ],
      [
        [EquipmentJson.getData(300001)?.mainValue, EquipmentJson.getData(300001)?.secondValue],
        [[143, 158], 38],
      ],
      [
        [EquipmentJson.getData(300007)?.name, EquipmentJson.getData(300007)?.groupId],
        ['冰伤套装武器', 1],
      ],
      [
        [300073, 300076].map((id) => EquipmentJson.getData(id)?.mainValue),
        [
          [209, 231],
          [1064, 1176],
        ],
      ],
      [
        [300361, 300364].map((id) => EquipmentJson.getData(id)?.mainValue),
        [
          [285, 315],
          [1425, 1575],
        ],
      ],
      [
        [EquipmentGroupRateJson.getRateByLvQuality(10, 3), EquipmentGroupRateJson.getRateByLvQuality(100, 2)],
        [5500, 9500],
      ],
      [
        [12, 13, 14].map((value) => EquipmentRandomAttrJson.getEquipmentRandomAttrQuality(10, 'attack', value)),
        [1, undefined, 2],
      ],
      [EquipmentRandomAttrJson.getEquipmentRandomAttrQuality(10, 'attackRate', 5), null],
      [StageDropJson.getData(1)?.total_songguo, 308],
      [
        [SysJson.int(3, 1), SysJson.int(24, 1), SysJson.int(18, 3)],
        [10, 7, 50000],
      ],
      [
        [points(1), points(2), ...[1, 2, 3, 4, 5, 6, 7].map((day) => points(3, day))],
        [110, 130, 110, 140, 110, 150, 160, 140, 150],
      ],
      [
        [RankedJson.getConfigBySeasonLv(7, 2)?.bossAttack, RankedJson.getConfigsBySeason(1)?.length],
        [58, 7],
      ],
      [
        DanceDrawJson.getConfigsByActivityId(10001)
          .map((row) => row.num)
          .filter((num, i, all) => num !== all[i - 1]),
        [4, 8, 12, 16],
      ],
      [
        [EndlessTowerJson.isMax(300), EndlessTowerJson.getData(98)?.fomation, EndlessTowerJson.getData(10)?.fomation],
        [true, 70, 0],
      ],
      [ShopItemJson.getConfigByShopTypeAndSpecial(16, 10001)?.map((row) => row.id), [10001901]],
      [
        [ShopItemJson.getData(20001)?.price, ShopItemJson.getData(20014)?.price],
        [188, 10888],
      ],
      [ItemJumpJson.getItemJumpsByItemId(4)?.map((row) => row.id), [4, 6, 8]],
      [[103999, 104003].map((shard) => ItemJumpJson.getItemJumpsByItemId(shard)?.map((row) => row.id)), [[1], [9]]],
      [
        [ItemJson.getData(610101)?.name, ItemJson.getData(103011)?.special],
        ['10级普通藏宝图', 11],
      ],
    ];
    // The loop ends at the first pair that differs. Its message shows the two values but no name,
    // so search the list for the expected value.
    for (const [actual, expected] of facts) expect(actual).toEqual(expected);
  });

  it('number the steps of each fund and pass in rising order, since a claim names the highest', () => {
    const steps = [4, 7].flatMap((type) => OftenTaskJson.getDatasByType(type) ?? []);
    // Each window is a pair of step count and first task id. Most come from row 13 of Sys; the
    // last is written out here, 40 steps from id 70001.
    const windows = [...(SysJson.getData(13)?.rule ?? []), ...(SysJson.getData(13)?.const_arr_arr ?? []), [40, 70001]];
    for (const [count = 0, firstId = 0] of windows) {
      // An id without a row counts as -1, so a hole after a positive target breaks the rising
      // order and fails.
      const targets = OftenTaskJson.getDatas(firstId, count).map((row) => row?.target ?? -1);
      // The right side is the same list without repeats and sorted, so only strictly rising
      // targets equal it. [10, 20, 20] loses an entry and [20, 10] changes its order; both fail.
      expect(targets, `steps from ${firstId}`).toEqual([...new Set(targets)].sort((a, b) => a - b));
    }
    // The window sizes must add up to the number of tasks of types 4 and 7. A step added to the
    // table without widening its window makes the sums differ.
    expect(windows.reduce((sum, [count = 0]) => sum + count, 0)).toBe(steps.length);
  });
});

describe('the store', () => {
  it('finds records by joined keys, keeps duplicates in the list and parses texts when they are needed', () => {
    // The first record only names the key columns. Both others join to the key "3_7": the map
    // keeps the later one, with `v` 2, while the list keeps both.
    const rows = [{ client_key: 'a&b' }, { a: 3, b: 7, v: 1 }, { a: 3, b: 7, v: 2 }];
    // The replaced console methods stay silent and record their calls, which are compared further
    // down.
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    // Three ways in: rows under a name with an underscore, which becomes "TestOne"; the same rows
    // as text, left unparsed until the first read; and rows whose head has no `client_key`, which
    // are reported and not stored. The call adds to the store and leaves other tables in place.
    initTableJsons({ test_one: rows, TestTwo: JSON.stringify(rows), broken: [{ a: 1 }] });
    for (const name of ['TestOne', 'TestTwo']) {
      const table = new Table<{ v: number }>(name);
      // Both forms must behave alike. For "TestTwo" the first `getData` triggers the parsing, and
      // the later reads use the built table.
      expect([table.getData('3_7')?.v, table.jsonData.length, table.getData(9)]).toEqual([2, 2, undefined]);
    }
    expect(warn).toHaveBeenCalledWith('TestOne :不存在[9]项！');
    expect(error).toHaveBeenCalledWith('JSON文件初始化失败 = broken');
    // The store answers undefined for a table it does not hold, while `Table` turns that into an
    // empty list, so its users can loop without a check.
    expect([getTableConfigList('Broken'), new Table('Nowhere').jsonData]).toEqual([undefined, []]);
    // Gives the console its real methods back for the tests that follow.
    vi.restoreAllMocks();
  });

  it('reads plain configs whole, by member and by value', () => {
    // `names` is given as text and parsed at its first read; the other two are given as objects.
    // In the translations, "----" stands for a text without a translation.
    initJsons({ names: '{"a":1}', list: [{ id: 1 }, { id: 2, v: 3 }], uiTranslation: { 提示: '----', 好: 'Good' } });
    // A member that does not exist gives undefined, not null, because it is read straight from the
    // object.
    expect([getConf('names'), getConf('names', 'a'), getConf('names', 'b')]).toEqual([{ a: 1 }, 1, undefined]);
    // The value is compared as text, so "2" finds the id 2. No match in a list gives null, and so
    // does an unknown config, even when a key is passed.
    expect([getConf('list', 'id', '2'), getConf('list', 'id', 9), getConf('nowhere', 'a')]).toEqual([
      { id: 2, v: 3 },
      null,
      null,
    ]);
    // Covers the three outcomes in turn: the placeholder falls back to the text itself, a real
    // translation is returned, and an unknown text comes back as it was.
    expect(['提示', '好', '没有'].map(getUiTranslation)).toEqual(['提示', 'Good', '没有']);
  });
});

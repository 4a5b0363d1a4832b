/*
 * Keeps a player's beasts, altar and summon counters in one saved section, and derives the
 * player's strength from them. Summoning turns vouchers into shards, even for a whole beast;
 * synthesis and levelling then spend those shards through the same step. The altar alternates
 * between levels and ranks: the next level's row decides which of the two is possible, and a
 * higher rank can open a slot. Beasts add their attributes wherever they are, and those on the
 * altar add a share on top.
 */
import { EItemID } from '#shell/data/ItemConst';
import {
  altarPower,
  beastAttributes,
  beastPower,
  EMPTY,
  LOCKED,
  partsForLevel,
  SUMMONS,
  synthesisParts,
} from '#shell/rules/beastGrowth';
import { positionAt, total } from '#shell/rules/weights';
import { AltarLvlJson } from '#shell/tables/AltarLvlJson';
import { MythicalBeastJson, type MythicalBeastRow } from '#shell/tables/MythicalBeastJson';
import { MythicalBeastUpJson } from '#shell/tables/MythicalBeastUpJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { SysJson } from '#shell/tables/SysJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count, measure } from './counts.ts';
import { give, take } from './items.ts';
import { announce } from './news.ts';

/** The range of shards given by a summon that does not bring a whole beast. */
const PIECES = { from: 4, to: 10 };
/** The quality of the first row of summon chances. */
const LOWEST = 2;
/**
 * A higher number is a better quality, so comparisons with >= let a mythic beast satisfy the
 * legendary guarantee too.
 */
const [LEGENDARY, MYTHIC] = [3, 4];
/** Row of the table `Marquee`. */
const MYTHIC_BEAST_NOTICE = 2;

/**
 * Each entry of site is a beast's id, EMPTY or LOCKED. Beast ids are positive and the two markers
 * are not, which is why other code filters with id > 0.
 */
const own = section('beasts', () => ({
  /** Level by beast. */
  levels: {} as Record<number, number>,
  altar: { lvl: 1, stage: 1, site: [EMPTY, LOCKED, LOCKED] },
  summon: { total: 0, count1: 0, count2: 0, result: [] as { id: number; num: number }[], miniGift: 0 },
}));

// The rank is read from the state, whereas summons are counted as they happen.
measure(ETaskCount.altarRank, (player) => own(player).altar.stage);

/**
 * Level 0 means that the player does not own the beast.
 */
const levelOf = (player: Player, beast: number): number => own(player).levels[beast] ?? 0;

/**
 * Refuses a request that names an unknown beast; a missing id becomes 0.
 */
function rowOf(id = 0): MythicalBeastRow {
  const row = MythicalBeastJson.getData(id);
  must(row, '请求无法识别');
  return row;
}

/** Spends shards on the next level; level 1 unlocks the beast. */
function raise(player: Player, beast: MythicalBeastRow): void {
  const level = levelOf(player, beast.id);
  // The payment comes before the level changes, so too few shards leave the level as it was.
  take(player, beast.partId, partsForLevel(beast, level));
  own(player).levels[beast.id] = level + 1;
}

/**
 * One summon: a whole beast or some of its shards. `count1` and `count2` count the summons since the last whole beast of
 * at least legendary and of mythic quality; at their limits such a beast is guaranteed.
 */
function summon(player: Player): { id: number; num: number } {
  const { world } = player;
  const { summon: state } = own(player);
  const chances = SysJson.getData(SUMMONS)?.const_arr_arr ?? [];
  // Must be read before the total is raised, or no summon would count as the first.
  const isFirst = state.total === 0;
  state.total++;
  state.count1++;
  state.count2++;
  // The counters already include this summon, so a limit of 50 takes effect on the 50th, not after
  // it. Mythic is tested first because it also fulfils the legendary guarantee. Under a guarantee,
  // shards and lower qualities get weight 0, but better qualities keep their chance.
  const guaranteed =
    state.count2 >= SysJson.int(SUMMONS, 1) ? MYTHIC : state.count1 >= SysJson.int(SUMMONS, 0) ? LEGENDARY : 0;
  // Two weights for each quality: a whole beast, and shards.
  const weights = chances.flatMap(([whole = 0, shards = 0], i) =>
    guaranteed ? [LOWEST + i >= guaranteed ? whole : 0, 0] : [whole, shards],
  );
  const drawn = positionAt(weights, world.random() * total(weights));
  // Positions come in pairs, even for a whole beast and odd for shards. Position 3 gives 2 + (3 >>
  // 1) = 3, a legendary beast's shards.
  const quality = LOWEST + (drawn >> 1);
  const beasts = MythicalBeastJson.jsonData.filter((row) => row.quality === quality);
  const rates = beasts.map(({ weight }) => weight);
  const beast = beasts[positionAt(rates, world.random() * total(rates))];
  must(beast, '召唤暂未开放');
  // The first summon is always whole, because the tutorial synthesises that beast next.
  const isWhole = isFirst || drawn % 2 === 0;
  // Returning here keeps both counters running, since shards do not end a wait for a whole beast.
  if (!isWhole) return { id: beast.partId, num: world.draw(PIECES.from, PIECES.to) };
  // A legendary beast resets only the first counter; a mythic one resets both.
  if (quality >= LEGENDARY) state.count1 = 0;
  if (quality >= MYTHIC) {
    state.count2 = 0;
    announce(player, MYTHIC_BEAST_NOTICE, beast.name);
  }
  return { id: beast.partId, num: synthesisParts() };
}

/** The row of the altar's next level. */
function nextLevel(player: Player) {
  // Raising the rank uses this row too, so it is also refused at the last level.
  const row = AltarLvlJson.getData(own(player).altar.lvl + 1);
  must(row, '祭坛已满级');
  return row;
}

/** Guardian beasts, their altar, and summoning. */
export const beasts: Feature = {
  state(player) {
    const { levels, altar, summon } = own(player);
    const list = Object.entries(levels).map(([id, lvl]) => ({ beastId: Number(id), lvl }));
    return { beastList: { list }, altar, summon };
  },

  newDay(player) {
    own(player).summon.miniGift = 0;
  },

  strength(player) {
    const { levels, altar } = own(player);
    // Each row holds the gain of one level, so the altar's bonus is the sum of the rows up to its
    // level.
    const rows = AltarLvlJson.jsonData.filter(({ id }) => id <= altar.lvl);
    const onAltar = altar.site.filter((id) => id > 0).map(rowOf);
    return [
      ...Object.entries(levels).map(([id, level]) => ({ attributes: beastAttributes(rowOf(Number(id)), level) })),
      {
        attack: total(rows.map((row) => row.majorAtkAdd)),
        hp: total(rows.map((row) => row.majorHpAdd)),
        score: altarPower(altar.stage),
        share: total(onAltar.map((beast) => beastPower(beast, levelOf(player, beast.id)))),
      },
    ];
  },

  routes: {
    'POST beast/synthesis'(player, { beastId }) {
      const beast = rowOf(beastId);
      must(levelOf(player, beast.id) === 0, '已拥有该守护灵');
      raise(player, beast);
      return undefined;
    },

    'POST beast/lvl/up'(player, { beastId }) {
      const beast = rowOf(beastId);
      const level = levelOf(player, beast.id);
      must(level > 0, '未拥有该守护灵');
      // The limit must be checked here, because raise does not check it.
      must(level < MythicalBeastUpJson.maxLv(), '等级已满');
      raise(player, beast);
      return undefined;
    },

    'POST beast/summon'(player, { summonType }) {
      must(summonType === 1 || summonType === 2, '请求无法识别');
      const times = summonType === 1 ? 1 : 5;
      // The vouchers are taken before anything is drawn, so a player without enough of them does
      // not advance the counters.
      take(player, EItemID.SummonVouchers, times);
      // The summons run one after another, so a guarantee can fall due in the middle of a group of
      // five.
      const result = Array.from({ length: times }, () => summon(player));
      own(player).summon.result = result;
      give(
        player,
        result.map(({ id, num }) => [id, num]),
      );
      count(player, ETaskCount.summons, times);
      return undefined;
    },

    /** The reward for an advertisement, which the server cannot verify; once per day. */
    'GET beast/daily/gift'(player) {
      const { summon } = own(player);
      must(summon.miniGift === 0, '今日已领取');
      summon.miniGift = 1;
      give(player, [[EItemID.SummonVouchers, 1]]);
      return undefined;
    },

    'POST altar/site/opt'(player, { beastId, position }) {
      const { altar } = own(player);
      // The changes go to a copy, which replaces the altar's slots only after the last check. A
      // refusal halfway leaves them untouched.
      const site = [...altar.site];
      must(beastId.length === position.length, '请求无法识别');
      position.forEach((slot, i) => {
        const beast = beastId[i] ?? EMPTY;
        // A slot outside the list reads as undefined and is treated as locked.
        must((site[slot] ?? LOCKED) !== LOCKED, '位置未解锁');
        must(beast === EMPTY || levelOf(player, beast) > 0, '未拥有该守护灵');
        site[slot] = beast;
      });
      // Duplicates are checked after all changes, so two beasts can swap places: [1, 2] becomes
      // [2, 2] and then [2, 1].
      const onAltar = site.filter((id) => id > 0);
      must(new Set(onAltar).size === onAltar.length, '该守护灵已上阵');
      altar.site = site;
      return undefined;
    },

    'GET altar/lvl/up'(player) {
      const { altar } = own(player);
      const row = nextLevel(player);
      // At level 50 and rank 1, the row of level 51 asks for rank 2, so the rank must rise first.
      must(row.rank <= altar.stage, '祭坛需要升阶');
      take(player, EItemID.SiritStone, row.cost ?? 0);
      altar.lvl++;
      return undefined;
    },

    'GET altar/rank/up'(player) {
      const { altar } = own(player);
      const row = nextLevel(player);
      // The reverse of the condition for a level, so at any moment only one of the two routes is
      // open.
      must(row.rank > altar.stage, '祭坛等级不足');
      take(player, EItemID.SoulStone, row.rankCost ?? 0);
      altar.stage++;
      // Rank 2 opens index 1 and rank 3 index 2. Higher ranks find no locked entry and change
      // nothing.
      const slot = altar.stage - 1;
      if (altar.site[slot] === LOCKED) altar.site[slot] = EMPTY;
      return undefined;
    },
  },
};

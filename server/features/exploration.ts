/*
 * Sends teams of three heroes on timed adventures and pays their loot when they are back. A
 * request to go passes the checks, pays and stores a team with its end time; later requests find
 * that team by its id and recall, speed up or settle it. Nothing runs when the time is up: whether
 * a team is back is computed from its end time on each request. The loot includes reputation,
 * which is stored here but given like an item, and the reputation level decides how many teams and
 * which adventures are allowed.
 */
import { EItemID, EItemType } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { equipmentLoot } from '#shell/rules/equipmentLoot';
import { adventureOfMap, Explore_Select_Hero_Max_Num, speedUpPrice } from '#shell/rules/exploration';
import { positionAt, total } from '#shell/rules/weights';
import { AdventureJson, type AdventureRow } from '#shell/tables/AdventureJson';
import { AdvReputationJson, type AdvReputationRow } from '#shell/tables/AdvReputationJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemJson } from '#shell/tables/ItemJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count } from './counts.ts';
import { heroScore, ownsHero } from './heroes.ts';
import { give, registerHolder, take } from './items.ts';
import { playerLevel } from './player.ts';
import { drawSeed } from './runs.ts';

/**
 * A team keeps its heroes busy for as long as it is stored, even after its end time.
 */
interface Team {
  id: number;
  adventureId: number;
  heros: number[];
  endTime: number;
  /** The slot of all equipment found, when the team follows a treasure map. */
  slot?: string;
}

/** A chance of 100%, per ten thousand. */
const CERTAIN = 10000;

/**
 * `lastTeam` only grows, so the id of a dismissed team is not used again.
 */
const own = section('exploration', () => ({
  lvl: 1,
  /** The total gained; levelling up does not spend it. */
  exp: 0,
  dailyAd: 0,
  lastTeam: 0,
  teams: [] as Team[],
}));

/**
 * The cast relies on `lvl` having a row: levelling up moves only to a level found in the table.
 */
const reputation = (player: Player): AdvReputationRow => AdvReputationJson.getData(own(player).lvl) as AdvReputationRow;

// Makes reputation an item, so that `found` can list it beside coins and equipment and one `give`
// pays them all.
registerHolder(EItemID.ExploreExp, {
  held: (player) => own(player).exp,
  add(player, exp) {
    own(player).exp += exp;
  },
});

function teamOf(player: Player, id = 0): Team {
  const team = own(player).teams.find((one) => one.id === id);
  must(team, '探险队伍不存在');
  return team;
}

/**
 * The end second itself counts as back. Finishing early depends on this, because it sets the end
 * time to now.
 */
const isBack = (player: Player, { endTime }: Team): boolean => endTime <= player.now;

/**
 * The size of the set rejects a hero named twice: [1, 2, 2] has length 3 but only two members.
 */
function checkHeroes(player: Player, heros: readonly number[], needPower: number): void {
  must(
    heros.length === Explore_Select_Hero_Max_Num && new Set(heros).size === Explore_Select_Hero_Max_Num,
    '请上阵三位伙伴',
  );
  must(
    heros.every((id) => ownsHero(player, id)),
    '伙伴未获得',
  );
  const busy = own(player).teams.flatMap((team) => team.heros);
  must(!heros.some((id) => busy.includes(id)), '伙伴正在探险中');
  must(heros.reduce((sum, id) => sum + heroScore(player, id), 0) >= needPower, '未达到最低战力要求');
}

/** Takes the adventure's cost: stones, or a treasure map. Returns the map's equipment slot. */
function pay(player: Player, row: AdventureRow, itemId = 0): string | undefined {
  // An adventure without a stone price in its row is one that is entered with a map.
  const [stone, stones] = row.needItem;
  if (stone !== undefined && stones !== undefined) {
    const { type, advLv } = reputation(player);
    must(type.includes(row.type) && row.advLv <= advLv, '声望等级不足');
    take(player, stone, stones);
    return undefined;
  }
  // The map must lead to this very adventure; being of the right item type is not enough.
  const map = ItemJson.getData(itemId);
  must(map?.type === EItemType.explore && adventureOfMap(map)?.id === row.id, '藏宝图不符');
  take(player, itemId, 1);
  return map.special2;
}

/**
 * Without a table row the loot is empty, so the team can still be settled and its heroes freed.
 */
function found(player: Player, { adventureId, slot }: Team): ItemCount[] {
  const row = AdventureJson.getData(adventureId);
  if (!row) return [];
  const { world } = player;
  const [pieces, weights] = row.equipmentWeight;
  const chances = Array.from({ length: world.draw(...pieces) }, () => CERTAIN);
  // There is one certain chance for each piece drawn above, and `slot` narrows the pieces to the
  // slot of the map.
  const equipment = equipmentLoot(new SeedRandom(drawSeed(player)), chances, [[row.advLv, ...weights]], slot);
  return [
    [EItemID.ExploreExp, row.exp],
    [EItemID.HeroUpCoin, world.draw(...row.lvCoinDrop)],
    [EItemID.GOLD, world.draw(...row.coinDrop)],
    ...equipment.map((id): ItemCount => [id, 1]),
    ...treasureMap(player, row),
  ];
}

/** May draw a treasure map of the adventure's level; the first weight is for no map. */
function treasureMap({ world }: Player, { advLv, treasureMapWeight: weights }: AdventureRow): ItemCount[] {
  // Scaling by the total makes the weights relative. Position 0 means no map, and position 1 asks
  // for a map of quality 2.
  const position = positionAt(weights, world.random() * total(weights));
  const maps = ItemJson.jsonData.filter(
    (item) =>
      item.type === EItemType.explore &&
      item.quality === position + 1 &&
      Number(item.special) === advLv &&
      adventureOfMap(item),
  );
  const map = position > 0 ? maps[world.draw(0, maps.length - 1)] : undefined;
  return map ? [[map.id, 1]] : [];
}

/**
 * Compares the team by identity. The reply's `adventureId` carries the team's id.
 */
function dismiss(player: Player, team: Team) {
  own(player).teams = own(player).teams.filter((one) => one !== team);
  return { adventureId: team.id };
}

/** Exploration: teams of heroes on timed adventures, and the reputation that they earn. */
export const exploration: Feature = {
  state(player) {
    const { lvl, exp, dailyAd, teams } = own(player);
    // The slot is left out of what is sent to the client.
    const list = teams.map(({ slot, ...team }) => team);
    return { adventure: { lvl, exp, dailyAd }, adventureList: { list } };
  },

  newDay(player) {
    own(player).dailyAd = 0;
  },

  routes: {
    'POST adventure/go'(player, { id = 0, heros, itemId }) {
      const state = own(player);
      const row = AdventureJson.getData(id);
      must(row, '请求无法识别');
      must(state.teams.length < reputation(player).advNum, '探险数量已满');
      checkHeroes(player, heros, row.needPower);
      // Paying comes after the other checks, so a team refused for its size, heroes or power costs
      // nothing.
      const slot = pay(player, row, itemId);
      state.teams.push({ id: ++state.lastTeam, adventureId: id, heros, endTime: player.now + row.needTime, slot });
      return undefined;
    },

    'POST adventure/back'(player, { id }) {
      const team = teamOf(player, id);
      must(!isBack(player, team), '探险已完成');
      return dismiss(player, team);
    },

    'POST adventure/finish-now'(player, { id }) {
      const team = teamOf(player, id);
      must(!isBack(player, team), '探险已完成');
      // The price depends on the remaining time, so it must be taken before the end time is
      // overwritten.
      take(player, ...speedUpPrice(team.endTime - player.now));
      team.endTime = player.now;
      return undefined;
    },

    'POST adventure/settle'(player, { id }) {
      const team = teamOf(player, id);
      must(isBack(player, team), '探险尚未完成');
      give(player, found(player, team));
      count(player, ETaskCount.explorations, 1, AdventureJson.getData(team.adventureId)?.type);
      return dismiss(player, team);
    },

    'POST adventure/lvl-up'(player) {
      const state = own(player);
      const next = AdvReputationJson.jsonData.find((row) => row.id === state.lvl + 1);
      must(next, '等级已满');
      // Compares with the total ever gained. With 120 gained and 100 needed, the level rises and
      // the total stays 120.
      must(state.exp >= next.needExp, '声望经验不足');
      must(playerLevel(player) >= next.needLv, `需要勇者等级${next.needLv}级`);
      state.lvl++;
      return undefined;
    },

    'POST adventure/ad-reward'(player) {
      const state = own(player);
      must(state.dailyAd === 0, '今日已领取');
      state.dailyAd++;
      give(player, [reputation(player).supplyItem]);
      return undefined;
    },
  },
};

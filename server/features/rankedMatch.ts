import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { FREE_TIMES, rankedWeek, WEEK_REWARD } from '#shell/rules/rankedWeek';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { RankedJson, type RankedRow } from '#shell/tables/RankedJson';
import { RankedMatchJson, type RankedMatchRow } from '#shell/tables/RankedMatchJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { Board, type BoardEntry } from './Board.ts';
import { count } from './counts.ts';
import { give, take } from './items.ts';
import { ELetter, sendMail } from './mail.ts';
import { playerLevel } from './player.ts';
import { profileOf } from './profileOf.ts';
import { rankedBots } from './rankedBots.ts';
import { closeRun, openRun } from './runs.ts';
import { roundAt } from './seasonCalendar.ts';

/** Leaderboard ids above this are groups; lower ones are server-wide boards. */
const FIRST_GROUP = 1000;

const own = section('rankedMatch', ({ world, now }) => ({
  /** The round at the player's last request. */
  at: roundAt(world, now),
  /** The leaderboard id of the player's group in this round; 0 for none yet. */
  group: 0,
  /** The current tier, and the highest tier of this season. */
  ranked: 1,
  maxRanked: 0,
  /** Tiers whose reward has been claimed. */
  claimed: [] as number[],
  lastRanked: 0,
  lastRank: 0,
  lastWeekReward: false,
  /** Damage: the round's total, the round's best match, and the season's best match. */
  score: 0,
  maxScore: 0,
  seasonScore: 0,
  /** Matches entered today. */
  enterCount: 0,
  battleKey: 0,
  /** A match has been entered and its result has not arrived. */
  inBattle: false,
}));

/** The player's tier and best match of the season; the tier is 0 until the player joins a group. */
export function rankedStanding(player: Player): { tier: number; best: number } {
  const { maxRanked, ranked, seasonScore } = own(player);
  return { tier: maxRanked && ranked, best: seasonScore };
}

function clientState(player: Player) {
  const { at, group, seasonScore, inBattle, ...myRankedMatch } = own(player);
  return { rankedMatchSeason: { ...at, serverOpen: player.world.openedAt }, myRankedMatch };
}

function tierOf(player: Player, ranked = own(player).ranked): RankedRow {
  const row = RankedJson.getConfigBySeasonLv(ranked, own(player).at.season);
  must(row, '段位赛暂未开放');
  return row;
}

function rulesOf(player: Player): RankedMatchRow {
  const row = RankedMatchJson.getBySeason(own(player).at.season);
  must(row, '段位赛暂未开放');
  return row;
}

// ---- groups ----------------------------------------------------------------------------------------------------------

interface Groups {
  round: number;
  last: number;
  /** By tier, the group that is being filled and its number of members. */
  open: Record<number, { id: number; members: number }>;
}

/** Adds the player to the open group of their tier, or starts a new group when that is full. */
function join(player: Player): void {
  const state = own(player);
  const { world } = player;
  const groups: Groups = world.read('rankedGroups', { round: 0, last: FIRST_GROUP, open: {} });
  if (groups.round !== state.at.roundStart) Object.assign(groups, { round: state.at.roundStart, open: {} });
  let group = groups.open[state.ranked];
  if (!group || group.members >= rulesOf(player).groupNum) group = { id: ++groups.last, members: 0 };
  group.members++;
  groups.open[state.ranked] = group;
  world.write('rankedGroups', groups);
  state.group = group.id;
  state.maxRanked = Math.max(state.maxRanked, state.ranked);
  enterScore(player);
}

function enterScore(player: Player): void {
  const { group, score } = own(player);
  if (group) new Board(group).enter(player.world, player.id, score, profileOf(player));
}

/** The ranking of the player's group, with the bots' scores as of `now`; the best first. */
function standings(player: Player, now: number): BoardEntry[] {
  const { group, at } = own(player);
  if (!group) return [];
  const { groupNum: size } = rulesOf(player);
  const players = new Board(group).best(player.world, size);
  const progress = { start: at.roundStart, end: at.roundEnd, now };
  const all = [...players, ...rankedBots(group, tierOf(player), size - players.length, progress)];
  return all.sort((a, b) => b.score - a.score);
}

// ---- rounds ----------------------------------------------------------------------------------------------------------

const isRunning = (player: Player): boolean => {
  const { roundStart, roundEnd } = own(player).at;
  return roundStart <= player.now && player.now < roundEnd;
};

/** Settles the player's last round when a new one has begun, and joins a group of the current round. */
function syncRound(player: Player): void {
  const state = own(player);
  const at = roundAt(player.world, player.now);
  if (at.roundStart !== state.at.roundStart) {
    if (state.group) settle(player);
    if (at.seasonStart !== state.at.seasonStart) beginSeason(player);
    if (state.inBattle) closeRun(player, EGame_StageType.RANK);
    Object.assign(state, { at, group: 0, score: 0, maxScore: 0, inBattle: false });
  }
  if (!state.group && isRunning(player) && playerLevel(player) >= rulesOf(player).pregroupLvl) join(player);
}

function settle(player: Player): void {
  const state = own(player);
  if (state.lastRank && !state.lastWeekReward) {
    const { name } = tierOf(player, state.lastRanked);
    sendMail(player, ELetter.weekReward, { items: weekReward(player), params: [name, state.lastRank] });
  }
  const rank = standings(player, state.at.roundEnd).findIndex(({ suid }) => suid === player.id) + 1;
  Object.assign(state, { lastRanked: state.ranked, lastRank: rank, lastWeekReward: false });
  state.ranked = rankedWeek.tierAfter(state.ranked, rank, state.at.season);
}

const weekReward = (player: Player): ItemCount[] => {
  const { lastRanked, lastRank } = own(player);
  return rankedWeek.rewardOf(tierOf(player, lastRanked), lastRank);
};

/** Mails the rewards of the tiers that were reached but not claimed; a promotion in the last round counts. */
function mailTierRewards(player: Player): void {
  const { maxRanked, ranked, claimed } = own(player);
  if (!maxRanked) return;
  const reached = Array.from({ length: Math.max(maxRanked, ranked) }, (_, i) => i + 1);
  const items = reached.filter((tier) => !claimed.includes(tier)).flatMap((tier) => tierOf(player, tier).reward);
  if (items.length > 0) sendMail(player, ELetter.seasonReward, { items, params: [tierOf(player).name] });
}

function beginSeason(player: Player): void {
  const state = own(player);
  mailTierRewards(player);
  Object.assign(state, { maxRanked: 0, claimed: [], seasonScore: 0, ranked: tierOf(player).seasonInherit });
}

/**
 * The ranked season: a weekly damage league with two free matches a day. The final rank in a group changes the tier.
 */
export const rankedMatch: Feature = {
  state: clientState,

  afterRequest(player) {
    syncRound(player);
    return undefined;
  },

  newDay(player) {
    own(player).enterCount = 0;
  },

  routes: {
    /** Always returns the whole state; the client asks when a new round is due. */
    'GET ranked-match/my'(player) {
      syncRound(player);
      return clientState(player);
    },

    'POST ranked-match/list'(player) {
      syncRound(player);
      return group(player);
    },

    'POST ranked-match/enter'(player) {
      syncRound(player);
      const state = own(player);
      must(playerLevel(player) >= rulesOf(player).openLvl, '段位赛暂未开放');
      must(isRunning(player), '每周结算中, 周一上午6:00开启。');
      if (state.enterCount >= FREE_TIMES) take(player, EItemID.RankVoucher, 1);
      state.enterCount++;
      state.battleKey++;
      state.inBattle = true;
      openRun(player, EGame_StageType.RANK, 1);
      count(player, ETaskCount.rankedMatches);
      return undefined;
    },

    /** Accepts one result per match entered in this round, also shortly after the round's end. */
    'POST ranked-match/result'(player, { damage = 0 }) {
      syncRound(player);
      const state = own(player);
      must(state.inBattle, '本次战斗已结算');
      must(Number.isSafeInteger(state.score + damage) && damage >= 0, '请求无法识别');
      state.inBattle = false;
      closeRun(player, EGame_StageType.RANK);
      state.score += damage;
      state.maxScore = Math.max(state.maxScore, damage);
      state.seasonScore = Math.max(state.seasonScore, damage);
      return group(player);
    },

    'POST ranked-match/ranked-reward'(player, { type = 0 }) {
      syncRound(player);
      const state = own(player);
      if (type === WEEK_REWARD) {
        must(state.lastRank && !state.lastWeekReward, '奖励已领取');
        state.lastWeekReward = true;
        give(player, weekReward(player));
        return undefined;
      }
      must(type >= 1 && type <= state.maxRanked, '尚未达到该段位');
      must(!state.claimed.includes(type), '奖励已领取');
      state.claimed.push(type);
      give(player, tierOf(player, type).reward);
      return undefined;
    },
  },
};

function group(player: Player) {
  enterScore(player);
  return { rankedMatch: { list: standings(player, player.now).map((user, i) => ({ ...user, rank: i + 1 })) } };
}

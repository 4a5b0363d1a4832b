import type { game } from '#proto';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { RankedJson } from '#shell/tables/RankedJson';
import { RankRewardJson } from '#shell/tables/RankRewardJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import type { World } from '../World.ts';
import { Board } from './Board.ts';
import { counted } from './counts.ts';
import { give } from './items.ts';
import { neighbours } from './neighbours.ts';
import { announce } from './news.ts';
import { lastPower } from './power.ts';
import { profileOf } from './profileOf.ts';
import { rankedStanding } from './rankedMatch.ts';
import { roundAt } from './seasonCalendar.ts';

interface Contest {
  board: Board;
  /** The player's score; 0 keeps the player off the board. */
  score: (player: Player) => number;
  /** The row of the table `Marquee` that announces the first player to reach a target. */
  news: number;
  /** The bots' scores, the best first. They are below every target, so the first to reach one is a real player. */
  neighbours: readonly number[];
  /** For a combined score: splits it into the value compared with targets and the fields shown. */
  split?: (score: number) => { reached: number; shown: Partial<game.RankUser> };
  nameOf?: (target: number) => string;
}

/** The tier board sorts by one combined score: the tier times this factor, plus the best match. */
const TIER = 1e14;
const inTier = (tier: number, best: number): number => tier * TIER + Math.min(best, TIER - 1);

const CONTESTS: readonly Contest[] = [
  { board: new Board(1), score: lastPower, news: 3, neighbours: [46800, 21500, 9400, 4200, 1650] },
  {
    board: new Board(2),
    score: (player) => counted(player, ETaskCount.chapter, 'ever'),
    news: 4,
    neighbours: [9, 7, 5, 3, 1],
  },
  {
    board: new Board(3),
    score: (player) => counted(player, ETaskCount.towerFloor, 'ever'),
    news: 5,
    neighbours: [74, 41, 26, 13, 4],
  },
  {
    board: new Board(4),
    score(player) {
      const { tier, best } = rankedStanding(player);
      return tier && inTier(tier, best);
    },
    news: 6,
    neighbours: [910_000, 640_000, 385_000, 210_000, 96_000].map((best) => inTier(1, best)),
    split(score) {
      const ranked = Math.floor(score / TIER);
      return { reached: ranked, shown: { ranked, score: score % TIER } };
    },
    nameOf: (tier) => RankedJson.getConfigBySeasonLv(tier, 1)?.name ?? '',
  },
];

/** The boards to show; the tier board appears when the first season starts. */
const openContests = ({ world, now }: Player): readonly Contest[] =>
  now >= roundAt(world, now).seasonStart ? CONTESTS : CONTESTS.filter(({ split }) => !split);

/** By target, the first player who reached it. */
type Firsts = Record<number, game.RankFirstReachUser>;

const firsts = (world: World, { id }: Board): Firsts => world.read(`firsts/${id}`, {});

/** The highest score ever reached, by board. */
const tops = (world: World): Record<number, number> => world.read('tops', {});

const own = section('ranks', () => ({
  /** The scores and profile last written to the boards, as JSON. */
  entered: '',
  /** Targets whose reward has been claimed, by board. */
  claimed: {} as Record<number, number[]>,
  /** A copy of the server-wide top scores, because `state` may depend only on the player's sections. */
  tops: {} as Record<number, number>,
}));

/** Writes the player's scores and profile to the boards when they have changed. */
function enter(player: Player): void {
  const profile = profileOf(player);
  const scores = CONTESTS.map(({ score }) => score(player));
  const present = JSON.stringify([scores, profile]);
  if (own(player).entered === present) return;
  own(player).entered = present;
  CONTESTS.forEach((contest, i) => {
    const score = scores[i] ?? 0;
    if (score <= 0) return;
    contest.board.enter(player.world, player.id, score, profile);
    raiseTop(player, contest, score);
  });
}

function raiseTop(player: Player, { board, news, split, nameOf = String }: Contest, value: number): void {
  const { world, now } = player;
  const score = split?.(value).reached ?? value;
  const highest = tops(world);
  const before = highest[board.id] ?? 0;
  if (score <= before) return;
  world.write('tops', { ...highest, [board.id]: score });
  const reached = targetsOf(board).filter((target) => before < target && target <= score);
  if (reached.length === 0) return;
  const users = reached.map((target) => [target, { target, suid: player.id, timestamp: now, ...profileOf(player) }]);
  world.write(`firsts/${board.id}`, { ...firsts(world, board), ...Object.fromEntries(users) });
  announce(player, news, nameOf(Math.max(...reached)));
}

const targetsOf = ({ id }: Board): number[] =>
  RankRewardJson.jsonData.filter(({ rankId }) => rankId === id).map(({ target }) => target);

/** Enters the bots once, so that a new server's boards are not empty. */
function enterBots(world: World): void {
  if (world.read('neighboursRanked', 0) === CONTESTS.length) return;
  world.write('neighboursRanked', CONTESTS.length);
  for (const { board, neighbours: scores } of CONTESTS) {
    neighbours.forEach(({ name, avatar }, i) => {
      const index = (i + board.id) % neighbours.length; // a different bot leads each board
      board.enter(world, -1 - i, scores[index] ?? 1, { nickName: name, avatar, title: 0 });
    });
  }
}

function show(player: Player, { board, score, split }: Contest, size: number): game.RankObj {
  const shown = (value: number) => split?.(value).shown ?? { score: value };
  const list = board.best(player.world, size).map((entry, i) => ({ ...entry, ...shown(entry.score), rank: i + 1 }));
  const my = list.findIndex(({ suid }) => suid === player.id) + 1;
  return { list, my, myScore: shown(score(player)).score, claimedList: own(player).claimed[board.id] ?? [] };
}

/** The most entries that a board shows. */
const MOST = 100;

/** The server-wide leaderboards, and the rewards that all players get when the first one reaches a target. */
export const ranks: Feature = {
  state: (player) => ({ redOfRankTop1Score: { map: own(player).tops } }),

  afterRequest(player) {
    enter(player);
    own(player).tops = tops(player.world);
    return undefined;
  },

  routes: {
    'POST rank-list'(player, { size = MOST }) {
      enterBots(player.world);
      enter(player);
      const count = Math.min(Math.max(1, size), MOST);
      const rank = Object.fromEntries(
        openContests(player).map((contest) => [contest.board.id, show(player, contest, count)]),
      );
      return { rankPermanent: { rank } };
    },

    'POST rank/first-reach'({ world }) {
      const map = CONTESTS.map(({ board }) => [board.id, { list: Object.values(firsts(world, board)) }]);
      return { rankFirstReachMap: { map: Object.fromEntries(map) } };
    },

    'POST rank/reward'(player, { type = 0, target = 0 }) {
      const contest = CONTESTS.find(({ board }) => board.id === type);
      const row = RankRewardJson.jsonData.find((row) => row.rankId === type && row.target === target);
      must(contest && row, '请求无法识别');
      must((tops(player.world)[type] ?? 0) >= target, '目标尚未达成');
      const { claimed } = own(player);
      must(!claimed[type]?.includes(target), '奖励已领取');
      claimed[type] = [...(claimed[type] ?? []), target];
      give(player, row.reward);
      return { rankPermanent: { rank: { [type]: show(player, contest, MOST) } } };
    },
  },
};

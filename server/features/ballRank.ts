import { EItemID } from '#shell/data/ItemConst';
import { HOUR } from '#shell/rules/durations';
import { ActivityJson } from '#shell/tables/ActivityJson';
import { ActivityRewardJson } from '#shell/tables/ActivityRewardJson';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { Board, type BoardEntry } from './Board.ts';
import { botsAt } from './ballBots.ts';
import { charm } from './charm.ts';
import { BALL, eventOf, partOf, type Run, registerPart, runAt, runSection } from './events.ts';
import { ELetter, sendMail } from './mail.ts';
import { profileOf } from './profileOf.ts';

/** The type of the rank rewards in the table `ActivityReward`. */
const REWARDS = 3;
/** The last rank that has a reward, and the number of ranks sent to the client. */
const [LAST, SHOWN] = [9999, 100];

const own = runSection(BALL, 'ballRank', (player) => ({ run: runAt(BALL, player.now) }));

/** The time from which the ranking is final. */
const settlesAt = ({ endTime }: Run): number => endTime - HOUR * (ActivityJson.getData(BALL)?.rankSettlement ?? 0);

/** Each run has its own leaderboard. */
const boardOf = ({ firstDay }: Run): Board => new Board(100_000 * BALL + firstDay);

function enterCharm(player: Player, id: number): void {
  const { run } = own(player);
  if (id !== EItemID.MeiliScore || player.now >= settlesAt(run)) return;
  boardOf(run).enter(player.world, player.id, charm(player).count, profileOf(player));
}

/** Players and bots, the best first. */
function rankingOf({ world, now }: Player, run: Run): BoardEntry[] {
  const bots = botsAt(run, Math.min(now, settlesAt(run)));
  return [...boardOf(run).best(world, LAST), ...bots].sort((a, b) => b.score - a.score);
}

/** 0 when the player is not ranked. */
const rankOf = (player: Player, ranking: readonly BoardEntry[]): number =>
  ranking.findIndex(({ suid }) => suid === player.id) + 1;

function reward(player: Player): void {
  const rank = rankOf(player, rankingOf(player, own(player).run));
  const rows = ActivityRewardJson.getConfigsByActivityIdAndType(BALL, REWARDS) ?? [];
  const row = rows.find(({ special2: [from = 0, to = from] }) => from <= rank && rank <= to);
  if (row)
    sendMail(player, ELetter.eventRank, { params: [ActivityJson.getData(BALL)?.name ?? '', rank], items: row.reward });
}

// The ranking itself is sent on request only.
registerPart(BALL, 'rank', (player) => ({ settleTime: settlesAt(own(player).run), myScore: charm(player).count }));

/** The ball's charm ranking. */
export const ballRank: Feature = {
  onGain: enterCharm,

  onRunEnd(player, event) {
    if (event === BALL) reward(player);
  },

  routes: {
    'POST activity/rank'(player, { entityId }) {
      eventOf(player, 'rank', entityId);
      const { run } = own(player);
      const ranking = rankingOf(player, run);
      const list = ranking.slice(0, SHOWN).map((entry, i) => ({ ...entry, rank: i + 1 }));
      const mine = { my: rankOf(player, ranking), myScore: charm(player).count };
      return { actOfRank: { ...partOf(player, BALL, 'rank'), settleTime: settlesAt(run), list, ...mine } };
    },
  },
};

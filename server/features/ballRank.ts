import { EItemID } from '#shell/data/ItemConst';
import { HOUR } from '#shell/rules/durations';
import { ActivityJson } from '#shell/tables/ActivityJson';
import { ActivityRewardJson } from '#shell/tables/ActivityRewardJson';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { Board, type Placed } from './Board.ts';
import { guestsAt } from './ballGuests.ts';
import { charm } from './charm.ts';
import { BALL, eventOf, holdPart, partOf, type Run, runAt, runSection } from './events.ts';
import { sendMail } from './mail.ts';
import { playerAvatar, playerName } from './player.ts';
import { wornBy } from './titles.ts';

/** The type of the rank rewards in the table `ActivityReward`, and the letter that brings them. */
const [REWARDS, MAIL] = [3, 5];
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
  const face = { nickName: playerName(player), avatar: playerAvatar(player), title: wornBy(player) };
  boardOf(run).enter(player.world, player.id, charm(player).count, face);
}

/** Players and bots, the best first. */
function placesOf({ world, now }: Player, run: Run): Placed[] {
  const guests = guestsAt(run, Math.min(now, settlesAt(run)));
  return [...boardOf(run).best(world, LAST), ...guests].sort((a, b) => b.score - a.score);
}

/** 0 when the player is not ranked. */
const placeOf = (player: Player, places: readonly Placed[]): number =>
  places.findIndex(({ suid }) => suid === player.id) + 1;

function reward(player: Player): void {
  const place = placeOf(player, placesOf(player, own(player).run));
  const rows = ActivityRewardJson.getConfigsByActivityIdAndType(BALL, REWARDS) ?? [];
  const row = rows.find(({ special2: [from = 0, to = from] }) => from <= place && place <= to);
  if (row) sendMail(player, MAIL, { params: [ActivityJson.getData(BALL)?.name ?? '', place], items: row.reward });
}

// The ranking itself is sent on request only.
holdPart(BALL, 'rank', (player) => ({ settleTime: settlesAt(own(player).run), myScore: charm(player).count }));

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
      const places = placesOf(player, run);
      const list = places.slice(0, SHOWN).map((placed, i) => ({ ...placed, rank: i + 1 }));
      const mine = { my: placeOf(player, places), myScore: charm(player).count };
      return { actOfRank: { ...partOf(player, BALL, 'rank'), settleTime: settlesAt(run), list, ...mine } };
    },
  },
};

import type { AttributeMap } from '#shell/data/battleSources';
import { DAY } from '#shell/rules/durations';
import { tierTitleEnd } from '#shell/rules/tierTitleEnd';
import { TitleJson, type TitleRow } from '#shell/tables/TitleJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import '../tables.ts';
import { registerHolder } from './items.ts';
import { roundAt } from './seasonCalendar.ts';

/** Values of `timeType`: the title lasts a number of days, or until a date. */
const [DAYS, DATE] = [2, 3];

const own = section('titles', () => ({
  /** The worn title; 0 for none. */
  worn: 0,
  /** The expiry time of each title ever won, in server seconds; 0 for a permanent title. */
  ends: {} as Record<number, number>,
}));

function isValid(player: Player, id: number): boolean {
  const end = own(player).ends[id];
  return end === 0 || (end ?? 0) > player.now;
}

export const wornBy = (player: Player): number => (isValid(player, own(player).worn) ? own(player).worn : 0);

function state(player: Player) {
  const list = Object.entries(own(player).ends).map(([id, ExpireAt]) => ({ Id: Number(id), ExpireAt }));
  return { title: { dressId: wornBy(player), titles: { list } } };
}

function attributesOf(id: number): AttributeMap {
  const { attr = [], value = [] } = TitleJson.getData(id) ?? {};
  return Object.fromEntries(attr.map((key, i) => [key, value[i]]));
}

/** The expiry time of a title won now; 0 for never. A dated title ends with this server's current ranked season. */
function endOf({ timeType, limitTime }: TitleRow, { world, now }: Player): number {
  if (timeType === DAYS) return now + limitTime * DAY;
  return timeType === DATE ? tierTitleEnd(roundAt(world, now).seasonEnd) : 0;
}

// Titles are given like items. Winning a title again restarts its time.
for (const row of TitleJson.jsonData) {
  const { id } = row;
  registerHolder(id, {
    held: (player) => Number(isValid(player, id)),
    add(player) {
      own(player).worn = wornBy(player); // an expired title is not put back on automatically
      own(player).ends[id] = endOf(row, player);
    },
  });
}

/** Temporary and permanent titles. The one that is worn adds its attributes. */
export const titles: Feature = {
  state,
  strength: (player) => (wornBy(player) ? [{ attributes: attributesOf(wornBy(player)) }] : []),

  routes: {
    /** Always returns the whole state; the client asks when a title has expired. */
    'POST title/info': state,

    'POST title/dress'(player, { id = 0 }) {
      must(isValid(player, id), '称号未激活');
      own(player).worn = wornBy(player) === id ? 0 : id;
      return undefined;
    },
  },
};

import type { AttributeMap } from '#shell/data/battleSources';
import { DAY } from '#shell/rules/durations';
import { tierTitleEnd } from '#shell/rules/tierTitleEnd';
import { TitleJson, type TitleRow } from '#shell/tables/TitleJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import '../tables.ts';
import { holdElsewhere } from './items.ts';
import { roundAt } from './seasonCalendar.ts';

/** How long a title lasts. */
const [DAYS, DATE] = [2, 3];

const own = section('titles', () => ({
  /** 0: none. */
  worn: 0,
  /** Last second of each title that was ever won; 0: it lasts for ever. */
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

/** When a title runs out that is won now; 0: never. Those of a date belong to the season, which every server has its own. */
function endOf({ timeType, limitTime }: TitleRow, { world, now }: Player): number {
  if (timeType === DAYS) return now + limitTime * DAY;
  return timeType === DATE ? tierTitleEnd(roundAt(world, now).seasonEnd) : 0;
}

// A title is won like an item; won again, a title of days begins anew.
for (const row of TitleJson.jsonData) {
  const { id } = row;
  holdElsewhere(id, {
    held: (player) => Number(isValid(player, id)),
    add(player) {
      own(player).worn = wornBy(player); // one that had run out is not worn again by itself
      own(player).ends[id] = endOf(row, player);
    },
  });
}

/** Honours that are won for a while or for ever. One can be worn, and makes stronger. */
export const titles: Feature = {
  state,
  strength: (player) => (wornBy(player) ? [{ attributes: attributesOf(wornBy(player)) }] : []),

  routes: {
    /** Complete, whatever the client was told before: it asks when a title has run out. */
    'POST title/info': state,

    'POST title/dress'(player, { id = 0 }) {
      must(isValid(player, id), '称号未激活');
      own(player).worn = wornBy(player) === id ? 0 : id;
      return undefined;
    },
  },
};

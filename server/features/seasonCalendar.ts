import { WEEK } from '#shell/rules/durations';
import { RankedMatchJson } from '#shell/tables/RankedMatchJson';
import '../tables.ts';
import type { World } from '../World.ts';
import { weekOf } from './counts.ts';

const [OPENS, CLOSES, SUNDAY] = [6, 22, 6];

/** A week of the ranked season. Times are server seconds. */
export interface Round {
  season: number;
  /** The week within the season, from 1. */
  round: number;
  roundStart: number;
  roundEnd: number;
  seasonStart: number;
  seasonEnd: number;
}

/**
 * Returns the current round, or the first one before it has begun. A round lasts from Monday morning to Sunday night
 * and stays current until the next begins. The first round begins a few days after the server opens.
 */
export function roundAt({ openedAt }: World, now: number): Round {
  const [{ point4: announced } = { point4: 0 }] = RankedMatchJson.jsonData;
  const first = hourOf(openedAt, announced, OPENS);
  const startOf = (week: number): number => (week === 0 ? first : hourOf(weekOf(first), 7 * week, OPENS));
  const endOf = (week: number): number => hourOf(weekOf(first), 7 * week + SUNDAY, CLOSES);

  const week = Math.max(0, Math.round((weekOf(now - OPENS * 3600) - weekOf(first)) / WEEK));
  let season = 0;
  let opening = 0;
  let last = weeksOf(season); // the first season also includes the rest of its first week
  while (week > last) {
    opening = last + 1;
    last += weeksOf(++season);
  }
  return {
    season: season + 1,
    round: week - opening + 1,
    roundStart: startOf(week),
    roundEnd: endOf(week),
    seasonStart: startOf(opening),
    seasonEnd: endOf(last),
  };
}

function weeksOf(season: number): number {
  const { startTime = '', endTime = '' } = RankedMatchJson.getBySeason(season + 1) ?? {};
  return Math.floor((Date.parse(endTime) - Date.parse(startTime)) / 1000 / WEEK) || 1;
}

/** Returns an hour of the day `days` days after `seconds`, in the time zone of the machine. */
function hourOf(seconds: number, days: number, hour: number): number {
  const date = new Date(seconds * 1000);
  date.setDate(date.getDate() + days);
  return date.setHours(hour, 0, 0, 0) / 1000;
}

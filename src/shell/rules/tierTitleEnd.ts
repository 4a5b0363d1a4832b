/** The expiry time of a tier's title, in server seconds: one week after the end of the season in which it was won. */
export function tierTitleEnd(seasonEnd: number): number {
  return new Date(seasonEnd * 1000).setHours(8 * 24, 0, 0, 0) / 1000 - 1;
}

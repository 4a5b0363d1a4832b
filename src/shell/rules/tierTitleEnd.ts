/** Titles of a tier are worn a week longer than the season in which they were won. Server seconds. */
export function tierTitleEnd(seasonEnd: number): number {
  return new Date(seasonEnd * 1000).setHours(8 * 24, 0, 0, 0) / 1000 - 1;
}

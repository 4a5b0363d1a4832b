/** Daily adventures in three difficulties, and the secret adventures of treasure maps. */
export enum EExploreType {
  normal1 = 1,
  normal2 = 2,
  normal3 = 3,
  special1 = 4,
  special2 = 5,
  special3 = 6,
}

export const DAILY = [EExploreType.normal1, EExploreType.normal2, EExploreType.normal3] as const;

import { GameData } from '#shell/data/GameData';
import { FashionJson } from '#shell/tables/FashionJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { PlayerAvatarJson, type PlayerAvatarRow } from '#shell/tables/PlayerAvatarJson';

/** How an avatar is unlocked. */
export enum EAvatarUnlock {
  free = 0,
  hero = 1,
  fashion = 2,
}

/** The hero or fashion that unlocks an avatar; null for the free one. */
export function avatarSource({ unlock, unlockValue }: PlayerAvatarRow): { name: string; quality: number } | null {
  if (unlock === EAvatarUnlock.hero) return HeroJson.getData(unlockValue) ?? null;
  if (unlock === EAvatarUnlock.fashion) return FashionJson.getData(unlockValue) ?? null;
  return null;
}

/** Quality of the avatar's background. */
export const getAvatarBgQuality = (row: PlayerAvatarRow): number => avatarSource(row)?.quality ?? 1;

/** Higher comes first: the current avatar, then owned ones; fashions before heroes, then by quality. */
function getAvatarListSortScore(row: PlayerAvatarRow): number {
  const player = GameData.getInstance();
  return (
    1_000_000 * Number(row.id === player.currAvatar) +
    100_000 * Number(player.isUnlockAvatar(row.id)) +
    10_000 * row.unlock +
    (avatarSource(row)?.quality ?? 0)
  );
}

/** All avatars in the order of the chooser. */
export function sortedAvatars(): PlayerAvatarRow[] {
  return [...PlayerAvatarJson.jsonData].sort(
    (a, b) => getAvatarListSortScore(b) - getAvatarListSortScore(a) || a.id - b.id,
  );
}

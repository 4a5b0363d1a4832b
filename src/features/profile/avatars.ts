import { GameData } from '#shell/data/GameData';
import { FashionJson } from '#shell/tables/FashionJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { PlayerAvatarJson, type PlayerAvatarRow } from '#shell/tables/PlayerAvatarJson';

/** How an avatar is won. */
export enum EAvatarUnlock {
  free = 0,
  hero = 1,
  fashion = 2,
}

/** The hero or the fashion that an avatar comes with; nothing for the free one. */
export function avatarSource({ unlock, unlockValue }: PlayerAvatarRow): { name: string; quality: number } | null {
  if (unlock === EAvatarUnlock.hero) return HeroJson.getData(unlockValue) ?? null;
  if (unlock === EAvatarUnlock.fashion) return FashionJson.getData(unlockValue) ?? null;
  return null;
}

/** The present avatar first, then what the player owns; fashions before heroes, the rarer ones before the others. */
export function sortedAvatars(): PlayerAvatarRow[] {
  const player = GameData.getInstance();
  const score = (row: PlayerAvatarRow): number =>
    1_000_000 * Number(row.id === player.currAvatar) +
    100_000 * Number(player.isUnlockAvatar(row.id)) +
    10_000 * row.unlock +
    (avatarSource(row)?.quality ?? 0);
  return [...PlayerAvatarJson.jsonData].sort((a, b) => score(b) - score(a) || a.id - b.id);
}

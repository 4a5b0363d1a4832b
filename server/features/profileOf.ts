/*
 * Gathers a player's current name, avatar and worn title into the profile that leaderboard entries
 * carry.
 */
import type { Player } from '../Player.ts';
import type { Profile } from './Board.ts';
import { playerAvatar, playerName } from './player.ts';
import { wornBy } from './titles.ts';

export function profileOf(player: Player): Profile {
  return { nickName: playerName(player), avatar: playerAvatar(player), title: wornBy(player) };
}

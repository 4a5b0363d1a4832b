/*
 * Gathers the name, avatar and worn title under which a player appears to others.
 */
import type { Player } from '../Player.ts';
import type { Face } from './Board.ts';
import { playerAvatar, playerName } from './player.ts';
import { wornBy } from './titles.ts';

export function faceOf(player: Player): Face {
  return { nickName: playerName(player), avatar: playerAvatar(player), title: wornBy(player) };
}

/*
 * Decides from a player's progress and the server's age whether a system is open, and refuses
 * requests for a closed one.
 */
import { meetsRule } from '#shell/rules/unlockRules';
import { SystemUnlockJson } from '#shell/tables/SystemUnlockJson';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { dayOf } from '../World.ts';
import { playerLevel } from './player.ts';
import { newestFloor, newestStage } from './stage.ts';

/** Whether the player meets the rules of a row of the table `SystemUnlock`. */
export function isSystemOpen(player: Player, system: number): boolean {
  // `serverDay` counts from 1: on the opening day the difference is 0.
  const progress = {
    stage: newestStage(player),
    floor: newestFloor(player),
    level: playerLevel(player),
    serverDay: dayOf(player.today) - dayOf(player.world.openedAt) + 1,
  };
  // A system without a row or without rules is open, because `every` is true for an empty list.
  return (SystemUnlockJson.getData(system)?.unlockArr ?? []).every((rule) => meetsRule(progress, rule));
}

export function mustBeUnlocked(player: Player, system: number): void {
  must(isSystemOpen(player, system), '功能尚未解锁');
}

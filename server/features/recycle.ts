import { ActivityJson } from '#shell/tables/ActivityJson';
import type { Player } from '../Player.ts';
import { held, take } from './items.ts';
import { ELetter, sendMail } from './mail.ts';

/** Takes all of an event's leftover item, and mails `rate` of the item `into` for each. */
export function recycle(player: Player, event: number, item: number, into: number, rate: number): void {
  const count = held(player, item);
  take(player, item, count);
  const worth = Math.floor(count * rate);
  if (worth === 0) return;
  sendMail(player, ELetter.recycledItems, {
    params: [ActivityJson.getData(event)?.name ?? ''],
    items: [[into, worth]],
  });
}

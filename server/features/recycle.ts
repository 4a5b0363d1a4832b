import { ActivityJson } from '#shell/tables/ActivityJson';
import type { Player } from '../Player.ts';
import { held, take } from './items.ts';
import { sendMail } from './mail.ts';

const LETTER = 6;

/** What is worth something only while an event lasts comes back as something else, `rate` for one of it. */
export function recycle(player: Player, event: number, item: number, into: number, rate: number): void {
  const count = held(player, item);
  take(player, item, count);
  const worth = Math.floor(count * rate);
  if (worth === 0) return;
  sendMail(player, LETTER, { params: [ActivityJson.getData(event)?.name ?? ''], items: [[into, worth]] });
}

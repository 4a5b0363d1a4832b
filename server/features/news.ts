import type { game } from '#proto';
import { HeroJson } from '#shell/tables/HeroJson';
import { MarqueeJson } from '#shell/tables/MarqueeJson';
import { Channel, readNew } from '../Channel.ts';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { ownsHero } from './heroes.ts';
import { playerLevel, playerName } from './player.ts';

const channel = new Channel<game.MsgOfMarquee>('news');

/** Rows of the table `Marquee`. */
const MYTHIC_HERO = 1;
const FIRST_AT_LEVEL = 7;
const MYTHIC = 4;

const own = section('news', (player) => ({
  last: channel.idBefore(player.world, 0),
  /** The level and the mythic heroes at the last check for announcements. */
  level: playerLevel(player),
  heroes: mythicHeroes(player),
}));

/** Broadcasts a notice of the table `Marquee` about a player; `thing` is what the player won or reached. */
export function announce(player: Player, marqueeId: number, thing: string | number): void {
  const argStr = [playerName(player), String(thing)];
  channel.post(player.world, { marqueeId, suid: player.id, argStr, timestamp: player.now });
}

/** Returns true for the first player on this server to reach `what`, and records that. */
export function isFirst({ world, id }: Player, what: string): boolean {
  if (world.read(`first/${what}`, 0) > 0) return false;
  world.write(`first/${what}`, id);
  return true;
}

function mythicHeroes(player: Player): number[] {
  return HeroJson.jsonData.filter(({ id, quality }) => quality === MYTHIC && ownsHero(player, id)).map(({ id }) => id);
}

function announceHeroes(player: Player): void {
  const state = own(player);
  const heroes = mythicHeroes(player);
  for (const id of heroes.filter((id) => !state.heroes.includes(id))) {
    announce(player, MYTHIC_HERO, HeroJson.getData(id)?.name ?? '');
  }
  if (heroes.length > state.heroes.length) state.heroes = heroes;
}

function announceLevels(player: Player): void {
  const state = own(player);
  const now = playerLevel(player);
  if (now === state.level) return;
  for (const level of MarqueeJson.getData(FIRST_AT_LEVEL)?.target ?? []) {
    if (state.level < level && level <= now && isFirst(player, `level/${level}`)) {
      announce(player, FIRST_AT_LEVEL, level);
    }
  }
  state.level = now;
}

/** Server-wide notices about players' achievements. */
export const news: Feature = {
  afterRequest(player) {
    announceHeroes(player);
    announceLevels(player);
    const list = readNew(player.world, channel, own(player));
    return list.length > 0 ? { marqueeList: { list } } : undefined;
  },
};

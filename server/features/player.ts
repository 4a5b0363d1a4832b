/*
 * Keeps a player's identity and progress: level, experience, name, avatar and reported statistics.
 * Experience arrives as an item through the holder registered here, and completed levels pay their
 * rewards back through `give`. A new name is checked against the length limits, the forbidden
 * characters and the names of other players before it is stored, both in the `names` table and in
 * the player's own section. Avatars are not stored as owned but derived from heroes and fashions
 * whenever they are needed.
 */
import { EItemID } from '#shell/data/ItemConst';
import { nameLength, renamePrice } from '#shell/rules/playerName';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { PlayerAvatarJson } from '#shell/tables/PlayerAvatarJson';
import { isBlank } from '#shell/text/isBlank';
import { TrieUtil } from '#shell/text/TrieUtil';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { measure } from './counts.ts';
import { ownsFashion } from './fashions.ts';
import { ownsHero } from './heroes.ts';
import { give, registerHolder, take } from './items.ts';

const own = section('player', (player) => ({
  level: 1,
  /** Experience within the current level. */
  exp: 0,
  name: firstName(player),
  renames: 0,
  avatar: 0,
  createdAt: player.now,
  /** Whether the player has entered the game before. */
  known: false,
  /** Seconds online, ads and revives, as the client reports them. */
  statistics: {} as Record<string, number>,
}));

export const playerLevel = (player: Player): number => own(player).level;
export const playerAvatar = (player: Player): number => own(player).avatar;
export const playerName = (player: Player): string => own(player).name;

measure(ETaskCount.playerLevel, playerLevel);
// The holder has no `held`, so the count of experience reads as 0 and `take` refuses to remove
// any.
registerHolder(EItemID.EXP, { add: gainExperience });

/** Adds experience, and gives the reward of each level that it completes. */
function gainExperience(player: Player, count: number): void {
  const state = own(player);
  state.exp += count;
  // One gain can complete several levels. If levels 1 and 2 need 100 and 150, a new player who
  // gains 260 ends at level 3 with 10 left. A level without a row or without `exp` ends the loop,
  // and the surplus stays.
  for (;;) {
    const row = MajorUpJson.getData(state.level);
    if (!row?.exp || state.exp < row.exp) return;
    state.exp -= row.exp;
    state.level++;
    // The level is raised and paid for first, because a reward that contains experience runs this
    // function again.
    give(player, row.reward);
  }
}

function firstName(player: Player): string {
  return `勇者${player.id}`;
}

/**
 * Values of `unlock` in the avatar table. They decide how `unlockValue` is read: not at all, as a
 * hero id or as a fashion id.
 */
const FREE = 0;
const WITH_HERO = 1;
const WITH_FASHION = 2;

function ownedAvatars(player: Player): number[] {
  const comesWith: Record<number, (source: number) => boolean> = {
    [FREE]: () => true,
    [WITH_HERO]: (hero) => ownsHero(player, hero),
    [WITH_FASHION]: (fashion) => ownsFashion(player, fashion),
  };
  // An `unlock` value that `comesWith` lacks leaves the avatar locked.
  return PlayerAvatarJson.jsonData
    .filter(({ unlock, unlockValue }) => comesWith[unlock]?.(unlockValue))
    .map(({ id }) => id);
}

/** Characters that a name may not contain: names appear in rich text, and in keys joined with "_". */
const FORBIDDEN = /[<>[\]{}&\\_\s\p{C}]/u;

function rename(player: Player, name: string): void {
  const { shortest, longest } = nameLength();
  // Spreading counts code points, so a character outside the basic plane counts as one, not two. A
  // blank name has length 0.
  const { length } = isBlank(name) ? '' : [...name];
  must(length >= shortest && length <= longest, `名字长度应为${shortest}到${longest}个字`);
  must(!FORBIDDEN.test(name) && !TrieUtil.hasSensitiveness(name), '名字含有不可用的字符');
  // Names in the default pattern are reserved for the player with that id: player 12 may take 勇者12
  // but not 勇者13.
  must(!/^勇者\d+$/.test(name) || name === firstName(player), '名字已被使用');
  const { store } = player.world;
  // A name without an owner falls back to this player's id and so passes the check.
  const owner = store.get<{ player: number }>('SELECT player FROM names WHERE name = ?', name)?.player ?? player.id;
  must(owner === player.id, '名字已被使用');
  // Deleting the old row frees the previous name for others.
  store.run('DELETE FROM names WHERE player = ?', player.id);
  store.run('INSERT INTO names VALUES (?, ?)', name, player.id);
  own(player).name = name;
}

/** The player's profile: level, name and avatar. */
export const player: Feature = {
  state(player) {
    const { level, exp, name, renames, avatar } = own(player);
    return {
      userInfo: { suid: player.id },
      major: { lvl: level, exp, nickName: name, avatar, avatarList: ownedAvatars(player) },
      respName: { name, reNum: renames },
    };
  },

  routes: {
    /** Sent on entering the game and after each midnight. The reply carries the whole state. */
    'POST user/info'(player) {
      const state = own(player);
      // Must be read before `known` is set, or no player would ever count as new.
      const isNewUser = !state.known;
      state.known = true;
      player.client.reset();
      player.world.store.run('UPDATE accounts SET seen = ? WHERE id = ?', player.now, player.id);
      return {
        isNewUser,
        srvOpenTime: player.world.openedAt,
        createTime: state.createdAt,
        zeroClockTimestamp: nextMidnight(player.now),
      };
    },

    /** The reply to 'user/info' has already carried all state. */
    'POST user/info/part1': () => undefined,

    'POST heartbeat': (player) => ({ heartbeat: { serverNow: player.now } }),

    'POST statistical'(player, request) {
      const { statistics } = own(player);
      for (const [name, value] of Object.entries(request)) {
        // Values add to the running totals; zero and negative ones are dropped, so a total never
        // shrinks.
        if (value > 0) statistics[name] = (statistics[name] ?? 0) + value;
      }
      return undefined;
    },

    'POST rename/rename'(player, { name = '' }) {
      const state = own(player);
      must(name !== state.name, '名字没有变化');
      // The first rename is free, as `renames` rises only after `rename` has accepted a name.
      if (state.renames > 0) take(player, EItemID.DIAMOND, renamePrice());
      rename(player, name);
      state.renames++;
      return undefined;
    },

    'POST avatar/set'(player, { avatarId = 0 }) {
      must(avatarId === 0 || ownedAvatars(player).includes(avatarId), '形象未解锁');
      own(player).avatar = avatarId;
      return undefined;
    },
  },
};

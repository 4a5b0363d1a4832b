import type { game } from '#proto';
import { EGAME_ERROR_CODE } from '#shell/data/GameConsts';
import { DAY } from '#shell/rules/durations';
import type { ItemCount } from '#shell/tables/ItemCount';
import { SysEmailJson } from '#shell/tables/SysEmailJson';
import { format } from '#shell/text/format';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { fits, give } from './items.ts';

/** The rows of the table `SysEmail` that the server sends. */
export enum ELetter {
  welcome = 1,
  weekReward = 2,
  seasonReward = 3,
  bagFull = 4,
  eventRank = 5,
  recycledItems = 6,
  unclaimedRewards = 7,
  cardGift = 10,
}

const [UNREAD, READ, CLAIMED] = [0, 1, 2];
/** At this many letters, a new one replaces the oldest that is read and claimed. */
const MOST_LETTERS = 200;

interface Letter {
  id: number;
  status: number;
  title: string;
  content: string;
  items: ItemCount[];
  createTime: number;
  expire: number;
}

const own = section('mail', (player) => ({ lastId: 1, letters: write(player, 1, ELetter.welcome) }));

interface Attachment {
  /** Replaces the items of the letter's table row. */
  items?: ItemCount[];
  /** The values of {param0}, {param1} in the letter's text. */
  params?: (string | number)[];
}

/** Creates a letter from a row of the table `SysEmail`. Returns it in a list, which is empty for an unknown row. */
function write(player: Player, id: number, kind: ELetter, { items, params = [] }: Attachment = {}): Letter[] {
  const row = SysEmailJson.getData(kind);
  if (!row) return [];
  const values = Object.fromEntries(params.map((value, i) => [`param${i}`, value]));
  const texts = { title: row.title, content: format(row.content, values) };
  const times = { createTime: player.now, expire: player.now + row.expireDay * DAY };
  return [{ id, status: UNREAD, ...texts, items: items ?? row.items, ...times }];
}

/** Example: `sendMail(player, ELetter.weekReward, { params: [tier, rank], items })`. */
export function sendMail(player: Player, kind: ELetter, attachment?: Attachment): void {
  const state = own(player);
  const kept = letters(player);
  const oldest = kept.findIndex(isFinished);
  if (kept.length >= MOST_LETTERS && oldest >= 0) kept.splice(oldest, 1);
  state.letters = [...kept, ...write(player, ++state.lastId, kind, attachment)];
}

/** The letters that have not expired. */
const letters = (player: Player): Letter[] => own(player).letters.filter(({ expire }) => expire > player.now);

const isOpen = ({ status, items }: Letter): boolean => status < CLAIMED && items.length > 0;
const isFinished = (letter: Letter): boolean => letter.status !== UNREAD && !isOpen(letter);

/** The letters that a request names; with `isAll`, all that match `concerned`. */
function selected(player: Player, { ids, isAll }: game.EmailIds, concerned: (letter: Letter) => boolean): Letter[] {
  const found = letters(player).filter((letter) => (isAll ? concerned(letter) : ids.includes(letter.id)));
  must(found.length > 0, '邮件不存在或已过期');
  return found;
}

const changed = (letters: readonly Letter[]) => ({ emailIds: { ids: letters.map(({ id }) => id) } });

/** The player's mail, with attached items. */
export const mail: Feature = {
  state: (player) => ({
    emailNoRead: letters(player).filter(({ status }) => status === UNREAD).length,
    emailNoClaim: letters(player).filter(isOpen).length,
  }),

  routes: {
    'POST email': (player) => ({
      emailList: {
        list: letters(player).map((letter) => ({ ...letter, items: letter.items.map(([id, num]) => ({ id, num })) })),
      },
    }),

    'POST email/reade'(player, request) {
      const read = selected(player, request, ({ status }) => status === UNREAD);
      for (const letter of read) letter.status = Math.max(READ, letter.status);
      return changed(read);
    },

    'POST email/reward'(player, request) {
      const claimed = selected(player, request, (letter) => letter.status === UNREAD || isOpen(letter));
      const items = claimed.filter(isOpen).flatMap((letter) => letter.items);
      must(fits(player, items), '装备背包已满', EGAME_ERROR_CODE.BAG_EQUIPMENT_NO_POSITION);
      for (const letter of claimed) letter.status = CLAIMED;
      give(player, items);
      return changed(claimed);
    },

    'POST email/del'(player, request) {
      const gone = selected(player, request, isFinished);
      must(!gone.some(isOpen), '请先领取附件');
      own(player).letters = letters(player).filter((letter) => !gone.includes(letter));
      return changed(gone);
    },
  },
};

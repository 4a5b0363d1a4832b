import type { game } from '#proto';
import { CHANNEL, EMOJI_ALL_NUM } from '#shell/rules/chat';
import { isBlank } from '#shell/text/isBlank';
import { TrieUtil } from '#shell/text/TrieUtil';
import { Channel, readNew } from '../Channel.ts';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import type { World } from '../World.ts';
import { neighbours } from './neighbours.ts';
import { playerAvatar, playerName } from './player.ts';
import { wornBy } from './titles.ts';

const messages = new Channel<game.MsgOfChat>('chat');
const MOST_CHARACTERS = 60;
/** Minimum seconds between a player's text messages; the client enforces 5 by its own clock. */
const PAUSE = 4;
/** Emoji are exempt from that pause. */
const EMOJI_PER_SECOND = 3;
/** An emoji is sent as a message of the form "[:1:]". */
const EMOJI = /^\[:(\d+):\]$/;
/** The number of earlier messages that a new player receives. */
const HISTORY = 30;
/** Seconds of silence after which a bot writes, by the author of the last message. */
const SILENCE = { afterPlayer: 20, afterNeighbour: 1800 };

/** The ages, in seconds, of the bot messages with which a new server's chat starts. */
const FIRST_MESSAGE_AGES = [6200, 4100, 2500, 900];

const own = section('chat', ({ world }) => ({
  last: messages.idBefore(world, HISTORY),
  spokeAt: 0,
  emoji: { second: 0, sent: 0 },
}));

function checkEmoji(player: Player, number: string): void {
  must(!number.startsWith('0') && Number(number) <= EMOJI_ALL_NUM, '请求无法识别');
  const { second, sent } = own(player).emoji;
  const sentThisSecond = second === player.now ? sent : 0;
  must(sentThisSecond < EMOJI_PER_SECOND, '发言过快, 请稍后再尝试');
  own(player).emoji = { second: player.now, sent: sentThisSecond + 1 };
}

function checkText(player: Player, content: string): void {
  must(!isBlank(content), '消息不能为空');
  must([...content].length <= MOST_CHARACTERS, '消息过长');
  must(!/\p{Cc}/u.test(content), '请求无法识别'); // no line breaks or other control characters
  must(player.now - own(player).spokeAt >= PAUSE, '发言过快, 请5秒后再尝试');
  own(player).spokeAt = player.now;
}

/** Posts a bot message after a silence, and fills an empty chat with a few older ones. */
function fillSilence(world: World): void {
  const now = world.now();
  const last = messages.newest(world);
  if (!last) for (const ago of FIRST_MESSAGE_AGES) postBotMessage(world, now - ago);
  const silence = (last?.suid ?? -1) < 0 ? SILENCE.afterNeighbour : SILENCE.afterPlayer;
  if (last && now - (last.timestamp ?? 0) >= silence) postBotMessage(world, now);
}

/** Bots have no account, so their user ids are negative. */
function postBotMessage(world: World, timestamp: number): void {
  const last = messages.newest(world)?.name;
  const others = neighbours.filter(({ name }) => name !== last);
  const speaker = others[timestamp % others.length] ?? neighbours[0];
  const { name, avatar, lines } = speaker;
  const content = lines[Math.floor(timestamp / 60) % lines.length] ?? lines[0];
  messages.post(world, { suid: -1 - neighbours.indexOf(speaker), name, avatar, content, timestamp });
}

/** The server-wide chat. */
export const chat: Feature = {
  afterRequest(player) {
    fillSilence(player.world);
    const list = readNew(player.world, messages, own(player));
    return list.length > 0 ? { chatList: { list } } : undefined;
  },

  routes: {
    'POST chat/send'(player, { content = '', channel }) {
      must(channel === CHANNEL, '请求无法识别');
      const emoji = EMOJI.exec(content)?.[1];
      if (emoji) checkEmoji(player, emoji);
      else checkText(player, content);
      messages.post(player.world, {
        suid: player.id,
        name: playerName(player),
        avatar: playerAvatar(player),
        title: wornBy(player),
        content: TrieUtil.replace(content),
        timestamp: player.now,
      });
      return undefined;
    },
  },
};

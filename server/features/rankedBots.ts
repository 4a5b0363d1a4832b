import { SeedRandom } from '#shell/data/SeedRandom';
import { DAY } from '#shell/rules/durations';
import { PlayerAvatarJson } from '#shell/tables/PlayerAvatarJson';
import type { RankedRow } from '#shell/tables/RankedJson';
import '../tables.ts';
import type { BoardEntry } from './Board.ts';

const MATCHES_A_DAY = 2;
/** A tier's title has this id plus the tier. */
const TITLES = 500000;

const MANNERS = [
  ...['暴走', '佛系', '快乐', '沉默', '追风', '摸鱼', '半糖', '冰镇', '微辣', '隔壁', '旅行', '早起', '夜行', '圆滚滚'],
  ...['迷路的', '爱睡的', '会飞的', '没带伞的', '想下班的', '老', '小', '阿', '大'],
];
const NOUNS = [
  ...['狐狸', '松鼠', '栗子', '河豚', '土豆', '团子', '年糕', '船长', '橘猫', '柴犬', '弓手', '蘑菇', '骑士', '麻薯'],
  ...['云雀', '海螺', '刺猬', '南瓜', '猎人', '石匠', '豆包', '鲸鱼'],
];

/** The start and end of a round, and the time for which scores are wanted, in server seconds. */
interface Progress {
  start: number;
  end: number;
  now: number;
}

/** Bots that fill a ranked group. A group always has the same bots, and their scores only grow. */
export function rankedBots(group: number, tier: RankedRow, count: number, progress: Progress): BoardEntry[] {
  return Array.from({ length: count }, (_, i) => {
    const chance = new SeedRandom((group * 7919 + i * 104729) % 233280);
    chance.random(); // similar seeds start with similar numbers
    return {
      suid: -1000 - i,
      nickName: nameOf(group, i),
      avatar: PlayerAvatarJson.jsonData[Math.floor(chance.range(0, PlayerAvatarJson.jsonData.length))]?.id ?? 0,
      title: chance.random() < 0.4 ? TITLES + Math.ceil(chance.range(0, tier.ranked)) : 0,
      score: scoreOf(chance, tier.robotAddScore, progress),
    };
  });
}

function nameOf(group: number, i: number): string {
  // 17 is coprime to the number of pairs, so the names within a group differ.
  const at = (group * 31 + i * 17) % (MANNERS.length * NOUNS.length);
  return `${MANNERS[at % MANNERS.length]}${NOUNS[Math.floor(at / MANNERS.length)]}`;
}

/** A bot's score so far: it has a random skill and a random number of matches, spread over the round. */
function scoreOf(chance: SeedRandom, [low, high]: [number, number], { start, end, now }: Progress): number {
  const most = Math.ceil((end - start) / DAY) * MATCHES_A_DAY;
  const matches = Math.ceil(most * chance.random());
  const skill = chance.random();
  let score = 0;
  for (let match = 0; match < matches; match++) {
    const playedAt = start + ((end - start) * (match + chance.random())) / matches;
    const luck = chance.random();
    if (playedAt <= now) score += Math.round(low + (high - low) * (0.7 * skill + 0.3 * luck));
  }
  return score;
}

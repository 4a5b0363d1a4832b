import { SeedRandom } from '#shell/data/SeedRandom';
import { DAY, HOUR } from '#shell/rules/durations';
import type { BoardEntry } from './Board.ts';
import type { Run } from './events.ts';
import { neighbours } from './neighbours.ts';

// Bots that fill the ball's ranking. Their scores depend only on the run and the time, so all players see the same.

const FIRST = '晚风 半糖 柠檬 星河 小熊 北岸 橘子 拾光 青柠 云朵 月亮 松间 南瓜 奶茶 雨后 汽水'.split(' ');
const SECOND = '少年 不加冰 同学 大王 旅人 先生 小姐 爱吃鱼 家的猫 不睡觉 骑士 船长 小队长 要加油 本人 来也'.split(' ');
const COUNT = 90;
/** Odd, so that it is coprime to the number of name pairs and no name repeats. */
const STEP = 37;

/** The best bot's charm at the end of a run, and the factor from each bot to the next. */
const BEST = 15000;
const FALL = 0.94;
/** The index of the first of the camp's neighbours among the bots, and the interval between them. */
const NEIGHBOUR_INTERVAL = 4;
/** The highest hero avatar; 0 is the default avatar. */
const AVATARS = 26;

/** The hours of the day between which bots gain charm. */
const OPEN: [from: number, to: number] = [9, 24];

function nameOf(bot: number, seed: number): string {
  const pair = (seed + STEP * bot) % (FIRST.length * SECOND.length);
  return `${FIRST[pair % FIRST.length]}${SECOND[Math.floor(pair / FIRST.length)]}`;
}

/** A bot's charm at `now`: once a day it gains a random share of its final score `best`. */
function charmAt({ startTime, endTime }: Run, now: number, best: number, random: SeedRandom): number {
  let [gained, sum] = [0, 0];
  for (let day = endTime - DAY * Math.ceil((endTime - startTime) / DAY); day < endTime; day += DAY) {
    const share = random.range(0.4, 1.6);
    const comesAt = day + HOUR * random.range(...OPEN);
    sum += share;
    if (comesAt <= now) gained += share;
  }
  return 10 * Math.round((best * gained) / sum / 10);
}

/** Returns the bots that have gained any charm by `now`. */
export function botsAt(run: Run, now: number): BoardEntry[] {
  const week = Math.floor(run.endTime / DAY);
  const bots = Array.from({ length: COUNT }, (_, i): BoardEntry => {
    const random = new SeedRandom(7919 * (i + 1) + week);
    random.random(); // the first number is correlated with the seed
    const best = BEST * FALL ** i * random.range(0.85, 1.1);
    const { name, avatar } = neighbours[(i - NEIGHBOUR_INTERVAL) / NEIGHBOUR_INTERVAL] ?? {
      name: nameOf(i, week),
      avatar: Math.floor(random.range(0, AVATARS + 1)),
    };
    return { suid: -1 - i, nickName: name, avatar, title: 0, score: charmAt(run, now, best, random) };
  });
  return bots.filter(({ score }) => score > 0);
}

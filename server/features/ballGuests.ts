import { SeedRandom } from '#shell/data/SeedRandom';
import { DAY, HOUR } from '#shell/rules/durations';
import type { Placed } from './Board.ts';
import type { Run } from './events.ts';
import { neighbours } from './neighbours.ts';

/**
 * Guests of the ball, who keep a lonely server company: at any moment the same for everybody, and livelier in the evening.
 */

const FIRST = '晚风 半糖 柠檬 星河 小熊 北岸 橘子 拾光 青柠 云朵 月亮 松间 南瓜 奶茶 雨后 汽水'.split(' ');
const SECOND = '少年 不加冰 同学 大王 旅人 先生 小姐 爱吃鱼 家的猫 不睡觉 骑士 船长 小队长 要加油 本人 来也'.split(' ');
const COUNT = 90;
/** The names go through all pairs when every step is odd. */
const STEP = 37;

/** Charm of the best guest by the end, and how much less each of the following has. */
const BEST = 15000;
const FALL = 0.94;
/** Every so many-th is somebody from around the camp. */
const FRIEND = 4;
/** Avatars of heroes; 0 is the one that everybody has. */
const AVATARS = 26;

/** Hours between which somebody comes by. */
const OPEN: [from: number, to: number] = [9, 24];

function nameOf(guest: number, seed: number): string {
  const pair = (seed + STEP * guest) % (FIRST.length * SECOND.length);
  return `${FIRST[pair % FIRST.length]}${SECOND[Math.floor(pair / FIRST.length)]}`;
}

/** Everybody dances once a day, some better than others. */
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

/** Those who have any charm yet. */
export function guestsAt(run: Run, now: number): Placed[] {
  const week = Math.floor(run.endTime / DAY);
  const guests = Array.from({ length: COUNT }, (_, i): Placed => {
    const random = new SeedRandom(7919 * (i + 1) + week);
    random.random(); // the first number still resembles the seed
    const best = BEST * FALL ** i * random.range(0.85, 1.1);
    const { name, avatar } = neighbours[(i - FRIEND) / FRIEND] ?? {
      name: nameOf(i, week),
      avatar: Math.floor(random.range(0, AVATARS + 1)),
    };
    return { suid: -1 - i, nickName: name, avatar, title: 0, score: charmAt(run, now, best, random) };
  });
  return guests.filter(({ score }) => score > 0);
}

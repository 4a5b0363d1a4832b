import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, describe, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY, HOUR, MINUTE, WEEK } from '#shell/rules/durations';
import { offerSeconds } from '#shell/rules/tavern';
import { createServer, type Services } from './createServer.ts';
import { deleteData } from './deleteData.testing.ts';
import { seasonedPlayer } from './seasonedPlayer.testing.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

const { DIAMOND, ExploreGem2, GOLD, HeroUpCoin, LuckyCoin, MeiliScore, WuhuiVoucher } = EItemID;
const HEROES = [1, 2, 3];
/** A gift pack that is free once a week. */
const WEEKLY_GIFT = 32101;
const WEDNESDAY = new Date(2026, 0, 14, 12).getTime() / 1000;

/** The machine's clock, in seconds. */
let time: number;
let services: Services;
let anna: TestPlayer;

const open = (data = ':memory:') => createServer({ data, developer: true, now: () => time * 1000 });

beforeEach(async () => {
  time = WEDNESDAY;
  services = open();
  const shards = Object.fromEntries(HEROES.map((hero) => [103000 + hero, 200]));
  anna = await seasonedPlayer(services, { chapters: 10, items: { ...shards, [HeroUpCoin]: 90000, [ExploreGem2]: 30 } });
});

const beat = () => anna.post('heartbeat', game.ReqHeartbeat.create());
const enterStage = () => anna.post('stage/enter', game.EnterStage.create({ targetStage: 1, targetLvl: 1 }));
const say = (content: string) => anna.post('chat/send', game.ReqChat.create({ content, channel: 1 }));
const watchAd = () => anna.post('stamina/recover', game.StaminaRecover.create({ reType: 2 }));
const claimIdle = () => anna.post('afk', game.ReqId.create());
const takeGift = () => anna.post('shop/buy', game.ShopBuy.create({ itemId: WEEKLY_GIFT, num: 1 }));
const settleTeam = () => anna.post('adventure/settle', game.ReqId.create({ id: 1 }));
const gain = (id: EItemID, num: number) => anna.post('bag/dev/give', game.GiveItem.create({ items: [{ id, num }] }));
const letters = async (title: string) =>
  (await anna.post('email', game.ReqId.create())).data?.emailList?.list.filter((letter) => letter.title === title);

/** Repeats a request until it is refused. */
async function exhaust(request: () => Promise<game.BaseRes>): Promise<void> {
  while ((await request()).data);
}

type Step = () => Promise<unknown>;

describe.each([1, 60])('after a clock that was %d days ahead', (days) => {
  it.each<[what: string, whileAhead: Step, setRight: Step]>([
    [
      'stamina regenerates',
      () => exhaust(enterStage),
      async () => {
        await beat();
        const { stamina = 0 } = anna.state.stamina ?? {};
        time += HOUR;
        await beat();
        expect(anna.state.stamina?.stamina).toBe(stamina + 10);
      },
    ],
    ['the chat is open', () => say('一'), async () => expect((await say('二')).data).toBeDefined()],
    [
      'idle rewards grow again, and are not paid at once',
      claimIdle,
      async () => {
        expect((await claimIdle()).msg).toBe('游历时间不足');
        time += HOUR;
        const gold = anna.held(GOLD);
        expect((await claimIdle()).data).toBeDefined();
        expect(anna.held(GOLD)).toBeGreaterThan(gold);
      },
    ],
    [
      'daily counts stand for that day, and start again on the next',
      () => exhaust(watchAd),
      async () => {
        expect((await watchAd()).msg).toBe('今日次数已用完');
        time += DAY;
        expect((await watchAd()).data).toBeDefined();
      },
    ],
    [
      'weekly counts start again with the next week',
      () => exhaust(takeGift),
      async () => {
        expect((await takeGift()).data).toBeUndefined();
        time += WEEK;
        expect((await takeGift()).data).toBeDefined();
      },
    ],
    [
      "the tavern's offer expires in time",
      () => anna.post('hero/gacha', game.ReqGacha.create({ gacha: true, isAdRefresh: true })),
      async () => {
        await beat();
        expect(anna.state.respGacha?.refreshAt).toBeLessThanOrEqual(time + offerSeconds());
      },
    ],
    [
      'a team returns in time',
      async () => {
        for (const heroId of HEROES)
          await exhaust(() => anna.post('hero/lvl/up', game.ReqHeroLevelUp.create({ heroId })));
        await anna.post('adventure/go', game.ReqAdventure.create({ id: 1, heros: HEROES }));
      },
      async () => {
        expect((await settleTeam()).msg).toBe('探险尚未完成');
        time += 5 * MINUTE;
        expect((await settleTeam()).data).toBeDefined();
      },
    ],
    [
      "a new player's programme begins",
      async () => {
        anna = await new TestPlayer(services, 'ben').enter();
      },
      async () => {
        await beat();
        const { endTime = 0, taskRecord = {} } = anna.state.sevenDayTask ?? {};
        expect([endTime <= time + WEEK, Object.keys(taskRecord).length > 0]).toEqual([true, true]);
      },
    ],
  ])('%s', async (_, whileAhead, setRight) => {
    time += days * DAY;
    await anna.enter();
    await whileAhead();
    time -= days * DAY;
    await setRight();
  });
});

it('pays no event reward and no starting items again when the clock is set back over the start of a run', async () => {
  const items = () => [WuhuiVoucher, LuckyCoin, DIAMOND].map((id) => anna.held(id));
  await gain(MeiliScore, 100_000);
  time += WEEK;
  await anna.enter();
  expect(await letters('活动排名奖励')).toHaveLength(1);
  const before = items();
  time -= WEEK;
  await beat();
  expect(items()).toEqual(before);
  time += WEEK;
  await beat();
  expect(await letters('活动排名奖励')).toHaveLength(1);
});

it('opens the ranked matches within days of a first start with a clock that was ahead', async () => {
  const data = mkdtempSync(join(tmpdir(), 'services-'));
  time += 60 * DAY;
  services = open(data);
  await seasonedPlayer(services, { items: { [EItemID.EXP]: 1e6 } });
  services.close();

  time -= 60 * DAY;
  services = open(data);
  anna = await new TestPlayer(services, 'anna').enter();
  const { roundStart = 0, serverOpen } = anna.state.rankedMatchSeason ?? {};
  expect([serverOpen, roundStart < time + WEEK]).toEqual([time, true]);
  time = roundStart;
  expect((await anna.post('ranked-match/enter', game.ReqRankedMatchEnter.create())).data).toBeDefined();
  services.close();
  deleteData(data);
});

it.each<[string, seconds: number, meanwhile: Step]>([
  ['corrected by seconds', 10, beat],
  ['set back and forth while the player is away', 5 * DAY, () => new TestPlayer(services, 'ben').enter()],
])('begins no day twice when the clock is %s', async (_, seconds, meanwhile) => {
  time = new Date(2026, 0, 15).getTime() / 1000;
  await exhaust(watchAd);
  time -= seconds;
  await meanwhile();
  time += seconds;
  expect((await watchAd()).data).toBeUndefined();
});

it('keeps the deadlines while the machine has not set its clock yet', async () => {
  const deadlines = async () => {
    await anna.enter();
    return [anna.state.sevenDayTask?.endTime, anna.state.rankedMatchSeason?.serverOpen];
  };
  const before = await deadlines();
  time = MINUTE;
  await deadlines();
  time = WEDNESDAY;
  expect(await deadlines()).toEqual(before);
});

/*
 * Checks that game time, and with it what players own and may claim, holds up when the machine's
 * clock is wrong and later corrected. Two variables drive the tests: changing `time` alone sets
 * the clock, while pass() moves it together with the uptime, as real time does. Each test starts
 * on a Monday morning with a server in memory and a seasoned player; `services` and `anna` can be
 * replaced, since the request helpers read them at the moment of the call. The last tests measure
 * World directly and show the arithmetic behind the rest.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { DAY, HOUR, MINUTE, WEEK } from '#shell/rules/durations';
import { offerSeconds } from '#shell/rules/tavern';
import { createServer, type Services } from './createServer.ts';
import { deleteData } from './deleteData.testing.ts';
import { Store } from './Store.ts';
import { seasonedPlayer } from './seasonedPlayer.testing.ts';
import { TestPlayer } from './TestPlayer.testing.ts';
import { World } from './World.ts';

const { DIAMOND, ExploreGem2, GOLD, HeroUpCoin, LuckyCoin, MeiliScore, WuhuiVoucher } = EItemID;
const HEROES = [1, 2, 3];
/** A gift pack that is free once a week. */
const WEEKLY_GIFT = 32101;
const [EVENT_PASS, FUND_PASS] = [10001901, 28];
const MONDAY = new Date(2026, 0, 12, 10).getTime() / 1000;

/** The machine's clock and the time that has really passed, in seconds. */
let time: number;
let passed: number;
let services: Services;
let anna: TestPlayer;

/**
 * Both functions read the variables at each call, so a server that is already open follows later
 * changes.
 */
const source = { now: () => time * 1000, uptime: () => passed * 1000 };
const open = (data = ':memory:') => createServer({ data, developer: true, ...source });

/** A folder for a database that survives restarts. It is deleted after the test. */
function dataFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'services-'));
  // `services` is read when the test ends, so this closes the server opened last, before its
  // database is deleted.
  onTestFinished(() => {
    services.close();
    deleteData(folder);
  });
  return folder;
}

function pass(seconds: number): void {
  time += seconds;
  passed += seconds;
}

beforeEach(async () => {
  time = MONDAY;
  passed = 0;
  // Keeps the warnings about a clock set back out of the output and records them; the test of the
  // lead counts them.
  vi.spyOn(console, 'warn').mockReturnValue();
  services = open();
  const shards = Object.fromEntries(HEROES.map((hero) => [103000 + hero, 200]));
  anna = await seasonedPlayer(services, { chapters: 10, items: { ...shards, [HeroUpCoin]: 90000, [ExploreGem2]: 30 } });
});
afterEach(() => {
  vi.restoreAllMocks();
  // Undoes the time zone that startIn sets.
  vi.unstubAllEnvs();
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
  // A refusal carries no `data`, which ends the loop. The request must run out at some point, or
  // the test would hang.
  while ((await request()).data);
}

type Step = () => Promise<unknown>;

// The game's time runs at half speed after such a clock, so everything may take twice as long as usual.
describe.each([
  ['8 hours', 8 * HOUR],
  ['a day', DAY],
  ['60 days', 60 * DAY],
])('after a clock that was %s ahead', (_, ahead) => {
  it.each<[what: string, whileAhead: Step, setRight: Step]>([
    [
      'stamina regenerates',
      () => exhaust(enterStage),
      async () => {
        await beat();
        // The baseline is taken once the clock is right again. With a lead of 8 hours or more, the
        // two hours below count as one game hour, in which 10 points grow back.
        const { stamina = 0 } = anna.state.stamina ?? {};
        pass(2 * HOUR);
        await beat();
        expect(anna.state.stamina?.stamina).toBe(stamina + 10);
      },
    ],
    [
      'the chat is open',
      () => say('一'),
      async () => {
        pass(8);
        expect((await say('二')).data).toBeDefined();
      },
    ],
    [
      'idle rewards grow again, and are not paid at once',
      claimIdle,
      async () => {
        // No game time has passed since the claim made while the clock was ahead, so a refusal is
        // due first.
        expect((await claimIdle()).msg).toBe('游历时间不足');
        pass(2 * HOUR);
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
        // Even at half speed two days hold one full game day, so a midnight lies in between
        // whatever the lead.
        pass(2 * DAY);
        expect((await watchAd()).data).toBeDefined();
      },
    ],
    [
      'weekly counts start again with the next week',
      () => exhaust(takeGift),
      async () => {
        expect((await takeGift()).data).toBeUndefined();
        pass(2 * WEEK);
        expect((await takeGift()).data).toBeDefined();
      },
    ],
    [
      "the tavern's offer expires in time",
      () => anna.post('hero/gacha', game.ReqGacha.create({ gacha: true, isAdRefresh: true })),
      async () => {
        await beat();
        // The bound is one full offer from the current game time. An expiry reckoned from a time
        // far ahead of it would exceed this.
        expect(anna.state.respGacha?.refreshAt).toBeLessThanOrEqual(services.world.now() + offerSeconds());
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
        // The refusal shows that the team is still out; the ten minutes then count as five.
        expect((await settleTeam()).msg).toBe('探险尚未完成');
        pass(10 * MINUTE);
        expect((await settleTeam()).data).toBeDefined();
      },
    ],
    [
      "a new player's programme begins",
      async () => {
        // Replaces `anna`, so that beat() and `anna.state` in the next step belong to the new
        // player, whose first login falls in the time ahead.
        anna = await new TestPlayer(services, 'ben').enter();
      },
      async () => {
        await beat();
        const { endTime = 0, taskRecord = {} } = anna.state.sevenDayTask ?? {};
        expect([endTime <= services.world.now() + WEEK, Object.keys(taskRecord).length > 0]).toEqual([true, true]);
      },
    ],
  ])('%s', async (_, whileAhead, setRight) => {
    // No time passes between the two settings of the clock, so the game time leads by the whole of
    // `ahead` when setRight begins.
    time += ahead;
    await anna.enter();
    await whileAhead();
    time -= ahead;
    await setRight();
  });
});

describe('nothing is paid twice, and nothing bought is lost or shortened,', () => {
  const event = () => Object.values(anna.state.activityMap?.map ?? {})[0]?.group;

  async function buy(itemId: number): Promise<void> {
    const { data } = await anna.post('shop/third-pay', game.ShopBuy.create({ itemId }));
    // An order counts as paid only after a moment, so its status is asked three seconds later.
    pass(3);
    await anna.post('purchase/status', game.Purchase.create({ sn: data?.purchase?.sn }));
  }

  /** Does on a Monday what the clock could undo. */
  async function playMonday(): Promise<void> {
    // Gives the idle rewards time to grow before claimIdle. The login that follows fetches the
    // state from which event() takes its ids.
    pass(3 * HOUR);
    await anna.enter();
    await buy(EVENT_PASS);
    await buy(FUND_PASS);
    await anna.post('activity/signRwd', game.ReqActivity.create({ entityId: event()?.sign?.entityId }));
    await claimIdle();
  }

  /** The state that a page receives when it starts. */
  async function wholeState(): Promise<Partial<game.BaseData>> {
    // Told sends a client that already knows something the changes alone, so a fresh client of the
    // same account is needed for the full state. The chat list is left out of the comparison.
    const { chatList, ...state } = (await new TestPlayer(services, 'anna').enter()).state;
    return state;
  }

  it.each([
    ['an hour', HOUR],
    ['a day', DAY],
    ['a week', WEEK],
    ['31 days', 31 * DAY],
    ['56 years, as before it is set,', MONDAY],
  ])('when the clock is behind by %s for one heartbeat', async (_, behind) => {
    await playMonday();
    const before = await wholeState();
    await anna.enter();
    // In the last row the clock goes from MONDAY plus 3 hours and 6 seconds to 10806, three hours
    // into 1970.
    time -= behind;
    await beat();
    time += behind;
    expect(await wholeState()).toEqual(before);
  });

  // The first number is how far the clock is set back while the server runs, the second how far it
  // is still behind at the restart.
  it.each([
    ['28 days', 'right', 28 * DAY, 0],
    ['11 years', '10 minutes behind', 11 * 365 * DAY, 10 * MINUTE],
    ['11 years', '8 hours behind', 11 * 365 * DAY, 8 * HOUR],
  ])('when the clock is behind by %s, and after a restart %s', async (_, __, behind, after) => {
    const data = dataFolder();
    services = open(data);
    anna = await seasonedPlayer(services, { chapters: 10 });
    await playMonday();
    const before = await wholeState();
    await anna.enter();
    time -= behind;
    await beat();
    services.close();
    // Stands between close and open, so the new server meets the changed clock with nothing but
    // the stored data to go by.
    time += behind - after;
    services = open(data);
    expect(await wholeState()).toEqual(before);
  });

  it('when the server moves from Shanghai to New York', async () => {
    const data = dataFolder();
    const startIn = async (zone: string) => {
      vi.stubEnv('TZ', zone);
      vi.resetModules(); // they cache the dates of the events
      // The createServer imported at the top would keep the modules, and so the dates, of the
      // first zone.
      services = (await import('./createServer.ts')).createServer({ data, developer: true, ...source });
    };
    await startIn('Asia/Shanghai');
    // Must follow startIn, because Date uses the zone set there. 7:00 on Monday in Shanghai is
    // 18:00 on Sunday in New York, so after the three hours of playMonday the move leads back to
    // Sunday, 21:00, and the loop below crosses into Monday again.
    time = new Date(2026, 0, 12, 7).getTime() / 1000;
    anna = await seasonedPlayer(services, { chapters: 10 });
    await playMonday();
    const owned = () => [
      ...[anna.held(WuhuiVoucher), anna.held(LuckyCoin), anna.held(DIAMOND)],
      ...[event()?.fund?.isBuy, anna.state.fundMap?.fundMap[2], anna.state.sevenDayTask?.endTime],
    ];
    const before = owned();
    services.close();

    await startIn('America/New_York');
    anna = new TestPlayer(services, 'anna');
    for (let hours = 0; hours < 48; hours += 8) {
      await anna.enter();
      expect(owned(), `after ${hours} hours`).toEqual(before);
      pass(8 * HOUR);
    }
  });

  it('when the clock is set back over the start of an event and again forward', async () => {
    const items = () => [WuhuiVoucher, LuckyCoin, DIAMOND].map((id) => anna.held(id));
    await gain(MeiliScore, 100_000);
    pass(WEEK);
    await anna.enter();
    expect(await letters('活动排名奖励')).toHaveLength(1);
    const before = items();
    // Goes back to before the ranking letter and forward again. A second payout would show as a
    // second letter.
    time -= WEEK;
    await beat();
    expect(items()).toEqual(before);
    time += WEEK;
    await beat();
    expect(await letters('活动排名奖励')).toHaveLength(1);
  });
});

it('opens the ranked matches within days of a first start with a clock that was ahead', async () => {
  const data = dataFolder();
  time += 60 * DAY;
  services = open(data);
  await seasonedPlayer(services, { items: { [EItemID.EXP]: 1e6 } });
  services.close();

  time -= 60 * DAY;
  services = open(data);
  anna = await new TestPlayer(services, 'anna').enter();
  const { roundStart = 0 } = anna.state.rankedMatchSeason ?? {};
  const wait = roundStart - services.world.now();
  expect(wait).toBeLessThan(WEEK);
  // Game time may run at half speed, so a wait of one day can take two.
  pass(2 * wait);
  expect((await anna.post('ranked-match/enter', game.ReqRankedMatchEnter.create())).data).toBeDefined();
});

it.each<[string, seconds: number, meanwhile: Step]>([
  ['corrected by seconds', 10, beat],
  ['set back and forth while the player is away', 5 * DAY, () => new TestPlayer(services, 'ben').enter()],
])('begins no day twice when the clock is %s', async (_, seconds, meanwhile) => {
  // Midnight: the ads used up belong to the day just begun. Ten seconds back, the clock shows
  // 23:59:50 of the day before; if game time followed it, the same day would begin again with a
  // new count.
  time = new Date(2026, 0, 15).getTime() / 1000;
  await exhaust(watchAd);
  time -= seconds;
  await meanwhile();
  time += seconds;
  expect((await watchAd()).data).toBeUndefined();
});

it('makes up for a lead at half speed, or at once when the clock is set forward, and keeps whole weeks of it', () => {
  // In hours. In the second step 8 hours pass and 4 count, so the lead falls from 8 to 4. In the
  // fourth, a lead of 1 is used up after 2 of the 3 hours. In the last, 58 days shrink to 56,
  // which are eight whole weeks and stay.
  const steps: [set: number, passing: number, lead: number][] = [
    [-8, 0, 8],
    [0, 8, 4],
    [3, 0, 1],
    [0, 3, 0],
    [24, 0, 0],
    [-60 * 24, 0, 60 * 24],
    [0, 4 * 24, 58 * 24],
    [0, 30 * 24, 56 * 24],
  ];
  for (const [i, [set, passing, lead]] of steps.entries()) {
    time += set * HOUR;
    // Lets the server notice the set clock by itself, before the passing hours are added to it.
    services.world.now();
    pass(passing * HOUR);
    expect((services.world.now() - time) / HOUR, `after step ${i}`).toBe(lead);
  }
  // One warning for each of the two steps that set the clock back, by 8 hours and by 60 days.
  const line = [expect.stringMatching(/^The machine's clock was set back from .*$/)];
  expect(vi.mocked(console.warn).mock.calls).toEqual([line, line]);
});

it('counts the time while the server is off when a first start was eight weeks ahead', () => {
  const store = new Store(':memory:');
  time += 8 * WEEK;
  const before = new World(store, source).now();
  time -= 8 * WEEK;
  // Each new World on the same store is a restart. Calling now() also stores the reading from
  // which the next one goes on.
  new World(store, source).now();
  for (const seconds of [10 * HOUR, 10 * HOUR, 3 * WEEK]) {
    pass(seconds);
    new World(store, source).now();
  }
  expect(new World(store, source).now() - before).toBe(20 * HOUR + 3 * WEEK);
});

it('never runs back, nor at less than half speed, while the clock jumps for a month and the server restarts', () => {
  const store = new Store(':memory:');
  const chance = new SeedRandom(1);
  const start = () => {
    // The uptime begins at zero with each start, as in a new process, so a World cannot tell from
    // it how long the server was off.
    const startedAt = passed;
    return new World(store, { now: source.now, uptime: () => (passed - startedAt) * 1000 });
  };
  let world = start();
  for (let latest = world.now(); passed < 30 * DAY; latest = world.now()) {
    // Half of the entries are 0, so many rounds leave the clock alone.
    const largest = [0, 0, 0, MINUTE, 8 * HOUR, 5 * DAY][Math.floor(chance.range(0, 6))] ?? 0;
    time += chance.range(-largest, largest);
    if (chance.random() < 0.2) world = start(); // the old one is not closed, as after a kill
    const seconds = chance.range(0, 2 * HOUR);
    pass(seconds);
    // The minute is a tolerance: 3600 seconds must yield at least 1740. Below two minutes the
    // bound is 0, which still forbids running back.
    expect(world.now() - latest).toBeGreaterThanOrEqual(Math.max(0, seconds / 2 - MINUTE));
  }
});

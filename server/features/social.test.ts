/*
 * Runs the daily and weekly tasks, the first seven days, chat and letters through the server's own
 * routes, using a real in-memory server and test players. Each test starts with a fresh server and
 * one entered player, so progress does not leak between tests. The server reads its time from a
 * shared variable, which tests push forward by hand. Where a new day matters, the player enters
 * again after the push, and the checks read either the reply to a request or the player's
 * collected state. A refused request shows up as a reply without data, often checked by its
 * message.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import { initTableJsons } from '#shell/tables/store';
import { Channel } from '../Channel.ts';
import { createServer, type Services } from '../createServer.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

const { GOLD, DIAMOND } = EItemID;
/**
 * Months count from 0, so this is 9 January 2026, 04:00 UTC. The weekday matters: one day later is
 * still the same task week, and three days later is Monday.
 */
const FRIDAY = Date.UTC(2026, 0, 9, 4);
const HELMET = 300153;
/**
 * The first gift sells in round 1; the second is refused until round 2.
 */
const FREE_GIFTS = [20, 35] as const;

/** Small tables, so that balance changes do not break these tests. */
const table = (rows: object[]) => [{ client_key: 'id' }, ...rows];
// Imports are evaluated before this call, so these rows are set after '../tables.ts' has loaded
// and before the first server is created.
initTableJsons({
  OftenTask: table([
    { id: 1, type: 1, target: 1, recordType: 1, point: 60, reward: [[GOLD, 50]] },
    { id: 2, type: 1, target: 2, recordType: 19, point: 40, reward: [[GOLD, 70]] },
    { id: 20, type: 3, day: 1, target: 1, recordType: 1, point: 100, reward: [[GOLD, 50]] },
    { id: 28, type: 3, day: 2, target: 1, recordType: 1, point: 100, reward: [[GOLD, 50]] },
    { id: 10, type: 2, target: 2, recordType: 1, point: 30, reward: [[DIAMOND, 5]] },
  ]),
  OftenTaskReward: table([
    { id: 1, type: 1, point: 50, items: [[DIAMOND, 20]] },
    { id: 2, type: 1, point: 100, items: [[DIAMOND, 30]] },
  ]),
  SysEmail: table([
    { id: 1, title: '欢迎', content: '你好', expireDay: 30, items: [[GOLD, 300]] },
    { id: 4, title: '背包满啦', content: '在这里', expireDay: 30, items: [] },
  ]),
});

/**
 * In milliseconds, while DAY is in seconds, hence the factor 1000 wherever a test moves it. The
 * server gets a closure over this variable, so assigning to it changes the server's time at once.
 */
let now = FRIDAY;
let services: Services;
let player: TestPlayer;

beforeEach(async () => {
  now = FRIDAY;
  services = createServer({ data: ':memory:', developer: true, now: () => now });
  player = await new TestPlayer(services).enter();
});

describe('tasks', () => {
  // The type is 1 for daily and 2 for weekly. The number is a task id on the 'reward' route, but a
  // chest id on 'activity-reward'.
  const claim = (oType: number, num: number, what = 'reward') =>
    player.post(`often-task/${what}`, game.ReqOFReward.create({ oType, num }));
  const castBeastSkill = () =>
    player.post('task-record', game.ReqTaskRecord.create({ recordType: 19, recordValue: 1 }));

  // Entering the game already counts for record type 1, so task 1 can be claimed without further
  // action. Its 60 points reach chest 1 at 50, but not chest 2 at 100.
  it('are paid once when they are done, and their points open chests', async () => {
    expect((await claim(1, 2)).msg).toBe('任务尚未完成');
    expect((await claim(1, 1)).data?.dailyTask).toMatchObject({ taskReward: [1], point: 60 });
    expect(player.held(GOLD)).toBe(50);
    expect((await claim(1, 1)).data).toBeUndefined();
    expect((await claim(1, 1, 'activity-reward')).data?.dailyTask?.markList).toEqual([1]);
    expect((await claim(1, 2, 'activity-reward')).msg).toBe('活跃度不足');
    await castBeastSkill();
    // The keys are task ids and the values their progress: one entry for task 1, two casts for
    // task 2.
    expect((await castBeastSkill()).data?.dailyTask?.taskRecord).toEqual({ 1: 1, 2: 2 });
  });

  it('are reset at midnight, weekly ones on Monday', async () => {
    await claim(1, 1);
    now += DAY * 1000;
    await player.enter();
    // The count is 1 and not 0, because entering on the new day is itself recorded after the
    // reset.
    expect(player.state.dailyTask).toMatchObject({ taskRecord: { 1: 1 }, taskReward: [], point: 0 });
    // Weekly task 10 needs two entries: Friday's survived the daily reset and Saturday's completes
    // it.
    expect((await claim(2, 10)).data?.weekTask).toMatchObject({ taskRecord: { 10: 2 }, taskReward: [10], point: 30 });
    // Saturday plus two days is Monday, so the week starts over with this one entry.
    now += 2 * DAY * 1000;
    await player.enter();
    expect(player.state.weekTask).toMatchObject({ taskRecord: { 10: 1 }, taskReward: [], point: 0 });
  });
});

describe('the first seven days', () => {
  const claim = (num: number) => player.post('seven-day/reward', game.ReqOFReward.create({ oType: 3, num }));
  const sign = (day: number) => player.post('seven-sign/reward', game.ReqSevenSign.create({ day }));
  const pass = async (days: number) => {
    now += days * DAY * 1000;
    await player.enter();
  };

  it('unlock their tasks day by day, until they end', async () => {
    // Task 28 belongs to day 2, so it is still closed on the day the player starts.
    expect((await claim(28)).msg).toBe('任务尚未开启');
    await pass(1);
    expect((await claim(28)).data?.sevenDayTask).toMatchObject({ taskReward: [28], point: 100 });
    // Seven days have now passed in total. Task 20 was open from day 1 and was not claimed, so its
    // refusal comes from the end of the period and not from a repeated claim.
    await pass(6);
    expect((await claim(20)).msg).toBe('任务尚未开启');
  });

  it('offer starter gifts in two rounds, each once', async () => {
    const buy = (itemId: number) => player.post('shop/buy', game.ShopBuy.create({ itemId, num: 1 }));
    expect(player.state.starterGift).toMatchObject({ round: 1 });
    expect((await buy(FREE_GIFTS[1])).msg).toBe('商品已下架');
    expect((await buy(FREE_GIFTS[0])).data?.starterGift?.record).toMatchObject({ [FREE_GIFTS[0]]: 1 });
    expect((await buy(FREE_GIFTS[0])).data).toBeUndefined();
    await pass(3);
    expect(player.state.starterGift).toMatchObject({ round: 2 });
    expect((await buy(FREE_GIFTS[1])).data).toBeDefined();
    // Three days plus four make seven, when the second round is over. The end time is in seconds,
    // so the clock is divided by 1000.
    await pass(4);
    expect(player.state.starterGift?.endTime).toBeLessThanOrEqual(now / 1000);
  });

  it('allow one sign-in per day, and skip no day when the player is away', async () => {
    expect((await sign(1)).data?.sevenSign).toEqual({ day: 1, claimedDay: [1] });
    expect((await sign(2)).msg).toBe('今日已签到');
    // Three days pass after one sign-in, yet the next day to claim is 2, not 4: the day advances
    // by claims, not by the calendar.
    await pass(3);
    expect(player.state.sevenSign).toEqual({ day: 2, claimedDay: [1] });
    // The loop's update step also runs after day 7, so the clock is a day past the last sign-in.
    // The refusal below therefore cannot come from the limit of one sign-in per day.
    for (let day = 2; day <= 7; day++, await pass(1)) expect((await sign(day)).data).toBeDefined();
    expect(player.state.sevenSign).toMatchObject({ day: 7, claimedDay: [1, 2, 3, 4, 5, 6, 7] });
    expect((await sign(7)).data).toBeUndefined();
  });
});

describe('chat', () => {
  const say = (who: TestPlayer, content: string) => who.post('chat/send', game.ReqChat.create({ content, channel: 1 }));
  // Gives undefined when the reply has no chat list, which is how the tests recognise that nothing
  // new arrived.
  const said = ({ data }: game.BaseRes) => data?.chatList?.list.map(({ name, content }) => [name, content]);
  const beat = (who: TestPlayer) => who.post('heartbeat', game.ReqHeartbeat.create());

  it('delivers each message once and in order, and bots write after a silence', async () => {
    const other = await new TestPlayer(services, 'other').enter();
    expect(said(await say(player, '你好'))).toEqual([['勇者1', '你好']]);
    // Sent at the same moment as the text before it: emoji do not fall under the five-second wait
    // for text.
    expect(said(await say(player, '[:18:]'))).toEqual([['勇者1', '[:18:]']]);
    expect(said(await beat(other))).toEqual([
      ['勇者1', '你好'],
      ['勇者1', '[:18:]'],
    ]);
    expect(said(await beat(other))).toBeUndefined();
    // After 30 seconds without a message, the next heartbeat brings exactly one line, written by a
    // bot.
    now += 30_000;
    expect(said(await beat(other))).toHaveLength(1);
    expect(said(await beat(other))).toBeUndefined();
  });

  it('accepts a few emoji per second, and a flood of them does not push out the news', async () => {
    const news = new Channel<game.MsgOfMarquee>('news');
    const other = await new TestPlayer(services, 'other').enter();
    // Posting to a channel built here under the name 'news' reaches the other player's heartbeat
    // as a marquee.
    news.post(services.world, { marqueeId: 1, argStr: [] });
    let accepted = 0;
    // The clock stands still during these ten attempts, so they share one second and three pass.
    for (let i = 0; i < 10; i++) if ((await say(player, '[:1:]')).data) accepted++;
    expect(accepted).toBe(3);
    // One second between messages keeps each within the emoji limit. With the three above, 603 are
    // sent, more than the 500 that one reply delivers, while the single news item still arrives.
    for (let i = 0; i < 600; i++) {
      now += 1000;
      await say(player, '[:1:]');
    }
    const { data } = await beat(other);
    expect([data?.chatList?.list.length, data?.marqueeList?.list.length]).toEqual([500, 1]);
  });

  it('rejects empty, overlong and too frequent messages', async () => {
    // Blank text includes the wide ideographic space and zero-width characters, which an ordinary
    // check for emptiness could miss.
    for (const text of [' \u3000', '\u200b\u200d', '长'.repeat(61)])
      expect((await say(player, text)).data).toBeUndefined();
    await say(player, '一');
    expect((await say(player, '二')).msg).toBe('发言过快, 请5秒后再尝试');
    expect((await say(player, '[:19:]')).msg).toBe('请求无法识别');
    // Exactly five seconds after the accepted text is enough; the limit is inclusive.
    now += 5000;
    expect((await say(player, '二')).data).toBeDefined();
  });
});

describe('letters', () => {
  // Without ids the request covers all letters.
  const ask = (route: string, ids: number[] = []) =>
    player.post(`email/${route}`, game.EmailIds.create({ ids, isAll: ids.length === 0 }));

  it('are read, claimed once and deleted, but not with unclaimed items', async () => {
    expect(player.state).toMatchObject({ emailNoRead: 1, emailNoClaim: 1 });
    expect((await ask('del', [1])).msg).toBe('请先领取附件');
    expect((await ask('reade', [1])).data).toMatchObject({ emailIds: { ids: [1] }, emailNoRead: 0 });
    expect((await ask('reward')).data).toMatchObject({ emailIds: { ids: [1] }, emailNoClaim: 0 });
    expect(player.held(GOLD)).toBe(300);
    expect((await ask('reward', [1])).data?.gameResource).toBeUndefined();
    expect((await ask('del')).data?.emailIds?.ids).toEqual([1]);
    expect((await player.post('email', game.EmailCnd.create())).data?.emailList?.list).toEqual([]);
  });

  it('disappear when they expire', async () => {
    // The welcome letter lasts 30 days, so 31 days put it past its end.
    now += 31 * DAY * 1000;
    await player.enter();
    expect(player.state).toMatchObject({ emailNoRead: 0, emailNoClaim: 0 });
  });

  it('bring equipment that a full bag could not take, and keep it until there is room', async () => {
    const cells = player.state.equipmentBag?.num ?? 0;
    // One helmet more than the bag has cells, so exactly one goes into a letter.
    const items = [{ id: HELMET, num: cells + 1 }];
    const reply = await player.post('bag/dev/give', game.GiveItem.create({ items }));
    expect(reply.data?.noticePutEmailList?.list).toEqual([{ id: HELMET }]);
    expect((await ask('reward')).code).toBe(104124);
    await player.post('equipment/cut-single', game.ReqCutSingle.create({ entityId: [1] }));
    // Both letters are claimed now, which shows that the refused attempt had left the welcome
    // letter unclaimed too. The new letter has id 2 although its table row is 4: letter ids are
    // not table ids.
    expect((await ask('reward')).data?.emailIds?.ids).toEqual([1, 2]);
  });
});

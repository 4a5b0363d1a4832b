/*
 * Tests the task, mail, chat and new-player models without a server or a window. A manager test
 * calls `parseConf` first, then sends records with `push` and compares the query results. State is
 * shared through singletons, listeners and tables, so `beforeEach` renews all three and fixes the
 * server time. The managers are fetched through small functions, because an instance kept in a
 * constant would outlive that reset.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { barOf } from '#features/common/tasks/TaskWeek';
import type { MessageName } from '#proto';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { resetAllSingle } from '#shell/events/singleton';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { DAY } from '#shell/rules/durations';
import { initTableJsons } from '#shell/tables/store';
import { ChatManager } from './ChatManager.ts';
import { ChatUtil } from './ChatUtil.ts';
import { chatRows } from './chatRows.ts';
import { EMailControlType } from './MailConst.ts';
import { MailManager } from './MailManager.ts';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { ETaskType, TaskManager } from './TaskManager.ts';

const NOW = 1_750_000_000;

const table = (rows: object[]) => [{ client_key: 'id' }, ...rows];
/**
 * Each task needs a progress of 2; type 1 is daily, 2 weekly and 3 the new-player programme, whose
 * tasks have a `day`.
 */
const task = (id: number, type: number, day?: number) => ({ id, type, day, target: 2, point: 20, reward: [[1, 50]] });
const chest = (id: number, type: number, point: number) => ({ id, type, point, items: [[1, 25]] });

/** Emits a pushed message as the request channel does. */
const push = (name: MessageName, record: object, field = '') => eventer.emit(name, record, field);

beforeEach(() => {
  resetAllSingle();
  eventer.clear();
  initTableJsons({
    OftenTask: table([task(7, 1), task(2, 1), task(3, 1), task(10, 2), task(36, 3, 3), task(50, 3, 5)]),
    OftenTaskReward: table([
      chest(3, 1, 60),
      chest(1, 1, 20),
      chest(6, 2, 20),
      ...[100, 300, 500, 700, 900].map((point, i) => chest(11 + i, 3, point)),
    ]),
  });
  ServeTimeUtils.Instance.initServeTime(NOW);
});

describe('tasks', () => {
  const manager = () => TaskManager.getInstance();
  const states = () =>
    manager()
      .getTasks(ETaskType.daily)
      .map(({ id, state }) => [id, state]);

  it('are sorted by state, and the daily and weekly ones follow their own records', () => {
    manager().parseConf();
    const record = game.OftenTask.create({
      taskRecord: { 7: 3, 2: 2, 10: 2 },
      taskReward: [2],
      markList: [1],
      point: 45,
    });
    push(game.OftenTask.name, record, 'dailyTask');
    // Task 7 has 3 of 2 and is unclaimed, so its state 1 comes first; task 3 has no progress,
    // state 0; task 2 is in `taskReward`, state 2, and goes last.
    expect(states()).toEqual([
      [7, 1],
      [3, 0],
      [2, 2],
    ]);
    // Chest 1 is in `markList`, so it is claimed; chest 3 costs 60, more than the 45 points.
    expect(
      manager()
        .getBoxes(ETaskType.daily)
        .map(({ id, state }) => [id, state]),
    ).toEqual([
      [1, 2],
      [3, 0],
    ]);
    expect([manager().dailyPoint, manager().weekPoint, manager().isWeekRed()]).toEqual([45, 0, false]);
    // The same record under the other field name fills the weekly family, where task 10 has
    // reached 2 of 2.
    push(game.OftenTask.name, record, 'weekTask');
    expect([manager().weekPoint, manager().isWeekRed()]).toEqual([45, true]);
    manager().resetAllData();
    // The reset clears the progress but leaves the points at 45.
    expect([states().map(([, state]) => state), manager().dailyPoint]).toEqual([[0, 0, 0], 45]);
  });
});

describe('mails', () => {
  const mail = (id: number, status: number, createTime: number, items: object[] = []) =>
    game.Email.create({ id, status, createTime, items });
  const manager = () => MailManager.getInstance();
  const ids = (sorts = false) =>
    manager()
      .getMailList(sorts)
      .map(({ id }) => id);

  it('are sorted with unfinished ones first, and keep their order until the next sort', () => {
    manager().parseConf();
    const item = [{ id: 1, num: 5 }];
    const list = [mail(1, 1, 50), mail(2, 1, 10, item), mail(3, 0, 20), mail(4, 2, 60, item), mail(5, 0, 20)];
    push(game.EmailList.name, game.EmailList.create({ list }));
    // Mails 3 and 5 have status 0; mail 2 has status 1 but still holds items. Mails 4 and 1 count
    // as finished, the newer one first, 60 against 50.
    expect(ids(true)).toEqual([3, 5, 2, 4, 1]);
    // Id 99 belongs to no mail and changes nothing. Mail 3 becomes finished but moves to the end
    // only when the list is sorted.
    manager().refreshUpdateIds([3, 99], EMailControlType.recive);
    expect([ids(), ids(true)]).toEqual([
      [3, 5, 2, 4, 1],
      [5, 2, 4, 1, 3],
    ]);
    manager().refreshUpdateIds([4, 1, 3], EMailControlType.del);
    expect([ids(), manager().hasEmptyMail(), manager().hasReciveMail()]).toEqual([[5, 2], false, true]);
  });
});

describe('chat', () => {
  const message = (timestamp: number, suid = 1, content = '好') => game.MsgOfChat.create({ suid, timestamp, content });
  const receive = (...list: game.MsgOfChat[]) => push(game.ChatList.name, game.ChatList.create({ list }));
  const manager = () => ChatManager.getInstance();

  it('keeps the newest messages of the last week, and counts the unread ones', () => {
    manager().parseConf();
    // The messages arrive newest first; the latest 150 stay, oldest first, so the list starts at
    // `NOW` - 149.
    receive(...Array.from({ length: 200 }, (_, i) => message(NOW - i)));
    expect([manager().getChatList().length, manager().getChatList()[0]?.timestamp, manager().isRed()]).toEqual([
      150,
      NOW - 149,
      150,
    ]);
    manager().reSetReadChatTime(1);
    // Only `NOW` + 1 counts as unread: `NOW` is not newer than what was read, and 8 days is beyond
    // the week that is kept.
    receive(message(NOW), message(NOW + 1), message(NOW - 8 * DAY));
    expect(manager().isRed()).toBe(1);
    // The JSON round trip leaves plain data, and the reset makes `manager()` return a new instance
    // to load it into.
    const section = JSON.parse(JSON.stringify(manager().getSaveObj()));
    resetAllSingle();
    manager().setSaveObj(section);
    expect([manager().getChatList().length, manager().isRed()]).toEqual([150, 0]);
  });

  it('inserts the time after a pause, and the date for older days', () => {
    const noon = new Date(2025, 5, 15, 12).getTime() / 1000;
    const rows = chatRows(
      [
        message(noon - 4 * DAY),
        message(noon - 4 * DAY + 7200),
        message(noon),
        message(noon + 600),
        message(noon + 601),
      ],
      noon,
    );
    // The two messages from 4 days ago share a date separator at 01:00, 11 hours before noon: -4 *
    // 24 - 11 = -107. Noon gets a time row, noon + 600 does not because the pause must exceed 600,
    // and noon + 601 does.
    expect(rows.map((row) => (row.msg ? 'msg' : (row.time - noon) / 3600))).toEqual([
      -107,
      'msg',
      'msg',
      0,
      'msg',
      'msg',
      601 / 3600,
      'msg',
    ]);
  });

  it.each([
    ['[:3:]', 2],
    ['[:3:] ', 1],
    ['[:x:]', 1],
  ])('treats %s as an emoji only when it is the whole message', (content, type) => {
    expect(ChatUtil.getChatContentTypeFromChatStr(content)).toBe(type);
  });

  it('shows notices about the player first and once, then the others by priority', () => {
    initTableJsons({
      Marquee: table([
        { id: 1, order: 1, times: 1, content: '{param0}' },
        { id: 3, order: 2, times: 3, content: '{param0}' },
      ]),
    });
    GameData.getInstance().userId = '7';
    manager().parseConf();
    const notice = (marqueeId: number, suid: number, timestamp: number) =>
      game.MsgOfMarquee.create({ marqueeId, suid, timestamp, argStr: ['<b>安娜'] });
    const list = [notice(1, 2, 1), notice(3, 2, 3), notice(3, 2, 2), notice(1, 7, 9), notice(99, 2, 1)];
    const pushNotices = () => push(game.MarqueeList.name, game.MarqueeList.create({ list }));
    const order = () => {
      const keys: (string | undefined)[] = [];
      for (let one = manager().getOneNoticeInfo(); one; one = manager().getOneNoticeInfo()) keys.push(one.key);
      return keys;
    };
    pushNotices();
    // A key is the notice id and its timestamp. The notice about player 7 leads, then order 2
    // comes before order 1, and equal orders go by time; id 99 has no table row and is dropped.
    expect(order()).toEqual(['1_9', '3_2', '3_3', '1_1']);
    pushNotices();
    // This call takes 3_2, whose text loses its angle brackets. The player's own 1_9 does not come
    // back with the second push.
    expect(manager().getOneNoticeInfo()?.getRichTextStr()).toBe('b安娜');
    expect(order()).toEqual(['3_3', '1_1']);
  });
});

describe('the new-player programme', () => {
  const manager = () => NewPlayerActiveManager.getInstance();
  const endsIn = (seconds: number, record: object = {}) =>
    push(game.SevenDayTask.name, game.SevenDayTask.create({ endTime: NOW + seconds, ...record }));

  it('computes the current day, and leaves later days out of the badge', () => {
    manager().parseConf();
    expect([manager().getTaskDay(), manager().isOpenSevenDayTask(), manager().isTaskRed()]).toEqual([7, false, false]);
    // With 6 days and 1 second left it is still day 1; with 60 seconds less than 6 days it is day
    // 2. Longer times stay at 1, and an ended programme at 7.
    const days = [9 * DAY, 6.5 * DAY, 6 * DAY + 1, 6 * DAY - 60, 60, -1].map((seconds) => {
      endsIn(seconds);
      return manager().getTaskDay();
    });
    expect(days).toEqual([1, 1, 1, 2, 7, 7]);
    // 3.5 days left means day 4, so the finished task 50 of day 5 gives no badge yet.
    endsIn(3.5 * DAY, { taskRecord: { 50: 2 } });
    expect([manager().isTaskRed(), manager().isTaskDayRed(5)]).toEqual([false, false]);
    // Now it is day 5. This record carries no progress, so the badge depends on that of the
    // earlier push being kept.
    endsIn(2.5 * DAY);
    expect([manager().isTaskRed(), manager().isTaskDayRed(5)]).toEqual([true, true]);
  });

  it('stays open until the sign-in is finished and the tasks have ended', () => {
    manager().parseConf();
    const ends: number[] = [];
    SystemManager.getInstance().setSysEndTime = (id, seconds) => {
      if (id === ESystem_ID.SevenActive) ends.push(seconds);
    };
    const sign = (day: number, claimedDay: number[]) =>
      push(game.SevenSign.name, game.SevenSign.create({ day, claimedDay }));
    sign(3, [1, 2]);
    expect(manager().isSevenSignRed()).toBe(true);
    sign(7, [1, 2, 3, 4, 5, 6, 7]);
    endsIn(DAY);
    // The end is 0 while the sign-in is unfinished, 1 when it is finished and no task end has
    // arrived, then the end of the tasks.
    expect(ends).toEqual([0, 1, NOW + DAY]);
  });

  it('gives each chest an equal part of the bar', () => {
    manager().parseConf();
    // Five chests take 20% each. 400 lies halfway between the second chest, 300, and the third,
    // 500, which gives 40% + 10% = 50%; 960 is beyond the last and stays at 100%.
    const bars = [0, 50, 100, 400, 900, 960].map((point) => barOf(point, manager().boxTaskList));
    expect(bars.map((bar) => Math.round(bar * 100))).toEqual([0, 10, 20, 50, 100, 100]);
  });
});

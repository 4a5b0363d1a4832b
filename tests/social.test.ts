/*
 * Plays the tasks, mails, chat and newcomer programme of a complete game, together with the server
 * that answers it. Each test opens a game, prepares a player on its services, and often posts
 * requests or moves the server's clock before `game.enter`, so that the login already finds
 * finished tasks or unread messages. After that, taps drive the screens and the managers confirm
 * the result. The shared `game` must be assigned in every test, since the hook afterwards checks
 * its errors and closes it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { http, ManualTime, touches } from '#engine';
import { EClaimState } from '#features/common/tasks/Claimable';
import { TaskUtil } from '#features/common/tasks/TaskUtil';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { MailManager } from '#features/social/MailManager';
import { NewPlayerActiveManager } from '#features/social/NewPlayerActiveManager';
import { ETaskType, TaskManager } from '#features/social/TaskManager';
import { game as proto } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EFuliType, EShopType } from '#shell/data/ShopConst';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { DAY, HOUR, MINUTE } from '#shell/rules/durations';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { TestPlayer } from '../server/TestPlayer.testing.ts';
import { nextMidnight } from '../server/World.ts';
import type { Found } from '../src/dev/GameHandle.ts';
import { openGame, type PlayedGame } from './harness.ts';

const HELMET = 300221;
const MYTHIC_SHARD = 103026;
/** The task that leads to the tavern. */
const RECRUITS = 5;

let game: PlayedGame;

afterEach(() => {
  // Comes first, so that replaced clocks and consoles are gone even if the check for errors fails.
  vi.restoreAllMocks();
  expect(game.errors).toEqual([]);
  game.close();
});

const gold = () => ItemManager.getInstance().getNum(EItemID.GOLD);
const text = (name: string) => game.find(name)?.text;

test('one tap claims all finished tasks, another all reached chests, and "go" opens the screen of a task', async () => {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters: 6, items: { [EItemID.BLUECOIN]: 500 } });
  // Both requests reach the server before the login, so finished tasks are waiting when the panel
  // opens.
  await player.post('train/upgrade', proto.ReqTrainUp.create({ t: 1 }));
  await player.post('stage/enter', proto.EnterStage.create({ targetStage: 1 }));
  await game.enter();
  await game.until('red_task');
  await game.tap('btn_task');
  await game.until('PrefabUI_TaskPanel');
  await game.wait(0.5);
  // A function, because the order changes with the states: claimable tasks (1) come first, then
  // unfinished ones (0), and claimed ones (2) go to the end.
  const states = () =>
    TaskManager.getInstance()
      .getTasks(ETaskType.daily)
      .map(({ id, state }) => [id, state]);
  expect(states().slice(0, 4)).toEqual([
    [1, 1],
    [3, 1],
    [6, 1],
    [2, 0],
  ]);
  const before = gold();
  await game.tap('btn_recive');
  await game.takeReward();
  expect(states().slice(-3)).toEqual([
    [1, 2],
    [3, 2],
    [6, 2],
  ]);
  // The three tasks bring 50 gold and 40 points together.
  expect([gold() - before, text('lb_totalPoint')]).toEqual([50, '40']);

  await game.tap('box2');
  await game.takeReward();
  // `before` is still the amount from before the tasks, so the 100 are 50 from them and 50 from
  // the chest.
  expect(gold() - before).toBe(100);
  expect(TaskManager.getInstance().isDailyRed()).toBe(false);
  // The 40 points do not reach this chest. A tap then shows what is in it instead of paying.
  await game.tap('box3');
  await game.until('PrefabTip_BoxRewards');
  ui.close('PrefabTip_BoxRewards');
  await game.wait(0.5);

  TaskUtil.doJumpTask(RECRUITS);
  await game.until('HeroSummonPanel');
  expect(game.find('PrefabUI_TaskPanel')).toBeNull();
});

test('a refusal ends the claim of the weekly tasks with a toast, and the next tap claims the rest', async () => {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters: 6, items: { [EItemID.DIAMOND]: 1000 } });
  // Four more days, each with a login of its own, so that progress for the weekly tasks builds up
  // on the server.
  for (let day = 1; day < 5; day++) {
    game.services.world.moveClock(DAY);
    await player.enter();
  }
  for (const { id } of ShopItemJson.getDatasByType(EShopType.cost_diamond).slice(0, 3))
    await player.post('shop/buy', proto.ShopBuy.create({ itemId: id, isAd: true }));
  await game.enter();
  await game.tap('btn_task');
  await game.until('PrefabUI_TaskPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_TaskPanel/tab_2');
  await game.wait(0.5);
  // The tip says that weekly tasks are renewed on Mondays at midnight. The points start at 0,
  // which the later totals rely on.
  expect([text('PrefabUI_TaskPanel/lb_tip'), text('lb_totalPoint')]).toEqual(['周常任务每周一0点刷新', '0']);

  const { send } = http;
  let claims = 0;
  http.send = async (request) => {
    // The counter only rises for claims, since the left side is tested first. The second claim is
    // refused, and all other requests go on to the real server.
    if (!request.url.endsWith('often-task/reward') || ++claims !== 2) return send(request);
    // The request itself succeeds with status 200. The refusal is in the code of the answer,
    // together with the text for the toast.
    return { status: 200, body: proto.BaseRes.encode(proto.BaseRes.create({ code: 1, msg: '服务器繁忙' })) };
  };
  await game.tap('btn_recive');
  await game.until(() => text('PrefabTip_Text')?.trim() === '服务器繁忙');
  await game.wait(1);
  // The first claim brought 30 points, the second was refused, and no third was sent. No reward is
  // shown either.
  expect([claims, text('lb_totalPoint'), game.find('PrefabTip_ShowReward')]).toEqual([2, '30', null]);
  await game.tap('btn_recive');
  await game.takeReward();
  // One more request is enough for the rest: 30 + 20 = 50 points.
  expect([claims, text('lb_totalPoint')]).toEqual([3, '50']);
});

test('a mail is opened, claimed and deleted', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6 });
  await game.enter();
  await game.until('red_mail');
  await game.tap('btn_mail');
  await game.until('PrefabUI_MailListPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_MailItem');
  await game.until('PrefabUI_MailPanel');
  await game.wait(0.5);
  const before = gold();
  await game.tap('PrefabUI_MailPanel/btn_get');
  await game.takeReward();
  expect(gold()).toBeGreaterThan(before);
  await game.tap('PrefabUI_MailPanel/btn_delete');
  await game.until('nd_empty');
  // The opened mail has to close and the dot on the home screen has to go, in whatever order.
  await game.until(() => !game.find('PrefabUI_MailPanel') && !game.find('red_mail'));
});

test('all mails are claimed with one tap, and then deleted with another', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6 });
  await game.enter();
  await game.tap('btn_mail');
  await game.until('PrefabUI_MailListPanel');
  await game.wait(0.5);
  expect(await game.gain(EItemID.GOLD, () => game.tap('btn_get'))).toBeGreaterThan(0);
  // Follows the claim, so that no reward is still waiting in the mails that are deleted.
  await game.tap('btn_delete');
  await game.until('nd_empty');
});

test('a watched advertisement and a share are reported to the server and accepted', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6 });
  await game.enter();
  // Shared by both reports, whose answers may come in any order. The test ends only after two
  // calls.
  const accepted = vi.fn();
  TaskManager.getInstance().reqWatchAd(accepted);
  TaskManager.getInstance().reqShare(accepted);
  await game.until(() => accepted.mock.calls.length === 2);
});

test('mails with equipment stay unclaimed while the bag is full', async () => {
  game = await openGame();
  // Enough pieces of equipment to fill the bag.
  await seasonedPlayer(game.services, { chapters: 6, items: { [HELMET]: 251 } });
  await game.enter();
  await game.tap('btn_mail');
  await game.until('PrefabUI_MailListPanel');
  await game.wait(0.5);
  await game.tap('btn_get');
  await game.until('ConfirmPrefab');
  await game.wait(0.5);
  // Both mails stay unclaimed, even the first, which holds no equipment: claiming all either takes
  // everything or nothing.
  expect(
    MailManager.getInstance()
      .getMailList()
      .map(({ status }) => status),
  ).toEqual([0, 0]);
  await game.tap('ConfirmPrefab/btn_no');
  await game.wait(0.5);

  const first = game.find('PrefabUI_MailItem') as Found;
  // `find` returns the first mail only, so the second is tapped by its position, one row further
  // down. Smaller y values are lower on the screen.
  touches.tap(first.x, first.y - first.height - 12); // the second mail has the equipment
  await game.until('PrefabUI_MailPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_MailPanel/btn_get');
  await game.until('ConfirmPrefab');
  await game.wait(0.5);
  // This time the offer is accepted. It leads to the bag, where equipment can be deleted to make
  // room.
  await game.tap('ConfirmPrefab/btn_yes');
  await game.until('PrefabUI_BagPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_BagPanel/btn_del');
  await game.until('PrefabUI_EquipmentDelPanel');
});

test('a new player signs in and is paid for the first day', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6 });
  await game.enter();
  await game.until('NewPlayerActivityEntrance/red');
  await game.tap('NewPlayerActivityEntrance');
  await game.until('PrefabUI_NewPlayerActivePanel');
  await game.wait(0.5);
  const programme = NewPlayerActiveManager.getInstance();
  ui.open('PrefabUI_NewPlayerSignPanel');
  await game.until('img_touch');
  await game.wait(0.5);
  const before = gold();
  await game.tap('img_touch');
  await game.takeReward();
  // Three effects of one tap: the gold is paid, the dot is cleared and the mark for touching is
  // gone.
  expect([gold() - before, programme.isSevenSignRed(), game.find('img_touch')]).toEqual([300, false, null]);
  ui.close('PrefabUI_NewPlayerSignPanel');
  await game.wait(0.5);

  await game.tap('PrefabUI_NewPlayerActiveItem');
  await game.until('PrefabUI_NewPlayerTaskPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_NewPlayerTaskPanel/btn_recive');
  await game.takeReward();
  expect(text('lb_totalPoint')).toBe(String(programme.boxPoint));
  // Without this, the comparison above would also hold if no points had been given at all.
  expect(programme.boxPoint).toBeGreaterThan(0);
  // A week later the tasks are closed while the sign-in is still open. The task day stays at 7 and
  // does not go on to 8.
  await game.sleep(7 * 86400);
  await game.wait(2);
  expect([programme.isOpenSevenDayTask(), programme.isOpenSevenSign(), programme.getTaskDay()]).toEqual([
    false,
    true,
    7,
  ]);
});

test('tasks of an earlier day are claimed on its tab, and their points unlock a chest of the programme', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 40, items: { [EItemID.EXP]: 1e6 } });
  // Moved before the login, so the game starts on the player's third day without having seen the
  // first two.
  game.services.world.moveClock(2 * DAY);
  await game.enter();
  const programme = NewPlayerActiveManager.getInstance();
  // Claims days 2 and 3 through the manager, so that only the first day has rewards left. The
  // panel therefore opens without a claim button until that day's tab is chosen.
  for (const day of [2, 3]) {
    programme.reqRewardTask(day);
    await game.wait(1);
  }
  ui.closeAllUI();
  await ui.open('PrefabUI_NewPlayerTaskPanel');
  await game.wait(0.5);
  expect(game.find('btn_recive')).toBeNull();
  await game.tap('PrefabUI_NewPlayerTaskSwitchItem'); // the first day
  await game.tap('btn_recive');
  await game.takeReward();
  // The object is kept and read again after the claim, so its state has to follow.
  const [chest] = programme.boxTaskList;
  await game.tap('box1');
  await game.until('PrefabTip_ShowReward');
  expect(chest?.state).toBe(EClaimState.claimed);
});

test('chat messages reach other players, and notices scroll across the home screen', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 8 });
  // A second player on the same server, without a screen. The message is sent before the game logs
  // in, which is why the chat has a red dot at once.
  const other = await new TestPlayer(game.services, 'bella').enter();
  await other.post('chat/send', proto.ReqChat.create({ content: '有人吗？', channel: 1 }));
  await game.enter();
  await game.until('red_chat');
  await game.tap('btn_chat');
  await game.until('PrefabUI_ChatPanel');
  await game.wait(0.5);
  await game.tap('btn_send'); // an empty text is not sent
  await game.type('ed_chat', '有！');
  await game.tap('btn_send');
  await game.wait(0.5);
  await game.type('ed_chat', '太快了');
  await game.tap('btn_send'); // within five seconds of the last text: not sent
  await game.tap('btn_emoji');
  await game.wait(0.5);
  await game.tap('PrefabUI_ChatEmojiItem');
  await game.wait(0.5);
  const said = ChatManager.getInstance()
    .getChatList()
    .map(({ content }) => content);
  // The text that came too early is missing. The emoji was sent about a second after it and still
  // arrived, so the pause does not hold for emojis. It travels as a code in brackets.
  expect(said.slice(-3)).toEqual(['有人吗？', '有！', '[:1:]']);
  // A number, not a boolean: 0 means that nothing is unread while the chat is open.
  expect(ChatManager.getInstance().isRed()).toBe(0);
  await game.tap('PrefabUI_ChatPanel/btn_close');

  // What the other player receives is announced to everyone, so the notice has to appear in this
  // game too.
  await other.post('bag/dev/give', proto.GiveItem.create({ items: [{ id: MYTHIC_SHARD, num: 20 }] }));
  await game.until('rt_notice', 40);
  await game.until(() => !game.find('PrefabUI_ChatNotice'), 30);
});

test('while the server makes up for a clock that was ahead, the chat is open and midnight comes when it is due', async () => {
  // Taken before the spy replaces it, because the replacement calls it to get the true time.
  const { now } = ManualTime.prototype;
  // The start at 4:00 plus 19.5 hours makes 23:30. The variable is read at every call, so setting
  // it to 0 later turns the clock back at once.
  let ahead = 19.5 * HOUR; // the game starts at 4:00
  vi.spyOn(ManualTime.prototype, 'now').mockImplementation(function (this: ManualTime) {
    return now.call(this) + ahead * 1000;
  });
  vi.spyOn(console, 'warn').mockReturnValue();
  game = await openGame();
  const { world } = game.services;
  await seasonedPlayer(game.services, { chapters: 8 });
  await game.enter();
  await ui.open('PrefabUI_ChatPanel');
  await game.wait(1);
  ahead = 0;

  for (const text of ['一', '二', '三', '四', '五']) {
    await game.type('ed_chat', text);
    await game.tap('btn_send');
    await game.wait(8); // the server's pause at half speed; heartbeats set the page's clock back meanwhile
  }
  const said = ChatManager.getInstance().getChatList();
  expect(said.slice(-5).map(({ content }) => content)).toEqual(['一', '二', '三', '四', '五']);

  const midnight = nextMidnight(world.now());
  // The server starts near 23:30 and runs at half speed. After 45 minutes it has reached about
  // 23:53, so the coming midnight is still the same one. Another 20 minutes add 10, which makes
  // about 0:03, and the next midnight is due.
  for (const [minutes, next] of [
    [45, midnight], // on the page it is past midnight
    [20, nextMidnight(midnight)],
  ] as const) {
    game.sleep(minutes * MINUTE);
    // Leaves time for heartbeats to correct the page's clock before its midnight is compared.
    await game.wait(60);
    expect(ServeTimeUtils.Instance.zeroTime).toBe(next);
  }
});

test('a starter gift is bought on its page of the welfare panel', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 6 });
  await game.enter();
  // The type selects the page of the welfare panel. That page is a prefab of its own, so it is
  // awaited separately.
  await ui.open({ panel: 'PrefabUI_FuliPanel', data: { type: EFuliType.NewPlayerGift } });
  await game.until('PrefabUI_NewPlayerGiftPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_NewPlayerGiftPanel/img_backFree');
  await game.takeReward();
  // With the free gift taken, the page no longer asks for attention.
  expect(ShopManager.getInstance().giftPacks.isStartGiftRed()).toBe(false);
});

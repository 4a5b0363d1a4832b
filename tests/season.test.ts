/*
 * Follows a player from the last round of one ranked season into the next, through the client's
 * panels. `enterNewSeason` plays the old round by direct requests, moves the server's clock and
 * only then logs the client in; `goToGroup` taps on from the week log to the ladder. The tests
 * start with these two steps in this order and then check rewards, entry costs, closing times and
 * season numbers. After each test the shared `game` must have logged no errors and is closed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { TaskUtil } from '#features/common/tasks/TaskUtil';
import { TitleManager } from '#features/profile/TitleManager';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { game as proto } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { askGame } from '#shell/net/askGame';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';
import { ui } from '#ui/panels/ui';
import { roundAt } from '../server/features/seasonCalendar.ts';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

/** The task that asks for ranked matches. */
const TASK = 15;
/** The title of the lowest tier. */
const BRONZE = 500001;
let game: PlayedGame;

/** The player won their group in the last round of a season, and the next season has begun. */
async function enterNewSeason(season = 2): Promise<void> {
  game = await openGame();
  const { services } = game;
  const { world } = services;
  // Moves on by weeks to the season before the wanted one: for 3 the loop stops in season 2.
  while (roundAt(world, world.now()).season < season - 1) world.moveClock(7 * DAY);
  // One day before the season's end lies in its last round, so the 7 days added below lead 6 days
  // into the next season.
  world.moveClock(roundAt(world, world.now()).seasonEnd - DAY - world.now());
  const player = await seasonedPlayer(services, { chapters: 5, items: { [EItemID.EXP]: 1e5 } });
  await player.post('ranked-match/enter', proto.ReqRankedMatchEnter.create());
  // Damage this high puts the player first in the group, which the week log later shows as rank 1.
  await player.post('ranked-match/result', proto.ReqRankedMatchResult.create({ damage: 9e9 }));
  await player.post('ranked-match/ranked-reward', proto.ReqRankReward.create({ type: 1 }));
  world.moveClock(7 * DAY);
  await game.enter();
  await game.until('PrefabUI_RankCompeWeekLogPanel');
}

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * Gives undefined for a node that is not there, so an expectation fails with a readable difference
 * instead of a crash.
 */
const text = (name: string) => game.find(name)?.text;
const diamonds = () => ItemManager.getInstance().getNum(EItemID.DIAMOND);

/** Taps through the home pop-ups to the season's main screen. */
async function goToGroup(season = 2): Promise<void> {
  // The hint to click must be waited for, because the panel ignores taps while its animation runs.
  await game.until('PrefabUI_RankCompeWeekLogPanel/clickToClose001');
  await game.tap('PrefabUI_RankCompeWeekLogPanel/mask');
  await game.until('PrefabUI_RankCompeSeasonStartPane/clickToClose001');
  expect(text('lb_season')).toBe(`S${season}`);
  await game.tap('PrefabUI_RankCompeSeasonStartPane/mask');
  await game.until('btn_go');
  await game.wait(0.5);
  await game.tap('btn_go');
  await game.until('PrefabUI_RankCompePanel');
  await game.wait(2);
}

test('the last week is shown and paid, then the group is shown, and a match begins', async () => {
  await enterNewSeason();
  await game.tap('PrefabUI_RankCompeWeekLogPanel/mask'); // ignored during the tier animation
  await game.until('nd_showRewards');
  expect([text('lb_rankNumGreen'), text('lb_rankLv')]).toEqual(['1', '白银']);
  await goToGroup();
  // The new round starts in the silver tier with two free matches, and the player begins low in
  // the group, below rank 40.
  expect([text('lb_rankLvName'), text('lb_times')]).toEqual(['白银', '2']);
  expect(Number(text('lb_myRankIndex'))).toBeGreaterThan(40);
  expect(game.find('img_me')).toBeTruthy();

  const before = diamonds();
  await game.tap('btn_reward');
  await game.wait(0.5);
  await game.tap('nd_season');
  await game.wait(0.5);
  await game.tap('icon_title');
  await game.wait(0.5);
  // The tip is read before the claim, so that the promised end date can be compared with the title
  // that the claim really grants.
  const end = text('PrefabTip_Title/lb_time');
  ui.close('PrefabTip_Title');
  await game.tap('btn_recive');
  await game.takeReward();
  expect(diamonds() - before).toBe(20);
  const title = TitleManager.getInstance().getTitleInfoByTitleId(BRONZE);
  expect(end).toBe(time.format(title?.titleEndTime ?? 0, 'yyyy年mm月dd日'));
  await game.tap('PrefabUI_RankCompeRewardPanel/btn_close');
  await game.wait(0.5);

  await game.tap('btn_enter');
  await game.until('PrefabUI_BossInfoTip', 30);
  // One of the two free matches has been used.
  expect(RankCompetionManager.getInstance().getFreeTimes()).toBe(1);
});

test('a second check at home before the claim is answered does not queue the week log again', async () => {
  const { prototype } = RankCompetionManager;
  // Taken before the spy replaces it, so that the mock can still send the real claim.
  const { reqRankReward } = prototype;
  const claims = vi.spyOn(prototype, 'reqRankReward');
  // The first call sends the claim and checks again at once, while the reply is still on its way.
  // Later calls reach the real method and are counted, so a second log that claims again would
  // fail the test.
  claims.mockImplementationOnce((...args) => {
    reqRankReward.apply(RankCompetionManager.getInstance(), args);
    RankCompetionManager.getInstance().checkShowWeekLog();
  });
  await enterNewSeason();
  await goToGroup();
  expect(claims).toHaveBeenCalledOnce();
  claims.mockRestore();
});

test('after the free matches an entry costs a voucher, and is refused without one', async () => {
  await enterNewSeason();
  await goToGroup();
  const items = ItemManager.getInstance();
  const vouchers = () => items.getNum(EItemID.RankVoucher);
  // The limit is computed once, before the loop, because `vouchers()` falls as matches are paid:
  // with 3 vouchers it stays at 5 matches.
  for (let match = 0, count = 2 + vouchers(); match < count; match++) {
    askGame('POST ranked-match/enter', null);
    askGame('POST ranked-match/result', { damage: 1 });
  }
  await game.until('nd_cost');
  await game.until(() => text('lb_cost') === '0');
  await game.tap('btn_enter');
  await game.until(() => text('PrefabTip_Text')?.includes('不足'));
  await game.wait(1);
  ui.close('PrefabTip_ItemJump');
  // A single voucher is added, so the entry below must bring the count back to 0.
  items.reqAddItem(EItemID.RankVoucher, 1);
  await game.wait(1);
  await game.tap('btn_enter');
  await game.until('PrefabUI_BossInfoTip', 30);
  expect(vouchers()).toBe(0);
});

test('when the round ends with the ladder open, entering is refused and the panel then closes', async () => {
  await enterNewSeason();
  await goToGroup();
  const season = RankCompetionManager.getInstance();
  // `game.sleep` takes a duration, so the wanted server time is turned into the seconds left until
  // then.
  const sleepUntil = (seconds: number) => game.sleep(seconds - ServeTimeUtils.Instance.getTime());
  // One second past the end of the round the panel is still open, but entries are already refused
  // because the week is being settled.
  sleepUntil(season.getRoundEndTime() + 1);
  await game.wait(1.5);
  expect(text('rt_leftTime')).toContain('结算中');
  await game.tap('btn_enter');
  await game.wait(0.3);
  expect(text('PrefabTip_Text')).toContain('每周结算中');
  // The panel closes by itself at this second boundary, and the button at home then answers with
  // the opening hour instead of the panel.
  sleepUntil(season.getRoundTruceTime() + 1);
  await game.until(() => !game.find('PrefabUI_RankCompePanel'));
  expect(game.find('PrefabTip_Text')?.text).toMatch(/休战中|结算中/);
  await game.wait(4);
  await game.tap('btn_rankCompe');
  await game.wait(0.3);
  expect(text('PrefabTip_Text')?.trim()).toBe('结算中，今日上午6:00开启');
  expect(game.find('PrefabUI_RankCompePanel')).toBeNull();

  sleepUntil(season.getNextRoundStartTime() + 1);
  await game.wait(40); // wait for the next heartbeat
  expect([season.round, season.isOpen()]).toEqual([2, true]);
  ui.closeAllUI();
  // The jump from a task must open the ladder again now that round 2 is open.
  TaskUtil.doJumpTask(TASK);
  await game.until('PrefabUI_RankCompePanel');
});

test('a season after the last one of the tables has its own number and can be entered', async () => {
  // The old round is played in season 2 here, and `goToGroup` checks that the new one is shown as
  // S3.
  await enterNewSeason(3);
  await goToGroup(3);
  expect(text('lb_rankLvName')).toBe('白银');
});

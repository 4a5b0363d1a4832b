/*
 * Plays the expeditions of hero teams: sending, waiting, collecting, retreating, speeding up,
 * reputation levels and the tutorial. `enterSeasoned` prepares an account with levelled heroes and
 * stones, moves the clock a day on and logs in. `openExploration` adds the step to the right tab,
 * and the tutorial test goes without it because the tutorial must find its own way there. Tests
 * compare labels on screen with the teams and items held by the managers, and the hook after each
 * test also fails on errors that came up late.
 */
import { afterEach, expect, test } from 'vitest';
import { GuideManager } from '#battle/levels/GuideManager';
import { http, program } from '#engine';
import { ExploreManager } from '#features/explore/ExploreManager';
import { game as proto } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { DAY } from '#shell/rules/durations';
import { speedUpPrice } from '#shell/rules/exploration';
import { AdvReputationJson } from '#shell/tables/AdvReputationJson';
import { ui } from '#ui/panels/ui';
import { type Past, seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const HEROES = [1, 2, 3, 4];
/**
 * Hero items are numbered 103000 plus the hero id, so this gives 103001 to 103004 with 200 of
 * each.
 */
const SHARDS = Object.fromEntries(HEROES.map((id) => [103000 + id, 200]));
const SHOES_MAP = 610301;

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * Gives undefined for a node that is not there, so a missing label fails as a difference and not
 * as an exception.
 */
const text = (name: string) => game.find(name)?.text;
const stones = () => ItemManager.getInstance().getNum(EItemID.ExploreGem2);
const teams = () => ExploreManager.getInstance().getAllExploreInfos();

/** `clientJson` replaces the tutorial flags, which default to a completed tutorial. */
async function enterSeasoned(clientJson = '', more: Past['items'] = {}): Promise<void> {
  game = await openGame();
  // `more` comes last, so a test can replace a default amount as well as add items.
  const items = { ...SHARDS, [SHOES_MAP]: 1, [EItemID.HeroUpCoin]: 90000, [EItemID.ExploreGem2]: 30, ...more };
  const player = await seasonedPlayer(game.services, { chapters: 20, items });
  for (const heroId of HEROES) {
    // Sent one after another, as each level builds on the one before. A hero that starts at level
    // 1 ends at 20.
    for (let i = 0; i < 19; i++) await player.post('hero/lvl/up', proto.ReqHeroLevelUp.create({ heroId }));
  }
  // Without flags nothing is posted, and the record that the seasoned account already has stays in
  // force.
  if (clientJson) await player.post('guide', proto.GuideRecord.create({ clientJson }));
  game.services.world.moveClock(DAY);
  await game.enter();
  await game.wait(2);
}

async function openExploration(items?: Past['items']): Promise<void> {
  await enterSeasoned('', items);
  ui.open({ panel: 'PrefabUI_TrainingCampMainPanel', data: { selectTabIndex: 1 } });
  await game.until('btn_create');
  await game.wait(0.5);
}

test('a team leaves, returns and brings its rewards', async () => {
  await openExploration();
  const before = stones();
  await game.tap('btn_create');
  await game.until('btn_startExplore');
  await game.wait(0.5);
  await game.tap('btn_quickAddHero');
  // Four heroes are ready, but a team takes three.
  expect([text('lb_curHeroNum'), text('lb_needZhanLi')]).toEqual(['3', '/1800']);
  await game.tap('btn_startExplore');
  await game.until('PrefabUI_ExploreTaskItem');
  expect([teams().length, before - stones()]).toEqual([1, 10]);
  await game.wait(0.5);
  await game.tap('btn_create');
  await game.wait(0.5);
  expect(game.find('PrefabUI_ExploreCreatePanel')).toBeNull(); // one team at a time, so far

  // Brackets the length of the trip: not back after some 291 seconds, but back within 15 more,
  // which fits five minutes.
  await game.wait(290);
  expect(game.find('btn_finish')).toBeNull();
  await game.until('btn_finish', 15);
  await game.tap('btn_finish');
  await game.until('PrefabUI_ExploreSuccessPanel');
  await game.wait(4);
  expect(text('PrefabUI_ExploreSuccessPanel/lb_name')).toMatch(/^溪畔翠谷/);
  await game.tap('PrefabUI_ExploreSuccessPanel/btn_back');
  await game.wait(0.5);
  expect([game.find('PrefabUI_ExploreSuccessPanel') !== null, teams().length]).toEqual([false, 0]);
  expect(ExploreManager.getInstance().playerExploreData?.curExp).toBe(10);
});

test('heroes are picked by hand, and a treasure map leads to its own adventure', async () => {
  await openExploration();
  await game.tap('btn_create');
  await game.until('btn_startExplore');
  await game.wait(0.5);
  await game.tap('nd_tab2');
  await game.wait(0.5);
  expect(text('lb_useItemName')).toBe('溪畔翠谷');
  await game.tap('hero_1');
  await game.until('PrefabUI_ExploreSelectHeroPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_ExploreSelectHeroItem');
  // One hero is chosen by hand, and the quick selection then fills the two places left.
  expect(text('lb_selectCount')).toBe('1/3');
  await game.tap('btn_quickSelect');
  await game.tap('btn_sure');
  await game.wait(0.5);
  await game.tap('btn_startExplore');
  await game.until('PrefabUI_ExploreTaskItem');
  // The type shows that the map chose the adventure, and the count below that it was used up.
  expect(teams()[0]?.c.type).toBe(4);
  expect(ItemManager.getInstance().getNum(SHOES_MAP)).toBe(0);
});

test('reputation levels are taken until the player level is too low', async () => {
  await openExploration({ [EItemID.ExploreExp]: 34200, [EItemID.EXP]: 1e5 });
  const level = GameData.getInstance().getPlayerLevel();
  // The first row that asks for more than the player's level. Its id less one is the highest level
  // within reach: if row 5 is barred, 4 is reached. Were no row barred, the result would be -1 and
  // the next expectation would stop the test.
  const barred = AdvReputationJson.jsonData.find(({ needLv }) => needLv > level);
  const reached = (barred?.id ?? 0) - 1;
  expect(reached).toBeGreaterThan(1);
  await game.tap('btn_level');
  await game.until('btn_up');
  // Taps once more than there are levels to gain. With 4 as the limit, three taps lead from 1 to 4
  // and the fourth must change nothing, which the labels after the loop confirm.
  for (let from = 1; from <= reached; from++) {
    await game.wait(0.6);
    expect(text('lb_levelLeft')).toBe(`${from}`);
    await game.tap('btn_up');
  }
  await game.wait(0.6);
  expect([text('lb_levelLeft'), text('lb_maxLvLeft'), text('lb_needPlayerLv')]).toEqual([
    `${reached}`,
    `${10 * reached}`,
    `需要勇者等级${barred?.needLv}级`,
  ]);
});

test('only a new level of reputation is celebrated', async () => {
  await openExploration();
  await game.tap('btn_level');
  await game.until('PrefabUI_ExploreLevelPanel');
  // Plays the part of a server message by emitting it under its own name, and reports whether the
  // celebration appeared.
  const shines = async (lvl: number, exp: number): Promise<boolean> => {
    eventer.emit(proto.Adventure.name, proto.Adventure.create({ lvl, exp }));
    await game.wait(0.1);
    return game.find('PrefabUI_ExploreLevelPanel/nd_mask') !== null;
  };
  // The order counts: the first message changes only the experience, and the second is a new level
  // compared with the first.
  expect([await shines(1, 40), await shines(2, 40)]).toEqual([false, true]);
});

test.each([
  ['closes the panel', false],
  ['sends a team and closes the page before the reply', true],
])(
  'the tutorial leads a new explorer to the first team, and ends when he %s',
  async (_end, isSent) => {
    // High steps put the other two tutorials behind the player, so that only the one for exploring
    // is left to start.
    await enterSeasoned(JSON.stringify({ guideBeast: 100, guideEquipment: 100 }));
    // Follows whatever the tutorial shows, words or finger, once a second until the panel for a
    // new team is open. The number of steps is therefore left open.
    while (!game.find('PrefabUI_ExploreCreatePanel')) {
      if (game.find('PrefabsGame_GuidePlot/guide_bg')) await game.tap('PrefabsGame_GuidePlot/rect');
      else if (game.find('PrefabsGame_GuideTouchView/nd_touch')) await game.tap('PrefabsGame_GuideTouchView/nd_touch');
      await game.wait(1);
    }
    if (isSent) {
      const { send } = http;
      await game.tap('btn_quickAddHero');
      // The request still reaches the server, but its reply is swapped for a promise that never
      // settles. The team is on its way while the client does not know it.
      http.send = (request) => send(request).then(() => new Promise(() => {}));
      await game.tap('btn_startExplore');
      await game.wait(1);
      // Put back before the restart, as the login needs its replies.
      http.send = send;
      program.restart();
      await game.enter();
      expect(game.find('PrefabsGame_GuideTouchView')).toBeNull();
    } else await game.tap('PrefabUI_ExploreCreatePanel/btn_close');
    await game.until(() => GuideManager.getInstance().getUnlockSystemGuideStepValue('guideExplore') === 1);
    // Time for late errors to surface, which the hook after the test would report.
    await game.wait(4);
  },
  20_000,
);

test('a retreat frees the team without a reward, and a speed-up is paid and brings it back', async () => {
  await openExploration();
  const send = async (): Promise<void> => {
    await game.tap('btn_create');
    await game.until('btn_startExplore');
    await game.wait(0.5);
    await game.tap('btn_quickAddHero');
    await game.tap('btn_startExplore');
    await game.until('btn_quit');
    await game.wait(0.5);
  };
  // `yes` can be passed because the two dialogs name their button differently, `btn_yes` and
  // `bt_yes`.
  const confirm = async (button: string, yes = 'btn_yes'): Promise<void> => {
    await game.tap(button);
    await game.until(yes);
    await game.wait(0.5);
    await game.tap(yes);
    await game.wait(1);
  };
  const before = stones();
  await send();
  await confirm('btn_quit');
  // The team is free again, but the ten stones for the start are not returned.
  expect([teams().length, before - stones()]).toEqual([0, 10]);
  await send();
  const items = ItemManager.getInstance();
  // The price depends on the time left, so it is worked out for the running trip and exactly that
  // amount is granted. The charge below must match it.
  const [voucher, price] = speedUpPrice(teams()[0]?.secondsLeft ?? 0);
  items.reqAddItem(voucher, price);
  await game.wait(0.5);
  // Read after the grant has arrived, so the difference shows the payment alone.
  const held = items.getNum(voucher);
  await confirm('btn_quick', 'bt_yes');
  expect([teams()[0]?.isCanGetReward, held - items.getNum(voucher)]).toEqual([true, price]);
});

test('an advertisement pays the free supply of the day', async () => {
  await openExploration();
  const before = stones();
  await game.tap('btn_free');
  await game.takeReward();
  expect(stones()).toBeGreaterThan(before);
});

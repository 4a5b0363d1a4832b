/*
 * Interrupts runs by restarting the program, losing requests or replies and disturbing the server,
 * then checks what was paid and earned. A `Mode` describes one kind of run by its request paths,
 * its taps and two counters, and `MOMENTS` holds the interruptions; the large `describe.each`
 * combines them. A typical script calls `openCamp`, enters, loses something with `lose`, comes
 * back with `reopen` and ends with `finish` and `leaveResult`. The later tests cover revives,
 * refused results, old saves, failing panels and the tutorial. They share one `game`, which has to
 * be open before the helpers are used.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { HeroManager } from '#battle/heroes/HeroManager';
import { EGuideStep } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { clock, http, program, storage } from '#engine';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { GameData } from '#shell/data/GameData';
import { EItemID, EItemJumpId } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { DAY } from '#shell/rules/durations';
import { SaveManager } from '#shell/save/SaveManager';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import { DailyStageDropJson } from '#shell/tables/DailyStageDropJson';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { StageDropJson } from '#shell/tables/StageDropJson';
import { StageJson } from '#shell/tables/StageJson';
import { ui } from '#ui/panels/ui';
import { goToSource } from '#ui/tips/goToSource';
import { RewardItem } from '#ui/widgets/RewardItem';
import { typicalPlayer } from '../assets/gameResource/tableJsons/_economy.ts';
import { createServer, type Services } from '../server/createServer.ts';
import { deleteData } from '../server/deleteData.testing.ts';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { TestPlayer } from '../server/TestPlayer.testing.ts';
import { becomePlayer } from '../tools/chapters/becomePlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

let game: PlayedGame;

afterEach(() => {
  // Mocks of `http.send` or `ui.open` must not reach the next test.
  vi.restoreAllMocks();
  game.close();
});

const battle = () =>
  game.state().battle as { mode: string; stage: number; floor: number; isWaiting: boolean; hp: number };
const levels = () => LevelManager.getInstance();
const owned = (item: EItemID): number => ItemManager.getInstance().getNum(item);
/**
 * The check of `hp` keeps a fallen hero, whose revive is on offer, from counting as aiming.
 */
const isAiming = (): boolean => battle().mode !== 'home' && battle().hp > 0 && battle().isWaiting;
const isWon = (): boolean => GameControl.getInstance().step === EGameControl_Step.WIN;

function totalExp(): number {
  const player = GameData.getInstance();
  // The player's own counter covers the current level, so the experience of the levels below is
  // added. If levels 1 and 2 took 100 and 150, a player at level 3 with 40 has 290.
  const past = MajorUpJson.jsonData.filter(({ id }) => id < player.getPlayerLevel());
  return past.reduce((sum, { exp }) => sum + exp, player.getPlayerExp());
}

/** Closes the page and logs in again, with a team that wins quickly. */
async function reopen(): Promise<void> {
  // Must come first, since a `lose` still in force could break the login or the settling that
  // follows it.
  vi.restoreAllMocks();
  program.restart();
  await game.enter();
  becomePlayer(typicalPlayer(40), 1);
}

async function openCamp(serve?: () => Services): Promise<void> {
  // Without `serve` the services are undefined and `openGame` provides its own.
  game = await openGame({ services: serve?.() });
  await seasonedPlayer(game.services, { chapters: 12, items: { [EItemID.EXP]: 1e6, [EItemID.DIAMOND]: 100 } });
  game.services.world.moveClock(3 * DAY); // the ranked season has begun
  await game.enter();
  becomePlayer(typicalPlayer(40), 1);
}

/** Loses up to `most` requests to a path, or their replies. Returns a function that says whether one was lost. */
function lose(what: 'request' | 'reply', path: string, most = Number.POSITIVE_INFINITY): () => boolean {
  // Kept from before the spy, because calling `http.send` inside the mock would call the mock
  // again.
  const { send } = http;
  let lost = 0;
  vi.spyOn(http, 'send').mockImplementation(async (request) => {
    // The path is compared with the end of the URL, so 'daily-c' does not catch 'daily-c/result'.
    // The default of `most` is never reached, so the loss then lasts until the mocks are restored.
    if (request.method !== 'POST' || !request.url.endsWith(path) || lost === most) return send(request);
    // For a lost reply the server handles the request before the client sees the error; a lost
    // request never gets there.
    if (what === 'reply') await send(request);
    lost++;
    throw new Error('the connection broke');
  });
  return () => lost > 0;
}

/**
 * What the tests need to know about one kind of run. `purse` and `earned` read the live state, so
 * a test takes them before and after the run and compares the differences with `price` and
 * `pay()`.
 */
interface Mode {
  name: string;
  entryPath: string;
  resultPath: string;
  /** The button that leaves its result panel. */
  exit: string;
  /** The taps from the camp up to the entry request. */
  enter(): Promise<void>;
  /** Falls by `price` with every entry. */
  purse(): number;
  price: number;
  /** Rises by `pay` with every settled run. */
  earned(): number;
  pay(): number | undefined;
}

/**
 * `finish` adds this to a ranked match, and `RANK.pay` expects the same amount back.
 */
const DAMAGE = 1234;

const enterAt = (screen: EItemJumpId, ...buttons: string[]) => {
  // Returns a function, because the modes below are built before a game is open.
  return (): Promise<void> => {
    goToSource(screen, true);
    return game.tapEach(...buttons);
  };
};

/**
 * `openCamp` leaves 12 chapters cleared, so the run is chapter 13 and its pay stands in row 13.
 */
const CHAPTER: Mode = {
  name: 'a chapter',
  entryPath: 'stage/enter',
  resultPath: 'fight/result',
  exit: 'btn_backHome',
  enter: () => game.tapEach('btn_goFight'),
  purse: () => owned(EItemID.STAMINA),
  price: 10,
  earned: totalExp,
  pay: () => StageDropJson.getData(13)?.total_exp,
};

const CHALLENGE: Mode = {
  name: 'the daily challenge',
  entryPath: 'daily-c',
  resultPath: 'daily-c/result',
  exit: 'btn_backHome',
  enter: enterAt(EItemJumpId.DailyChallenge, 'btn_start', 'bt_yes'),
  // Counts the tries that are left today, so an entry lowers it by 1.
  purse: () => levels().level_dailyChallenge.getHasTimes(),
  price: 1,
  earned: totalExp,
  pay: () => DailyStageDropJson.getData(3)?.total_exp,
};

const CLEAR: Mode = {
  name: 'the daily clear',
  entryPath: 'clear/enter',
  resultPath: 'clear/result',
  exit: 'btn_backHome',
  enter: enterAt(EItemJumpId.DailyClear, 'btn_start'),
  purse: () => levels().level_DailyClear.getHasTimes(),
  price: 1,
  earned: totalExp,
  pay: () => DailyClearStageJson.getData(1)?.drop_exp,
};

const TOWER: Mode = {
  name: 'the tower',
  entryPath: 'endless-tower/enter',
  resultPath: 'endless-tower/settle',
  exit: 'btn_backHome',
  enter: enterAt(EItemJumpId.Tower, 'btn_enter'),
  purse: () => owned(EItemID.TowerVoucher),
  price: 1,
  // A won run leads one floor up, which is why `finish` does not give the tower up.
  earned: () => levels().level_tower.floor,
  pay: () => 1,
};

const RANK: Mode = {
  name: 'the ranked match',
  entryPath: 'ranked-match/enter',
  resultPath: 'ranked-match/result',
  exit: 'PrefabUI_GameOver_Rank/btn_back',
  enter: () => game.tapEach('btn_rankCompe', 'btn_enter'),
  purse: () => RankCompetionManager.getInstance().getFreeTimes(),
  price: 1,
  earned: () => RankCompetionManager.getInstance().totalDamage,
  pay: () => DAMAGE,
};

/** Plays until `isOver`, including the bonus rounds of the daily clear. */
async function play(isOver: () => unknown): Promise<void> {
  // The button of the choice between bonus rounds. While it is absent, the run goes on as in the
  // other modes.
  const rounds = (): unknown => game.find('btnSelect');
  await playRun(game, () => isOver() || rounds());
  if (!rounds()) return;
  // Makes three choices, stepping on between them, and starts the bonus rounds.
  await game.tapEach('btnSelect', 'btnNext', 'btnSelect', 'btnNext', 'btnSelect', 'btnStart');
  await game.wait(0.5);
  await playRun(game, isOver);
}

/** Ends the run in the quickest way that pays: the tower is won, the other modes are given up. */
async function finish(mode: Mode, isOver: () => unknown): Promise<void> {
  // Giving up has to wait for an aim phase outside bonus time.
  await play(() => isAiming() && levels().currentLevel.data.challenge_bonus_time === 0);
  if (mode === RANK) levels().level_rank.addDamage(DAMAGE); // unaimed volleys rarely score
  if (mode !== TOWER) await game.tapEach('btn_pause', 'btn_giveUpNormal', 'btn_yes');
  await playRun(game, isOver, 300);
}

/** Waits for the result panel, checks the experience that it lists, and leaves it. */
async function leaveResult(mode: Mode): Promise<void> {
  await playRun(game, () => game.find(mode.exit), 60);
  // The label lists experience, so it is compared just for the modes that are measured by
  // `totalExp`.
  if (mode.earned === totalExp) expect(game.find('lb_expAdd')?.text).toBe(`+${mode.pay()}`);
  await game.tapEach(mode.exit);
  // The button must be gone before the caller goes on, or a later search could find the old panel.
  await game.until(() => !game.find(mode.exit));
}

async function resumeAndFinish(mode: Mode): Promise<void> {
  await reopen();
  // Accepts the offer to resume, which appears after the login when a run is still open.
  await game.tapEach('btn_yes');
  await finish(mode, () => game.find(mode.exit));
  await leaveResult(mode);
}

/**
 * Each script gets a mode in the camp and may stop with the game in disorder: the test that runs
 * it reopens the game once more before it counts.
 */
const MOMENTS: Record<string, (mode: Mode) => Promise<void>> = {
  async 'closed while the entry request is lost'(mode) {
    // The server never heard of this run, so nothing was charged, and the second entry is the one
    // that pays.
    const isLost = lose('request', mode.entryPath);
    await mode.enter();
    await game.until(isLost);
    await reopen();
    await mode.enter();
    await finish(mode, () => game.find(mode.exit));
  },

  async 'closed while the reply to the entry is lost'(mode) {
    // Here the server has charged the entry although the client does not know. The run must be
    // offered after the restart and not be paid for again.
    const isLost = lose('reply', mode.entryPath);
    await mode.enter();
    await game.until(isLost);
    await resumeAndFinish(mode);
  },

  async 'closed during the walk to the field, and again before the first aim'(mode) {
    await mode.enter();
    await game.wait(1);
    // One second after the taps the entry is sent, but the battle has not begun. The run has to
    // survive two restarts in this state.
    expect(battle().mode).toBe('home');
    await reopen();
    await game.tapEach('btn_yes');
    await resumeAndFinish(mode);
  },

  async 'closed while the result request is lost, twice'(mode) {
    await mode.enter();
    // The function from `lose` serves as `isOver`, so playing stops as soon as the result has been
    // lost.
    await finish(mode, lose('request', mode.resultPath));
    // A plain restart keeps the mock, so the result is lost again at this login. `reopen` then
    // lifts the loss, and the result panel must appear.
    program.restart();
    await game.enter();
    await reopen();
    await leaveResult(mode);
    await game.until(() => game.find('lb_homeChapter')?.text?.startsWith('13.'));
  },

  async 'closed while the reply to the result is lost'(mode) {
    await mode.enter();
    // The server has already settled the run, so the reopened game must neither pay again nor show
    // a panel.
    await finish(mode, lose('reply', mode.resultPath));
  },

  async 'the reply to the result is lost once, and the panel is closed from outside'(mode) {
    await mode.enter();
    // With a limit of 1 the next attempt gets its reply, and the panel opens without a restart.
    lose('reply', mode.resultPath, 1);
    await finish(mode, () => game.find(mode.exit));
    // The panel is closed without its button, so `leaveResult` passes only if it is shown again.
    ui.closeAllUI();
    await leaveResult(mode);
  },
};

async function closeDuringVictory(mode: Mode): Promise<void> {
  await mode.enter();
  await play(isWon);
  // Closes the game a moment after the win, before the result panel; the success title must still
  // come up after the login.
  await game.wait(0.1);
  await reopen();
  await game.until('title_success');
}

describe.each([CHAPTER, CHALLENGE, CLEAR, TOWER, RANK])('$name is paid for and settled exactly once', (mode) => {
  // Spreading `false` adds nothing, so the ranked match runs the six shared moments and the other
  // modes run seven.
  const moments = { ...MOMENTS, ...(mode !== RANK && { 'closed during the victory animation': closeDuringVictory }) };

  test.each(Object.entries(moments))('%s', async (_name, steps) => {
    await openCamp();
    const [purse, earned] = [mode.purse(), mode.earned()];
    await steps(mode);
    // One more login shows whether anything is left over: no offer to resume and no result panel
    // may appear.
    await reopen();
    await game.until('btn_goFight');
    expect([game.find('btn_yes'), ui.openNames.filter((name) => name.includes('GameOver'))]).toEqual([null, []]);
    // Both counters are compared with their values before the run. The price is rounded up below:
    // if 3 stamina grew back after paying 10, 7 / 10 still gives 1, while a second payment would
    // give 17 / 10 and so 2.
    expect(mode.earned() - earned).toBe(mode.pay());
    // Stamina grows back during a long run.
    expect(Math.ceil((purse - mode.purse()) / mode.price)).toBe(1);
    expect(game.errors).toEqual([]);
  });
});

test('a revive that was paid for is granted after a restart, although its reply was lost', async () => {
  await openCamp();
  await CHAPTER.enter();
  await play(isAiming);
  const diamonds = owned(EItemID.DIAMOND);
  // Far more damage than the hero can take, to bring up the offer of a revive.
  HeroManager.getInstance().mainHero?.beAttack(1e15);
  const isLost = lose('reply', 'stage/revival');
  await game.tapEach('btn_useCoin');
  await game.until(isLost);
  await reopen();
  await game.tapEach('btn_yes');
  // Aiming needs `hp` above 0, so getting here shows that the paid revive was granted.
  await play(isAiming);
  expect([owned(EItemID.DIAMOND), levels().level_normal.continueTimer]).toEqual([diamonds - 50, 0]);
});

test('a declined run is not offered again, and a refused result leads back to the camp', async () => {
  await openCamp();
  await CHAPTER.enter();
  await game.wait(1);
  await reopen();
  await game.tapEach('btn_no');
  // Entering works straight after this second login, with no offer to answer first.
  await reopen();
  await CHAPTER.enter();
  const { send } = http;
  // The same request under another number has already settled the run.
  vi.spyOn(http, 'send').mockImplementation(async (request) => {
    const headers = { ...request.headers, 'Content-Type': 'application/protobuf' };
    // The copy goes first, so the client's own request arrives when the run is already settled and
    // gets refused.
    if (request.url.endsWith('fight/result')) await send({ ...request, headers });
    return send(request);
  });
  // The refusal ends the run at the camp's button instead of a result panel.
  await finish(CHAPTER, () => game.find('btn_goFight'));
  expect(game.find('PrefabUI_GameOver_Normal')).toBeNull();
});

describe('a result that the server has not refused is settled', () => {
  async function winNewestChapter(): Promise<number> {
    await openCamp();
    const earned = CHAPTER.earned();
    await CHAPTER.enter();
    await play(isWon);
    // The experience from before the run, for `expectSettled` to compare with.
    return earned;
  }

  async function expectSettled(earned: number): Promise<void> {
    // A won chapter is left by another button than one that was given up; the rest of the mode
    // stays the same.
    await leaveResult({ ...CHAPTER, exit: 'btn_nextState' });
    // The win of chapter 13 opens chapter 14, besides paying its experience.
    expect([CHAPTER.earned() - earned, levels().level_normal.maxStage, game.errors]).toEqual([CHAPTER.pay(), 14, []]);
  }

  test.each<[string, () => unknown]>([
    ['a login on another device', () => new TestPlayer(game.services, 'anna').enter()],
    ['the expiry of the token', () => game.services.world.moveClock(31 * DAY)],
    [
      'maintenance',
      () => {
        game.services.maintenance = true;
      },
    ],
  ])('at the next login, after %s during the victory', async (_name, disturb) => {
    const earned = await winNewestChapter();
    // Happens after the win but before the result is settled, so the client meets the trouble when
    // it reports the run.
    await disturb();
    await game.tapEach('PrefabTip_OnlyYes/btn_yes');
    // Needed for the maintenance row, where the login would fail; the other rows are not affected.
    game.services.maintenance = false;
    await game.enter();
    await expectSettled(earned);
  });

  test('when the player tries again, after the server failed to store it', async () => {
    const earned = await winNewestChapter();
    const { store } = game.services.world;
    // Loses its `this` when taken off the store, hence the `call` below.
    const { transact } = store;
    // Keeps one expected error message out of the test's output.
    vi.spyOn(console, 'error').mockReturnValueOnce();
    vi.spyOn(store, 'transact').mockImplementationOnce((work) =>
      transact.call(store, () => {
        // The error comes after the work, inside the transaction, so the failure strikes when the
        // changes have been made but not yet committed. It happens once, and the retry reaches the
        // real store.
        work();
        throw new Error('the disk is full');
      }),
    );
    await game.tapEach('ConfirmPrefab/btn_yes');
    await expectSettled(earned);
  });
});

test('a run that was saved before runs were numbered is resumed and paid', async () => {
  const data = mkdtempSync(join(tmpdir(), 'settlement-'));
  // Called twice on the same folder, so the second server finds the accounts of the first. Both
  // take their time from the game's clock.
  const serve = () => createServer({ data, developer: true, now: () => clock.now(), uptime: () => clock.uptime() });
  await openCamp(serve);
  const earned = CHAPTER.earned();
  await CHAPTER.enter();
  await play(isAiming);
  const { store, services } = game;
  const [key, now] = [SaveManager.getInstance().DATA_STRING, clock.now()];
  const save = JSON.parse(storage.get(key) as string);
  // `JSON.stringify` leaves out undefined fields, so the save is written back without these two.
  Object.assign(save.level, { run: undefined, campStage: undefined });
  storage.set(key, JSON.stringify(save));
  // The server's record loses its trace of the run too, so neither side knows a number for it.
  services.world.store.run("UPDATE players SET record = json_remove(record, '$.lastRun')");
  game.close();
  // The old client storage and the same time make this a reload of the page rather than a new
  // player.
  game = await openGame({ now, store, services: serve() });
  await game.enter();
  await game.tapEach('btn_yes');
  await finish(CHAPTER, () => game.find(CHAPTER.exit));
  expect(CHAPTER.earned() - earned).toBe(CHAPTER.pay());
  // Runs after `afterEach` has closed the game, so the folder is no longer in use when it is
  // deleted.
  onTestFinished(() => deleteData(data));
});

describe('the save of chapter 13 leads no further than a server that has', () => {
  const { GuideFirstLevel, GuideEnd } = EGuideStep;

  // `chapters` and `guideStep` describe the account in the backup, and `stage` is the chapter
  // where the player must end up.
  test.each([
    { name: 'no accounts', isNew: true, stage: 1 },
    { name: 'no accounts, when an older version saved', isNew: true, isUnmarked: true, stage: 1 },
    { name: 'a backup from the tutorial', chapters: 0, guideStep: GuideFirstLevel, stage: 1 },
    { name: 'a backup from chapter 3', chapters: 2, guideStep: GuideEnd, stage: 3 },
    { name: 'a backup from chapter 6', chapters: 5, guideStep: GuideEnd, stage: 6 },
  ])('$name', async ({ isNew, isUnmarked, stage, ...past }) => {
    game = await openGame();
    // The account is first given the past of the row, and its record is copied as the backup. The
    // second call then moves the same account on to 12 cleared chapters, from which the save of
    // chapter 13 is made.
    await seasonedPlayer(game.services, past);
    const query = 'SELECT record FROM players WHERE id = 1';
    const backup = game.services.world.store.get<{ record: string }>(query);
    await seasonedPlayer(game.services, { chapters: 12 });
    await game.enter();
    await CHAPTER.enter();
    await play(isAiming);
    const { store } = game;
    const [key, now] = [SaveManager.getInstance().DATA_STRING, clock.now()];
    // A save without `createTime` stands for one by an older version.
    if (isUnmarked) storage.set(key, JSON.stringify({ ...JSON.parse(storage.get(key) ?? ''), createTime: undefined }));
    game.close();
    // Gets the old client storage but a fresh server, which knows no account until the backup is
    // inserted below.
    game = await openGame({ now, store });
    if (!isNew) game.services.world.store.run('INSERT INTO players VALUES (1, ?)', backup?.record ?? '');
    await game.enter(isNew ? 'berta' : 'anna');
    // The saved run of chapter 13 must not be offered by a server that has no such run.
    expect(game.find('btn_yes')).toBeNull();
    // In chapter 1 the battle starts without the camp's button.
    if (stage > 1) await CHAPTER.enter();
    await play(isAiming);
    expect([battle().stage, battle().floor, levels().runs.isOpen, game.errors]).toEqual([stage, 1, true, []]);
  });
});

test('no other run can be paid for while the revive is on offer', async () => {
  await openCamp();
  await CHAPTER.enter();
  await play(isAiming);
  HeroManager.getInstance().mainHero?.beAttack(1e15);
  await game.until('btn_useCoin');
  const vouchers = TOWER.purse();
  await TOWER.enter(); // as the shop's source tip does
  await game.wait(2);
  // The vouchers are unchanged, so the tower's entry was not paid while the fallen hero's run was
  // still open.
  expect(TOWER.purse()).toBe(vouchers);
});

test('a daily run is dropped once its day is over', async () => {
  await openCamp();
  await CHALLENGE.enter();
  await play(isAiming);
  // The run was saved yesterday as seen from the next login, so it must end at home without an
  // offer to resume.
  game.services.world.moveClock(DAY);
  await reopen();
  expect([battle().mode, game.find('btn_yes')]).toEqual(['home', null]);
});

test('the player gets through when the curtain, the result panel and the map fail to load', async () => {
  await openCamp();
  // Ends of panel names, each of which fails to open once; its removal from the set lets the next
  // attempt through.
  const failing = new Set(['GameOver_Normal', 'Prefab_MapNormal', 'ShadyPlot']);
  const { open } = ui;
  vi.spyOn(ui, 'open').mockImplementation(async (option) => {
    const name = [...failing].find((one) => typeof option === 'object' && option.panel.endsWith(one));
    if (!name || typeof option !== 'object') return open.call(ui, option);
    failing.delete(name);
    // Reports the failure through the callback and resolves normally, without calling the real
    // `open`.
    option.onShowed?.(new Error('show error'), null);
  });
  await CHAPTER.enter();
  await play(() => game.find('btn_nextState'));
  await game.tapEach('btn_nextState');
  await game.until('btn_goFight', 20);
  // An empty set proves that all three failures took place, and stage 14 that the win still
  // counted.
  expect([failing.size, battle().stage]).toEqual([0, 14]);
});

test.each([false, true])(
  'the result lists all shards of a hero freed from a cage (restarted: %s)',
  async (isRestarted) => {
    // Row 1 gives the hero in the cage and the number of shards that come with it.
    const [hero = 0, shards] = StageJson.getData(1)?.cage ?? [];
    const freed = () => HeroManager.getInstance().getInfoById(hero);
    game = await openGame();
    await seasonedPlayer(game.services);
    await game.enter();
    await CHAPTER.enter();
    await play(() => freed()?.getIsActive() && isAiming());
    if (isRestarted) {
      // The hero is already free at this point, so the shards have to be remembered across the
      // restart to be listed at the end.
      program.restart();
      await game.enter();
      await game.tapEach('btn_yes');
    }
    // The spy replaces nothing and just records what each reward item is told to show.
    const listed = vi.spyOn(RewardItem.prototype, 'refreshView');
    await play(() => game.find('btn_nextState'));
    // Flattening joins the arguments of the separate calls, so the entry may have been shown by
    // any of the items.
    expect(listed.mock.calls.flat()).toContainEqual({ id: freed()?.partId, num: shards });
  },
);

describe('the tutorial', () => {
  test('costs its stamina once and goes on after a result whose reply was lost', async () => {
    game = await openGame();
    // Set before the login, because the tutorial enters its first chapter without a tap.
    const isEntryLost = lose('reply', CHAPTER.entryPath);
    await game.enter();
    await game.until(isEntryLost);
    const stamina = owned(EItemID.STAMINA);
    vi.restoreAllMocks();
    program.restart();
    await game.enter();
    // The first reading was taken before the client knew of the payment, so after the restart the
    // price of 10 shows up exactly once.
    expect(owned(EItemID.STAMINA)).toBe(stamina - CHAPTER.price);
    // Plays on until the server has settled the chapter but its reply is lost; the next login must
    // then lead to stage 2 and the following step of the guide.
    await playRun(game, lose('reply', CHAPTER.resultPath));
    vi.restoreAllMocks();
    program.restart();
    await game.enter();
    await playRun(game, () => game.find('nd_fingerFight'), 120);
    expect([battle().stage, GuideManager.getInstance().guideStep]).toEqual([2, EGuideStep.GuideUnlockTrain]);
  });

  test('goes on with the training camp for an account that was left at its first step', async () => {
    game = await openGame();
    // The two cleared chapters contradict the guide's first step, and the game must follow the
    // chapters.
    await seasonedPlayer(game.services, { chapters: 2, guideStep: EGuideStep.GuideFirstLevel });
    await game.enter();
    await playRun(game, () => game.find('PrefabUI_TrainingCampMainPanel'), 60);
  });
});

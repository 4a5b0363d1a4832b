/*
 * Plays the tutorials to their end, with restarts, lost replies and refusals in between. `step`
 * makes one move that the screen asks for and `follow` repeats it until the camp is quiet; the
 * tests then check which step `GuideManager` has reached. Accounts are prepared on the services
 * before login, and a restart keeps those services, so progress has to be picked up from there.
 * The last test leaves the guides aside and drives `mustTap` with a target of its own.
 */
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { HeroManager } from '#battle/heroes/HeroManager';
import { EGuideStep } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { http, Node, type Point, program } from '#engine';
import { game as message } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { type Past, seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

/** One shard each of three heroes, and a piece of equipment that has to be appraised. */
const SHARDS = { 103002: 1, 103005: 1, 103009: 1 };
const UNKNOWN_SWORD = 300073;
/** The kind of talent whose first ranks add team slots. */
const SPECIAL_TALENT = 2;
/**
 * Shared by `step` and the `mustTap` test: the area that takes the tap while the rest is blocked.
 */
const FORCED_TAP = 'PrefabsGame_GuideTouchView/nd_touch';
/** Nodes that close a panel. */
const EXITS = ['btn_back', 'btn_close', 'back', 'mask', 'Panel'];

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

const guide = () => GuideManager.getInstance();

async function enter(past: Past): Promise<void> {
  game = await openGame();
  await seasonedPlayer(game.services, past);
  await game.enter();
}

/**
 * The harness has replaced `program.restart`: it clears scene, timers and tweens and starts the
 * program again on the same services, so the account survives and only a new login is needed.
 */
async function restart(): Promise<void> {
  program.restart();
  await game.enter();
}

/** Tries the usual exits of the open panels until one of them works. */
async function leavePanel(): Promise<void> {
  const open = ui.openNames;
  // Goes through the exits in order of preference and, for each, through the panels from the top.
  // With A below B it tries B/btn_back, A/btn_back, B/btn_close and so on.
  for (const exit of EXITS.flatMap((node) => open.toReversed().map((panel) => `${panel}/${node}`))) {
    if (!game.find(exit)) continue;
    await game.tap(exit).catch(() => {}); // covered, or only a picture
    await game.wait(0.5);
    // Any change in the list of open panels counts as success; otherwise the next exit gets its
    // turn.
    if (`${ui.openNames}` !== `${open}`) return;
  }
}

/** Does the one thing that a guide asks for, or else leaves the topmost panel. False when nothing is open. */
async function step(): Promise<boolean> {
  const isGuided = ['Plot', 'TouchView', 'Instruction'].some((kind) => game.find(`PrefabsGame_Guide${kind}`));
  // Taken before the move, so the result tells whether there was something to do, not whether
  // something is left.
  const isBusy = isGuided || ui.openNames.length > 0;
  // The order matters: a conversation comes before a forced tap, and panels are left only when no
  // guide is showing. An instruction without a tap area matches no branch, so the step just waits
  // for it to pass.
  if (game.find('PrefabsGame_GuidePlot/guide_bg')) await game.tap('PrefabsGame_GuidePlot/rect');
  else if (game.find(FORCED_TAP)) await game.tap(FORCED_TAP);
  else if (game.find('PrefabUI_ExploreCreatePanel')) await game.tap('PrefabUI_ExploreCreatePanel/btn_close');
  else if (!isGuided) await leavePanel();
  await game.wait(2);
  return isBusy;
}

/** Follows the guides until the camp is free, with a restart of the game after so many steps. */
async function follow(restartAfter = -1): Promise<void> {
  // Ends only after two idle steps in a row, which gives a guide that starts a little later the
  // chance to appear.
  for (let steps = 0; (await step()) || (await step()); steps++) {
    // With -1 this is never true and the guides run through without a break.
    if (steps === restartAfter) await restart();
    // A guide that repeats itself would otherwise loop without end; the message names the panels
    // it hangs on.
    expect(steps, `stuck in ${ui.openNames}`).toBeLessThan(100);
  }
}

// The restarts are spread over the run so that the guide is cut off at different points, yet the
// end has to be the same.
test.each([-1, 1, 3, 5, 7, 9, 11])('tavern and first level-ups, with a restart after step %i', async (restartAfter) => {
  await enter({ chapters: 1, guideStep: EGuideStep.GuideUnlockHeroSummon });
  await follow(restartAfter);
  expect(guide().guideStep).toBe(EGuideStep.GuideUnlockTrain);
  expect(['jiuguan', 'nd_fingerFight'].map((name) => game.find(name) !== null)).toEqual([true, true]);
});

test.each([-1, 4, 9, 14, 19, 24, 29])(
  'every later guide in a row, with a restart after step %i',
  async (restartAfter) => {
    game = await openGame();
    const items = { [EItemID.EXP]: 20_000, [EItemID.SummonVouchers]: 1, ...SHARDS, [UNKNOWN_SWORD]: 1 };
    await seasonedPlayer(game.services, { chapters: 12, guideStep: EGuideStep.GuideHeroUpgrade, items });
    game.services.world.moveClock(DAY);
    await game.enter();
    await follow(restartAfter);
    // The camp does not lead to the beasts a second time: an interrupted guide goes on at the next visit.
    await game.tap('shengxiang');
    await game.wait(1);
    // Without a restart this time, to finish what may have been cut off.
    await follow();
    expect(guide().guideStep).toBe(EGuideStep.GuideEnd);
    expect(guide().guideOtherInfos).toMatchObject({ guideBeast: 3, guideEquipment: 1, guideExplore: 1 });
    for (const building of ['xunlianying', 'shengxiang', 'fuben']) expect(game.find(building), building).not.toBeNull();

    // The finger on the new gate stays until the gate has been tapped.
    expect(game.find('nd_fingerStage')).not.toBeNull();
    await game.tap('fuben');
    await game.until('PrefabUI_StagePanel');
    await follow();
    expect(game.find('nd_fingerStage')).toBeNull();
  },
);

const AFTER_FIRST = { chapters: 1, guideStep: EGuideStep.GuideUnlockHeroSummon };
const AFTER_SECOND = { chapters: 2, guideStep: EGuideStep.GuideUnlockTrain, items: SHARDS };
const BEASTS = { chapters: 12, guideStep: EGuideStep.GuideUnlockFuben, items: SHARDS };

// Columns: the end of the request path, the number of the request whose reply gets lost, the
// account at the start, and the guide state expected at the end.
test.each([
  ['hero/recruit', 1, AFTER_FIRST, { guideStep: EGuideStep.GuideUnlockTrain }],
  ['hero/lvl/up', 4, AFTER_FIRST, { guideStep: EGuideStep.GuideUnlockTrain }],
  ['train/upgrade', 1, AFTER_SECOND, { guideStep: EGuideStep.GuideUnlockFuben }],
  ['team/change', 1, AFTER_SECOND, { guideStep: EGuideStep.GuideUnlockFuben }],
  ['beast/summon', 1, BEASTS, { beastGuideStep: 2 }],
  ['beast/synthesis', 1, BEASTS, { beastGuideStep: 3 }],
])('a guide goes on when the page closed before the reply to its last %s', async (path, times, past: Past, end) => {
  // The account's own items come last and win over the purse; where `past` has none, the spread
  // adds nothing.
  const rich = { [EItemID.GOLD]: 5000, [EItemID.SYNKARYON]: 200, [EItemID.SummonVouchers]: 2 };
  await enter({ ...past, items: { ...rich, ...past.items } });
  // Read after `enter`, since the harness installs its own `send` while the game opens.
  const { send } = http;
  onTestFinished(() => {
    http.send = send;
  });
  let asked = 0;
  http.send = async (request) => {
    // Sent before anything is held back: the server has carried out the request, and only its
    // reply goes missing.
    const reply = await send(request);
    if (!request.url.endsWith(path)) return reply;
    asked++;
    // The harness tracks the inner request, which has settled, so frames go on although the game
    // waits for this reply forever. Later requests are answered normally.
    return asked === times ? new Promise(() => {}) : reply;
  };
  for (let steps = 0; asked < times && steps < 100; steps++) await step();
  await restart();
  await follow();
  // `asked` still equals `times`, so the restarted game did not repeat a request that the server
  // had already carried out.
  expect([asked, guide()]).toMatchObject([times, end]);
});

test('the team guide ends when there are more free slots than heroes to fill them', async () => {
  game = await openGame();
  const player = await seasonedPlayer(game.services, {
    chapters: 2,
    guideStep: EGuideStep.GuideHeroTeam,
    items: { 103005: 1, [EItemID.SYNKARYON]: 200 },
  });
  for (let i = 0; i < 3; i++) await player.post('train/upgrade', message.ReqTrainUp.create({ t: SPECIAL_TALENT }));
  // Heroes 1, 3 and 5 go to places 1, 2 and 3.
  const siteList = [1, 3, 5].map((heroId, i) => ({ heroId, index: i + 1 }));
  await player.post('team/auto', message.ReqTeamAuto.create({ siteList }));
  await game.enter();
  const benched = HeroManager.getInstance()
    .getActiveHeros()
    .filter(({ teamIndex }) => teamIndex <= 0);
  // Confirms the situation under test before following: the guide still sees a place to fill, but
  // no active hero is left on the bench.
  expect([guide().hasHeroEquip(), benched.map(({ id }) => id)]).toEqual([true, []]);
  await follow();
  expect(guide().guideStep).toBeGreaterThan(EGuideStep.GuideHeroTeam);
});

test('the camp stops leading to a guide that the server keeps refusing', async () => {
  await enter({ chapters: 2, guideStep: EGuideStep.GuideTrainUpgrade });
  const { handle } = game.services;
  // A refusal is a normal reply with status 200; only the code in its body tells it from a
  // success.
  const refusal = { status: 200, body: message.BaseRes.encode({ code: 1, msg: '材料不足' }) };
  // `handle` was taken off its object, so `call` gives it back its `this`.
  game.services.handle = (method, path, ...rest) =>
    path.endsWith('train/upgrade') ? Promise.resolve(refusal) : handle.call(game.services, method, path, ...rest);
  // Coming back at all is half of the test: a camp that kept leading to the talent would run into
  // the limit of `follow`.
  await follow();
  expect([guide().guideStep, ui.openNames]).toEqual([EGuideStep.GuideTrainUpgrade, []]);
});

test('a forced tap follows its target as it moves and grows, and lets the player go when the target is gone', async () => {
  await enter({ chapters: 2 });
  const { fixContent } = UIManager.getInstance() as UIManager;
  const target = fixContent.add(new Node('target').setSize(100, 60));
  let completed = 0;
  // Three ways to lose a target: out of view, shrunk to nothing, destroyed. Destroying comes last,
  // because each pass sets up the same node again.
  for (const remove of [() => target.setPosition(0, 2000), () => target.setScale(0), () => target.destroy()]) {
    target.setPosition(0, 0).setScale(0.1);
    mustTap({ target, scale: 1.5, compFunc: () => completed++ });
    await game.until(FORCED_TAP);
    // Moved only once the tap area is there, so the area has to follow and cannot just be right
    // from the start.
    target.setPosition(-100, 200).setScale(1);
    await game.wait(0.1);
    const { x, y } = game.find('target') as Point;
    // 100 by 60 at scale 1, times 1.5, gives 150 by 90.
    expect(game.find(FORCED_TAP)).toMatchObject({ x, y, width: 150, height: 90 });
    remove();
    await game.until(() => !game.find('PrefabsGame_GuideTouchView'), 2);
  }
  // The target was lost each time and not tapped, so the completion callback must not have run.
  expect(completed).toBe(0);
});

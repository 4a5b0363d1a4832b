/*
 * Tests owning, levelling, seating and summoning beasts through requests to an in-memory server.
 * Six tables are loaded before any server is created, and each test gets a new player and a random
 * stream with the same seed, so its draws repeat. Small helpers send the requests, while the
 * checks read the player's state, held items and refusals. Items come from the developer route, in
 * amounts chosen to sit just at or below a cost.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { initTableJsons } from '#shell/tables/store';
import AltarLvl from '../../assets/gameResource/tableJsons/AltarLvl.ts';
import Item from '../../assets/gameResource/tableJsons/Item.ts';
import MajorUp from '../../assets/gameResource/tableJsons/MajorUp.ts';
import MythicalBeast from '../../assets/gameResource/tableJsons/MythicalBeast.ts';
import MythicalBeastUp from '../../assets/gameResource/tableJsons/MythicalBeastUp.ts';
import Sys from '../../assets/gameResource/tableJsons/Sys.ts';
import { createServer, type Services } from '../createServer.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';

// Each table is passed as a header row that names its key column, followed by its own rows.
initTableJsons(
  Object.fromEntries(
    Object.entries({ AltarLvl, Item, MajorUp, MythicalBeast, MythicalBeastUp, Sys }).map(([name, { rows }]) => [
      name,
      [{ client_key: 'id' }, ...rows],
    ]),
  ),
);

const [EAGLE, BALL, WHALE] = [1, 2, 8];
/**
 * Shard items are numbered in parallel with the beasts: beast 8 has item 104008.
 */
const shardsOf = (beast: number): number => 104000 + beast;

let services: Services;
let player: TestPlayer;

// A new stream for each test keeps its draws independent of which tests ran before it.
beforeEach(async () => {
  const stream = new SeedRandom(5);
  services = createServer({ data: ':memory:', developer: true, random: () => stream.random() });
  player = await new TestPlayer(services).enter();
});

const give = (items: Record<number, number>) =>
  player.post(
    'bag/dev/give',
    game.GiveItem.create({ items: Object.entries(items).map(([id, num]) => ({ id: Number(id), num })) }),
  );
const synthesise = (beastId: number) => player.post('beast/synthesis', game.BeastSynthesis.create({ beastId }));
const levelUp = (beastId: number) => player.post('beast/lvl/up', game.BeastSynthesis.create({ beastId }));
const summon = (summonType: number) => player.post('beast/summon', game.BeastSummon.create({ summonType }));
/**
 * The two lists run in parallel: beastId[i] goes to slot position[i], counted from 0.
 */
const seat = (beastId: number[], position: number[]) =>
  player.post('altar/site/opt', game.AltarSiteOpt.create({ beastId, position }));

const levels = () => Object.fromEntries((player.state.beastList?.list ?? []).map(({ beastId, lvl }) => [beastId, lvl]));
/**
 * A successful reply carries data even when its route returns undefined, so missing data marks a
 * refusal.
 */
const refused = async (reply: Promise<game.BaseRes>) => (await reply).data === undefined;

it('synthesises a beast from its shards, and levels it up', async () => {
  await give({ [shardsOf(EAGLE)]: 59 });
  expect(await refused(levelUp(EAGLE))).toBe(true);
  await synthesise(EAGLE);
  // Synthesis takes 30 of the 59 shards. The 29 left are one short of level 2, which also costs
  // 30.
  expect([levels(), player.held(shardsOf(EAGLE))]).toEqual([{ [EAGLE]: 1 }, 29]);
  expect([await refused(synthesise(EAGLE)), await refused(levelUp(EAGLE))]).toEqual([true, true]);
  await give({ [shardsOf(EAGLE)]: 1 });
  await levelUp(EAGLE);
  expect([levels(), player.held(shardsOf(EAGLE))]).toEqual([{ [EAGLE]: 2 }, 0]);
});

it('puts only owned beasts into unlocked altar slots, each once', async () => {
  await give({ [shardsOf(EAGLE)]: 30, [shardsOf(BALL)]: 30 });
  await synthesise(EAGLE);
  await synthesise(BALL);
  // In order: a locked slot, a beast not owned, lists of unequal length, and a slot that does not
  // exist.
  for (const [beasts, seats] of [
    [[EAGLE], [1]],
    [[WHALE], [0]],
    [[EAGLE], []],
    [[EAGLE], [7]],
  ] as const)
    expect(await refused(seat([...beasts], [...seats]))).toBe(true);
  const power = player.state.combat ?? 0;
  await seat([EAGLE], [0]);
  expect(player.state.altar?.site).toEqual([EAGLE, -1, -1]);
  expect(player.state.combat).toBeGreaterThan(power);
});

it('raises the altar level by level, and unlocks a slot with the next rank', async () => {
  await give({ [EItemID.SiritStone]: 100_000, [EItemID.SoulStone]: 80, [shardsOf(EAGLE)]: 30 });
  await synthesise(EAGLE);
  // Level 2 still belongs to rank 1, so the rank cannot rise yet.
  expect(await refused(player.get('altar/rank/up'))).toBe(true);
  // The 49 steps lead from level 1 to 50. Level 51 belongs to rank 2, so the next attempt is
  // refused until the rank rises.
  for (let level = 1; level < 50; level++) await player.get('altar/lvl/up');
  expect(await refused(player.get('altar/lvl/up'))).toBe(true);
  await player.get('altar/rank/up');
  expect(player.state.altar).toMatchObject({ lvl: 50, stage: 2, site: [0, 0, -1] });
  expect(player.held(EItemID.SoulStone)).toBe(0);
  // Both slots are open and the eagle is owned, so only the duplicate can cause this refusal.
  expect(await refused(seat([EAGLE, EAGLE], [0, 1]))).toBe(true);
  const held = player.held(EItemID.SiritStone);
  await player.get('altar/lvl/up');
  expect(held - player.held(EItemID.SiritStone)).toBe(220);
});

it('gives a whole beast first and within each guarantee, and announces the mythic ones', async () => {
  // One single summon and 200 summons of five use exactly 1001 vouchers.
  await give({ [EItemID.SummonVouchers]: 1001 });
  await summon(1);
  expect(player.state.summon).toMatchObject({ total: 1, result: [{ num: 30 }] });
  // Turns a shard item back into its beast's row; this relies on the rows being ordered by id from
  // 1 without gaps.
  const qualityOf = (item = 0): number => MythicalBeast.rows[item - 104001]?.quality ?? 0;
  let [sinceGood, sinceBest, longest, longestBest] = [0, 0, 0, 0];
  for (let i = 0; i < 200; i++) {
    const { data } = await summon(2);
    const mythic: (string | undefined)[] = [];
    for (const { id = 0, num } of player.state.summon?.result ?? []) {
      // A whole beast arrives as 30 shards and a partial prize has at most 10, so the number tells
      // them apart.
      const quality = num === 30 ? qualityOf(id) : 0; // shards do not count
      if (quality === 4) mythic.push(MythicalBeast.rows[id - 104001]?.name);
      sinceGood = quality >= 3 ? 0 : sinceGood + 1;
      sinceBest = quality >= 4 ? 0 : sinceBest + 1;
      longest = Math.max(longest, sinceGood);
      longestBest = Math.max(longestBest, sinceBest);
    }
    const notices = data?.marqueeList?.list.filter(({ marqueeId }) => marqueeId === 2) ?? [];
    // Compares the order too: the notices must name the mythic beasts in the order in which they
    // were drawn.
    expect(notices.map(({ argStr }) => argStr[1])).toEqual(mythic);
  }
  // A guarantee at the 50th summon allows at most 49 in a row without a beast of quality 3 or
  // better.
  expect(longest).toBeLessThan(50);
  expect(longestBest).toBeLessThan(200);
  expect([player.held(EItemID.SummonVouchers), await refused(summon(1))]).toEqual([0, true]);
});

it('gives one voucher a day', async () => {
  await player.get('beast/daily/gift');
  expect([player.held(EItemID.SummonVouchers), await refused(player.get('beast/daily/gift'))]).toEqual([1, true]);
  // A full day's move changes the date whatever the time at which the test starts.
  services.world.moveClock(86400);
  await player.get('beast/daily/gift');
  expect(player.held(EItemID.SummonVouchers)).toBe(2);
});

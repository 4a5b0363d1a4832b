/*
 * Drives the exploration routes end to end, from sending a team to settling, speeding up or
 * recalling it, on the tables that `../tables.ts` loads. Each test starts with a new in-memory
 * server and a player whose stock of stones, maps and vouchers is known, so the price of an action
 * shows in what is left. Waiting is done by moving the server's clock.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

const { ExploreGem2, ExploreGem3, ExploreQuickVoucher, HeroUpCoin } = EItemID;
const SHARDS = [103001, 103002, 103003, 103004, 103005, 103006];
/** The first ordinary adventure and its secret version; a map for shoes that leads there, and one of another level. */
const [VALLEY, SECRET_VALLEY] = [1, 26];
const [SHOES_MAP, FAR_MAP] = [610301, 610302];

let services: Services;
let player: TestPlayer;

const go = (id: number, heros: number[], itemId?: number) =>
  player.post('adventure/go', game.ReqAdventure.create({ id, heros, itemId }));
const ask = (what: string, id?: number) => player.post(`adventure/${what}`, game.ReqId.create({ id }));

beforeEach(async () => {
  services = createServer({ data: ':memory:', developer: true });
  player = await seasonedPlayer(services, {
    chapters: 6,
    items: {
      ...Object.fromEntries(SHARDS.map((id) => [id, 200])),
      [HeroUpCoin]: 90000,
      [ExploreGem2]: 30,
      [ExploreGem3]: 30,
      [ExploreQuickVoucher]: 1,
      [SHOES_MAP]: 1,
      [FAR_MAP]: 1,
    },
  });
  // Nineteen upgrades make heroes 1 to 3 strong enough together for the first adventure, which the
  // tests then send them on.
  for (const heroId of [1, 2, 3]) {
    for (let i = 0; i < 19; i++) await player.post('hero/lvl/up', game.ReqHeroLevelUp.create({ heroId }));
  }
});

it('sends idle heroes with enough power, and gives their loot when they are back', async () => {
  const refused = async (id: number, heros: number[]) => (await go(id, heros)).msg;
  expect(await refused(VALLEY, [1, 2, 2])).toBe('请上阵三位伙伴');
  expect(await refused(VALLEY, [1, 2, 26])).toBe('伙伴未获得');
  // The power of a team is checked before the player's reputation, so the tables decide which of
  // the two refusals arrives.
  expect(await refused(2, [1, 2, 3])).toMatch(/声望等级不足|未达到最低战力要求/);
  const { data } = await go(VALLEY, [1, 2, 3]);
  expect(data?.adventureList?.list).toMatchObject([{ id: 1, adventureId: VALLEY, heros: [1, 2, 3] }]);
  expect(player.held(ExploreGem2)).toBe(20);
  // The limit on teams is checked before the heroes, so one team on its way is enough for this
  // refusal.
  expect(await refused(VALLEY, [4, 5, 6])).toBe('探险数量已满');
  expect((await ask('settle', 1)).msg).toBe('探险尚未完成');

  services.world.moveClock(300);
  const before = player.held(HeroUpCoin);
  const reply = await ask('settle', 1);
  expect(reply.data).toMatchObject({ adventureId: 1, adventure: { lvl: 1, exp: 10 } });
  expect(player.held(HeroUpCoin)).toBeGreaterThan(before + 500);
  expect(player.state.equipmentBag?.items.length).toBeGreaterThanOrEqual(2);
  // Settling has removed the team, so its id is no longer found and the loot cannot be paid twice.
  expect((await ask('settle', 1)).data).toBeUndefined();
});

it('accepts a map only for its own adventure, and drops equipment of its slot', async () => {
  expect((await go(SECRET_VALLEY, [1, 2, 3], FAR_MAP)).msg).toBe('藏宝图不符');
  // Without a map the item id falls back to 0. Neither refusal uses up a map, so the next line can
  // still pay with one.
  expect((await go(SECRET_VALLEY, [1, 2, 3])).msg).toBe('藏宝图不符');
  await go(SECRET_VALLEY, [1, 2, 3], SHOES_MAP);
  expect(player.held(SHOES_MAP)).toBe(0);
  // Finishing early only moves the end time to now; the team stays in the list until it is
  // settled.
  expect((await ask('finish-now', 1)).data?.adventureList?.list).toHaveLength(1);
  expect(player.held(ExploreQuickVoucher)).toBe(0);
  await ask('settle', 1);
  const slots = player.state.equipmentBag?.items.map(({ itemId = 0 }) => EquipmentJson.getData(itemId)?.type);
  expect(new Set(slots)).toEqual(new Set(['shoes']));
});

it('recalls teams without a reward, and gives the supply once a day', async () => {
  await go(VALLEY, [1, 2, 3]);
  // Here `adventureId` is the id of the team, not that of the adventure.
  expect((await ask('back', 1)).data).toMatchObject({ adventureId: 1 });
  expect(player.state.adventure).toMatchObject({ exp: 0 });
  expect((await go(VALLEY, [1, 2, 3])).data).toBeDefined();
  expect((await ask('ad-reward')).data?.adventure?.dailyAd).toBe(1);
  expect((await ask('ad-reward')).data).toBeUndefined();
  expect((await ask('lvl-up')).msg).toBe('声望经验不足');
  services.world.moveClock(86400);
  await player.enter();
  expect((await ask('ad-reward')).data).toBeDefined();
});

/*
 * Tests fashions, their skills and titles through requests to a server whose data is in memory. A
 * new server and player are set up before each test, with the items for two fashions, nine general
 * items and a title, so no test depends on another.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { DAY } from '#shell/rules/durations';
import { createServer, type Services } from '../createServer.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';

/** An item that pays for a star of any fashion, and two that pay for one fashion each. */
const [ANY, FIRE_ITEM, LIGHTNING_ITEM] = [430000, 430001, 430002];
/**
 * These ids serve as fashion ids and as skill ids. No item for WIND is handed out.
 */
const [FIRE, LIGHTNING, WIND] = [1, 2, 3];
/** Lasts eight days. */
const TITLE = 500008;

let services: Services;
let player: TestPlayer;

beforeEach(async () => {
  services = createServer({ data: ':memory:', developer: true });
  player = await new TestPlayer(services).enter();
  const items = [ANY, FIRE_ITEM, LIGHTNING_ITEM, TITLE].map((id) => ({ id, num: id === ANY ? 9 : 1 }));
  await player.post('bag/dev/give', game.GiveItem.create({ items }));
});

const raise = (fashionId: number) => player.post('fashion/fashionUp', game.ReqFashionId.create({ fashionId }));
const dress = (fashionId: number) => player.post('fashion/dress', game.ReqFashionId.create({ fashionId }));
/**
 * Returns the contents of the three slots after a success, or the message of the refusal.
 */
const equip = async (SlotId: number, SkillId: number): Promise<number[][] | string | undefined> => {
  const { data, msg } = await player.post('fashion/skillUp', game.ReqFashionSkillUp.create({ SlotId, SkillId }));
  const { skill1 = [], skill2 = [], skill3 = [] } = player.state.fashionData?.skills ?? {};
  return data ? [skill1, skill2, skill3] : msg;
};

it('unlocks a fashion only with its own item, and raises it to five stars', async () => {
  // Nine general items don't unlock WIND, and FIRE can't be worn before it is unlocked.
  expect([(await raise(WIND)).data, (await dress(FIRE)).data]).toEqual([undefined, undefined]);
  const steps = [];
  for (let i = 0; i < 6; i++) steps.push(Boolean((await raise(FIRE)).data));
  expect(steps).toEqual([true, true, true, true, true, false]);
  // The first star used up the fashion's own item and the other four took general ones: 9 - 4 = 5.
  // The refused sixth attempt cost nothing.
  expect([player.held(FIRE_ITEM), player.held(ANY)]).toEqual([0, 5]);
  await dress(FIRE);
  expect(player.state.fashionData).toMatchObject({ UpFashionId: FIRE, allList: { list: [{ Id: FIRE, Star: 5 }] } });
  // Dressing the fashion that is already worn takes it off.
  await dress(FIRE);
  expect(player.state.fashionData?.UpFashionId).toBe(0);
});

it('keeps the skills of one element in one slot', async () => {
  await raise(FIRE);
  await raise(LIGHTNING);
  // WIND is not unlocked, and in the next line slot 4 does not exist.
  expect(await equip(1, WIND)).toBe('请求无法识别');
  expect(await equip(4, FIRE)).toBe('请求无法识别');
  expect(await equip(1, FIRE)).toEqual([[FIRE], [], []]);
  expect(await equip(2, FIRE)).toBe('该属性技能已装备在其他槽位');
  // A skill of another element replaces the one in the slot; sending the same skill again empties
  // it.
  expect(await equip(1, LIGHTNING)).toEqual([[LIGHTNING], [], []]);
  expect(await equip(1, LIGHTNING)).toEqual([[], [], []]);
});

it('takes off an expired title, and does not put it on when it is won again', async () => {
  const wear = () => player.post('title/dress', game.ReqId.create({ id: TITLE }));
  const before = player.state.combat ?? 0;
  await wear();
  expect([player.state.title?.dressId, (player.state.combat ?? 0) > before]).toEqual([TITLE, true]);
  // Moves the clock by the title's whole duration. The request that follows brings the player's
  // state up to date.
  services.world.moveClock(8 * DAY);
  await player.post('title/info', game.TitleList.create());
  expect([player.state.title?.dressId, (await wear()).data]).toEqual([0, undefined]);
  await player.post('bag/dev/give', game.GiveItem.create({ items: [{ id: TITLE, num: 1 }] }));
  await wear();
  expect(player.state.title?.dressId).toBe(TITLE);
});

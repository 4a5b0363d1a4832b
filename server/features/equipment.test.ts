/*
 * Tests equipment through requests to a server in memory, from wearing and identifying to
 * dismantling and enlarging the bag. Small tables made here replace the real data, so that power,
 * ore and prices can be checked as exact numbers. Pieces are addressed by entity ids, which start
 * at 1 for each new player and follow the order in which the pieces are given.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { initTableJsons } from '#shell/tables/store';
import { createServer, type Services } from '../createServer.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';

const [SWORD, FINE_SWORD, BOOTS, LATER_BOOTS] = [300001, 300002, 300003, 300004];

/**
 * Equal bounds make the main value 100 in each draw, so the power of a piece is known beforehand.
 */
const plain = { quality: 0, level: 1, groupId: 0, mainAttr: 'attack', mainValue: [100, 100], randomCount: 0 };
/**
 * FINE_SWORD has to be identified first, and its weights leave the second grade as the sole
 * choice. LATER_BOOTS need a level that a new player doesn't have.
 */
const rows = [
  { ...plain, id: SWORD, type: 'weapon' },
  { ...plain, id: FINE_SWORD, type: 'weapon', quality: 2, randomCount: 2, randomAttrWeight: [0, 1] },
  { ...plain, id: BOOTS, type: 'shoes' },
  { ...plain, id: LATER_BOOTS, type: 'shoes', level: 10 },
];

// Each table is given a leading row that names its key. The `Sys` row sets up the bag: 250 free
// cells, then 10 diamonds a cell for up to 150 more.
initTableJsons(
  Object.fromEntries(
    Object.entries({
      Equipment: rows,
      EquipmentRandomAttr: [1, 10].map((level) => ({
        ...{ id: level, level },
        ...Object.fromEntries(
          ['attack', 'hp', 'crit'].map((key) => [
            key,
            [
              [1, 2],
              [10, 12],
            ],
          ]),
        ),
      })),
      MajorUp: [{ id: 1, exp: 100, reward: [] }],
      Sys: [{ id: 22, content_arr_int: [250, EItemID.DIAMOND, 10, 150] }],
      Item: [EItemID.DIAMOND, EItemID.BLUECOIN].map((id) => ({ id, name: `道具${id}` })),
    }).map(([name, list]) => [name, [{ client_key: 'id' }, ...list]]),
  ),
);

let services: Services;
let player: TestPlayer;

beforeEach(async () => {
  // A new stream with the same seed for each test makes its draws repeatable.
  const stream = new SeedRandom(1);
  services = createServer({ data: ':memory:', developer: true, random: () => stream.random() });
  player = await new TestPlayer(services).enter();
});

/**
 * Takes one id per piece, so a repeated id creates several pieces.
 */
const give = (...ids: number[]) =>
  player.post('bag/dev/give', game.GiveItem.create({ items: ids.map((id) => ({ id, num: 1 })) }));
const wear = (index: number, entityId: number) =>
  player.post('equipment/change/part', game.ReqPartChange.create({ opt: 1, index, entityId }));
const identify = (entityId: number) => player.post('equipment/rand-attr', game.ReqIdentification.create({ entityId }));
const lock = (entityId: number) => player.post('equipment/lock', game.ReqLock.create({ entityId }));
const cutUp = (what: Parameters<typeof game.ReqCutUp.create>[0]) =>
  player.post('equipment/cut-up', game.ReqCutUp.create(what));

const pieces = () => player.state.equipmentBag?.items ?? [];
const worn = () => pieces().flatMap(({ isEquip, entityId }) => (isEquip ? entityId : []));
/**
 * A refusal has a message and no data.
 */
const refused = (reply: game.BaseRes) => reply.data === undefined && reply.msg !== '';

it('is worn one piece per slot, once identified and at the required level, and raises the power', async () => {
  await give(SWORD, SWORD, FINE_SWORD, BOOTS, LATER_BOOTS);
  const power = player.state.combat ?? 0;
  await wear(0, 1);
  // A main value of 100 is worth 500 power here, so the two pieces worn later add 1000.
  expect([worn(), player.state.combat]).toEqual([[1], power + 500]);
  await wear(0, 2);
  // In order: a piece not yet identified, boots in the weapon slot, boots above the player's
  // level, and an id that doesn't exist.
  for (const wrong of [wear(0, 3), wear(0, 4), wear(3, 5), wear(0, 99)]) expect(refused(await wrong)).toBe(true);
  expect(worn()).toEqual([2]);
  // The map leads from slot to entity id. Sword 1 takes the place of sword 2, and boots 4 fill the
  // empty slot 3.
  await player.post('equipment/change/all', game.ReqChangeAll.create({ changeMap: { 0: 1, 3: 4 } }));
  expect([worn(), player.state.combat]).toEqual([[1, 4], power + 1000]);
  await player.post('equipment/change/part', game.ReqPartChange.create({ opt: 2, index: 3, entityId: 4 }));
  expect(worn()).toEqual([1]);
});

it('is identified once, with distinct attributes within their ranges', async () => {
  await give(FINE_SWORD);
  await identify(1);
  const [piece] = pieces();
  expect(new Set(piece?.attributes.map(({ type }) => type)).size).toBe(2);
  // The second grade is [10, 12] with its upper end excluded, which leaves 10 and 11.
  for (const { value } of piece?.attributes ?? []) expect([10, 11]).toContain(value);
  expect(refused(await identify(1))).toBe(true);
});

it('is dismantled for ore unless worn or locked; slot 0 means the weapon, not any slot', async () => {
  await give(SWORD, SWORD, SWORD, FINE_SWORD, BOOTS, LATER_BOOTS);
  await wear(0, 1);
  await lock(2);
  // Sword 1 is worn and sword 2 locked, so sword 3 is the one weapon of quality 0 left. At level 1
  // it gives 10 * 1 / 10 = 1 ore.
  const { data } = await cutUp({ quality: 0, type: 0 });
  expect(data?.delEquipList?.entityList).toEqual([3]);
  expect(player.held(EItemID.BLUECOIN)).toBe(1);
  // Without a type the boots match as well; boots 6 are above the level limit.
  expect((await cutUp({ quality: 0, lvl: 1 })).data?.delEquipList?.entityList).toEqual([5]);
  for (const entityId of [1, 2]) {
    const reply = await player.post('equipment/cut-single', game.ReqCutSingle.create({ entityId: [entityId] }));
    expect(refused(reply)).toBe(true);
  }
  // The same request unlocks the piece again. Quality 4 is an upper limit, so all but the worn
  // sword 1 go.
  await lock(2);
  expect((await cutUp({ quality: 4 })).data?.delEquipList?.entityList).toEqual([2, 4, 6]);
  expect(refused(await cutUp({ quality: 4 }))).toBe(true); // nothing is left
});

it('fits into a bag that can be enlarged for diamonds, up to a limit', async () => {
  const buy = (num: number) => player.post('equipment/add/cell', game.ReqAddBag.create({ num }));
  expect(refused(await buy(1))).toBe(true);
  await player.post('bag/dev/give', game.GiveItem.create({ items: [{ id: EItemID.DIAMOND, num: 2000 }] }));
  await buy(149);
  // 250 + 149 = 399 cells, and 2000 - 149 * 10 = 510 diamonds.
  expect([player.state.equipmentBag?.num, player.held(EItemID.DIAMOND)]).toEqual([399, 510]);
  // One cell is still for sale, so two are refused, as are zero and negative numbers.
  for (const count of [0, -5, 2]) expect(refused(await buy(count))).toBe(true);
  await buy(1);
  expect(player.state.equipmentBag?.num).toBe(400);
});

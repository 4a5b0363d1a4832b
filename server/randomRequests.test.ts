/*
 * Sends one player through a long run of randomly built requests. After each request it checks
 * that the server logged no error, that a refusal left the stored record unchanged, and that the
 * record holds only valid numbers. Messages are filled in field by field from their protobuf
 * descriptions, mostly with numbers found in the player's state, so that many of them name things
 * that exist. Every hundred steps the server is closed and opened again on the same folder, and
 * the state gathered from updates is compared with the one that the new server sends.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { developerRoutes, game, gameRoutes, type MessageType } from '#proto';
import { SeedRandom } from '#shell/data/SeedRandom';
import { DAY } from '#shell/rules/durations';
import { BoxJson } from '#shell/tables/BoxJson';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { ItemJson } from '#shell/tables/ItemJson';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { createServer } from './createServer.ts';
import { deleteData } from './deleteData.testing.ts';
import { seasonedPlayer } from './seasonedPlayer.testing.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

/**
 * State fields that the comparison after a restart skips.
 */
const SENT_ONCE = ['isNewUser', 'zeroClockTimestamp', 'chatList', 'marqueeList'];

/** Run with `SEED=7 STEPS=20000` for different and more requests. */
const seed = Number(process.env.SEED ?? 1);
/**
 * Restarts happen at multiples of 100, so a run of fewer than 100 steps never compares the states.
 */
const STEPS = Number(process.env.STEPS ?? 1000);

/**
 * Every choice of the test draws from this one sequence. An additional draw anywhere shifts all
 * later ones, so the same seed then gives a different run.
 */
const chance = new SeedRandom(seed);
const pick = <One>(list: readonly One[]): One => list[Math.floor(chance.range(0, list.length))] as One;

/**
 * Silences the log and records it: the test expects no call after any request, so an unexpected
 * exception that is logged fails the step that caused it.
 */
const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
vi.spyOn(console, 'warn').mockImplementation(() => {});
beforeEach(() => errors.mockClear());
afterAll(() => errors.mockRestore());

/**
 * Developer routes are left out, although the server allows them for `seasonedPlayer`. A route
 * without a message type gets undefined here and is sent a `game.ReqId`.
 */
const routes = Object.entries(gameRoutes)
  .filter(([name]) => !(name in developerRoutes))
  .map(([name, type]) => ({ name, type: (type ?? undefined) as MessageType | undefined }));

/**
 * Repeated entries are drawn more often: 1 fills 3 of the 20 places. The last two are the limits
 * of an int32.
 */
const NUMBERS = [0, 1, 1, 1, 2, 2, 3, 4, 5, 6, 7, 10, 14, 20, 1000, -1, -2, 1e9, 2 ** 31 - 1, -(2 ** 31)];
const idsOf = ({ jsonData }: { jsonData: readonly { id: number }[] }): number[] => jsonData.map(({ id }) => id);
/** Likely values of request fields whose names do not occur in replies. */
const LIKELY: Record<string, number[]> = {
  boxId: idsOf(BoxJson),
  itemId: idsOf(ShopItemJson),
  num: [1, 1, ...idsOf(OftenTaskJson)],
  heros: [1, 2, 3, 4, 5],
  index: [0, 1, 2, 3, 4, 5, 6],
  opt: [1, 2, 3],
  oType: [1, 2, 3],
  recordType: [19],
  recordValue: [1],
  randCount: [1, 2, 3],
};
/**
 * Includes names that every plain object inherits, which a careless lookup by key would find.
 */
const TEXTS = [
  '',
  ' ',
  '0',
  '1',
  '__proto__',
  'constructor',
  '安娜',
  'PINECONE',
  '<b>x</b>',
  '\0',
  '{"__proto__":1}',
  '长'.repeat(5000),
];

/** The numbers received in replies, by field name; they include valid ids. */
type Known = Map<string, number[]>;

/**
 * Of all draws, 30% come from NUMBERS and 50% from values that suit the field name. The rest, and
 * names without such values, take a number received under some random name. `known` must not be
 * empty, because the outer `pick` needs a list.
 */
function number(name: string, known: Known): number {
  const luck = chance.random();
  if (luck < 0.3) return pick(NUMBERS);
  return pick((luck < 0.8 && (LIKELY[name] ?? known.get(name))) || pick([...known.values()]));
}

/**
 * The parts of a protobuf field description that are read here. A field with `keyType` is treated
 * as a map, one with `resolvedType` as a nested message.
 */
interface Field {
  name: string;
  type: string;
  repeated: boolean;
  keyType?: string;
  resolvedType: { fieldsArray: Field[] } | null;
}

/**
 * The description is reached through an instance, so this creates an empty message. Without a type
 * there are no fields, and `fill` returns an empty object.
 */
const fieldsOf = (type?: MessageType): Field[] =>
  type ? (type.create() as { $type: { fieldsArray: Field[] } }).$type.fieldsArray : [];

function value(field: Field, known: Known): unknown {
  if (field.resolvedType) return fill(field.resolvedType.fieldsArray, known);
  if (field.type === 'string') return pick(TEXTS);
  if (field.type === 'bool') return chance.random() < 0.5;
  const any = number(field.name, known);
  // Numbers from replies can exceed 32 bits. `| 0` wraps them into the range of the field: 2 ** 31
  // becomes -(2 ** 31).
  return field.type === 'int32' ? any | 0 : any;
}

function fill(fields: readonly Field[], known: Known): Record<string, unknown> {
  const message: Record<string, unknown> = {};
  for (const field of fields) {
    // About a tenth of the fields are missing, so that handlers also meet defaults.
    if (chance.random() < 0.1) continue;
    // Used for maps and repeated fields. One time in three, a repeated field gets its first entry
    // again at the end, as in [4, 7, 4], to try duplicates.
    const many = Array.from({ length: pick([0, 1, 1, 2, 3, 3]) }, () => value(field, known));
    if (field.keyType) {
      const key = () => (field.keyType === 'string' ? pick(TEXTS) : number(field.name, known) | 0);
      // Equal keys collapse into the last entry. `Object.fromEntries` makes `__proto__` an
      // ordinary key, where an assignment would set the prototype.
      message[field.name] = Object.fromEntries(many.map((each) => [key(), each]));
    } else message[field.name] = field.repeated ? [...many, ...many.slice(0, pick([0, 0, 1]))] : value(field, known);
  }
  return message;
}

/**
 * The recursion passes `found` on, so numbers from all depths end up in one map under their
 * innermost name.
 */
function numbersIn(state: object, found: Known = new Map()): Known {
  const add = (name: string, number: number) => {
    const list = found.get(name);
    if (list) list.push(number);
    else found.set(name, [number]);
  };
  for (const [key, each] of Object.entries(state)) {
    // Keys of maps are often ids. {"7": 3} adds 7 under "key" and 3 under "7"; array indexes are
    // added in the same way.
    if (/^\d+$/.test(key)) add('key', Number(key));
    if (typeof each === 'number') add(key, each);
    else if (typeof each === 'object' && each !== null) numbersIn(each, found);
  }
  return found;
}

/** Lists the paths in a record that hold a negative, fractional or unsafe number. */
function invalidNumbers(record: unknown, path = ''): string[] {
  if (typeof record === 'number') {
    // Below this path -1 is a legal value; anywhere else a negative number is an error.
    const isLocked = record === -1 && path.startsWith('/beasts/altar/site/');
    return Number.isSafeInteger(record) && (record >= 0 || isLocked) ? [] : [`${path} ${record}`];
  }
  if (typeof record !== 'object' || record === null) return [];
  return Object.entries(record).flatMap(([key, each]) => invalidNumbers(each, `${path}/${key}`));
}

it('survives random requests with a consistent record', async () => {
  const data = mkdtempSync(join(tmpdir(), 'services-'));
  let time = 1_800_000_000;
  // The server draws from its own sequence, which continues over restarts. Its draws therefore do
  // not shift the choice of requests.
  const draws = new SeedRandom(seed + 1);
  const open = () => createServer({ data, now: () => time * 1000, random: () => draws.random(), developer: true });
  let services = open();
  const items = [
    ...ItemJson.jsonData.map(({ id }) => [id, 9000]),
    ...EquipmentJson.jsonData.slice(0, 9).map(({ id }) => [id, 1]),
  ];
  let player = await seasonedPlayer(services, { chapters: 12, items: Object.fromEntries(items), offers: true });
  const enter = () => player.post('user/info', game.ReqGoodsByType.create());
  // Reads the database directly, past the server's replies. The test creates a single account,
  // hence id 1.
  const record = () =>
    services.world.store.get<{ record: string }>('SELECT record FROM players WHERE id = 1')?.record ?? '';

  for (let step = 1; step <= STEPS; step++) {
    const { name, type } = pick(routes);
    const [method = '', path = ''] = name.split(' ');
    const message = fill(fieldsOf(type), numbersIn(player.state));
    const context = `${step}. ${name} ${JSON.stringify(message).slice(0, 300)}`;
    const before = record();
    const request = (type ?? game.ReqId).create(message as never);
    const { code, msg, data: sent } = method === 'GET' ? await player.get(path) : await player.post(path, request);
    expect(errors.mock.calls, context).toEqual([]);
    // A reply with data must have code 0. One without data needs a code and a text, and must not
    // have changed the record.
    expect(sent ? code === 0 : code && msg && record() === before, context).toBeTruthy();
    expect(invalidNumbers(JSON.parse(record())), context).toEqual([]);

    if (chance.random() < 0.3) time += pick([1, 5, 600, 7200]);
    if (chance.random() < 0.01) {
      time += pick([DAY, 7 * DAY, -DAY]); // a clock that was ahead is set right, too
      await player.enter();
    }
    if (step % 100 > 0) continue;
    // The updates received so far must add up to the whole state that a restarted server sends.
    await player.post('heartbeat', game.ReqHeartbeat.create());
    const { token, number, state } = player;
    services.close();
    services = open();
    // Continues the session without a login, so the token has to survive the restart. The old
    // state is not handed over; what `player.state` holds afterwards comes from the reopened
    // server.
    player = Object.assign(new TestPlayer(services, player.account), { token, number });
    await enter();
    for (const [field, value] of Object.entries(player.state)) {
      if (SENT_ONCE.includes(field)) continue;
      expect(Reflect.get(state, field), `${field} at ${context}`).toEqual(value);
    }
    // Keeps fields that the new server did not send, so that later comparisons and `numbersIn`
    // still have them.
    player.state = { ...state, ...player.state };
  }
  services.close();
  deleteData(data);
});

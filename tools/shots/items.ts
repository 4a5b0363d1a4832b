/*
 * Gives a player items and equipment, wears and locks some pieces through requests, then shows
 * each panel in turn. `dress` addresses pieces by entity id, so it depends on the order in which
 * they were given. `show` leaves the screen empty after each picture, so panels don't pile up.
 */
import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { TestPlayer } from '../../server/TestPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const EXP = 5;
/** Currencies, boxes of both kinds, shards and stones. */
const ITEMS = [1, 2, 3, 4, 9, 12, 14, 15, 16, 102001, 102002, 103002, 103005, 104003, 200001, 200002, 200003, 200004];

const [SETS, PIECES] = [12, 6];
/** The id of a level-10 piece. Each quality has its pieces without a set, then eleven sets, each of six pieces. */
const piece = (quality: number, set: number, slot: number): number => 300001 + (quality * SETS + set) * PIECES + slot;
/**
 * Four slots of one set: piece(2, 1, 0) is 300001 + (2 * 12 + 1) * 6 = 300151, and the rest follow
 * up to 300154.
 */
const CHOSEN = [0, 1, 2, 3].map((slot) => piece(2, 1, slot));
/**
 * Mixes qualities, sets and slots: piece(1, 1, 1) is 300080, and the single 300361 equals piece(5,
 * 0, 0).
 */
const OTHERS = [
  ...[0, 1, 2, 3, 4].map((quality) => piece(quality, quality, quality)),
  ...[1, 2, 3, 4, 5].map((slot) => piece(0, 0, slot)),
  ...[0, 0, 4, 5].map((slot, i) => piece(3, i + 2, slot)),
  300361,
];

/**
 * Expects entities 1 to 4 to be the CHOSEN pieces, so these must stay first in the gift.
 */
async function dress(player: TestPlayer): Promise<void> {
  for (const [slot, entityId] of [1, 2, 3, 4].entries()) {
    await player.post('equipment/rand-attr', message.ReqIdentification.create({ entityId }));
    // Places on the body are ordered differently from the slots in the ids: entity 2, of slot 1,
    // goes to place 2, and entity 4 goes to place 1.
    const index = [0, 2, 3, 1][slot];
    await player.post('equipment/change/part', message.ReqPartChange.create({ opt: 1, index, entityId }));
  }
  // These two are identified and locked but not worn, so they stay in the bag.
  for (const entityId of [8, 9]) {
    await player.post('equipment/rand-attr', message.ReqIdentification.create({ entityId }));
    await player.post('equipment/lock', message.ReqLock.create({ entityId }));
  }
}

/** The bag, its boxes, and everything about equipment. */
export default async function items(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // Amounts grow with the square of the position, from 5 for the first item to 294 for the
  // eighteenth, so counts of one to three digits appear.
  const given = Object.fromEntries([...ITEMS.map((id, i) => [id, 5 + i * i]), [EXP, 2500]]);
  const player = await seasonedPlayer(game.services, { chapters: 4, items: given });
  const found = [...CHOSEN, ...OTHERS].map((id) => ({ id, num: 1 }));
  await player.post('bag/dev/give', message.GiveItem.create({ items: found }));
  await dress(player);
  await game.enter();
  const open = (panel: string, data?: object): Promise<void> => show(game, take, panel, data);
  await open('PrefabUI_BagPanel');
  await open('PrefabUI_BagPanel', { tabSelectIdx: 1, isGuideDelEquip: true });
  await open('PrefabUI_BoxRandomPanel');
  await open('PrefabUI_BoxChoosePanel');
  await open('PrefabUI_BoxPreView');
  await open('PrefabUI_EquipmentDetailPanel');
  await open('PrefabUI_EquipmentWhitDetailPanel');
  await open('PrefabUI_EquipmentCheckPanel');
  await open('PrefabUI_EquipmentPanel');
  await open('PrefabUI_EquipmentAllAttrPanel');
  await open('PrefabUI_EquipmentDelPanel');
  await open('PrefabUI_BagAddPosPanel');
}

/**
 * `wait` is taken off the game object and called alone, so it must work without `this`.
 */
async function show(
  { page, wait }: PlayedPage,
  take: (name: string) => Promise<void>,
  panel: string,
  data?: object,
): Promise<void> {
  await page.evaluate(([name, data]) => panelTour.open(name, data), [panel, data] as const);
  await wait(1);
  // The first key of the data tells two pictures of one panel apart, as in
  // `PrefabUI_BagPanel-tabSelectIdx`.
  await take(data ? `${panel}-${Object.keys(data)[0]}` : panel);
  await page.evaluate(() => panelTour.closeAll());
  await wait(0.4);
}

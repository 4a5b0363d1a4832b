/*
 * Gives a player titles and fashions, wears one of each, then goes through a table of panels with
 * their opening data. All requests precede the entry, so the browser starts with the finished
 * profile. The table's order is the order of the pictures.
 */
import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const [GOLD, DIAMOND] = [1, 2];
/** Titles for the top ranks of a week. */
const TITLES = [500008, 500010, 500014];
/** The universal fashion item, and the items that unlock three fashions. */
const FASHION_ITEMS = [430000, 430001, 430002, 430003];
const [FIRE, LIGHTNING] = [1, 2];

/**
 * A panel may appear twice with different data, which shows another tab or state of it.
 */
const PANELS: [panel: string, data?: object][] = [
  ['PrefabUI_PlayerInfoPanel'],
  ['PrefabUI_PlayerAttrShow'],
  ['PrefabUI_GameNotice'],
  ['PrefabUI_PlayerChangeImagePanel'],
  ['PrefabUI_PlayerChangeImagePanel', { selectTabIndex: 1 }],
  ['PrefabUI_PlayerNameChangePanel'],
  ['PrefabUI_PlayerNameChangePanel', { isShowRemind: true }],
  ['PrefabTip_Title'],
  ['PrefabUI_MythicalBeastPanel', { selectTabIndex: 2 }],
  ['PrefabUI_FashionStarLevelUpPanel'],
  ['PrefabUI_FashionStarLevelUpSuccess'],
  ['PrefabUI_FashionUnlockSuccessPanel'],
  ['PrefabUI_FashionPreviewPanel'],
  ['PrefabTip_FashionBullet'],
];

/** Profile, avatar, name, titles and fashions. */
export default async function profile(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // One of each is enough: three titles and four fashion items, merged with the currencies below.
  const won = Object.fromEntries([...TITLES, ...FASHION_ITEMS].map((id) => [id, 1]));
  const player = await seasonedPlayer(game.services, {
    chapters: 20,
    items: { [GOLD]: 5000, [DIAMOND]: 800, ...won },
  });
  // The title worn is the last of TITLES, so it is among the items given.
  await player.post('title/dress', message.ReqId.create({ id: 500014 }));
  for (const fashionId of [FIRE, LIGHTNING]) {
    await player.post('fashion/fashionUp', message.ReqFashionId.create({ fashionId }));
  }
  // Dressing follows the loop because fashion 2 gets its fashionUp request there.
  await player.post('fashion/dress', message.ReqFashionId.create({ fashionId: LIGHTNING }));
  const clientJson = JSON.stringify({ guideBeast: 99, guideEquipment: 99, guideFashion: 1 });
  await player.post('guide', message.GuideRecord.create({ clientJson }));
  await game.enter();
  await game.wait(2);
  for (const [panel, data] of PANELS) {
    // Clearing comes before each opening, so the final panel is still open when the function
    // returns.
    await game.page.evaluate(() => panelTour.closeAll());
    await game.wait(0.5);
    await game.page.evaluate(([name, data]) => panelTour.open(name, data), [panel, data] as const);
    await game.wait(1);
    // Data adds its first key to the name, giving `PrefabUI_PlayerNameChangePanel-isShowRemind`
    // beside the plain one, so neither picture takes the other's name.
    await take(data ? `${panel}-${Object.keys(data)[0]}` : panel);
  }
}

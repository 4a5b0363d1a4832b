import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { PlayedPage } from '../browser.ts';

const [GOLD, DIAMOND] = [1, 2];
/** Won by the first places of a week. */
const TITLES = [500008, 500010, 500014];

const PANELS: [panel: string, data?: object][] = [
  ['PrefabUI_PlayerInfoPanel'],
  ['PrefabUI_PlayerAttrShow'],
  ['PrefabUI_GameNotice'],
  ['PrefabUI_PlayerChangeImagePanel'],
  ['PrefabUI_PlayerChangeImagePanel', { selectTabIndex: 1 }],
  ['PrefabUI_PlayerNameChangePanel'],
  ['PrefabUI_PlayerNameChangePanel', { isShowRemind: true }],
  ['PrefabTip_Title'],
];

/** Who the player is: profile, avatar, name and titles. */
export default async function profile(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const titles = Object.fromEntries(TITLES.map((id) => [id, 1]));
  const player = await seasonedPlayer(game.services, {
    chapters: 8,
    items: { [GOLD]: 5000, [DIAMOND]: 800, ...titles },
  });
  await player.post('title/dress', message.ReqId.create({ id: 500014 }));
  await game.enter();
  await game.wait(2);
  for (const [panel, data] of PANELS) {
    await game.page.evaluate(() => panelTour.closeAll());
    await game.wait(0.5);
    await game.page.evaluate(([name, data]) => panelTour.open(name, data), [panel, data] as const);
    await game.wait(1);
    await take(data ? `${panel}-${Object.keys(data)[0]}` : panel);
  }
}

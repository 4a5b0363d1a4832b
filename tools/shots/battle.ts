import type { PlayedPage } from '../browser.ts';

/** The first fight of a new player: the lesson, the aim, a volley. */
export default async function battle(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await game.until('btn_login');
  await game.type('ed_account', 'anna');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until('PrefabsGame_GuidePlot/guide_bg', 60);
  await game.wait(2);
  await take('plot');
}

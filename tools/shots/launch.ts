/*
 * Goes through the login by hand instead of using logIn or enter, because the screens in between
 * are the subject. It ends shortly after the loading bar appears.
 */
import type { PlayedPage } from '../browser.ts';

/** The login of a new player, screen by screen. */
export default async function launch(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await game.until('btn_login');
  await game.wait(0.5);
  await take('login');
  await game.tap('btn_notice');
  await game.wait(0.5);
  await take('notice');
  await game.tap('nd_tab3');
  await game.wait(0.2);
  await take('statement');
  // The window's name in front picks the right button, as btn_back also exists in the server list.
  await game.tap('FirstNotice/btn_back');
  await game.tap('btn_age');
  await game.wait(0.5);
  await take('age');
  await game.tap('btn_closeTipAge');
  // This first tap brings up the message; the login goes on with the second, after the account is
  // typed.
  await game.tap('btn_login');
  await game.wait(0.5);
  await take('message');
  await game.tap('btn_ok');
  await game.type('ed_account', '勇者安娜');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.wait(0.3);
  await take('server');
  await game.tap('btn_curServer');
  await game.wait(0.5);
  await take('servers');
  await game.tap('LoginServerList/btn_back');
  await game.tap('btn_start');
  await game.until('pb_loading');
  await game.wait(0.2);
}

import { game as proto } from '#proto';
import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { PlayedPage } from '../browser.ts';

/** Tasks, letters and talk, as a player sees them who has played for some days. */
export default async function social(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const player = await seasonedPlayer(game.services, { chapters: 12, items: { 1: 5000, 3: 5000 } });
  for (let i = 0; i < 2; i++) await player.post('train/upgrade', proto.ReqTrainUp.create({ t: 1 }));
  await player.post('stage/enter', proto.EnterStage.create({ targetStage: 1 }));
  await game.enter();
  await game.wait(2);
  await take('home');

  await game.tap('btn_task');
  await game.wait(1.2);
  await take('tasks');
  await game.tap('btn_recive');
  await game.wait(2);
  await take('taskRewards');
  await closeAll(game);

  await game.tap('btn_mail');
  await game.wait(1.2);
  await take('mails');
  await game.tap('PrefabUI_MailItem');
  await game.wait(1.2);
  await take('mail');
  await game.tap('PrefabUI_MailPanel/btn_get');
  await game.wait(3);
  await closeAll(game);
  await game.tap('btn_mail');
  await game.wait(1.2);
  await take('mailsRead');
  await closeAll(game);

  await game.tap('btn_newPlayer');
  await game.wait(1.2);
  await take('newPlayer');
  for (const panel of ['PrefabUI_NewPlayerSignPanel', 'PrefabUI_NewPlayerTaskPanel']) {
    await game.page.evaluate((panel) => panelTour.open(panel), panel);
    await game.wait(1.2);
    await take(panel.slice('PrefabUI_NewPlayer'.length, -'Panel'.length));
    await closeAll(game);
  }
}

async function closeAll({ page, wait }: PlayedPage): Promise<void> {
  await page.evaluate(() => panelTour.closeAll());
  await wait(0.5);
}

/*
 * Builds up a player's tasks, mail and chat through the services, then tours them in the page. Two
 * more accounts talk in the chat before the page logs in; one of them is kept, because it acts
 * again at the end while the page is open. Between the stops `closeAll` clears the screen, so that
 * the buttons of the home screen can be tapped again.
 */
import { game as proto } from '#proto';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { TestPlayer } from '../../server/TestPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const MYTHIC_SHARD = 103026;

/** Tasks, mail and chat of a player who has played for some days. */
export default async function social(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const player = await seasonedPlayer(game.services, { chapters: 12, items: { 1: 5000, 3: 5000 } });
  for (let i = 0; i < 2; i++) await player.post('train/upgrade', proto.ReqTrainUp.create({ t: 1 }));
  await player.post('stage/enter', proto.EnterStage.create({ targetStage: 1 }));
  const neighbour = await talk(game);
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
  // Opens the mails afresh, to picture the list as it is after the rewards were taken.
  await game.tap('btn_mail');
  await game.wait(1.2);
  await take('mailsRead');
  await closeAll(game);

  await game.until('NewPlayerActivityEntrance');
  await game.wait(0.5);
  await game.tap('NewPlayerActivityEntrance');
  await game.wait(1.2);
  await take('newPlayer');
  for (const panel of ['PrefabUI_NewPlayerSignPanel', 'PrefabUI_NewPlayerTaskPanel']) {
    await game.page.evaluate((panel) => panelTour.open(panel), panel);
    await game.wait(1.2);
    // Cuts the picture's name out of the panel's: `PrefabUI_NewPlayerSignPanel` gives `Sign`, the
    // other one `Task`.
    await take(panel.slice('PrefabUI_NewPlayer'.length, -'Panel'.length));
    await closeAll(game);
  }

  await game.tap('btn_chat');
  await game.wait(1.2);
  await game.type('ed_chat', '谢谢，我再试一次！');
  await game.tap('btn_send');
  await game.wait(1);
  await take('chat');
  await game.tap('btn_emoji');
  await game.wait(0.8);
  await take('faces');
  await closeAll(game);
  // Must happen while the page is logged in: the news reaches it as a push, which waits for the
  // reply to the next tap.
  await neighbour.post('bag/dev/give', proto.GiveItem.create({ items: [{ id: MYTHIC_SHARD, num: 20 }] }));
  await game.tap('btn_mail'); // any reply delivers the pending pushes
  await game.wait(1);
  await game.tap('btn_close');
  await game.wait(3);
  await take('news');
}

/**
 * Awaits each message before sending the next, so the question stands before its answers. Returns
 * the asking player, still logged in, for the later gift.
 */
async function talk({ services }: PlayedPage): Promise<TestPlayer> {
  const neighbour = await new TestPlayer(services, 'bella').enter();
  const other = await new TestPlayer(services, 'carl').enter();
  const say = (who: TestPlayer, content: string) =>
    who.post('chat/send', proto.ReqChat.create({ content, channel: 1 }));
  await say(neighbour, '第12章的boss怎么打？我总是差一点点就赢了，最后那几只怪物每次都冲下来');
  await say(other, '带两个冰系伙伴，先打后排');
  await say(other, '[:4:]');
  return neighbour;
}

async function closeAll({ page, wait }: PlayedPage): Promise<void> {
  await page.evaluate(() => panelTour.closeAll());
  // Gives the panels time to go before the caller's next tap or picture.
  await wait(0.5);
}

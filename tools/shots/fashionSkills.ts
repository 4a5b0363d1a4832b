/*
 * Prepares three fashions at different stages, with one worn and another's skill in a slot, then
 * opens the panels one after another. A local helper clears the screen, opens a panel and takes it
 * under the panel's own name.
 */
import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** The universal fashion item, and the items that unlock three fashions. */
const FASHION_ITEMS = [430000, 430001, 430002, 430003];
const [FIRE, LIGHTNING, WIND] = [1, 2, 3];

/** The slots of fashion skills, and the other panels that show such a skill. */
export default async function fashionSkills(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const items = Object.fromEntries(FASHION_ITEMS.map((id) => [id, 3]));
  const player = await seasonedPlayer(game.services, { chapters: 20, items });
  // WIND is listed twice on purpose: fashion 3 gets two requests, the others one each.
  for (const fashionId of [FIRE, LIGHTNING, WIND, WIND]) {
    await player.post('fashion/fashionUp', message.ReqFashionId.create({ fashionId }));
  }
  await player.post('fashion/dress', message.ReqFashionId.create({ fashionId: LIGHTNING }));
  // The skill in slot 1 comes from fashion 1 while fashion 2 is worn, so the two choices differ in
  // the pictures.
  await player.post('fashion/skillUp', message.ReqFashionSkillUp.create({ SlotId: 1, SkillId: FIRE }));
  // The message carries the guide progress as JSON text, hence the stringify; it is sent before
  // the browser enters.
  const clientJson = JSON.stringify({ guideBeast: 99, guideEquipment: 99, guideFashion: 1 });
  await player.post('guide', message.GuideRecord.create({ clientJson }));
  await game.enter();
  await game.wait(2);
  const open = async (panel: string, data?: object): Promise<void> => {
    await game.page.evaluate(() => panelTour.closeAll());
    await game.wait(0.5);
    await game.page.evaluate(([name, data]) => panelTour.open(name, data), [panel, data] as const);
    await game.wait(1);
    await take(panel);
  };
  await open('PrefabUI_MythicalBeastPanel', { selectTabIndex: 2 });
  for (const panel of [
    'PrefabUI_FashionStarLevelUpPanel',
    'PrefabUI_FashionStarLevelUpSuccess',
    'PrefabUI_FashionPreviewPanel',
    'PrefabUI_FashionSkillPreviewPanel',
    'PrefabUI_FashionSkillDetailPanel',
    'PrefabUI_FashionSkillPanel',
  ]) {
    await open(panel);
  }
  // `open` clears the screen at its start and not at its end, so the last panel of the loop is
  // still there to be tapped.
  await game.tap('skillPosList/slot');
  await game.wait(1);
  await take('skills-of-a-slot');
}

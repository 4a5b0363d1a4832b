/*
 * Works in two halves joined by a reload. The first plays a real battle to floor 3, which leaves a
 * stored run, and takes two skill displays. The second edits that run in localStorage, resumes it
 * and takes ten pictures of a skill in slow motion.
 */
import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { playRun } from '../../tests/playRun.ts';
import type { PlayedPage } from '../browser.ts';

const SKILLS = [1, 2, 3];

/**
 * The skills of three fashions in battle: their charge and their sweeps. Charging takes hundreds of hits, so the script
 * resumes a stored run in which they are charged.
 */
export default async function fashionSweeps(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const items = Object.fromEntries(SKILLS.map((id) => [430000 + id, 1]));
  const player = await seasonedPlayer(game.services, { chapters: 20, items });
  for (const id of SKILLS) {
    await player.post('fashion/fashionUp', message.ReqFashionId.create({ fashionId: id }));
    // One id serves as fashion, slot and skill: fashion 2 puts skill 2 into slot 2.
    await player.post('fashion/skillUp', message.ReqFashionSkillUp.create({ SlotId: id, SkillId: id }));
  }
  await game.enter();
  await game.until('btn_goFight', 60);
  await game.wait(1);
  await game.tap('btn_goFight');
  await game.speed(5);
  await playRun(game, () => game.page.evaluate('game.state().battle.floor >= 3 && game.state().battle.isWaiting'));
  await game.speed(1);
  for (const button of ['btn_showFashionSkill', 'btn_showDetailFashionSkill']) {
    await game.tap(button);
    await game.wait(0.6);
    // Cutting the prefix leaves `FashionSkill` and `DetailFashionSkill` as picture names.
    await take(button.slice('btn_show'.length));
  }
  // An init script runs on the next load before the page's own scripts, so the game meets the
  // edited text when it reads its storage. The replacement works on plain text and leaves entries
  // without that flag as they were.
  await game.page.addInitScript(() => {
    for (const [key, text] of Object.entries(localStorage)) {
      localStorage.setItem(key, text.replaceAll('"_isNeedUse":false', '"_isNeedUse":true'));
    }
  });
  await game.page.reload();
  await game.started();
  await game.enter();
  await game.until('ConfirmPrefab/btn_yes', 30);
  await game.wait(0.5);
  await game.tap('ConfirmPrefab/btn_yes');
  await game.speed(0.25);
  // Inside the page, globalThis.game is the game's own global; a bare `game` would mean this
  // function's parameter to TypeScript.
  await game.until(() => !globalThis.game.find('ConfirmPrefab'));
  await game.until('btn_showFashionSkill');
  await game.tap('btn_showFashionSkill');
  for (let i = 0; i < 10; i++) {
    await take(`${i}`);
    await game.wait(0.4);
  }
}

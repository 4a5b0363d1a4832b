import { playRun } from '../../tests/playRun.ts';
import type { PlayedPage } from '../browser.ts';
import { altarOf } from './beasts.ts';

/** Beasts whose skills target an area, a monster and an empty cell. */
const SEATED = [1, 8, 11];

/** A battle with three beasts: their icons, the targeting of each skill, and a totem. */
export default async function beastSkills(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await altarOf(game.services, SEATED);
  await game.enter();
  await game.until('btn_goFight', 60);
  await game.wait(1);
  await game.tap('btn_goFight');
  await game.speed(4);
  await playRun(game, () => game.page.evaluate('game.state().battle.floor >= 4 && game.state().battle.isWaiting'));
  await game.speed(1);
  await game.wait(1);
  await take('icons');
  for (const [seat] of SEATED.entries()) {
    await game.tap(`skill${seat}/img_use`);
    await game.wait(0.4);
    await take(`pick${seat}`);
    await game.tap(`skill${seat}/img_use`);
  }
  await game.tap('skill2/img_use');
  await game.tap('GameUI_BeastSkill/nd_touch');
  await game.wait(2);
}

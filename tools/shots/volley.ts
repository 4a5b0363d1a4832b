/*
 * Sets up a team through the services, plays a chapter at high speed up to a later floor, then
 * drags one volley and pictures it in flight. Speed returns to normal before the drag, since at 4
 * the half seconds between the pictures would cover far more of the flight.
 */
import { game as messages } from '#proto';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { playRun } from '../../tests/playRun.ts';
import type { PlayedPage } from '../browser.ts';

const TEAM = [1, 5, 9, 14];
const CRYSTAL = 4;
const TALENTS = 10;

/** A later chapter: partners beside the hero, the line, and a volley on its way. */
export default async function volley(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // One shard for each partner: hero 9 gives item 103009, hero 14 gives 103014.
  const shards = Object.fromEntries(TEAM.map((hero) => [103000 + hero, 1]));
  const player = await seasonedPlayer(game.services, { chapters: 12, items: { [CRYSTAL]: 200, ...shards } });
  for (let i = 0; i < TALENTS; i++) await player.post('train/upgrade', messages.ReqTrainUp.create({ t: 2 }));
  // Places count from 1, in the order of TEAM: hero 9 gets index 3.
  const siteList = TEAM.map((heroId, i) => ({ heroId, index: i + 1 }));
  await player.post('team/auto', messages.ReqTeamAuto.create({ siteList }));
  await game.enter();
  await game.until('btn_goFight', 60);
  await game.wait(1);
  await game.tap('btn_goFight');
  await game.speed(4);
  const floor = (): number => (globalThis.game.state().battle as { floor: number }).floor;
  // Pastes the source of `floor` into the page's script, so `floor` may use only globals of the
  // page.
  await playRun(game, () => game.page.evaluate(`(${floor})() >= 5 && game.state().battle.isWaiting`));
  await game.speed(1);
  const touch = (work: string): Promise<void> => game.page.evaluate(work);
  await game.drag('GameScene/touch', 130, 260, 0.5);
  for (const moment of ['1', '2', '3']) {
    await game.wait(0.5);
    await take(moment);
  }
  await touch('0');
}

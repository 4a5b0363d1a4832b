/*
 * Resumes a chapter run from a fixture that holds both halves of an older save, the client's
 * storage and the server's player record. The restored battle is compared with known values,
 * played on to floor 10 and given up. A restart then shows whether the loot was credited a single
 * time. Storage, clock and record must be in place before the game is entered, since that is when
 * they are read.
 */
import { readFileSync } from 'node:fs';
import { expect, onTestFinished, test } from 'vitest';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { MemoryStore, program } from '#engine';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { DAY } from '#shell/rules/durations';
import { wholeCount } from '#shell/rules/loot';
import { openGame } from './harness.ts';
import { playRun } from './playRun.ts';

/** The saved game and the server's record as commit 8cfa2e5 stored them on floor 8 of chapter 13. Never edit them. */
const stored: { now: number; storageKey: string; savedGame: string; playerRecord: string } = JSON.parse(
  readFileSync(new URL('fixtures/chapterRun.json', import.meta.url), 'utf8'),
);
const WALL_BEAST = 14;

test('a chapter run that an older version saved is resumed as it was left, and paid once', async () => {
  const store = new MemoryStore();
  store.setItem(stored.storageKey, stored.savedGame);
  const game = await openGame({ now: stored.now, store });
  onTestFinished(() => game.close());
  game.services.world.store.run('INSERT INTO players (id, record) VALUES (1, ?)', stored.playerRecord);
  game.services.world.moveClock(3 * DAY); // as on the server that wrote the record
  const battle = () => game.state().battle as { floor: number; isWaiting: boolean; hp: number };
  const cones = () => ItemManager.getInstance().getNum(EItemID.HeroUpCoin);
  const tap = async (button: string): Promise<void> => {
    await game.until(button);
    await game.wait(0.6);
    await game.tap(button);
  };

  await game.enter();
  await tap('btn_yes');
  // The battle has to be at rest with its health restored before the values below are read.
  await game.until(() => battle().hp > 0 && battle().isWaiting);
  // Only the keys named in the expectation are compared, so battle state may gain further fields.
  // `stage` comes out of the spread, although the cast above does not mention it.
  expect({
    ...battle(),
    attack: GameData.getInstance().getAttack(),
    bullets: GameData.getInstance().currentData.bullets,
    bonuses: Object.fromEntries(BonusManager.getInstance().data_all.getGotBoundIds()),
    cooldowns: [2, 3].map((id) => HeroManager.getInstance().data_all.findHeroById(id)?.skill?.cdFt),
    isBeastSpent: BeastSkillManager.getInstance().isUsedSkill(WALL_BEAST),
  }).toMatchObject({
    stage: 13,
    floor: 8,
    hp: 999_997_586,
    attack: 456,
    bullets: [0, 3, 0, 104, 104, 0, 0, 0, 103, 103],
    bonuses: { 9: 1, 10: 1, 19: 1 },
    cooldowns: [4, 4],
    isBeastSpent: true,
  });

  const before = cones();
  await playRun(game, () => battle().floor === 10 && battle().isWaiting);
  // Giving up ends the run on floor 10, with the loot gathered so far.
  for (const button of ['btn_pause', 'btn_giveUpNormal', 'btn_yes']) await tap(button);
  await playRun(game, () => game.find('btn_backHome'), 60);
  // A missing entry means that nothing dropped and counts as 0. The check `loot > 0` below rules
  // that out, because 0 credited for 0 dropped would prove nothing.
  const loot = wholeCount(LevelManager.getInstance().level_normal.run.dropMap[EItemID.HeroUpCoin] ?? 0);
  // A second payment would show up after this restart: with a loot of 7 the difference would be
  // 14. The missing btn_yes shows that the finished run is not offered again.
  program.restart();
  await game.enter();
  await game.until('btn_goFight');
  expect([loot > 0, cones() - before, game.find('btn_yes'), game.errors]).toEqual([true, loot, null, []]);
});

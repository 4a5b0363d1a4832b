/*
 * Checks when the tavern replaces an offer and when it guarantees a quality. Draws come from a
 * seeded generator and the base clock is fixed, so a run can be repeated exactly; time passes only
 * when a test moves the world's clock. The player starts with ample gold and diamonds, so prices
 * do not stop the many recruits.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { offerSeconds, pityCount } from '#shell/rules/tavern';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';

let services: Services;
let player: TestPlayer;

beforeEach(async () => {
  // Set SEED to try the tests with other draws.
  const draws = new SeedRandom(Number(process.env.SEED ?? 1));
  services = createServer({ data: ':memory:', developer: true, now: () => 1.8e12, random: () => draws.random() });
  player = await seasonedPlayer(services, { items: { [EItemID.GOLD]: 1e6, [EItemID.DIAMOND]: 1e6 } });
  await player.post('hero/gacha', game.ReqGacha.create());
});

const recruit = () => player.post('hero/recruit', game.ReqRecruit.create({ time: 1 }));
const offer = () => player.state.respGacha as Required<game.RespGacha>;

it('keeps the heroes of an expired offer only while nobody was recruited from it', async () => {
  // Abandoning is refused until someone was recruited, so this recruit comes first; the offer
  // after it is untouched.
  await recruit();
  await player.post('hero/abandon', game.ReqGacha.create());
  const heroesAndShards = () => [offer().heroPoolIdList, offer().sitePiece];
  const untouched = heroesAndShards();
  services.world.moveClock(offerSeconds());
  await recruit();
  expect(heroesAndShards()).toEqual(untouched);

  const seen = new Set<string>();
  // Each offer here expires with one hero recruited, so the next recruit draws a new one.
  for (let round = 0; round < 5; round++) {
    services.world.moveClock(offerSeconds());
    await recruit();
    seen.add(JSON.stringify(heroesAndShards()));
  }
  expect(seen.size).toBeGreaterThan(1);
});

it('honours the guarantee that the panel shows, whenever the player refreshes', async () => {
  const stages = new Set<number>();
  for (let round = 0; round < 300; round++) {
    await recruit();
    // Read before the refresh, which decides the guarantee from this very count.
    const { stage, stageCount } = offer();
    stages.add(stage);
    await player.post('hero/gacha', game.ReqGacha.create({ gacha: true }));
    expect(offer().lockQuality > 0, `round ${round}`).toBe(stageCount >= pityCount(stage));
  }
  // 300 rounds must pass through all four pity stages, or some limits would go unchecked.
  expect(stages.size).toBe(4);
});

import { game } from '#proto';
import type { Services } from './createServer.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

/** Beyond every step of the tutorial. */
const GUIDE_OVER = 100000;
/** Lessons that features give by themselves, all of them learned, and what introduces itself, known. */
const LEARNED = JSON.stringify({
  ...{ guideBeast: 100, guideEquipment: 100, guideExplore: 100 },
  ...{ rankCompOverShow: ['forete_1_1', 'forete_1_2'], preview_10001: 1 },
});

export interface Past {
  account?: string;
  /** Cleared chapters. */
  chapters?: number;
  /** Step of the tutorial that is due; none is, unless it is told. */
  guideStep?: number;
  items?: Record<number, number>;
  /** Gets offers for money, which pop up at the camp. */
  offers?: boolean;
}

/** An account with a past, on a developers' server: tests and pictures begin in the middle of the game. */
export async function seasonedPlayer(services: Services, past: Past = {}): Promise<TestPlayer> {
  const { account = 'anna', chapters = 0, guideStep = GUIDE_OVER, items = {}, offers = false } = past;
  const player = await new TestPlayer(services, account).enter();
  if (!offers) await player.post('shop/dev/leave-alone', game.ReqId.create());
  const clientJson = guideStep === GUIDE_OVER ? LEARNED : '';
  await player.post('guide', game.GuideRecord.create({ clientStep: guideStep, clientJson }));
  for (let stage = 1; stage <= chapters; stage++) await player.post('stage/sweep/gm', game.Sweep.create({ stage }));
  const given = Object.entries(items).map(([id, num]) => ({ id: Number(id), num }));
  await player.post('bag/dev/give', game.GiveItem.create({ items: given }));
  return player;
}

import { game } from '#proto';
import type { Services } from './createServer.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

/** A step after the end of the tutorial. */
const GUIDE_OVER = 100000;
/** Tutorial flags that mark the features' own guides and previews as already shown. */
const SHOWN_FLAGS = JSON.stringify({
  ...{ guideBeast: 100, guideEquipment: 100, guideExplore: 100 },
  ...{ rankCompOverShow: ['forete_1_1', 'forete_1_2'], preview_10001: 1 },
});

export interface Past {
  account?: string;
  /** Cleared chapters. */
  chapters?: number;
  /** The current tutorial step; by default the tutorial is over. */
  guideStep?: number;
  items?: Record<number, number>;
  /** Whether the player gets paid offers, which pop up at the camp. */
  offers?: boolean;
}

/** Creates an account with some progress on a developer server, so that tests and screenshots can start mid-game. */
export async function seasonedPlayer(services: Services, past: Past = {}): Promise<TestPlayer> {
  const { account = 'anna', chapters = 0, guideStep = GUIDE_OVER, items = {}, offers = false } = past;
  const player = await new TestPlayer(services, account).enter();
  if (!offers) await player.post('shop/dev/leave-alone', game.ReqId.create());
  const clientJson = guideStep === GUIDE_OVER ? SHOWN_FLAGS : '';
  await player.post('guide', game.GuideRecord.create({ clientStep: guideStep, clientJson }));
  for (let stage = 1; stage <= chapters; stage++) await player.post('stage/sweep/gm', game.Sweep.create({ stage }));
  const given = Object.entries(items).map(([id, num]) => ({ id: Number(id), num }));
  await player.post('bag/dev/give', game.GiveItem.create({ items: given }));
  return player;
}

/*
 * Imports the component modules for their side effects, installs the hooks between features and
 * exports `start`, which brings the game to its first scene. `page.ts` calls `start` after the
 * renderer is open and the frames are running.
 */
import './battle/core/components.ts';
import './battle/enemies/components.ts';
import './battle/heroes/components.ts';
import './battle/hud/components.ts';
import './battle/levels/components.ts';
import './battle/levels/registerModes.ts';
import './features/activity/components.ts';
import './features/beasts/components.ts';
import './features/camp/components.ts';
import './features/developer/components.ts';
import './features/fashion/components.ts';
import './features/explore/components.ts';
import './features/heroes/components.ts';
import './features/map/components.ts';
import './features/items/components.ts';
import './features/modes/components.ts';
import './features/profile/components.ts';
import './features/rank/components.ts';
import './features/shop/components.ts';
import './features/social/components.ts';
import './shell/data/components.ts';
import './shell/launch/components.ts';
import './shell/text/components.ts';
import './ui/components.ts';
import { battleSummary } from '#battle/core/battleSummary';
import { bundles, scenes, summary } from '#engine';
import { installHooks } from '#shell/events/hooks';
import { GameRoot } from '#shell/launch/GameRoot';
import { LaunchPresenter } from '#shell/launch/LaunchPresenter';
import { untilDone } from '#shell/launch/untilDone';
import { prompt } from '#shell/prompt';
import { hooks } from './wiring/hooks.ts';

// Runs while the module loads, so the hooks are in place before a caller can reach `start`.
installHooks(hooks);

/** Starts the game from its first scene, after resetting what an earlier start has left. */
export async function start(): Promise<void> {
  // Referring to `summary` here keeps it from being garbage-collected in the production page, where a test reads it.
  summary.register('battle', battleSummary);
  GameRoot.forget();
  // Bundles of an earlier start are dropped before `launchBound` is loaded below; removing them
  // later would drop that one too.
  for (const { name } of bundles.all) bundles.remove(name);
  // Set before the first load, so that prompts raised during launch go to this presenter.
  prompt.use(new LaunchPresenter());
  await untilDone('launch assets', () => bundles.load('launchBound'));
  await untilDone('first scene', () => scenes.run('Scene_First'));
}

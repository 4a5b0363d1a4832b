import { Component, frames } from '#engine';
import { Consts, configure } from './Consts.ts';
import { showStats } from './StatsOverlay.ts';
import { buildSettings } from './settings.ts';

/** Sets the build switches when the first scene loads, and applies those that concern the engine. */
export class FirstMain extends Component {
  override onLoad(): void {
    configure(buildSettings());
    frames.rate = Consts.FRAME_RATE;
    showStats(Consts.IS_SHOW_STATE);
  }
}

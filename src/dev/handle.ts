// Entry of the developers' page: the globals that tests and tools use.
import './pageHandle.ts';
import { pageSettings } from '#shell/launch/settings';
import { FullBattle as Full } from './FullBattle.ts';
import { interfaceTimes as times } from './interfaceTimes.ts';
import { panelTour as tour } from './panelTour.ts';
import { showLand as land } from './showLand.ts';
import { strikeWeakSpot as strike } from './strikeWeakSpot.ts';

/**
 * The tools are imported under other names because `var panelTour: typeof panelTour` would refer
 * to itself in here.
 */
declare global {
  var panelTour: typeof tour;
  var interfaceTimes: typeof times;
  var FullBattle: typeof Full;
  var showLand: typeof land;
  var strikeWeakSpot: typeof strike;
}

// Developer tools: "http://localhost:8080/?developer".
if (new URLSearchParams(location.search).has('developer')) pageSettings.IS_GM = true;

// The bindings of a module are invisible to a console or a script evaluated in the page, so each
// tool has to be put on the global object.
globalThis.panelTour = tour;
globalThis.interfaceTimes = times;
globalThis.FullBattle = Full;
globalThis.showLand = land;
globalThis.strikeWeakSpot = strike;

/*
 * Registers the tutorial's four component classes with the engine, keyed by class name, as a side
 * effect of importing this module.
 */
import { components } from '#engine';
import { Guide_Show } from './Guide_Show.ts';
import { PrefabsGame_GuideInstruction } from './PrefabsGame_GuideInstruction.ts';
import { PrefabsGame_GuidePlot } from './PrefabsGame_GuidePlot.ts';
import { PrefabsGame_GuideTouchView } from './PrefabsGame_GuideTouchView.ts';

components.register({
  Guide_Show,
  PrefabsGame_GuideInstruction,
  PrefabsGame_GuidePlot,
  PrefabsGame_GuideTouchView,
});

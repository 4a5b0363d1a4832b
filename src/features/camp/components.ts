/*
 * Importing this module registers GameBuildComponent with the engine's component registry.
 */
import { components } from '#engine';
import { GameBuildComponent } from './GameBuildComponent.ts';

components.register({ GameBuildComponent });

/*
 * Makes the unlock component known to the engine when imported.
 */
import { components } from '#engine';
import { SystemUnlockComponent } from './SystemUnlockComponent.ts';

components.register({ SystemUnlockComponent });

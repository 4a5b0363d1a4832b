import { Component } from '#engine';
import type { Magic_Clip } from './Magic_Clip.ts';

/**
 * Lets an animation event on a child node trigger the strike of a clip. Animation events follow the frames, so the
 * shipped prefabs use `attackFt` instead, which is counted in fixed steps.
 */
export class Magic_ClipEvent extends Component {
  magic: Magic_Clip | null = null;

  onAttackHandler(): void {
    this.magic?.onAttackHandler();
  }
}

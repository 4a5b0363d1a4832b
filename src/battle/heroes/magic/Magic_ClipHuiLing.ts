import { Magic_Clip } from './Magic_Clip.ts';

/** The painted beast of a partner skill. It strikes an area, so its own cell may be empty. */
export class Magic_ClipHuiLing extends Magic_Clip {
  override onGround = true;
  override spineAction = 'attack';
  override attackFt = 1.8;
}

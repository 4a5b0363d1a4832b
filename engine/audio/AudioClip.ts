import { Asset } from '../assets/Asset.ts';

/** A sound or a piece of music, made when it is first needed. */
export class AudioClip extends Asset {
  constructor(
    name: string,
    /** Seconds. */
    readonly duration: number,
  ) {
    super(name);
  }
}

/** A sound or a piece of music, made when it is first needed. */
export class AudioClip {
  constructor(
    readonly name: string,
    /** Seconds. */
    readonly duration: number,
  ) {}
}

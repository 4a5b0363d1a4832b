import { Component } from '../core/Component.ts';

/** Moves its node, and nodes below it, by recipes named in prefabs. */
export class ClipAnimation extends Component {
  /** Names of the clips; the first one is the default. */
  clips: string[] = [];
  playOnLoad = false;
  speed = 1;

  play(_name = this.clips[0], _done?: () => void): void {}

  stop(): void {}
}

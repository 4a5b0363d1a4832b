/**
 * Something a bundle loaded. It stays loaded until its last reference is given back; one that nobody ever took a
 * reference on stays too. What still shows a freed asset goes on doing so.
 */
export abstract class Asset {
  /** Its place in its bundle; empty for one made by hand. */
  path = '';
  bundle = '';
  /** How many holders it has. */
  refs = 0;
  /** Called once, when the last reference is given back. */
  _forget: (() => void) | null = null;

  constructor(readonly name: string) {}

  addRef(): this {
    this.refs++;
    return this;
  }

  release(): void {
    if (this.refs === 0 || --this.refs > 0) return;
    this._forget?.();
    this._forget = null;
  }
}

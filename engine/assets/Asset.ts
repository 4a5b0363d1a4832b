/**
 * An asset loaded by a bundle. It stays cached until its last reference is released; an asset that was never referenced
 * stays cached too. Nodes that show a released asset keep showing it.
 */
export abstract class Asset {
  /** Path within its bundle; empty for an asset created in code. */
  path = '';
  bundle = '';
  /** Reference count. */
  refs = 0;
  /** Called once, when the last reference is released. */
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

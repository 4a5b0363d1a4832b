/** What tests and tools are told of the running program: each part of it offers some facts by name. */
class Summary {
  private readonly facts = new Map<string, () => unknown>();

  /** `summary.register('turn', () => control.step)`. The last one of a name counts. */
  register(name: string, read: () => unknown): void {
    this.facts.set(name, read);
  }

  read(): Record<string, unknown> {
    return Object.fromEntries([...this.facts].map(([name, read]) => [name, read()]));
  }
}

export const summary = new Summary();

/** Named facts about the running game, registered by its modules and read by tests and tools. */
class Summary {
  private readonly facts = new Map<string, () => unknown>();

  /** `summary.register('turn', () => control.step)`. A later registration replaces one of the same name. */
  register(name: string, read: () => unknown): void {
    this.facts.set(name, read);
  }

  read(): Record<string, unknown> {
    return Object.fromEntries([...this.facts].map(([name, read]) => [name, read()]));
  }
}

export const summary = new Summary();

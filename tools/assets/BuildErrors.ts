const SHOWN = 3;

/** Collects the errors in the sources. A reason that applies to several assets of a file is listed once. */
export class BuildErrors {
  private readonly found = new Map<string, { file: string; reason: string; names: string[] }>();

  add(file: string, reason: string, name?: string): void {
    const key = `${file}\n${reason}`;
    const known = this.found.get(key) ?? { file, reason, names: [] };
    this.found.set(key, known);
    if (name && !known.names.includes(name)) known.names.push(name);
  }

  /** "file: names: reason" */
  get lines(): string[] {
    return [...this.found.values()].map(({ file, reason, names }) => {
      const more = names.length > SHOWN ? ` and ${names.length - SHOWN} more` : '';
      return [file, ...(names.length ? [names.slice(0, SHOWN).join(', ') + more] : []), reason].join(': ');
    });
  }
}

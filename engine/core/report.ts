/** Receives the errors of components, timers and callbacks; the frame in which they occur continues. */
type Reporter = (where: string, error: unknown) => void;

const toConsole: Reporter = (where, error) => console.error(`${where}:`, error);

let reporter = toConsole;

export function setReporter(next: Reporter | null): void {
  reporter = next ?? toConsole;
}

export function report(where: string, error: unknown): void {
  reporter(where, error);
}

/** Runs `work`; an exception is reported with `where` and not rethrown. */
export function guard(where: () => string, work: () => void): void {
  try {
    work();
  } catch (error) {
    report(where(), error);
  }
}

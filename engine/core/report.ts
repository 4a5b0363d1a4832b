/** Where failures of components, timers and callbacks go; the frame that met them goes on. */
export type Reporter = (where: string, error: unknown) => void;

const toConsole: Reporter = (where, error) => console.error(`${where}:`, error);

let reporter = toConsole;

export function setReporter(next: Reporter | null): void {
  reporter = next ?? toConsole;
}

export function report(where: string, error: unknown): void {
  reporter(where, error);
}

/** Runs `work`; a failure is reported with `where` and goes no further. */
export function guard(where: () => string, work: () => void): void {
  try {
    work();
  } catch (error) {
    report(where(), error);
  }
}

/** Starts the program anew from its first scene; nothing of the old run is left. */
export function restart(): void {
  program.restart();
}

/** Ends the program, as far as the device allows it. */
export function quit(): void {
  program.quit();
}

/** How this device restarts and quits; tests and a phone's host put their own here. */
export const program = {
  restart: (): void => globalThis.location?.reload(),
  quit: (): void => globalThis.close?.(),
};

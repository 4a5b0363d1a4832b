/** Restarts the program from its first scene, discarding all state. */
export function restart(): void {
  program.restart();
}

/** Ends the program, as far as the device allows it. */
export function quit(): void {
  program.quit();
}

/** The device's restart and quit functions; tests and the native host replace them. */
export const program = {
  restart: (): void => globalThis.location?.reload(),
  quit: (): void => globalThis.close?.(),
};

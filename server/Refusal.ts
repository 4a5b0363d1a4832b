/** The general error code, for refusals that have no specific one. */
export const REFUSED = 1;

/** Aborts a request: its changes are discarded and the text is shown to the player. */
export class Refusal extends Error {
  constructor(
    text: string,
    readonly code = REFUSED,
  ) {
    super(text);
  }
}

export function must(condition: unknown, text: string, code?: number): asserts condition {
  if (!condition) throw new Refusal(text, code);
}

/** The code of refusals that need none of their own. */
export const REFUSED = 1;

/** Ends a request: nothing of it is kept and the player reads the text. */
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

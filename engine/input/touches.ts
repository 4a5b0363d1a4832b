/** Fingers on the screen, by places in the space of the root. The page feeds it, or a test. */
export const touches = {
  enabled: true,
  start(_x: number, _y: number, _id = 0): void {},
  move(_x: number, _y: number, _id = 0): void {},
  end(_x: number, _y: number, _id = 0): void {},
  /** The system took the finger away. */
  cancel(_id = 0): void {},
};

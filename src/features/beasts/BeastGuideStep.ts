/** Where the tutorial about beasts stands. The battle ends it. */
export enum BeastGuideStep {
  Summon = 1,
  Synthesis = 2,
  Battle = 3,
  Over = 4,
}
